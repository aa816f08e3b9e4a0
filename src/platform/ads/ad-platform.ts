export const AdType = {
  STAMINA_RECOVERY: "stamina_recovery",
  LINGSHI: "lingshi",
  REVIVE: "revive",
  DOUBLE_REWARD: "double_reward",
  FREE_GACHA: "free_gacha",
  HATCH_SPEED: "hatch_speed",
} as const;
export type AdType = (typeof AdType)[keyof typeof AdType];

export interface AdShowResult {
  success: boolean;
  adType: AdType;
  status: "completed" | "failed" | "skipped" | "not_loaded";
  /** On a failure, in the player's language. */
  error?: string;
  /** Only from a phone's platform. */
  sessionId?: string;
}

/** Whoever brings the videos: simulated in a browser, an ad network on a phone. */
export interface AdPlatform {
  init(): Promise<void>;
  /** Resolves to whether a video is ready. */
  loadRewardedAd(adType: AdType): Promise<boolean>;
  showRewardedAd(adType: AdType): Promise<AdShowResult>;
  isAdReady(adType: AdType): boolean;
}

export const AdEvents = {
  AD_LOAD_START: "ad:loadStart",
  AD_LOAD_COMPLETE: "ad:loadComplete",
  AD_LOAD_FAILED: "ad:loadFailed",
  AD_SHOW_START: "ad:showStart",
  AD_SHOW_COMPLETE: "ad:showComplete",
  AD_SHOW_FAILED: "ad:showFailed",
  AD_REWARD_GRANTED: "ad:rewardGranted",
} as const;

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "ad:loadStart": [ad: { adType: AdType }];
    "ad:loadComplete": [ad: { adType: AdType }];
    /** Without a type when nobody has asked for the video yet. */
    "ad:loadFailed": [ad: { adType?: AdType | undefined; error: string }];
    "ad:showStart": [ad: { adType: AdType }];
    "ad:showComplete": [ad: { adType: AdType }];
    "ad:showFailed": [ad: { adType: AdType; error: string }];
    "ad:rewardGranted": [ad: { adType: AdType; skipped?: true }];
  }
}
