/*
 * Checks the favour stages, the daily limit, the reward's moment and her name. Records are put
 * into a store in memory and the clock is held by fake timers, so nothing depends on the real day.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { GameLogger } from "../core/logger";
import { gameState } from "../core/state/game-state";
import { memoryStore, setStore } from "../core/storage/storage";
import { getCurrentSpeakerName } from "./sealed-speakers";
import { StoryProgressSystem } from "./story-progress-system";

const NOW = new Date("2026-03-09T12:00:00").getTime();

/** As the story looks to whoever has this on the device. */
const withRecord = (record: unknown, nextReward = ""): StoryProgressSystem => {
  const entries = { zovavid_story_progress: JSON.stringify(record), zovavid_next_reward_time: nextReward };
  setStore(memoryStore(Object.entries(entries)));
  return new StoryProgressSystem();
};

beforeEach(() => {
  GameLogger.setLevel(0);
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
  setStore(memoryStore());
});

// The pairs stand on both sides of each bound: 20 is still stage 1, 21 already stage 2.
test.each([
  [0, 1],
  [20, 1],
  [21, 2],
  [50, 2],
  [51, 3],
  [100, 3],
  [101, 4],
  [170, 4],
  [171, 5],
])("a favour of %i is stage %i", (favorability, level) => {
  expect(withRecord({ favorability }).getFavorabilityStage().level).toBe(level);
});

test("she talks five times a day, and a reward waits for its moment", () => {
  const today = { dailyDialogueCount: 5, dailyDialogueDate: "2026-03-09" };
  expect(withRecord({ ...today, dailyDialogueCount: 4 }).canDialogueToday()).toBe(true);
  const tired = withRecord(today, String(NOW + 1000));
  expect([tired.canDialogueToday(), tired.isRewardReady()]).toEqual([false, false]);
  // Twelve hours after noon a new local day begins, so the five talks no longer count, and the
  // reward, due after one second, is long ready.
  vi.advanceTimersByTime(12 * 3_600_000);
  expect([tired.canDialogueToday(), tired.isRewardReady()]).toEqual([true, true]);
  // `null` is stored as the text "null", which can be read but doesn't match the schema, so a new
  // player's state is used.
  expect([withRecord(null).canDialogueToday(), withRecord(null).isRewardReady()]).toEqual([true, true]);
});

test.each([
  [undefined, "幡中之影"],
  [20, "幡中之影"],
  [21, "月華"],
  [31, "蘇月華"],
  [51, "蘇月華"],
])("before segment %s she is %s", (segment, name) => {
  // Her name follows the global game state, not the stored record.
  Object.assign(gameState.progressState, { storySegmentId: segment });
  expect(getCurrentSpeakerName()).toBe(name);
});
