type AdRewardType = "stamina" | "battleDouble" | "lingshi";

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
    description: "觀看廣告獲得 15 點體力",
    reward: 15,
    dailyLimit: 5,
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
    dailyLimit: 5,
  },
];
