/*
 * Joins the four catalogues into a single map, so that an id of unknown kind still leads to the
 * fields that all items share. The narrower lookups ask one catalogue alone and so return its own,
 * richer type.
 */
import { entryOf } from "../core/entry-of";
import { EQUIPMENT_ITEMS, type EquipmentId, type EquipmentItemConfig } from "./equipment-catalogue";
import type { ItemConfig } from "./item-types";
import { CONSUMABLE_ITEMS, type ConsumableId, MATERIAL_ITEMS, type MaterialId } from "./material-catalogue";
import { RECIPE_ITEMS, type RecipeId, type RecipeItemConfig } from "./recipe-catalogue";

export type ItemId = MaterialId | ConsumableId | EquipmentId | RecipeId;

/** Every item there is, in the order in which recipes unlock and are offered. */
const ITEMS: ReadonlyMap<string, ItemConfig> = new Map(
  [MATERIAL_ITEMS, CONSUMABLE_ITEMS, EQUIPMENT_ITEMS, RECIPE_ITEMS].flatMap((catalogue) =>
    Object.entries<ItemConfig>(catalogue),
  ),
);

export const ALL_RECIPES: readonly RecipeItemConfig[] = Object.values(RECIPE_ITEMS);

/**
 * Should two catalogues hold the same id, the later one wins here: materials come first, then
 * consumables, equipment and recipes.
 */
export const findItem = (id: string): ItemConfig | undefined => ITEMS.get(id);

export const findEquipment = (id: string): EquipmentItemConfig | undefined => entryOf(EQUIPMENT_ITEMS, id);

export const findRecipe = (id: string): RecipeItemConfig | undefined => entryOf(RECIPE_ITEMS, id);
