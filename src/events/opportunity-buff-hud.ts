/*
 * Keeps the scene and nothing else: added buffs aren't stored, and the list of names is always
 * empty.
 */
import type { BattleScene } from "../battle/battle-scene";

export class OpportunityBuffHUD {
  constructor(protected readonly scene: BattleScene) {}

  addBuff(_id: string, _nameKey: string, _color: number, _durationMs: number): void {}
  removeBuff(_id: string): void {}
  getActiveBuffNameKeys(): readonly string[] {
    return [];
  }
  update(): void {}
  destroy(): void {}
}
