/*
 * Plays the game in two pages over one shared memory store, to show which of them may write.
 * Hiding a page makes it save; showing it asks the storage whether the other page has changed
 * anything. If so, the page reloads, and if not, it takes over and goes on.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { memoryStore } from "./storage";

test("of two open pages the older one spoils nothing, and starts anew when the player turns to it", async () => {
  const storage = memoryStore([["intro_completed", "true"]]);
  const older = await startGame({ storage });
  await older.setHidden(true);

  const newer = await startGame({ storage });
  await newer.startBattle();
  newer.view.scene.endBattle(false);
  await newer.setHidden(true);
  // This page's save must be refused: the newer one has told its news, and a hidden page doesn't
  // reload.
  await older.setHidden(true);
  const earned = storage.getItem("zovavid_save_slot0");
  expect(earned).toContain('"totalGamesPlayed":1');

  void older.setHidden(false);
  const again = await older.reloaded();
  expect(again.state.progressState.totalGamesPlayed).toBe(1);
  await newer.setHidden(true);
  expect(storage.getItem("zovavid_save_slot0")).toBe(earned);
});

test("a battle goes on after the game was opened in another page and closed again", async () => {
  const storage = memoryStore([["intro_completed", "true"]]);
  const older = await startGame({ storage });
  await older.startBattle();
  await older.setHidden(true);

  // Ten minutes on, the newer page's save holds only what time brings, which is no news.
  const newer = await startGame({ storage, time: older.clock.now() + 600_000 });
  await newer.setHidden(true);

  await older.setHidden(false);
  expect(older.storage.tryWrite("bag", "found in the battle")).toBe(true);
  expect(storage.getItem("bag")).toBe("found in the battle");
});
