/*
 * Holds the settings for camera shakes and zooms as plain data, with each shake preset also naming
 * the haptic that belongs to it. The name types are derived from the tables' keys, so a new entry
 * extends its union without further edits.
 */
import type { HapticType } from "../platform/haptic-service";

export interface ShakeConfig {
  /** Pixels, at the start; it calms down towards the end. */
  readonly intensity: number;
  readonly duration: number;
  readonly frequency?: number;
  readonly direction?: "horizontal" | "vertical";
}

export interface ShakePreset extends ShakeConfig {
  readonly haptic: HapticType;
}

/**
 * `satisfies` checks every entry, so a preset without a haptic or with a misspelt field fails to
 * compile, while the literal keys survive for `ShakeName`.
 */
export const SHAKE_PRESETS = {
  LIGHT: { intensity: 3, duration: 100, haptic: "light" },
  MEDIUM: { intensity: 6, duration: 200, haptic: "medium" },
  HEAVY: { intensity: 12, duration: 300, haptic: "heavy" },
  HIT: { intensity: 4, duration: 80, haptic: "light" },
  EXPLOSION: { intensity: 15, duration: 400, haptic: "heavy" },
  BOSS_APPEAR: { intensity: 4, duration: 300, haptic: "heavy" },
} as const satisfies Record<string, ShakePreset>;
export type ShakeName = keyof typeof SHAKE_PRESETS;

export interface ZoomConfig {
  readonly targetZoom: number;
  readonly duration: number;
  readonly ease?: string;
  /** Back to where it started, after `hold` milliseconds. */
  readonly yoyo?: boolean;
  readonly hold?: number;
}

export const ZOOM_PRESETS = {
  FOCUS_IN: { targetZoom: 1.2, duration: 300, ease: "Sine.easeOut" },
  ZOOM_OUT: { targetZoom: 0.9, duration: 200 },
  IMPACT: { targetZoom: 1.1, duration: 100, yoyo: true, hold: 50 },
  BOSS_INTRO: { targetZoom: 0.85, duration: 500, ease: "Quad.easeOut" },
  SKILL_ULTIMATE: { targetZoom: 1.15, duration: 200, yoyo: true, hold: 300 },
} as const satisfies Record<string, ZoomConfig>;
export type ZoomName = keyof typeof ZOOM_PRESETS;
