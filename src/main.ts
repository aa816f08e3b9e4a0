import type Phaser from "phaser";
import { redemptionSystem } from "./account/codes/redemption-system";
import { grantMissedTitles } from "./account/missed-titles";
import "./account/tutorial/tutorial-system";
import { limitGame } from "./core/audio/limiter";
import { GameEvents } from "./core/bus/game-events";
import { GameConfig } from "./core/config";
import { getLocale, initLocale } from "./core/locale";
import { GameLogger } from "./core/logger";
import { askToTurnUpright } from "./core/screen/upright";
import { after } from "./core/time";
import { createGame } from "./game";
import { loadEmotionLines } from "./immortals/emotion-lines";
import { nativeBridge } from "./platform/native-bridge";
import { startOnPhone } from "./platform/phone-start";
import { greetInLoadingOverlay } from "./scenes/loading-overlay";
import {
  eventBus,
  gameManager,
  hapticService,
  saveSystem,
  sceneManager,
  trackAchievements,
} from "./services";

const log = GameLogger.create("Main");

function hookFailures(): void {
  window.onerror = (message, source, lineno, colno, error) => {
    log.error("Global Error", { message, source, lineno, colno, error });
    return false;
  };
  window.onunhandledrejection = (event) => log.error("Unhandled Promise", event.reason);
}

/** Raises the space that layouts keep free to what this device's notch and rounded corners take. */
function probeSafeArea(): void {
  const inset = (side: "top" | "bottom"): number => {
    const probe = document.createElement("div");
    probe.style.cssText = `position:fixed;visibility:hidden;width:0;height:env(safe-area-inset-${side},0px)`;
    document.body.append(probe);
    const size = Number.parseInt(getComputedStyle(probe).height, 10) || 0;
    probe.remove();
    return size;
  };
  const { SAFE_AREA } = GameConfig;
  SAFE_AREA.TOP = Math.max(SAFE_AREA.TOP, inset("top"));
  SAFE_AREA.BOTTOM = Math.max(SAFE_AREA.BOTTOM, inset("bottom"));
}

/** The phone may end the page at any time once it's hidden: what was earned is written down before. */
function followPage(): void {
  document.addEventListener("visibilitychange", () => {
    eventBus.emit(document.hidden ? GameEvents.GAME_PAUSE : GameEvents.GAME_RESUME);
    if (document.hidden) saveSystem.save();
  });
  window.addEventListener("pagehide", () => void saveSystem.save());
  nativeBridge.onBackButton?.((canGoBack) => {
    if (!canGoBack) nativeBridge.minimizeApp?.();
  });
}

/** Runs once, when the engine has booted. The order holds: services further down rely on the loaded slot. */
function startUp(game: Phaser.Game): void {
  limitGame(game);
  saveSystem.init();
  gameManager.init(game);
  sceneManager.init(game);
  saveSystem.load();
  grantMissedTitles();
  trackAchievements();
  after(0, () => void redemptionSystem.init());
  after(0, () => void hapticService.init());
  startOnPhone();
  log.info("遊戲啟動完成");
}

hookFailures();
initLocale();
probeSafeArea();
document.documentElement.lang = { zh_TW: "zh-Hant", en: "en", ja: "ja" }[getLocale()];
greetInLoadingOverlay();
askToTurnUpright();
void loadEmotionLines();
createGame(startUp);
followPage();
