/**
 * Describes the kinds of drifting motes as plain data. `AmbientParticleSystem` takes one entry at
 * a time and picks each mote's size, speed, alpha and life at random from the ranges. Speeds and
 * lives count in sixtieths of a second and are scaled by elapsed time there, so they don't depend
 * on the frame rate. The keys of the table form the type of the names, so a renamed entry shows up
 * at compile time wherever it is used.
 */
type Range = readonly [min: number, max: number];

export interface AmbientPreset {
  /**
   * Places for motes. It also sets the pace of renewal, which is `count` divided by the mean
   * lifespan.
   */
  readonly count: number;
  readonly colors: readonly number[];
  readonly sizeRange: Range;
  /** Pixels for each 1/60 s. */
  readonly speedRange: Range;
  /**
   * The peak, before the fade at both ends of a life and the pulse lower it.
   */
  readonly alphaRange: Range;
  readonly direction: "up" | "down" | "left" | "right" | "radial" | "random";
  /** Radians around the direction. */
  readonly spread: number;
  /** In sixtieths of a second. */
  readonly lifespan: Range;
  readonly glow: boolean;
  readonly pulse: boolean;
  /** Beneath the actors, or over them. */
  readonly layer: "background" | "foreground";
}

/**
 * A full turn lets a mote head anywhere, whatever its direction says. Later "radial" ones are
 * still turned away from their centre when they enter.
 */
const ALL_AROUND = 2 * Math.PI;

/**
 * Speed times lifespan is the way a mote gets: rain covers 8 × 30 = 240 to 12 × 50 = 600 pixels,
 * `spirit_faint` only 40 to 200. Changing one range alone also changes how far motes come in from
 * the edge.
 */
export const AMBIENT_PARTICLE_PRESETS = {
  spirit_faint: {
    count: 30,
    colors: [0x4488ff, 0x66aaff, 0x88ccff],
    layer: "background",
    sizeRange: [1, 3],
    speedRange: [0.2, 0.5],
    alphaRange: [0.1, 0.3],
    direction: "up",
    spread: 0.5,
    lifespan: [200, 400],
    glow: true,
    pulse: true,
  },
  demon_mist: {
    count: 40,
    colors: [0x8844aa, 0xaa66cc, 0x663388],
    layer: "background",
    sizeRange: [2, 5],
    speedRange: [0.3, 0.8],
    alphaRange: [0.15, 0.35],
    direction: "random",
    spread: ALL_AROUND,
    lifespan: [300, 500],
    glow: true,
    pulse: false,
  },
  boss_pressure: {
    count: 50,
    colors: [0xff2222, 0xaa0000, 0xff4444],
    layer: "foreground",
    sizeRange: [1, 4],
    speedRange: [0.5, 1.5],
    alphaRange: [0.1, 0.25],
    direction: "radial",
    spread: ALL_AROUND,
    lifespan: [150, 300],
    glow: true,
    pulse: true,
  },
  rain: {
    count: 100,
    colors: [0x6688aa, 0x88aacc],
    layer: "foreground",
    sizeRange: [1, 2],
    speedRange: [8, 12],
    alphaRange: [0.3, 0.6],
    direction: "down",
    spread: 0.1,
    lifespan: [30, 50],
    glow: false,
    pulse: false,
  },
  leaves: {
    count: 20,
    colors: [0x88aa44, 0xaacc66, 0x668822, 0xcc8844],
    layer: "foreground",
    sizeRange: [3, 6],
    speedRange: [0.5, 1.5],
    alphaRange: [0.6, 0.9],
    direction: "down",
    spread: 0.8,
    lifespan: [200, 400],
    glow: false,
    pulse: false,
  },
  snow: {
    count: 60,
    colors: [0xffffff, 0xeeeeff, 0xddddff],
    layer: "foreground",
    sizeRange: [2, 4],
    speedRange: [0.5, 1.5],
    alphaRange: [0.5, 0.9],
    direction: "down",
    spread: 0.3,
    lifespan: [150, 300],
    glow: true,
    pulse: false,
  },
  dust: {
    count: 25,
    colors: [0xaaaaaa, 0xbbbbbb, 0x999999],
    layer: "background",
    sizeRange: [1, 2],
    speedRange: [0.1, 0.3],
    alphaRange: [0.2, 0.4],
    direction: "random",
    spread: ALL_AROUND,
    lifespan: [300, 600],
    glow: false,
    pulse: false,
  },
  embers: {
    count: 35,
    colors: [0xff4400, 0xff8800, 0xffaa00, 0xffcc00],
    layer: "foreground",
    sizeRange: [1, 3],
    speedRange: [0.5, 1.5],
    alphaRange: [0.4, 0.8],
    direction: "up",
    spread: 0.6,
    lifespan: [100, 200],
    glow: true,
    pulse: true,
  },
  immortal_aura: {
    count: 45,
    colors: [0xffd700, 0xffee88, 0xffffaa, 0xffffff],
    layer: "background",
    sizeRange: [1, 4],
    speedRange: [0.3, 0.8],
    alphaRange: [0.2, 0.5],
    direction: "up",
    spread: 0.4,
    lifespan: [200, 400],
    glow: true,
    pulse: true,
  },
} as const satisfies Record<string, AmbientPreset>;

export type AmbientName = keyof typeof AMBIENT_PARTICLE_PRESETS;
