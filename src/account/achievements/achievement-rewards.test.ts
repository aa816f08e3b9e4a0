/*
 * Checks that a claim pays out exactly once and that each kind of reward tried here lands where it
 * belongs. The tests set progress directly on the shared achievement system, without a tracker or
 * a battle, and then look into the bag and the player data.
 */
import { beforeEach, expect, test } from "vitest";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem } from "../../items/inventory-system";
import { type AchievementId, getAchievements } from "./achievement-catalogue";
import { claimReward } from "./achievement-rewards";
import { achievementSystem } from "./achievement-system";

/**
 * The assertion holds because the ids are the keys of the very table that is searched.
 */
const find = (wanted: AchievementId) => getAchievements().find(({ id }) => id === wanted)!;

// Both are shared by the whole module, so claims and stones of one test would spoil the sums of
// the next.
beforeEach(() => {
  achievementSystem.clear();
  inventorySystem.reset();
});

test("a reward is had once, and not before its time", () => {
  const battles = find("battle_10");
  // One short of the target of 10, so the claim has to fail without marking anything.
  achievementSystem.setProgress("battle_10", 9);
  expect(claimReward(battles)).toBe(false);
  achievementSystem.setProgress("battle_10", 10);
  expect([claimReward(battles), claimReward(battles)]).toEqual([true, false]);
  // One payment of 500: the second claim added nothing.
  expect(inventorySystem.spiritStones).toBe(500);
});

test("a recipe can be crafted at once, and a frame is owned", () => {
  achievementSystem.setProgress("boss_kill_10", 10);
  achievementSystem.setProgress("elite_kill_100", 100);
  claimReward(find("boss_kill_10"));
  claimReward(find("elite_kill_100"));
  expect(inventorySystem.isRecipeUnlocked("boss_weapon")).toBe(true);
  // Giving a recipe does two things: it unlocks the recipe and puts it into the bag.
  expect(inventorySystem.hasItem("boss_weapon")).toBe(true);
  expect(gameManager.playerData.unlockedFrames).toEqual(["elite_slayer"]);
});
