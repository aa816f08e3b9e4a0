/**
 * The game-wide services. Importing this module creates each of them once, and joins those that a lower one needs
 * from above: what travels with a save, what is forgotten with the account, what the game state asks for.
 */
import { gameManager, RESET_ORDER } from "./core/game-manager";
import { gameState } from "./core/game-state";

gameManager.registerReset(RESET_ORDER.GAME_STATE, () => gameState.resetAll());

export { eventBus } from "./core/event-bus";
export { saveSystem } from "./core/save/save-system";
export { gameManager, gameState };
