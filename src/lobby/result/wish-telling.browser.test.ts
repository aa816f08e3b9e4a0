/*
 * Wins a battle in the running game and checks that the lines of the chapter after it follow
 * without a tap, but not while a finger is held down.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("a chapter goes on by itself, but not under a finger", async () => {
  // The victory story counts as told, so guideOnReturn doesn't ask for it.
  const game = await startGame({ lessons: false, storage: { first_clear_fanren_guide: "true" } });
  await game.startBattle("fanren", { immortal: "su_wangji" });
  await game.walkToRemains();
  game.view.scene.endBattle(true);
  await game.waitForScene("ResultScene");
  // A count, so zero reads as not yet begun and three as all lines shown.
  const told = () => ["身子還你", "你問我", "真的忘了"].filter((words) => game.shows(words)).length;
  await game.waitFor(told, "the first line", 5);
  game.hold(1, 0);
  await game.run(15);
  expect(told()).toBe(1);
  game.release();
  await game.waitFor(() => told() === 3, "the lines after it", 15);
  expect(game.errors).toEqual([]);
});
