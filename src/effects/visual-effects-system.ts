import type { BattleScene } from "../battle/battle-scene";

export interface ShakePreset {
  intensity: number;
  duration: number;
}

/** A burst. The named ones are `PARTICLE_PRESETS`. */
export interface ParticlePreset {
  color?: readonly number[];
  [field: string]: unknown;
}

export const PARTICLE_PRESETS: Record<string, ParticlePreset> = {
  DEATH_NORMAL: {},
  DEATH_ELITE: {},
};

export class VisualEffectsSystem {
  constructor(protected readonly scene: BattleScene) {}

  shake(_preset: string | ShakePreset = "MEDIUM"): void {}
  zoom(_preset: string): void {}
  emitParticles(_screenX: number, _screenY: number, _preset: string | ParticlePreset = "SPARK"): void {}
  hitEffect(_screenX: number, _screenY: number): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
