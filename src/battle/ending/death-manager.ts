import type { BattleScene } from "../battle-scene";

export class BattleDeathManager {
  /** A death, or the end by time, is playing. */
  readonly isDying: boolean = false;

  constructor(protected readonly scene: BattleScene) {}

  reset(): void {}
  /** At the end of each frame: may start the boss fight, a revive, a death or the end of the battle. */
  checkBattleEnd(): void {}
  destroy(): void {}
}
