import type { BattleScene } from "../battle-scene";

/** The experience orbs on the field. */
export class ExpOrbs {
  constructor(protected readonly scene: BattleScene) {}

  spawn(_x: number, _y: number, _expAmount: number): void {}
  update(_elapsedMs: number): void {}
  destroy(): void {}
}
