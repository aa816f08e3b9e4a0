/*
 * Throws a volley of shells from the place of the cast, each of which bursts over an area. Targets
 * are chosen once and turned into an angle and a distance, so a shell does not follow an enemy who
 * walks away. If nobody is in range, the shells fly in random directions and the cast still
 * succeeds. The timers only stagger the starts; damage, radius and aims are all settled before the
 * first one flies.
 */
import { isNear } from "../../../combat/target";
import { randomBetween } from "../../../core/random";
import { Witnesses } from "../../hits/strike";
import type { CastRoutine } from "../cast";
import { flyStraight } from "../straight-flight";
import { explodeFor } from "./area-explosion";
import { effectOf } from "./area-strike";

const PAUSE_MS = 150;
const TOUCH = 20;
const SPEED = 10;
/** How much of its range a shell flies that was thrown at nobody. */
const BLIND = 0.8;

/** Shells, one after the other: each bursts on whoever it meets, or where it was aimed at. */
export const throwShells: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core, damage: engine } = kit;
  const { config, level } = skill;
  // One more shell for every three levels: the base count up to level 3, one more at level 4, two
  // more at level 7.
  const count = (config.projectileCount ?? 1) + Math.floor((level - 1) / 3);
  const radius = (config.areaRadius ?? 60) * (1 + 0.15 * (level - 1));
  const { color } = config.visualEffect;
  const effect = effectOf(kit, skill);
  const explode = explodeFor(core);
  const witnesses = new Witnesses(enemies);
  const targets = engine.getNearestEnemies(enemies, x, y, config.range, count);
  const aims = targets.map(({ worldX, worldY }) => ({
    angle: Math.atan2(worldY - y, worldX - x),
    away: Math.hypot(worldX - x, worldY - y),
  }));
  // Fills up only a volley without any target. If some are found, but fewer than count, fewer
  // shells fly.
  while (targets.length === 0 && aims.length < count)
    aims.push({ angle: randomBetween(0, 2 * Math.PI), away: BLIND * config.range });

  aims.forEach(({ angle, away }, i) => {
    const distance = away + TOUCH;
    core.scheduleTimer(PAUSE_MS * i, () =>
      flyStraight(core, {
        x,
        y,
        angle,
        speed: SPEED,
        distance,
        touch: (atX, atY, isOver) => {
          const { boss } = core;
          const isMet =
            (boss?.isAlive && isNear(boss, atX, atY, TOUCH)) || witnesses.near(atX, atY, TOUCH).length > 0;
          // A shell that has met nobody by the end of its flight bursts there all the same.
          if (!isMet && !isOver) return true;
          explode(atX, atY, radius, damage, color, witnesses.alive, effect);
          return false;
        },
        draw: ({ above, light }, atX, atY) => {
          light.stamp("glow", atX, atY, 44, 0xff4400, 0.8);
          above.stamp("dot", atX, atY, 20, color);
          above.stamp("dot", atX, atY, 10, 0xffff80);
          for (let lag = 1; lag <= 3; lag++) {
            const [tailX, tailY] = [atX - 8 * lag * Math.cos(angle), atY - 8 * lag * Math.sin(angle)];
            light.stamp("glow", tailX, tailY, 26 - 5 * lag, color, 0.8 / lag);
          }
        },
      }),
    );
  });
  return true;
};
