/*
 * Lays a seal of fire where the boss stands at the cast, and lets it burst after eight seconds.
 * The place is read once, so seal, glint, warning and burst stay together even if the boss moves
 * on. Everything is set up at the cast as field timers: the glint comes at 900 ms, the warning at
 * 6000, the strike at 8000, and the seal is gone at 8400. The damage is handed to threaten with
 * the warned circle; the rest is show.
 */
import { easeOut } from "../../../core/easing";
import type { BossEnemy } from "../../boss-enemy";
import type { BossSheets } from "../../field/boss-field";
import { FIRE_PALETTE, hasWideGlow } from "../../field/effect-catalogue";
import { threaten } from "../../field/telegraphed-zone";
import { blaze, FIRE_COLORS } from "./fire";

const REACH = 180;
const BURST_MS = 8000;
/** So long before it bursts the place is marked as dangerous. */
const MARK_MS = 2000;
const FADE_MS = 400;
const GLINT_MS = 900;
const { main, core, ember } = FIRE_PALETTE;

/** A seal of fire under the master's feet. It is calm for a long time, and bursts at its end. */
export function castFlameShield(boss: BossEnemy, damage: number): void {
  const { effects, field, worldX: x, worldY: y } = boss;
  field.show(BURST_MS + FADE_MS, (sheets, originX, originY, _progress, ageMs) => {
    const opening = easeOut(Math.min(1, ageMs / FADE_MS));
    // Stays 0 through the calm time. At 8200 ms it is 200 / 400 = 0.5, which gives a scale of 1.25
    // and an alpha of 0.5: the seal swells while it goes out.
    const fading = Math.max(0, (ageMs - BURST_MS) / FADE_MS);
    const scale = (0.5 + 0.5 * opening) * (1 + 0.5 * fading);
    const alpha = opening * (1 - fading);
    if (hasWideGlow(boss.quality))
      sheets.ground.stamp("glow", originX + x, originY + y, 3.6 * REACH * scale, main, 0.25 * alpha);
    drawSeal(sheets, originX + x, originY + y, REACH * scale, ageMs, alpha);
  });
  field.after(GLINT_MS, () => glint(boss, x, y));
  // strikesAt counts from the moment the zone is made, so 6000 + 2000 meets the end of the seal at
  // 8000. A longer MARK_MS warns earlier and leaves the burst where it is.
  field.after(BURST_MS - MARK_MS, () =>
    threaten(boss, {
      zones: [{ shape: { kind: "circle", x, y, radius: REACH }, strikesAt: MARK_MS }],
      kind: "persistent_zone",
      damage,
      source: "fallen_flame_shield",
      onImpact: () => burst(boss, x, y),
    }),
  );
  effects.speedLines({ count: 5, color: ember, alpha: 0.25 });
}

/** Two rings of signs that turn against each other, around a star of two triangles. */
function drawSeal(
  { ground }: BossSheets,
  x: number,
  y: number,
  radius: number,
  ageMs: number,
  alpha: number,
): void {
  // Swings between 0.35 and 0.75, once in 1600 ms.
  const pulse = 0.55 + 0.2 * Math.sin((ageMs / 800) * Math.PI);
  const turn = ageMs * 0.0005;
  ground.stamp("glow", x, y, 2.3 * radius, main, 0.4 * pulse * alpha);
  ground.ring(x, y, radius, 4, main, alpha * pulse);
  ground.ring(x, y, 0.84 * radius, 2, ember, alpha * pulse);
  // 1.1 - pulse covers the same range the other way round, so the inner ring is brightest when the
  // outer two are dimmest.
  ground.ring(x, y, 0.46 * radius, 2.5, ember, alpha * (1.1 - pulse));
  // Every third sign is a diamond, which makes 8 diamonds and 16 strokes, set midway between the
  // two outer rings.
  for (let k = 0; k < 24; k++) {
    const angle = turn + (k / 24) * 2 * Math.PI;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const at = 0.92 * radius;
    ground.stampAlong(
      k % 3 === 0 ? "diamond" : "stroke",
      x + dx * at,
      y + dy * at,
      dx,
      dy,
      14,
      7,
      core,
      alpha * pulse,
    );
  }
  // The minus turns the star against the signs, 1.8 times as fast.
  const corner = (k: number) => {
    const angle = -1.8 * turn + (k / 6) * 2 * Math.PI;
    return [x + Math.cos(angle) * 0.84 * radius, y + Math.sin(angle) * 0.84 * radius] as const;
  };
  // Joining each corner to the next but one closes two triangles, 0-2-4 and 1-3-5. Corners 6 and 7
  // need no wrapping, as they fall on 0 and 1.
  for (let k = 0; k < 6; k++) ground.line(...corner(k), ...corner(k + 2), 2.5, main, alpha * pulse);
}

/** The shield throws light back, and nothing else. */
function glint(boss: BossEnemy, x: number, y: number): void {
  const { effects, scene } = boss;
  const [atX, atY] = [x + 85, y - 20];
  // The same 85 and -20 as in the offset above, so rays and trail point straight away from the
  // middle. Change both together.
  const angle = Math.atan2(-20, 85);
  effects.rayBurst(atX, atY, {
    count: 8,
    minLen: 55,
    maxLen: 130,
    minW: 4,
    maxW: 8,
    fadeIn: 50,
    hold: 80,
    fadeOut: 240,
    angleSpread: 0.9 * Math.PI,
    baseAngle: angle,
    coreColor: core,
    glowColor: main,
  });
  blaze(boss, atX, atY, 55, { speedMin: 80, speedMax: 300, lifespan: 650 });
  effects.particleTrail(atX, atY, atX + 220 * Math.cos(angle), atY + 220 * Math.sin(angle), {
    steps: 14,
    perStep: 4,
    spread: 12,
    colors: FIRE_COLORS,
  });
  scene.shakeView(180, 0.005);
}

function burst(boss: BossEnemy, x: number, y: number): void {
  const { effects, field, scene } = boss;
  field.show(500, ({ above, light }, originX, originY, progress) => {
    const radius = REACH * easeOut(progress);
    const [atX, atY, left] = [originX + x, originY + y, 1 - progress];
    light.stamp("glow", atX, atY, 2.4 * radius, main, left);
    // The ring ends at REACH, the radius that was warned of, and thins from 16 to 2.
    above.ring(atX, atY, radius, 14 * left + 2, core, left);
  });
  blaze(boss, x, y, 130, { speedMin: 100, speedMax: 420, lifespan: 850 });
  effects.waveRings(x, y, {
    waves: 3,
    perWave: 26,
    interval: 150,
    baseR: 60,
    rStep: 80,
    colors: FIRE_COLORS,
    lifespan: 850,
    speedOut: 180,
    scaleStart: 1.6,
  });
  scene.shakeView(420, 0.009);
}
