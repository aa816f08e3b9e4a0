/*
 * Ties each skill key to the function that casts it.
 */
import type { FALLEN_SKILLS } from "../../catalogue/fallen-boss-catalogue";
import type { BossRoutines } from "../boss-routines";
import { castFlameBlast } from "./flame-blast";
import { castFlameShield } from "./flame-shield";
import { KarmaFire } from "./karma-fire";
import { castBurnHeaven, castMeteorFall } from "./meteors";
import { castSamadhiFire } from "./samadhi-fire";

/** The arts of the fallen fire master. */
export const MAGIC_ROUTINES: BossRoutines<keyof typeof FALLEN_SKILLS.magic> = {
  fallen_samadhi_fire_1: castSamadhiFire,
  fallen_flame_blast: castFlameBlast,
  // This one keeps its own age and flare count, so every cast puts a new object on the field.
  fallen_karma_fire: (boss, x, y, damage) => boss.field.add(new KarmaFire(boss, x, y, damage)),
  // The target is dropped because the seal lies under the boss.
  fallen_flame_shield: (boss, _x, _y, damage) => castFlameShield(boss, damage),
  fallen_meteor_fall: castMeteorFall,
  // The target is dropped here too: the spell reads the player's place itself.
  fallen_burn_heaven: (boss, _x, _y, damage) => castBurnHeaven(boss, damage),
};
