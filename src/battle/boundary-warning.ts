import type { BattleScene } from "./battle-scene";

export class BoundaryWarning {
  readonly isStriking: boolean = false;

  constructor(protected readonly scene: BattleScene) {}

  update(_playerX: number, _playerY: number): void {}
  destroy(): void {}
}
