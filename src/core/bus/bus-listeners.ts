/*
 * Keeps an undo step for each listener added through it, so one call drops the whole group.
 */
import { type EventArgs, type EventBus, type EventName, eventBus } from "./event-bus";

/** Listeners that go together, and take no others with them. */
export class BusListeners {
  private readonly removals: (() => void)[] = [];

  constructor(private readonly bus: EventBus = eventBus) {}

  on<Name extends EventName>(event: Name, callback: (...args: EventArgs<Name>) => void): this {
    this.bus.on(event, callback);
    this.removals.push(() => this.bus.off(event, callback));
    return this;
  }

  removeAll(): void {
    // splice empties the list first, so a second call finds nothing to remove.
    for (const remove of this.removals.splice(0)) remove();
  }
}
