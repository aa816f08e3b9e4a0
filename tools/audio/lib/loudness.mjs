import { filter, peak, seconds, toDb } from "./dsp.mjs";

// The weighting of the broadcast loudness standard: the ear hears little bass and more treble.
const HEAD = [
  1.5308412300498355, -2.6509799951547297, 1.169079079921588, -1.6636551132560204, 0.7125954280732254,
];
const BASS = [1, -2, 1, -1.9891696736297957, 0.9891990357870394];

const weighted = (channel) => filter(filter(channel, HEAD), BASS);
const level = (power) => -0.691 + 10 * Math.log10(Math.max(power, 1e-12));

function windows(channels, length, step) {
  const heard = channels.map(weighted);
  const size = Math.min(seconds(length), heard[0].length);
  const powers = [];
  for (let start = 0; start + size <= heard[0].length; start += seconds(step)) {
    let sum = 0;
    for (const channel of heard) for (let i = start; i < start + size; i++) sum += channel[i] ** 2;
    powers.push(sum / seconds(length));
  }
  return powers;
}

const mean = (values) => values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);

/** Loudness of a whole piece in LUFS: silence and very soft passages don't count. */
export function loudness(channels) {
  const loud = windows(channels, 0.4, 0.1).filter((power) => level(power) > -70);
  const gate = level(mean(loud)) - 10;
  return level(mean(loud.filter((power) => level(power) > gate)));
}

/** Loudness of a short effect: its loudest 200 ms, about the time over which the ear sums up a sound. */
export function punch(channels) {
  return level(Math.max(...windows(channels, 0.2, 0.01)));
}

/** The loudness step by step, for a look at a piece's dynamics. */
export function course(channels, step, length = step) {
  return windows(channels, length, step).map(level);
}

/** What a phone's own speaker gives back: next to nothing below 350 Hz. */
export function onPhone(channels) {
  return channels.map((channel) => filter(filter(channel, "highpass", 350), "highpass", 350));
}

/** The highest point in dB of what a speaker makes of the samples, between them too. */
export function truePeak(sound) {
  let highest = peak(sound);
  const near = highest * 0.7;
  const reach = 12;
  for (let i = reach; i < sound.length - reach; i++) {
    if (Math.abs(sound[i]) < near) continue;
    for (const part of [0.25, 0.5, 0.75]) {
      let sum = 0;
      for (let k = 1 - reach; k <= reach; k++) {
        const x = Math.PI * (part - k);
        sum += sound[i + k] * (Math.sin(x) / x) * Math.cos(x / reach / 2) ** 2;
      }
      highest = Math.max(highest, Math.abs(sum));
    }
  }
  return toDb(highest);
}
