/*
 * Turns an immortal and its wish progress into the words of a meeting, in a full or a brief form.
 * Both draw a random quote; the full one adds the first chapter's lore, the brief one how far the
 * wishes have come. Nothing is written here, so an intro marked as seen before fullIntroOf runs
 * changes its title and quote.
 */
import { translate } from "../core/locale";
import { pick } from "../core/random";
import type { ImmortalDefinition } from "./immortal-catalogue";
import { immortalLines, immortalText, quoted } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";
import { getShownName, inKnownWords } from "./shown-name";

export interface FullIntro {
  readonly kind: "full";
  readonly title: string;
  readonly quote: string;
  readonly lore: readonly string[];
}

export interface BriefIntro {
  readonly kind: "brief";
  readonly title: string;
  readonly quote: string;
  /** How far the last wish has come; none for those without one. */
  readonly progress?: string;
}

/**
 * No lines give an empty text, not a pair of empty quotation marks.
 */
const pickQuote = (id: string, lines: readonly string[]): string =>
  lines.length > 0 ? quoted(inKnownWords(id, pick(lines))) : "";

/** The first time, an immortal goes by its title alone, whatever is known of it. */
export function fullIntroOf({ id, class: path }: ImmortalDefinition): FullIntro {
  const isFirstView = !lastWishSystem.hasSeenIntro(id);
  const name = isFirstView ? immortalText(id, "title") : getShownName(id);
  // An empty list, on later views or where no first words exist, falls back to the usual summon
  // lines below.
  const first = isFirstView ? immortalLines(id, "summonFirst") : [];
  return {
    kind: "full",
    title: `${translate(`className.${path}`)} · ${name}`,
    quote: pickQuote(id, first.length > 0 ? first : immortalLines(id, "summon")),
    lore: lastWishSystem.getWishContent(id, 1)?.loreText ?? [],
  };
}

export function briefIntroOf({ id }: ImmortalDefinition): BriefIntro {
  const progress = progressOf(id);
  return {
    kind: "brief",
    title: getShownName(id),
    quote: pickQuote(id, latestSummonLines(id)),
    ...(progress && { progress }),
  };
}

/** What the latest chapter with something to say has the immortal greet with. */
function latestSummonLines(id: string): readonly string[] {
  // Copied before sorting, because unlockedStages belongs to the live record. Chapters [1, 3, 2]
  // are tried as 3, 2, 1, and one without greetings passes the turn to the one before.
  const stages = [...(lastWishSystem.getStats(id)?.unlockedStages ?? [])].sort((a, b) => b - a);
  for (const stage of stages) {
    const lines = lastWishSystem.getWishContent(id, stage)?.postUnlock.summonDialogues ?? [];
    if (lines.length > 0) return lines;
  }
  return immortalLines(id, "summon");
}

function progressOf(id: string): string | undefined {
  const summary = lastWishSystem.getProgressSummary(id);
  if (!summary) return undefined;
  const { current, total, nextTitle: title } = summary;
  if (current >= total) return translate("immortalIntro.wishComplete", { current, total });
  const progress = translate("immortalIntro.wishProgress", { current, total });
  return title ? `${progress} · ${translate("immortalIntro.nextChapter", { title })}` : progress;
}
