/*
 * Takes a scene but shows nothing; both methods are empty.
 */
import type { BattleScene } from "../battle/battle-scene";

export class OpportunityTutorial {
  constructor(protected readonly scene: BattleScene) {}

  showIfNeeded(): void {}
  destroy(): void {}
}
