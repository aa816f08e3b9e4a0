/*
 * Breaks the ground along straight lines, either one towards the player or eight around the
 * master. The lines are worked out once at the cast and given both to `threaten`, which gets the
 * damage, and to the effects, so the crack opens where the warning lay. What follows the impact is
 * only for show, and some of it is left out at low quality.
 */
import { anyAngle, around, between } from "../../../effects/flicker";
import type { BossEnemy } from "../../boss-enemy";
import { threaten } from "../../field/telegraphed-zone";
import { lineTowards } from "../line-towards";
import { drawRock, drawStarCrack, EARTH_COLORS, raiseDust, scatter, splitGround, throwRocks } from "./earth";

type Line = ReturnType<typeof lineTowards>;

const CRACK = { LENGTH: 400, WIDTH: 50, TELEGRAPH_MS: 800, ROCKS: 8 };

/** The ground splits from the master towards the player, and beyond. */
export function castEarthCrack(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const line = lineTowards(boss, targetX, targetY, CRACK.LENGTH);
  threaten(boss, {
    zones: [{ shape: { kind: "line", ...line, width: CRACK.WIDTH }, strikesAt: CRACK.TELEGRAPH_MS }],
    kind: "line_attack",
    damage,
    source: "fallen_earth_crack",
    onImpact: () => crack(boss, line),
  });
  boss.scene.shakeView(150, 0.002);
}

function crack(boss: BossEnemy, line: Line): void {
  const { effects, field, scene } = boss;
  const { x1, y1, x2, y2 } = line;
  splitGround(boss, line);
  const trail = {
    steps: 20,
    perStep: 5,
    spread: 18,
    speedMin: 40,
    speedMax: 180,
    lifespan: 700,
    gravityY: 60,
  };
  effects.particleTrail(x1, y1, x2, y2, { ...trail, colors: EARTH_COLORS });
  flashStars(boss, line);
  popRocks(boss, line, CRACK.ROCKS);
  for (const share of [0.2, 0.45, 0.7, 0.95])
    raiseDust(boss, x1 + (x2 - x1) * share, y1 + (y2 - y1) * share, { count: 2 });
  scene.shakeView(550, 0.011);
  // The crack takes 180 ms to open by default, so the burst at its far end comes just after it has
  // got there.
  field.after(200, () => {
    scatter(boss, x2, y2, 70, { speedMin: 90, speedMax: 300, lifespan: 800 });
    const ring = { rMin: 20, rMax: 90, rStep: 20, perRing: 14, lifespan: 700, speedOut: 130 };
    effects.ringBurst(x2, y2, { ...ring, colors: EARTH_COLORS });
  });
}

const STARS = { AT: [0.15, 0.31, 0.47, 0.63, 0.79], STEP_MS: 40, RISE_MS: 150, HOLD_MS: 120, SIZE: 90 };

/** Where the split is worst the ground bursts, one place after the other. */
function flashStars(boss: BossEnemy, { x1, y1, x2, y2 }: Line): void {
  if (boss.quality === "low") return;
  const { AT, STEP_MS, RISE_MS, HOLD_MS, SIZE } = STARS;
  const stars = AT.map((share) => ({
    x: x1 + (x2 - x1) * share + around(10),
    y: y1 + (y2 - y1) * share + around(10),
    turn: anyAngle(),
  }));
  // A star's whole life: 150 ms to grow, 120 to hold and 150 to shrink, 420 in all.
  const lifeMs = 2 * RISE_MS + HOLD_MS;
  // The show must outlast the star that starts last: that one begins at 4 * 40 = 160 ms and is
  // gone at 580, within the 620 given here.
  boss.field.show(lifeMs + STEP_MS * AT.length, ({ below }, originX, originY, _progress, ageMs) => {
    for (const [i, { x, y, turn }] of stars.entries()) {
      const age = ageMs - i * STEP_MS;
      // The smallest of the three wins: growth, full size, or shrinking. At an age of 75 or 345 ms
      // it is 0.5. Before a star's turn its age is negative, and so is this, which keeps it from
      // being drawn.
      const seen = Math.min(1, age / RISE_MS, (lifeMs - age) / RISE_MS);
      if (seen > 0) drawStarCrack(below, boss, originX + x, originY + y, SIZE * seen, 0.8 * seen, turn);
    }
  });
}

