import { expect, test } from "vitest";
import { startGame } from "./driver/start-game";

test("the game starts to the title without a fault", async () => {
  const game = await startGame();
  expect(game.scenes).toEqual(["TitleScene"]);
  expect(game.errors).toEqual([]);
});
