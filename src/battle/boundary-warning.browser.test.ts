/*
 * Walks the player out along one axis in a running game and checks when the warning shows, when it
 * goes and when the strike falls.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("the edge speaks once a stay, in time, and strikes only who has been within it", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { god: true });
  const { scene } = game.view;
  // Whoever wanders far out before play has begun isn't struck at its first moment.
  await game.walkToRemains();
  // With y at 0 the distance from the start is x itself.
  const standAt = async (x: number, seconds = 0.3) => {
    scene.player.setWorldPosition(x, 0);
    await game.run(seconds);
  };
  const told = () => game.shows(game.word("battle.bannerDanger"));
  const heard: boolean[] = [];
  for (const x of [1600, 2010, 1600, 1400, 2010]) {
    await standAt(x);
    heard.push(told());
  }
  expect(heard).toEqual([false, true, true, false, true]);
  // Staying beyond 2000 doesn't renew the words: they run out while the player stands there.
  await standAt(2010, 4);
  expect(told()).toBe(false);
  expect(scene.boundaryWarning.hasStruck).toBe(false);
  await standAt(2510);
  expect(scene.boundaryWarning.hasStruck).toBe(true);
  expect(game.errors).toEqual([]);
});
