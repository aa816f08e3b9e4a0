import type { RealmId } from "../../core/config";
import type { BattleScene } from "../battle-scene";

export class BattleSpiritManager {
  constructor(protected readonly scene: BattleScene) {}

  reset(_realm: RealmId): void {}
  initOrbPool(): void {}
  updateSpirit(_elapsedMs: number): void {}
  updateSpiritOrbs(_elapsedMs: number): void {}
  onSpiritLow(): void {}
  onSpiritEmpty(): void {}
  /** Takes the orbs off the field and frees the pooled ones. */
  destroy(): void {}
}
