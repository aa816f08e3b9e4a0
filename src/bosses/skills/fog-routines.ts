/*
 * Ties two skill ids to their casts: the dash takes the caller's arguments unchanged, the doubles
 * ignore place and damage.
 */
import type { FOG_DEMON_SKILLS } from "../catalogue/fog-demon-catalogue";
import type { BossRoutines } from "./boss-routines";
import { castIllusion } from "./fox-clone";
import { castPhantomDash } from "./phantom-dash";

/** The fog demon's arts. */
export const FOG_ROUTINES: BossRoutines<keyof typeof FOG_DEMON_SKILLS> = {
  phantom_dash: castPhantomDash,
  fog_clone: (boss) => castIllusion(boss, 4, 200),
};
