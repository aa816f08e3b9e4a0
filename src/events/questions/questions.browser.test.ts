/*
 * Plays an older event in the running game, from its first question through a second one to the
 * button that ends it. Battle time must stand still until that button is tapped, and move again
 * afterwards.
 */
import { expect, test } from "vitest";
import { beginOlder, OLDER_EVENTS } from "../../../test/driver/older-events";
import { startGame } from "../../../test/driver/start-game";

test("an answer leads to the next question once it was read, and the fight waits for the last one", async () => {
  const game = await startGame({ lessons: false });
  await beginOlder(game, OLDER_EVENTS.question!);
  const { state, view } = game;
  const { realmEventSystem: events } = view.scene;
  const before = state.battleState!.elapsedTime;
  await game.run(0.5);
  await game.tapText("進去");
  await game.run(1);
  // One second is short of the 1500 ms that an outcome stays before the next answers come; the
  // second one that follows gets past it.
  expect(game.shows("行禮")).toBe(false);
  await game.run(1);
  await game.tapText("行禮");
  await game.run(1.5);
  expect([state.battleState!.elapsedTime, events.isShowingEvent()]).toEqual([before, true]);
  await game.tapText(game.word("realmEvent.btnContinue"));
  await game.run(0.5);
  expect(state.battleState!.elapsedTime).toBeGreaterThan(before);
  expect(events.isShowingEvent()).toBe(false);
  expect(game.errors).toEqual([]);
});
