import { expect, it } from "vitest";
import { thoughtsPlace } from "../combat/words/places";
import { BarragePace, crossingAt, findRow, WIDEST } from "./barrage-rules";

/** The moods of the lines that come in so many seconds. */
function listen(
  pace: BarragePace,
  spirit: number,
  seconds: number,
  { approves = true, canSpeak = true, isCrowded = false } = {},
) {
  const heard: string[] = [];
  for (let i = 0; i < seconds * 10; i++) {
    const line = pace.update(spirit, 100, { approves, canSpeak, isCrowded });
    if (line) heard.push(line.phaseKey);
  }
  return heard;
}

it.each([
  [0.81, 16, []],
  [0.8, 16, ["murmur", "murmur"]],
  [0.55, 8, ["nag", "nag"]],
  [0.3, 4, ["bombard", "bombard"]],
  [0.1, 2, ["dying", "dying"]],
  [0, 1, ["dying"]],
])("at spirit %s says in %s s: %s", (spirit, seconds, moods) => {
  expect(listen(new BarragePace(), spirit, seconds)).toEqual(moods);
});

it("approves of spirit that has stayed high for long, without a break", () => {
  const pace = new BarragePace();
  expect(listen(pace, 1, 29)).toEqual([]);
  listen(pace, 0.8, 0.1);
  expect(listen(pace, 1, 47)).toEqual([]);
  expect(listen(pace, 1, 1.1)).toEqual(["positive"]);
  expect(listen(new BarragePace(), 1, 100, { approves: false })).toEqual([]);
});

it("starts to count anew with each phase, and keeps a line that finds no room", () => {
  const pace = new BarragePace();
  listen(pace, 0.5, 3.9);
  expect(listen(pace, 0.2, 1.9)).toEqual([]);
  expect(listen(pace, 0.2, 5, { canSpeak: false })).toEqual([]);
  expect(listen(pace, 0.2, 0.1)).toEqual(["bombard"]);
});

it("murmurs only where it can be read, and calls out over any crowd", () => {
  const pace = new BarragePace();
  expect(listen(pace, 0.7, 20, { isCrowded: true })).toEqual([]);
  expect(listen(pace, 0.7, 0.1)).toEqual(["murmur"]);
  expect(listen(pace, 0.5, 4, { isCrowded: true })).toEqual(["nag"]);
});

it.each([
  [60, 700],
  [250, 2000],
  [WIDEST, 4000],
])("shows all of a line %s wide for the %s ms that it takes to read", (width, staysMs) => {
  const places = Array.from({ length: 1000 }, (_, i) => crossingAt(16 * i, width, staysMs)).filter(
    (place) => place !== undefined,
  );
  const clear = places.filter(({ clarity }) => clarity === 1);
  expect(16 * clear.length).toBeGreaterThanOrEqual(staysMs - 16);
  // It comes and goes in a moment, is never cut off, and never turns back.
  expect(16 * (places.length - clear.length)).toBeLessThan(700);
  expect(places.every(({ x }) => x >= 0 && x + width <= 390)).toBe(true);
  const lefts = places.map(({ x }) => x);
  expect(lefts).toEqual([...lefts].sort((a, b) => b - a));
});

it("crosses between the fight and the thumb, where the fewest fight", () => {
  const { top, bottom } = thoughtsPlace();
  const [first, second] = [top, top + 24];
  expect(findRow(24, [], [])).toBe(first);
  expect(findRow(24, [{ y: first, height: 10 }], [])).toBe(second);
  // Somebody stands everywhere but in the lowest row.
  const crowd = Array.from({ length: 20 }, (_, i) => top + i * 10).filter((y) => y < bottom - 60);
  expect(findRow(24, [], crowd)).toBeGreaterThan(bottom - 60);
  expect(findRow(24, [{ y: top, height: bottom - top }], [])).toBeUndefined();
});
