/*
 * Puts doubles of the boss on a circle around him and lets them walk to the player. castIllusion
 * swaps the whole set in boss.clones, and the field then drives each FoxClone through update and
 * draw. A double never ends by itself, so that list is what the next cast needs to clear it away.
 */
import type Phaser from "phaser";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { pictureOf } from "../painted-figure";

const SPEED_SHARE = 0.8;
const NEAR = 30;
const GROWTH_MS = 300;
const DISTANCE = 100;

/** Surrounds the boss with doubles. The old ones go. */
export function castIllusion(boss: BossEnemy, count: number): void {
  // Has to come before the new list is set, or the old doubles would stay in the field with
  // nothing left to find them by.
  for (const clone of boss.clones) boss.field.remove(clone);
  boss.clones = Array.from({ length: count }, (_, k) => {
    // Even steps around the circle: four doubles stand at 0, 90, 180 and 270 degrees.
    const angle = (k / count) * 2 * Math.PI;
    const x = boss.worldX + Math.cos(angle) * DISTANCE;
    const y = boss.worldY + Math.sin(angle) * DISTANCE;
    return boss.field.add(new FoxClone(boss, x, y));
  });
}

/** A double of the boss that walks towards the player and hurts by touch. */
export class FoxClone implements BossDeed {
  private ageMs = 0;
  private readonly picture: Phaser.Textures.Frame | undefined;

  constructor(
    private readonly boss: BossEnemy,
    public worldX: number,
    public worldY: number,
  ) {
    const { textures } = boss.scene;
    const key = `${pictureOf(boss.id)}_body`;
    this.picture = textures.exists(key) ? textures.getFrame(key) : undefined;
  }

  /**
   * Returns true on every path, so age alone doesn't end a double.
   */
  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    const { boss } = this;
    // While the boss isn't free the double stands still, but its age runs on and with it the
    // swaying.
    if (boss.stance !== "free") return true;
    const { player } = boss.scene;
    const dx = player.worldX - this.worldX;
    const dy = player.worldY - this.worldY;
    const distance = Math.hypot(dx, dy);
    // Stops it short of the player, and keeps the division by distance below away from zero.
    if (distance <= NEAR) return true;
    // Elapsed time is in milliseconds, speed per second: a speed of 50 over 100 ms gives 0.8 * 50
    // * 0.1 = 4.
    const step = (SPEED_SHARE * boss.config.speed * elapsedMs) / 1000;
    this.worldX += (dx / distance) * step;
    this.worldY += (dy / distance) * step;
    return true;
  }

  draw({ below, light }: BossSheets, x: number, y: number): void {
    const [atX, atY] = [x + this.worldX, y + this.worldY];
    const share = Math.min(1, this.ageMs / GROWTH_MS);
    // Grows from nothing to 1.5 times the boss's size in 300 ms. The sine hurries it along:
    // halfway it has 65 percent of its full size, not 50.
    const side = 1.5 * this.boss.size * (1 + 0.3 * Math.sin(share * Math.PI)) * share;
    const sway = 0.06 * Math.sin(this.ageMs / 300);
    const ghost = 0.6 + 0.12 * Math.sin(this.ageMs / 180);
    light.stamp("glow", atX, atY, 1.9 * side, 0x6688ff, 0.5);
    below.ring(atX, atY, 0.62 * side, 2, 0x6688ff, 0.7);
    if (this.picture) below.stampFrame(this.picture, atX, atY, side, side, 0x99aaff, ghost, sway);
    else below.stamp("disc", atX, atY, 0.9 * side, this.boss.config.color, 0.5);
  }
}
