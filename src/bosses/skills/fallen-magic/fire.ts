import { around, between } from "../../../effects/flicker";
import type { BossEnemy } from "../../boss-enemy";
import type { BossSheets } from "../../field/boss-field";
import { FALLEN_FX_TEXTURE_KEYS, FIRE_PALETTE, type GlowBurstOptions } from "../../field/effect-catalogue";

/** What all fires of the fallen master are made of. */
const { main, core, ember } = FIRE_PALETTE;
export const FIRE_COLORS = [main, ember, core];

/** A tongue of fire with its foot at (x, y). */
export function drawFlame(
  { light }: BossSheets,
  x: number,
  y: number,
  height: number,
  alpha: number,
  lean = 0,
): void {
  const length = Math.hypot(1, lean);
  const [dx, dy] = [lean / length, -1 / length];
  const at = (share: number) => [x + dx * height * share, y + dy * height * share] as const;
  light.stampAlong("stroke", ...at(0.45), dx, dy, height, 0.55 * height, main, 0.9 * alpha);
  light.stampAlong("stroke", ...at(0.3), dx, dy, 0.55 * height, 0.28 * height, core, alpha);
}

/** Sparks that spring apart, bright in the middle. */
export function blaze(
  { effects }: BossEnemy,
  x: number,
  y: number,
  count: number,
  options: GlowBurstOptions = {},
): void {
  effects.coreGlowBurst(x, y, { count, coreColor: core, glowColor: main, ...options });
}

/** Flames that leap up around a place and go out. */
export function raiseFlames(
  { field, quality }: BossEnemy,
  x: number,
  y: number,
  { count = 3, spread = 15, lifeMs = 600, size = 40 } = {},
): void {
  if (quality === "low") return;
  const flames = Array.from({ length: count }, () => ({
    x: x + around(spread),
    y: y + around(spread / 2),
    rise: between(35, 70),
    height: size * between(0.8, 1.5),
    lean: around(0.3),
  }));
  field.show(lifeMs, (sheets, originX, originY, progress) => {
    for (const { x: atX, y: atY, rise, height, lean } of flames) {
      const left = 1 - progress;
      drawFlame(
        sheets,
        originX + atX,
        originY + atY - rise * progress,
        height * (0.3 + 0.7 * left),
        left,
        lean,
      );
    }
  });
}

/** A burning rock that comes down on a place after so many milliseconds. */
export function dropMeteor(
  { effects, scene }: BossEnemy,
  x: number,
  y: number,
  duration: number,
  onHit?: () => void,
): void {
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.METEOR);
  if (!picture) return;
  effects.fly(
    picture,
    { x: x - 80, y: y - 300 },
    { x, y },
    { duration, scale: 1.2, rotation: 0, sparks: { colors: FIRE_COLORS, lifespan: 350 }, onHit },
  );
}
