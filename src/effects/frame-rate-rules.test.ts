import { expect, test } from "vitest";
import { FrameRateRules } from "./frame-rate-rules";

/** Plays windows of five seconds in which the device reaches so many frames a second, and tells the last target. */
function play(rules: FrameRateRules, ...windows: number[]): number {
  let target = 0;
  for (const fps of windows) for (let time = 0; time < 5000; time += 50) target = rules.update(50, fps);
  return target;
}

test.each([
  ["one slow window", [40], 60],
  ["a slow one, a fair one, a slow one", [40, 50, 40], 60],
  ["exactly the threshold", [45, 45, 45], 60],
  ["two slow ones in a row", [40, 40, 30], 30],
])("after %s it asks for the right rate", (_name, windows, target) => {
  expect(play(new FrameRateRules(), ...windows)).toBe(target);
});

test("the target falls in small steps", () => {
  const rules = new FrameRateRules();
  play(rules, 40, 40);
  const targets = new Set(Array.from({ length: 40 }, () => rules.update(50, 40)));
  expect([...targets].slice(0, 3)).toEqual([58, 56, 54]);
  expect([...targets].at(-1)).toBe(30);
});

test("a device with strength to spare gets its 60 back, and less readily each time it fails", () => {
  const rules = new FrameRateRules();
  play(rules, 40, 40);
  expect(play(rules, 30, 30, 30, 30, 57, 57, 57, 57)).toBe(30);
  expect(play(rules, 58, 58, 58, 58)).toBe(60);
  play(rules, 40, 40);
  expect(play(rules, 60, 60, 60, 60, 60)).toBe(30);
  expect(play(rules, 60, 60)).toBe(60);
});
