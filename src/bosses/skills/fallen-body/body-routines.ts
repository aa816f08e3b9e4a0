/*
 * Maps the skill ids of the stone master to their routines; the type ties the keys to the
 * catalogue's `body` entries, so neither side can gain a skill alone.
 */
import type { FALLEN_SKILLS } from "../../catalogue/fallen-boss-catalogue";
import type { BossRoutines } from "../boss-routines";
import { castComboFist } from "./combo-fist";
import { castEarthCrack, castMountainCollapse } from "./ground-breaking";
import { castIronBody, castStoneGuard } from "./hardening";
import { castIronFist } from "./iron-fist";

/** The arts of the fallen stone master. */
export const BODY_ROUTINES: BossRoutines<keyof typeof FALLEN_SKILLS.body> = {
  fallen_iron_fist_1: castIronFist,
  fallen_stone_guard: castStoneGuard,
  fallen_combo_fist: castComboFist,
  fallen_earth_crack: castEarthCrack,
  fallen_iron_body_extreme: castIronBody,
  // The cracks run all around the master, so the target is dropped.
  fallen_mountain_collapse: (boss, _x, _y, damage) => castMountainCollapse(boss, damage),
};
