/*
 * Runs the game itself and reads the kill statistics back from its storage, so the way from a
 * death to the saved count is tested as a whole.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("who kills one while five others are about them has killed while surrounded", async () => {
  const game = await startGame();
  await game.startBattle("fanren", { immortal: "shi_gang", god: true });
  await game.walkToRemains();
  const { enemySpawner, player } = game.view.scene;
  const count = async (): Promise<number> => {
    enemySpawner.clearAll();
    // Kills are written once a second.
    await game.run(1.1);
    return JSON.parse(game.storage.getItem("lastWish_stats") ?? "{}").shi_gang.surroundedKills;
  };
  const before = await count();
  enemySpawner.clearAll();
  // Six stand at 140, inside the 150 that kills.ts looks at, and one at 160, outside it. If the
  // seventh counted too, the second kill would still have five around it and the difference would
  // be 2.
  const away = [140, 140, 140, 140, 140, 140, 160];
  const crowd = away.map((x) => enemySpawner.spawnEnemyAt(player.worldX + x, player.worldY));
  // The first leaves five within reach, the second four.
  for (const enemy of crowd.slice(0, 2)) enemy?.die();
  expect((await count()) - before).toBe(1);
});
