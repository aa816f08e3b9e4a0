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
  FIELD_EDGE: 3500,
  INSPIRATION: 4000,
  PAUSE: 4400,
  CHOICE: 9999,
  /** In front of every card. */
  SONG: 10_001,
} as const;

/** The realm stands at the right end of the HP bar, and the wave left of the realm. */
export const REALM_LABEL = { RIGHT: GameConfig.GAME_WIDTH - 15, WIDTH: 48 };

const lowered = { boss: 0, event: 0, duel: 0 };
/** From one panel to the next below it. */
export const PANEL_ROW = 41;

/** A panel takes so much below the passive skills, or nothing any more. */
export function lowerField(owner: keyof typeof lowered, pixels: number): void {
  lowered[owner] = pixels;
}

/** Whether a boss's panel stands there. */
export const isBossShown = (): boolean => lowered.boss > 0;

/**
 * The middles of the HUD's rows, from the notch down, and the edges between them. A function, since start-up may
 * still raise the safe area.
 */
export function hudRows() {
  const { TOP } = GameConfig.SAFE_AREA;
  const { boss, event, duel } = lowered;
  const panels = boss + event + duel;
  return {
    hp: TOP + 18,
    spirit: TOP + 36,
    exp: TOP + 48,
    counters: TOP + 64,
    /** The lower edge of the band behind the bars. */
    bandBottom: TOP + 79,
    icons: TOP + 84,
    panel: TOP + 114,
    /** Below a boss's panel. */
    eventPanel: TOP + 114 + boss,
    /** Below a boss's panel, and an event's that was there before. */
    duelPanel: TOP + 114 + boss + event,
    /** What is said about the fight, below all panels. */
    comment: TOP + 114 + panels,
    /** Small words at things may rise so high. */
    wordsTop: TOP + (panels > 0 ? 94 + panels : 79),
    /** From here down nothing of the HUD stands. */
    fieldTop: TOP + 95 + Math.max(PANEL_ROW, panels),
  };
}
