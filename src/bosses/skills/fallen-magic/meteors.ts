/*
 * Two spells that threaten circles and let burning rocks fall on them. In castMeteorFall rock and
 * blow belong together: each zone strikes as its own rock lands, one after the other. In
 * castBurnHeaven all zones strike at one moment, and the rocks that follow are mere show. Both
 * choose their places once, at the cast, and share them between zones and pictures, so warning and
 * fire can't drift apart.
 */
import { GameConfig } from "../../../core/config";
import { randomBetween } from "../../../core/random";
import { tintOf } from "../../../ui/sheet";
import type { BossEnemy } from "../../boss-enemy";
import { FIRE_PALETTE } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { blaze, dropMeteor, FIRE_COLORS, raiseFlames } from "./fire";

const { main, core, ember } = FIRE_PALETTE;

/** Six in a row across the player: the way out leads up or down. */
const ROW = { COUNT: 6, STEP: 100, JITTER: 20, BELOW: 10, REACH: 55 };
const CHARGE_MS = 500;
const LAUNCH_STEP_MS = 70;
const FALL_MS = 450;

export function castMeteorFall(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { effects, field, scene, worldX, worldY } = boss;
  const [aboveX, aboveY] = [worldX, worldY - 60];
  effects.spiralEmitter(aboveX, aboveY, {
    r: 55,
    angularSpeed: 0.25,
    perFrame: 4,
    colors: FIRE_COLORS,
    lifespan: 450,
    duration: CHARGE_MS,
    speedOut: -70,
  });
  const y = targetY + ROW.BELOW;
  // Before the jitter the offsets are -250, -150, -50, 50, 150 and 250, so the row is centred on
  // the target and no rock is aimed straight at it.
  const places = Array.from(
    { length: ROW.COUNT },
    (_, i) => targetX + ROW.STEP * (i - (ROW.COUNT - 1) / 2) + randomBetween(-ROW.JITTER, ROW.JITTER),
  );
  // Used for the zones and for the rocks below, which keeps both in step. The last rock starts at
  // 500 + 5 * 70 = 850 ms, and lands and strikes at 1300.
  const launchAt = (index: number) => CHARGE_MS + index * LAUNCH_STEP_MS;
  threaten(boss, {
    zones: places.map((x, i) => ({
      shape: { kind: "circle", x, y, radius: ROW.REACH },
      strikesAt: launchAt(i) + FALL_MS,
    })),
    kind: "aoe_drop",
    damage,
    source: "fallen_meteor_fall",
    // The row shares one y, so x alone tells the places apart.
    onImpact: (x) => {
      blaze(boss, x, y, 50, { speedMin: 80, speedMax: 300, lifespan: 700, gravityY: -20 });
      const ring = { rMin: 15, rMax: 60, rStep: 18, perRing: 14, lifespan: 600, speedOut: 110 };
      effects.ringBurst(x, y, { ...ring, colors: FIRE_COLORS });
      raiseFlames(boss, x, y);
    },
  });
  // No onHit is passed, as the zone's onImpact already makes the burst.
  for (const [i, x] of places.entries()) field.after(launchAt(i), () => dropMeteor(boss, x, y, FALL_MS));
  field.after(CHARGE_MS, () => scene.shakeView(500, 0.01));
  effects.speedLines({ count: 8, color: ember, alpha: 0.35 });
}

/** Twelve strewn around the player. All strike at once, and then the sky comes down. */
const HEAVEN = { COUNT: 12, NEAREST: 40, FARTHEST: 220, TURN: 0.2, REACH: 45 };
const STRIKE_MS = 2000;
const HEAVEN_FALL_MS = 340;
const HEAVEN_STEP_MS = 30;

export function castBurnHeaven(boss: BossEnemy, damage: number): void {
  const { field, scene, quality } = boss;
  const { worldX, worldY } = scene.player;
  const places = Array.from({ length: HEAVEN.COUNT }, (_, i) => {
    // The places lie 30 degrees apart, about 0.52 radians. Two neighbours can close in by 0.4 at
    // most, so they never swap their order around the player.
    const angle = (i / HEAVEN.COUNT) * 2 * Math.PI + randomBetween(-HEAVEN.TURN, HEAVEN.TURN);
    const distance = randomBetween(HEAVEN.NEAREST, HEAVEN.FARTHEST);
    return { x: worldX + Math.cos(angle) * distance, y: worldY + Math.sin(angle) * distance };
  });
  threaten(boss, {
    zones: places.map((place) => ({
      shape: { kind: "circle", ...place, radius: HEAVEN.REACH },
      strikesAt: STRIKE_MS,
    })),
    kind: "aoe_drop",
    damage,
    source: "fallen_burn_heaven",
  });
  for (const [i, { x, y }] of places.entries()) {
    const land = () => {
      blaze(boss, x, y, quality === "low" ? 20 : 30, { speedMin: 80, speedMax: 260, lifespan: 600 });
      raiseFlames(boss, x, y, { count: 2 });
    };
    // The blow has fallen by now, so these times are free of the damage. Rocks start 30 ms apart
    // and the last lands at 2000 + 330 + 340 = 2670 ms. At low quality no rock flies, and all
    // places burst at once.
    if (quality === "low") field.after(STRIKE_MS, land);
    else field.after(STRIKE_MS + i * HEAVEN_STEP_MS, () => dropMeteor(boss, x, y, HEAVEN_FALL_MS, land));
  }
  field.after(STRIKE_MS, () => scene.shakeView(600, 0.015));
  showBurningSky(boss);
}

function showBurningSky({ field }: BossEnemy): void {
  // Ends at 2700 ms, just after the last rock has landed. The glow grows until the strike and
  // falls in the 700 ms after it.
  const endMs = STRIKE_MS + 700;
  field.show(endMs, ({ below, light }, _x, _y, _progress, ageMs) => {
    const glow = Math.min(1, ageMs / STRIKE_MS, (endMs - ageMs) / 700);
    const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
    below.shade(0, 0, width, 0.6 * height, tintOf(main, 0.4 * glow), tintOf(main, 0));
    light.shade(0, 0, width, 0.25 * height, tintOf(core, 0.35 * glow), tintOf(ember, 0));
  });
}
