/*
 * Draws the skeletons, souls, slashes and blasts of the soul mechanic. `drawSkeleton` draws a
 * single frame and takes its whole pose from age and time left, so it keeps nothing between calls.
 * The others hand `drawings` a callback with a duration in milliseconds and shape each frame from
 * `progress`.
 */
import { between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { FieldDrawings } from "../../skills/looks/skill-drawings";
import type { Place } from "./pet-mechanic-handler";

const PURPLE = 0x9944ff;
export const PALE = 0xcc88ff;
const BONE = 0xdddddd;
const GOLD = 0xffdd44;

interface Bones {
  readonly isGeneral: boolean;
  readonly ageMs: number;
  readonly leftMs: number;
}

/** Rises from the ground, sways as it walks, and flickers before it falls apart. */
export function drawSkeleton(
  sheet: ShapeLayer,
  x: number,
  y: number,
  { isGeneral, ageMs, leftMs }: Bones,
): void {
  const size = (isGeneral ? 1.7 : 1.3) * Math.min(1, ageMs / 400);
  // In the last 3 s it blinks with a period of about 628 ms: at 400 ms left sin(4) is negative and
  // it is faint, at 200 ms sin(2) is positive and it is nearly solid.
  const alpha = leftMs < 3000 && Math.sin(0.01 * leftMs) <= 0 ? 0.3 : 0.95;
  const color = isGeneral ? GOLD : BONE;
  const swing = 3 * Math.sin(0.012 * ageMs);
  // Takes points in the skeleton's own measure, from its middle, so that one size scales limbs and
  // line widths together.
  const bone = (x1: number, y1: number, x2: number, y2: number, width = 2, tint = color) =>
    sheet.line(x + x1 * size, y + y1 * size, x + x2 * size, y + y2 * size, width * size, tint, alpha);

  sheet.stamp("glow", x, y, 46 * size, PURPLE, 0.5 * alpha);
  bone(0, -6, 0, 5);
  for (const rib of [-3, 0]) bone(-4, rib, 4, rib, 1.5);
  bone(0, 5, -4 - swing / 3, 13);
  bone(0, 5, 4 + swing / 3, 13);
  bone(0, -4, -7, 2 + swing);
  bone(0, -4, 7, 2 - swing);
  if (isGeneral) bone(7, 4 - swing, 13, -12 - swing, 3, 0xff4444);
  sheet.stamp("disc", x, y - 11 * size, 11 * size, color, alpha);
  for (const side of [-2.2, 2.2])
    sheet.stamp("dot", x + side * size, y - 11 * size, 3.4 * size, 0x6611cc, alpha);
}

/** From the dead to the pet, faster and faster. */
export function showSoul(drawings: FieldDrawings, { worldX, worldY }: Place, pet: Place): void {
  const bend = between(-25, 25);
  drawings.add(worldX, worldY, 600, (sheet, x, y, progress) => {
    // Squared, so half the time covers a quarter of the way. The sideways bend is 0 at both ends,
    // and `pet` is read anew each frame, so the soul still meets a pet that has walked on.
    const way = progress ** 2;
    const atX = x + (pet.worldX - worldX) * way + bend * Math.sin(Math.PI * way);
    const atY = y + (pet.worldY - worldY) * way;
    const alpha = 1 - 0.6 * progress;
    sheet.stamp("glow", atX, atY, 34 * (1 - 0.5 * progress), PURPLE, alpha);
    sheet.stamp("dot", atX, atY, 9 * (1 - 0.5 * progress), PALE, alpha);
  });
}

export function showSlash(drawings: FieldDrawings, { worldX, worldY }: Place, radius: number): void {
  // Picked once, outside the callback, or the arc would jump to another angle in each frame.
  const from = between(0, 2 * Math.PI);
  drawings.add(worldX, worldY, 220, (sheet, x, y, progress) =>
    sheet.ring(
      x,
      y,
      radius * (0.5 + 0.5 * progress),
      4 * (1 - progress),
      BONE,
      1 - progress,
      from,
      from + 2.4,
    ),
  );
}

export function showSoulBlast(drawings: FieldDrawings, { worldX, worldY }: Place, radius: number): void {
  drawings.add(worldX, worldY, 350, (sheet, x, y, progress) => {
    sheet.stamp("glow", x, y, 2.6 * radius * (0.3 + 0.7 * progress), PURPLE, 1 - progress);
    sheet.ring(x, y, radius * progress, 3, PALE, 1 - progress);
  });
}
