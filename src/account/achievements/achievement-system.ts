/*
 * Keeps two maps, the progress of each achievement and the counters or lists from which the
 * tracker works it out. Progress is written by id, compared with the target of a definition, and
 * leaves or enters as plain objects that a save can hold. Loading also merges an older record from
 * storage, which can only add to what is there. Whether a reward may be claimed follows from both
 * parts of an entry: far enough, and not yet claimed.
 */
import * as v from "valibot";
import { GameLogger } from "../../core/logger";
import type { AchievementMeta, AchievementProgressEntry } from "../../core/state/progress";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { storage } from "../../core/storage/storage";
import type { AchievementDefinition, AchievementReward } from "./achievement-catalogue";

const log = GameLogger.create("AchievementSystem");
/** Where achievements were kept before they travelled with the saves. */
const LEGACY_KEY = "achievements_data";

/**
 * Adds these two events to the bus's own list of payloads, so that emitting and listening are
 * checked by type.
 */
declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "achievement:unlocked": [unlocked: { achievement: AchievementDefinition }];
    "achievement:rewardClaimed": [claim: { achievementId: string; reward: AchievementReward }];
  }
}

/**
 * Unknown fields are let through, and a missing current or claimed counts as 0 or false.
 */
const LegacyList = v.array(
  v.looseObject({
    id: v.string(),
    current: v.optional(v.number(), 0),
    claimed: v.optional(v.boolean(), false),
  }),
);

export const AchievementEvents = {
  ACHIEVEMENT_UNLOCKED: "achievement:unlocked",
  REWARD_CLAIMED: "achievement:rewardClaimed",
} as const;

/** How far each achievement is, and the counters behind them. It travels with the save's progress. */
export class AchievementSystem {
  /**
   * Replaced as a whole on import, so an entry fetched earlier no longer belongs to the record
   * afterwards.
   */
  private progress = new Map<string, AchievementProgressEntry>();
  private meta = new Map<string, AchievementMeta>();

  /**
   * Gives a copy, so a caller can't change the record through it. Undefined means that nothing was
   * ever noted under this id.
   */
  getProgress(id: string): AchievementProgressEntry | undefined {
    const entry = this.progress.get(id);
    return entry && { ...entry };
  }

  /**
   * Hands out the live entry and creates it on first use. Only writers go through here; the
   * reading methods look into the map directly, so asking about an achievement doesn't add it to
   * the save.
   */
  private entry(id: string): AchievementProgressEntry {
    let entry = this.progress.get(id);
    if (!entry) {
      entry = { current: 0, claimed: false };
      this.progress.set(id, entry);
    }
    return entry;
  }

  /** Replaces the value, also by a lower one. */
  setProgress(id: string, value: number): void {
    this.entry(id).current = value;
  }

  /** Never lowers the value. */
  setProgressMax(id: string, value: number): void {
    const entry = this.entry(id);
    entry.current = Math.max(entry.current, value);
  }

  /**
   * Gives the stored value itself. A list has to be replaced through setMeta, not extended in
   * place.
   */
  getMeta(key: string): AchievementMeta | undefined {
    return this.meta.get(key);
  }

  setMeta(key: string, value: AchievementMeta): void {
    this.meta.set(key, value);
  }

  /**
   * Doesn't look at the progress: claimReward checks that before it calls.
   */
  setClaimed(id: string): void {
    this.entry(id).claimed = true;
  }

  isClaimed(id: string): boolean {
    return this.progress.get(id)?.claimed ?? false;
  }

  /**
   * Reaching the target is enough: with a target of 10, 9 is incomplete and 10 complete. Without
   * an entry the value counts as 0.
   */
  isComplete({ id, target }: AchievementDefinition): boolean {
    return (this.progress.get(id)?.current ?? 0) >= target;
  }

  isClaimable(definition: AchievementDefinition): boolean {
    return this.isComplete(definition) && !this.isClaimed(definition.id);
  }

  hasUnclaimedRewards(definitions: readonly AchievementDefinition[]): boolean {
    return definitions.some((definition) => this.isClaimable(definition));
  }

  /**
   * A deep copy, so that later progress doesn't alter a save already taken.
   */
  exportProgress(): Record<string, AchievementProgressEntry> {
    return structuredClone(Object.fromEntries(this.progress));
  }

  exportMeta(): Record<string, AchievementMeta> {
    return structuredClone(Object.fromEntries(this.meta));
  }

  /** A save without any leaves what is there. */
  importProgress(progress: Record<string, AchievementProgressEntry> | undefined): void {
    // An empty object is treated like a missing one; otherwise it would wipe the progress in
    // memory.
    if (progress && Object.keys(progress).length > 0)
      this.progress = new Map(Object.entries(structuredClone(progress)));
    // Runs in either case, after the replacement, which would otherwise throw the merged values
    // away.
    this.addLegacy();
  }

  /** An old save that was brought up to date holds some achievements, and the record of old the rest. */
  private addLegacy(): void {
    const list = readRecord(LEGACY_KEY, LegacyList, (error) => log.warn("遷移舊版成就資料失敗", error));
    // Takes the higher value and only ever sets the claimed mark, so merging the same record on
    // every load changes nothing further and can't make a reward claimable again.
    for (const { id, current, claimed } of list ?? []) {
      this.setProgressMax(id, current);
      if (claimed) this.setClaimed(id);
    }
  }

  /**
   * Unlike the progress, missing counters do empty the map.
   */
  importMeta(meta: Record<string, AchievementMeta> | undefined): void {
    this.meta = new Map(Object.entries(structuredClone(meta ?? {})));
  }

  /**
   * Leaves the older record in storage, so the next importProgress would merge it again.
   */
  clear(): void {
    this.progress.clear();
    this.meta.clear();
  }

  /**
   * Removes the older record too; otherwise the next load would bring the forgotten achievements
   * back.
   */
  resetAllProgress(): void {
    this.clear();
    // Memory is already empty here, so storage that refuses only leads to a warning.
    try {
      storage.removeItem(LEGACY_KEY);
    } catch (error) {
      log.warn("清除舊版成就資料失敗", error);
    }
  }
}

export const achievementSystem = new AchievementSystem();
keepRecord({ service: "AchievementSystem", forget: () => achievementSystem.resetAllProgress() });
