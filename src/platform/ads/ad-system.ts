/*
 * Decides whether an ad may be rewarded, gets a video if one is forced, and keeps the day's uses
 * of each kind on the device. Requests for a reward end in one private path: check the limit, show
 * or skip the video, then count and grant. The counts in memory belong to one local date and are
 * cleared when a query or a count finds another. A failed or refused video costs no use.
 */
import * as v from "valibot";
import { type EventBus, eventBus } from "../../core/bus/event-bus";
import { entryOf } from "../../core/entry-of";
import { translate, type UiKey } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { tryWrite } from "../../core/storage/storage";
import { count, storedMap } from "../../core/storage/stored-values";
import { localDate } from "../../core/time";
import { AdEvents, type AdPlatform, type AdShowResult, AdType } from "./ad-platform";
import { DAILY_LIMITS, STAMINA_FOR_AD } from "./ad-rewards";
import { MockAdPlatform } from "./mock-ad-platform";

const log = GameLogger.create("AdSystem");
const STORAGE_KEY = "zovavid_ad_usage";

const StoredUsage = v.object({ date: v.string(), usage: storedMap(count) });

type Rewarded<Reward> = AdShowResult & { reward?: Reward };

interface Request {
  readonly forceShow: boolean;
  readonly bypassDailyLimit: boolean;
  readonly grant?: (ad: AdShowResult) => void;
}

/**
 * Offers the rewards of video ads. Whoever asks is granted at once, without a video, and the day's limits still
 * count; the caller hands out the reward.
 */
export class AdSystem {
  private usage: Record<string, number> = {};
  private day = "";
  /**
   * Covers the loading too, and one flag serves every kind: a forced revive is refused while a
   * lingshi video is still loading.
   */
  private isShowing = false;
  private platform: AdPlatform;

  constructor(private readonly bus: EventBus) {
    this.platform = new MockAdPlatform(bus);
    this.loadUsage();
  }

  /**
   * Doesn't start the platform, so set it before `init`. `showVideo` reads the field at each step:
   * a swap between loading and showing would ask the new platform for a video that the old one
   * loaded.
   */
  setPlatform(platform: AdPlatform): void {
    this.platform = platform;
  }

  async init(): Promise<void> {
    await this.platform.init();
    log.info("廣告系統初始化完成");
  }

  /** Resolves to whether a video is ready. */
  preloadAd(adType: AdType): Promise<boolean> {
    return this.platform.loadRewardedAd(adType);
  }

  isAdAvailable(adType: AdType): boolean {
    return this.getRemainingCount(adType) > 0;
  }

  /** Infinite for a kind without a limit. */
  getRemainingCount(adType: AdType): number {
    this.turnDay();
    // A count above the limit gives 0 and not a negative number: 6 uses of 5 leave 0. Infinity
    // minus a count stays Infinity.
    return Math.max(
      0,
      (entryOf(DAILY_LIMITS, adType) ?? Number.POSITIVE_INFINITY) - (this.usage[adType] ?? 0),
    );
  }

  getAllRemainingCounts(): Record<AdType, number> {
    const counts = Object.values(AdType).map((adType) => [adType, this.getRemainingCount(adType)]);
    return Object.fromEntries(counts);
  }

  showAd(adType: AdType, forceShow = false, bypassDailyLimit = false): Promise<AdShowResult> {
    return this.answer(adType, { forceShow, bypassDailyLimit });
  }

  /** Hands the reward out by itself: it and the day's count reach the device together. */
  watchFor(adType: AdType, grant: (ad: AdShowResult) => void, forceShow = false): Promise<AdShowResult> {
    return this.answer(adType, { forceShow, bypassDailyLimit: false, grant });
  }

