import type { BattleScene } from "../battle/battle-scene";

export class BossDialogueUI {
  constructor(protected readonly scene: BattleScene) {}

  destroy(): void {}
}
