import { gameManager } from "../core/state/game-manager";
import { keptRecords } from "../core/storage/kept-records";
import { memoryStore, setStore, storage } from "../core/storage/storage";

/**
 * Leaves nothing of the player. The device goes first, whole: services that took back their records one by one could
 * be stopped halfway by a device that refuses, and leave half a player.
 */
export function eraseAccount(): void {
  storage.clear();
  // Whatever this page still writes before it goes reaches nobody, and what it still knows is a new player's.
  setStore(memoryStore());
  gameManager.resetGame();
  keptRecords.readAll();
}
