/** What must be so before anything is made or changed, and the answers when it isn't. */
import { type TextParams, translate, type UiKey } from "../core/locale";
import type { Price } from "./crafting-catalogue";
import type { EquipmentItemConfig } from "./equipment-catalogue";
import { type InventoryEntry, inventorySystem } from "./inventory-system";
import { nameOfItem } from "./item-names";
import { findEquipment } from "./item-registry";

interface Refusal {
  readonly success: false;
  /** For the player, in their language. */
  readonly reason: string;
}
export type Answer<Gain = object> = Refusal | ({ readonly success: true } & Gain);

export const refuse = (key: UiKey, params?: TextParams): Refusal => ({
  success: false,
  reason: translate(key, params),
});

/** Tells what is missing first, in the order of the price. */
export function findShortage(
  { items, spiritStones }: Price,
  itemShort: "equipment.reasonMaterialShort" | "equipment.reasonStoneShort",
): Refusal | undefined {
  for (const [id, need] of Object.entries(items)) {
    const have = inventorySystem.getItemCount(id);
    if (have < need) return refuse(itemShort, { name: nameOfItem(id), have, need });
  }
  const have = inventorySystem.spiritStones;
  return have < spiritStones
    ? refuse("equipment.reasonSpiritStoneShort", { have, need: spiritStones })
    : undefined;
}

export function pay({ items, spiritStones }: Price): void {
  for (const [id, quantity] of Object.entries(items)) inventorySystem.removeItem(id, quantity);
  inventorySystem.spendSpiritStones(spiritStones);
}

export interface Copy {
  readonly entry: InventoryEntry;
  readonly piece: EquipmentItemConfig;
}

/** One copy of the bag, by its inventory id, and what it is a copy of. */
export function findCopy(inventoryItemId: string): Answer<Copy> {
  const entry = inventorySystem.getEntry(inventoryItemId);
  if (!entry) return refuse("equipment.reasonEquipNotFound");
  const piece = findEquipment(entry.itemId);
  return piece ? { success: true, entry, piece } : refuse("equipment.reasonNotEquipment");
}
