import * as v from "valibot";
import { REALM_IDS, type RealmId } from "../config";
import {
  count,
  onlyDefined,
  storedCount,
  storedField,
  storedFlag,
  storedMap,
  storedTime,
  wholeBetween,
} from "../storage/stored-values";

interface BestRecord {
  cleared: boolean;
  /** Milliseconds of the fastest clear; 0 before the first. */
  bestTime: number;
  highestKills: number;
}

export interface AchievementProgressEntry {
  current: number;
  claimed: boolean;
}

/** A counter, a mark, or what has been seen. */
export type AchievementMeta = number | boolean | string[];

/** What has been reached across battles. */
export interface ProgressState {
  highestRealm: RealmId;
  bestRecords: Record<RealmId, BestRecord>;
  totalPlayTime: number;
  totalKills: number;
  totalDeaths: number;
  totalGamesPlayed: number;
  /** The next segment of the sealed immortal's story. */
  storySegmentId?: number;
}

/** The progress as a save holds it, with what the chests and the achievements keep. */
export interface ExportedProgress extends ProgressState {
  chestProgress?: unknown;
  achievementProgress?: Record<string, AchievementProgressEntry>;
  achievementMeta?: Record<string, AchievementMeta>;
}

/** A save's progress: any field can be missing in an old one. */
export const StoredProgress = v.looseObject({
  highestRealm: storedField(v.picklist(REALM_IDS)),
  bestRecords: storedMap(
    v.looseObject({ cleared: storedFlag, bestTime: storedTime, highestKills: storedCount }),
  ),
  totalPlayTime: storedTime,
  totalKills: storedCount,
  totalDeaths: storedCount,
  totalGamesPlayed: storedCount,
  // Of fifty; the one after them means that all is told.
  storySegmentId: storedField(wholeBetween(1, 51)),
  chestProgress: v.optional(v.unknown()),
  achievementProgress: storedMap(
    v.looseObject({
      current: v.fallback(v.optional(count, 0), 0),
      claimed: v.fallback(v.optional(v.boolean(), false), false),
    }),
  ),
  achievementMeta: storedMap(v.union([count, v.boolean(), v.array(v.string())])),
});
export type StoredProgress = v.InferOutput<typeof StoredProgress>;

export function createInitialProgress(): ProgressState {
  return {
    highestRealm: "fanren",
    bestRecords: Object.fromEntries(
      REALM_IDS.map((realm) => [realm, { cleared: false, bestTime: 0, highestKills: 0 }]),
    ) as Record<RealmId, BestRecord>,
    totalPlayTime: 0,
    totalKills: 0,
    totalDeaths: 0,
    totalGamesPlayed: 0,
  };
}

/** A stored progress laid over a fresh one, so that nothing it lacks is missing. */
export function completeProgress(stored: StoredProgress): ExportedProgress {
  const fresh = createInitialProgress();
  const bestRecords = { ...fresh.bestRecords };
  for (const realm of REALM_IDS)
    bestRecords[realm] = { ...fresh.bestRecords[realm], ...onlyDefined(stored.bestRecords?.[realm] ?? {}) };
  return { ...fresh, ...onlyDefined(stored), bestRecords };
}
