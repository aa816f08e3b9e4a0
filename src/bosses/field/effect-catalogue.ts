import type { QualityTier } from "../../core/performance/quality-tiers";

/** How much of an effect each class of device shows. */
const VFX_QUALITY_SCALE: Readonly<Record<QualityTier, number>> = { low: 0.4, medium: 0.7, high: 1 };

/** On which of them the greatest lights also shine on what is around them. */
const VFX_GLOW_ON_QUALITY: Readonly<Record<QualityTier, boolean>> = { low: false, medium: false, high: true };
export const hasWideGlow = (quality: QualityTier): boolean => VFX_GLOW_ON_QUALITY[quality];

export const scaledEffectCount = (count: number, quality: QualityTier): number =>
  Math.max(1, Math.floor(count * VFX_QUALITY_SCALE[quality]));

export const SWORD_PALETTE = { main: 0x40ff60, core: 0xffffff, dark: 0x206030 } as const;
export const FIRE_PALETTE = { main: 0xff6020, core: 0xffee80, dark: 0x802000, ember: 0xffaa40 } as const;
export const EARTH_PALETTE = { main: 0xa08060, core: 0xffe8a0, dark: 0x402818, rock: 0x808080 } as const;

/** The pictures that fallen masters throw, by the names under which they are loaded. */
export const FALLEN_FX_TEXTURE_KEYS = {
  SWORD: "fallen_svg_sword",
  RUNE: "fallen_svg_rune",
  CRACK: "fallen_svg_crack",
  LEAF: "fallen_svg_leaf",
  CHAIN: "fallen_svg_chain",
  FEATHER: "fallen_svg_feather",
  SKULL: "fallen_svg_skull",
  METEOR: "fallen_svg_meteor",
  ROCK: "fallen_svg_rock",
} as const;

/** Pixels a second, milliseconds, and sizes as multiples of a dot of four pixels. */
export interface SparkOptions {
  readonly count?: number;
  /** Each spark takes one of them. */
  readonly colors?: readonly number[];
  readonly speedMin?: number;
  readonly speedMax?: number;
  readonly lifespan?: number;
  readonly scaleStart?: number;
  readonly scaleEnd?: number;
  readonly gravityY?: number;
  /** They leave between these angles, in degrees clockwise from the right. */
  readonly angleMin?: number;
  readonly angleMax?: number;
}

export interface RayOptions {
  readonly count?: number;
  readonly minLen?: number;
  readonly maxLen?: number;
  readonly coreColor?: number;
  readonly glowColor?: number;
  readonly minW?: number;
  readonly maxW?: number;
  readonly fadeIn?: number;
  readonly hold?: number;
  readonly fadeOut?: number;
  readonly angleSpread?: number;
  readonly baseAngle?: number;
  readonly delay?: number;
}

export interface GlowBurstOptions extends Omit<SparkOptions, "colors" | "scaleStart" | "scaleEnd"> {
  readonly coreColor?: number;
  readonly glowColor?: number;
}

export interface TrailOptions extends Omit<SparkOptions, "count"> {
  readonly steps?: number;
  readonly perStep?: number;
  readonly spread?: number;
}

export interface RingBurstOptions extends Omit<SparkOptions, "count" | "speedMin" | "speedMax"> {
  readonly rMin?: number;
  readonly rMax?: number;
  readonly rStep?: number;
  readonly perRing?: number;
  readonly speedOut?: number;
}

export interface WaveOptions extends Omit<SparkOptions, "count" | "speedMin" | "speedMax"> {
  readonly waves?: number;
  readonly perWave?: number;
  /** Between two waves. */
  readonly interval?: number;
  readonly baseR?: number;
  readonly rStep?: number;
  readonly speedOut?: number;
}

export interface SpiralOptions extends Omit<SparkOptions, "count" | "speedMin" | "speedMax"> {
  readonly r?: number;
  /** Radians for each 16 ms. */
  readonly angularSpeed?: number;
  /** Sparks for each 16 ms. */
  readonly perFrame?: number;
  readonly duration?: number;
  /** Below 0 they are drawn in. */
  readonly speedOut?: number;
}
