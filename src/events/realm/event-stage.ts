import type { BattleScene } from "../../battle/battle-scene";
import { BossEffects } from "../../bosses/field/boss-effects";
import { BossField } from "../../bosses/field/boss-field";
import { performanceManager } from "../../core/performance/performance-manager";

/** For events with blows of their own: they act, warn and shine as a boss's do, and end with the event. */
export class EventStage {
  readonly field: BossField;
  readonly effects: BossEffects;

  constructor(private readonly scene: BattleScene) {
    this.field = new BossField(scene);
    this.effects = new BossEffects(this.field, performanceManager.getQuality());
  }

  update(ms: number): void {
    this.field.update(ms);
    this.draw();
  }

  draw(): void {
    this.field.draw(this.scene.cameraX, this.scene.cameraY);
  }

  destroy(): void {
    this.field.destroy();
  }
}
