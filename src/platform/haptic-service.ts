import { GameLogger } from "../core/logger";
import { type GameSettings, gameSettings } from "../core/settings";
import { msSince, now } from "../core/time";
import { type HapticsPlugin, type NativeBridge, nativeBridge } from "./native-bridge";

const log = GameLogger.create("HapticService");

const HapticType = {
  LIGHT: "light",
  MEDIUM: "medium",
  HEAVY: "heavy",
  SUCCESS: "success",
  WARNING: "warning",
  ERROR: "error",
} as const;
export type HapticType = (typeof HapticType)[keyof typeof HapticType];

/** Milliseconds for the page's own vibration; a list alternates vibration and pause. */
const HAPTIC_PATTERNS: Readonly<Record<HapticType, number | number[]>> = {
  light: 10,
  medium: 30,
  heavy: 60,
  success: [20, 50, 40],
  warning: [30, 30, 30],
  error: [50, 30, 50, 30, 50],
};

const MIN_INTERVAL_MS = 50;

/** Short vibrations for hits and outcomes: the phone's own where there are any, else the page's. */
export class HapticService {
  private plugin: HapticsPlugin | undefined;
  private initialized = false;
  private lastTrigger = 0;

  constructor(
    private readonly settings: Pick<GameSettings, "current"> = gameSettings,
    private readonly bridge: NativeBridge = nativeBridge,
    private readonly vibrate = (pattern: number | number[]): unknown => navigator.vibrate?.(pattern),
  ) {}

  async init(): Promise<void> {
    if (this.initialized) return;
    this.initialized = true;
    if (!this.bridge.isNative) return;
    try {
      this.plugin = await this.bridge.loadHaptics?.();
      log.info("Haptics 初始化成功（原生平台）");
    } catch (error) {
      log.warn("Haptics 插件載入失敗，fallback 到 Web API", error);
    }
  }

  trigger(type: HapticType = "medium"): void {
    if (msSince(this.lastTrigger) < MIN_INTERVAL_MS || !this.isEnabled()) return;
    this.lastTrigger = now();
    if (this.plugin) void this.sendNative(this.plugin, type).catch(() => {});
    else {
      try {
        this.vibrate(HAPTIC_PATTERNS[type]);
      } catch {
        // A page that may not vibrate says so by throwing.
      }
    }
  }

  /** On unless the player has switched vibration off. */
  isEnabled(): boolean {
    return this.settings.current.vibration;
  }

  private async sendNative(plugin: HapticsPlugin, type: HapticType): Promise<void> {
    if (type === "light" || type === "medium" || type === "heavy") return plugin.impact(type);
    return plugin.notification(type);
  }
}

export const hapticService = new HapticService();
