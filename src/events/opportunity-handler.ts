/*
 * Holds the battle scene for itself and subclasses; `destroy` does nothing.
 */
import type { BattleScene } from "../battle/battle-scene";

export class OpportunityHandler {
  constructor(protected readonly scene: BattleScene) {}

  destroy(): void {}
}
