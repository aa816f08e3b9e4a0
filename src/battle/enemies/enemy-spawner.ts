import type { BossEnemy } from "../../bosses/boss-enemy";
import type { RealmId } from "../../core/config";
import type { BattleScene } from "../battle-scene";
import type { Enemy } from "./enemy";

export interface EnemySpawnerConfig {
  realm: RealmId;
  playerX: () => number;
  playerY: () => number;
  screenWidth: number;
  screenHeight: number;
}

export class EnemySpawner {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly config: EnemySpawnerConfig,
  ) {}

  update(_elapsedMs: number, _cameraX: number, _cameraY: number): void {}
  /** During the summon: enemies move and are held off the player, none spawn. */
  updateSummoningEnemies(_elapsedMs: number, _cameraX: number, _cameraY: number, _holdRadius: number): void {}
  updateAdvancedBoss(
    _elapsedMs: number,
    _playerX: number,
    _playerY: number,
    _cameraX: number,
    _cameraY: number,
  ): void {}
  setPaused(_paused: boolean): void {}

  spawnBoss(): BossEnemy | null {
    return null;
  }
  setBossImmortal(_immortalId: string): void {}
  spawnEnemyAt(_x: number, _y: number): Enemy | null {
    return null;
  }
  spawnGoldenBeastAt(
    _x: number,
    _y: number,
    _speedMultiplier?: number,
    _hpScale?: number,
    _beastVisual?: string,
    _color?: number,
  ): Enemy | null {
    return null;
  }

  /** The living enemies, the legacy boss included. */
  getEnemies(): readonly Enemy[] {
    return [];
  }
  getBoss(): Enemy | null {
    return null;
  }
  /** The boss actor once it has come, also after its death. */
  getAdvancedBoss(): BossEnemy | null {
    return null;
  }
  isBossSpawned(): boolean {
    return false;
  }
  getCurrentWave(): number {
    return 0;
  }
  isInSurge(): boolean {
    return false;
  }
  isSurgeWarning(): boolean {
    return false;
  }

  clearAllEnemies(): void {}
  clearAll(): void {}
  releaseEnemy(_enemy: Enemy): void {}
  destroy(): void {}
}
