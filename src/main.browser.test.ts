import { expect, test } from "vitest";
import { startGame } from "../test/driver/start-game";

test("what was earned is back after the page was hidden and loaded again", async () => {
  const game = await startGame();
  game.state.startBattle("fanren");
  game.state.recordKill();
  game.state.endBattle(true);
  await game.setHidden(true);
  const again = await game.reload();
  expect(again.state.progressState).toMatchObject({ totalKills: 1, highestRealm: "lianqi" });
});
