import { GameLogger } from "../logger";
import type { QualityTier } from "../performance/quality-tiers";

const log = GameLogger.create("PerformanceManager");

export interface DeviceFacts {
  /** Gigabytes; browsers report powers of two, up to 8, or nothing. */
  memory?: number | undefined;
  cores?: number | undefined;
  userAgent: string;
  pixelRatio?: number | undefined;
}

const MOBILE = /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i;

export function isMobile(facts: DeviceFacts): boolean {
  return MOBILE.test(facts.userAgent);
}

/** What a device can be asked to draw. Facts that it doesn't report count in its favour. */
export function tierOf(facts: DeviceFacts): QualityTier {
  const memory = facts.memory || 8;
  const cores = facts.cores || 8;
  if (!isMobile(facts)) return "high";
  if (memory <= 4 || cores <= 4) return "low";
  return memory > 6 ? "high" : "medium";
}

function readFacts(): DeviceFacts {
  if (typeof navigator === "undefined") return { userAgent: "" };
  const { deviceMemory } = navigator as Navigator & { deviceMemory?: number };
  return {
    memory: deviceMemory,
    cores: navigator.hardwareConcurrency,
    userAgent: navigator.userAgent ?? "",
    pixelRatio: globalThis.devicePixelRatio,
  };
}

let facts: DeviceFacts | undefined;
let tier: QualityTier | undefined;

export const deviceFacts = (): DeviceFacts => {
  facts ??= readFacts();
  return facts;
};

/** For tests and measurements: facts set before the game starts, and a tier that no longer depends on them. */
export function setDevice(nextFacts: DeviceFacts, fixedTier?: QualityTier): void {
  facts = nextFacts;
  tier = fixedTier;
}

/** The tier of this device, judged once. */
export function deviceTier(): QualityTier {
  if (!tier) {
    const { memory, cores } = deviceFacts();
    tier = tierOf(deviceFacts());
    log.info(
      `裝置偵測: RAM=${memory ?? 8}GB, cores=${cores ?? 8}, mobile=${isMobile(deviceFacts())} → tier=${tier}`,
    );
  }
  return tier;
}
