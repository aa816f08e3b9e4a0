import { GameConfig } from "../../core/config";

const TOP_BAR = 65;
export const NAV_HEIGHT = 85;

/** Where the lobby's things stand. Asked when a screen is built: a phone's notch raises the safe area before. */
export function lobbyLayout() {
  const { GAME_WIDTH: width, GAME_HEIGHT: height, SAFE_AREA } = GameConfig;
  const top = SAFE_AREA.TOP + TOP_BAR;
  const navY = height - NAV_HEIGHT - SAFE_AREA.BOTTOM;
  const at = (share: number): number => top + share * (navY - top);
  return {
    width,
    height,
    center: width / 2,
    barY: SAFE_AREA.TOP,
    barHeight: TOP_BAR,
    goalY: at(0.06),
    realmY: at(0.3) - 100,
    heroY: at(0.3),
    chestY: at(0.52),
    startY: at(0.72),
    navY,
  };
}