/** Rocks that leap out of a crack, one after the other, and drop back. */
function popRocks(boss: BossEnemy, { x1, y1, x2, y2 }: Line, count: number): void {
  if (boss.quality === "low") return;
  const [stepMs, leapMs, fadeMs] = [35, 900, 200];
  const rocks = Array.from({ length: count }, (_, i) => {
    // Needs a count of at least 2, as a single rock would give 0 / 0. With 4 rocks the shares are
    // 0, 1/3, 2/3 and 1.
    const share = i / (count - 1);
    return {
      x: x1 + (x2 - x1) * share,
      y: y1 + (y2 - y1) * share,
      height: between(80, 120),
      size: between(22, 38),
    };
  });
  boss.field.show(stepMs * count + leapMs + fadeMs, ({ above }, originX, originY, _progress, ageMs) => {
    for (const [i, { x, y, height, size }] of rocks.entries()) {
      const age = ageMs - i * stepMs;
      if (age < 0) continue;
      const leap = Math.min(1, age / leapMs);
      // A parabola that is 0 at both ends and reaches `height` halfway: for a height of 100 it
      // gives 75 at a quarter of the leap and 100 at half.
      const lift = height * 4 * leap * (1 - leap);
      // Stays at 1 for the whole leap; the rock fades in the 200 ms after it has landed.
      const alpha = Math.min(1, (leapMs + fadeMs - age) / fadeMs);
      drawRock(above, boss, originX + x, originY + y - lift, size, alpha, 2 * Math.PI * leap);
    }
  });
}

const COLLAPSE = { RAYS: 8, LENGTH: 450, WIDTH: 40, TELEGRAPH_MS: 2000 };

/** Eight cracks at once, all around the master: between them the ground holds. */
export function castMountainCollapse(boss: BossEnemy, damage: number): void {
  const { worldX: x1, worldY: y1 } = boss;
  const rays = Array.from({ length: COLLAPSE.RAYS }, (_, i) => {
    const angle = (i / COLLAPSE.RAYS) * 2 * Math.PI;
    // The rays stand 45 degrees apart, so the gaps widen outwards: at their ends, the middles of
    // two neighbours are about 344 apart.
    const [x2, y2] = [x1 + Math.cos(angle) * COLLAPSE.LENGTH, y1 + Math.sin(angle) * COLLAPSE.LENGTH];
    return { x1, y1, x2, y2 };
  });
  threaten(boss, {
    zones: rays.map((ray) => ({
      shape: { kind: "line", ...ray, width: COLLAPSE.WIDTH },
      strikesAt: COLLAPSE.TELEGRAPH_MS,
    })),
    kind: "line_attack",
    damage,
    source: "fallen_mountain_collapse",
  });
  // One timer of the same length as the warning starts the show once for all eight rays, instead
  // of once for each zone.
  boss.field.after(COLLAPSE.TELEGRAPH_MS, () => collapse(boss, rays));
}

function collapse(boss: BossEnemy, rays: readonly Line[]): void {
  // All rays start at the master, so the first one's start serves as the centre. The list must not
  // be empty.
  const [{ x1, y1 }] = rays as [Line];
  const trail = {
    steps: 14,
    perStep: 4,
    spread: 15,
    speedMin: 40,
    speedMax: 160,
    lifespan: 600,
    gravityY: 30,
  };
  for (const ray of rays) {
    splitGround(boss, ray, { width: 24, stayMs: 700 });
    boss.effects.particleTrail(ray.x1, ray.y1, ray.x2, ray.y2, { ...trail, colors: EARTH_COLORS });
    // Half as many rocks as for the single crack, since eight rays make 32 of them.
    popRocks(boss, ray, 4);
  }
  scatter(boss, x1, y1, 60, { speedMin: 100, speedMax: 320, gravityY: 40 });
  throwRocks(boss, x1, y1, { count: 8, spread: 0.45 * Math.PI });
  boss.scene.shakeView(600, 0.015);
}
