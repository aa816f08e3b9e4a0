import type { BattleScene } from "../battle/battle-scene";

export class BarrageSystem {
  constructor(protected readonly scene: BattleScene) {}

  setImmortal(_immortalId: string): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
