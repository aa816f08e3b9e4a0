/*
 * Checks `EnemyStatuses` alone, by feeding it time and reading its getters and reported ticks.
 */
import { expect, test } from "vitest";
import { EnemyStatuses } from "./enemy-statuses";

const makeStatuses = () => {
  const ticks: [string, number][] = [];
  return { ticks, statuses: new EnemyStatuses((status, damage) => ticks.push([status, damage])) };
};

// 0.3 is floored to 0 and raised to 1. The third tick falls in the very update that ends the
// poison.
test("poison ticks every half second, for at least 1, until it runs out", () => {
  const { ticks, statuses } = makeStatuses();
  statuses.applyDot("poison", 0.3, 1500);
  for (let ms = 0; ms < 3000; ms += 50) statuses.update(50);
  expect(ticks).toEqual([
    ["poison", 1],
    ["poison", 1],
    ["poison", 1],
  ]);
  expect(statuses.poisoned).toBe(false);
});

// 0.95 is cut to 0.8, and the weaker slow then replaces it.
test("the last application of a status wins, and a slow never stops an enemy", () => {
  const { statuses } = makeStatuses();
  statuses.slow(0.95, 1000);
  expect(statuses.speedFactor).toBeCloseTo(0.2);
  statuses.slow(0.2, 100);
  expect(statuses.speedFactor).toBeCloseTo(0.8);
  statuses.update(100);
  expect(statuses.speedFactor).toBe(1);
});
