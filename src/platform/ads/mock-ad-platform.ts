/*
 * Plays an ad network with timers and random rolls, and sends the same kinds of events on the bus
 * as a real one. A kind has to be loaded before it can be shown, and each showing uses up what was
 * loaded. Failures come back as values and not as rejections, so callers have to look at the
 * result.
 */
import type { EventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { chance } from "../../core/random";
import { after } from "../../core/time";
import { AdEvents, type AdPlatform, type AdShowResult, type AdType } from "./ad-platform";

const log = GameLogger.create("MockAdPlatform");

const LOADING_MS = 500;
const SHOWING_MS = 1000;
/**
 * Both rolls must go well for a reward: 0.9 × 0.95 is 0.855, so about 85 of 100 forced videos pay.
 */
const LOADS = 0.9;
const WATCHED_TO_THE_END = 0.95;

const pass = (ms: number): Promise<void> => new Promise((done) => void after(ms, done));

/** Videos that nobody sees, for where there is no ad network. */
export class MockAdPlatform implements AdPlatform {
  /**
   * Kept by kind, unlike a phone's single video for all kinds. Loading a kind twice still gives
   * one showing.
   */
  private readonly ready = new Set<AdType>();

  constructor(private readonly bus: EventBus) {}

  async init(): Promise<void> {
    log.info("初始化模擬廣告平台");
  }

  async loadRewardedAd(adType: AdType): Promise<boolean> {
    this.bus.emit(AdEvents.AD_LOAD_START, { adType });
    await pass(LOADING_MS);
    if (!chance(LOADS)) {
      this.bus.emit(AdEvents.AD_LOAD_FAILED, { adType, error: "載入失敗" });
      return false;
    }
    this.ready.add(adType);
    this.bus.emit(AdEvents.AD_LOAD_COMPLETE, { adType });
    return true;
  }

  async showRewardedAd(adType: AdType): Promise<AdShowResult> {
    if (!this.isAdReady(adType))
      return { success: false, adType, status: "not_loaded", error: translate("ad.notLoaded") };
    this.bus.emit(AdEvents.AD_SHOW_START, { adType });
    await pass(SHOWING_MS);
    // Before the roll, so that a skipped video is used up as well and the next showing needs a new
    // load.
    this.ready.delete(adType);
    if (!chance(WATCHED_TO_THE_END)) {
      const error = translate("ad.skipped");
      this.bus.emit(AdEvents.AD_SHOW_FAILED, { adType, error });
      return { success: false, adType, status: "skipped", error };
    }
    this.bus.emit(AdEvents.AD_SHOW_COMPLETE, { adType });
    this.bus.emit(AdEvents.AD_REWARD_GRANTED, { adType });
    return { success: true, adType, status: "completed" };
  }

  isAdReady(adType: AdType): boolean {
    return this.ready.has(adType);
  }
}
