/*
 * Plays one refinement in the running game, from the lobby to the saved record, and checks that a
 * second tap buys nothing.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("exactly 500 stones refine one talent, once and for ever", async () => {
  const storage = { intro_completed: "true", zovavid_inventory: JSON.stringify({ spiritStones: 500 }) };
  const game = await startGame({ storage });
  await game.open("LobbyScene");
  await game.run(0.5);
  await game.tap(335, 665);
  await game.run(0.5);
  const title = (level: number) =>
    game.word("spiritRoot.refineTitle", { label: game.word("talent.combat"), level });
  // All three talents cost 500 at first; the first match is the combat card's price, and the bound
  // on y passes over any 500 higher up on the screen.
  const price = game.texts().find(({ text, y }) => text === "500" && y > 200)!;
  await game.tap(price.x, price.y);
  await game.tap(price.x, price.y);
  await game.run(0.5);
  expect(game.shows(title(1))).toBe(true);
  expect(game.shows(game.word("spiritRoot.lingshiDisplay", { amount: 0 }))).toBe(true);

  const { playerData, progressState } = JSON.parse(game.storage.getItem("zovavid_save_slot0") ?? "");
  expect(playerData.reincarnationTalents).toEqual({ combat: 1, survival: 0, resource: 0 });
  expect(progressState.achievementProgress.reincarnate_1.current).toBe(1);
  expect(game.errors).toEqual([]);
});
