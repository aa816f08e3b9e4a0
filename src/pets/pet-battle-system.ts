import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { PetFollower } from "./pet-follower";

/** How a pet reaches its master. */
export interface PetPlayerRef {
  heal(amount: number): void;
  addShield(amount: number): void;
  getPosition(): { x: number; y: number };
  setDamageReduction(fraction: number): void;
  setInvulnerable(invulnerable: boolean): void;
  getHp(): number;
  getMaxHp(): number;
  getAttack(): number;
  setSpeed(speed: number): void;
  getSpeed(): number;
  setAttackSpeedBonus(percent: number): void;
}

export interface PetEnemyDeathInfo {
  x: number;
  y: number;
  maxHp: number;
  type: "normal" | "elite" | "boss";
  isElite: boolean;
}

/** What is special about one kind of pet. */
export interface PetMechanicHandler {
  getDropBonus(): number;
  getSpiritRegenBonus(): number;
  isAttackDisabled(): boolean;
  isArmorActive?(): boolean;
  onPlayerDamaged?(damage: number, hp: number, maxHp: number): void;
}

export class PetBattleSystem {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly follower: PetFollower,
  ) {}

  setPlayerRef(_player: PetPlayerRef): void {}
  update(_elapsedMs: number, _enemies: readonly Enemy[]): void {}
  getMechanicHandler(): PetMechanicHandler | null {
    return null;
  }
  /** A fraction: 0.6 is 60 percent points of pickup range. */
  calculatePickupRangeBonus(): number {
    return 0;
  }
  notifyEnemyDeath(_enemy: PetEnemyDeathInfo): void {}
  notifyEnemyDamaged(_enemy: Enemy, _damage: number, _playerX: number, _playerY: number): void {}
  notifyPlayerDamaged(_damage: number, _hp: number, _maxHp: number): void {}
  destroy(): void {}
}
