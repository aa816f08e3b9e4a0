/*
 * Plays a vein in a running battle, from the trigger to the result screen, and compares that
 * screen with the stored inventory.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../../test/driver/start-game";

test("a vein is mined in 10 s of battle, and the result screen tells what came into the bag", async () => {
  const game = await startGame();
  const { view, state } = game;
  await game.startBattle("fanren", { immortal: "shi_gang", god: true });
  await game.walkToRemains();
  // A choice of skills would stand before it.
  game.state.addExp = () => {};
  const { newEventManager, player } = view.scene;
  newEventManager.triggerEvent("FR-013");
  await game.waitFor(() => view.event.place, "the vein", 0.1);
  const { x, y } = view.event.place!;
  // The circle is placed at most 150 away; the rest is leeway.
  expect(Math.hypot(x - player.worldX, y - player.worldY)).toBeLessThan(160);
  player.setWorldPosition(x, y);
  // Battle time, not the wall clock, so the speed of the machine doesn't change what is measured.
  const start = state.battleState!.elapsedTime;
  await game.waitFor(() => view.event.isOver, "the end of the vein", 12);
  // One decimal place: it may be off by less than 0.05 s.
  expect((state.battleState!.elapsedTime - start) / 1000).toBeCloseTo(10, 1);
  await game.waitFor(() => !newEventManager.running, "the end of its summary", 4);

  view.scene.endBattle(false);
  await game.waitFor(() => view.result, "the result", 10);
  const { lingshiGained, materialsGained } = view.result!;
  expect(lingshiGained).toBeGreaterThanOrEqual(50);
  expect(materialsGained.length).toBeGreaterThanOrEqual(2);
  const bag = JSON.parse(game.storage.getItem("zovavid_inventory") ?? "{}") as { spiritStones?: number };
  // Equal only if the bag held no stones before this battle.
  expect(bag.spiritStones).toBe(lingshiGained);
  expect(game.errors).toEqual([]);
});
