import { type EventBus, eventBus } from "../bus/event-bus";
import { GameConfig } from "../config";
import { GameLogger } from "../logger";
import { deviceFacts, deviceTier, isMobile } from "../screen/device";
import { msSince, now } from "../time";
import { FpsSampler } from "./fps-sampler";
import { QUALITY_TIERS, type QualityLimits, type QualityTier } from "./quality-tiers";

const log = GameLogger.create("PerformanceManager");
const { EFFECT_QUALITY, FPS_THRESHOLD_LOW, FPS_THRESHOLD_HIGH, THERMAL_CHECK_INTERVAL } =
  GameConfig.PERFORMANCE;

type ThermalState = "normal" | "warm" | "hot" | "critical";

/** Milliseconds judged slow after which a device counts as hot, and as critical. */
const HOT_AFTER = 3000;
const CRITICAL_AFTER = 6000;

/** The tier to which each state lowers each tier. */
const LOWERED: Readonly<Record<ThermalState, Partial<Record<QualityTier, QualityTier>>>> = {
  normal: {},
  warm: { high: "medium" },
  hot: { high: "medium", medium: "low" },
  critical: { high: "low", medium: "low" },
};

/**
 * How much the battle may draw: each battle starts at the device's tier, and while the frame rate stays poor the
 * tier falls. Systems read the limits when they are built and on "performance:qualityChanged".
 */
export class PerformanceManager {
  private readonly meter = new FpsSampler();
  private quality: QualityTier = EFFECT_QUALITY;
  private lastCheck = 0;
  private slowMs = 0;
  private thermalState: ThermalState = "normal";

  constructor(private readonly bus: EventBus) {}

  /** At the start of each battle. */
  init(): void {
    this.meter.start();
    // The long first frame of a new scene says nothing about the device.
    this.lastCheck = now();
    const tier = deviceTier();
    if (tier !== this.quality) {
      this.setQuality(tier);
      log.info(`初始品質依裝置等級設為: ${tier}`);
    }
    if (isMobile(deviceFacts())) log.info("手機平台，動態 FPS 系統將自動管理幀率");
  }

  /** Once a battle frame. */
  update(elapsedMs: number): void {
    this.meter.update(elapsedMs);
    if (msSince(this.lastCheck) < THERMAL_CHECK_INTERVAL) return;
    this.lastCheck = now();
    this.thermalState = this.judge();
    const lowered = LOWERED[this.thermalState][this.quality];
    if (lowered) this.setQuality(lowered);
  }

  setQuality(tier: QualityTier): void {
    if (tier === this.quality) return;
    this.quality = tier;
    log.info(`品質調整為: ${tier}`);
    this.bus.emit("performance:qualityChanged", tier);
  }

  getCurrentFPS(): number {
    return this.meter.current;
  }

  getAverageFPS(): number {
    return this.meter.average;
  }

  /** As the last look at the frame rate judged it. */
  getThermalState(): ThermalState {
    return this.thermalState;
  }

  /** Stops measuring; the next battle begins anew. */
  destroy(): void {
    this.meter.stop();
  }

  getQuality(): QualityTier {
    return this.quality;
  }

  getQualitySettings(): QualityLimits {
    return QUALITY_TIERS[this.quality];
  }

  private judge(): ThermalState {
    const fps = this.meter.average;
    if (fps >= FPS_THRESHOLD_LOW) {
      this.slowMs = 0;
      return fps >= FPS_THRESHOLD_HIGH ? "normal" : "warm";
    }
    this.slowMs += THERMAL_CHECK_INTERVAL;
    if (this.slowMs > CRITICAL_AFTER) return "critical";
    return this.slowMs > HOT_AFTER ? "hot" : "warm";
  }
}

export const performanceManager = new PerformanceManager(eventBus);
