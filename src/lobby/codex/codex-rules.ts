import { ImmortalRealmTable } from "../../core/config";
import { BASE_LOCALE, getLocale, translate, type UiKey } from "../../core/locale";
import { HIDDEN_IMMORTAL_IDS, IMMORTALS, type ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { immortalText } from "../../immortals/immortal-words";
import { lastWishSystem } from "../../immortals/last-wish-system";
import type { WishStageRule, WishTriggerType } from "../../immortals/wish-catalogue";
import { nextStage } from "../../immortals/wish-progress";
import type { WishStage } from "../../immortals/wish-texts";

/** Characters of a story's first line that a card has room for. Latin ones are cut by their width. */
const TEASER_LENGTH = 22;

/** All immortals, realm by realm. The hidden one never comes to those who play in another language than Chinese. */
export const codexEntries = (): ImmortalDefinition[] =>
  Object.values(IMMORTALS)
    .filter(({ id }) => getLocale() === BASE_LOCALE || !HIDDEN_IMMORTAL_IDS.has(id))
    .sort((a, b) => ImmortalRealmTable[a.realm].order - ImmortalRealmTable[b.realm].order);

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
  if (characters.length <= TEASER_LENGTH || /[a-z]/i.test(chapterIntro)) return chapterIntro;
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

/** A chapter counts only from the one before it. Until then its card says so. */
export function describeLaterCount(id: string, { stage }: WishStageRule): string | undefined {
  const before = stage - 1;
  const progress = lastWishSystem.getStageProgress(id, stage);
  if (!progress || before === 0 || lastWishSystem.getStats(id)?.unlockedStages.includes(before))
    return undefined;
  return translate("immortal.countsLater", { ...progress, before });
}

/** These need another victory, however often it has been won before. */
const WON: readonly WishTriggerType[] = ["clear_count", "boss_kill", "realm_reach"];

export const needsVictory = ({ triggerType }: WishStageRule): boolean => WON.includes(triggerType);

/** One battle opens one chapter at most, so the next may be full and still wait. Says for what. */
export function describeWait(id: string, rule: WishStageRule): string | undefined {
  const progress = lastWishSystem.getStageProgress(id, rule.stage);
  if (!progress || progress.current < progress.target) return undefined;
  return translate(needsVictory(rule) ? "immortal.opensNextVictory" : "immortal.opensNextBattle");
}

export function getNextChapter(id: string): WishStage | undefined {
  const stats = lastWishSystem.getStats(id);
  return stats ? nextStage(lastWishSystem.getConfig(id)?.stages ?? [], stats) : undefined;
}

/** What the next chapter takes. */
export function describeNextUnlock(id: string): string {
  const next = getNextChapter(id);
  if (!next) return translate("immortal.allWishCompleted");
  return describeWait(id, next) ?? translate("immortal.nextUnlock", { hint: getUnlockHint(next) });
}

/** The same for where no count stands beside it. */
export function describeWay(id: string, next: WishStageRule): string {
  const hint = getUnlockHint(next);
  const progress = lastWishSystem.getStageProgress(id, next.stage);
  const isCounted = progress && progress.target > 1;
  return describeWait(id, next) ?? (isCounted ? translate("immortal.soFar", { hint, ...progress }) : hint);
}
