import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import type { ToastType } from "./toast-manager";

/** A short word to the player, over whatever is open. */
export function say(message: string, type: ToastType = "info"): void {
  eventBus.emit(GameEvents.TOAST_SHOW, { message, type });
}
