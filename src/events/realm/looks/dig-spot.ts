/*
 * Draws one place to dig in the state it is handed, and keeps nothing between frames. An empty
 * place is a hole with a grey ring; any other gets its stand mark, glow and mound, and flying
 * earth once digging has begun.
 */
import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";
import { stampThing } from "./event-stamps";
import { drawStandMark } from "./stand-mark";

const GOLD = 0xffd700;
const EARTH = 0xab8d69;
const CLODS = 7;

/** Somebody has buried something here, and put up a sign. While it's dug, earth flies; a wrong place is a hole. */
export function drawDigSpot(
  sheets: EventSheets,
  at: Point,
  radius: number,
  dug: number,
  isEmpty: boolean,
  ageMs: number,
): void {
  const { ground, above } = sheets;
  const { x, y } = at;
  if (isEmpty) {
    stampThing(ground, "hole", x, y, 66);
    ground.ring(x, y, radius, 3, 0x666666, 0.6);
    return;
  }
  drawStandMark(sheets, at, radius, dug, dug > 0);
  ground.stamp("glow", x, y, 2.4 * radius, GOLD, 0.35 + 0.12 * Math.sin(ageMs / 350));
  const shake = dug > 0 ? 1.5 * Math.sin(ageMs / 30) : 0;
  // Sinks as it is dug: 62 at first, 53 halfway, 44 at the end.
  stampThing(ground, "mound", x + shake, y - 8, 62 - 18 * dug);
  // Adding x lets places side by side glint at different moments.
  const glint = Math.sin(ageMs / 420 + x) ** 15;
  above.stamp("spark", x + 6, y - 22, 26 * glint, 0xfff3b0, glint);
  if (dug === 0) return;
  for (let i = 0; i < CLODS; i++) {
    const flight = (ageMs / 480 + i / CLODS) % 1;
    const angle = 2.4 * i;
    const atX = x + 66 * flight * Math.cos(angle);
    // The last term throws the clod up in an arc, 22.5 at its highest, halfway through the flight.
    const atY = y - 4 + 24 * flight * Math.sin(angle) - 90 * flight * (1 - flight);
    above.stamp("disc", atX, atY, 11 * (1 - 0.5 * flight), EARTH, 1 - flight ** 3);
  }
}
