/*
 * Rewrites the ids in a save's two skill lists by a fixed table and keeps those that the table
 * doesn't name.
 */
import { entryOf } from "../../entry-of";
import type { MigrationStep } from "./step";

const RENAMED: Readonly<Record<string, string>> = {
  lianqi_sword_control: "sword_control",
  lianqi_soul_banner: "soul_banner",
  lianqi_thunder_palm: "thunder_palm",
  lianqi_wuxing_orb: "wuxing_orb",
};

function renamed(skills: unknown): unknown[] {
  // A save without the list gets an empty one.
  if (!Array.isArray(skills)) return [];
  // The Set merges an old id with its new form: lianqi_sword_control beside sword_control leaves a
  // single sword_control.
  return [...new Set(skills.map((id) => entryOf(RENAMED, id) ?? id))];
}

/** The skill library came, and four skills lost their realm's prefix. */
export const skillLibrary: MigrationStep = {
  fromVersion: "1.0.0",
  toVersion: "1.1.0",
  migrate: (record) => ({
    ...record,
    playerData: {
      ...record.playerData,
      unlockedSkills: renamed(record.playerData.unlockedSkills),
      sealedSkills: renamed(record.playerData.sealedSkills),
    },
  }),
};
