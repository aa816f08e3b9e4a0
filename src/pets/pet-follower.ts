import type { BattleScene } from "../battle/battle-scene";
import type { PetData } from "./pet-manager";

export interface PetFollowerConfig {
  petData: PetData;
  x: number;
  y: number;
}

export class PetFollower {
  worldX: number;
  worldY: number;

  constructor(
    protected readonly scene: BattleScene,
    config: PetFollowerConfig,
  ) {
    this.worldX = config.x;
    this.worldY = config.y;
  }

  followPlayer(_playerX: number, _playerY: number, _elapsedMs: number): void {}
  update(_elapsedMs: number): void {}
  setScreenPosition(_cameraX: number, _cameraY: number): void {}
  destroy(): void {}
}
