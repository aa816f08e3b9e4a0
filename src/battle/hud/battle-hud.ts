import type { BattleScene } from "../battle-scene";

/** Bars, clock, counters, the pause button and the pointers to boss and golden beast. */
export class BattleHud {
  constructor(protected readonly scene: BattleScene) {}

  /** Shows the battle record as it is now. */
  update(): void {}
  updateBossIndicator(): void {}
  updateGoldenBeastArrow(): void {}
  hideGoldenBeastArrow(): void {}
  setPauseIcon(_icon: "pause" | "play"): void {}
  destroy(): void {}
}