  private async answer(
    adType: AdType,
    { forceShow, bypassDailyLimit, grant }: Request,
  ): Promise<AdShowResult> {
    const refuse = (error: UiKey): AdShowResult => ({
      success: false,
      adType,
      status: "failed",
      error: translate(error),
    });
    // When no video is forced, `showAd` awaits nothing between this check and the count, so two
    // quick calls can't both take the last use.
    if (!bypassDailyLimit && !this.isAdAvailable(adType)) return refuse("ad.dailyLimit");
    const ad: AdShowResult = forceShow
      ? await this.showVideo(adType, refuse)
      : { success: true, adType, status: "completed" };
    if (!ad.success) return ad;
    const settle = () => {
      if (!bypassDailyLimit) this.count(adType);
      grant?.(ad);
    };
    if (grant) saveSystem.together(settle);
    else settle();
    // The platforms announce the reward of a shown video themselves, so telling it here as well
    // would announce one reward twice. `skipped` marks a reward that came without a video.
    if (!forceShow) this.bus.emit(AdEvents.AD_REWARD_GRANTED, { adType, skipped: true });
    return ad;
  }

  /** One at a time: whoever asks meanwhile hears so at once. */
  private async showVideo(adType: AdType, refuse: (error: UiKey) => AdShowResult): Promise<AdShowResult> {
    if (this.isShowing) return refuse("ad.unavailable");
    // Set before the first await, so that a second call in the same moment already finds it.
    this.isShowing = true;
    try {
      if (!this.platform.isAdReady(adType) && !(await this.platform.loadRewardedAd(adType)))
        return refuse("ad.loadFailed");
      // The `await` matters: a bare return would run `finally` and free the flag while the video
      // is still on.
      return await this.platform.showRewardedAd(adType);
    } finally {
      this.isShowing = false;
    }
  }

  showReviveAd() {
    return this.showFor("revive", { type: "revive", hpPercent: 50 } as const);
  }

  showDoubleRewardAd() {
    return this.showFor("double_reward", { type: "double", multiplier: 2 } as const);
  }

  showStaminaRecoveryAd() {
    return this.showFor("stamina_recovery", { type: "stamina", amount: STAMINA_FOR_AD } as const);
  }

  showFreeLingshiAd() {
    return this.showFor("free_gacha", { type: "lingshi", amount: 200 } as const);
  }

  showFreeGachaAd() {
    return this.showFreeLingshiAd();
  }

  /** `speedUp` in milliseconds. */
  showHatchSpeedAd() {
    // 7,200,000 ms are two hours.
    return this.showFor("hatch_speed", { type: "hatch", speedUp: 7_200_000 } as const);
  }

  /** Another day's record counts for nothing. */
  loadUsage(): void {
    this.day = localDate();
    const stored = readRecord(STORAGE_KEY, StoredUsage, () => log.info("使用記錄無法讀取"));
    this.usage = (stored?.date === this.day && stored.usage) || {};
  }

  /**
   * Dates the record with today and not with `day`, so the counts must be today's already; `count`
   * turns the day first for that.
   */
  saveUsage(): void {
    tryWrite(STORAGE_KEY, JSON.stringify({ date: localDate(), usage: this.usage }));
  }

  /**
   * Never forces a video. The reward is attached to a success alone, so without it there is
   * nothing to hand out.
   */
  private async showFor<Reward>(adType: AdType, reward: Reward): Promise<Rewarded<Reward>> {
    const result = await this.showAd(adType);
    return result.success ? { ...result, reward } : result;
  }

  private count(adType: AdType): void {
    // A video may run past midnight.
    this.turnDay();
    this.usage[adType] = (this.usage[adType] ?? 0) + 1;
    this.saveUsage();
    log.info(`${adType} 今日已使用 ${this.usage[adType]} 次`);
  }

  /**
   * Clears the memory alone: the old record stays until the next count overwrites it, and its date
   * keeps `loadUsage` from using it. Dates are compared for equality, so a clock set back by a day
   * resets the counts too.
   */
  private turnDay(): void {
    const today = localDate();
    if (today === this.day) return;
    this.usage = {};
    this.day = today;
    log.info("每日限制已重置");
  }
}

export const adSystem = new AdSystem(eventBus);
keepRecord({ service: "AdSystem", key: STORAGE_KEY, read: () => adSystem.loadUsage() });
