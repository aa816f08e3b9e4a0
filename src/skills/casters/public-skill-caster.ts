import type { Enemy } from "../../battle/enemies/enemy";
import type { HitEffectType } from "../../effects/hit-effect-catalogue";
import type { SkillBonusManager } from "../bonus-stats";
import type { SkillDamageEngine } from "../skill-damage-engine";
import type { SkillSystemCore } from "../skill-system-core";
import type { PublicSkillConfig, PublicSkillId, PublicSkillInstance } from "../skill-types";

export class PublicSkillCaster {
  constructor(
    protected readonly core: SkillSystemCore,
    protected readonly damage: SkillDamageEngine,
    protected readonly bonus: SkillBonusManager,
  ) {}

  autoUsePublicSkills(_enemies: readonly Enemy[]): void {}
  createAoeExplosion(
    _x: number,
    _y: number,
    _radius: number,
    _damage: number,
    _color: number,
    _enemies: readonly Enemy[],
    _hitEffect: HitEffectType,
  ): void {}
  createOrbitVisual(_skillId: PublicSkillId, _config: PublicSkillConfig): void {}
  updateOrbitVisual(_skillId: PublicSkillId, _skill: PublicSkillInstance): void {}
  updateOrbitSkills(_elapsedMs: number, _enemies: readonly Enemy[]): void {}
  updateFlyingSwords(_elapsedMs: number, _enemies: readonly Enemy[]): void {}
  clearFlyingSwords(): void {}
  getThornsReflectPercent(): number {
    return 0;
  }
}
