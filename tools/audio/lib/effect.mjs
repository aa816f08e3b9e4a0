import { fadeOut, filter, fromDb, gain, limit, peak, RATE, seconds } from "./dsp.mjs";
import { encode, writeWav } from "./files.mjs";
import { punch } from "./loudness.mjs";
import { CEILING, ROLES } from "./roles.mjs";

/** Cuts silence before the first sound and fades the end out. */
function trim(sound, length) {
  const start = Math.max(0, sound.findIndex((sample) => Math.abs(sample) > peak(sound) * 0.004) - 20);
  return fadeOut(sound.slice(start, start + seconds(length)), Math.max(0.012, length * 0.3));
}

export async function makeEffect(recipe, wav, mp3) {
  let sound = filter(trim(await recipe.make(), recipe.length), "highpass", 90);
  // Limiting takes loudness away, so the level is found in a few rounds.
  for (let round = 0; round < 5; round++) {
    sound = gain(sound, fromDb(ROLES[recipe.role] - punch([sound])));
    [sound] = limit([sound], CEILING);
  }
  if (sound.length < RATE * 0.01) throw new Error(`${mp3} came out empty`);
  await writeWav(wav, [sound]);
  await encode(wav, mp3, 4);
}
