/**
 * The only wall clock and the only wall-clock timers of the game. The scene clock of a battle is another
 * matter (`BattleClock`). Whoever tests or replays a battle sets both this and the dice of `random.ts`.
 */

export interface WallClock {
  /** Milliseconds since the epoch. */
  now(): number;
  /** Runs the callback once after the delay; the returned function calls it off. */
  after(delayMs: number, callback: () => void): () => void;
  /** Runs the callback again and again; the returned function ends it. */
  every(intervalMs: number, callback: () => void): () => void;
}

const systemClock: WallClock = {
  now: () => Date.now(),
  after(delayMs, callback) {
    const timer = setTimeout(callback, delayMs);
    return () => clearTimeout(timer);
  },
  every(intervalMs, callback) {
    const timer = setInterval(callback, intervalMs);
    return () => clearInterval(timer);
  },
};

let clock = systemClock;

/** Replaces the clock; without an argument the system's own returns. */
export function setWallClock(next: WallClock = systemClock): void {
  clock = next;
}

export const now = (): number => clock.now();
export const after = (delayMs: number, callback: () => void): (() => void) => clock.after(delayMs, callback);
export const every = (intervalMs: number, callback: () => void): (() => void) =>
  clock.every(intervalMs, callback);

/** Lets the page draw and hear touches before more work follows. */
export const nextTurn = (): Promise<void> => new Promise((done) => setTimeout(done));

/**
 * Milliseconds since a moment. After the clock was set back the jump itself counts, so that no pause lasts until the
 * old time has returned.
 */
export const msSince = (moment: number): number => Math.abs(now() - moment);

/** The local calendar date as "2026-03-09": what daily limits compare. */
export function localDate(time = now()): string {
  const date = new Date(time);
  const two = (value: number) => String(value).padStart(2, "0");
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** A length of time as "2:03", or "1:02:03" from an hour on. Begun seconds don't count. */
export function formatDuration(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  const two = (value: number) => String(value % 60).padStart(2, "0");
  const minutes = Math.floor(seconds / 60);
  const start = minutes < 60 ? String(minutes) : `${Math.floor(minutes / 60)}:${two(minutes)}`;
  return `${start}:${two(seconds)}`;
}
