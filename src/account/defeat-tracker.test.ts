/*
 * Checks how defeats, victories and the father's rest change the streak. One tracker serves all
 * tests because it keeps its state in storage, which is emptied before each.
 */
import { beforeEach, expect, test } from "vitest";
import { memoryStore, setStore } from "../core/storage/storage";
import { DefeatTracker } from "./defeat-tracker";

const tracker = new DefeatTracker();
beforeEach(() => setStore(memoryStore()));

const lose = (times: number, realm: "fanren" | "lianqi" = "fanren") =>
  Array.from({ length: times }, () => tracker.recordDefeat(realm));

test("three defeats in a row in one realm bring the father; a victory or another realm starts anew", () => {
  lose(3);
  expect(tracker.shouldTrigger()).toBe(true);
  tracker.recordVictory();
  expect(lose(1)).toEqual([1]);
  lose(1);
  expect(lose(1, "lianqi")).toEqual([1]);
  expect(tracker.shouldTrigger()).toBe(false);
});

test("he rests for ten defeats, which victories don't shorten", () => {
  // Sets the rest to 10. Five defeats leave 5, the victory clears only the count, and five more
  // bring the rest to 0; the next defeat counts as 1.
  tracker.setBuffPending();
  lose(5);
  tracker.recordVictory();
  expect(lose(5)).toEqual([0, 0, 0, 0, 0]);
  expect(lose(3)).toEqual([1, 2, 3]);
  expect(tracker.shouldTrigger()).toBe(true);
});

test("his gift is taken once", () => {
  tracker.setBuffPending();
  expect([tracker.consumeBuff(), tracker.consumeBuff()]).toEqual([true, false]);
});
