/** The choices of a visit: what to wear, what to make, and what to enhance. */
import { REALM_IDS } from "../core/config";
import { getDataText } from "../core/locale";
import { craftCost, craftingSystem } from "./crafting-system";
import { EQUIPMENT_ITEMS } from "./equipment-catalogue";
import { inventorySystem } from "./inventory-system";
import { findEquipment } from "./item-registry";
import { type EquipmentSlot, ItemQuality } from "./item-types";
import type { MaterialId } from "./material-catalogue";
import { realmsWith } from "./material-drops";
import { judge, type WearablePiece } from "./piece-comparison";
import type { RecipeItemConfig } from "./recipe-catalogue";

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

/** What could be worn instead. Another copy of the worn piece is only worth a look when it is, or can be, better. */
export function candidatesFor(
  slot: EquipmentSlot,
  pieces: readonly OwnedPiece[] = ownedPieces(),
): OwnedPiece[] {
  const worn = wornPiece(slot);
  return pieces
    .filter(({ piece, inventoryId }) => piece.slot === slot && inventoryId !== worn?.inventoryId)
    .filter((owned) => owned.piece !== worn?.piece || judge(owned, worn));
}

/** How many things are short: 0 can be made now. */
function shortages(recipe: RecipeItemConfig): number {
  const { items, spiritStones } = craftCost(recipe);
  const short = Object.entries(items).filter(([id, need]) => inventorySystem.getItemCount(id) < need);
  return short.length + (inventorySystem.spiritStones < spiritStones ? 1 : 0);
}

const isResultOwned = ({ resultEquipmentId }: RecipeItemConfig): boolean =>
  inventorySystem.getAllItems().some(({ itemId }) => itemId === resultEquipmentId);

/** Whether a recipe's piece, without any luck, beats what is worn. */
const judgeResult = ({ resultEquipmentId }: RecipeItemConfig) => {
  const piece = EQUIPMENT_ITEMS[resultEquipmentId];
  return judge({ piece }, wornPiece(piece.slot));
};

export const isBetterPieceOwned = (): boolean =>
  ownedPieces().some((owned) => judge(owned, wornPiece(owned.piece.slot)) === "better");

const canBeFound = ({ materials }: RecipeItemConfig): boolean =>
  (Object.entries(materials) as [MaterialId, number][]).every(
    ([id, need]) => realmsWith(id).length > 0 || inventorySystem.hasItem(id, need),
  );

/** What would help: at once, or, where the player has none of its kind, once it's enhanced. */
export function recipesWorthMaking(): RecipeItemConfig[] {
  return craftingSystem.getOwnedRecipes().filter((recipe) => {
    if (!canBeFound(recipe)) return false;
    const verdict = judgeResult(recipe);
    return verdict === "better" || (verdict === "promising" && !isResultOwned(recipe));
  });
}

/** What can be made now stands first, then what one thing is missing for; among equals the finest. */
export function recipesToMake(): RecipeItemConfig[] {
  const result = (recipe: RecipeItemConfig) => EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  return craftingSystem.getOwnedRecipes().sort(
    byKeys(
      (recipe) => Math.min(2, shortages(recipe)),
      (recipe) => finestFirst(result(recipe).quality),
      (recipe) => REALM_IDS.indexOf(recipe.unlockRealm ?? result(recipe).realm),
      (recipe) => slotRank(result(recipe).slot),
    ),
  );
}

export const isPieceWorthMaking = (): boolean =>
  recipesWorthMaking().some((recipe) => shortages(recipe) === 0);

/** What is worn, or could take its place, and can have its metal now. */
export const piecesWorthEnhancing = (): OwnedPiece[] =>
  ownedPieces().filter((owned) => {
    const worn = wornPiece(owned.piece.slot);
    const isWorth = owned.inventoryId === worn?.inventoryId || judge(owned, worn);
    return isWorth && craftingSystem.canEnhance(owned.inventoryId).success;
  });
