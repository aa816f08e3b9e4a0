/*
 * Builds the phone's ad platform when the bridge is native, has an ad unit for its system and can
 * load the video plugin; otherwise, or when loading throws, it resolves to undefined instead of
 * rejecting.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { type NativeBridge, nativeBridge } from "../native-bridge";
import type { AdPlatform } from "./ad-platform";
import { NativeAdPlatform } from "./native-ad-platform";

const log = GameLogger.create("Platform");

/** The phone's videos, if it has any. */
export async function createAdPlatform(
  bridge: NativeBridge = nativeBridge,
  units: Readonly<Record<"android" | "ios", string>> = GameConfig.AD_UNITS,
): Promise<AdPlatform | undefined> {
  if (!bridge.isNative) {
    log.info("Web 環境，使用 MockAdPlatform");
    return undefined;
  }
  try {
    // Without a unit for this system the plugin isn't even loaded.
    const adId = bridge.system && units[bridge.system];
    const plugin = adId ? await bridge.loadRewardedVideos?.() : undefined;
    // Only built here: the plugin is initialized by `init` or by the first load.
    return adId && plugin ? new NativeAdPlatform(plugin, adId, eventBus) : undefined;
  } catch (error) {
    log.error("廣告平台載入失敗", error);
    return undefined;
  }
}
