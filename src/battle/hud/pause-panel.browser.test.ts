/*
 * Goes through both ways out of the pause in a running game. After resuming, the clock must no
 * longer be held; after giving up, the result scene has to come with a defeat, and no error may
 * have been collected on the way.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("of the pause's two buttons one lets the battle go on, and the other gives it up at once", async () => {
  const game = await startGame({ lessons: false });
  const { view } = game;
  await game.startBattle("fanren");
  const pauseAndTap = async (key: "pause.resume" | "pause.returnLobby") => {
    view.scene.togglePause();
    await game.run(0.1);
    await game.tapText(game.word(key));
  };
  await pauseAndTap("pause.resume");
  expect(view.scene.clock.isHeld).toBe(false);
  await pauseAndTap("pause.returnLobby");
  await game.waitForScene("ResultScene");
  expect(view.result).toMatchObject({ type: "defeat" });
  expect(game.errors).toEqual([]);
});
