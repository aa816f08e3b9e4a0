export interface HitEffect {
  readonly particles: number;
  readonly color: number;
  readonly ringColor: number;
  readonly ringRadius: number;
  readonly extra?: "bolts" | "slashes" | "wuxing";
}

/** What a hit of each element looks like. */
export const HIT_EFFECT_CONFIGS = {
  fire: { particles: 12, color: 0xff8800, ringColor: 0xff6600, ringRadius: 45 },
  ice: { particles: 10, color: 0x88ffff, ringColor: 0x00ffff, ringRadius: 40 },
  lightning: { particles: 15, color: 0xffff00, ringColor: 0xffff88, ringRadius: 35, extra: "bolts" },
  poison: { particles: 8, color: 0xaa44ff, ringColor: 0x9932cc, ringRadius: 35 },
  earth: { particles: 10, color: 0xaa8855, ringColor: 0x8b4513, ringRadius: 50 },
  wind: { particles: 12, color: 0x90ee90, ringColor: 0xadff2f, ringRadius: 55 },
  dark: { particles: 10, color: 0x880088, ringColor: 0x4b0082, ringRadius: 40 },
  holy: { particles: 12, color: 0xffd700, ringColor: 0xffffaa, ringRadius: 55 },
  sword: { particles: 8, color: 0xaaddff, ringColor: 0x87ceeb, ringRadius: 35, extra: "slashes" },
  spirit: { particles: 10, color: 0x4488ff, ringColor: 0x66aaff, ringRadius: 40 },
  wuxing: { particles: 15, color: 0xffffff, ringColor: 0xffd700, ringRadius: 50, extra: "wuxing" },
  magic: { particles: 10, color: 0xaa88ff, ringColor: 0x8866dd, ringRadius: 42 },
  default: { particles: 8, color: 0xffffff, ringColor: 0xffffff, ringRadius: 40 },
} as const satisfies Record<string, HitEffect>;

export type HitEffectType = keyof typeof HIT_EFFECT_CONFIGS;

/** Fire, water, wood, metal, earth. */
export const WUXING_COLORS = [0xff4400, 0x00aaff, 0x44ff44, 0xffff00, 0x8b4513] as const;
