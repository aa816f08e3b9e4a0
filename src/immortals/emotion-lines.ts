import { entryOf } from "../core/entry-of";
import { getLocale, type Locale } from "../core/locale";
import * as base from "./emotion-lines.zh_TW";
import type { ImmortalId } from "./immortal-catalogue";

type ThreeLines = readonly [string, string, string];

/** What an immortal says to the turns of a fight. */
export interface ReactionLines {
  readonly killStreak: ThreeLines;
  /** The player was close to death and has pulled through. */
  readonly closeCall: ThreeLines;
  readonly coreSkillUsed: ThreeLines;
  /** Nothing has died for a while. */
  readonly longIdle: ThreeLines;
  readonly bossPhaseChange: ThreeLines;
  /** After a hundred defeats. Not every immortal has something to say to that. */
  readonly hundredDeaths?: string;
}

export type ContextualDialogues = Readonly<Record<ImmortalId, ReactionLines>>;
/** Fifteen approving remarks each, for a player whose spirit stays high. */
export type PositiveBarrage = Readonly<Record<ImmortalId, readonly string[]>>;

interface EmotionLines {
  readonly CONTEXTUAL_DIALOGUES: ContextualDialogues;
  readonly POSITIVE_BARRAGE: PositiveBarrage;
}

/** Languages other than the base are fetched only by those who read them. */
const LOADERS: Readonly<Partial<Record<Locale, () => Promise<EmotionLines>>>> = {
  en: () => import("./emotion-lines.en"),
  ja: () => import("./emotion-lines.ja"),
};

const loaded = new Map<Locale, EmotionLines>([["zh_TW", base]]);

/** Fetches the current language's lines while the game starts. Until they are there, the base speaks. */
export async function loadEmotionLines(): Promise<void> {
  const locale = getLocale();
  const load = LOADERS[locale];
  if (load && !loaded.has(locale)) loaded.set(locale, await load());
}

const linesToRead = (): EmotionLines => loaded.get(getLocale()) ?? base;

export const reactionLinesOf = (id: string): ReactionLines | undefined =>
  entryOf(linesToRead().CONTEXTUAL_DIALOGUES, id);

export const approvingLinesOf = (id: string): readonly string[] =>
  entryOf(linesToRead().POSITIVE_BARRAGE, id) ?? [];
