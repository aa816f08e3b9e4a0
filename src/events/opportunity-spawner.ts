/*
 * Keeps its scene; updating and destroying it change nothing.
 */
import type { BattleScene } from "../battle/battle-scene";

export class OpportunitySpawner {
  constructor(protected readonly scene: BattleScene) {}

  update(_elapsedMs: number): void {}
  destroy(): void {}
}
