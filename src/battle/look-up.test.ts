/*
 * Plays LookUp at 60 frames a second and checks the path of the view, not just where it ends: that
 * it is smooth, gives way to the display, and stays calm around the hero's height.
 */
import { expect, test } from "vitest";
import { LookUp } from "./look-up";

/** The hero's way down the screen, frame by frame. */
const follow = (view: LookUp, bossAbove: number | undefined, seconds: number): number[] =>
  Array.from({ length: 60 * seconds }, () => view.update(1000 / 60, bossAbove));

test("the view looks up to a boss above the hero, softly, and back", () => {
  const view = new LookUp();
  const up = follow(view, 200, 4);
  const back = follow(view, -100, 4);
  // The leading 0 is where the view starts, so the very first frame is checked for a jump too.
  const way = [0, ...up, ...back];
  const steps = way.slice(1).map((shift, i) => shift - way[i]!);
  expect(up.at(-1)).toBeGreaterThan(70);
  expect(Math.abs(back.at(-1)!)).toBeLessThan(2);
  // Not more than a pixel a frame, and the pace itself changes by little.
  expect(Math.max(...steps.map(Math.abs))).toBeLessThan(1.1);
  expect(Math.max(...steps.slice(1).map((step, i) => Math.abs(step - steps[i]!)))).toBeLessThan(0.15);
});

// 300 is beyond the 260 where hiding begins, so the goal goes from 100 to 140; 150 is under 210
// and brings it back.
test("it looks farther up to a boss that the display would hide", () => {
  const view = new LookUp();
  const near = follow(view, 200, 6).at(-1)!;
  expect(follow(view, 300, 6).at(-1)).toBeGreaterThan(near + 30);
  expect(follow(view, 150, 6).at(-1)).toBeCloseTo(near, 0);
});

test("a boss that circles at the hero's height doesn't sway the view", () => {
  const view = new LookUp();
  follow(view, 200, 4);
  // None of these is below -30, so the view stays up. After the boss has gone, 50 isn't above 60,
  // so it stays down.
  const shifts = [50, -20, 40, -25, 59].flatMap((above) => follow(view, above, 1));
  expect(Math.min(...shifts)).toBeGreaterThan(70);
  follow(view, undefined, 5);
  expect(Math.max(...[50, -50, 50].flatMap((above) => follow(view, above, 1)))).toBeLessThan(1);
});
