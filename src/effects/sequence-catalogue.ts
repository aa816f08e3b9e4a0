/**
 * Describes skill effects as timed lists of steps, as data apart from the callbacks a sequence may
 * carry. Each step has a type, a delay from the start of the sequence, a duration and settings
 * that fit its type. Delays are absolute, so steps overlap freely and moving one leaves the others
 * where they are. The step helper ties settings to type while SKILL_EFFECT_SEQUENCES is written,
 * and the names of the sequences are derived from its keys.
 */
interface Place {
  /** In place of the sequence's own. */
  readonly x?: number;
  readonly y?: number;
}

/** The settings of each kind of step. */
export interface StepSettings {
  charge: { rings?: number; maxRadius?: number; color?: number; particleCount?: number };
  burst: { color?: number; radius?: number; particleCount?: number; shockwave?: boolean };
  /**
   * The interval is in milliseconds from one ring to the next. With several rings and no interval
   * they run on top of each other.
   */
  wave: { color?: number; startRadius?: number; endRadius?: number; count?: number; interval?: number };
  aura: { color?: number; radius?: number; particleCount?: number; rise?: boolean };
  flash: { color?: number; alpha?: number };
  shake: { intensity?: number };
  zoom: { targetZoom?: number; yoyo?: boolean };
  /** Whatever else belongs to the moment. */
  custom: { callback: (x: number, y: number) => void };
}

type StepType = keyof StepSettings;

/**
 * Builds one variant for each kind and joins them into a union, so checking `type` narrows
 * `config` to the settings of that kind. A new entry in StepSettings becomes a variant by itself.
 */
export type EffectStep = {
  [Type in StepType]: {
    readonly type: Type;
    /** Milliseconds after the start of the sequence. */
    readonly delay: number;
    /**
     * Milliseconds. For a wave it is the time of a single ring, for an aura the time over which
     * motes are born, so both can outlast it.
     */
    readonly duration: number;
    readonly config: Readonly<StepSettings[Type]> & Place;
  };
}[StepType];

export interface EffectSequence {
  readonly steps: readonly EffectStep[];
  readonly onStart?: () => void;
  readonly onComplete?: () => void;
}

/**
 * The type argument makes the compiler check the settings against the kind. It takes no place of
 * its own, since Place isn't part of StepSettings.
 */
function step<Type extends StepType>(
  delay: number,
  duration: number,
  type: Type,
  config: StepSettings[Type],
): EffectStep {
  // The compiler can't match a generic type to one variant of the union, hence the cast. It also
  // silences checks here, so a field added to EffectStep has to be added by hand.
  return { type, delay, duration, config } as unknown as EffectStep;
}

/**
 * Steps are timed to meet: in `ultimate` the charge ends at 800 as the flash begins, the burst
 * follows at 850, and three rings start at 1000, 1100 and 1200, the last ending at 1500. In
 * `boss_appear` the second zoom, at 1200, goes to 1 after the first went to 0.9.
 */
export const SKILL_EFFECT_SEQUENCES = {
  triple_slash: {
    steps: [
      step(0, 50, "flash", { color: 0x87ceeb, alpha: 0.3 }),
      step(0, 100, "shake", { intensity: 3 }),
      step(50, 200, "wave", { color: 0x87ceeb, startRadius: 10, endRadius: 60 }),
      step(250, 200, "wave", { color: 0x87ceeb, startRadius: 10, endRadius: 70 }),
      step(450, 200, "wave", { color: 0xadd8e6, startRadius: 10, endRadius: 80 }),
      step(450, 150, "shake", { intensity: 5 }),
    ],
  },
  ultimate: {
    steps: [
      step(0, 800, "charge", { rings: 3, maxRadius: 80, color: 0xffd700, particleCount: 20 }),
      step(0, 500, "zoom", { targetZoom: 1.1 }),
      step(800, 100, "flash", { color: 0xffffff, alpha: 0.8 }),
      step(800, 300, "shake", { intensity: 12 }),
      step(850, 400, "burst", { radius: 150, particleCount: 50, shockwave: true, color: 0xffd700 }),
      step(850, 300, "zoom", { targetZoom: 1.15, yoyo: true }),
      step(1000, 300, "wave", { color: 0xffd700, startRadius: 50, endRadius: 200, count: 3, interval: 100 }),
    ],
  },
  fire_burst: {
    steps: [
      step(0, 400, "charge", { rings: 2, maxRadius: 50, color: 0xff4400, particleCount: 15 }),
      step(400, 80, "flash", { color: 0xff8800, alpha: 0.5 }),
      step(450, 300, "burst", { radius: 100, particleCount: 30, shockwave: true, color: 0xff6600 }),
      step(450, 200, "shake", { intensity: 8 }),
    ],
  },
  ice_freeze: {
    steps: [
      step(0, 400, "wave", { color: 0x88ddff, startRadius: 0, endRadius: 100, count: 1 }),
      step(200, 150, "flash", { color: 0xaaeeff, alpha: 0.4 }),
      step(250, 500, "burst", { radius: 80, particleCount: 25, shockwave: false, color: 0x88ddff }),
    ],
  },
  lightning_strike: {
    steps: [
      step(0, 50, "flash", { color: 0xffff00, alpha: 0.9 }),
      step(0, 150, "shake", { intensity: 10 }),
      step(50, 200, "burst", { radius: 60, particleCount: 40, shockwave: true, color: 0xffff88 }),
      step(100, 30, "flash", { color: 0xffffff, alpha: 0.7 }),
    ],
  },
  heal: {
    steps: [
      step(0, 1000, "aura", { color: 0x44ff44, radius: 60, particleCount: 15, rise: true }),
      step(200, 600, "wave", { color: 0x88ff88, startRadius: 20, endRadius: 80, count: 2, interval: 200 }),
    ],
  },
  boss_appear: {
    steps: [
      step(0, 500, "zoom", { targetZoom: 0.9 }),
      step(0, 400, "shake", { intensity: 4 }),
      step(300, 200, "flash", { color: 0xff0000, alpha: 0.3 }),
      step(500, 1500, "aura", { color: 0xff4444, radius: 100, particleCount: 30, rise: false }),
      step(800, 500, "wave", { color: 0xff0000, startRadius: 0, endRadius: 150, count: 2, interval: 150 }),
      step(1200, 500, "zoom", { targetZoom: 1 }),
    ],
  },
} as const satisfies Record<string, EffectSequence>;

export type SequenceName = keyof typeof SKILL_EFFECT_SEQUENCES;
