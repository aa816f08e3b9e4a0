/*
 * Holds the treasury's goods as plain data. Each table maps an id to an offer, and one helper
 * turns the rows into items that carry their id and category. The types tie every row to the rest
 * of the game, so an unknown item, egg quality, icon or dictionary name doesn't compile. Prices
 * and limits are only stated here; whoever sells the goods has to apply them.
 */
import type { UiKey } from "../../core/locale";
import type { Currency } from "../../items/inventory-system";
import type { ConsumableId, MaterialId } from "../../items/material-catalogue";
import type { EggQuality } from "../../pets/egg-rolls";
import type { IconKey } from "../../ui/icons/icon-catalogue";
import type { MaterialRarity } from "../chests/chest-catalogue";

/** The pages of the treasury. */
export type ShopPage = "limited" | "material" | "pet";
/** Stamina has no page of its own: it stands among the day's offers. */
type ShopCategory = ShopPage | "stamina";

/**
 * No tag tells the kinds apart, only the key that is present, so a new kind needs a key of its
 * own. Essence and stamina carry their amount in that key instead of a quantity.
 */
export type ShopGoods =
  | { readonly itemId: MaterialId | ConsumableId; readonly quantity: number }
  /** Each of them is drawn by itself. */
  | { readonly rarity: MaterialRarity; readonly quantity: number }
  | { readonly egg: EggQuality; readonly quantity: number }
  | { readonly petEssence: number }
  | { readonly stamina: number };

/**
 * Cuts the ending off a description's key: "shop.basicMatPackDesc" gives "shop.basicMatPack". A
 * key without that ending gives never and drops out of the union.
 */
type WordsOf<Key> = Key extends `${infer Name}Desc` ? Name : never;

interface Offer {
  /** Its name in the dictionary; the description's ends in "Desc". */
  readonly words: WordsOf<Extract<UiKey, `shop.${string}Desc`>>;
  readonly icon: IconKey;
  /**
   * One purchase brings all of these for the one price.
   */
  readonly goods: readonly ShopGoods[];
  readonly price: number;
  /** Spirit stones, unless it says otherwise. */
  readonly currency?: Exclude<Currency, "fragments">;
  /** What it cost before; shown struck through. */
  readonly originalPrice?: number;
  /** How often it can be bought: a day, a week, ever. */
  readonly dailyLimit?: number;
  readonly weeklyLimit?: number;
  readonly totalLimit?: number;
  readonly tag?: "shop.tagRecommend" | "shop.tagSuperValue";
}

export interface ShopItemConfig extends Offer {
  readonly id: string;
  readonly category: ShopCategory;
}

/**
 * The items keep the order in which the rows are written. An id made only of digits would break
 * that, since JavaScript lists such keys first.
 */
const offers = (category: ShopCategory, rows: Readonly<Record<string, Offer>>): readonly ShopItemConfig[] =>
  Object.entries(rows).map(([id, row]) => ({ id, category, ...row }));

export const SHOP_LIMITED_ITEMS = offers("limited", {
  limited_daily_mat: {
    words: "shop.limitedDailyMat",
    icon: "gem_purple",
    goods: [
      { itemId: "geng_jing", quantity: 10 },
      { itemId: "refine_stone", quantity: 5 },
    ],
    price: 800,
    originalPrice: 1000,
    dailyLimit: 1,
    tag: "shop.tagSuperValue",
  },
  limited_daily_pet: {
    words: "shop.limitedDailyPet",
    icon: "paw",
    goods: [{ itemId: "pet_food_small", quantity: 20 }, { petEssence: 10 }],
    price: 600,
    originalPrice: 800,
    dailyLimit: 1,
    tag: "shop.tagSuperValue",
  },
});

/**
 * The larger pack is the cheaper one by the piece: 20 geng_jing for 6000 are 300 each, while 5 for
 * 2000 are 400 each. Its original price of 8000 is four small packs.
 */
export const SHOP_MATERIAL_ITEMS = offers("material", {
  mat_basic_pack: {
    words: "shop.basicMatPack",
    icon: "cotton",
    goods: [{ rarity: "white", quantity: 5 }],
    price: 500,
    dailyLimit: 5,
  },
  mat_advanced_pack: {
    words: "shop.advancedMatPack",
    icon: "ghost_crystal",
    goods: [{ rarity: "green", quantity: 3 }],
    price: 1200,
    dailyLimit: 3,
  },
  geng_jing_5: {
    words: "shop.gengJing5",
    icon: "gem_purple",
    goods: [{ itemId: "geng_jing", quantity: 5 }],
    price: 2000,
    dailyLimit: 3,
  },
  geng_jing_20: {
    words: "shop.gengJing20",
    icon: "gem_purple",
    goods: [{ itemId: "geng_jing", quantity: 20 }],
    price: 6000,
    originalPrice: 8000,
    dailyLimit: 1,
    tag: "shop.tagRecommend",
  },
});

/**
 * An offer's id and the itemId in its goods are separate, even where they're spelled alike: buying
 * the offer pet_food_small once brings 10 of the item pet_food_small.
 */
export const SHOP_PET_ITEMS = offers("pet", {
  pet_egg_normal: {
    words: "shop.normalPetEgg",
    icon: "egg",
    goods: [{ egg: "common", quantity: 1 }],
    price: 1000,
    dailyLimit: 3,
  },
  pet_egg_rare: {
    words: "shop.rarePetEgg",
    icon: "egg",
    goods: [{ egg: "rare", quantity: 1 }],
    price: 3500,
    dailyLimit: 2,
    tag: "shop.tagRecommend",
  },
  pet_egg_legend: {
    words: "shop.legendPetEgg",
    icon: "egg",
    goods: [{ egg: "legendary", quantity: 1 }],
    price: 10_000,
    dailyLimit: 1,
  },
  pet_food_small: {
    words: "shop.smallPetFood",
    icon: "herb",
    goods: [{ itemId: "pet_food_small", quantity: 10 }],
    price: 200,
    dailyLimit: 5,
  },
  pet_food_large: {
    words: "shop.largePetFood",
    icon: "herb",
    goods: [{ itemId: "pet_food_large", quantity: 5 }],
    price: 500,
    dailyLimit: 3,
  },
});
