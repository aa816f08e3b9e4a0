/**
 * Describes how a trail looks and how long it lasts, and offers ready-made descriptions by name.
 * It is plain data: a trail reads it whenever it notes, ages or draws its points, so a preset's
 * length on screen follows from the point limit, the lifespan and the speed of what it follows.
 */
export interface TrailPreset {
  readonly maxPoints: number;
  /** In steps of 16 ms. */
  readonly pointLifespan: number;
  /**
   * Pixels at the head for lines and beams; ribbons and particles start at twice this.
   */
  readonly width: number;
  readonly startColor: number;
  readonly endColor: number;
  /**
   * Opacity at the head, while endAlpha belongs to the far end; getAlpha blends between them by
   * progress.
   */
  readonly startAlpha: number;
  readonly endAlpha: number;
  readonly style: "line" | "particles" | "beam" | "ribbon";
  /**
   * With "sudden" the first 70 percent keeps startAlpha and the rest drops to nothing.
   */
  readonly fadeMode: "smooth" | "linear" | "sudden";
  readonly glow?: { readonly color: number; readonly size: number };
}

/**
 * The check against TrailPreset leaves the keys as they are written, which TrailName needs. A
 * sword point lasts 12 steps of 16 ms, so 192 ms.
 */
export const TRAIL_PRESETS = {
  sword: {
    maxPoints: 15,
    pointLifespan: 12,
    width: 3,
    style: "ribbon",
    fadeMode: "smooth",
    startColor: 0x87ceeb,
    endColor: 0x4169e1,
    startAlpha: 0.9,
    endAlpha: 0,
    glow: { color: 0xadd8e6, size: 6 },
  },
  fire: {
    maxPoints: 20,
    pointLifespan: 15,
    width: 5,
    style: "particles",
    fadeMode: "smooth",
    startColor: 0xffff00,
    endColor: 0xff4400,
    startAlpha: 1,
    endAlpha: 0,
    glow: { color: 0xff8800, size: 10 },
  },
  ice: {
    maxPoints: 12,
    pointLifespan: 18,
    width: 4,
    style: "line",
    fadeMode: "linear",
    startColor: 0xffffff,
    endColor: 0x88ddff,
    startAlpha: 0.8,
    endAlpha: 0,
    glow: { color: 0xaaeeff, size: 5 },
  },
  lightning: {
    maxPoints: 8,
    pointLifespan: 6,
    width: 2,
    style: "beam",
    fadeMode: "sudden",
    startColor: 0xffffff,
    endColor: 0xffff00,
    startAlpha: 1,
    endAlpha: 0.5,
    glow: { color: 0xffff88, size: 8 },
  },
  poison: {
    maxPoints: 25,
    pointLifespan: 25,
    width: 6,
    style: "particles",
    fadeMode: "smooth",
    startColor: 0x88ff88,
    endColor: 0x448844,
    startAlpha: 0.6,
    endAlpha: 0,
  },
  spirit: {
    maxPoints: 18,
    pointLifespan: 20,
    width: 4,
    style: "ribbon",
    fadeMode: "smooth",
    startColor: 0xffffff,
    endColor: 0x4488ff,
    startAlpha: 0.8,
    endAlpha: 0,
    glow: { color: 0x66aaff, size: 7 },
  },
  dark: {
    maxPoints: 20,
    pointLifespan: 22,
    width: 5,
    style: "ribbon",
    fadeMode: "smooth",
    startColor: 0x8844aa,
    endColor: 0x220044,
    startAlpha: 0.7,
    endAlpha: 0,
  },
  wind: {
    maxPoints: 10,
    pointLifespan: 8,
    width: 2,
    style: "line",
    fadeMode: "smooth",
    startColor: 0xaaffaa,
    endColor: 0x66ff66,
    startAlpha: 0.9,
    endAlpha: 0,
    glow: { color: 0xccffcc, size: 4 },
  },
} as const satisfies Record<string, TrailPreset>;

export type TrailName = keyof typeof TRAIL_PRESETS;
