import { GameLogger } from "../logger";
import { achievementCatchUp } from "./migrations/achievement-catch-up";
import { skillLibrary } from "./migrations/skill-library";
import { snapshotMap } from "./migrations/snapshot-map";
import type { MigrationStep } from "./migrations/step";
import { SAVE_VERSION, type SaveRecord } from "./save-record";

const log = GameLogger.create("SaveMigration");

const STEPS: readonly MigrationStep[] = [skillLibrary, snapshotMap, achievementCatchUp];

/** Saves older than the version field. */
export const FIRST_VERSION = "1.0.0";

/** -1, 0 or 1, by up to three numbers between dots; a missing one counts as 0. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const left = a.split(".");
  const right = b.split(".");
  for (let i = 0; i < 3; i++) {
    const difference = (Number(left[i]) || 0) - (Number(right[i]) || 0);
    if (difference !== 0) return difference < 0 ? -1 : 1;
  }
  return 0;
}

/**
 * Brings a save up to the target version, step by step. Where a step fails or is missing, the save stays as far as
 * it got: it's still the player's save.
 */
export function migrateSave(record: SaveRecord, target = SAVE_VERSION): SaveRecord {
  let version = record.version ?? FIRST_VERSION;
  if (compareVersions(version, target) >= 0) return record;
  let migrated = record;
  while (compareVersions(version, target) < 0) {
    const step = STEPS.find(({ fromVersion }) => fromVersion === version);
    if (!step) {
      log.warn(`遷移路徑不完整: ${version} → ${target}`);
      return migrated;
    }
    try {
      migrated = { ...step.migrate(migrated), version: step.toVersion };
    } catch (error) {
      log.error(`遷移失敗: ${step.fromVersion} → ${step.toVersion}`, error);
      return migrated;
    }
    version = step.toVersion;
  }
  log.info(`存檔已遷移至 ${version}`);
  return migrated;
}
