/*
 * Checks the motion alone, without a scene: time passes only through `step`, in frames that the
 * tests choose. The window is 400 pixels high, so a list of 1000 scrolls as far as 600.
 */
import { expect, test } from "vitest";
import { ScrollMotion } from "./scroll-motion";

const FRAME = 1000 / 60;

function list(length: number, offset = 0): ScrollMotion {
  const motion = new ScrollMotion(400);
  // The length has to come first, since `jump` keeps the offset within it: on an empty list it
  // would end at 0.
  motion.setLength(length);
  motion.jump(offset);
  return motion;
}

function swipe(motion: ScrollMotion, perFrame: number, frames: number, pause = 0): void {
  motion.grab();
  for (let i = 0; i < frames; i++) {
    motion.drag(perFrame);
    motion.step(FRAME);
  }
  // Ten still frames last longer than the 100 ms that the motion remembers, so no speed is left at
  // release.
  for (let i = 0; i < pause; i++) motion.step(FRAME);
  motion.letGo();
}

function settle(motion: ScrollMotion, frame = FRAME): number[] {
  const offsets = [motion.offset];
  for (let time = 0; motion.isMoving && time < 10_000; time += frame) {
    motion.step(frame);
    offsets.push(motion.offset);
  }
  return offsets;
}

test("follows the thumb exactly, and stays when the thumb has paused", () => {
  const motion = list(2000, 500);
  swipe(motion, -10, 12, 10);
  expect(motion.offset).toBe(620);
  expect(settle(motion)).toEqual([620]);
});

test("glides on after a swipe, as far on a slow phone as on a fast one", () => {
  const [fast, slow] = [list(9000), list(9000)];
  for (const motion of [fast, slow]) swipe(motion, -10, 12);
  settle(fast, 1000 / 120);
  // Glides are computed from elapsed time; the frame length matters only for when the slowest
  // speed is cut to 0.
  settle(slow, 1000 / 30);
  expect(fast.offset).toBeGreaterThan(250);
  expect(Math.abs(fast.offset - slow.offset)).toBeLessThan(10);
});

test("gives a little beyond an end and comes back to it without swinging", () => {
  const motion = list(1000, 0);
  // The thumb pulls 120 pixels beyond the top, of which about 57 show.
  swipe(motion, 10, 12, 10);
  expect(motion.offset).toBeLessThan(-30);
  expect(motion.offset).toBeGreaterThan(-80);
  const way = settle(motion);
  expect(way.at(-1)).toBe(0);
  expect(Math.max(...way)).toBe(0);
});

test("a swipe into an end runs over it and returns", () => {
  const motion = list(1000, 550);
  // The thumb asks for 700, and about 648 shows; the speed left at release carries it further
  // before it returns.
  swipe(motion, -30, 5);
  const way = settle(motion);
  expect(Math.max(...way)).toBeGreaterThan(600);
  expect(way.at(-1)).toBe(600);
});

test("content that fits its window doesn't move", () => {
  const motion = list(300);
  swipe(motion, -10, 12);
  expect(motion.offset).toBe(0);
});
