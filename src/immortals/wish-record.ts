import * as v from "valibot";
import {
  isRecord,
  onlyDefined,
  type PlainRecord,
  plainRecord,
  storedCount,
  storedFlag,
  storedList,
  storedMap,
  storedText,
} from "../core/storage/stored-values";

/** The counters as they stood when a chapter unlocked: the next one counts from there. */
export interface WishStageBaseline {
  totalKills: number;
  clearCount: number;
  totalDamageTaken: number;
  bossKills: number;
  maxSingleKills: number;
  eliteKills: number;
  surroundedKills: number;
}

/** How far one immortal's wishes have come. */
export interface LastWishStats extends WishStageBaseline {
  readonly immortalId: string;
  /** The first meeting has been read to its end. */
  firstSummoned: boolean;
  /** In the order of their unlock. */
  unlockedStages: number[];
  /** Chapters that were told, and their rewards given. */
  claimedStages: number[];
  stageBaseValues: Record<string, WishStageBaseline>;
  /** The name may be shown in place of the title. */
  nameRevealed: boolean;
  /** Completed summons. */
  meetCount: number;
  hasSeenIntro: boolean;
  /** Kills of the best battle since the last chapter opened. */
  maxSingleKillsOfChapter: number;
  lowHpKills: number;
  maxSurviveTime: number;
  totalLevelUps: number;
  maxHitStreak: number;
  /** Has gone where it wanted to, and is called so since. */
  isAscended: boolean;
  ascendedName?: string;
}

export const createDefaultStats = (immortalId: string): LastWishStats => ({
  immortalId,
  firstSummoned: false,
  clearCount: 0,
  totalKills: 0,
  totalDamageTaken: 0,
  bossKills: 0,
  maxSingleKills: 0,
  maxSingleKillsOfChapter: 0,
  unlockedStages: [],
  nameRevealed: false,
  meetCount: 0,
  hasSeenIntro: false,
  stageBaseValues: {},
  lowHpKills: 0,
  maxSurviveTime: 0,
  surroundedKills: 0,
  totalLevelUps: 0,
  eliteKills: 0,
  maxHitStreak: 0,
  claimedStages: [],
  isAscended: false,
});

export const takeBaseline = (stats: LastWishStats): WishStageBaseline => ({
  totalKills: stats.totalKills,
  clearCount: stats.clearCount,
  totalDamageTaken: stats.totalDamageTaken,
  bossKills: stats.bossKills,
  maxSingleKills: stats.maxSingleKills,
  eliteKills: stats.eliteKills,
  surroundedKills: stats.surroundedKills,
});

const stages = storedList(v.picklist([1, 2, 3, 4]));

const counters = {
  totalKills: storedCount,
  clearCount: storedCount,
  totalDamageTaken: storedCount,
  bossKills: storedCount,
  maxSingleKills: storedCount,
  eliteKills: storedCount,
  surroundedKills: storedCount,
};

const StoredStats = v.looseObject({
  ...counters,
  firstSummoned: storedFlag,
  unlockedStages: stages,
  claimedStages: stages,
  stageBaseValues: storedMap(v.object(counters)),
  nameRevealed: storedFlag,
  meetCount: storedCount,
  hasSeenIntro: storedFlag,
  maxSingleKillsOfChapter: storedCount,
  lowHpKills: storedCount,
  maxSurviveTime: storedCount,
  totalLevelUps: storedCount,
  maxHitStreak: storedCount,
  isAscended: storedFlag,
  ascendedName: storedText,
});

const unique = <T>(list: readonly T[]): T[] => [...new Set(list)];

/**
 * One immortal's record with whatever it lacks or has damaged taken from a new one. `reveals` says which chapters
 * tell the immortal's name, for records from before names were kept back.
 */
export function mendStats(
  immortalId: string,
  stored: unknown,
  reveals: (stage: number) => boolean,
): LastWishStats {
  const fresh = createDefaultStats(immortalId);
  if (!isRecord(stored)) return fresh;
  const known = v.parse(StoredStats, stored);
  const unlockedStages = unique(known.unlockedStages ?? []);
  const zero = takeBaseline(fresh);
  const baselines = Object.entries(known.stageBaseValues ?? {}).map(
    ([stage, baseline]) => [stage, { ...zero, ...onlyDefined(baseline) }] as const,
  );
  const { maxSingleKills = 0 } = known;
  const bestBefore = known.stageBaseValues?.[unlockedStages.at(-1) ?? 0]?.maxSingleKills ?? 0;
  return {
    ...fresh,
    // An old record tells the best battle of a chapter only when it was the best of all.
    maxSingleKillsOfChapter: maxSingleKills > bestBefore ? maxSingleKills : 0,
    ...(onlyDefined(known) as Partial<LastWishStats>),
    immortalId,
    unlockedStages,
    // Before claims were written down, every unlocked chapter had been told.
    claimedStages: unique(known.claimedStages ?? ("claimedStages" in stored ? [] : unlockedStages)),
    stageBaseValues: Object.fromEntries(baselines),
    nameRevealed: known.nameRevealed ?? unlockedStages.some(reveals),
    // The first meeting unlocks the first chapter. Without it the meeting has to be had again.
    firstSummoned: known.firstSummoned === true && unlockedStages.includes(1),
  };
}

/** The stored records by immortal. Throws when the text as a whole can't be read. */
export const parseRecords = (text: string): PlainRecord => v.parse(plainRecord, JSON.parse(text));
