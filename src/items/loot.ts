/** What the field asks of the item catalogues when something drops. */
import type { DropRarity } from "../battle/drops/drop-tables";
import { entryOf } from "../core/entry-of";
import { pick } from "../core/random";
import { inventorySystem } from "./inventory-system";
import { ALL_RECIPES } from "./item-registry";
import type { ItemQuality } from "./item-types";
import { MATERIAL_ITEMS } from "./material-catalogue";

const RARITIES: Readonly<Record<ItemQuality, DropRarity>> = {
  gray: "common",
  green: "rare",
  blue: "epic",
  purple: "legendary",
  orange: "legendary",
};

/** What can turn up at each rarity. */
const MATERIAL_QUALITIES: Readonly<Record<DropRarity, readonly ItemQuality[]>> = {
  common: ["gray"],
  rare: ["gray", "green"],
  epic: ["green", "blue"],
  legendary: ["purple", "orange"],
};

const RECIPE_QUALITIES: Readonly<Record<"epic" | "legendary", readonly ItemQuality[]>> = {
  epic: ["green", "blue"],
  legendary: ["purple", "orange"],
};

export function materialRarity(materialId: string): DropRarity {
  const material = entryOf(MATERIAL_ITEMS, materialId);
  return material ? RARITIES[material.quality] : "common";
}

/** Any material of a rarity, or of all when none is given. */
export function randomMaterial(rarity?: DropRarity): string | undefined {
  const materials = Object.values(MATERIAL_ITEMS).filter(
    ({ quality }) => !rarity || MATERIAL_QUALITIES[rarity].includes(quality),
  );
  return materials.length > 0 ? pick(materials).id : undefined;
}

/** A recipe that only drops teach and that the player lacks. */
export function randomDropRecipe(rarity: "epic" | "legendary"): string | undefined {
  const recipes = ALL_RECIPES.filter(
    ({ id, unlockType, quality }) =>
      unlockType === "drop" &&
      RECIPE_QUALITIES[rarity].includes(quality) &&
      !inventorySystem.isRecipeUnlocked(id),
  );
  return recipes.length > 0 ? pick(recipes).id : undefined;
}
