/**
 * The game-wide services. Importing this module creates each of them once, and joins those that a lower one needs
 * from above: what an import has to read again, what is forgotten with the account, what the game state asks for.
 */
import { eventBus } from "./core/event-bus";
import { GameEvents } from "./core/game-events";
import { gameManager, RESET_ORDER } from "./core/game-manager";
import { gameState } from "./core/game-state";
import { saveSystem } from "./core/save/save-system";
import { lastWishSystem } from "./immortals/last-wish-system";
import { inventorySystem } from "./items/inventory-system";
import { supporterSystem } from "./lobby/supporter-system";
import { adSystem } from "./platform/ads/ad-system";
import { analytics } from "./platform/analytics";

// What other rooms give the game state: talents, chests, achievements.
gameState.register({ realmAdvance: (step) => analytics.realmAdvance(step) });

// Who hands out what an immortal's wish brings.
lastWishSystem.register({
  addTitle: (title) => supporterSystem.addTitle(title),
  unlockRecipe: (id) => inventorySystem.unlockRecipe(id),
});

// Who reads its storage keys again after an import, and who follows each load.
saveSystem.registerReload("AdSystem", () => adSystem.loadUsage());
saveSystem.registerReload("InventorySystem", () => inventorySystem.loadFromStorage());
saveSystem.registerReload("LastWishSystem", () => lastWishSystem.loadStats());
// A save carries the stored record, and the page may go right after it.
eventBus.on(GameEvents.SAVE_START, () => lastWishSystem.flushHitStreakSave());

// Who forgets its record with the account.
gameManager.registerReset(RESET_ORDER.GAME_STATE, () => gameState.resetAll());
gameManager.registerReset(RESET_ORDER.INVENTORY, () => {
  inventorySystem.reset();
  inventorySystem.ensureBaseRecipesUnlocked();
});
gameManager.registerReset(RESET_ORDER.LAST_WISHES, () => lastWishSystem.resetAllProgress());

export { audioSystem } from "./core/audio-system";
export { performanceManager } from "./core/performance-manager";
export { performanceMonitor } from "./core/performance-monitor";
export { sceneManager } from "./core/scene-manager";
export { hapticService } from "./platform/haptic-service";
export { adSystem, analytics, eventBus, gameManager, gameState, saveSystem };
