import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";

/** Something comes over the player, and whoever stands it until the end has won. */
export abstract class Ordeal extends EventRun {
  override start(): void {
    const { effects = [], duration } = this.event;
    for (const effect of effects) this.field.effects.apply(effect, duration);
  }

  override result(): EventResult {
    return { success: true };
  }
}
