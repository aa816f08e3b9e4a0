import type Phaser from "phaser";

/**
 * The engine's frame limit for so many frames a second. It counts the display's intervals against the limit's: were
 * both equal, the least unevenness of a 60 Hz display would cost a frame, up to five a second. One percent more
 * leaves room for that.
 */
export const frameLimit = (framesPerSecond: number): number => framesPerSecond * 1.01;

/**
 * Lets a slow frame count for its own length, up to that of the least rate. The engine takes a longer one for a hiccup
 * and counts the last good one instead, and for 120 frames after each return to the game it counts none for more than
 * the target rate's: on a slow phone play would run at half speed or less.
 */
export function keepPace(loop: Phaser.Core.TimeStep): void {
  loop.panicMax = 0;
  const longestMs = 1000 / loop.minFps;
  const smooth = loop.smoothDelta.bind(loop);
  loop.smoothDelta = (ms) => smooth(Math.min(ms, longestMs));
}
