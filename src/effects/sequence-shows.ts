/*
 * Turns the settings of a step into a function that draws it at a given time. Each maker fills in
 * defaults and, where there are particles, rolls their random values once; the Show it returns
 * keeps these and works out the picture from the time alone. Nothing is moved from frame to frame,
 * so skipped or uneven frames don't alter the course. The caller passes the time since the step's
 * start and stops once the result is false.
 */
import { anyAngle, between } from "./flicker";
import { smoothstep } from "./particle-lifecycle";
import type { StepSettings } from "./sequence-catalogue";
import type { ShapeLayer } from "./shape-layer";

/** Draws a step as it looks so many milliseconds after its start; false once nothing is left of it. */
export type Show = (layer: ShapeLayer, x: number, y: number, timeMs: number) => boolean;

const WHITE = 0xffffff;
const ROUND = 2 * Math.PI;
/** Speeds of the drawn particles are in pixels for each of these steps. */
const STEP_MS = 16;

/**
 * Starts slowly and ends fast: halfway in time gives 0.25.
 */
const quadIn = (share: number): number => share * share;
/**
 * Starts fast and ends slowly: halfway in time gives 0.75.
 */
const quadOut = (share: number): number => share * (2 - share);
const times = <T>(count: number, make: (k: number) => T): T[] =>
  Array.from({ length: count }, (_, k) => make(k));

/** Broken rings close in while motes gather in the middle. */
export function charge(settings: StepSettings["charge"], duration: number): Show {
  const { rings = 2, maxRadius = 60, color = WHITE, particleCount = 15 } = settings;
  // Rolled here and not while drawing, or the motes would jump about in each frame.
  const motes = times(particleCount, (k) => ({
    angle: (k / particleCount) * ROUND,
    distance: maxRadius + between(0, 30),
    size: between(2, 4),
    delay: (k / particleCount) * 0.6 * duration,
  }));
  return (layer, x, y, time) => {
    const share = quadIn(Math.min(1, time / duration));
    for (let k = 0; k < rings; k++) {
      // The rings start evenly spaced and all end at radius 10: three within 80 start at about 27,
      // 53 and 80.
      const start = (maxRadius * (k + 1)) / rings;
      const radius = start + (10 - start) * share;
      for (let arc = 0; arc < 8; arc++) {
        // Eight arcs, each as long as the gap after it, make one full turn during the charge.
        const from = share * ROUND + (arc * Math.PI) / 4;
        layer.ring(x, y, radius, 2, color, 0.8 * (1 - share), from, from + Math.PI / 8);
      }
    }
    for (const { angle, distance, size, delay } of motes) {
      // Motes set off one by one but all arrive at 0.8 of the duration. Delays stay below 0.6 of
      // it, so the divisor can't reach zero. With 800 ms and 20 motes the last leaves at 456 and
      // arrives at 640.
      const way = quadIn(Math.max(0, Math.min(1, (time - delay) / (0.8 * duration - delay))));
      const rest = distance * (1 - way);
      const [atX, atY] = [x + Math.cos(angle) * rest, y + Math.sin(angle) * rest];
      // A mote is invisible until it sets off, then grows stronger as it shrinks.
      layer.stamp("dot", atX, atY, 2 * size * (1 - way), color, way);
    }
    return time < duration;
  };
}

/** A shock wave and sparks that fly off it and fall. */
export function burst(settings: StepSettings["burst"], duration: number): Show {
  const { color = WHITE, radius = 80, particleCount = 30, shockwave = true } = settings;
  const sparks = times(particleCount, (k) => {
    // Even spacing with a little scatter keeps the sparks from bunching on one side.
    const angle = (k / particleCount) * ROUND + between(0, 0.3);
    const speed = between(3, 8);
    return { vx: Math.cos(angle) * speed, vy: Math.sin(angle) * speed, size: between(2, 5) };
  });
  return (layer, x, y, time) => {
    const share = Math.min(1, time / duration);
    if (shockwave) {
      const spread = quadOut(share);
      const [reach, alpha, width] = [radius * spread, 0.8 * (1 - spread), 4 - 3 * spread];
      layer.ring(x, y, reach, width, color, alpha);
      // The inner ring waits until the outer one is wide enough to hold it.
      if (reach > 20) layer.ring(x, y, 0.6 * reach, width / 2, WHITE, alpha / 2);
    }
    const steps = time / STEP_MS;
    for (const { vx, vy, size } of sparks) {
      // The fall grows with the square of the time: after 400 ms, 25 steps, it is about 31 pixels.
      const [atX, atY] = [x + vx * steps, y + vy * steps + 0.05 * steps * steps];
      layer.stamp("dot", atX, atY, 2 * size * 0.97 ** steps, color, smoothstep(1 - share));
    }
    return time < duration;
  };
}

/** Rings that run outwards, one after the other. */
export function wave(settings: StepSettings["wave"], duration: number): Show {
  const { color = WHITE, startRadius = 10, endRadius = 100, count = 1, interval = 0 } = settings;
  return (layer, x, y, time) => {
    for (let k = 0; k < count; k++) {
      const share = (time - k * interval) / duration;
      // This ring hasn't started yet or has already run out; the others may still be running.
      if (share < 0 || share >= 1) continue;
      const spread = quadOut(share);
      const radius = startRadius + (endRadius - startRadius) * spread;
      layer.ring(x, y, radius, Math.max(1, 3 * (1 - spread)), color, 0.9 * (1 - spread));
    }
    // Three rings of 300 ms, 100 ms apart, last 500 ms.
    return time < duration + (count - 1) * interval;
  };
}

/** Motes that appear around the place, one after the other, and rise or hover. */
export function aura(settings: StepSettings["aura"], duration: number): Show {
  const { color = WHITE, radius = 50, particleCount = 20, rise = true } = settings;
  const motes = times(particleCount, (k) => {
    const [angle, distance] = [anyAngle(), between(0, radius)];
    return {
      birth: (k * duration) / particleCount,
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance,
      size: between(1, 3),
      life: between(40, 60),
      speed: rise ? -between(1, 2) : between(-0.5, 0.5),
    };
  });
  return (layer, x, y, time) => {
    let isAlive = false;
    for (const mote of motes) {
      const steps = (time - mote.birth) / STEP_MS;
      // Holds for motes not yet born as well, since their steps are negative, so the show goes on
      // through a gap between births.
      isAlive ||= steps < mote.life;
      // Measured against the longest life, 60 steps, and not the mote's own: one with 40 steps
      // begins at about 0.67.
      const rest = (mote.life - steps) / 60;
      if (steps < 0 || rest <= 0) continue;
      // Fades out over the last 12 steps. The fade-in covers the first 18 of a full 60; a mote
      // that lives less than 42 shows at full strength from birth.
      const alpha = 0.8 * Math.min(1, 5 * rest, Math.max(0, (1 - rest) / 0.3));
      layer.stamp("dot", x + mote.x, y + mote.y + mote.speed * steps, 2 * mote.size, color, alpha);
    }
    return isAlive;
  };
}
