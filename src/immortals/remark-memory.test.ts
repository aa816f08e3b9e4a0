/*
 * Asks five times by battle time: the refusal at 60 s does not restart the rest, so "a" passes at
 * exactly 120 s.
 */
import { expect, test } from "vitest";
import { RemarkMemory } from "./remark-memory";

test("a remark rests for two minutes after it was made", () => {
  const memory = new RemarkMemory();
  const taken = ([seconds, line]: [number, string]) => memory.take(line, 1000 * seconds);
  const asked: [number, string][] = [
    [0, "a"],
    [60, "a"],
    [60, "b"],
    [120, "a"],
    [179, "b"],
  ];
  expect(asked.map(taken)).toEqual([true, false, true, true, false]);
});
