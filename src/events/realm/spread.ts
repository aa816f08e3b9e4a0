import type { Point } from "../../combat/field";

const TRIES = 20;

/** So many points, none closer to another than `gap` unless there is no room for it. */
export function spread(count: number, gap: number, draw: () => Point): Point[] {
  const points: Point[] = [];
  while (points.length < count) {
    let point = draw();
    const isCrowded = () => points.some(({ x, y }) => Math.hypot(x - point.x, y - point.y) < gap);
    for (let tries = 1; tries < TRIES && isCrowded(); tries++) point = draw();
    points.push(point);
  }
  return points;
}
