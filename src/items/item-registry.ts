import { EQUIPMENT_ITEMS, type EquipmentItem } from "./equipment-catalogue";
import type { ItemConfig } from "./item-types";
import { CONSUMABLE_ITEMS, MATERIAL_ITEMS } from "./material-catalogue";
import { RECIPE_ITEMS, type RecipeItem } from "./recipe-catalogue";

/** Every item there is, in the order in which recipes unlock and are offered. */
const ITEMS: ReadonlyMap<string, ItemConfig> = new Map(
  [MATERIAL_ITEMS, CONSUMABLE_ITEMS, EQUIPMENT_ITEMS, RECIPE_ITEMS].flatMap((catalogue) =>
    Object.entries<ItemConfig>(catalogue),
  ),
);

export const ALL_RECIPES: readonly RecipeItem[] = Object.values(RECIPE_ITEMS);

export const findItem = (id: string): ItemConfig | undefined => ITEMS.get(id);

export const findEquipment = (id: string): EquipmentItem | undefined =>
  Object.hasOwn(EQUIPMENT_ITEMS, id) ? EQUIPMENT_ITEMS[id as keyof typeof EQUIPMENT_ITEMS] : undefined;

export const findRecipe = (id: string): RecipeItem | undefined =>
  Object.hasOwn(RECIPE_ITEMS, id) ? RECIPE_ITEMS[id as keyof typeof RECIPE_ITEMS] : undefined;
