import type { HitFeedbackSystem } from "../../effects/hit-feedback-system";
import type { BattleScene } from "../battle-scene";
import type { BattleTarget } from "../target";

export type EnemyType = "normal" | "elite" | "boss";

/** What an enemy is built or reset from. */
export interface EnemyConfig {
  id: string;
  templateId?: string;
  /** Base-language name. */
  name: string;
  type: EnemyType;
  x: number;
  y: number;
  hp: number;
  damage: number;
  speed: number;
  exp: number;
  size?: number;
  color?: number;
  behaviorType?: "melee" | "ranged";
  attackRange?: number;
  projectileSpeed?: number;
  attackInterval?: number;
  isGoldenBeast?: boolean;
  beastVisual?: string;
}

export interface EnemyProjectile {
  worldX: number;
  worldY: number;
  vx: number;
  vy: number;
  distanceTraveled: number;
  damage: number;
}

export class Enemy implements BattleTarget {
  onDeathComplete: ((enemy: Enemy) => void) | undefined;

  constructor(
    protected readonly scene: BattleScene,
    protected config: EnemyConfig,
  ) {}

  get id(): string {
    return this.config.id;
  }
  get worldX(): number {
    return this.config.x;
  }
  get worldY(): number {
    return this.config.y;
  }
  get isAlive(): boolean {
    return false;
  }
  get hp(): number {
    return 0;
  }
  get maxHp(): number {
    return this.config.hp;
  }
  get damage(): number {
    return this.config.damage;
  }
  get exp(): number {
    return this.config.exp;
  }
  get size(): number {
    return this.config.size ?? 12;
  }
  get type(): EnemyType {
    return this.config.type;
  }

  reset(config: EnemyConfig): void {
    this.config = config;
  }
  deactivate(): void {}
  destroy(): void {}

  update(_elapsedMs: number, _targetX: number, _targetY: number): void {}
  updateMinimal(_elapsedMs: number, _targetX: number, _targetY: number): void {}
  updateProjectiles(_elapsedMs: number, _cameraX: number, _cameraY: number): void {}
  setScreenPosition(_cameraX: number, _cameraY: number): void {}
  setCulled(_culled: boolean): void {}
  setWorldPosition(_x: number, _y: number): void {}

  canAttack(): boolean {
    return false;
  }
  performAttack(): void {}
  takeDamage(
    _amount: number,
    _sourceX?: number,
    _sourceY?: number,
    _knockback = 25,
    _effect?: string,
    _isCritical = false,
  ): boolean {
    return false;
  }
  applyKnockback(_sourceX: number, _sourceY: number, _distance: number): void {}
  die(): void {}
  setHitFeedbackSystem(_feedback: HitFeedbackSystem): void {}

  applyPoison(_damagePerTick: number, _durationMs: number): void {}
  clearPoison(): void {}
  applyStun(_durationMs: number): void {}
  clearStun(): void {}
  applyBurn(_damagePerTick: number, _durationMs: number): void {}
  clearBurn(): void {}
  applySlow(_fraction: number, _durationMs: number): void {}
  applyBlind(_durationMs: number): void {}
  applyFreeze(_durationMs: number): void {}
  setOverrideTarget(_x: number, _y: number, _durationMs: number): void {}
  getEffectiveSpeed(): number {
    return this.config.speed;
  }
  get stunned(): boolean {
    return false;
  }
  get burning(): boolean {
    return false;
  }
  get slowed(): boolean {
    return false;
  }
  get blinded(): boolean {
    return false;
  }
  get frozen(): boolean {
    return false;
  }
  get hasTauntTarget(): boolean {
    return false;
  }

  getProjectiles(): readonly EnemyProjectile[] {
    return [];
  }
  removeProjectile(_index: number): void {}
  clearProjectiles(): void {}
}
