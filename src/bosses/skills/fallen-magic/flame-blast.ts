/*
 * Casts a beam of fire along a line that is worked out once, at the cast. The same line goes to
 * the warned zone, to the charging spiral at its start and to burn, so the fire runs where the
 * warning lay even if the player has moved on. Damage travels through the zone given to threaten;
 * burn adds light, sparks and shaking, and its far end goes up a moment later through a field
 * timer.
 */
import type { BossEnemy } from "../../boss-enemy";
import { drawLensShape } from "../../field/boss-effects";
import { FIRE_PALETTE, hasWideGlow } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { lineTowards } from "../line-towards";
import { blaze, FIRE_COLORS } from "./fire";

const LENGTH = 350;
const WIDTH = 50;
const CHARGE_MS = 800;
const BEAM = { RISE_MS: 60, FADE_FROM_MS: 220, END_MS: 280 };
const { main, core, ember } = FIRE_PALETTE;

/** A beam of fire along the way to the player. */
export function castFlameBlast(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const line = lineTowards(boss, targetX, targetY, LENGTH);
  threaten(boss, {
    zones: [{ shape: { kind: "line", ...line, width: WIDTH }, strikesAt: CHARGE_MS }],
    kind: "line_attack",
    damage,
    source: "fallen_flame_blast",
    onImpact: () => burn(boss, line),
  });
  boss.effects.spiralEmitter(line.x1, line.y1, {
    r: 25,
    angularSpeed: 0.3,
    perFrame: 3,
    colors: FIRE_COLORS,
    lifespan: 400,
    duration: CHARGE_MS,
    speedOut: -20,
  });
}

function burn(boss: BossEnemy, { x1, y1, x2, y2 }: ReturnType<typeof lineTowards>): void {
  const { effects, field, scene } = boss;
  field.show(BEAM.END_MS, ({ above, light }, x, y, _progress, ageMs) => {
    // Above 1 until 220 ms, so the rise rules first, then the plain 1, then this. Alpha is 0.5 at
    // 30 ms, 0.5 again at 250 ms, since (280 - 250) / 60 = 0.5, and 0 at 280.
    const fade = (BEAM.END_MS - ageMs) / (BEAM.END_MS - BEAM.FADE_FROM_MS);
    const alpha = Math.min(1, ageMs / BEAM.RISE_MS, fade);
    const ends = [x + x1, y + y1, x + x2, y + y2] as const;
    // The light is 200 and 100 wide, while the zone is 50. These factors change the look, not who
    // is hit.
    if (hasWideGlow(boss.quality)) light.line(...ends, 4 * WIDTH, main, 0.3 * alpha, 0.15 * alpha);
    light.line(...ends, 2 * WIDTH, main, 0.5 * alpha, 0.3 * alpha);
    drawLensShape(light, ...ends, 1.6 * WIDTH, main, 0.9 * alpha);
    drawLensShape(above, ...ends, 42, main, 0.7 * alpha);
    drawLensShape(above, ...ends, 14, core, alpha);
  });
  const wide = { steps: 24, perStep: 6, spread: 18, speedMin: 40, speedMax: 200, lifespan: 750 };
  effects.particleTrail(x1, y1, x2, y2, { ...wide, scaleStart: 1.8, colors: FIRE_COLORS });
  const narrow = { steps: 24, perStep: 3, spread: 6, speedMin: 20, speedMax: 100, lifespan: 500 };
  effects.particleTrail(x1, y1, x2, y2, { ...narrow, scaleStart: 1, colors: [core] });
  effects.speedLines({ count: 12, direction: "left", color: ember, alpha: 0.45 });
  // Equal to BEAM.RISE_MS, so the far end bursts as the beam reaches full strength.
  field.after(60, () => {
    blaze(boss, x2, y2, 90, { speedMin: 100, speedMax: 400, lifespan: 850, gravityY: -30 });
    const ring = { rMin: 20, rMax: 130, rStep: 20, lifespan: 750, speedOut: 140 };
    effects.ringBurst(x2, y2, { ...ring, colors: FIRE_COLORS });
    scene.shakeView(380, 0.009);
  });
}
