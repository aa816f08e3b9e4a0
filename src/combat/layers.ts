import { GameConfig } from "../core/config";

/**
 * What lies over what on a battle's screen, from the ground to the last card: all that a battle shows takes its depth
 * from here. Of two things at one depth the later one lies in front.
 */
export const LAYER = {
  PLAIN: -100,
  PLAIN_LINES: -50,
  /** The fog ahead, and the light around the player. */
  PLAIN_AIR: -45,
  SIMULATOR_GRID: -9,
  SHADOWS: -1,
  /** It rises behind the fight while the player's spirit sinks. */
  LOOMING_IMMORTAL: 1,
  LEAVING_IMMORTAL: 3,
  SKILL_GROUND: 5,
  EVENT_GROUND: 30,
  DROPS: 40,
  LYING_RING: 42,
  EXP_ORBS: 45,
  BOSS_GROUND: 45,
  TRAILS: 49,
  FAR_MOTES: 50,
  REMAINS: 50,
  SPIRIT_ORBS: 50,
  PETS: 50,
  /** Each in its row, up to 50.999: whoever stands lower stands in front. */
  ENEMIES: 50,
  /** Over the last row of enemies, under their names and all that strikes: nobody dies of what the immortal thinks. */
  THOUGHTS: 50.9995,
  ENEMY_NAMES: 51,
  OPPORTUNITIES: 55,
  OPPORTUNITY_WORDS: 57,
  DUELIST: 57,
  BOSS_ZONES: 59,
  BOSS: 60,
  SKILL_LIGHT: 94,
  SKILLS: 95,
  EVENT_MARKS: 96,
  /** Over the player's own skills, as a boss's blows: nobody dodges what can't be seen. */
  ENEMY_SHOTS: 97,
  BOSS_BLOWS: 97,
  BOSS_LIGHT: 98,
  EFFECT_SEQUENCES: 98,
  BEHIND_HERO: 99,
  /** No skill, however great, hides the hero. */
  HERO: 100,
  GUIDE_ARROW: 100,
  EVENT_TINT: 100,
  SUMMONED_IMMORTAL: 149,
  SUMMON_CIRCLE: 150,
  SKILL_WORDS: 201,
  SUMMON_SHIELD: 300,
  SUMMON_CRACKS: 301,
  SUMMON_BANNER: 350,
  SUMMON_GLOW: 350,
  SUMMON_SHARDS: 400,
  SUMMON_SHOCKWAVE: 500,
  DUEL_VEIL: 850,
  DUEL_ENTRANCE: 855,
  /** The foster father comes once more, out of the dark. */
  FATHER_VEIL: 895,
  FATHER_LIGHT: 900,
  DEMON_FOG: 900,
  FATHER_MOTES: 905,
  FATHER: 910,
  FATHER_WORDS: 912,
  NEAR_MOTES: 982,
  BURSTS: 983,
  HIT_RINGS: 984,
  HIT_SPARKS: 985,
  HIT_NUMBERS: 986,
  /** From here up nothing moves when the view shakes. */
  STEADY: 990,
  /** Where a thumb comes down to steer. */
  JOYSTICK_ZONE: 998,
  JOYSTICK: 999,
  EDGE_MARKS: 999,
  HUD: 1000,
  HUD_ICONS: 1001,
  BOSS_HP: 1900,
  SURGE_FRAME: 1999,
  /** Those that are told no other depth. */
  PARTICLES: 2100,
  BOSS_POINTER: 2500,
  /** What is announced and said; `FieldWords` puts it there. */
  WORDS: 2900,
  /** Over the news that stands there when it comes: the needle doesn't wait. */
  DEBATE: 2901,
  BOSS_CARD: 2980,
  BEAST_POINTER: 2999,
  COMBO_RING: 2999,
  LOW_HP: 3000,
  SKILL_CHOICE: 3000,
  FIELD_EDGE: 3500,
  BLUR: 3800,
  VIGNETTE: 3800,
  COLOR_FILTER: 3850,
  INSPIRATION_VEIL: 3999,
  INSPIRATION: 4000,
  FLASH: 4000,
  PAUSE: 4400,
  PLAY_BUTTON: 4401,
  IMMORTAL_INTRO: 4500,
  BOSS_DEATH: 4500,
  LAST_WORDS: 4700,
  DEFEAT: 5000,
  /** Heaven's, on whoever has left the field. */
  JUDGEMENT: 5500,
  CHOICE: 9999,
  LESSON: 10_000,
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
