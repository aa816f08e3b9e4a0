/*
 * Maps the fog demon's skill ids to their casts and holds the numbers that tune them, such as
 * counts of claws and lengths in milliseconds. Damage comes from the caller, and casts that don't
 * need it or the place leave them out.
 */
import type { FOG_DEMON_SKILLS } from "../../catalogue/fog-demon-catalogue";
import type { BossRoutines } from "../boss-routines";
import { castIllusion } from "../fox-clone";
import { castPhantomDash } from "../phantom-dash";
import { castDemonicTransform } from "./demon-rage";
import { castDomainOfMist } from "./domain-of-mist";
import { castFogAssassination } from "./fog-assassination";
import { castFogClaw } from "./fog-claws";
import { castMistSpread } from "./mist-spread";
import { castPoisonFog } from "./poison-fog";

/** The fog demon's arts. */
export const FOG_ROUTINES: BossRoutines<keyof typeof FOG_DEMON_SKILLS> = {
  fog_claw_1: (boss, x, y, damage) => castFogClaw(boss, x, y, 3, damage),
  mist_spread: (boss) => castMistSpread(boss, 200, 5000),
  phantom_dash: castPhantomDash,
  fog_clone: (boss) => castIllusion(boss, 4),
  poison_fog: (boss, x, y, damage) => castPoisonFog(boss, x, y, damage, 4000),
  // Same cast as fog_claw_1; the damage isn't split, so five claws carry it five times.
  fog_claw_2: (boss, x, y, damage) => castFogClaw(boss, x, y, 5, damage),
  demonic_transform: (boss) => castDemonicTransform(boss, 10_000),
  fog_assassination: castFogAssassination,
  // 8000 ms make four ticks of 2000.
  domain_of_mist: (boss, x, y, damage) => castDomainOfMist(boss, x, y, damage, 8000),
};
