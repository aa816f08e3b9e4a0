import { afterEach, expect, test } from "vitest";
import { seededDice, setRandom } from "../core/random";
import { rollBonusStats } from "./bonus-rolls";

afterEach(() => setRandom());

test("a piece rolls as many different stats as it may have, and never more than there are", () => {
  setRandom(seededDice(7));
  for (let i = 0; i < 200; i++) {
    const stats = rollBonusStats("orange", 4).map(({ stat }) => stat);
    expect(new Set(stats).size).toBe(4);
  }
  expect(rollBonusStats("green", 9)).toHaveLength(4);
  expect(rollBonusStats("gray", 0)).toEqual([]);
});

test("a draw beyond the weight that is left falls on any of the rest", () => {
  // Always the far end of the scale: the last stat first, then what no weight reaches any more.
  setRandom(() => 0.999);
  expect(rollBonusStats("gray", 3).map(({ stat }) => stat)).toEqual(["spirit", "moveSpeed", "hp"]);
});
