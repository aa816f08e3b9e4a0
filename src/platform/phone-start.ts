import { GameLogger } from "../core/logger";
import { after } from "../core/time";
import { adSystem } from "./ads/ad-system";
import { analytics } from "./analytics";
import { cloudDocumentService } from "./cloud-documents";
import { nativeBridge } from "./native-bridge";
import { signIn } from "./sign-in";

const log = GameLogger.create("Main");

async function startAds(): Promise<void> {
  const { createAdPlatform } = await import("./ads/create-ad-platform");
  const platform = await createAdPlatform();
  if (!platform) return;
  adSystem.setPlatform(platform);
  await adSystem.init();
}

async function startCrashReports(): Promise<void> {
  const { crashReportService } = await import("./crash-reports");
  await crashReportService.init();
}

/** The store of documents wants to know its callers, but is there without them too. */
async function openCloud(): Promise<void> {
  const isSignedIn = await signIn.ensureSignedIn();
  log.warn(`[Boot] ${isSignedIn ? "匿名登入成功" : `匿名登入失敗: ${signIn.lastErrorDetails}`}`);
  await cloudDocumentService.init();
  const { isAvailable, lastInitDetails } = cloudDocumentService;
  log.warn(`[Boot] ${isAvailable ? "雲端文件服務可用" : `雲端文件服務不可用: ${lastInitDetails}`}`);
}

/**
 * What the phone's shell offers, once the game runs: its start picture goes first. None of it waits for another, and none
 * can harm the game.
 */
export function startOnPhone(): void {
  if (!nativeBridge.isNative) return;
  const run = (start: () => Promise<void>) =>
    void start().catch((error) => log.warn("原生服務啟動失敗", error));
  run(async () => nativeBridge.hideStartOverlay?.());
  for (const start of [startAds, () => analytics.init(), startCrashReports, openCloud])
    after(0, () => run(start));
}
