/*
 * Maps the skill ids of the sword master to the functions that cast them. Casts that already take
 * boss, place and damage in this order stand here as they are; the others get a small wrapper that
 * adds a fixed number or drops the place.
 */
import type { FALLEN_SKILLS } from "../../catalogue/fallen-boss-catalogue";
import type { BossRoutines } from "../boss-routines";
import { castFallenSwiftShadow } from "./shadow-steps";
import { SwordArray } from "./sword-array";
import { castFallenSwordChaos } from "./sword-chaos";
import { castFallenSwordDance } from "./sword-dance";
import { castFallenThousandSwords } from "./thousand-swords";
import { castFallenSwordSlash } from "./triple-slash";

/** The arts of the fallen sword master. */
export const SWORD_ROUTINES: BossRoutines<keyof typeof FALLEN_SKILLS.sword> = {
  // The 3 is the number of swords in the fan.
  fallen_sword_slash_1: (boss, x, y, damage) => castFallenSwordSlash(boss, x, y, 3, damage),
  fallen_swift_shadow: castFallenSwiftShadow,
  fallen_thousand_swords: castFallenThousandSwords,
  fallen_sword_array: (boss, x, y, damage) => boss.field.add(new SwordArray(boss, x, y, damage, 5000)),
  fallen_sword_dance: castFallenSwordDance,
  fallen_sword_chaos: (boss, _x, _y, damage) => castFallenSwordChaos(boss, damage),
};
