/*
 * Checks how gained experience becomes account levels, on shared game state that is reset after
 * each test.
 */
import { afterEach, expect, test } from "vitest";
import { eventBus } from "../core/bus/event-bus";
import { gameManager } from "../core/state/game-manager";
import { gainExperience } from "./account-level";
import { staminaSystem } from "./stamina-system";

afterEach(() => gameManager.resetGame());

// 303 pays 90, 100 and 112, which leaves 1 and asks floor(112 * 1.12) = 125 next. Without a new
// level the stamina stays at 7.
test.each([
  { gain: 89, level: 1, exp: 89, expToNext: 90, stamina: 7 },
  { gain: 90, level: 2, exp: 0, expToNext: 100, stamina: 50 },
  { gain: 303, level: 4, exp: 1, expToNext: 125, stamina: 50 },
])("$gain experience leads to level $level", ({ gain, stamina, ...account }) => {
  // Stays empty: a rise of the account must not be heard as one in battle.
  const battleLevels: number[] = [];
  const hear = (level: number) => void battleLevels.push(level);
  eventBus.on("player:levelUp", hear);
  staminaSystem.setState({ current: 7 });
  gainExperience(gain);
  eventBus.off("player:levelUp", hear);
  expect(gameManager.playerData).toMatchObject({ ...account, stamina });
  expect(battleLevels).toEqual([]);
});

test("a record that asks for nothing doesn't rise for ever", () => {
  // Paying 0 would never end the loop, so the lowest price applies, and 5 is below it.
  gameManager.updatePlayerData({ expToNext: 0 });
  gainExperience(5);
  expect(gameManager.playerData).toMatchObject({ level: 1, exp: 5 });
});
