/** The stored form of what the player owns. Saves and save codes carry this text as it is. */
import * as v from "valibot";
import type { WornStat } from "../combat/stats";
import {
  between,
  isRecord,
  onlyDefined,
  plainRecord,
  storedCount,
  storedField,
  storedFlag,
  storedList,
  storedText,
  storedTexts,
  wholeBetween,
} from "../core/storage/stored-values";
import { findEquipment, findItem } from "./item-registry";
import { EQUIPMENT_SLOTS, type EquipmentSlot, type StatBonus } from "./item-types";

/** What makes one copy of a piece different from another. */
export interface EquipmentInstanceData {
  bonusStats: StatBonus[];
  enhanceLevel: number;
  /** Can't be taken apart. */
  locked: boolean;
}

export interface InventoryEntry {
  itemId: string;
  quantity: number;
  equipmentData?: EquipmentInstanceData;
}

/** An inventory id each. */
export type WornPieces = Record<EquipmentSlot, string | null>;

/** Ten times what the bag has room for; more is nonsense, and would be written anew with each pickup. */
const MOST_ENTRIES = 1000;

const StoredBonus = v.object({
  // Any name is kept: a later version may know more stats.
  stat: v.custom<WornStat>((stat) => typeof stat === "string"),
  // The best rolls are worth 40.
  value: between(0, 100),
  isPercent: v.boolean(),
});

const StoredEntry = v.looseObject({
  itemId: storedText,
  quantity: storedField(wholeBetween(1, 999_999_999)),
  equipmentData: storedField(
    v.looseObject({ bonusStats: storedList(StoredBonus), enhanceLevel: storedCount, locked: storedFlag }),
  ),
});

const InventorySaveRecord = v.object({
  inventory: storedList(v.unknown()),
  equipped: storedField(plainRecord),
  spiritStones: storedCount,
  yuanbao: storedCount,
  fragments: storedCount,
  unlockedRecipes: storedTexts,
  experiencedBoonRecipes: storedTexts,
});

/** A copy's name begins with its item's: "hat_yinqi_cloth_1767607200000_k3x9". */
const itemNamedIn = (inventoryId: string): string | undefined =>
  [inventoryId, inventoryId.replace(/_\d+_\w*$/, "")].find((id) => findItem(id));

/** A damaged field costs what it held. None when nothing says any more which item it was. */
function mendEntry(pair: unknown): [inventoryId: string, entry: InventoryEntry] | undefined {
  const [id, stored] = Array.isArray(pair) ? pair : [];
  if (typeof id !== "string" || !isRecord(stored)) return undefined;
  const { itemId = itemNamedIn(id), quantity = 1, equipmentData, ...rest } = v.parse(StoredEntry, stored);
  if (itemId === undefined) return undefined;
  if (!equipmentData) return [id, { ...rest, itemId, quantity }];
  const { bonusStats = [], enhanceLevel = 0, locked = false } = equipmentData;
  const highest = findEquipment(itemId)?.maxEnhanceLevel ?? enhanceLevel;
  const copy = { ...equipmentData, bonusStats, enhanceLevel: Math.min(enhanceLevel, highest), locked };
  return [id, { ...rest, itemId, quantity, equipmentData: copy }];
}

export const emptySlots = (): WornPieces =>
  Object.fromEntries(EQUIPMENT_SLOTS.map((slot) => [slot, null])) as WornPieces;

/** Whatever can be read of a stored record, and the entries that can't. Throws when it's no record at all. */
export function parseInventory(text: string) {
  const { inventory, equipped, ...stored } = onlyDefined(v.parse(InventorySaveRecord, JSON.parse(text)));
  const entries = inventory?.slice(0, MOST_ENTRIES).map((pair) => ({ pair, mended: mendEntry(pair) }));
  const worn = emptySlots();
  for (const slot of EQUIPMENT_SLOTS) {
    const id = equipped?.[slot];
    if (typeof id === "string") worn[slot] = id;
  }
  return {
    ...stored,
    inventory: entries?.flatMap(({ mended }) => (mended ? [mended] : [])),
    equipped: equipped && worn,
    lost: entries?.filter(({ mended }) => !mended).map(({ pair }) => pair) ?? [],
  };
}
