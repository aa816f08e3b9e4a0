import type { BossEnemy } from "../bosses/boss-enemy";
import { GameConfig } from "../core/config";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { EquipAbilityManager } from "../items/equip-ability-manager";
import type { PetBattleSystem } from "../pets/pet-battle-system";
import type { SkillSystem } from "../skills/skill-system";
import type { Enemy } from "./enemies/enemy";
import type { Player } from "./player/player";

export class CombatSystem {
  private damage: number = GameConfig.PLAYER.BASE_ATTACK;

  constructor(protected readonly player: Player) {}

  /** Base damage of one plain attack. */
  get attackDamage(): number {
    return this.damage;
  }
  setPlayerDamage(damage: number): void {
    this.damage = damage;
  }
  addPlayerDamage(amount: number): void {
    this.damage += amount;
  }

  update(_elapsedMs: number, _enemies: readonly Enemy[], _boss: BossEnemy | null): void {}
  setSkillSystem(_skills: SkillSystem): void {}
  setHitFeedbackSystem(_feedback: HitFeedbackSystem): void {}
  setPetBattleSystem(_pet: PetBattleSystem): void {}
  setEquipmentAbilityManager(_abilities: EquipAbilityManager): void {}
  /** A fraction from 0 to 1. */
  setPetDamageReduction(_fraction: number): void {}
  setPlayerAttackDisabled(_disabled: boolean): void {}
  /** Replaces the shield that is there. */
  applyShield(_value: number, _durationMs: number): void {}
}
