import { gameState } from "../core/state/game-state";
import { inventorySystem } from "./inventory-system";
import { nameOfItem } from "./item-names";
import { findItem } from "./item-registry";

/** Found in a battle: goes into the bag and on the battle's list. Tells how many: a full stack refuses the rest. */
export function gainItem(id: string, count: number): number {
  const before = inventorySystem.getItemCount(id);
  if (!inventorySystem.addItem(id, count)) return 0;
  const gained = findItem(id)?.stackable ? inventorySystem.getItemCount(id) - before : 1;
  for (let i = 0; i < gained; i++) {
    gameState.recordMaterialGained(nameOfItem(id));
    gameState.recordItemPickup();
  }
  return gained;
}
