/*
 * Drives the engine's real loop by a clock that the test turns, and compares the time handed to
 * the game with the time that passed. Down to 30 frames a second both agree; at 10 a frame of 100
 * ms counts for 33.3, a third of the pace.
 */
import { createRequire } from "node:module";
import type Phaser from "phaser";
import { afterEach, expect, test, vi } from "vitest";
import { frameLimit, keepPace } from "./frame-rate";

// The engine as a whole needs a browser, its loop only a clock.
const TimeStep: typeof Phaser.Core.TimeStep = createRequire(import.meta.url)(
  "../../../node_modules/phaser/src/core/TimeStep.js",
);

afterEach(() => vi.unstubAllGlobals());

test.each([
  [60, 1],
  [25, 25 / 30],
  [10, 10 / 30],
])("play keeps its pace at %i frames a second", (framesPerSecond, speed) => {
  let now = 0;
  vi.stubGlobal("window", { performance: { now: () => now }, requestAnimationFrame: () => 0 });
  const loop = new TimeStep({} as Phaser.Game, { target: 60, min: 30, limit: frameLimit(60) });
  keepPace(loop);
  let [played, longest] = [0, 0];
  loop.start((_time: number, ms: number) => {
    played += ms;
    longest = Math.max(longest, ms);
  });
  const run = (frames: number) => {
    for (let i = 0; i < frames; i++) {
      now += 1000 / framesPerSecond;
      loop.stepLimitFPS(now);
    }
  };
  run(loop.deltaSmoothingMax);
  // Called away for an hour, which nobody has played.
  now += 3_600_000;
  loop.resume();
  run(loop.deltaSmoothingMax);
  // The pace is measured from here, once the frames right after the return are over.
  const [playedBefore, before] = [played, now];
  run(100);
  // Just above the longest step, 1000 / 30 = 33.3 ms: the hour away must not arrive as one frame.
  expect(longest).toBeLessThan(34);
  expect((played - playedBefore) / (now - before)).toBeCloseTo(speed, 1);
});
