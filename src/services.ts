/**
 * The game-wide services. Importing this module creates each of them once, in this order; those that another
 * one needs from above register themselves there.
 */
export { eventBus } from "./core/event-bus";
export { gameManager } from "./core/game-manager";
export { gameState } from "./core/game-state";
