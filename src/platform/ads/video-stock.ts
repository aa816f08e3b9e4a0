import type { EventBus } from "../../core/bus/event-bus";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { after } from "../../core/time";
import type { RewardedVideoPlugin } from "../native-bridge";
import { messageOf } from "../plugin-errors";
import { AdEvents, type AdType } from "./ad-platform";

const log = GameLogger.create("NativeAdPlatform");
const LOADING_MS = 10_000;

/** Keeps one video ready, which serves every type of ad. */
export class VideoStock {
  private isFilled = false;
  private isAsked = false;
  /** Who waits for a video. They are told what went wrong, if so. */
  private readonly waiting = new Set<(error?: string) => void>();

  constructor(
    private readonly plugin: Pick<RewardedVideoPlugin, "prepareVideo">,
    private readonly adId: string,
    private readonly bus: EventBus,
    /** Ends once the player was asked: until then the network hears nothing. */
    private readonly start: () => Promise<void>,
  ) {}

  get isReady(): boolean {
    return this.isFilled;
  }

  /** Resolves to whether a video is ready. */
  load(adType: AdType): Promise<boolean> {
    this.bus.emit(AdEvents.AD_LOAD_START, { adType });
    return new Promise((resolve) => {
      const answer = (error?: string) => {
        this.waiting.delete(answer);
        stopWaiting();
        if (error === undefined) this.bus.emit(AdEvents.AD_LOAD_COMPLETE, { adType });
        else this.bus.emit(AdEvents.AD_LOAD_FAILED, { adType, error });
        resolve(error === undefined);
      };
      const stopWaiting = after(LOADING_MS, () => answer("載入逾時"));
      this.waiting.add(answer);
      if (this.isFilled) answer();
      else void this.prepare("載入失敗:");
    });
  }

  async fill(): Promise<void> {
    if (!this.isFilled) await this.prepare("預載失敗:");
  }

  take(): void {
    this.isFilled = false;
  }

  private async prepare(failure: string): Promise<void> {
    try {
      await this.start();
      this.isAsked = true;
      await this.plugin.prepareVideo({ adId: this.adId, isTesting: GameConfig.ARE_ADS_TESTED });
      this.arrive();
    } catch (error) {
      log.warn(failure, error);
      this.answerAll(messageOf(error));
    }
  }

  /** The network tells it in two ways. The second is an echo, and may come when the video is long gone. */
  arrive(): void {
    if (!this.isAsked) return;
    this.isAsked = false;
    this.isFilled = true;
    this.answerAll();
  }

  fail(error: string, wantedFor?: AdType): void {
    this.isFilled = false;
    if (this.waiting.size === 0) this.bus.emit(AdEvents.AD_LOAD_FAILED, { adType: wantedFor, error });
    this.answerAll(error);
  }

  private answerAll(error?: string): void {
    for (const answer of this.waiting) answer(error);
  }
}
