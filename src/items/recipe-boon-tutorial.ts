import type { BattleScene } from "../battle/battle-scene";

/** Explains a revealed boon to whoever sees one for the first time. */
export class RecipeBoonTutorial {
  constructor(protected readonly scene: BattleScene) {}

  showIfNeeded(): void {}
}
