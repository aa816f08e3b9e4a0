// Makes the game's sounds from the recipes in effects/ and the scores in music/.
//   node tools/audio/make.mjs                   everything
//   node tools/audio/make.mjs bgm_lobby sfx_    only keys that begin like this
// Needs fluidsynth with the soundfont FluidR3_GM, and lame. Playing and building the game needs neither.

import { mkdir, readdir } from "node:fs/promises";
import { join } from "node:path";
import { makeEffect } from "./lib/effect.mjs";
import { makeMusic } from "./lib/music.mjs";

const here = import.meta.dirname;
const assets = join(here, "../../public/assets/audio");
const work = join(here, "../out/audio");
const wanted = process.argv.slice(2);
const isWanted = (key) => wanted.length === 0 || wanted.some((start) => key.startsWith(start));

const load = async (folder) => {
  const names = (await readdir(join(here, folder))).filter((name) => name.endsWith(".mjs")).sort();
  return Promise.all(
    names.map(async (name) => [name.slice(0, -4), (await import(`./${folder}/${name}`)).default]),
  );
};

for (const folder of [work, join(assets, "sfx"), join(assets, "bgm")])
  await mkdir(folder, { recursive: true });

for (const [, recipes] of await load("effects")) {
  for (const [key, recipe] of Object.entries(recipes)) {
    if (!isWanted(key)) continue;
    await makeEffect(recipe, join(work, `${key}.wav`), join(assets, "sfx", `${recipe.file ?? key}.mp3`));
    console.log(key);
  }
}

for (const [key, score] of await load("music")) {
  if (!isWanted(key)) continue;
  await makeMusic(score, join(work, `${key}.wav`), join(assets, "bgm", `${key}.mp3`));
  console.log(key);
}
