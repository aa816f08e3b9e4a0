import type { Points } from "../shapes";

const STEPS = 12;

/** The points along an SVG path of absolute M, L, Q, C and Z: the engine's own graphics have no curves. */
export function flattenPath(d: string): Points {
  const points: number[] = [];
  let x = 0;
  let y = 0;
  for (const [, command, args] of d.matchAll(/([MLQCZ])([^MLQCZ]*)/g)) {
    const values = (args!.match(/-?(?:\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    if (command === "Z") points.push(points[0]!, points[1]!);
    const perPoint = { M: 2, L: 2, Q: 4, C: 6, Z: 2 }[command as "M"];
    for (let i = 0; i < values.length; i += perPoint) {
      const stop = values.slice(i, i + perPoint);
      const [endX, endY] = stop.slice(-2) as [number, number];
      const [ax, ay, bx, by] = perPoint === 4 ? thirds(x, y, stop) : stop;
      for (let k = 1; perPoint > 2 && k < STEPS; k++) {
        const t = k / STEPS;
        const u = 1 - t;
        const [w0, w1, w2, w3] = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t];
        points.push(w0 * x + w1 * ax! + w2 * bx! + w3 * endX, w0 * y + w1 * ay! + w2 * by! + w3 * endY);
      }
      points.push(endX, endY);
      [x, y] = [endX, endY];
    }
  }
  return points;
}

/** A quadratic curve's control point as the two of the same cubic one. */
function thirds(x: number, y: number, [cx, cy, endX, endY]: readonly number[]): number[] {
  return [
    x + (2 / 3) * (cx! - x),
    y + (2 / 3) * (cy! - y),
    endX! + (2 / 3) * (cx! - endX!),
    endY! + (2 / 3) * (cy! - endY!),
  ];
}
