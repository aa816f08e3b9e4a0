/*
 * Scatters circles around a place; each fills, then a fire falls into it and strikes there. One
 * age drives both sides: update waits for the fill and the fall before the single blow, and draw
 * derives the circle's progress and the fire's height from the same times, so picture and blow end
 * together. The place is fixed at the cast.
 */
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { drawDangerCircle, type TelegraphColors } from "../field/danger-marks";

const RADIUS = 35;
/**
 * Smaller than the drawn RADIUS: the blow is given 5 less than the circle shows.
 */
const REACH = 30;
const FALL_MS = 450;
const FALL_HEIGHT = 180;
const COLORS: TelegraphColors = {
  outer: 0xff0000,
  mid: 0xff4444,
  inner: 0xff6666,
  fill: 0xff0000,
  accent: 0xffffff,
};

/** Circles around a place, each of which draws a fire from the sky once it is full. */
export function castFoxFireGround(
  boss: BossEnemy,
  x: number,
  y: number,
  count: number,
  damage: number,
  fillMs: number,
): void {
  for (let k = 0; k < count; k++) {
    // With 5 circles the shares are 72 degrees apart and the random turn stays under about 17, so
    // neighbours can't coincide.
    const angle = (k / count) * 2 * Math.PI + 0.3 * random();
    const distance = 100 * (0.6 + 0.4 * random());
    const [atX, atY] = [x + Math.cos(angle) * distance, y + Math.sin(angle) * distance];
    boss.field.add(new GroundFoxFire(boss, atX, atY, damage, fillMs));
  }
}

/** A circle that fills and then draws a fire from the sky. It doesn't wait for anybody. */
class GroundFoxFire implements BossDeed {
  private ageMs = 0;

  constructor(
    private readonly boss: BossEnemy,
    private readonly x: number,
    private readonly y: number,
    private readonly damage: number,
    private readonly fillMs: number,
  ) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    // With a fill of 2000 the blow comes at 2450, when the fire has landed.
    if (this.ageMs < this.fillMs + FALL_MS) return true;
    const { boss, x, y } = this;
    boss.effects.createExplosion(x, y, 0xff6600);
    boss.strike(x, y, REACH, this.damage, "fox_fire");
    return false;
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { ageMs, fillMs } = this;
    const [atX, atY] = [x + this.x, y + this.y];
    // The progress counts the fall too: after a fill of 2000 it stands at about 0.82 and reaches 1
    // only with the blow.
    drawDangerCircle(sheets, atX, atY, RADIUS, COLORS, {
      ageMs,
      progress: Math.min(1, ageMs / (fillMs + FALL_MS)),
    });
    const fall = (ageMs - fillMs) / FALL_MS;
    if (fall <= 0) return;
    // Falls fast and slows near the ground: halfway in time, 180 * 0.5 ** 3 leaves 22.5 of the
    // height.
    const height = FALL_HEIGHT * (1 - Math.min(1, fall)) ** 3;
    sheets.light.stamp("glow", atX, atY - height, 70, 0xff4400, 0.9);
    sheets.above.stampAlong("stroke", atX, atY - height - 22, 0, -1, 70, 30, 0xff6600, 0.9);
    sheets.above.stamp("disc", atX, atY - height, 28, 0xff6600);
    sheets.above.stamp("disc", atX, atY - height, 15, 0xffeeaa);
  }
}
