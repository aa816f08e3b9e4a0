/** The stored form of what the player owns. Saves and save codes carry this text as it is. */
import * as v from "valibot";
import {
  onlyDefined,
  plainRecord,
  storedField,
  storedNumber,
  storedTexts,
} from "../core/storage/stored-values";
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

const StoredEquipment = v.looseObject({
  bonusStats: v.optional(
    v.array(v.object({ stat: v.string(), value: v.number(), isPercent: v.boolean() })),
    [],
  ),
  enhanceLevel: v.optional(v.number(), 0),
  locked: v.optional(v.boolean(), false),
});

const StoredEntry = v.looseObject({
  itemId: v.string(),
  quantity: v.number(),
  equipmentData: v.optional(StoredEquipment),
});

const StoredBag = storedField(
  v.pipe(
    v.array(v.unknown()),
    // A malformed entry is dropped; the others stay.
    v.transform((pairs) =>
      pairs.flatMap((pair) => {
        const result = v.safeParse(v.tuple([v.string(), StoredEntry]), pair);
        return result.success ? [result.output as [string, InventoryEntry]] : [];
      }),
    ),
  ),
);

const StoredInventory = v.object({
  inventory: StoredBag,
  equipped: storedField(plainRecord),
  spiritStones: storedNumber,
  yuanbao: storedNumber,
  fragments: storedNumber,
  unlockedRecipes: storedTexts,
  experiencedBoonRecipes: storedTexts,
});

export const emptySlots = (): WornPieces =>
  Object.fromEntries(EQUIPMENT_SLOTS.map((slot) => [slot, null])) as WornPieces;

/** Whatever can be read of a stored record; throws when it's no record at all. */
export function parseInventory(text: string) {
  const { equipped, ...stored } = onlyDefined(v.parse(StoredInventory, JSON.parse(text)));
  const worn = emptySlots();
  for (const slot of EQUIPMENT_SLOTS) {
    const id = equipped?.[slot];
    if (typeof id === "string") worn[slot] = id;
  }
  return { ...stored, equipped: equipped && worn };
}
