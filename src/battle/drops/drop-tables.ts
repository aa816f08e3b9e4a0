/** What enemies leave behind. Chances are in percent. */
import type { EnemyType } from "../enemies/enemy-catalogue";

/**
 * EFFECTS, DROP_COLORS, PIECES and MARKS are records over this type, so a new member won't compile
 * until each has an entry for it.
 */
export type DropType = "spirit_stone" | "material" | "equipment" | "skill_book" | "health_orb" | "spirit_orb";
export type DropRarity = "common" | "rare" | "epic" | "legendary";

interface TierDrop {
  readonly type: DropType;
  /**
   * Before bonuses: 30 with a bonus of 0.1 becomes 33.
   */
  readonly chance: number;
  readonly min: number;
  readonly max: number;
  readonly rarity?: DropRarity;
}

/**
 * Rows are rolled independently, also two of the same type: without bonuses a boss leaves both
 * epic and legendary equipment in 0.8 * 0.3 = 24% of cases.
 */
export const TIER_DROP_TABLES: Readonly<Record<EnemyType, readonly TierDrop[]>> = {
  normal: [
    { type: "spirit_stone", chance: 30, min: 1, max: 3 },
    { type: "health_orb", chance: 10, min: 5, max: 10 },
    { type: "spirit_orb", chance: 5, min: 5, max: 10 },
  ],
  elite: [
    { type: "spirit_stone", chance: 80, min: 10, max: 25 },
    { type: "health_orb", chance: 30, min: 15, max: 30 },
    { type: "spirit_orb", chance: 20, min: 15, max: 30 },
    { type: "equipment", chance: 15, min: 1, max: 2, rarity: "rare" },
  ],
  boss: [
    { type: "spirit_stone", chance: 100, min: 100, max: 200 },
    { type: "equipment", chance: 80, min: 2, max: 4, rarity: "epic" },
    { type: "equipment", chance: 30, min: 1, max: 2, rarity: "legendary" },
    { type: "skill_book", chance: 20, min: 1, max: 1, rarity: "rare" },
    { type: "health_orb", chance: 100, min: 50, max: 80 },
    { type: "spirit_orb", chance: 100, min: 50, max: 80 },
  ],
};

/**
 * Used for drops without a rarity, such as stones and orbs.
 */
export const DROP_COLORS: Readonly<Record<DropType, number>> = {
  spirit_stone: 0xffd700,
  material: 0x8b4513,
  equipment: 0x9400d3,
  skill_book: 0x00ced1,
  health_orb: 0xff4444,
  spirit_orb: 0x4fc3f7,
};

/**
 * Goes before the colour of the type: a rare skill book is drawn in 0x4caf50, not in its own
 * 0x00ced1.
 */
export const RARITY_COLORS: Readonly<Record<DropRarity, number>> = {
  common: 0xb0b0b0,
  rare: 0x4caf50,
  epic: 0x9c27b0,
  legendary: 0xffd700,
};
