/*
 * Marks four circles around the place where the player stood at the cast and lets them strike
 * together after the warning. castBodySlam() lays out the zones and leaves timing and damage to
 * threaten(), which gets breakGround() for the looks of an impact.
 */
import type { BossEnemy } from "../boss-enemy";
import { threaten } from "../field/telegraphed-zone";
import { EARTH_COLORS, scatter, throwRocks } from "../skills/fallen-body/earth";

const RADIUS = 55;
const TELEGRAPH_MS = 1500;

/** Four blows on the ground around the player: whoever keeps their nerve and stands still isn't hit. */
export function castBodySlam(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const direction = Math.atan2(targetY - boss.worldY, targetX - boss.worldX);
  // Turns are measured from the line between boss and player: two blows to the sides, one beyond
  // and one short. With a radius of 55 the circles end 5 from the target at the sides and 15 from
  // it along the line. A larger radius or shorter distance would close that gap.
  const blows = [
    [Math.PI / 2, 60],
    [-Math.PI / 2, 60],
    [0, 70],
    [Math.PI, 70],
  ] as const;
  threaten(boss, {
    zones: blows.map(([turn, distance]) => {
      const x = targetX + Math.cos(direction + turn) * distance;
      const y = targetY + Math.sin(direction + turn) * distance;
      return { shape: { kind: "circle", x, y, radius: RADIUS }, strikesAt: TELEGRAPH_MS };
    }),
    damage,
    source: "fallen_basic_slam",
    onImpact: (x, y) => breakGround(boss, x, y),
  });
  boss.scene.shakeView(200, 0.005);
}

function breakGround(boss: BossEnemy, x: number, y: number): void {
  boss.effects.waveRings(x, y, {
    waves: 2,
    perWave: 14,
    interval: 90,
    baseR: 20,
    rStep: 35,
    colors: EARTH_COLORS,
    lifespan: 600,
    speedOut: 100,
    scaleStart: 1.6,
  });
  scatter(boss, x, y, 30, { speedMin: 60, speedMax: 220, lifespan: 650, gravityY: 50 });
  throwRocks(boss, x, y, { spread: 0.5 * Math.PI });
}
