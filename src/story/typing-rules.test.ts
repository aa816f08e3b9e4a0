/*
 * Checks the pause after each character at both paces, and how a long act shrinks to fit its
 * height.
 */
import { expect, test } from "vitest";
import { INTRODUCTION_PACE, layOutAct, pauseAfter, rowHeight, SEALED_PACE } from "./typing-rules";

test.each([
  ["……", INTRODUCTION_PACE, [300, 35]],
  ["......", INTRODUCTION_PACE, [300, 300, 300, 300, 35, 35]],
  ["……", SEALED_PACE, [18, 800]],
  ["......月，", SEALED_PACE, [18, 18, 18, 18, 18, 800, 18, 80]],
  ["...", SEALED_PACE, [18, 18, 800]],
  ["Me?", SEALED_PACE, [18, 18, 18]],
])("%j breathes", (line, pace, pauses) => {
  expect([...line].map((_, at) => pauseAfter(line, at, pace))).toEqual(pauses);
});

test("a long act gets smaller letters, until it ends above the hint", () => {
  const breakLine = (line: string, fontSize: number) => {
    // Letters count as half their size wide. At 20, 33 fit and 50 need two rows: 34 rows of 32 are
    // far too high. At 13, 50 fit, and 17 rows take about 354.
    const fitting = Math.floor(330 / (fontSize * 0.5));
    return line.match(new RegExp(`.{1,${fitting}}`, "g")) ?? [];
  };
  const lines = Array.from({ length: 17 }, () => "x".repeat(50));
  const { rows, fontSize } = layOutAct(lines, 580, breakLine);
  expect(fontSize).toBeLessThan(20);
  expect(rows.length * rowHeight(fontSize)).toBeLessThanOrEqual(580);
  expect(layOutAct(["short"], 580, breakLine).fontSize).toBe(20);
});
