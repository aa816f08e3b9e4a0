/*
 * Checks the places of the blows as plain geometry, without a boss or a field. A row of the table
 * names the spots, whether the target itself is hit, and another place that must be hit.
 */
import { expect, test } from "vitest";
import { seededDice } from "../../../core/random";
import {
  chaosSpots,
  danceMiddle,
  danceSpots,
  fanSpots,
  ringSpots,
  type Spot,
  stepSpots,
} from "./sword-rules";

const TARGET = { x: 300, y: 0 };
/**
 * The very edge counts as a hit. The default of 50 repeats the RADIUS of the skills, so it has to
 * change along with them.
 */
const isHit = (spots: readonly Spot[], x: number, y: number, radius = 50) =>
  spots.some((spot) => Math.hypot(spot.x - x, spot.y - y) <= radius);

test.each<[art: string, spots: readonly Spot[], standing: boolean, away: Spot]>([
  // Back along the very line of the middle sword.
  ["the fan", fanSpots({ x: 0, y: 0 }, TARGET, 3), false, { x: 360, y: 0 }],
  ["a single sword", fanSpots({ x: 0, y: 0 }, TARGET, 1), false, { x: 400, y: 0 }],
  ["the steps", stepSpots(TARGET), true, { x: 430, y: -90 }],
  ["the ring", ringSpots(TARGET), false, { x: 435, y: 0 }],
])("%s: where to stand, and where not", (_art, spots, isStandingHit, away) => {
  expect([isHit(spots, TARGET.x, TARGET.y), isHit(spots, away.x, away.y)]).toEqual([isStandingHit, true]);
});

test("the dance ends on whoever hasn't moved, and chaos stays on the screen", () => {
  const dice = seededDice(3);
  expect(isHit([danceMiddle(TARGET)], TARGET.x, TARGET.y, 80)).toBe(true);
  for (const { x, y } of Array.from({ length: 50 }, () => danceSpots(TARGET, dice)).flat()) {
    // Undoes danceSpots: + 30 goes back to the middle and / 0.6 takes out the flattening, which
    // leaves the distance that was drawn, 60 to 170.
    const distance = Math.hypot(x - 300, (y + 30) / 0.6);
    expect(distance).toBeGreaterThanOrEqual(60 - 1e-9);
    expect(distance).toBeLessThanOrEqual(170);
  }
  // The bounds are 0.4 * 390 = 156 to the sides and 0.3 * 844 = 253.2 up and down.
  for (const { x, y } of Array.from({ length: 50 }, () =>
    chaosSpots(TARGET, { width: 390, height: 844 }, dice),
  ).flat())
    expect([Math.abs(x - 300) <= 156, Math.abs(y) <= 253.2]).toEqual([true, true]);
});
