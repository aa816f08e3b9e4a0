/**
 * The game-wide services. Importing this module creates each of them once, and joins those that a lower one needs
 * from above: what an import has to read again, what is forgotten with the account, what the game state asks for.
 */
import { gameManager, RESET_ORDER } from "./core/game-manager";
import { gameState } from "./core/game-state";
import { saveSystem } from "./core/save/save-system";
import { adSystem } from "./platform/ads/ad-system";
import { analytics } from "./platform/analytics";

// What other rooms give the game state: talents, chests, achievements.
gameState.register({ realmAdvance: (step) => analytics.realmAdvance(step) });

// Who reads its storage keys again after an import, and who follows each load.
saveSystem.registerReload("AdSystem", () => adSystem.loadUsage());

// Who forgets its record with the account.
gameManager.registerReset(RESET_ORDER.GAME_STATE, () => gameState.resetAll());

export { audioSystem } from "./core/audio-system";
export { eventBus } from "./core/event-bus";
export { performanceManager } from "./core/performance-manager";
export { performanceMonitor } from "./core/performance-monitor";
export { sceneManager } from "./core/scene-manager";
export { hapticService } from "./platform/haptic-service";
export { adSystem, analytics, gameManager, gameState, saveSystem };
