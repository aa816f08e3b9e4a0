import type { BattleScene } from "../battle/battle-scene";

/** What an immortal's class and the pet at the player's side give each other. */
export class PetSynergy {
  constructor(protected readonly scene: BattleScene) {}

  detectAndApplyResonance(): void {}
  getAreaEffectRadiusMul(): number {
    return 1;
  }
  getAreaEffectDurationMul(): number {
    return 1;
  }
  getLingshiBonusMul(): number {
    return 1;
  }
  /** A factor for the next area effect alone. */
  consumeNextAreaEffectDurationBoost(): number {
    return 1;
  }
  destroy(): void {}
}
