/*
 * Shows two ways of hardening, neither of which deals damage or changes what the boss can take.
 * The stone guard is one long drawing with a shake at its end. The iron body runs in steps set by
 * the times in IRON: gathering, swelling at 500 ms and bursting at 2000, with `showArmour` drawing
 * alongside on the same times. Positions are taken at the cast, so the stones don't follow a boss
 * who moves.
 */
import type { BossEnemy } from "../../boss-enemy";
import { EARTH_PALETTE, FALLEN_FX_TEXTURE_KEYS } from "../../field/effect-catalogue";
import { drawRock, drawStarCrack, EARTH_COLORS, raiseDust, scatter, throwRocks } from "./earth";

const { main, core, rock } = EARTH_PALETTE;

const GUARD = { MS: 10000, FADE_MS: 400, GAP: 35, ROCKS: 9 };

/** Stones that circle where the master stood. They look hard, and stop nothing. */
export function castStoneGuard(boss: BossEnemy): void {
  const { field, scene, size, worldX, worldY } = boss;
  field.show(GUARD.MS + GUARD.FADE_MS, ({ ground, below }, x, y, _progress, ageMs) => {
    // Swings once a second between -1 and 1; the radius breathes by 6 with it, and `strength` goes
    // between 0.2 and 0.6 of the fade.
    const wave = Math.sin((ageMs / 1000) * 2 * Math.PI);
    const radius = size + GUARD.GAP + 6 * wave;
    // Comes in over 300 ms and goes out over the last 400: at 10200 ms it is 0.5.
    const fade = Math.min(1, ageMs / 300, (GUARD.MS + GUARD.FADE_MS - ageMs) / GUARD.FADE_MS);
    const strength = fade * (0.4 + 0.2 * wave);
    const [atX, atY] = [x + worldX, y + worldY];
    ground.stamp("disc", atX, atY, 2 * (radius - 20), main, 0.25 * strength);
    below.ring(atX, atY, radius, 6, rock, strength);
    below.ring(atX, atY, radius - 10, 3, main, 0.8 * strength);
    for (let k = 0; k < GUARD.ROCKS; k++) {
      // One radian in 1800 ms, so the stones don't quite finish a round before they are gone.
      const angle = (k / GUARD.ROCKS) * 2 * Math.PI + ageMs / 1800;
      const [rockX, rockY] = [atX + Math.cos(angle) * radius, atY + Math.sin(angle) * radius];
      drawRock(below, boss, rockX, rockY, k % 3 === 0 ? 30 : 22, fade, 1.7 * angle);
    }
  });
  raiseDust(boss, worldX, worldY, { count: 6, spread: 80 });
  // The shake marks the moment at which the stones begin to fade.
  field.after(GUARD.MS, () => scene.shakeView(150, 0.004));
}

const IRON = { GATHER_MS: 500, END_MS: 2000, FADE_MS: 400, ROCKS: 8, ORBIT: 60 };

