import type { BattleScene } from "../battle/battle-scene";

export class BossDeathUI {
  readonly isPlaying: boolean = false;

  constructor(protected readonly scene: BattleScene) {}

  setPlayerPosition(_x: number, _y: number): void {}
  setCameraPosition(_x: number, _y: number): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
