import type { BattleScene } from "../battle-scene";

export class BossHPHUD {
  constructor(
    protected readonly scene: BattleScene,
    protected readonly y: number,
  ) {}

  show(_name: string, _maxHp: number, _phaseThresholds?: readonly number[]): void {}
  hide(): void {}
  update(): void {}
  destroy(): void {}
}
