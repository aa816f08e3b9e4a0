/*
 * Checks favour, claims, segments and damaged records on the shared story system, with a fake
 * clock and a store in memory. Before each test the clock, the progress and the store are set
 * anew, and the system reloads, because it holds its record in memory between tests. Time passes
 * only when a test advances it. A claim alone doesn't move the story on, so tests that need the
 * next segment finish the current one through the deeds.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { GameLogger } from "../../core/logger";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { getCurrentSpeakerName } from "./speakers";
import { finishSegment } from "./story-deeds";
import { storyProgressSystem as story } from "./story-progress-system";

/**
 * Without a zone this is read as local time, so it is eight in the morning wherever the tests run,
 * and midnight is 16 hours off.
 */
const NOW = new Date("2026-03-09T08:00:00").getTime();
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** As the story looks to whoever has this on the device. */
function startWith(record: unknown = {}, moments: Readonly<Record<string, string>> = {}): void {
  // The moments lie under keys of their own, as plain text beside the JSON record.
  setStore(memoryStore(Object.entries({ zovavid_story_progress: JSON.stringify(record), ...moments })));
  story.loadFromStorage();
}

beforeEach(() => {
  GameLogger.setLevel(0);
  vi.useFakeTimers({ now: NOW });
  gameState.replaceProgress({});
  startWith();
});
afterEach(() => {
  vi.useRealTimers();
  setStore(memoryStore());
});

// Stages begin at 0, 21, 51, 101 and 171. A favour of 50 is 50 - 21 = 29 of the 30 steps from
// stage 2 to 3; the last stage has no next one and counts as 1.
test.each([
  [0, 1, 0],
  [20, 1, 20 / 21],
  [21, 2, 0],
  [50, 2, 29 / 30],
  [51, 3, 0],
  [101, 4, 0],
  [170, 4, 69 / 70],
  [171, 5, 1],
])("a favour of %i is stage %i, %d of the way to the next", (favorability, level, progress) => {
  startWith({ favorability });
  expect(story.getFavorabilityStage().level).toBe(level);
  expect(story.getFavorabilityProgress()).toBeCloseTo(progress);
});

// The first claim finds no earlier one and brings the least, 30. Later ones bring 120 minutes * 2
// = 240. From hour 10 on the wait is over, but the day's five are used up.
test("a day with her: five claims, two hours apart, each with what has gathered and the next segment", () => {
  const claims = [];
  for (let hour = 0; hour < 12; hour++) {
    const claim = story.claimRewardAndStartDialogue();
    // Without this, every claim would offer segment 1 again.
    if (claim?.segmentId) finishSegment(claim.segmentId);
    claims.push(claim && [claim.lingshi, claim.segmentId]);
    vi.advanceTimersByTime(HOUR);
  }
  const none = undefined;
  expect(claims).toEqual([
    [30, 1],
    none,
    [240, 2],
    none,
    [240, 3],
    none,
    [240, 4],
    none,
    [240, 5],
    none,
    none,
    none,
  ]);
  expect([story.getRemainingDialogues(), story.getFavorability()]).toEqual([0, 25]);
  vi.advanceTimersByTime(4 * HOUR);
  expect(story.getRemainingDialogues()).toBe(5);
  // Sixteen hours have passed since the last claim, at hour 8. They count as 360 minutes: 720
  // stones and 72 experience.
  vi.advanceTimersByTime(8 * HOUR);
  expect(story.claimRewardAndStartDialogue()).toEqual({ lingshi: 720, exp: 72, segmentId: 6 });
  expect(story.getNextRewardTime()).toBe(Date.now() + 2 * HOUR);
});

// Minutes count from the claim before: 14 would bring 28 and are raised to 30, while 16 bring 32.
test("whoever ends the wait by an ad gets no less for a longer absence", () => {
  const claims = [0, 0, 1, 14, 16].map((minutes) => {
    vi.advanceTimersByTime(minutes * MINUTE);
    story.setNextRewardTime(0);
    return story.claimRewardAndStartDialogue()?.lingshi;
  });
  expect(claims).toEqual([30, 30, 30, 30, 32]);
});

test("a segment that wasn't told to its end comes back, also on another day", () => {
  expect(story.claimRewardAndStartDialogue()?.segmentId).toBe(1);
  vi.advanceTimersByTime(2 * HOUR);
  expect(story.claimRewardAndStartDialogue()?.segmentId).toBe(1);
  vi.advanceTimersByTime(24 * HOUR);
  expect(story.claimRewardAndStartDialogue()?.segmentId).toBe(1);
  expect([story.isUnlocked(1), story.isUnlocked(2)]).toEqual([true, false]);
});

test("once all is told she still keeps stones, and is free", () => {
  finishSegment(50);
  expect(story.isSuYuehuaUnlocked()).toBe(true);
  expect(story.claimRewardAndStartDialogue()).toEqual({ lingshi: 30, exp: 5 });
});

test("an answer counts with the segment's end, one that nobody could give never", () => {
  // 5 for the segment and 15 for the answer. Segment 9 has no such answer and adds just its 5; 51
  // is no segment and changes nothing.
  finishSegment(8, 2);
  expect(story.getFavorability()).toBe(20);
  finishSegment(9, 0);
  expect(story.getFavorability()).toBe(25);
  finishSegment(51);
  expect([story.getFavorability(), story.getNextSegmentId()]).toEqual([25, 10]);
});

test("what a damaged or foreign record says wrongly counts as missing", () => {
  startWith({
    unlockedSegments: [1, 1, 2, 51, -3, "4", 1.5],
    favorability: -10,
    choices: [null, { segmentId: 8, choiceIndex: 9, timestamp: 0 }],
    dailyDialogueCount: -7,
    dailyDialogueDate: { toString: 1 },
  });
  expect([1, 2, 51, -3, 1.5].filter((id) => story.isUnlocked(id))).toEqual([1, 2]);
  expect([story.getFavorability(), story.getRemainingDialogues()]).toEqual([0, 5]);
  startWith(null);
  expect(story.getRemainingDialogues()).toBe(5);
});

test.each([
  ["can't be read", "abc", "12:30", 30],
  ["was set back by a year", String(NOW + 8760 * HOUR), String(NOW + 8760 * HOUR), 240],
])("a clock that %s costs nobody more than one wait", (_what, lastClaim, nextReward, lingshi) => {
  // The first case is ready at once, with nothing gathered: 30. In the second, both moments lie a
  // year ahead, so gathering starts afresh and the wait is cut to two hours: 240.
  startWith({}, { zovavid_offline_last_claim: lastClaim, zovavid_next_reward_time: nextReward });
  expect(story.getOfflineRewards()).toBeUndefined();
  story.isRewardReady();
  // The shortened moment has to be stored. If it were only capped on reading, it would stay two
  // hours ahead of the clock.
  if (!story.isRewardReady()) vi.advanceTimersByTime(2 * HOUR);
  expect(story.claimRewardAndStartDialogue()?.lingshi).toBe(lingshi);
});

test.each([
  [undefined, "幡中之影"],
  [20, "幡中之影"],
  [21, "月華"],
  [31, "蘇月華"],
  [51, "蘇月華"],
])("before segment %s she is %s", (segment, name) => {
  // For undefined nothing is spread, so the progress has no segment at all.
  gameState.replaceProgress({ ...(segment && { storySegmentId: segment }) });
  expect(getCurrentSpeakerName()).toBe(name);
});
