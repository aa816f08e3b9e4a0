import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("two combinations at once are both told, and the next cards wait for them", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  const { skillSystem } = game.view.scene;
  for (const id of ["ice_spike", "iron_shirt", "turtle_breath", "spirit_gathering"] as const)
    skillSystem.learnSkill(id);
  game.state.addExp(100);
  const told = new Set<string>();
  await game.waitFor(
    () => {
      for (const { text } of game.texts()) if (/^★ .+ ★$/.test(text)) told.add(text);
      return game.view.cardAt(0);
    },
    "the next cards",
    15,
  );
  expect(told.size).toBe(2);
  expect(game.errors).toEqual([]);
});
