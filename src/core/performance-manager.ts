/*
 * Gives the device's tier as the quality, asked anew at each call, and looks up the settings of
 * that tier.
 */
import { deviceTier } from "./device";
import { QUALITY_TIERS, type QualityTier } from "./quality-tiers";

export class PerformanceManager {
  init(): void {}
  update(_elapsedMs: number): void {}
  getQuality(): QualityTier {
    return deviceTier();
  }
  getQualitySettings(): (typeof QUALITY_TIERS)[QualityTier] {
    return QUALITY_TIERS[this.getQuality()];
  }
}

export const performanceManager = new PerformanceManager();
