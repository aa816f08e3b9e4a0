import type { RealmId } from "../core/config";
import { saveSystem } from "../core/save/save-system";
import { craftingSystem } from "./crafting-system";
import { inventorySystem } from "./inventory-system";
import type { RecipeItemConfig } from "./recipe-catalogue";

/** In spirit stones, whichever recipe it brings. */
export const RECIPE_PRICE = 300;

/** Buys a recipe that the player lacks, of this realm or one before it. None without the price, or when all are known. */
export function drawRecipe(realm: RealmId): RecipeItemConfig | undefined {
  const recipe = craftingSystem.rollRandomRecipe(realm);
  if (!recipe || inventorySystem.spiritStones < RECIPE_PRICE) return undefined;
  saveSystem.together(() => {
    inventorySystem.spendSpiritStones(RECIPE_PRICE);
    inventorySystem.giveRecipe(recipe.id);
  });
  return recipe;
}
