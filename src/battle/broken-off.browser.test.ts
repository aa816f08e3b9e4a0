/*
 * Reloads the page in the middle of a battle and after a finished one, and looks in the lobby for
 * the message about a battle that broke off.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("home tells once of a battle that broke off, and never of one that has ended", async () => {
  let game = await startGame({ storage: { intro_completed: "true" }, lessons: false });
  const isToldAfterReload = async () => {
    game = await game.reload();
    await game.open("LobbyScene");
    await game.run(1.2);
    return game.shows(game.word("lobby.battleBrokeOff"));
  };
  await game.startBattle("fanren");
  expect(await isToldAfterReload()).toBe(true);
  // The first telling used the note up, so a second reload stays silent.
  expect(await isToldAfterReload()).toBe(false);
  await game.startBattle("fanren");
  game.view.scene.endBattle(false);
  expect(await isToldAfterReload()).toBe(false);
  expect(game.errors).toEqual([]);
});
