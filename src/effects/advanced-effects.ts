import type { BattleScene } from "../battle/battle-scene";

export class AdvancedEffects {
  constructor(protected readonly scene: BattleScene) {}

  setCameraOffset(_x: number, _y: number): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
