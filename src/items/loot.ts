import type { DropRarity } from "../battle/drops/drop-tables";

/** What the field asks of the item catalogues when something drops. */

export function materialRarity(_materialId: string): DropRarity {
  return "common";
}

/** Any material of a rarity, or of all when none is given. */
export function randomMaterial(_rarity?: DropRarity): string | undefined {
  return undefined;
}

/** A recipe that only drops teach and that the player lacks. */
export function randomDropRecipe(_rarity: "epic" | "legendary"): string | undefined {
  return undefined;
}
