/*
 * Estimates from the contents of an older save how far some achievements had already come, and
 * raises their stored progress to that. For each deed, COUNTED reads a number out of the record,
 * and RAISED names the achievements and the counter which that number may lift. The results go
 * into copies of the save's two achievement maps, along with a mark that makes a later run return
 * the record as it is.
 */
import { GameLogger } from "../../logger";
import { isRecord, type PlainRecord } from "../../storage/stored-values";
import type { SaveRecord } from "../save-record";
import type { MigrationStep } from "./step";

const log = GameLogger.create("SaveMigration");
/**
 * Stored among the counters in achievementMeta. Under another name the mark in existing saves
 * would go unseen.
 */
const DONE = "retroactive_check_v130_done";

/** The sealed story ends before this segment. */
const STORY_END = 51;

/** What a cleared realm says about deeds that nobody counted then. */
const PER_CLEARED_REALM = { bossKills: 1, eliteKills: 5, revives: 3 } as const;

/**
 * RAISED and COUNTED are both keyed by this union, so a new deed doesn't compile until each has an
 * entry for it.
 */
type Deed =
  | "recipes"
  | "pets"
  | "crafted"
  | "sealedStory"
  | "reincarnations"
  | "bossKills"
  | "eliteKills"
  | "revives"
  | "cleanClears";

/** The achievements that each deed raises, and the counter behind them. */
const RAISED: Readonly<Record<Deed, { achievements: readonly string[]; meta?: string }>> = {
  recipes: { achievements: ["recipe_15"], meta: "recipe_ids" },
  pets: { achievements: ["collect_pet_1", "collect_pet_10"], meta: "collect_pet_count" },
  crafted: { achievements: ["craft_10"], meta: "craft_count" },
  sealedStory: { achievements: ["sealed_complete"] },
  reincarnations: { achievements: ["reincarnate_1"], meta: "reincarnate_count" },
  bossKills: { achievements: ["boss_kill_10"], meta: "boss_kill_count" },
  eliteKills: { achievements: ["elite_kill_100"], meta: "elite_kill_count" },
  revives: { achievements: ["revive_50"], meta: "revive_count" },
  cleanClears: { achievements: ["no_death_clear"] },
};

/**
 * A missing service, or one that holds no plain record, counts as empty. Broken JSON throws
 * instead, and count() turns that into 0.
 */
function storedService(record: SaveRecord, key: string): PlainRecord {
  const text = record.externalSystems?.[key];
  const value: unknown = typeof text === "string" ? JSON.parse(text) : {};
  return isRecord(value) ? value : {};
}

/** The bag's entries, without their keys. */
function bagOf(record: SaveRecord): PlainRecord[] {
  // The inventory is a list of pairs of key and entry. Whatever doesn't have that shape is
  // dropped.
  const { inventory } = storedService(record, "zovavid_inventory");
  if (!Array.isArray(inventory)) return [];
  return inventory.map((pair) => (Array.isArray(pair) ? pair[1] : undefined)).filter(isRecord);
}

const lengthOf = (list: unknown): number => (Array.isArray(list) ? list.length : 0);

/**
 * The flag must be exactly true. Three cleared realms make 3 boss kills, 15 elite kills and 9
 * revives, but only 1 clean clear.
 */
function clearedRealms(record: SaveRecord): number {
  const { bestRecords } = record.progressState;
  return Object.values(isRecord(bestRecords) ? bestRecords : {}).filter(
    (best) => isRecord(best) && best.cleared === true,
  ).length;
}

const COUNTED: Readonly<Record<Deed, (record: SaveRecord) => number>> = {
  recipes(record) {
    const inBag = bagOf(record)
      .map((entry) => String(entry.itemId))
      .filter((id) => id.includes("recipe"));
    const unlocked = lengthOf(storedService(record, "zovavid_inventory").unlockedRecipes);
    // The same recipe can stand in both places, so the larger number is taken and not the sum: 4
    // unlocked and 6 different ones in the bag make 6. The Set keeps several entries of one recipe
    // from counting twice.
    return Math.max(unlocked, new Set(inBag).size);
  },
  pets(record) {
    const { ownedPets, pets } = storedService(record, "petManager");
    // `pets` is read only where `ownedPets` is missing or null; an empty `ownedPets` gives 0.
    return lengthOf(ownedPets ?? pets);
  },
  // An entry with equipment data counts as crafted, however it was come by.
  crafted: (record) => bagOf(record).filter((entry) => entry.equipmentData).length,
  // A missing segment counts as 1, and text that is no number becomes NaN, which fails the
  // comparison; both give 0. Segment 51 itself gives 1.
  sealedStory: (record) => (Number(record.progressState.storySegmentId ?? 1) >= STORY_END ? 1 : 0),
  // The talent levels together stand for the number of reincarnations: levels of 2, 1 and 0 make
  // 3.
  reincarnations(record) {
    const talents = record.playerData.reincarnationTalents;
    return Object.values(isRecord(talents) ? talents : {})
      .filter((level) => typeof level === "number")
      .reduce((sum, level) => sum + level, 0);
  },
  bossKills: (record) => clearedRealms(record) * PER_CLEARED_REALM.bossKills,
  eliteKills: (record) => clearedRealms(record) * PER_CLEARED_REALM.eliteKills,
  revives: (record) => clearedRealms(record) * PER_CLEARED_REALM.revives,
  cleanClears: (record) => Math.min(clearedRealms(record), 1),
};

/** One unreadable record costs its own count only. */
function count(deed: Deed, record: SaveRecord): number {
  try {
    return COUNTED[deed](record);
  } catch (error) {
    log.warn(`回溯統計失敗: ${deed}`, error);
    return 0;
  }
}

/** Achievements learn once what the player had already done before they were counted. Nothing is ever lowered. */
export const achievementCatchUp: MigrationStep = {
  fromVersion: "1.2.0",
  toVersion: "1.3.0",
  migrate(record) {
    const { achievementProgress, achievementMeta } = record.progressState;
    // Copies, because a step must leave the given record alone. For the same reason the loop
    // replaces entries and doesn't write into them.
    const progress: PlainRecord = isRecord(achievementProgress) ? { ...achievementProgress } : {};
    const meta: PlainRecord = isRecord(achievementMeta) ? { ...achievementMeta } : {};
    if (meta[DONE] === 1) return record;

    for (const deed of Object.keys(RAISED) as Deed[]) {
      const value = count(deed, record);
      const { achievements, meta: counter } = RAISED[deed];
      for (const id of achievements) {
        const entry = isRecord(progress[id]) ? progress[id] : {};
        // Only a larger value is written, so a count of 0 creates no entry. The claimed flag is
        // carried over, or a reward already taken would be open again.
        if (value > Number(entry.current ?? 0))
          progress[id] = { current: value, claimed: entry.claimed === true };
      }
      if (counter && value > Number(meta[counter] ?? 0)) meta[counter] = value;
    }
    // Set even when nothing was raised or a count failed, so the estimate is made once per save.
    meta[DONE] = 1;
    return {
      ...record,
      progressState: { ...record.progressState, achievementProgress: progress, achievementMeta: meta },
    };
  },
};
