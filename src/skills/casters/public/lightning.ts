/*
 * Lightning is drawn here as lists of points relative to a start, which are laid over the effect's
 * current position on each frame. The zigzag is made first and then stroked several times over,
 * wide and faint on the light layer, narrow and bright above it. The linked bolt makes a new
 * zigzag as it ages, while the bolt from the sky keeps the one it began with.
 */
import { anyAngle, around, between } from "../../../effects/flicker";
import type { ShapeLayer } from "../../../effects/shape-layer";
import type { SkillSystemCore } from "../../skill-system-core";

const REDRAW_MS = 32;

/** A jagged way from one point to another: x and y by turns. */
export function jag(x1: number, y1: number, x2: number, y2: number, pieces: number, stray: number): number[] {
  const points = [x1, y1];
  // Inner points alone are strayed, so both ends stay exact: with four pieces they lie at shares
  // 0.25, 0.5 and 0.75.
  for (let i = 1; i < pieces; i++) {
    const share = i / pieces;
    points.push(x1 + (x2 - x1) * share + around(stray), y1 + (y2 - y1) * share + around(stray));
  }
  points.push(x2, y2);
  return points;
}

/** Draws such a way, moved by (x, y). */
export function trace(
  layer: ShapeLayer,
  points: readonly number[],
  x: number,
  y: number,
  width: number,
  color: number,
  alpha: number,
): void {
  for (let i = 2; i < points.length; i += 2)
    layer.line(
      x + points[i - 2]!,
      y + points[i - 1]!,
      x + points[i]!,
      y + points[i + 1]!,
      width,
      color,
      alpha,
    );
}

/** One link: a bolt that takes a new way again and again while it fades. Places are the world's. */
export function drawBolt(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  toX: number,
  toY: number,
  isEvolved: boolean,
): void {
  const { above, light } = drawings.layers;
  const glow = isEvolved ? 0x1f9dff : 0xffc400;
  const body = isEvolved ? 0x7fd8ff : 0xffee58;
  const width = isEvolved ? 6 : 4;
  const [dx, dy] = [toX - x, toY - y];
  // Minus infinity makes the first frame build a way, whatever its age; until then bolt is empty
  // and would draw nothing.
  let drawnAt = Number.NEGATIVE_INFINITY;
  let bolt: number[] = [];
  let branches: number[][] = [];
  const lifeMs = isEvolved ? 340 : 260;
  drawings.add(x, y, lifeMs, (_, atX, atY, progress) => {
    const ageMs = progress * lifeMs;
    if (ageMs - drawnAt >= REDRAW_MS) {
      drawnAt = ageMs;
      bolt = jag(0, 0, dx, dy, isEvolved ? 8 : 6, isEvolved ? 14 : 10);
      branches = Array.from({ length: isEvolved ? 3 : 1 }, () => {
        // Doubling gives an even index, which is where an x lies. Six pieces make 14 numbers, so
        // the draw runs from 1 to 6 and a branch leaves from a point after the start.
        const from = 2 * Math.floor(between(1, bolt.length / 2 - 1));
        const [angle, length] = [anyAngle(), between(20, 55)];
        const [startX, startY] = [bolt[from]!, bolt[from + 1]!];
        return jag(
          startX,
          startY,
          startX + length * Math.cos(angle),
          startY + length * Math.sin(angle),
          3,
          7,
        );
      });
    }
    // Squared, so the bolt stays strong for long: half-way through it still has 0.75 of its
    // strength.
    const fade = 1 - progress ** 2;
    trace(light, bolt, atX, atY, 5 * width, glow, 0.3 * fade);
    trace(above, bolt, atX, atY, width, body, fade);
    trace(above, bolt, atX, atY, 0.45 * width, 0xffffff, fade);
    for (const branch of branches) trace(above, branch, atX, atY, 0.45 * width, body, 0.8 * fade);
    light.stamp("glow", atX + dx, atY + dy, 20 * width, glow, 0.7 * fade);
    light.stamp("spark", atX + dx, atY + dy, 9 * width * fade, 0xffffff, fade, 3 * progress);
  });
}

/** Heaven's own answer: a bolt from above the screen's middle down on whoever was struck. */
export function drawSkyBolt({ drawings }: SkillSystemCore, x: number, y: number): void {
  const { above, light, ground } = drawings.layers;
  // Made once, outside the callback, so the shape holds while it fades. It ends at exactly (0, 0),
  // the place that was struck.
  const bolt = jag(around(20), -320, 0, 0, 9, 13);
  drawings.add(x, y, 260, (_, atX, atY, progress) => {
    const fade = 1 - progress;
    trace(light, bolt, atX, atY, 26, 0x1f7dff, 0.35 * fade);
    trace(above, bolt, atX, atY, 7, 0x8fdcff, fade);
    trace(above, bolt, atX, atY, 3, 0xffffff, fade);
    ground.ring(atX, atY, 10 + 40 * progress, 4 * fade + 1, 0xffee58, 0.8 * fade);
  });
}
