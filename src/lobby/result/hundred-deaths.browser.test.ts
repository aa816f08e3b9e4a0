/*
 * Checks that a player whose honours are already marked as done still gets the achievement, though
 * nothing is shown.
 */
import { expect, test, vi } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { eventBus } from "../../core/bus/event-bus";
import { HundredDeathsEasterEgg } from "./hundred-deaths";

test("whoever missed the end of the honours has their achievement after the next defeat", () => {
  const granted = vi.fn();
  eventBus.on("easterEgg:achievement", granted);
  achievementSystem.setMeta("ee_hundred_deaths_done", true);
  // No scene is needed here: with the mark set, the method returns before it touches one.
  expect(HundredDeathsEasterEgg.checkAndTrigger(undefined as never, () => {})).toBe(false);
  expect(granted).toHaveBeenCalledWith({ achievementId: "easter_hundred_deaths" });
});
