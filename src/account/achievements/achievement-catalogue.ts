/*
 * Holds the fixed table of achievements and turns it into the definitions that the claim, the
 * progress record and the tracker work with. Each row is a short tuple under its id; at load the
 * rows are unpacked once into full objects, in the order in which they are written. The ids are
 * derived from the keys of the table, so a new row at once widens the type that the other modules
 * check against. Nothing here changes during play: progress and claims are kept elsewhere, under
 * the same ids.
 */
import type { frames } from "../../i18n/zh_TW/data/frames";
import type { ItemId } from "../../items/item-registry";
import type { RecipeId } from "../../items/recipe-catalogue";
import type { IconKey } from "../../ui/icons/icon-catalogue";

/** The tab of the achievement panel. */
export type AchievementCategory = "battle" | "collect" | "growth" | "special";
/**
 * A label only: whether an achievement is complete depends on its target alone.
 */
export type AchievementDifficulty = "easy" | "medium" | "hard" | "extreme";

/**
 * The type decides which id comes along, so a reader has to check it before touching recipeId,
 * frameId or itemId. Currencies have no id, just an amount. A new type also needs a branch in
 * grantReward, which has no fallback and would hand out nothing.
 */
export type AchievementReward =
  | { readonly type: "lingshi" | "yuanbao" | "gongde"; readonly amount: number }
  | { readonly type: "recipe"; readonly recipeId: RecipeId; readonly amount: number }
  | { readonly type: "frame"; readonly frameId: keyof typeof frames; readonly amount: number }
  | { readonly type: "item"; readonly itemId: ItemId; readonly amount: number };

/** Names and conditions stand in the dictionaries, under the id. */
export interface AchievementDefinition {
  /**
   * Also the key of the saved progress, so renaming one cuts it off from what players have already
   * reached.
   */
  readonly id: AchievementId;
  readonly icon: IconKey;
  readonly category: AchievementCategory;
  readonly difficulty: AchievementDifficulty;
  /** Complete from this value on. */
  readonly target: number;
  /** Granted once, when the player claims it. */
  readonly reward: AchievementReward;
  /** Masked until it is complete. */
  readonly hidden: boolean;
}

/**
 * The order of the elements matters, because the unpacking below goes by position. Leaving out the
 * last one means that the achievement is shown from the start.
 */
type Row = readonly [
  category: AchievementCategory,
  difficulty: AchievementDifficulty,
  target: number,
  reward: AchievementReward,
  icon: IconKey,
  hidden?: "hidden",
];

const stones = (amount: number): AchievementReward => ({ type: "lingshi", amount });
/**
 * A frame is owned or not, so the amount is fixed at 1 and the granting code doesn't read it.
 */
const frame = (frameId: keyof typeof frames): AchievementReward => ({ type: "frame", frameId, amount: 1 });
/**
 * As with a frame, the amount is a mere formality.
 */
const recipe = (recipeId: RecipeId): AchievementReward => ({ type: "recipe", recipeId, amount: 1 });

/**
 * Checked with satisfies instead of a type annotation, so that the keys stay literal; as a plain
 * Record<string, Row> they would shrink to string and AchievementId would catch no typing error.
 * The row of all_achievements asks for 28, and any 28 of the other rows reach it, including those
 * further down. Rows that the tracker completes in one go are set to the value 1, so their target
 * has to be 1 as well.
 */
