import { GameConfig } from "../core/config";

/** What lies over what on the battle's screen. The field stays below all of it. */
export const LAYER = {
  HUD: 1000,
  HUD_ICONS: 1001,
  WARNING: 1500,
  WAVE_NOTICE: 1800,
  BOSS_HP: 1900,
  SURGE_FRAME: 1999,
  SURGE_WARNING: 2000,
  WISH: 2000,
  SURGE_BANNER: 2001,
  BOSS_POINTER: 2500,
  BEAST_POINTER: 2999,
  COMBO_RING: 2999,
  LOW_HP: 3000,
  EVOLUTION: 3000,
  BANNER: 3001,
  REWARD: 3200,
  EVENT_RESULT: 3500,
  RESONANCE: 3800,
  EVENT_TITLE: 3998,
  INSPIRATION: 4000,
  PAUSE: 4400,
  CHOICE: 9999,
} as const;

/**
 * The middles of the HUD's rows, from the notch down, and the lower edge of the band behind the bars. A function,
 * since start-up may still raise the safe area.
 */
export function hudRows() {
  const { TOP } = GameConfig.SAFE_AREA;
  return {
    hp: TOP + 18,
    spirit: TOP + 36,
    exp: TOP + 48,
    counters: TOP + 64,
    bandBottom: TOP + 79,
    icons: TOP + 82,
    /** Below the boss's panel: what comes and goes here covers nothing. */
    warning: TOP + 152,
  };
}
