import type { WallClock } from "../../src/core/time";

interface Timer {
  due: number;
  interval: number | undefined;
  callback: () => void;
}

/** A wall clock that stands still until somebody moves it. */
export class SteppedClock implements WallClock {
  private readonly timers = new Set<Timer>();

  constructor(private time: number) {}

  /** Timers that still wait. */
  get waiting(): number {
    return this.timers.size;
  }

  now(): number {
    return this.time;
  }

  after(delayMs: number, callback: () => void): () => void {
    return this.add({ due: this.time + delayMs, interval: undefined, callback });
  }

  every(intervalMs: number, callback: () => void): () => void {
    // An interval of 0 would never let the clock move on.
    const interval = Math.max(1, intervalMs);
    return this.add({ due: this.time + interval, interval, callback });
  }

  /** Moves on and runs what falls due on the way, each at its own time. */
  advance(ms: number): void {
    const end = this.time + ms;
    for (let next = this.nextUntil(end); next; next = this.nextUntil(end)) {
      this.time = Math.max(this.time, next.due);
      if (next.interval === undefined) this.timers.delete(next);
      else next.due += next.interval;
      next.callback();
    }
    this.time = end;
  }

  private add(timer: Timer): () => void {
    this.timers.add(timer);
    return () => void this.timers.delete(timer);
  }

  private nextUntil(end: number): Timer | undefined {
    let first: Timer | undefined;
    for (const timer of this.timers) if (timer.due <= end && (!first || timer.due < first.due)) first = timer;
    return first;
  }
}
