/*
 * Checks with 500 seeded throws at each distance that `placeAround` keeps its range and the
 * field's edge, and that `keepOnField` moves only what lies outside.
 */
import { afterEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../core/random";
import { keepOnField, placeAround } from "./field";

afterEach(() => setRandom());

// From 1000 no throw passes 1500, so any direction stands. From 2000 even the nearest to home lies
// at 1550, so each is thrown again homewards.
test.each([0, 1000, 1900, 2000])(
  "%s px out, what is laid around the player stays in reach and on the field",
  (x) => {
    setRandom(seededDice(1));
    const places = Array.from({ length: 500 }, () => placeAround({ x, y: 0 }, 250, 450));
    const away = places.map((place) => Math.hypot(place.x - x, place.y));
    expect(Math.min(...away)).toBeGreaterThanOrEqual(249.9);
    expect(Math.max(...away)).toBeLessThanOrEqual(450.1);
    expect(Math.max(...places.map((place) => Math.hypot(place.x, place.y)))).toBeLessThanOrEqual(2000.1);
    expect(places.some(({ y }) => y < -100) && places.some(({ y }) => y > 100)).toBe(true);
  },
);

test("whoever is beyond the edge comes back to it", () => {
  // The share is 2000 / 2400, and 2400 times that is 2000. In the middle the division gives
  // Infinity, which the cap turns into 1.
  expect(keepOnField({ x: 0, y: 2400 })).toEqual({ x: 0, y: 2000 });
  expect(keepOnField({ x: 0, y: 0 })).toEqual({ x: 0, y: 0 });
});
