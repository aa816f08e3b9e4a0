import { audioSystem } from "../../core/audio/audio-system";
import type { EventBus } from "../../core/bus/event-bus";
import { translate, type UiKey } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { after, msSince, now } from "../../core/time";
import { type AnalyticsParams, analytics } from "../analytics";
import type { RewardedVideoPlugin, VideoListener } from "../native-bridge";
import { messageOf } from "../plugin-errors";
import { askForConsent } from "./ad-consent";
import { AdEvents, type AdPlatform, type AdShowResult, type AdType } from "./ad-platform";
import { VideoStock } from "./video-stock";

const log = GameLogger.create("NativeAdPlatform");

/** A reward that is told right after the close still counts. */
const LATE_REWARD_MS = 250;
/** A video that isn't on the screen by then won't come. */
const COMING_MS = 15_000;
/** Longer than any video. */
const WATCHING_MS = 180_000;
/** What follows the reward is only a last picture. */
const LEAVING_MS = 60_000;

/** One video from the wish to its end. */
interface Video {
  readonly id: string;
  readonly adType: AdType;
  readonly askedAt: number;
  shownAt?: number;
  isEarned?: boolean;
  /** Closed or failed: what else is told of it is an echo. */
  isOver?: boolean;
  /** Who waits for the outcome; nobody once they know it. */
  answer?: ((result: AdShowResult) => void) | undefined;
}

// Not by the game's dice: an ad mustn't change a battle's course.
function newVideoId(): string {
  const [number = 0] = crypto.getRandomValues(new Uint32Array(1));
  return `ad_${now()}_${number.toString(36).padStart(6, "0").slice(-6)}`;
}

const since = (moment?: number): number => (moment === undefined ? -1 : msSince(moment));

/** The videos of a phone's ad network. One at most is shown, and each pays once, however the phone tells of it. */
export class NativeAdPlatform implements AdPlatform {
  private readonly stock: VideoStock;
  private started: Promise<void> | undefined;
  /** The last one that was asked for. What is told of an earlier one comes too late. */
  private video: Video | undefined;
  private isShowing = false;
  private stopWatching = () => {};

  constructor(
    private readonly plugin: RewardedVideoPlugin,
    adId: string,
    private readonly bus: EventBus,
  ) {
    this.stock = new VideoStock(plugin, adId, bus, () => this.start());
  }

  async init(): Promise<void> {
    try {
      await this.start();
      log.warn("原生廣告平台初始化完成");
      void this.stock.fill();
    } catch (error) {
      log.error("原生廣告平台初始化失敗", error);
    }
  }

  private start(): Promise<void> {
    this.started ??= (async () => {
      await this.plugin.initialize();
      await askForConsent(this.plugin);
      await this.plugin.listen(this.listener);
    })();
    return this.started;
  }

  loadRewardedAd(adType: AdType): Promise<boolean> {
    return this.stock.load(adType);
  }

  isAdReady(): boolean {
    return this.stock.isReady && !this.isShowing;
  }

  async showRewardedAd(adType: AdType): Promise<AdShowResult> {
    const refuse = (status: "failed" | "not_loaded", error: UiKey): AdShowResult => ({
      success: false,
      adType,
      status,
      error: translate(error),
    });
    if (this.isShowing || this.pending) return refuse("failed", "ad.unavailable");
    if (!this.stock.isReady) return refuse("not_loaded", "ad.notLoaded");
    this.stock.take();
    return new Promise((answer) => {
      const video: Video = { id: newVideoId(), adType, askedAt: now(), answer };
      this.video = video;
      this.endAfter(COMING_MS, video);
      void (async () => this.plugin.showVideo(video.id))().catch((error) => {
        // Of a video on the screen its end tells what it was worth.
        if (video.shownAt === undefined) this.fail(video, messageOf(error));
      });
    });
  }

