import { addTo, convolve, dice, hall, RATE, seconds } from "./dsp.mjs";

/** Loudness over time: a short rise, then a fall that loses 60 dB in `decay` seconds. */
const shape = (t, attack, decay) => Math.min(1, t / attack) * 10 ** ((-3 * Math.max(0, t - attack)) / decay);

/**
 * A struck body: partials [ratio, gain, decay ratio] over one frequency, which may glide from one value to another.
 * `glide` is the time in seconds in which two thirds of the way are done.
 */
export function strike({ from, to = from, glide = 0.03, decay, attack = 0.001, partials = [[1, 1, 1]] }) {
  const phases = partials.map(() => 0);
  return Float32Array.from({ length: seconds(decay + attack) }, (_, i) => {
    const t = i / RATE;
    const frequency = to + (from - to) * Math.exp(-t / glide);
    let sum = 0;
    partials.forEach(([ratio, gain, part = 1], k) => {
      phases[k] += (2 * Math.PI * frequency * ratio) / RATE;
      if (frequency * ratio < 16000) sum += Math.sin(phases[k]) * gain * shape(t, attack, decay * part);
    });
    return sum;
  });
}

/** Moving air: noise around the frequency `tone`, as loud as `course`, both told for each moment. */
export function air({ length, tone, course, q = 1, seed = 7 }) {
  const random = dice(seed);
  let [low, band] = [0, 0];
  return Float32Array.from({ length: seconds(length) }, (_, i) => {
    const t = i / RATE;
    const f = 2 * Math.sin((Math.PI * Math.min(tone(t), 7000)) / RATE);
    low += f * band;
    band += f * (random() * 2 - 1 - low - band / q);
    return band * course(t);
  });
}

/** A puff of air, dust or cloth: noise that moves from one frequency to another as it dies away. */
export function breath({ from, to = from, q = 1, decay, attack = 0.002, seed = 7 }) {
  const length = decay + attack;
  const tone = (t) => from * (to / from) ** (t / length);
  return air({ length, tone, course: (t) => shape(t, attack, decay), q, seed });
}

/** Lays sounds over each other: rows of [start in seconds, sound, gain]. */
export function layers(...rows) {
  const out = new Float32Array(Math.max(...rows.map(([at, sound]) => seconds(at) + sound.length)));
  for (const [at, sound, factor = 1] of rows) addTo(out, sound, seconds(at), factor);
  return out;
}

/** A small wooden room around a dry sound, short enough that effects stay crisp. */
export function touchOfRoom(sound, amount = 0.2) {
  return layers([0, sound], [0, convolve(sound, hall(0.4, { delay: 0.006, bright: 6500 })), amount]);
}

// Partials of the things that are struck in this world.
export const WOOD = [
  [1, 1, 1],
  [2.57, 0.45, 0.5],
  [4.9, 0.18, 0.25],
];
export const STONE = [
  [1, 1, 1],
  [1.83, 0.7, 0.7],
  [3.11, 0.5, 0.4],
];
export const JADE = [
  [1, 1, 1],
  [2.76, 0.35, 0.55],
  [5.4, 0.16, 0.3],
];
export const IRON = [
  [1, 0.6, 1],
  [1.48, 0.5, 0.8],
  [2.31, 0.5, 0.7],
  [3.17, 0.35, 0.5],
  [4.63, 0.25, 0.35],
];
export const BOWL = [
  [0.5, 0.25, 1],
  [1, 1, 0.9],
  [1.004, 0.6, 0.9],
  [2.01, 0.3, 0.5],
  [3.02, 0.12, 0.35],
  [4.2, 0.08, 0.2],
];
