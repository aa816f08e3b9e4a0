import type { BattleScene } from "../battle/battle-scene";
import type { DamageNumberType } from "./damage-number-catalogue";
import type { HitEffectType } from "./hit-effect-catalogue";
import type { VisualEffectsSystem } from "./visual-effects-system";

export class HitFeedbackSystem {
  constructor(protected readonly scene: BattleScene) {}

  addDamageNumber(_x: number, _y: number, _value: number, _type: DamageNumberType = "normal"): void {}
  createHitEffect(_x: number, _y: number, _type: HitEffectType | (string & {}) = "default"): void {}
  addImpactWave(_x: number, _y: number, _color = 0xffffff, _maxRadius = 60): void {}
  createWuxingBurst(_x: number, _y: number): void {}
  triggerHitStop(_scale = 0.85, _durationMs = 30): void {}
  addComboHit(): void {}
  getComboCount(): number {
    return 0;
  }
  getComboDamageBonus(): number {
    return 0;
  }
  setComboVisible(_visible: boolean): void {}
  resetCombo(): void {}
  setVisualEffects(_effects: VisualEffectsSystem): void {}
  setCameraOffset(_x: number, _y: number): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
