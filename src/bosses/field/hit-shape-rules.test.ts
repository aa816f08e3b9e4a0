/*
 * Tries the zone test on one shape of each kind, with points that must be hit, some exactly on the
 * edge, and points that must miss.
 */
import { expect, test } from "vitest";
import { hitTestShape, type TelegraphShape } from "./hit-shape-rules";

/** Points left, across the half-turn. */
const FAN: TelegraphShape = { kind: "fan", x: 0, y: 0, radius: 100, startAngle: -3.5, endAngle: -2.8 };
/** Upright about (50, 10). */
const TURNED: TelegraphShape = { kind: "rect", x: 0, y: 0, width: 100, height: 20, rotation: Math.PI / 2 };
/**
 * Its round ends reach 10 beyond each end: -9 hits, -11 misses.
 */
const LINE: TelegraphShape = { kind: "line", x1: 0, y1: 0, x2: 100, y2: 0, width: 20 };

// The fan's point at 2.9 is 6.4 past its start, which wraps to about 0.12 and so fits its width of
// 0.7.
test.each<[TelegraphShape, inside: readonly [number, number][], outside: readonly [number, number][]]>([
  [{ kind: "circle", x: 0, y: 0, radius: 5 }, [[3, 4]], [[4, 4]]],
  [
    FAN,
    [
      [50 * Math.cos(2.9), 50 * Math.sin(2.9)],
      [50 * Math.cos(-3), 50 * Math.sin(-3)],
    ],
    [
      [50, 0],
      [-101, 0],
      [0, 50],
    ],
  ],
  [TURNED, [[50, -30]], [[90, 10]]],
  [
    LINE,
    [
      [-9, 0],
      [50, 10],
      [109, 0],
    ],
    [
      [-11, 0],
      [111, 0],
      [50, 11],
    ],
  ],
])("$kind", (shape, inside, outside) => {
  for (const [x, y] of inside) expect(hitTestShape(x, y, shape)).toBe(true);
  for (const [x, y] of outside) expect(hitTestShape(x, y, shape)).toBe(false);
});
