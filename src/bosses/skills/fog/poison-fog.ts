/*
 * Keeps a round cloud at a fixed place, with a blow there at each tick. The strike and the danger
 * circle share place and RADIUS, so the drawn edge is the one that counts.
 */
import type { BossEnemy } from "../../boss-enemy";
import { drawDangerCircle, type TelegraphColors } from "../../field/danger-marks";
import { addPuffs, drawPuffs, shownAt } from "./fog";

const RADIUS = 100;
const TICK_MS = 1000;
const POISON = 0x66aa66;
const COLORS: TelegraphColors = {
  outer: 0x55cc44,
  mid: 0x77dd66,
  inner: 0xccffaa,
  fill: POISON,
  accent: 0xffffff,
};

/** A cloud about the place where the player stood. Whoever stays in it pays each second. */
export function castPoisonFog(
  boss: BossEnemy,
  x: number,
  y: number,
  damage: number,
  durationMs: number,
): void {
  const { field } = boss;
  const ticks = Math.floor(durationMs / TICK_MS);
  // Cut down to whole ticks, so no cloud lingers without a blow to come: 4500 ms give 4 ticks and
  // a life of 4000.
  const lifeMs = ticks * TICK_MS;
  const puffs = addPuffs(12, 0.7 * RADIUS, 80, 130);
  const motes = addPuffs(10, RADIUS, 16, 30);
  field.repeat(TICK_MS, ticks, () => boss.strike(x, y, RADIUS, damage, "poison_fog"));
  field.show(lifeMs, (sheets, originX, originY, _progress, ageMs) => {
    const [atX, atY] = [originX + x, originY + y];
    const alpha = shownAt(ageMs, lifeMs, 300);
    drawPuffs(sheets.below, puffs, atX, atY, ageMs, POISON, 0.45 * alpha);
    // Three times the age makes the motes drift three times as fast as the cloud.
    drawPuffs(sheets.above, motes, atX, atY - 8, 3 * ageMs, 0x448844, 0.6 * alpha);
    // Starts over with each tick: at 2300 ms the progress is 0.3.
    drawDangerCircle(sheets, atX, atY, RADIUS, COLORS, { ageMs, progress: (ageMs % TICK_MS) / TICK_MS });
  });
}
