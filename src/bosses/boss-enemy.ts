import type { BattleScene } from "../battle/battle-scene";
import type { BattleTarget } from "../battle/target";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";

export interface BossConfig {
  id: string;
  name: string;
  title?: string;
  hp: number;
  phaseThresholds?: readonly number[];
}

/** The boss with skills of its own. Placed by `setScreenPosition`; never in the enemy list. */
export class BossEnemy implements BattleTarget {
  readonly isAlive: boolean = false;
  readonly hp: number = 0;
  readonly damage: number = 0;
  readonly size: number = 40;

  constructor(
    protected readonly scene: BattleScene,
    protected readonly config: BossConfig,
    readonly worldX: number,
    readonly worldY: number,
  ) {}

  get id(): string {
    return this.config.id;
  }
  get maxHp(): number {
    return this.config.hp;
  }

  update(_elapsedMs: number, _playerX: number, _playerY: number, _cameraX: number, _cameraY: number): void {}
  setScreenPosition(_cameraX: number, _cameraY: number): void {}
  takeDamage(
    _amount: number,
    _sourceX?: number,
    _sourceY?: number,
    _knockback?: number,
    _effect?: string,
    _isCritical?: boolean,
  ): boolean {
    return false;
  }
  dealDamageToPlayer(_damage: number, _skillId: string): void {}
  setHitFeedbackSystem(_feedback: HitFeedbackSystem): void {}
  setCurrentImmortal(_immortalId: string): void {}
  /** The clones that can touch the player, with their world positions. */
  getClones(): readonly { worldX: number; worldY: number }[] {
    return [];
  }
  destroy(): void {}
}
