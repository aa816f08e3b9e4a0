/*
 * Turns an immortal's counters into the progress of a chapter, and tells whether a chapter gives
 * the name away, by its words or by its rewards. A table maps each trigger type to the counter it
 * reads, its label and, for some, the baseline to subtract. The progress lookup finds the rule,
 * picks the label and then counts only for the first chapter that isn't unlocked. Nothing here
 * changes a record: unlocked chapters and baselines are taken as the record holds them.
 */
import { isRealmId } from "../core/config";
import { translate, type UiKey } from "../core/locale";
import type { WishStageRule, WishTriggerType } from "./wish-catalogue";
import type { LastWishStats, WishStageBaseline } from "./wish-record";
import type { WishDefinition } from "./wish-texts";

export interface WishStageProgress {
  current: number;
  target: number;
  label: string;
}

interface Counter {
  read: (stats: LastWishStats) => number;
  label: UiKey;
  /** For a chapter that is bound to a realm. */
  realmLabel?: UiKey;
  /** What of it is counted anew for each chapter. The others compare with the best ever. */
  base?: keyof WishStageBaseline;
}

/**
 * A new trigger type doesn't compile until it has a row here. Single kills need no `base`, because
 * their counter is itself kept for one chapter.
 */
const COUNTERS: Readonly<Record<WishTriggerType, Counter>> = {
  first_summon: { read: (stats) => Number(stats.firstSummoned), label: "lastWish.firstSummon" },
  clear_count: {
    read: (stats) => stats.clearCount,
    label: "lastWish.clearCount",
    realmLabel: "lastWish.clearCountRealm",
    base: "clearCount",
  },
  kill_count: { read: (stats) => stats.totalKills, label: "lastWish.killCount", base: "totalKills" },
  single_kill: { read: (stats) => stats.maxSingleKillsOfChapter, label: "lastWish.singleKill" },
  damage_taken: {
    read: (stats) => stats.totalDamageTaken,
    label: "lastWish.damageTaken",
    base: "totalDamageTaken",
  },
  boss_kill: {
    read: (stats) => stats.bossKills,
    label: "lastWish.bossKill",
    realmLabel: "lastWish.bossKillRealm",
    base: "bossKills",
  },
  low_hp_kill: { read: (stats) => stats.lowHpKills, label: "lastWish.lowHpKill" },
  survive_time: { read: (stats) => stats.maxSurviveTime, label: "lastWish.surviveTime" },
  surrounded_kill: {
    read: (stats) => stats.surroundedKills,
    label: "lastWish.surroundedKill",
    base: "surroundedKills",
  },
  elite_kill: { read: (stats) => stats.eliteKills, label: "lastWish.eliteKill", base: "eliteKills" },
  hit_streak: { read: (stats) => stats.maxHitStreak, label: "lastWish.hitStreak" },
  level_up: { read: (stats) => stats.totalLevelUps, label: "lastWish.levelUp" },
  realm_reach: { read: () => 0, label: "lastWish.realmReach", realmLabel: "lastWish.realmReachLabel" },
};

/** Where a chapter begins to count: at what its predecessor's unlock found. */
export function getStageBaseValue(stats: LastWishStats, stage: number, type: WishTriggerType): number {
  // The baseline is filed under the number of the chapter before. Where none is stored, as for
  // chapter 1, the count begins at 0.
  const { base } = COUNTERS[type];
  return base ? (stats.stageBaseValues[stage - 1]?.[base] ?? 0) : 0;
}

/** Chapters unlock strictly in order, so there is only ever one that can be next. */
export const nextStage = <Stage extends WishStageRule>(
  stages: readonly Stage[],
  { unlockedStages }: LastWishStats,
): Stage | undefined => stages.find(({ stage }) => !unlockedStages.includes(stage));

const getRealmLabel = (realm: string): string => (isRealmId(realm) ? translate(`realms.${realm}`) : realm);

function getTriggerLabel({ triggerType }: WishStageRule, realm: string): string {
  const { label, realmLabel } = COUNTERS[triggerType];
  return realm && realmLabel ? translate(realmLabel, { realm }) : translate(label);
}

export function stageProgress(stages: readonly WishStageRule[], stats: LastWishStats, stage: number) {
  const rule = stages.find((one) => one.stage === stage);
  if (!rule) return null;
  const { triggerType, triggerValue: target, triggerRealm } = rule;
  const label = getTriggerLabel(rule, triggerRealm ? getRealmLabel(triggerRealm) : "");
  // An unlocked chapter stays full, whatever its counters say now.
  if (stats.unlockedStages.includes(stage)) return { current: target, target, label };
  // Later chapters show 0 even if their counters have run on, since the baseline they count from
  // comes with the unlock before them.
  const isNext = nextStage(stages, stats)?.stage === stage;
  // With 350 damage taken and 120 in the baseline, 230 of 300 count. The clamp below keeps a
  // counter that is under its baseline at 0.
  const counted = COUNTERS[triggerType].read(stats) - getStageBaseValue(stats, stage, triggerType);
  return { current: isNext ? Math.min(Math.max(counted, 0), target) : 0, target, label };
}

/** In how many ways an immortal gives away a name in the base language. The others only tell it in the codex. */
export function tellsName({ immortalName: name, stages }: WishDefinition, stage: number): boolean {
  // Spreading a string goes by code points, so a rare character isn't torn in two. An empty name
  // has to end here, or the bare openings would match ordinary lines.
  const [family = "", ...given] = name;
  if (!family) return false;
  const phrases = [
    "我是",
    "本名是",
    "本座是",
    "本座的真名是",
    "我叫",
    "俺叫",
    "老夫是",
    "我本名",
    "全名",
    "全名是",
    "大名叫",
    "本名......",
  ].map((opening) => opening + name);
  // The one phrase that splits the name, so it can't be built like the others.
  phrases.push(`姓${family}，名${given.join("")}`);
  const lines = stages.find((one) => one.stage === stage)?.dialogues ?? [];
  return lines.some((line) => phrases.some((phrase) => line.includes(phrase)));
}

/**
 * Goes by the rewards alone, so the language doesn't matter: chapter 3 of the common way brings
 * lore and gives true.
 */
export const rewardsName = ({ stages }: WishDefinition, stage: number): boolean =>
  stages.some((one) => one.stage === stage && one.rewards.some(({ type }) => type === "lore"));
