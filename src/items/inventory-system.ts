/** Sums over the worn pieces. A missing key counts as 0. */
export type EquipmentBonusTotals = Readonly<Record<string, number>>;

export class InventorySystem {
  calculateEquipmentBonuses(): EquipmentBonusTotals {
    return {};
  }
  addItem(_itemId: string, _quantity = 1, _equipment?: unknown): boolean {
    return false;
  }
  addSpiritStones(_amount: number): void {}
  addFragments(_amount: number): void {}
  isRecipeUnlocked(_recipeId: string): boolean {
    return false;
  }
  /** False for a recipe that doesn't exist, or is known already. */
  unlockRecipe(_recipeId: string): boolean {
    return false;
  }
}

export const inventorySystem = new InventorySystem();
