// Makes the game's sounds from the recipes in effects/ and the scores in music/.
//   node tools/audio/make.mjs                   everything
//   node tools/audio/make.mjs bgm_lobby sfx_    only keys that begin like this
// Needs fluidsynth with the soundfont FluidR3_GM, and lame. Playing and building the game needs neither.

import { mkdir } from "node:fs/promises";
import { dirname, join } from "node:path";
import { makeEffect } from "./lib/effect.mjs";
import { makeMusic } from "./lib/music.mjs";
import { findSounds } from "./lib/sounds.mjs";

const work = join(import.meta.dirname, "../out/audio");
await mkdir(work, { recursive: true });

for (const { key, recipe, score, mp3 } of await findSounds(process.argv.slice(2))) {
  await mkdir(dirname(mp3), { recursive: true });
  const wav = join(work, `${key}.wav`);
  await (recipe ? makeEffect(recipe, wav, mp3) : makeMusic(score, wav, mp3));
  console.log(key);
}
