/*
 * Lays out three overlapping circles in a row towards the player and threatens them together, each
 * with its own moment of impact. The places are fixed at the cast, while `punch` draws each blow
 * when it lands, from where the boss is by then.
 */
import type { BossEnemy } from "../../boss-enemy";
import { drawLensShape } from "../../field/boss-effects";
import { EARTH_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { EARTH_COLORS, raiseDust, scatter, throwRocks } from "./earth";

const RADIUS = 55;
/** How far ahead and to the side each punch lands, and when. */
const PUNCHES = [
  { ahead: 70, aside: 15, ms: 150 },
  { ahead: 95, aside: -5, ms: 330 },
  { ahead: 115, aside: 10, ms: 510 },
] as const;
const STREAK_MS = 200;
const { main, core } = EARTH_PALETTE;

/** Three quick punches towards the player, each farther than the one before. */
export function castComboFist(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { worldX, worldY, effects } = boss;
  // At least 1, so that a target right on top of the boss doesn't divide by zero.
  const distance = Math.max(1, Math.hypot(targetX - worldX, targetY - worldY));
  const [dx, dy] = [(targetX - worldX) / distance, (targetY - worldY) / distance];
  // Only the direction to the player counts, not the distance. `aside` goes along (-dy, dx), at
  // right angles to it: with the player straight to the right, the punches land at (70, 15), (95,
  // -5) and (115, 10) from the boss.
  const places = PUNCHES.map(({ ahead, aside }) => ({
    x: worldX + ahead * dx - aside * dy,
    y: worldY + ahead * dy + aside * dx,
  }));
  threaten(boss, {
    zones: places.map((place, i) => ({
      shape: { kind: "circle", ...place, radius: RADIUS },
      strikesAt: PUNCHES[i]!.ms,
    })),
    kind: "line_attack",
    damage,
    source: "fallen_combo_fist",
    onImpact: (x, y) => punch(boss, x, y, x === places.at(-1)!.x),
  });
  effects.speedLines({ count: 6, color: main, alpha: 0.3 });
}

function punch(boss: BossEnemy, x: number, y: number, isLast: boolean): void {
  const { effects, field, scene, worldX, worldY } = boss;
  field.show(STREAK_MS, ({ above }, originX, originY, progress) => {
    const [atX, atY, left] = [originX + x, originY + y, 1 - progress];
    const ends = [originX + worldX, originY + worldY, atX, atY] as const;
    drawLensShape(above, ...ends, 46 * left, main, 0.8 * left);
    drawLensShape(above, ...ends, 18 * left, core, left);
    // The ring grows from 22 to 55, the radius of the threatened circle.
    above.ring(atX, atY, RADIUS * (0.4 + 0.6 * progress), 10 * left + 1, core, left);
  });
  scatter(boss, x, y, isLast ? 100 : 50, { speedMin: 70, speedMax: 280, lifespan: 650, gravityY: 50 });
  const rays = { count: 5, minLen: 35, maxLen: 90, minW: 4, maxW: 8, fadeIn: 40, hold: 60, fadeOut: 180 };
  effects.rayBurst(x, y, { ...rays, coreColor: core, glowColor: main });
  raiseDust(boss, x, y, { count: 3, lifeMs: 600 });
  // The first two punches stop at a light shake; the last one adds the ring, the rocks and a
  // stronger shake.
  if (!isLast) {
    scene.shakeView(120, 0.004);
    return;
  }
  const ring = { rMin: 20, rMax: 80, rStep: 20, perRing: 14, lifespan: 700, speedOut: 130 };
  effects.ringBurst(x, y, { ...ring, colors: EARTH_COLORS });
  throwRocks(boss, x, y, { spread: 0.25 * Math.PI, drop: 230, lifeMs: 850 });
  scene.shakeView(400, 0.01);
}
