/*
 * Maps skill ids to functions that get the boss, the target place and the damage and set the skill
 * going. The entries fill in counts and times for the shared casts or combine several of them,
 * with later ones left to the timer of the boss's field.
 */
import { random } from "../../core/random";
import type { FOX_DEMON_SKILLS } from "../catalogue/fox-demon-catalogue";
import type { BossRoutines } from "./boss-routines";
import { CenturyGrudge } from "./century-grudge";
import { castCharm } from "./charm";
import { castIllusion } from "./fox-clone";
import { castFoxFire } from "./fox-fire";
import { castFoxFireGround } from "./ground-fox-fire";
import { castPhantomDash } from "./phantom-dash";
import { SoulDrain } from "./soul-drain";

/** The fox demon's arts. Some of them the fog demon has learned from her. */
export const FOX_ROUTINES: BossRoutines<keyof typeof FOX_DEMON_SKILLS> = {
  fox_fire_1: (boss, x, y, damage) => castFoxFireGround(boss, x, y, 3, damage, 2000),
  fox_fire_2: (boss, x, y, damage) => castFoxFireGround(boss, x, y, 5, damage, 1200),
  fox_fire_3: (boss, x, y, damage) => {
    // Two draws shift each target by -200 up to 200 on either axis. A count of 1 means no delay,
    // so all ten leave together.
    for (let fire = 0; fire < 10; fire++)
      castFoxFire(boss, x + 400 * (random() - 0.5), y + 400 * (random() - 0.5), 1, damage);
  },
  fox_meteor: (boss, x, y, damage) => {
    const { worldX, worldY } = boss;
    const distance = Math.max(1, Math.hypot(x - worldX, y - worldY));
    const [dx, dy] = [(x - worldX) / distance, (y - worldY) / distance];
    // A fire bursts 20 short of its aim, so a target 300 away gets bursts at 280, 320 and 360.
    for (const beyond of [0, 40, 80]) castFoxFire(boss, x + dx * beyond, y + dy * beyond, 1, damage);
  },
  illusion_1: (boss) => castIllusion(boss, 2),
  illusion_2: (boss) => castIllusion(boss, 3),
  three_tail_phantom: (boss) => {
    castIllusion(boss, 3);
    boss.flashGoldEyes(1500);
  },
  charm: castCharm,
  soul_drain: (boss, x, y, damage) => boss.field.add(new SoulDrain(boss, x, y, damage, 3000)),
  century_grudge: (boss, _x, _y, damage) => boss.field.add(new CenturyGrudge(boss, damage)),
  fox_shadow_step: castPhantomDash,
  desperate_claw: (boss, x, y, damage) => {
    // A dash takes 200 ms and starts from where the boss then is, so it is done before the next
    // one at 600. All three go to the place aimed at in the beginning.
    const dash = () => castPhantomDash(boss, x, y, damage);
    dash();
    boss.field.after(600, dash);
    boss.field.after(1200, dash);
  },
};