/** The master gathers stone, swells, and shakes it off again. It hurts nobody. */
export function castIronBody(boss: BossEnemy): void {
  const { effects, field, size, view, worldX: x, worldY } = boss;
  const y = worldY - 20;
  const spiral = { colors: EARTH_COLORS, lifespan: 500 };
  const gather = {
    ...spiral,
    r: 80,
    angularSpeed: 0.15,
    perFrame: 5,
    duration: IRON.GATHER_MS,
    speedOut: -150,
  };
  effects.spiralEmitter(x, y, gather);
  view.tremble(IRON.GATHER_MS);
  showArmour(boss, x, y);
  // Both timers count from the cast, not from each other, so this one must stay the shorter.
  field.after(IRON.GATHER_MS, () => {
    // In his true form he fills half of the field already.
    const scale = view.radius > size ? 1.2 : 1.5;
    // The hold comes to 2000 - 500 - 300 = 1200 ms and follows the times in IRON.
    view.swell({ scale, holdMs: IRON.END_MS - IRON.GATHER_MS - 300, backMs: 400 });
    scatter(boss, x, y, 100, { speedMin: 100, speedMax: 360, lifespan: 750 });
    const ring = { waves: 1, perWave: 24, baseR: 40, speedOut: 160, scaleStart: 1.6 };
    effects.waveRings(x, y, { ...ring, colors: [main, core] });
    // Neighbouring rings turn opposite ways. Their 1500 ms are END_MS less GATHER_MS written out,
    // and have to be changed along with them.
    for (const [r, angularSpeed] of [
      [50, 0.1],
      [75, -0.08],
      [100, 0.06],
    ] as const)
      effects.spiralEmitter(x, y, { ...spiral, r, angularSpeed, duration: 1500, speedOut: 0 });
    boss.scene.shakeView(300, 0.008);
  });
  field.after(IRON.END_MS, () => {
    scatter(boss, x, y, 120, { speedMin: 120, speedMax: 420, lifespan: 850 });
    const ring = { rMin: 30, rMax: 180, rStep: 22, lifespan: 800, speedOut: 170 };
    effects.ringBurst(x, y, { ...ring, colors: EARTH_COLORS });
    throwRocks(boss, x, y, { count: IRON.ROCKS, reach: [200, 320], spread: 0.5 * Math.PI });
    boss.scene.shakeView(500, 0.012);
  });
}

/** Rocks that come together around the master and turn with him, and above them the face of what he has become. */
function showArmour(boss: BossEnemy, x: number, y: number): void {
  if (boss.quality === "low") return;
  const skull = boss.scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.SKULL);
  boss.field.show(
    IRON.END_MS + IRON.FADE_MS,
    ({ ground, below, above, light }, originX, originY, _progress, ageMs) => {
      const [atX, atY] = [originX + x, originY + y];
      // Squared, so the stones start slowly and close in fast: after 250 of the 500 ms it is just
      // 0.25.
      const gathered = Math.min(1, ageMs / IRON.GATHER_MS) ** 2;
      // Stays at 0 until END_MS and reaches 1 at 2400 ms, when the drawing ends.
      const fading = Math.max(0, (ageMs - IRON.END_MS) / IRON.FADE_MS);
      // The ground gives under his weight.
      drawStarCrack(below, boss, atX, atY + 52, 160 * (0.4 + 1.1 * gathered), 0.8 * gathered * (1 - fading));
      ground.stamp(
        "glow",
        atX,
        atY + 40,
        260 * gathered,
        main,
        0.8 * gathered * (1 - fading),
        0,
        150 * gathered,
      );
      // The circling rocks vanish at once at END_MS, when the timer in `castIronBody` throws
      // others outwards in their place.
      if (fading === 0)
        for (let k = 0; k < IRON.ROCKS; k++) {
          const angle = (k / IRON.ROCKS + ageMs / 750) * 2 * Math.PI;
          // Shrinks from 220 to 60 during the gathering; at 250 ms it is 180.
          const radius = IRON.ORBIT + 160 * (1 - gathered);
          const [rockX, rockY] = [atX + Math.cos(angle) * radius, atY + Math.sin(angle) * radius];
          drawRock(above, boss, rockX, rockY, 30, gathered, 2 * angle);
        }
      // The face appears between 500 and 900 ms. While it fades it grows from about 43 to 96.
      const seen = Math.min(1, Math.max(0, (ageMs - IRON.GATHER_MS) / 400)) * (1 - fading);
      const side = 48 * (0.9 + 1.1 * fading);
      // Without its picture only the face is missing, as the ground and rocks are drawn by now.
      // Whatever doesn't need the skull belongs above this line.
      if (!skull || seen <= 0) return;
      light.stamp("glow", atX, atY - 80, 1.8 * side, core, 0.5 * seen);
      above.stampFrame(skull, atX, atY - 80, side, side, core, 0.9 * seen);
    },
  );
}
