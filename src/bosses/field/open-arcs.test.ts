/*
 * Checks the open arcs of one circle against a direct measure at 90 points of its edge, then the
 * cases that give a whole edge or none.
 */
import { expect, test } from "vitest";
import { type Circle, openArcs, WHOLE_CIRCLE } from "./open-arcs";

const HOME: Circle = { x: 0, y: 0, radius: 10 };
const at = (angle: number, distance: number, radius = 10): Circle => ({
  x: distance * Math.cos(angle),
  y: distance * Math.sin(angle),
  radius,
});
/** The angles of a fine scale at which the edge is open. */
const open = (others: readonly Circle[]) => {
  const arcs = openArcs(HOME, others);
  // Arcs may run past the full turn: a circle at the half-turn, 12 away, leaves about 4.07 to 8.50
  // open, so 0.5 is found only as 6.78.
  const isOpen = (angle: number) =>
    arcs.some(([from, to]) => [angle, angle + 2 * Math.PI].some((same) => same >= from && same <= to));
  return Array.from({ length: 90 }, (_, k) => ((k + 0.5) / 90) * 2 * Math.PI).filter(isOpen);
};

test.each<[string, readonly Circle[]]>([
  ["one to the left, across the half-turn", [at(Math.PI, 12)]],
  ["one to the right, across the start of the count", [at(0.1, 12)]],
  ["two that reach into each other over the start", [at(-0.5, 14), at(0.6, 12), at(0.2, 19)]],
  ["a chain all around but for a gap", [at(0, 10), at(1.5, 10), at(3, 10), at(4.3, 12, 9)]],
])("%s: the edge is open exactly where no other circle lies", (_name, others) => {
  const outside = (angle: number) =>
    others.every(
      ({ x, y, radius }) => Math.hypot(10 * Math.cos(angle) - x, 10 * Math.sin(angle) - y) > radius,
    );
  expect(open(others)).toEqual(
    Array.from({ length: 90 }, (_, k) => ((k + 0.5) / 90) * 2 * Math.PI).filter(outside),
  );
});

test("who stands alone has a whole edge, who lies inside another none, and of two alike each keeps its own", () => {
  // Touching at 20 = 10 + 10 covers nothing, nor does lying inside, as 3 + 5 < 10.
  expect(openArcs(HOME, [at(1, 20), at(2, 3, 5)])).toBe(WHOLE_CIRCLE);
  expect(openArcs(HOME, [at(1, 4, 15)])).toEqual([]);
  // At distance 0 both containment checks hold; the one that skips the other circle has to come
  // first, or twins would both lose their edge.
  expect(openArcs(HOME, [{ ...HOME }])).toBe(WHOLE_CIRCLE);
});
