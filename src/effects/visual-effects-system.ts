import type { BattleScene } from "../battle/battle-scene";
import type { ShakeConfig, ZoomConfig } from "./camera-catalogue";
import type { ParticleBurstConfig } from "./particle-catalogue";

export { PARTICLE_PRESETS } from "./particle-catalogue";

export class VisualEffectsSystem {
  constructor(protected readonly scene: BattleScene) {}

  /** A name of `SHAKE_PRESETS` or a record. */
  shake(_preset: string | ShakeConfig = "MEDIUM"): void {}
  stopShake(): void {}
  /** A name of `ZOOM_PRESETS` or a record. */
  async zoom(_preset: string | ZoomConfig = "FOCUS_IN"): Promise<void> {}
  async resetZoom(_duration = 200): Promise<void> {}
  /** A name of `PARTICLE_PRESETS` or a record. */
  emitParticles(_screenX: number, _screenY: number, _preset: string | ParticleBurstConfig = "SPARK"): void {}
  emitAdvancedElementParticles(_element: string, _screenX: number, _screenY: number, _quantity = 10): void {}
  hitEffect(_screenX: number, _screenY: number): void {}
  async deathEffect(_screenX: number, _screenY: number): Promise<void> {}
  bossAppearEffect(): void {}
  async ultimateSkillEffect(_screenX: number, _screenY: number): Promise<void> {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
