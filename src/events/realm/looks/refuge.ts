import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";

const JADE = 0xcffff0;
const DASHES = 24;

/** Clear air in the fog, and its edge, which pulses while the player is outside. */
export function drawRefuge(
  { ground, above }: EventSheets,
  { x, y }: Point,
  radius: number,
  isInside: boolean,
  ageMs: number,
): void {
  ground.stamp("disc", x, y, 2 * radius, 0xffffff, 0.06);
  const pulse = isInside ? 1 : 0.75 + 0.25 * Math.sin(ageMs / 120);
  above.ring(x, y, radius, 8, 0x08060f, 0.4);
  above.ring(x, y, radius, 4, JADE, 0.95 * pulse);
  const step = (2 * Math.PI) / DASHES;
  for (let i = 0; i < DASHES; i++) {
    const from = i * step + ageMs / 4000;
    above.ring(x, y, radius - 9, 2, JADE, 0.5 * pulse, from, from + 0.4 * step);
  }
}
