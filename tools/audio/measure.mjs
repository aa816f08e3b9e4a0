// Prints what the finished files measure, and fails when one breaks a rule of the mix.
//   node tools/audio/measure.mjs [keys that begin like this]
// Needs lame, which decodes as the browser does: without the silence that encoding adds at both ends.

import { mkdir, stat } from "node:fs/promises";
import { join } from "node:path";
import { peak, RATE, toDb } from "./lib/dsp.mjs";
import { readWav, run } from "./lib/files.mjs";
import { loudness, onPhone, punch } from "./lib/loudness.mjs";
import { ROLES } from "./lib/roles.mjs";
import { findSounds } from "./lib/sounds.mjs";

const work = join(import.meta.dirname, "../out/audio");
const PRELOADED = ["bgm_title", "bgm_lobby", "bgm_story"];

await mkdir(work, { recursive: true });

/** The step over the loop's seam against the steps that the sound makes anyway just there (1 is usual). */
function seam(channels) {
  const near = Math.round(RATE * 0.05);
  const ratios = channels.map((sound) => {
    const joined = [...sound.slice(-near), ...sound.slice(0, near)];
    const steps = joined.slice(1).map((sample, i) => Math.abs(sample - joined[i]));
    return steps[near - 1] / Math.sqrt(steps.reduce((sum, step) => sum + step * step, 0) / steps.length);
  });
  return Math.max(...ratios);
}

const power = (sound) => toDb(Math.sqrt(sound.reduce((sum, x) => sum + x * x, 0) / sound.length));

const rows = [];
const faults = [];
let [bytes, firstLoad, decoded] = [0, 0, 0];
for (const { key, recipe, score, mp3 } of await findSounds(process.argv.slice(2))) {
  const wav = join(work, `${key}.decoded.wav`);
  await run("lame", ["--quiet", "--decode", mp3, wav]);
  const channels = await readWav(wav);
  const role = recipe?.role ?? "music";
  const measure = score ? loudness : punch;
  const loud = measure(channels);
  const highest = toDb(Math.max(...channels.map(peak)));
  const size = (await stat(mp3)).size;
  // A browser holds sound as 32-bit numbers, most phones at 48,000 a second.
  const held = (channels[0].length / RATE) * 48000 * 4 * channels.length;
  const step = score && !score.once ? seam(channels) : undefined;
  const near = Math.round(RATE * 0.05);
  const [before, after] = [power(channels[0].slice(-near)), power(channels[0].slice(0, near))];
  rows.push({
    key,
    role,
    seconds: (channels[0].length / RATE).toFixed(2),
    channels: channels.length,
    KB: (size / 1000).toFixed(1),
    "held MB": (held / 1e6).toFixed(2),
    LUFS: loud.toFixed(1),
    "on a phone": (measure(onPhone(channels)) - loud).toFixed(1),
    "peak dB": highest.toFixed(1),
    "seam step": step?.toFixed(2) ?? "",
    "seam dB": score ? `${before.toFixed(0)} ${after.toFixed(0)}` : "",
  });
  bytes += size;
  decoded += held;
  if (mp3.includes("/sfx/") || PRELOADED.includes(key)) firstLoad += size;
  if (Math.abs(loud - ROLES[role]) > 1.5)
    faults.push(`${key}: ${loud.toFixed(1)} LUFS, ${role} is ${ROLES[role]}`);
  if (highest > -0.1) faults.push(`${key}: clips`);
  if (step > 5) faults.push(`${key}: the loop's seam makes a step`);
}

console.table(rows);
console.log(
  `files ${(bytes / 1e6).toFixed(2)} MB, first load ${(firstLoad / 1e6).toFixed(2)} MB, held ${(decoded / 1e6).toFixed(1)} MB`,
);
for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
