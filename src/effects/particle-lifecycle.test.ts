/*
 * Pins the lifecycle curves and the motion of a particle to numbers worked out by hand. The curves
 * are sampled at their turning points; the motion is run over the same time in many short frames
 * and in few long ones.
 */
import { expect, test } from "vitest";
import { colorAt, fadeAt, type MovingParticle, moveParticle, sizeAt } from "./particle-lifecycle";

test("a particle appears, stays and fades, and its size peaks early", () => {
  const at = [0, 0.1, 0.2, 0.7, 1];
  expect(at.map((progress) => fadeAt(progress))).toEqual([0, 1, 1, 1, 0]);
  expect(at.map((progress) => +sizeAt(progress, 8).toFixed(3))).toEqual([0, 4, 8, 3, 0]);
});

test("a lifecycle tells only what is unusual", () => {
  expect([0.1, 0.5].map((progress) => sizeAt(progress, 8, { sizeGrowth: false }))).toEqual([7.2, 4]);
  expect(fadeAt(0.1, { fadeInRatio: 0.2 })).toBe(0.5);
});

test("a list of colours is run through once", () => {
  const colors = [0x000000, 0x336699, 0xffffff];
  expect([0, 0.25, 0.5, 1].map((progress) => colorAt(colors, progress))).toEqual([
    0x000000, 0x1a334d, 0x336699, 0xffffff,
  ]);
  expect(colorAt([], 0.5)).toBe(0xffffff);
});

test("a slow phone shows the same flight in fewer steps", () => {
  const fly = (frames: number, friction: number): MovingParticle => {
    const particle = {
      x: 0,
      y: 0,
      vx: 3,
      vy: 0,
      life: 1,
      gravity: 0.1,
      friction,
      rotation: 0,
      rotationSpeed: 2,
    };
    // 600 ms are 36 steps of 1/60 s: 72 frames take half a step each, 18 take two.
    for (let frame = 0; frame < frames; frame++) moveParticle(particle, 600 / frames);
    return particle;
  };
  for (const friction of [1, 0.9]) {
    const [smooth, slow] = [fly(72, friction), fly(18, friction)];
    // Position is left out, since with friction it depends on the length of a frame.
    for (const key of ["vx", "rotation", "life"] as const) expect(slow[key]).toBeCloseTo(smooth[key]);
  }
  expect(fly(18, 1).x).toBeCloseTo(3 * 36);
});
