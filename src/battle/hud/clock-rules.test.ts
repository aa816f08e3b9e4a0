/*
 * Pins the clock's rounding and the countdown's colours at their boundaries.
 */
import { expect, test } from "vitest";
import { clockSeconds, countdownColor, formatClock } from "./clock-rules";

// Time passed rounds down, time left rounds up: 180,001 ms of 300 s leaves 119.999 s, shown as
// 120, and 00:00 appears only once the limit is reached.
test.each([
  [0, undefined, "00:00"],
  [59_999, undefined, "00:59"],
  [61_000, undefined, "01:01"],
  [180_000, 300, "02:00"],
  [180_001, 300, "02:00"],
  [299_001, 300, "00:01"],
  [300_000, 300, "00:00"],
  [310_000, 300, "00:00"],
])("at %i ms of a fight limited to %s s the clock shows %s", (elapsedMs, limit, text) => {
  expect(formatClock(clockSeconds(elapsedMs, limit))).toBe(text);
});

test("a countdown turns orange in its last minute and blinks in its last half", () => {
  const colorsUntil = (left: number) => countdownColor(left, 0);
  expect([61, 60, 31].map(colorsUntil)).toEqual([0xffffff, 0xffaa44, 0xffaa44]);
  // sin(1.5) is positive and sin(4.5) negative, hence the two colours.
  expect([300, 900].map((elapsedMs) => countdownColor(30, elapsedMs))).toEqual([0xff4444, 0xff8844]);
});
