import type { RealmId } from "../core/config";
import type { ItemQuality } from "./item-types";
import type { ConsumableId, MaterialId } from "./material-catalogue";

/** What the bag and the purse lose together. Items are counted in the order in which they stand. */
export interface Price {
  readonly items: Readonly<Partial<Record<MaterialId | ConsumableId, number>>>;
  readonly spiritStones: number;
}

const metal = (geng_jing: number, spiritStones: number): Price => ({ items: { geng_jing }, spiritStones });
const refineStones = (refine_stone: number, spiritStones: number): Price => ({
  items: { refine_stone },
  spiritStones,
});

/** One attempt, whether it succeeds or not. */
export const ENHANCE_COSTS: Readonly<Record<ItemQuality, Price>> = {
  gray: metal(1, 50),
  green: metal(2, 100),
  blue: metal(3, 200),
  purple: metal(5, 400),
  orange: metal(8, 800),
};

/** Common pieces can't be refined. */
export const REFINE_COSTS: Readonly<Record<Exclude<ItemQuality, "gray">, Price>> = {
  green: refineStones(1, 50),
  blue: refineStones(2, 100),
  purple: refineStones(3, 150),
  orange: refineStones(5, 300),
};

/** In yuanbao, for each stat that a refined piece is to keep. */
export const REFINE_LOCK_COST = 10;

/** What is left of a piece that is taken apart. */
export const DECOMPOSE_YIELDS: Readonly<Record<ItemQuality, { spiritStones: number; fragments: number }>> = {
  gray: { spiritStones: 10, fragments: 1 },
  green: { spiritStones: 30, fragments: 3 },
  blue: { spiritStones: 60, fragments: 5 },
  purple: { spiritStones: 100, fragments: 8 },
  orange: { spiritStones: 200, fragments: 15 },
};
/** In spirit stones, for each level that the piece had reached. */
export const DECOMPOSE_LEVEL_YIELD = 2.5;

const SAFE = [100, 100, 100, 100, 100] as const;
const EARLY = [...SAFE, 90, 85, 80, 70, 60, 55, 50] as const;

/** In percent, by the realm of the piece and the level that it would reach: +1 stands first. */
export const ENHANCE_SUCCESS_RATES: Readonly<Record<RealmId, readonly number[]>> = {
  fanren: EARLY,
  lianqi: EARLY,
  zhuji: EARLY,
  jiedan: [...SAFE, 90, 85, 80, 70, 65, 60, 55],
  yuanying: [...SAFE, 85, 80, 75, 65, 60, 55, 50],
  huashen: [...SAFE, 80, 75, 70, 65, 60, 55, 50],
};
