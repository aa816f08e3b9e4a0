/*
 * Pins down how `DamageNumbers` merges hits, caps its list and retires numbers, without needing a
 * scene.
 */
import { expect, test } from "vitest";
import { DamageNumbers } from "./damage-numbers";

const shown = (numbers: DamageNumbers) => numbers.alive.map(({ type, value }) => `${type} ${value}`);

test("hits of one kind on one body within a frame show as their sum", () => {
  const numbers = new DamageNumbers();
  numbers.add(100, 50, 12.5, "normal");
  numbers.add(160, 50, 4, "normal");
  numbers.add(100, 50, 24, "crit");
  numbers.add(100, 50, 12.5, "normal");
  expect(shown(numbers)).toEqual(["normal 25", "normal 4", "crit 24"]);
  // Any time that passes lowers `life` from its starting value, which closes the older numbers to
  // merging, so the next 3 stands alone.
  numbers.update(16);
  numbers.add(100, 50, 3, "normal");
  expect(shown(numbers).at(-1)).toBe("normal 3");
});

test("in a storm of hits the oldest numbers give way, and all are gone after their time", () => {
  const numbers = new DamageNumbers();
  for (let value = 0; value < 100; value++) numbers.add(10 * value, 0, value, "normal");
  expect(shown(numbers)).toHaveLength(60);
  // A hundred adds against a cap of 60 push out the values 0 to 39.
  expect(shown(numbers)[0]).toBe("normal 40");
  for (let time = 0; time < 750; time += 50) numbers.update(50);
  expect(shown(numbers)).toEqual([]);
});
