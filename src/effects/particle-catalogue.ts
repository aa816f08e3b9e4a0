/**
 * Holds the settings of particle bursts as plain data and draws nothing itself. PARTICLE_PRESETS
 * names ready-made bursts in the form of ParticleBurstConfig, and ELEMENT_PARTICLES leads from an
 * element to one of those names, so a lookup goes from element to name to settings. A Span gives
 * the bounds of a value, a Change where it begins and where it ends. The names come from the
 * presets' own keys, so the compiler rejects an element that points to a preset that isn't there.
 */
interface Span {
  readonly min: number;
  readonly max: number;
}

/**
 * Unlike a Span this has a direction, and start may be the larger: a scale from 0.5 to 0 takes the
 * 16 pixel disc from 8 pixels to nothing.
 */
interface Change {
  readonly start: number;
  readonly end: number;
}

/** One burst of particles; what is left out takes its default. */
export interface ParticleBurstConfig {
  /** Each particle takes one of them. */
  readonly color?: number | readonly number[];
  /** Of a disc 16 pixels wide. */
  readonly scale?: Change;
  readonly alpha?: Change;
  /** Pixels a second. */
  readonly speed?: Span;
  /** Milliseconds. */
  readonly lifespan?: Span | number;
  readonly quantity?: number;
  /** Pixels a second, each second; positive is down. */
  readonly gravityY?: number;
  /**
   * ADD sums a particle's colour with what lies beneath, so overlaps grow brighter and dark
   * colours hardly show; the grey DEATH burst leaves it out.
   */
  readonly blendMode?: "ADD" | "NORMAL";
  /** Degrees; 270 is up. */
  readonly angle?: Span;
  /** The key of a picture in place of the disc. */
  readonly texture?: string;
  /** Milliseconds from one particle of a stream to the next. */
  readonly frequency?: number;
}

const span = (min: number, max: number): Span => ({ min, max });
const change = (start: number, end: number): Change => ({ start, end });

/**
 * `satisfies` checks each entry against the config without widening the keys to string. Gravity
 * adds up over a life: BLOOD, at 100 for at most 500 ms, gains 50 pixels a second downwards and
 * drops 12.5 pixels further than it would without.
 */
export const PARTICLE_PRESETS = {
  SPARK: {
    color: [0xffd700, 0xffa500, 0xffff00],
    scale: change(0.5, 0),
    alpha: change(1, 0),
    speed: span(50, 150),
    lifespan: span(200, 400),
    quantity: 10,
    blendMode: "ADD",
  },
  BLOOD: {
    color: [0xff2222],
    scale: change(0.4, 0.1),
    alpha: change(1, 0.3),
    speed: span(30, 80),
    lifespan: span(300, 500),
    quantity: 5,
    gravityY: 100,
  },
  HEAL: {
    color: [0x44ff44, 0x88ff88],
    scale: change(0.3, 0),
    alpha: change(0.8, 0),
    speed: span(20, 50),
    lifespan: span(500, 800),
    quantity: 8,
    gravityY: -30,
    blendMode: "ADD",
  },
  MAGIC: {
    color: [0x8844ff, 0xaa66ff, 0xcc88ff],
    scale: change(0.4, 0),
    alpha: change(1, 0),
    speed: span(40, 100),
    lifespan: span(400, 600),
    quantity: 12,
    blendMode: "ADD",
  },
  FIRE: {
    color: [0xff4400, 0xff8800, 0xffcc00],
    scale: change(0.6, 0),
    alpha: change(0.9, 0),
    speed: span(30, 80),
    lifespan: span(300, 500),
    quantity: 15,
    gravityY: -50,
    blendMode: "ADD",
  },
  ICE: {
    color: [0x88ddff, 0xaaeeff, 0xccffff],
    scale: change(0.3, 0.1),
    alpha: change(1, 0),
    speed: span(20, 60),
    lifespan: span(400, 700),
    quantity: 10,
    gravityY: 20,
  },
  EXP: {
    color: [0x88ff88, 0xaaffaa],
    scale: change(0.4, 0),
    alpha: change(1, 0),
    speed: span(50, 100),
    lifespan: span(300, 500),
    quantity: 6,
    gravityY: -20,
    blendMode: "ADD",
  },
  ELECTRIC: {
    color: [0x00bfff, 0x0080ff, 0x00ffff],
    scale: change(0.5, 0),
    alpha: change(1, 0),
    speed: span(60, 120),
    lifespan: span(200, 400),
    quantity: 15,
    blendMode: "ADD",
  },
  SPIRIT: {
    color: [0x4488ff, 0x66aaff, 0x88ccff],
    scale: change(0.5, 0),
    alpha: change(0.8, 0),
    speed: span(30, 70),
    lifespan: span(400, 600),
    quantity: 8,
    gravityY: -40,
    blendMode: "ADD",
  },
  DEATH: {
    color: [0x555555, 0x777777, 0x999999, 0xaaaaaa],
    scale: change(0.15, 0),
    alpha: change(0.8, 0),
    speed: span(20, 60),
    lifespan: span(400, 700),
    quantity: 30,
    gravityY: -15,
  },
  DEATH_NORMAL: {
    color: [0x448844],
    scale: change(0.2, 0),
    alpha: change(0.9, 0),
    speed: span(40, 100),
    lifespan: span(200, 400),
    quantity: 8,
    gravityY: -20,
  },
  DEATH_ELITE: {
    color: [0xcc8800, 0xffaa00],
    scale: change(0.25, 0),
    alpha: change(1, 0),
    speed: span(60, 140),
    lifespan: span(300, 500),
    quantity: 15,
    gravityY: -25,
    blendMode: "ADD",
  },
} as const satisfies Record<string, ParticleBurstConfig>;

/**
 * Follows the keys above: renaming a preset stops the build wherever the old name is still given
 * as this type.
 */
export type ParticlePresetName = keyof typeof PARTICLE_PRESETS;

/** What an element throws about; any other throws sparks. */
export const ELEMENT_PARTICLES = {
  fire: "FIRE",
  ice: "ICE",
  lightning: "ELECTRIC",
  poison: "BLOOD",
  spirit: "SPIRIT",
  dark: "MAGIC",
  wind: "HEAL",
} as const satisfies Record<string, ParticlePresetName>;
