import { ImmortalRealmTable } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { IMMORTALS, type ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { immortalText } from "../../immortals/immortal-words";
import { lastWishSystem } from "../../immortals/last-wish-system";
import type { WishStageRule, WishTriggerType } from "../../immortals/wish-catalogue";
import { nextStage } from "../../immortals/wish-progress";

/** Characters of a story's first line that a card has room for. Latin ones are cut by their width. */
const TEASER_LENGTH = 22;

/** All immortals, realm by realm. */
export const codexEntries = (): ImmortalDefinition[] =>
  Object.values(IMMORTALS).sort(
    (a, b) => ImmortalRealmTable[a.realm].order - ImmortalRealmTable[b.realm].order,
  );

/** Summoned at least once. An immortal without wishes has no record of that, and stays locked. */
export const isImmortalUnlocked = (id: string): boolean =>
  lastWishSystem.getStats(id)?.firstSummoned ?? false;

/** Under the name: how the latest chapter begins, or the title as long as there is none. */
export function teaserOf(id: string): string {
  const latest = Math.max(0, ...(lastWishSystem.getStats(id)?.unlockedStages ?? []));
  if (latest === 0) return immortalText(id, "title");
  const chapter = lastWishSystem.getWishContent(id, latest);
  if (!chapter) return "";
  const { chapterIntro, title } = chapter;
  if (!chapterIntro) return `Ch.${latest} ${title}`;
  const characters = [...chapterIntro];
  if (characters.length <= TEASER_LENGTH) return chapterIntro;
  return `${characters.slice(0, TEASER_LENGTH).join("")}...`;
}

const HINTS: Readonly<Partial<Record<WishTriggerType, UiKey>>> = {
  first_summon: "immortal.unlockHintFirstSummon",
  clear_count: "immortal.unlockHintClear",
  kill_count: "immortal.unlockHintKill",
  single_kill: "immortal.unlockHintSingleKill",
  damage_taken: "immortal.unlockHintDamage",
  boss_kill: "immortal.unlockHintBoss",
  elite_kill: "immortal.unlockHintEliteKill",
  hit_streak: "immortal.unlockHintHitStreak",
  surrounded_kill: "immortal.unlockHintSurroundedKill",
  low_hp_kill: "immortal.unlockHintLowHpKill",
  survive_time: "immortal.unlockHintSurviveTime",
};

export function getUnlockHint({ triggerType, triggerValue: value }: WishStageRule): string {
  const hint = HINTS[triggerType];
  return hint ? translate(hint, { value }) : "???";
}

/** What the next chapter takes. */
export function describeNextUnlock(id: string): string {
  const stats = lastWishSystem.getStats(id);
  const next = stats && nextStage(lastWishSystem.getConfig(id)?.stages ?? [], stats);
  return next
    ? translate("immortal.nextUnlock", { hint: getUnlockHint(next) })
    : translate("immortal.allWishCompleted");
}
