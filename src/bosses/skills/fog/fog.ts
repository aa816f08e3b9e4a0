import { anyAngle, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";

export const MIST = 0x88aa88;

/** One of the clouds of which all fog is made, seen from the fog's middle. */
interface Puff {
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly phase: number;
}

/** So many, anywhere up to this far from the middle. */
export const addPuffs = (count: number, reach: number, smallest: number, largest: number): readonly Puff[] =>
  Array.from({ length: count }, () => {
    const angle = anyAngle();
    const distance = reach * Math.sqrt(between(0, 1));
    return {
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance,
      size: between(smallest, largest),
      phase: anyAngle(),
    };
  });

/** They drift to and fro, each at its own pace. */
export function drawPuffs(
  sheet: ShapeLayer,
  puffs: readonly Puff[],
  x: number,
  y: number,
  ageMs: number,
  color: number,
  alpha: number,
): void {
  for (const puff of puffs) {
    const drift = 16 * Math.sin(ageMs / 1100 + puff.phase);
    const breath = 0.85 + 0.15 * Math.sin(ageMs / 700 + 2 * puff.phase);
    sheet.stamp("glow", x + puff.x + drift, y + puff.y - drift / 2, puff.size * breath, color, alpha);
  }
}

/** Comes and goes softly. */
export const shownAt = (ageMs: number, lifeMs: number, fadeMs = 500): number =>
  Math.max(0, Math.min(1, ageMs / fadeMs, (lifeMs - ageMs) / fadeMs));
