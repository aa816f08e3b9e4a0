import type { BattleScene } from "../battle/battle-scene";

export class BossEntranceUI {
  constructor(protected readonly scene: BattleScene) {}

  destroy(): void {}
}
