export interface Circle {
  readonly x: number;
  readonly y: number;
  readonly radius: number;
}

/** From one angle to a larger one. */
export type Arc = readonly [from: number, to: number];

const ROUND = 2 * Math.PI;
export const WHOLE_CIRCLE: readonly Arc[] = [[0, ROUND]];

/** What of a circle's edge lies in none of the others: together such arcs draw the outline of them all. */
export function openArcs(circle: Circle, others: readonly Circle[]): readonly Arc[] {
  const covered: Arc[] = [];
  for (const other of others) {
    const distance = Math.hypot(other.x - circle.x, other.y - circle.y);
    if (distance >= circle.radius + other.radius || distance + other.radius <= circle.radius) continue;
    if (distance + circle.radius <= other.radius) return [];
    const cos = (circle.radius ** 2 + distance ** 2 - other.radius ** 2) / (2 * circle.radius * distance);
    const half = Math.acos(cos);
    const middle = Math.atan2(other.y - circle.y, other.x - circle.x);
    const from = (middle - half + 2 * ROUND) % ROUND;
    covered.push([from, from + 2 * half]);
  }
  if (covered.length === 0) return WHOLE_CIRCLE;
  covered.sort(([a], [b]) => a - b);
  const arcs: Arc[] = [];
  const start = covered[0]![0];
  // What reaches over the full turn covers the beginning too.
  let reached = Math.max(start, ...covered.map(([, to]) => to - ROUND));
  for (const [from, to] of [...covered, [start + ROUND, start + ROUND] as const]) {
    if (from > reached) arcs.push([reached, from]);
    reached = Math.max(reached, to);
  }
  return arcs;
}