  private readonly listener: VideoListener = {
    prepared: () => {
      log.warn("廣告已載入");
      this.report("ad_loaded", this.pending);
      this.stock.arrive();
    },
    notPrepared: (message = "unknown") => {
      log.warn("廣告載入失敗:", message);
      this.report("ad_failed_to_load", this.pending, { error_msg: message.slice(0, 100) });
      this.stock.fail(message, this.pending?.adType);
    },
    shown: (id) => this.withVideo(id, (video) => this.begin(video)),
    rewarded: (id, reward) => this.withVideo(id, (video) => this.earn(video, reward)),
    closed: (id) => this.withVideo(id, (video) => this.close(video)),
    notShown: (id, message = "unknown") => this.withVideo(id, (video) => this.fail(video, message)),
  };

  private withVideo(id: string, tell: (video: Video) => void): void {
    if (this.video?.id === id) tell(this.video);
    else log.warn("過期的廣告通知", id);
  }

  private begin(video: Video): void {
    if (video.isOver || this.isShowing) return;
    this.isShowing = true;
    video.shownAt = now();
    this.endAfter(WATCHING_MS, video);
    log.warn("廣告已顯示");
    this.report("ad_showed", video, { ms_since_attempt_start: since(video.askedAt) });
    audioSystem.pauseBGM();
    this.bus.emit(AdEvents.AD_SHOW_START, { adType: video.adType });
  }

  private earn(
    video: Video,
    { type = "unknown", amount = 0 }: { type?: string; amount?: number } = {},
  ): void {
    if (video.isEarned) return;
    video.isEarned = true;
    if (this.isShowing) this.endAfter(LEAVING_MS, video);
    log.warn("廣告獎勵已取得");
    this.report("ad_user_earned", video, {
      source: "event",
      reward_type: type,
      reward_amount: amount,
      ms_since_showed: since(video.shownAt),
    });
    this.settle(video);
  }

  private close(video: Video): void {
    if (video.isOver) return;
    video.isOver = true;
    log.warn("廣告已關閉");
    this.report("ad_dismissed", video, {
      ms_since_showed: since(video.shownAt),
      has_earned: video.isEarned === true,
    });
    this.leaveScreen(video);
  }

  private fail(video: Video, error: string): void {
    if (video.isOver) return;
    video.isOver = true;
    log.warn("廣告顯示失敗:", error);
    this.report("ad_failed_to_show", video, { error_msg: error.slice(0, 100) });
    const { answer, adType, id } = video;
    video.answer = undefined;
    this.leaveScreen(video);
    answer?.({ success: false, adType, status: "failed", error, sessionId: id });
  }

  /** A phone that tells nothing more must not keep the player waiting, nor the music. */
  private endAfter(ms: number, video: Video): void {
    this.stopWatching();
    this.stopWatching = after(ms, () => {
      log.warn("廣告沒有回應");
      this.leaveScreen(video);
    });
  }

  private leaveScreen(video: Video): void {
    this.stopWatching();
    if (this.isShowing) audioSystem.resumeBGM();
    this.isShowing = false;
    after(LATE_REWARD_MS, () => this.settle(video));
  }

  /** Whoever waits hears whether the video has paid. */
  private settle(video: Video): void {
    const { answer, adType, id: sessionId, isEarned } = video;
    if (!answer) return;
    video.answer = undefined;
    const asked = { ms_since_attempt_start: since(video.askedAt) };
    if (isEarned) {
      this.bus.emit(AdEvents.AD_SHOW_COMPLETE, { adType });
      this.bus.emit(AdEvents.AD_REWARD_GRANTED, { adType });
      this.report("ad_session_resolved", video, { outcome: "success", ...asked });
      answer({ success: true, adType, status: "completed", sessionId });
    } else {
      this.bus.emit(AdEvents.AD_SHOW_FAILED, { adType, error: "用戶提前關閉" });
      const shown = { ms_since_showed: since(video.shownAt) };
      this.report("ad_session_resolved", video, { outcome: "skipped", ...asked, ...shown });
      const error = translate("ad.closedEarly");
      answer({ success: false, adType, status: "skipped", error, sessionId });
    }
    void this.stock.fill();
  }

  /** The one whose outcome somebody waits for. */
  private get pending(): Video | undefined {
    return this.video?.answer && this.video;
  }

  private report(event: string, video: Video | undefined, params: AnalyticsParams = {}): void {
    const { id = "none", adType = "none" } = video ?? {};
    analytics.logEvent(event, { session_id: id, ad_type: adType, ...params });
  }
}
