/** The two choices of a visit: what to wear, and what to make. */
import { REALM_IDS } from "../core/config";
import { getDataText } from "../core/locale";
import { craftCost, craftingSystem } from "./crafting-system";
import { EQUIPMENT_ITEMS } from "./equipment-catalogue";
import { inventorySystem } from "./inventory-system";
import { findEquipment } from "./item-registry";
import { EQUIPMENT_SLOTS, type EquipmentSlot, ItemQuality } from "./item-types";
import { type Comparison, comparePieces, type WearablePiece } from "./piece-comparison";
import type { RecipeItem } from "./recipe-catalogue";

/** A copy in the bag, worn or not. */
export interface OwnedPiece extends WearablePiece {
  readonly inventoryId: string;
}

const QUALITIES = Object.values(ItemQuality);
const SLOT_ORDER: readonly EquipmentSlot[] = ["weapon", "armor", "hat", "shoes", "accessory1", "accessory2"];

/** By the first key that tells two apart; the lower one stands first. */
const byKeys =
  <Entry>(...keys: readonly ((entry: Entry) => number)[]) =>
  (a: Entry, b: Entry): number =>
    keys.reduce((order, keyOf) => order || keyOf(a) - keyOf(b), 0);

const slotRank = (slot: EquipmentSlot) => SLOT_ORDER.indexOf(slot);
const finestFirst = (quality: ItemQuality) => -QUALITIES.indexOf(quality);

function findOwned(inventoryId: string): OwnedPiece | undefined {
  const entry = inventorySystem.getEntry(inventoryId);
  const piece = entry && findEquipment(entry.itemId);
  return piece && { inventoryId, piece, copy: entry.equipmentData };
}

export const wornPiece = (slot: EquipmentSlot): OwnedPiece | undefined =>
  findOwned(inventorySystem.getEquippedItem(slot) ?? "");

/** Every copy of every piece: by slot, the finest first, then by name and level. */
export function ownedPieces(): OwnedPiece[] {
  const name = ({ piece }: OwnedPiece) => getDataText("equipment", piece.id, "name");
  const order = byKeys<OwnedPiece>(
    ({ piece }) => slotRank(piece.slot),
    ({ piece }) => finestFirst(piece.quality),
  );
  return inventorySystem
    .getAllItemsWithIds()
    .flatMap(({ inventoryId }) => findOwned(inventoryId) ?? [])
    .sort(
      (a, b) =>
        order(a, b) ||
        name(a).localeCompare(name(b)) ||
        (b.copy?.enhanceLevel ?? 0) - (a.copy?.enhanceLevel ?? 0),
    );
}

export interface Candidate extends OwnedPiece {
  readonly comparison: Comparison;
}

/** What could be worn instead. Another copy of the worn piece is only worth a look when it is better. */
export function candidatesFor(
  slot: EquipmentSlot,
  pieces: readonly OwnedPiece[] = ownedPieces(),
): Candidate[] {
  const worn = wornPiece(slot);
  return pieces
    .filter(({ piece, inventoryId }) => piece.slot === slot && inventoryId !== worn?.inventoryId)
    .map((owned) => ({ ...owned, comparison: comparePieces(owned, worn) }))
    .filter(({ piece, comparison }) => piece !== worn?.piece || comparison.verdict === "better");
}

/** How many things are short: 0 can be made now. */
function shortages(recipe: RecipeItem): number {
  const { items, spiritStones } = craftCost(recipe);
  const short = Object.entries(items).filter(([id, need]) => inventorySystem.getItemCount(id) < need);
  return short.length + (inventorySystem.spiritStones < spiritStones ? 1 : 0);
}

/** What can be made now stands first, then what one thing is missing for; among equals the finest. */
export function recipesToMake(): RecipeItem[] {
  const result = (recipe: RecipeItem) => EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  const readiness = new Map(
    craftingSystem.getOwnedRecipes().map((recipe) => [recipe, Math.min(2, shortages(recipe))]),
  );
  return [...readiness.keys()].sort(
    byKeys(
      (recipe) => readiness.get(recipe) ?? 2,
      (recipe) => finestFirst(result(recipe).quality),
      (recipe) => REALM_IDS.indexOf(recipe.unlockRealm ?? result(recipe).realm),
      (recipe) => slotRank(result(recipe).slot),
    ),
  );
}

/** Whether a recipe's piece, without any luck, beats what is worn. */
export const compareResult = ({ resultEquipmentId }: RecipeItem): Comparison => {
  const piece = EQUIPMENT_ITEMS[resultEquipmentId];
  return comparePieces({ piece }, wornPiece(piece.slot));
};

export function isBetterPieceOwned(): boolean {
  const pieces = ownedPieces();
  return EQUIPMENT_SLOTS.some((slot) =>
    candidatesFor(slot, pieces).some(({ comparison }) => comparison.verdict === "better"),
  );
}

export const isBetterPieceCraftable = (): boolean =>
  craftingSystem
    .getOwnedRecipes()
    .some((recipe) => shortages(recipe) === 0 && compareResult(recipe).verdict === "better");
