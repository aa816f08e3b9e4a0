import type { AdType } from "./ad-platform";

/** Uses a day; the other kinds have no limit. */
export const DAILY_LIMITS = {
  stamina_recovery: 5,
  lingshi: 5,
  free_gacha: 3,
  hatch_speed: 3,
} as const satisfies Partial<Record<AdType, number>>;

export const STAMINA_FOR_AD = 15;

type AdRewardType = "stamina" | "battleDouble" | "lingshi" | "gengJing";

export interface AdReward {
  readonly type: AdRewardType;
  readonly name: string;
  readonly description: string;
  readonly reward: number;
  readonly dailyLimit: number;
}

/** What an ad gives, in the order in which the shop shows those that it offers. */
export const AD_REWARDS: readonly AdReward[] = [
  {
    type: "stamina",
    name: "體力回復",
    description: `觀看廣告獲得 ${STAMINA_FOR_AD} 點體力`,
    reward: STAMINA_FOR_AD,
    dailyLimit: DAILY_LIMITS.stamina_recovery,
  },
  {
    type: "battleDouble",
    name: "雙倍獎勵",
    description: "觀看廣告使本場結算獎勵翻倍",
    reward: 2,
    dailyLimit: 5,
  },
  {
    type: "lingshi",
    name: "免費靈石",
    description: "觀看廣告獲得 200 靈石",
    reward: 200,
    dailyLimit: DAILY_LIMITS.lingshi,
  },
];
