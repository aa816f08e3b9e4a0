/*
 * Derives what the achievement panel shows from the catalogue and the account's records: the state
 * of an achievement, the order of a list, the totals and the words for a reward. Nothing is kept
 * here, so an answer holds only until the next claim or progress.
 */
import {
  type AchievementCategory,
  type AchievementDefinition,
  type AchievementReward,
  getAchievements,
} from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { getDataText, translate } from "../../core/locale";
import { formatAmount } from "../../ui/amount";

export type AchievementState = "claimable" | "claimed" | "ahead" | "masked";

/**
 * The order of the checks matters. Claimed comes first, or a complete one would be offered again
 * after its claim. `hidden` is asked last, so a hidden feat shows itself as soon as it is
 * complete.
 */
export function stateOf(achievement: AchievementDefinition): AchievementState {
  if (achievementSystem.isClaimed(achievement.id)) return "claimed";
  if (achievementSystem.isComplete(achievement)) return "claimable";
  return achievement.hidden ? "masked" : "ahead";
}

/**
 * Claimed and ahead share a rank, and sorting is stable, so these two stay mixed in catalogue
 * order.
 */
const RANKS: Readonly<Record<AchievementState, number>> = { claimable: 0, claimed: 1, ahead: 1, masked: 2 };

/**
 * `filter` makes a new array, which lets `listAchievements` sort in place without disturbing the
 * catalogue.
 */
const ofCategory = (category: AchievementCategory): AchievementDefinition[] =>
  getAchievements().filter((achievement) => achievement.category === category);

/** What can be claimed stands first, what nobody may know yet last. */
export const listAchievements = (category: AchievementCategory): AchievementDefinition[] =>
  ofCategory(category).sort((a, b) => RANKS[stateOf(a)] - RANKS[stateOf(b)]);

export const hasClaimable = (category: AchievementCategory): boolean =>
  achievementSystem.hasUnclaimedRewards(ofCategory(category));

/**
 * Hidden feats count in the total too. The percentage is rounded, so 199 of 200 already reads 100,
 * and it needs a catalogue that isn't empty. Points add up the amounts of all claimed rewards,
 * whatever their type.
 */
export function countClaimed() {
  const all = getAchievements();
  const claimed = all.filter(({ id }) => achievementSystem.isClaimed(id));
  return {
    claimed: claimed.length,
    total: all.length,
    percent: Math.round((100 * claimed.length) / all.length),
    points: claimed.reduce((sum, { reward }) => sum + reward.amount, 0),
  };
}

const REWARD_WORDS = {
  lingshi: "achievement.rewardLingshi",
  yuanbao: "achievement.rewardYuanbao",
  gongde: "achievement.rewardGongde",
  item: "achievement.rewardItem",
} as const;

export function describeReward(reward: AchievementReward): string {
  if (reward.type === "recipe")
    return translate("achievement.rewardRecipe", { id: getDataText("recipes", reward.recipeId, "name") });
  if (reward.type === "frame")
    return translate("achievement.rewardFrame", { id: getDataText("frames", reward.frameId, "name") });
  return translate(REWARD_WORDS[reward.type], { amount: formatAmount(reward.amount) });
}
