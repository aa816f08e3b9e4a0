/*
 * Plays a real battle in which skills learnt during an open choice complete two combinations, and
 * checks that cards, clock and announcements go on side by side.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("two combinations that a choice leads to are both told, and neither the fight nor the next cards wait for them", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  const { view } = game;
  const { clock, skillChoice, skillSystem } = view.scene;
  // No card but these.
  game.state.addExp = () => {};
  for (const _ of [1, 2]) skillChoice.showLevelUpSelection();
  for (const id of ["ice_spike", "iron_shirt", "turtle_breath", "spirit_gathering"] as const)
    skillSystem.learnSkill(id);
  await game.chooseSkill(0);
  expect(game.shows(game.word("battle.inspiration"))).toBe(true);
  await game.waitFor(() => view.cards.length > 0, "the next cards", 0.3);
  await game.chooseSkill(0);
  // The combinations came while the choice held the clock, so `onComboActivated` didn't slow it.
  expect(clock.speed).toBe(1);
  const told = new Set<string>();
  // The titles needn't be on the screen together: each look adds to the set.
  const read = () => {
    for (const { text } of game.texts()) if (/^★ .+ ★$/.test(text)) told.add(text);
    return told.size === 2;
  };
  await game.waitFor(read, "both combinations", 10);
  expect(game.errors).toEqual([]);
});
