/*
 * Draws one thing to be picked up, worked out afresh on each call from its place, its age and
 * `gone`. A shadow goes to the ground sheet, the glow, discs, ring and stamp to the sheet above,
 * in that order, so the stamp ends on top.
 */
import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";
import { type EventStamp, stampThing } from "./event-stamps";

export interface ThingLook {
  readonly stamp: EventStamp;
  readonly color: number;
}

const INK = 0x08060f;

/** A thing that waits to be picked up. `gone` runs from 0 to 1 once somebody has it. */
export function drawFoundThing(
  { ground, above }: EventSheets,
  { x, y }: Point,
  { stamp, color }: ThingLook,
  gone: number,
  ageMs: number,
): void {
  // With x in the phase, things at different places don't bob in step.
  const bob = 4 * Math.sin(ageMs / 320 + x);
  const alpha = 1 - gone;
  // It swells while it fades: at a `gone` of 0.5 it has 1.25 times its size and half its opacity.
  const size = 1 + 0.5 * gone;
  const pulse = 0.5 + 0.5 * Math.sin(ageMs / 255);
  ground.stamp("disc", x, y + 18, 26, INK, 0.4 * alpha, 0, 9);
  above.stamp("glow", x, y + bob, 76 * size, color, (0.45 + 0.35 * pulse) * alpha);
  above.stamp("disc", x, y + bob, 36 * size, INK, 0.75 * alpha);
  above.stamp("disc", x, y + bob, 31 * size, color, alpha);
  above.ring(x, y + bob, 15.5 * size, 2, 0xffffff, 0.9 * alpha);
  stampThing(above, stamp, x, y + bob, 22 * size, 0xffffff, alpha);
}
