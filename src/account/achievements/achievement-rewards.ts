/*
 * Pays out completed achievements and sets the portrait's frame. A claim passes one check, is
 * marked, puts the reward into the bag or the player data, and is then announced on the bus. The
 * achievement system holds the mark, so a second claim of the same achievement is turned away
 * there.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem } from "../../items/inventory-system";
import type { AchievementDefinition, AchievementReward } from "./achievement-catalogue";
import { AchievementEvents, achievementSystem } from "./achievement-system";

const log = GameLogger.create("AchievementPanel");

/** Marks an achievement and hands out its reward. False when there's nothing to be had. */
export function claimReward(achievement: AchievementDefinition): boolean {
  const { id, reward } = achievement;
  // Covers both cases, too little progress and a reward that was already taken, and nothing has
  // changed yet when it returns.
  if (!achievementSystem.isClaimable(achievement)) {
    log.warn(`成就未達成或已領取: ${id}`);
    return false;
  }
  // The mark and the reward belong together, so both happen inside one call to the save system.
  saveSystem.together(() => {
    achievementSystem.setClaimed(id);
    grantReward(reward);
  });
  // Sent after the grant, so listeners already find the mark and the reward in place.
  eventBus.emit(AchievementEvents.REWARD_CLAIMED, { achievementId: id, reward });
  return true;
}

/**
 * Sends each type to the store that owns it. For recipes and frames the amount is ignored. A new
 * frame is also put on at once; one that is already owned changes nothing, not even the frame
 * being worn.
 */
function grantReward(reward: AchievementReward): void {
  const { type, amount } = reward;
  const { gongde, unlockedFrames } = gameManager.playerData;
  if (type === "lingshi") inventorySystem.addSpiritStones(amount);
  else if (type === "yuanbao") inventorySystem.addYuanbao(amount);
  else if (type === "gongde") gameManager.updatePlayerData({ gongde: gongde + amount });
  else if (type === "item") inventorySystem.addItem(reward.itemId, amount);
  else if (type === "recipe") inventorySystem.giveRecipe(reward.recipeId);
  else if (type === "frame" && !unlockedFrames.includes(reward.frameId))
    gameManager.updatePlayerData({
      unlockedFrames: [...unlockedFrames, reward.frameId],
      equippedFrame: reward.frameId,
    });
}

/** Puts an earned frame around the player's portrait, or takes it off. */
export function wearFrame(frameId: string | null): void {
  gameManager.updatePlayerData({ equippedFrame: frameId });
  saveSystem.save();
}
