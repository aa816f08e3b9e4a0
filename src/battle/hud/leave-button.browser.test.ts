/*
 * Checks in a running game that the confirming button ignores a burst of taps and works after a
 * pause.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("a battle is left by a second touch after a rest, not by wild tapping", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren");
  await game.run(0.5);
  game.view.scene.togglePause();
  await game.run(0.1);
  await game.tapText(game.word("pause.returnLobby"));
  await game.run(0.1);
  expect(game.shows(game.word("pause.leaveCost"))).toBe(true);
  // Four taps 0.2 s apart leave the battle running; only the one after a full second of rest goes
  // through.
  for (let tap = 0; tap < 4; tap++) {
    await game.tapText(game.word("pause.leaveAnyway"));
    await game.run(0.2);
  }
  await game.run(1);
  expect(game.scenes).toEqual(["BattleScene"]);
  await game.tapText(game.word("pause.leaveAnyway"));
  await game.waitForScene("ResultScene");
  expect(game.errors).toEqual([]);
});
