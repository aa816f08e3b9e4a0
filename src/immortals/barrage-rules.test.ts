/*
 * Checks the pace, the deck and the row finder of the thoughts that cross the screen, without a
 * scene. The pace tests feed spirit and time through `listen` in steps of 100 ms, so a line falls
 * due on an exact tick. The row test draws from seeded dice and so meets the same rows on each
 * run.
 */
import { afterEach, expect, it } from "vitest";
import { HERO } from "../combat/words/places";
import { seededDice, setRandom } from "../core/random";
import { BarragePace, findRow, LineDeck } from "./barrage-rules";

// The row test puts in dice of its own, which must not outlast it.
afterEach(() => setRandom());

/** The moods of the lines that come in so many seconds. */
function listen(
  pace: BarragePace,
  spirit: number,
  seconds: number,
  { approves = true, canSpeak = true } = {},
) {
  // An entry stands for a tick that gave a line; ticks without one leave no trace.
  const heard: string[] = [];
  for (let i = 0; i < seconds * 10; i++) {
    const line = pace.update(spirit, 100, approves, canSpeak);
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
  // One tick at exactly 0.8 isn't high any more, so the 29 seconds before it are lost. Counted
  // anew, approval starts at 30 s and its first line is due 18 s later. The tick that changes the
  // phase counts too, so it comes at 47.9 s.
  listen(pace, 0.8, 0.1);
  expect(listen(pace, 1, 47)).toEqual([]);
  expect(listen(pace, 1, 1.1)).toEqual(["positive"]);
  expect(listen(new BarragePace(), 1, 100, { approves: false })).toEqual([]);
});

it("starts to count anew with each phase, and keeps a line that finds no room", () => {
  const pace = new BarragePace();
  listen(pace, 0.5, 3.9);
  // The 3.9 s spent nagging don't count for the next phase, or a line would come at once.
  expect(listen(pace, 0.2, 1.9)).toEqual([]);
  // The wait goes on counting while nothing can be said, so the next free tick brings the line.
  expect(listen(pace, 0.2, 5, { canSpeak: false })).toEqual([]);
  expect(listen(pace, 0.2, 0.1)).toEqual(["bombard"]);
});

it("repeats no line before all were heard", () => {
  const lines = ["a", "b", "c", "d", "e"];
  const deck = new LineDeck(lines);
  // Five draws empty the deck, so each pass has to hold every line once, in whatever order.
  for (let pass = 0; pass < 20; pass++) expect(lines.map(() => deck.draw()).sort()).toEqual(lines);
  expect(new LineDeck([]).draw()).toBeUndefined();
});

it("finds rows on the field that leave the player in sight and don't overlap", () => {
  setRandom(seededDice(3));
  for (let i = 0; i < 200; i++) {
    const rows: { y: number; height: number }[] = [];
    for (let line = 0; line < 6; line++) {
      const y = findRow(24, rows);
      expect(y).toBeGreaterThanOrEqual(130);
      expect(y).toBeLessThanOrEqual(640);
      expect(y + 24 <= HERO.top || y >= HERO.bottom).toBe(true);
      for (const row of rows) expect(Math.abs(row.y - y)).toBeGreaterThanOrEqual(24);
      rows.push({ y, height: 24 });
    }
  }
});
