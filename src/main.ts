import type Phaser from "phaser";
import { GameConfig } from "./core/config";
import { initLocale } from "./core/locale";
import { GameLogger } from "./core/logger";
import { createGame } from "./game";
import { gameManager } from "./services";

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

function startUp(game: Phaser.Game): void {
  gameManager.init(game);
  log.info("遊戲啟動完成");
}

hookFailures();
initLocale();
probeSafeArea();
createGame(startUp);
