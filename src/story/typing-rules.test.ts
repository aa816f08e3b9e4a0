import { expect, test } from "vitest";
import { layOutAct, pauseAfter, rowHeight } from "./typing-rules";

test.each([
  ["，", "x", 120],
  ["。", "", 200],
  [".", ".. and on", 300],
  [".", ".", 35],
  ["…", "…", 300],
  ["a", "b", 35],
])("after %j before %j the story waits %i ms", (character, rest, pause) => {
  expect(pauseAfter(character, rest)).toBe(pause);
});

test("a long act gets smaller letters, until it ends above the hint", () => {
  const breakLine = (line: string, fontSize: number) => {
    const fitting = Math.floor(330 / (fontSize * 0.5));
    return line.match(new RegExp(`.{1,${fitting}}`, "g")) ?? [];
  };
  const lines = Array.from({ length: 17 }, () => "x".repeat(50));
  const { rows, fontSize } = layOutAct(lines, 580, breakLine);
  expect(fontSize).toBeLessThan(20);
  expect(rows.length * rowHeight(fontSize)).toBeLessThanOrEqual(580);
  expect(layOutAct(["short"], 580, breakLine).fontSize).toBe(20);
});
