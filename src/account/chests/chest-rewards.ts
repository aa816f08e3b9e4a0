/*
 * Turns a chest's configuration into a list of rewards and later pays such a list into the
 * inventory and the pet hatch system. rollRewards settles chances and amounts without granting
 * anything; grantRewards pays out. A reward given by rarity stays open in between and gets its
 * concrete item only while it is granted, so a list can be shown and doubled before payment. Both
 * steps drop items that the registry doesn't know.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameLogger } from "../../core/logger";
import { chance, pick, randomInt } from "../../core/random";
import { inventorySystem } from "../../items/inventory-system";
import { ALL_RECIPES, findItem } from "../../items/item-registry";
import type { ItemQuality } from "../../items/item-types";
import type { MaterialId } from "../../items/material-catalogue";
import type { RecipeId } from "../../items/recipe-catalogue";
import { type EggQuality, petHatchSystem } from "../../pets/pet-hatch-system";
import type { ChestConfig, ChestReward, EggId, MaterialRarity, RecipeRarity } from "./chest-catalogue";

const log = GameLogger.create("ChestSystem");

/**
 * The rewards whose thing is already settled. Whatever still carries a rarity has to pass through
 * draw first, and the type makes grant refuse it until then.
 */
type CertainReward = Exclude<ChestReward, { readonly rarity: string }>;

export const MATERIALS_BY_RARITY: Readonly<Record<MaterialRarity, readonly MaterialId[]>> = {
  white: ["mat_lingmian", "mat_yaoshoupi"],
  green: ["mat_yaogu", "mat_yuanqi"],
  blue: ["mat_judu", "mat_yinhun"],
  purple: ["mat_huyao"],
  orange: ["mat_zhaohun"],
};

/**
 * Materials and recipes name their rarities differently, yet both lead to the same five qualities:
 * "purple" and "dipin" both give "purple". drawRecipe compares the result with a recipe's own
 * quality.
 */
export const RARITY_QUALITIES: Readonly<Record<MaterialRarity | RecipeRarity, ItemQuality>> = {
  white: "gray",
  green: "green",
  blue: "blue",
  purple: "purple",
  orange: "orange",
  fanpin: "gray",
  lingpin: "green",
  xuanpin: "blue",
  dipin: "purple",
  tianpin: "orange",
};

/**
 * Several egg ids may share a quality: normal_egg and common_egg both hatch as "common",
 * legend_egg and legendary_egg both as "legendary".
 */
const EGG_QUALITY_MAP: Readonly<Record<EggId, EggQuality>> = {
  normal_egg: "common",
  common_egg: "common",
  advanced_egg: "advanced",
  rare_egg: "rare",
  legend_egg: "legendary",
  legendary_egg: "legendary",
  ancient_egg: "ancient",
};

/** What lies in a chest this time. What is given by rarity is drawn as it is granted. */
export function rollRewards(chest: ChestConfig): ChestReward[] {
  // The percentage and the two bounds are taken out here, so that the rest spreads into a plain
  // reward with one settled amount. A missed chance counts as 0, and a reward of 0 leaves no entry
  // at all.
  const rolled = chest.randomRewards.flatMap(({ minAmount, maxAmount, chance: percent, ...reward }) => {
    const amount = chance(percent / 100) ? randomInt(minAmount, maxAmount) : 0;
    return amount > 0 ? [{ ...reward, amount } as ChestReward] : [];
  });
  return [...chest.guaranteedRewards, ...rolled].filter(canBeHad);
}

/**
 * Makes new entries, so the given list keeps its amounts. A reward by rarity is doubled before it
 * is drawn: one white material becomes two of the same material, not two draws.
 */
export const doubled = (rewards: readonly ChestReward[]): ChestReward[] =>
  rewards.map((reward) => ({ ...reward, amount: 2 * reward.amount }));

export function grantRewards(rewards: readonly ChestReward[]): void {
  // Everything is drawn before the first thing is granted.
  for (const reward of rewards.flatMap(draw)) grant(reward);
}

function grant(reward: CertainReward): void {
  const { amount } = reward;
  if (reward.type === "lingshi") inventorySystem.addSpiritStones(amount);
  else if (reward.type === "yuanbao") inventorySystem.addYuanbao(amount);
  else if (reward.type === "gengJing") inventorySystem.addItem("geng_jing", amount);
  else if (reward.type === "petEgg") grantEggs(EGG_QUALITY_MAP[reward.itemId], amount);
  else inventorySystem.addItem(reward.itemId, amount);
}

/** Nobody is promised what no bag holds. */
const canBeHad = (reward: ChestReward): boolean =>
  reward.type !== "item" || findItem(reward.itemId) !== undefined;

/** One thing of the reward's rarity; nothing when there is none. */
function draw(reward: ChestReward): CertainReward[] {
  // Checked again here because milestone rewards are granted without ever passing through
  // rollRewards.
  if (!("rarity" in reward)) return canBeHad(reward) ? [reward] : [];
  const { type, amount } = reward;
  // One pick serves the whole amount.
  if (type === "material") return [{ type, itemId: pick(MATERIALS_BY_RARITY[reward.rarity]), amount }];
  const itemId = drawRecipe(reward.rarity);
  return itemId ? [{ type, itemId, amount }] : [];
}

function drawRecipe(rarity: RecipeRarity): RecipeId | undefined {
  // Only recipes that unlock by drop can come from a chest. If none has the wanted quality, the
  // warning is logged, draw returns an empty list and the other rewards are still granted.
  const recipes = ALL_RECIPES.filter(
    ({ unlockType, quality }) => unlockType === "drop" && quality === RARITY_QUALITIES[rarity],
  );
  if (recipes.length > 0) return pick(recipes).id;
  log.warn(`找不到稀有度 ${rarity}`);
  return undefined;
}

function grantEggs(quality: EggQuality, amount: number): void {
  // Has to be asked before the loop, since the eggs added there would change the answer. The event
  // goes out once, however many eggs came, and only after they are in.
  const isFirst = !petHatchSystem.hasAnything();
  for (let i = 0; i < amount; i++) petHatchSystem.addEgg(quality, "chest_gold");
  if (isFirst) eventBus.emit(GameEvents.PET_EGG_OBTAINED, { quality });
}
