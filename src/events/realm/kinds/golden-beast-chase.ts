import { BusListeners } from "../../../core/bus/bus-listeners";
import { eventBus } from "../../../core/bus/event-bus";
import { GameEvents } from "../../../core/bus/game-events";
import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";

/** A beast of gold comes onto the field, and pays whoever kills it in time. */
export class GoldenBeastChase extends EventRun {
  private readonly listeners = new BusListeners();
  private isCaught = false;

  override start(): void {
    const { field, event } = this;
    this.listeners.on(GameEvents.MINIGAME_GOLDEN_BEAST_KILLED, () => {
      this.isCaught = true;
    });
    eventBus.emit(GameEvents.MINIGAME_REQUEST_GOLDEN_BEAST, {
      ...field.placeAround(field.player, 220, 280),
      speedMultiplier: event.minigame?.beast_speed_multiplier ?? 1,
      hpScale: event.minigame?.beast_hp_scale ?? 1,
    });
  }

  override update(ms: number): void {
    if (this.isCaught) this.field.end(this.result());
    else super.update(ms);
  }

  override result(): EventResult {
    return { success: this.isCaught };
  }

  override clear(): void {
    this.listeners.removeAll();
    eventBus.emit(GameEvents.MINIGAME_GOLDEN_BEAST_EVENT_ENDED);
  }
}
