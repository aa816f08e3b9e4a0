import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { Player } from "../battle/player/player";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";

/** The abilities of the worn pieces, for one battle. Those that protect join the player's defence. */
export class EquipAbilityManager {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly player: Player,
  ) {}

  initialize(): void {}
  setHitFeedback(_feedback: HitFeedbackSystem): void {}
  update(_elapsedMs: number): void {}

  getSpeedMultiplier(): number {
    return 1;
  }
  getAttackMultiplier(): number {
    return 1;
  }
  /** In percent. */
  getPickupRangeBonus(): number {
    return 0;
  }
  getDropBonus(): number {
    return 0;
  }

  onAttack(): number {
    return 1;
  }
  onAttackHit(_enemy: Enemy, _attackDamage: number): void {}
  /** A skill has dodged an enemy's touch. */
  onDodge(): void {}
  onKill(_x: number, _y: number, _enemies: readonly Enemy[], _attackDamage = 50): void {}
  onBossStart(): void {}

  activateBoon(_abilityId: string): void {}
  getActiveAbilityIds(): readonly string[] {
    return [];
  }
  getBoonAbilityIds(): readonly string[] {
    return [];
  }
  cleanup(): void {}
}
