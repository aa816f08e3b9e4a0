import type { MigrationStep } from "./step";

/** Saves began to carry the records of other services. */
export const snapshotMap: MigrationStep = {
  fromVersion: "1.1.0",
  toVersion: "1.2.0",
  migrate: (record) => ({ ...record, externalSystems: record.externalSystems ?? {} }),
};
