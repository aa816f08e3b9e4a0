import type { WornStat } from "../combat/stats";
import type { IconKey } from "../ui/icons/icon-catalogue";

/** What items are made of. Names and descriptions stand in the dictionaries, under the item's id. */

export const ItemType = {
  MATERIAL: "material",
  FRAGMENT: "fragment",
  RECIPE: "recipe",
  EQUIPMENT: "equipment",
  CONSUMABLE: "consumable",
  CURRENCY: "currency",
} as const;
export type ItemType = (typeof ItemType)[keyof typeof ItemType];

/** From common to finest. */
export const ItemQuality = {
  GRAY: "gray",
  GREEN: "green",
  BLUE: "blue",
  PURPLE: "purple",
  ORANGE: "orange",
} as const;
export type ItemQuality = (typeof ItemQuality)[keyof typeof ItemQuality];

export const ITEM_QUALITY_COLORS: Readonly<Record<ItemQuality, number>> = {
  gray: 0xb0b0b0,
  green: 0x4caf50,
  blue: 0x2196f3,
  purple: 0x9c27b0,
  orange: 0xff9800,
};

/** In the order in which the worn pieces are walked. */
export const EQUIPMENT_SLOTS = ["armor", "hat", "shoes", "weapon", "accessory1", "accessory2"] as const;
export type EquipmentSlot = (typeof EQUIPMENT_SLOTS)[number];

/** How a recipe becomes known. */
export type RecipeUnlockType = "realm" | "drop" | "achievement";

export interface StatBonus {
  stat: WornStat;
  value: number;
  /** Sums under the stat's name with "_percent" appended. */
  isPercent: boolean;
}

export const flat = (stat: WornStat, value: number): StatBonus => ({ stat, value, isPercent: false });
export const percent = (stat: WornStat, value: number): StatBonus => ({ stat, value, isPercent: true });

export interface ItemConfig {
  readonly id: string;
  readonly type: ItemType;
  readonly quality: ItemQuality;
  readonly icon: IconKey;
  readonly stackable: boolean;
  readonly maxStack: number;
}
