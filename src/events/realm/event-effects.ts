import { eventBus } from "../../core/bus/event-bus";
import type { EventEffect } from "./event-types";

/** What events do to the player's hands and eyes, and how it ends. */
export class EventEffects {
  apply(effect: EventEffect, _eventMs: number): void {
    if (effect.type === "control_invert") eventBus.emit("player:control_invert", effect.enabled);
    if (effect.type === "screen_filter")
      eventBus.emit("player:screen_filter", { filter_type: effect.filter_type, enabled: true });
  }

  /** What hinders or hurts goes; what was granted for a time of its own stays for that time. */
  clear(): void {
    eventBus.emit("player:control_invert", false);
    eventBus.emit("player:screen_filter", { filter_type: "negative", enabled: false });
  }
}
