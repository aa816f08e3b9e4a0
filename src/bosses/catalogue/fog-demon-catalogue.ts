/*
 * Describes a boss fought as a duel, as data that the duel and skill code read. DuelRounds goes by
 * duelConfig: 100000 of incense over 5 rounds makes 20000 a round, a hit sets rewardMult as the
 * damage multiplier, and a trap heals by trapHealPercent. Two skills bring their own execute; the
 * others are data alone.
 */
import type { BossRecord } from "../boss-types";

/** The boss of the second realm, for whoever has no master who could fall. */
export const FOG_DEMON_BOSS: BossRecord = {
  id: "fog_demon_wuyin",
  hp: 18000,
  damage: 110,
  speed: 85,
  exp: 1500,
  size: 50,
  color: 0x88aa88,
  duelMode: true,
  duelConfig: { totalTime: 100000, roundCount: 5, rewardMult: 2, trapHealPercent: 0.05 },
  skills: [
    { id: "fog_claw_1", cooldown: 3000, damage: 25, phases: [1] },
    { id: "mist_spread", cooldown: 15000, damage: 0, phases: [1, 2] },
    {
      id: "phantom_dash",
      cooldown: 3000,
      damage: 30,
      phases: [1],
      // The 30 repeats the damage above, which this call doesn't read, so change both together.
      execute: ({ fox }, x, y) => fox.castPhantomDash(x, y, 30),
    },
    {
      id: "fog_clone",
      cooldown: 15000,
      damage: 0,
      phases: [2],
      execute: ({ fox }) => fox.castIllusion(4, 200),
    },
    { id: "poison_fog", cooldown: 12000, damage: 15, phases: [2, 3] },
    { id: "fog_claw_2", cooldown: 3000, damage: 35, phases: [2] },
    { id: "demonic_transform", cooldown: 20000, damage: 0, phases: [3] },
    { id: "fog_assassination", cooldown: 4000, damage: 50, phases: [3] },
    { id: "domain_of_mist", cooldown: 20000, damage: 20, phases: [3] },
  ],
  dialogues: [{ trigger: "start" }, { trigger: "phase2" }, { trigger: "phase3" }, { trigger: "nearDeath" }],
};
