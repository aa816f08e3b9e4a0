/*
 * Checks the lines of the first chapter, once for an empty progress and once for one with records.
 * Gaps are filtered out, so only the texts and their order count.
 */
import { expect, test } from "vitest";
import { completeProgress } from "../core/state/progress";
import { tellCredits } from "./credits-text";

const journeyOf = (progress: Parameters<typeof completeProgress>[0]): string[] =>
  tellCredits(completeProgress(progress))[0]!.lines.filter(Boolean);

test("the credits begin with what the player has done, and with no record that isn't there", () => {
  expect(journeyOf({})).toEqual([
    "歷經 0 次輪迴",
    "斬殺 0 隻妖獸",
    "倒下 0 次，每次都站了起來",
    "修行時長 0 分鐘",
  ]);
  // Cut, not rounded: 65,900 ms becomes 1:05. A cleared realm with time 0 still has its line, with
  // dashes.
  const bestRecords = { fanren: { cleared: true, bestTime: 65_900 }, lianqi: { cleared: true, bestTime: 0 } };
  expect(journeyOf({ totalKills: 12_345, totalPlayTime: 3_900_000, bestRecords }).slice(1)).toEqual([
    "斬殺 12,345 隻妖獸",
    "倒下 0 次，每次都站了起來",
    "修行時長 1 小時 5 分",
    "凡人期最速通關 1:05",
    "煉氣期最速通關 ---",
  ]);
});
