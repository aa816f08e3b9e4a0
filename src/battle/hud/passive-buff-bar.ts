import type { BattleScene } from "../battle-scene";

export class PassiveBuffBar {
  constructor(protected readonly scene: BattleScene) {}

  addBuff(_skillId: string, _level = 1): void {}
  addCombo(_comboId: string, _name: string): void {}
  updateBuffLevel(_skillId: string, _level: number): void {}
  setVisible(_visible: boolean): void {}
  destroy(): void {}
}