const ROWS = {
  first_battle: ["battle", "easy", 1, stones(100), "element_sword"],
  battle_10: ["battle", "easy", 10, stones(500), "element_sword"],
  battle_100: ["battle", "medium", 100, stones(5000), "element_sword"],
  battle_200: ["battle", "medium", 200, stones(10000), "element_sword"],
  kill_1000: ["battle", "medium", 1000, stones(2000), "skull"],
  elite_kill_100: ["battle", "hard", 100, frame("elite_slayer"), "skull"],
  boss_kill_10: ["battle", "medium", 10, recipe("boss_weapon"), "skull"],
  no_death_clear: ["battle", "hard", 1, recipe("perfect_armor"), "star"],
  collect_immortal_1: ["collect", "easy", 1, stones(200), "person"],
  collect_immortal_5: ["collect", "easy", 5, stones(500), "persons"],
  collect_immortal_10: ["collect", "medium", 10, frame("immortal_collector"), "persons"],
  collect_pet_1: ["collect", "easy", 1, stones(300), "paw"],
  collect_pet_10: ["collect", "medium", 10, frame("pet_master"), "paw"],
  recipe_15: ["collect", "hard", 15, frame("recipe_mogul"), "scroll"],
  level_10: ["growth", "easy", 10, stones(500), "chart_up"],
  level_30: ["growth", "medium", 30, stones(3000), "chart_up"],
  realm_lianqi: ["growth", "medium", 1, stones(1200), "star"],
  realm_jindan: ["growth", "medium", 1, stones(2000), "star", "hidden"],
  craft_10: ["growth", "medium", 10, frame("craft_master"), "forge"],
  reincarnate_1: ["growth", "medium", 5, frame("reborn"), "sparkle"],
  revive_50: ["growth", "medium", 50, frame("undying"), "stamina"],
  secret_find: ["special", "medium", 1, stones(500), "question", "hidden"],
  boundary_death: ["special", "hard", 1, stones(500), "element_lightning", "hidden"],
  grass_shoes: ["special", "hard", 1, stones(500), "boots", "hidden"],
  memorial_lyrics: ["special", "hard", 1, stones(800), "bell", "hidden"],
  producer_immortal: ["special", "hard", 1, stones(1000), "divination", "hidden"],
  father_spirit: ["special", "hard", 1, stones(500), "shield", "hidden"],
  sealed_complete: ["special", "extreme", 1, frame("seal_breaker"), "seal"],
  all_achievements: ["special", "extreme", 28, frame("omniscient"), "crown", "hidden"],
  easter_hoarder: ["special", "hard", 1, stones(999), "gem", "hidden"],
  easter_hundred_deaths: ["special", "medium", 1, stones(1000), "skull", "hidden"],
  easter_konami: ["special", "hard", 1, stones(500), "star", "hidden"],
  easter_one_ring: ["special", "hard", 1, stones(600), "sparkle", "hidden"],
  easter_expelliarmus: ["special", "hard", 1, stones(500), "club", "hidden"],
  easter_plus_ultra: ["special", "hard", 1, stones(800), "shield", "hidden"],
  easter_receipt: ["special", "medium", 1, stones(388), "scroll", "hidden"],
  easter_seven_eleven: ["special", "hard", 1, stones(711), "gem", "hidden"],
  xuantie_sword: ["special", "hard", 1, stones(500), "sword", "hidden"],
  ice_bloom: ["special", "hard", 1, stones(800), "element_ice", "hidden"],
  vajra_flame: ["special", "hard", 1, stones(600), "element_fire", "hidden"],
  reincarnation: ["special", "extreme", 1, stones(800), "orb", "hidden"],
  five_immortals: ["special", "extreme", 1, stones(1500), "star", "hidden"],
  compassion_cultivator: ["special", "hard", 1, stones(300), "star", "hidden"],
  wuyin_purified: ["special", "hard", 1, stones(400), "star", "hidden"],
  opportunity_first: ["special", "easy", 1, stones(100), "gem"],
  opportunity_pickup_50: ["collect", "medium", 50, stones(500), "gem"],
  opportunity_pickup_200: ["collect", "hard", 200, stones(2000), "gem"],
  opportunity_all_types: ["collect", "medium", 6, stones(800), "treasure"],
  opportunity_all_classes: ["collect", "hard", 5, stones(1000), "scroll"],
  opportunity_all_reactions: ["special", "extreme", 30, stones(5000), "element_spirit"],
} satisfies Record<string, Row>;

/**
 * Follows the table by itself: adding or removing a row changes what raise, find and
 * completeSecret accept.
 */
export type AchievementId = keyof typeof ROWS;

/** In the order in which the panel shows them. */
const ACHIEVEMENTS: readonly AchievementDefinition[] = Object.entries<Row>(ROWS).map(
  ([id, [category, difficulty, target, reward, icon, hidden]]) => ({
    id: id as AchievementId,
    category,
    difficulty,
    target,
    reward,
    icon,
    hidden: hidden !== undefined,
  }),
);

/**
 * Hands out the same array on every call, not a copy. The order is that of the rows, since
 * Object.entries keeps the order of insertion for keys that aren't whole numbers.
 */
export const getAchievements = (): readonly AchievementDefinition[] => ACHIEVEMENTS;

/** Realm events that are a secret to be found. */
export const SPECIAL_EVENT_IDS: ReadonlySet<string> = new Set(["FR-025", "FR-026", "tw_receipt_lottery"]);
