import type { EventPayloads } from "./event-payloads";

/** An event that nobody has described in `EventPayloads` doesn't exist. */
export type EventName = keyof EventPayloads;

export type EventArgs<Name extends EventName> = EventPayloads[Name];

// biome-ignore lint/suspicious/noExplicitAny: the public operations check the arguments, event by event
type AnyCallback = (...args: any[]) => void;

interface Listener {
  callback: AnyCallback;
  context?: unknown;
  once: boolean;
}

/** The one synchronous bus. Listeners run inside the emit, in the order in which they were added. */
export class EventBus {
  private readonly listeners = new Map<EventName, Listener[]>();

  on<Name extends EventName>(
    event: Name,
    callback: (...args: EventArgs<Name>) => void,
    context?: unknown,
  ): this {
    return this.add(event, { callback, context, once: false });
  }

  once<Name extends EventName>(
    event: Name,
    callback: (...args: EventArgs<Name>) => void,
    context?: unknown,
  ): this {
    return this.add(event, { callback, context, once: true });
  }

  /** Without a callback all listeners of the event go; without a context the callback goes under every context. */
  off(event: EventName, callback?: AnyCallback, context?: unknown): this {
    const list = this.listeners.get(event);
    if (!list) return this;
    if (!callback) {
      this.listeners.delete(event);
      return this;
    }
    this.store(
      event,
      list.filter(
        (entry) => entry.callback !== callback || (context !== undefined && entry.context !== context),
      ),
    );
    return this;
  }

  /**
   * A listener added while its event is being emitted still runs in that emit. A listener that throws ends the
   * emit: the rest isn't called, and the error goes on to the emitter.
   */
  emit<Name extends EventName>(event: Name, ...args: EventArgs<Name>): this {
    const list = this.listeners.get(event);
    if (!list) return this;
    let spent: Listener[] | undefined;
    for (let i = 0; i < list.length; i++) {
      const listener = list[i]!;
      if (listener.once) {
        spent ??= [];
        spent.push(listener);
      }
      listener.callback.apply(listener.context, args);
    }
    // Taken out of the list as it is by now: a listener may have emitted this event again and others been added.
    if (spent) {
      const gone = spent;
      this.store(
        event,
        (this.listeners.get(event) ?? []).filter((entry) => !gone.includes(entry)),
      );
    }
    return this;
  }

  clear(): this {
    this.listeners.clear();
    return this;
  }

  /** Of one event, or of all. */
  listenerCount(event?: EventName): number {
    if (event) return this.listeners.get(event)?.length ?? 0;
    let total = 0;
    for (const list of this.listeners.values()) total += list.length;
    return total;
  }

  private add(event: EventName, listener: Listener): this {
    const list = this.listeners.get(event);
    if (list) list.push(listener);
    else this.listeners.set(event, [listener]);
    return this;
  }

  private store(event: EventName, list: Listener[]): void {
    if (list.length > 0) this.listeners.set(event, list);
    else this.listeners.delete(event);
  }
}

export const eventBus = new EventBus();
