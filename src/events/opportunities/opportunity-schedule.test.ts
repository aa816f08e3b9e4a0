/*
 * Runs the schedule without a game, in steps of one second, and compares the seconds at which it
 * lets a thing appear.
 */
import { expect, test } from "vitest";
import { OPPORTUNITY_SPAWNER_CONFIG, OpportunitySchedule } from "./opportunity-schedule";

/** The seconds at which something may appear. */
function playFor(
  seconds: number,
  each: (schedule: OpportunitySchedule, second: number) => void = () => {},
  config = OPPORTUNITY_SPAWNER_CONFIG,
) {
  const schedule = new OpportunitySchedule(config);
  const due: number[] = [];
  for (let second = 1; second <= seconds; second++) {
    if (schedule.advance(1000)) due.push(second);
    // Runs after the step, so a change made here counts from the next second on.
    each(schedule, second);
  }
  return due;
}

test("the first thing comes after 20 s, and the next every 45", () => {
  expect(playFor(160)).toEqual([20, 65, 110, 155]);
  const often = { ...OPPORTUNITY_SPAWNER_CONFIG, firstSpawnDelayMs: 5000, spawnIntervalMs: 10_000 };
  expect(playFor(30, () => {}, often)).toEqual([5, 15, 25]);
});

test("none comes while a boss lives, and one soon after", () => {
  const due = playFor(160, (schedule, second) => {
    schedule.isBossThere = second >= 60 && second < 83;
  });
  // The thing due at 65 falls into the boss's time and comes at 85, and the next a full 45 s
  // later.
  expect(due).toEqual([20, 85, 130]);
});

test("a shorter wait is the rest of this one only", () => {
  // At 20 the wait of 45 shrinks to 36, which gives 56; the one after is 45 again, which gives
  // 101.
  expect(playFor(110, (schedule, second) => second === 20 && schedule.hasten(0.8))).toEqual([20, 56, 101]);
});
