import type { RealmId } from "../core/config";

export interface GroundGrid {
  /** How strongly its lines run together towards the top of the screen: 0 is flat. */
  readonly strength: number;
  readonly glow?: { readonly color: number; readonly alpha: number };
  /** Seconds of the ground's own clock for one breath, and how much brighter it gets. */
  readonly breath?: { readonly seconds: number; readonly amplitude: number };
}

type DriftKind = "dots" | "stars" | "clouds" | "runes" | "nebula" | "silhouette";

/** Things that float far below or above the field, and so pass by more slowly than it. */
export interface DriftLayer {
  readonly type: DriftKind;
  /** The share of the player's way by which it moves. */
  readonly scrollFactor: number;
  readonly alpha: number;
  readonly color: number;
  readonly count: number;
  readonly sizeRange: readonly [min: number, max: number];
  readonly animSpeed: number;
}

/** Under whoever stands there: its distance below the middle, and its size as shares of theirs. */
export interface GroundShadow {
  readonly alpha: number;
  readonly offsetY: number;
  readonly widthRatio: number;
  readonly heightRatio: number;
}

export interface RealmGround {
  readonly grid: GroundGrid;
  /** Back to front. */
  readonly drift: readonly DriftLayer[];
  readonly fog?: { readonly color: number; readonly topAlpha: number; readonly heightRatio: number };
  /** The light on the player; `pulse` is the seconds from one swell to the next. */
  readonly light?: {
    readonly color: number;
    readonly alpha: number;
    readonly radius: number;
    readonly pulse?: number;
  };
  readonly shadow: GroundShadow;
  /** How large things look at the top of the screen and at its foot. Without it the ground is flat, and nobody is sorted. */
  readonly depth?: { readonly scaleRange: readonly [top: number, foot: number] };
}

const shadow = (alpha: number, offsetY: number, widthRatio: number, heightRatio: number): GroundShadow => ({
  alpha,
  offsetY,
  widthRatio,
  heightRatio,
});

const drift = (
  type: DriftKind,
  scrollFactor: number,
  alpha: number,
  color: number,
  count: number,
  sizeRange: readonly [number, number],
  animSpeed: number,
): DriftLayer => ({ type, scrollFactor, alpha, color, count, sizeRange, animSpeed });

export const PSEUDO3D_REALM_CONFIG: Readonly<Record<RealmId, RealmGround>> = {
  fanren: {
    grid: { strength: 0 },
    drift: [drift("dots", 0.15, 0.05, 0x4466aa, 12, [1, 2], 0.2)],
    shadow: shadow(0.12, 12, 0.7, 0.3),
  },
  lianqi: {
    grid: { strength: 0.25, glow: { color: 0x33aa55, alpha: 0.08 } },
    drift: [
      drift("dots", 0.08, 0.2, 0x66ddaa, 40, [1, 3], 0.4),
      drift("clouds", 0.2, 0.15, 0x44bb77, 12, [40, 80], 0.12),
      drift("runes", 0.35, 0.12, 0x88eebb, 6, [8, 14], 0.5),
    ],
    fog: { color: 0x061a0c, topAlpha: 0.7, heightRatio: 0.25 },
    light: { color: 0x44bb77, alpha: 0.1, radius: 130, pulse: 2.5 },
    shadow: shadow(0.25, 14, 0.85, 0.22),
    depth: { scaleRange: [0.95, 1.05] },
  },
  zhuji: {
    grid: { strength: 0.2 },
    drift: [
      drift("dots", 0.1, 0.06, 0x5577aa, 30, [1, 3], 0.25),
      drift("clouds", 0.25, 0.1, 0x7799cc, 10, [25, 55], 0.15),
      drift("runes", 0.35, 0.08, 0xaaaaff, 5, [10, 18], 0.4),
    ],
    fog: { color: 0x0a1020, topAlpha: 0.5, heightRatio: 0.18 },
    light: { color: 0x7799cc, alpha: 0.08, radius: 120 },
    shadow: shadow(0.22, 14, 0.85, 0.22),
    depth: { scaleRange: [0.95, 1.05] },
  },
  jiedan: {
    grid: { strength: 0.3 },
    drift: [
      drift("dots", 0.08, 0.05, 0xaa4444, 35, [1, 3], 0.3),
      drift("clouds", 0.2, 0.1, 0xcc6655, 12, [25, 50], 0.12),
      drift("runes", 0.35, 0.12, 0xffaa55, 8, [12, 20], 0.5),
    ],
    fog: { color: 0x1a0808, topAlpha: 0.55, heightRatio: 0.2 },
    light: { color: 0xffaa44, alpha: 0.12, radius: 140, pulse: 1.5 },
    shadow: shadow(0.25, 15, 0.9, 0.2),
    depth: { scaleRange: [0.9, 1.1] },
  },
  yuanying: {
    grid: { strength: 0.35, glow: { color: 0x8855cc, alpha: 0.15 } },
    drift: [
      drift("stars", 0.05, 0.08, 0xffffff, 40, [1, 2], 0.5),
      drift("clouds", 0.15, 0.07, 0x9966cc, 10, [30, 60], 0.1),
      drift("runes", 0.3, 0.12, 0xbb88ee, 10, [14, 22], 0.6),
    ],
    fog: { color: 0x14081a, topAlpha: 0.6, heightRatio: 0.22 },
    light: { color: 0xbb88ee, alpha: 0.15, radius: 160, pulse: 1.2 },
    shadow: shadow(0.28, 16, 0.9, 0.18),
    depth: { scaleRange: [0.85, 1.15] },
  },
  huashen: {
    grid: {
      strength: 0.4,
      glow: { color: 0xffdd88, alpha: 0.2 },
      breath: { seconds: 4, amplitude: 0.15 },
    },
    drift: [
      drift("stars", 0.03, 0.1, 0xffffff, 50, [1, 3], 0.6),
      drift("nebula", 0.1, 0.08, 0x8866dd, 6, [50, 90], 0.08),
      drift("silhouette", 0.2, 0.06, 0x444466, 4, [40, 70], 0.05),
      drift("runes", 0.35, 0.15, 0xffcc66, 12, [15, 25], 0.7),
    ],
    fog: { color: 0x100818, topAlpha: 0.65, heightRatio: 0.25 },
    light: { color: 0xffdd88, alpha: 0.2, radius: 180, pulse: 1 },
    shadow: shadow(0.3, 16, 0.95, 0.15),
    depth: { scaleRange: [0.8, 1.2] },
  },
};
