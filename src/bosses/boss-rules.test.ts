import { expect, test } from "vitest";
import { BossShell, phaseAt } from "./boss-rules";
import type { BossPhase } from "./boss-types";

test.each<[ratio: number, from: BossPhase, thresholds: readonly number[] | undefined, to: BossPhase]>([
  [0.61, 1, undefined, 1],
  [0.6, 1, undefined, 2],
  [0.3, 1, [], 3],
  // Healed: the third phase can end, the first never returns.
  [0.5, 3, [0.6, 0.3], 2],
  [0.9, 2, [0.6, 0.3], 2],
  [0.1, 1, [0.5], 2],
])("at %d of its HP in phase %d with %j comes phase %d", (ratio, from, thresholds, to) => {
  expect(phaseAt(ratio, from, thresholds)).toBe(to);
});

test("a shell swallows what a hit has too much, breaks once, and grows back thinner", () => {
  const shell = new BossShell(2000, 1000);
  expect(shell.hit(1900)).toBe(false);
  expect(shell.hit(5000)).toBe(true);
  expect(shell.hit(5000)).toBe(false);
  shell.regenerate();
  expect(shell.ratio).toBe(0.5);
});
