import {
  ACHIEVEMENTS,
  type AchievementCategory,
  type AchievementDefinition,
  type AchievementReward,
  CHINESE_FEATS,
  FEATS_TO_COME,
} from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { BASE_LOCALE, getDataText, getLocale, translate } from "../../core/locale";
import { formatAmount } from "../../ui/amount";

export type AchievementState = "claimable" | "claimed" | "ahead" | "masked";

export function stateOf(achievement: AchievementDefinition): AchievementState {
  if (achievementSystem.isClaimed(achievement.id)) return "claimed";
  if (achievementSystem.isComplete(achievement)) return "claimable";
  return achievement.hidden ? "masked" : "ahead";
}

const RANKS: Readonly<Record<AchievementState, number>> = { claimable: 0, claimed: 1, ahead: 1, masked: 2 };

/** What this player can reach, or has reached. */
export function openAchievements(): AchievementDefinition[] {
  const closed = getLocale() === BASE_LOCALE ? FEATS_TO_COME : [...FEATS_TO_COME, ...CHINESE_FEATS];
  return ACHIEVEMENTS.filter((feat) => !closed.includes(feat.id) || achievementSystem.isComplete(feat));
}

const ofCategory = (category: AchievementCategory): AchievementDefinition[] =>
  openAchievements().filter((achievement) => achievement.category === category);

/** What can be claimed stands first, what nobody may know yet last. */
export const listAchievements = (category: AchievementCategory): AchievementDefinition[] =>
  ofCategory(category).sort((a, b) => RANKS[stateOf(a)] - RANKS[stateOf(b)]);

export const listClaimable = (category: AchievementCategory): AchievementDefinition[] =>
  ofCategory(category).filter((achievement) => achievementSystem.isClaimable(achievement));

export const hasClaimable = (category: AchievementCategory): boolean =>
  achievementSystem.hasUnclaimedRewards(ofCategory(category));

export function countClaimed() {
  const open = openAchievements();
  const claimed = open.filter(({ id }) => achievementSystem.isClaimed(id));
  return {
    claimed: claimed.length,
    total: open.length,
    percent: Math.round((100 * claimed.length) / open.length),
    points: claimed.reduce((sum, { reward }) => sum + reward.amount, 0),
  };
}

const REWARD_WORDS = {
  lingshi: "achievement.rewardLingshi",
  yuanbao: "achievement.rewardYuanbao",
  gongde: "achievement.rewardGongde",
  item: "achievement.rewardItem",
} as const;

function describeReward(reward: AchievementReward): string {
  if (reward.type === "recipe")
    return translate("achievement.rewardRecipe", { id: getDataText("recipes", reward.recipeId, "name") });
  if (reward.type === "frame")
    return translate("achievement.rewardFrame", { id: getDataText("frames", reward.frameId, "name") });
  return translate(REWARD_WORDS[reward.type], { amount: formatAmount(reward.amount) });
}

/** Of several feats: stones in one sum. */
export function describeRewards(rewards: readonly AchievementReward[]): string {
  const stones = rewards.filter(({ type }) => type === "lingshi");
  const amount = stones.reduce((sum, reward) => sum + reward.amount, 0);
  const others = rewards.filter((reward) => !stones.includes(reward));
  return [...(amount > 0 ? [{ type: "lingshi", amount } as const] : []), ...others]
    .map(describeReward)
    .join(" · ");
}
