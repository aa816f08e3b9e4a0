import type { SaveRecord } from "../save-record";

/** Brings a save from one format version to the next. It returns a new record and leaves the given one alone. */
export interface MigrationStep {
  readonly fromVersion: string;
  readonly toVersion: string;
  readonly migrate: (record: SaveRecord) => SaveRecord;
}
