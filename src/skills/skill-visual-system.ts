import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";

export type SkillParticleType =
  "fire" | "ice" | "poison" | "lightning" | "holy" | "wind" | "earth" | "default";

export interface EvolvedPassiveFlags {
  ironShirt: boolean;
  lightnessSkill: boolean;
  spiritGathering: boolean;
  bloodThirst: boolean;
  bloodThirstStacks: number;
  starAbsorption: boolean;
  turtleBreath: boolean;
  turtleBreathLowHp: boolean;
  armorBreak: boolean;
  skillMastery: boolean;
}

export class SkillVisualSystem {
  constructor(protected readonly scene: BattleScene) {}

  setCameraOffset(_x: number, _y: number): void {}
  /** The enemies themselves: whatever hits one remembers its id. */
  setEnemies(_enemies: readonly Enemy[]): void {}
  update(_elapsedMs: number): void {}
  emitParticle(_x: number, _y: number, _color: number, _type: SkillParticleType = "default"): void {}

  updatePassiveEvolvedVFX(_x: number, _y: number, _elapsedMs: number, _flags: EvolvedPassiveFlags): void {}
  triggerIronShirtHitFlash(): void {}
  triggerBloodBurst(_x: number, _y: number): void {}
  triggerBloodHealGlow(_screenX: number, _screenY: number): void {}
  triggerTurtleHealParticles(_x: number, _y: number): void {}
  triggerArmorBreakHit(_x: number, _y: number): void {}
  triggerArmorCrack(_x: number, _y: number): void {}
  triggerMasterySkillFlash(_color?: number): void {}
  destroy(): void {}
}
