import type { Enemy } from "../battle/enemies/enemy";
import type { HitEffectType } from "../effects/hit-effect-catalogue";
import type { SkillBonusManager } from "./bonus-stats";
import type { SkillSystemCore } from "./skill-system-core";
import type { ImmortalSkillInstance, SkillTarget, SkillTimer } from "./skill-types";

/** How hard an immortal's skill hits, and all that rides on such a hit. */
export class SkillDamageEngine {
  constructor(
    protected readonly core: SkillSystemCore,
    protected readonly bonus: SkillBonusManager,
  ) {}

  calculateDamage(_skill: ImmortalSkillInstance): number {
    return 1;
  }
  /** A hit with everything: sword intent, forced crit, armour break, life steal, sword dance. */
  applyDamageToTarget(
    _target: SkillTarget,
    _damage: number,
    _fromX: number,
    _fromY: number,
    _knockback: number,
    _hitEffect: HitEffectType,
  ): void {}
  applyDamageToTargetWithoutComboTrack(
    _target: SkillTarget,
    _damage: number,
    _fromX: number,
    _fromY: number,
    _knockback: number,
    _hitEffect: HitEffectType,
  ): void {}
  processLifeSteal(_damage: number): void {}
  tryDodge(): boolean {
    return false;
  }
  shouldForceCrit(): boolean {
    return false;
  }
  tryImmuneFatalDamage(_hp: number, _damage: number): boolean {
    return false;
  }
  /** The living in the circle: the boss first, then the nearest. */
  getEnemiesInRange(_enemies: readonly Enemy[], _x: number, _y: number, _radius: number): SkillTarget[] {
    return [];
  }
  getNearestEnemies(
    _enemies: readonly Enemy[],
    _x: number,
    _y: number,
    _maxRange: number,
    _count: number,
  ): SkillTarget[] {
    return [];
  }
  /** The middle of the enemies in the circle; the boss doesn't count. */
  findDensestPoint(
    _enemies: readonly Enemy[],
    _x: number,
    _y: number,
    _radius: number,
  ): { x: number; y: number } | null {
    return null;
  }
  elementToHitEffectType(_element: string, _skillId?: string): HitEffectType {
    return "default";
  }
  particleTypeToHitEffectType(_particleType: string): HitEffectType {
    return "default";
  }
  scheduleTimer(delayMs: number, callback: () => void): SkillTimer {
    return this.core.scheduleTimer(delayMs, callback);
  }
}
