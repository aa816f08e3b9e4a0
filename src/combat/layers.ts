import { GameConfig } from "../core/config";

/** What lies over what on the battle's screen. The field stays below all of it. */
export const LAYER = {
  /** From here up nothing moves when the view shakes. */
  STEADY: 990,
  HUD: 1000,
  HUD_ICONS: 1001,
  BOSS_HP: 1900,
  SURGE_FRAME: 1999,
  BOSS_POINTER: 2500,
  /** What is announced and said; `FieldWords` puts it there. */
  WORDS: 2900,
  BOSS_CARD: 2980,
  BEAST_POINTER: 2999,
  COMBO_RING: 2999,
  LOW_HP: 3000,
  INSPIRATION: 4000,
  PAUSE: 4400,
  CHOICE: 9999,
} as const;

/** The realm stands left of the pause button, and the wave left of the realm. */
export const REALM_LABEL = { RIGHT: GameConfig.GAME_WIDTH - 42, WIDTH: 48 };

const lowered = { event: 0, duel: 0 };
/** From one panel to the next below it. */
export const PANEL_ROW = 41;

/** A panel needs more than its row, or has given it to a boss: the field begins so much lower. */
export function lowerField(owner: keyof typeof lowered, pixels: number): void {
  lowered[owner] = pixels;
}

/**
 * The middles of the HUD's rows, from the notch down, and the edges between them. A function, since start-up may
 * still raise the safe area.
 */
export function hudRows() {
  const { TOP } = GameConfig.SAFE_AREA;
  return {
    hp: TOP + 18,
    spirit: TOP + 36,
    exp: TOP + 48,
    counters: TOP + 64,
    companion: TOP + 82,
    /** The lower edge of the band behind the bars. */
    bandBottom: TOP + 92,
    icons: TOP + 107,
    /** A boss's panel, or else an event's. */
    panel: TOP + 141,
    /** Below a boss's panel, and an event's that was there before. */
    duelPanel: TOP + 141 + PANEL_ROW + lowered.event,
    /** From here down nothing of the HUD stands. */
    fieldTop: TOP + 163 + lowered.event + lowered.duel,
  };
}
