/**
 * The game-wide services. Importing this module creates each of them once, and joins those that a lower one needs
 * from above: what an import has to read again, what is forgotten with the account, what the game state asks for.
 */

import { achievementSystem } from "./account/achievements/achievement-system";
import { AchievementTracker } from "./account/achievements/achievement-tracker";
import { chestSystem } from "./account/chests/chest-system";
import { spiritRoot } from "./account/spirit-root";
import { staminaSystem } from "./account/stamina-system";
import { supporterSystem } from "./account/supporter-system";
import { tutorialSystem } from "./account/tutorial/tutorial-system";
import { eventBus } from "./core/bus/event-bus";
import { GameEvents } from "./core/bus/game-events";
import { saveSystem } from "./core/save/save-system";
import { gameManager, RESET_ORDER } from "./core/state/game-manager";
import { gameState } from "./core/state/game-state";
import { lastWishSystem } from "./immortals/last-wish-system";
import { inventorySystem } from "./items/inventory-system";
import { petManager } from "./pets/pet-manager";
import { adSystem } from "./platform/ads/ad-system";
import { analytics } from "./platform/analytics";

// What other rooms give the game state.
gameState.register({
  realmAdvance: (step) => analytics.realmAdvance(step),
  survivalBonus: () => spiritRoot.getTalentBonus("survival"),
  chests: chestSystem,
  achievements: achievementSystem,
});
chestSystem.register({ save: () => saveSystem.save() });

// Who hands out what an immortal's wish brings.
lastWishSystem.register({
  addTitle: (title) => supporterSystem.addTitle(title),
  unlockRecipe: (id) => inventorySystem.unlockRecipe(id),
});

// Who reads its storage keys again after an import, and who follows each load.
saveSystem.registerReload("AdSystem", () => adSystem.loadUsage());
saveSystem.registerReload("InventorySystem", () => inventorySystem.loadFromStorage());
saveSystem.registerReload("LastWishSystem", () => lastWishSystem.loadStats());
saveSystem.registerReload("SupporterSystem", () => supporterSystem.loadFromStorage());
saveSystem.registerReload("TutorialSystem", () => tutorialSystem.loadFromStorage());
saveSystem.registerCatchUp(() => staminaSystem.loadFromGameManager());
// A save carries the stored record, and the page may go right after it.
eventBus.on(GameEvents.SAVE_START, () => lastWishSystem.flushHitStreakSave());

// Who forgets its record with the account.
gameManager.registerReset(RESET_ORDER.GAME_STATE, () => gameState.resetAll());
gameManager.registerReset(RESET_ORDER.INVENTORY, () => {
  inventorySystem.reset();
  inventorySystem.ensureBaseRecipesUnlocked();
});
gameManager.registerReset(RESET_ORDER.CHESTS, () => chestSystem.reset());
gameManager.registerReset(RESET_ORDER.LAST_WISHES, () => lastWishSystem.resetAllProgress());
gameManager.registerReset(RESET_ORDER.ACHIEVEMENTS, () => achievementSystem.resetAllProgress());

export { audioSystem } from "./core/audio/audio-system";
export { performanceManager } from "./core/performance/performance-manager";
export { performanceMonitor } from "./core/performance/performance-monitor";
export { sceneManager } from "./core/screen/scene-manager";
export { hapticService } from "./platform/haptic-service";
export { adSystem, analytics, eventBus, gameManager, gameState, saveSystem };

/** From the first loaded save on, what happens in the game counts for the achievements. */
export function trackAchievements(): AchievementTracker {
  return new AchievementTracker({
    bus: eventBus,
    gameState,
    achievements: achievementSystem,
    inventory: inventorySystem,
    pets: petManager,
  });
}
