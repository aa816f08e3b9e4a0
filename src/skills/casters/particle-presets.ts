/*
 * Turns the name of an element or a kind of particle, plus the skill's own colour, into the
 * settings of one particle burst. Constant tables hold the presets, built by one positional
 * helper, and a curried function makes a lookup out of each table. A lookup takes the preset or a
 * plain fallback and returns a new object with the tint appended, so the colour lists in the
 * tables don't grow.
 */
import type { ParticleBurstConfig } from "../../effects/particle-catalogue";

type Preset = ParticleBurstConfig & { readonly color: readonly number[] };
/**
 * For scale and alpha the pair becomes start and end, so it may fall, as in [0.4, 0]; for speed
 * and lifespan it becomes min and max, so the smaller number comes first.
 */
type Span = readonly [from: number, to: number];

/**
 * Four spans stand in a row and share one type, so swapping two of them still compiles: the order
 * is scale, alpha, speed, lifespan. A preset that wants NORMAL must spell out its gravity too,
 * even when it is 0, as dark does.
 */
const burst = (
  color: readonly number[],
  scale: Span,
  alpha: Span,
  speed: Span,
  lifespan: Span,
  quantity: number,
  gravityY = 0,
  blendMode: "ADD" | "NORMAL" = "ADD",
): Preset => ({
  color,
  scale: { start: scale[0], end: scale[1] },
  alpha: { start: alpha[0], end: alpha[1] },
  speed: { min: speed[0], max: speed[1] },
  lifespan: { min: lifespan[0], max: lifespan[1] },
  quantity,
  gravityY,
  blendMode,
});

/**
 * The colour list is empty, so a name without a preset bursts in the tint alone.
 */
const PLAIN = burst([], [0.4, 0], [1, 0], [40, 100], [400, 600], 10);

type Presets = Readonly<Record<string, Preset>>;

/** What bursts where a skill of an element strikes. The skill's own colour joins these. */
const ELEMENT_PARTICLE_PRESETS: Presets = {
  fire: burst([0xff4400, 0xff8800], [0.6, 0], [0.9, 0], [30, 80], [300, 500], 15, -50),
  ice: burst([0x88ddff, 0xaaeeff], [0.3, 0.1], [1, 0], [20, 60], [400, 700], 10, 20, "NORMAL"),
  lightning: burst([0xffff00, 0xffffaa], [0.4, 0], [1, 0], [80, 150], [100, 200], 12),
  wind: burst([0x90ee90, 0xadff2f], [0.4, 0], [0.8, 0], [50, 120], [300, 500], 10, -30),
  earth: burst([0x8b4513, 0xa0522d], [0.5, 0.1], [1, 0.3], [20, 50], [400, 600], 8, 50, "NORMAL"),
  illusion: burst([0xdda0dd, 0xe6e6fa], [0.4, 0], [0.7, 0], [30, 70], [500, 800], 12),
  dark: burst([0x2f2f2f, 0x555555], [0.4, 0], [0.9, 0], [40, 90], [300, 500], 10, 0, "NORMAL"),
  spirit: burst([0x4488ff, 0x66aaff], [0.5, 0], [0.8, 0], [30, 70], [400, 600], 8, -40),
  dragon: burst([0x4169e1, 0x1e90ff], [0.6, 0], [1, 0], [50, 100], [400, 600], 15),
};

/** The same for each kind of particle that a catalogue names. */
const PARTICLE_TYPE_PRESETS: Presets = {
  sword: burst([0x87ceeb, 0xadd8e6], [0.4, 0], [1, 0], [80, 150], [200, 400], 12),
  fire: burst([0xff4400, 0xff8800], [0.6, 0], [0.9, 0], [30, 80], [300, 500], 18, -50),
  earth: burst([0x8b4513, 0xa0522d], [0.5, 0.1], [1, 0.3], [30, 70], [400, 600], 15, 80, "NORMAL"),
  wind: burst([0x90ee90, 0xadff2f], [0.4, 0], [0.8, 0], [60, 140], [300, 500], 12, -40),
  ice: burst([0x87cefa, 0xadd8e6], [0.4, 0.1], [1, 0], [30, 80], [500, 800], 15, 30, "NORMAL"),
  smoke: burst([0xdda0dd, 0xe6e6fa], [0.5, 0.2], [0.6, 0], [20, 50], [600, 1000], 10, -20, "NORMAL"),
  ghost: burst([0xe6e6fa, 0xffffff], [0.4, 0], [0.5, 0], [30, 60], [500, 800], 8, -30),
  magic: burst([0x8844ff, 0xaa66ff], [0.5, 0], [1, 0], [50, 120], [400, 600], 15),
  shield: burst([0x808080, 0xc0c0c0], [0.3, 0.1], [0.8, 0], [20, 40], [400, 600], 8, 0, "NORMAL"),
  dragon: burst([0x4169e1, 0x1e90ff], [0.6, 0], [1, 0], [60, 130], [400, 600], 18),
  holy: burst([0xffd700, 0xfffacd], [0.5, 0], [1, 0], [40, 100], [400, 600], 12, -30),
  lightning: burst([0xffff00, 0xffffaa], [0.5, 0], [1, 0], [100, 200], [100, 200], 15),
  blood: burst([0x8b0000, 0xdc143c], [0.4, 0.1], [1, 0.3], [30, 70], [300, 500], 10, 50, "NORMAL"),
  arrow: burst([0x90ee90, 0xadff2f], [0.3, 0], [1, 0], [100, 180], [200, 300], 8),
  trail: burst([0xe0ffff, 0xafeeee], [0.3, 0], [0.7, 0], [20, 40], [300, 500], 6),
};

/** Where an immortal's own skill bursts otherwise. */
const BY_IMMORTALS: Presets = {
  ...PARTICLE_TYPE_PRESETS,
  dragon: burst([0x4169e1, 0x1e90ff], [0.6, 0], [1, 0], [60, 120], [400, 600], 18),
  holy: burst([0xffffff, 0xffffaa], [0.4, 0], [1, 0], [40, 80], [400, 600], 12, -30),
  lightning: burst([0xffff00, 0xffffaa], [0.4, 0], [1, 0], [100, 180], [100, 200], 15),
  blood: burst([0xff2222, 0x8b0000], [0.4, 0.1], [1, 0.3], [30, 80], [300, 500], 8, 100, "NORMAL"),
  arrow: burst([0x87ceeb, 0xadd8e6], [0.3, 0], [1, 0], [100, 180], [150, 300], 8),
  trail: burst([], [0.3, 0], [0.6, 0], [20, 50], [300, 500], 6, 0, "NORMAL"),
};

/**
 * Binds a table once and returns the lookup over it. Ice with a tint of 1 gives [0x88ddff,
 * 0xaaeeff, 1].
 */
const tinted =
  (presets: Presets) =>
  (name: string, tint: number): ParticleBurstConfig => {
    const preset = presets[name] ?? PLAIN;
    // The copy is shallow: the colour list is new, but scale, alpha, speed and lifespan are still
    // the table's own objects, so whoever receives the result must not write to them.
    return { ...preset, color: [...preset.color, tint] };
  };

export const getParticleConfigFromElement = tinted(ELEMENT_PARTICLE_PRESETS);
export const getParticleConfigFromParticleType = tinted(PARTICLE_TYPE_PRESETS);
/**
 * Kinds that immortals don't override, such as smoke, come from the shared table unchanged.
 */
export const getImmortalBurst = tinted(BY_IMMORTALS);
