import { GameLogger } from "../../core/logger";
import type { RewardedVideoPlugin } from "../native-bridge";
import { answerOf } from "../plugin-answer";

const log = GameLogger.create("NativeAdPlatform");

/** Asks what has to be asked before the first video. Whatever comes of it, there are videos: of which kind is the network's affair. */
export async function askForConsent(plugin: RewardedVideoPlugin): Promise<void> {
  const failedWith = (words: string) => (error: unknown) => log.warn(words, error);
  try {
    const tracking = await answerOf(() => plugin.getTrackingStatus()).catch(() => undefined);
    if (tracking === "notDetermined") await plugin.requestTracking().catch(failedWith("ATT 請求失敗/拒絕"));
    const consent = await answerOf(() => plugin.getConsent()).catch(() => undefined);
    if (consent?.hasForm && consent.status === "REQUIRED")
      await plugin.showConsentForm().catch(failedWith("Consent form 顯示失敗"));
  } catch (error) {
    log.warn("Consent 處理錯誤:", error);
  }
}
