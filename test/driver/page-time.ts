import { seededDice } from "../../src/core/random";
import type { SteppedClock } from "./stepped-clock";

/** Milliseconds of the machine's own time, for measuring. */
export const realNow = performance.now.bind(performance);

let frames = new Map<number, FrameRequestCallback>();
let lastFrame = 0;

/** Has the whole page, the engine included, live by the stepped clock and by repeatable dice. */
export function takeOverPage(clock: SteppedClock, seed: number): void {
  const start = clock.now();
  Date.now = () => clock.now();
  performance.now = () => clock.now() - start;
  // The engine's particles throw these; the game's own dice are others, so that looks don't change a battle.
  Math.random = seededDice(seed + 1);
  window.requestAnimationFrame = (callback) => {
    lastFrame += 1;
    frames.set(lastFrame, callback);
    return lastFrame;
  };
  window.cancelAnimationFrame = (handle) => void frames.delete(handle);
}

/** Several games may play side by side, and only one of them has the browser's focus: none is told. */
export function ignoreFocus(): void {
  const swallow = (event: Event) => {
    if (event.isTrusted) event.stopImmediatePropagation();
  };
  for (const type of ["blur", "focus", "visibilitychange"]) window.addEventListener(type, swallow, true);
}

/** Calls whoever asked for the next frame. */
export function runAnimationFrames(): void {
  if (frames.size === 0) return;
  const due = frames;
  frames = new Map();
  for (const callback of due.values()) callback(performance.now());
}

const channel = new MessageChannel();
const waiting: (() => void)[] = [];
channel.port1.onmessage = () => waiting.shift()?.();

/** Lets everything run that waits for its turn: answers, promises, decoded pictures. */
export function nextTask(): Promise<void> {
  return new Promise((done) => {
    waiting.push(done);
    channel.port2.postMessage(null);
  });
}

export const realDelay = (ms: number): Promise<void> => new Promise((done) => setTimeout(done, ms));
