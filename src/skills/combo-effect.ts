/*
 * Gives each moment of a fight an empty handler, so that a subclass overrides just the moments its
 * combination cares about, and callers can tell it of the others without asking first. The
 * handlers return nothing: an effect can't change the damage it is told of by its result, but has
 * to act through the core and the explosion it was built with.
 */
import type { Enemy } from "../battle/enemies/enemy";
import type { SkillSystemCore } from "./skill-system-core";
import type { AoeExplosion, PublicSkillId, SkillTarget } from "./skill-types";

/** What active combinations add at the moments that skills tell of. Places are the world's. */
export class ComboEffect {
  constructor(
    protected readonly core: SkillSystemCore,
    protected readonly explode: AoeExplosion,
  ) {}

  onChainHit(
    _target: SkillTarget,
    _damage: number,
    _enemies: readonly Enemy[],
    _x: number,
    _y: number,
  ): void {}
  onSwordHit(
    _target: SkillTarget,
    _damage: number,
    _enemies: readonly Enemy[],
    _x: number,
    _y: number,
  ): void {}
  onProjectileExplosion(
    _skillId: PublicSkillId,
    _x: number,
    _y: number,
    _damage: number,
    _enemies: readonly Enemy[],
  ): void {}
  onWindBladeReturn(_x: number, _y: number, _damage: number, _enemies: readonly Enemy[]): void {}
  onOrbitHit(
    _skillId: PublicSkillId,
    _target: Enemy,
    _damage: number,
    _x: number,
    _y: number,
    _enemies: readonly Enemy[],
  ): void {}
  onIcePrisonShatter(_x: number, _y: number, _enemies: readonly Enemy[]): void {}
  onGravityWellTick(_x: number, _y: number, _enemies: readonly Enemy[]): void {}
  onEnemyDeath(_x: number, _y: number): void {}
  onDodge(): void {}
}
