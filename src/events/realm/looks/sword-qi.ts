import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";
import { stampThing } from "./event-stamps";
import { drawDone, drawStandMark } from "./stand-mark";

export const SWORD_QI = 0x88aaff;
const PALE = 0xdfe9ff;
const INK = 0x08060f;
const WISPS = 5;
const HEIGHT = 120;

/** A sword of light in the ground. It fades as its circle fills; then only a mark stays. */
export function drawSwordQi(
  sheets: EventSheets,
  at: Point,
  radius: number,
  fill: number,
  isInside: boolean,
  ageMs: number,
): void {
  const { ground, above } = sheets;
  // It stands behind whoever comes for it.
  const [x, y] = [at.x, at.y - 0.35 * radius];
  const [size, left] = [HEIGHT, 1 - fill];
  for (let i = 0; i < 7; i++) {
    const angle = 0.9 * i + 0.3;
    const length = 18 + 11 * (i % 3);
    const [endX, endY] = [x + length * Math.cos(angle), y + 0.6 * length * Math.sin(angle)];
    ground.line(x, y, endX, endY, 4, INK, 0.8, 0, 1);
  }
  if (fill >= 1) {
    drawDone(sheets, at, radius);
    return;
  }
  ground.stamp("glow", at.x, at.y, 3 * radius, SWORD_QI, 0.6);
  drawStandMark(sheets, at, radius, fill, isInside);
  for (let i = 0; i < WISPS; i++) {
    const turn = ageMs / 600 + (i / WISPS) * 2 * Math.PI;
    const reach = radius * (0.45 + 0.4 * Math.sin(ageMs / 900 + 1.9 * i) ** 2);
    above.ring(at.x, at.y, reach, 2.5, i % 2 === 0 ? SWORD_QI : PALE, 0.8 * left, turn, turn + 0.9);
  }
  const middle = y - 0.45 * size - 16 * fill;
  ground.stamp("glow", x, middle, 70, SWORD_QI, 0.6, 0, 1.4 * size);
  stampThing(ground, "standingSword", x, middle, size, 0xffffff, 0.4 + 0.6 * left);
  // Drawn once more over the crowd, so faintly that it hides nobody.
  stampThing(above, "standingSword", x, middle, size, 0xffffff, 0.4 * left);
  const shine = (ageMs % 1600) / 500;
  if (shine >= 1) return;
  above.stamp("spark", x, middle + size * (0.8 * shine - 0.3), 26, 0xffffff, Math.sin(Math.PI * shine));
}
