/*
 * Draws a glow and a ring around a point, and on that ring one evenly spaced place for each slot.
 * A filled slot shows as a glowing disc, an empty one as a small ring in its colour.
 */
import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";

interface FurnaceSlot {
  readonly color: number;
  readonly isFilled: boolean;
}

const INK = 0x08060f;
const RADIUS = 44;

/** The furnace goes with the player: a circle underfoot, and a place for each thing that it takes. */
export function drawFurnace(
  { ground, above }: EventSheets,
  { x, y }: Point,
  slots: readonly FurnaceSlot[],
  ageMs: number,
): void {
  const isFull = slots.every(({ isFilled }) => isFilled);
  ground.stamp("glow", x, y, 3 * RADIUS, 0xff8a3d, isFull ? 0.7 : 0.3);
  above.ring(x, y, RADIUS, 2, 0xffc98a, isFull ? 0.9 : 0.45);
  slots.forEach(({ color, isFilled }, i) => {
    // The first slot starts at the top, since y grows downwards. Of four, the second starts at the
    // right: a quarter turn less a quarter turn is angle 0. Age turns them all, once in about 31
    // seconds.
    const angle = (i / slots.length) * 2 * Math.PI - Math.PI / 2 + ageMs / 5000;
    const [atX, atY] = [x + RADIUS * Math.cos(angle), y + RADIUS * Math.sin(angle)];
    above.stamp("disc", atX, atY, 15, INK, 0.8);
    if (isFilled) {
      above.stamp("glow", atX, atY, 30, color, 0.9);
      above.stamp("disc", atX, atY, 11, color, 1);
    } else above.ring(atX, atY, 5.5, 2, color, 0.95);
  });
}
