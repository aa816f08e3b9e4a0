/*
 * Describes a boss whose every skill pairs its data with an execute callback. The callback gets
 * the boss and, where it needs one, a target point, and casts through boss.fox. Damage stands
 * twice in each damaging skill, in its field and as a number in the call, and nothing ties the two
 * together: change both.
 */
import { random } from "../../core/random";
import type { BossRecord } from "../boss-types";

/** The boss of the first realm. */
export const FOX_DEMON_BOSS: BossRecord = {
  id: "fox_demon_baiji",
  hp: 10000,
  damage: 35,
  speed: 60,
  exp: 500,
  size: 40,
  color: 0xeeddee,
  phaseThresholds: [0.6, 0.3],
  skills: [
    {
      id: "fox_fire_1",
      cooldown: 5000,
      damage: 12,
      phases: [1],
      telegraphType: "aoe_drop",
      execute: ({ fox }, x, y) => fox.castFoxFireGround(x, y, 3, 12, 2000),
    },
    {
      id: "illusion_1",
      cooldown: 15000,
      damage: 0,
      phases: [1],
      telegraphType: "summon_mark",
      execute: ({ fox }) => fox.castIllusion(2, 100),
    },
    {
      id: "charm",
      cooldown: 8000,
      damage: 0,
      phases: [1, 2],
      telegraphType: "aoe_drop",
      execute: ({ fox }, x, y) => fox.castCharm(x, y),
    },
    {
      id: "fox_meteor",
      cooldown: 7000,
      damage: 14,
      phases: [1, 2],
      telegraphType: "line_attack",
      execute: ({ fox, worldX, worldY }, x, y) => {
        // At least 1, because a target right on the boss would otherwise give 0 / 0 and NaN
        // positions. With the floor, all three fires then land on the target itself.
        const distance = Math.max(1, Math.hypot(x - worldX, y - worldY));
        // One fire on the target and two further along the same line. From a boss at (0, 0) to a
        // target at (30, 40) the distance is 50, so they land at (30, 40), (54, 72) and (78, 104).
        for (const beyond of [0, 40, 80])
          fox.castFoxFire(
            x + ((x - worldX) / distance) * beyond,
            y + ((y - worldY) / distance) * beyond,
            1,
            14,
          );
      },
    },
    {
      id: "fox_shadow_step",
      cooldown: 9000,
      damage: 18,
      phases: [1, 2],
      telegraphType: "dash_path",
      execute: ({ fox }, x, y) => fox.castPhantomDash(x, y, 18),
    },
    {
      id: "fox_fire_2",
      cooldown: 5000,
      damage: 16,
      phases: [2],
      telegraphType: "aoe_drop",
      execute: ({ fox }, x, y) => fox.castFoxFireGround(x, y, 5, 16, 1200),
    },
    {
      id: "illusion_2",
      cooldown: 15000,
      damage: 0,
      phases: [2],
      telegraphType: "summon_mark",
      execute: ({ fox }) => fox.castIllusion(3, 150),
    },
    {
      id: "soul_drain",
      cooldown: 12000,
      damage: 8,
      phases: [2, 3],
      telegraphType: "line_attack",
      execute: ({ fox }, x, y) => fox.castSoulDrain(x, y, 8, 3000),
    },
    {
      id: "three_tail_phantom",
      cooldown: 18000,
      damage: 0,
      phases: [2, 3],
      telegraphType: "summon_mark",
      execute: (boss) => {
        boss.fox.castIllusion(3, 180);
        boss.flashGoldEyes(1500);
      },
    },
    {
      id: "fox_fire_3",
      cooldown: 4000,
      damage: 22,
      phases: [3],
      telegraphType: "line_attack",
      execute: ({ fox }, x, y) => {
        // Each fire draws its own offset on both axes: a random() of 0.75 shifts it by 100, and
        // one of 0.25 by -100.
        for (let fire = 0; fire < 10; fire++)
          fox.castFoxFire(x + 400 * (random() - 0.5), y + 400 * (random() - 0.5), 1, 22);
      },
    },
    {
      id: "century_grudge",
      cooldown: 20000,
      damage: 30,
      phases: [3],
      execute: ({ fox }) => fox.castCenturyGrudge(30),
    },
    {
      id: "desperate_claw",
      cooldown: 10000,
      damage: 16,
      phases: [3],
      telegraphType: "dash_path",
      execute: ({ fox, field }, x, y) => {
        // All three dashes share the x and y of the cast, so the later two go for the same point
        // even if the target has moved on.
        const dash = () => fox.castPhantomDash(x, y, 16);
        dash();
        field.after(600, dash);
        field.after(1200, dash);
      },
    },
  ],
  dialogues: [
    { trigger: "start" },
    { trigger: "phase2" },
    { trigger: "phase3" },
    { trigger: "nearDeath" },
    { trigger: "immortal", immortalId: "shi_gang" },
  ],
};
