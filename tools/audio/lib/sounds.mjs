import { readdir } from "node:fs/promises";
import { join } from "node:path";

const room = join(import.meta.dirname, "..");

const load = async (folder) => {
  const names = (await readdir(join(room, folder))).filter((name) => name.endsWith(".mjs")).sort();
  return Promise.all(
    names.map(async (name) => [name.slice(0, -4), (await import(`../${folder}/${name}`)).default]),
  );
};

/**
 * All recipes and scores whose keys begin as one of `wanted` does (all, if nothing is wanted), each with the path of
 * its file.
 */
export async function findSounds(wanted) {
  const recipes = (await load("effects")).flatMap(([, table]) => Object.entries(table));
  const scores = await load("music");
  const path = (file) => join(room, "../../public", `${file}.mp3`);
  return [
    ...recipes.map(([key, recipe]) => ({ key, recipe, mp3: path(recipe.file ?? `assets/audio/sfx/${key}`) })),
    ...scores.map(([key, score]) => ({ key, score, mp3: path(score.file ?? `assets/audio/bgm/${key}`) })),
  ].filter(({ key }) => wanted.length === 0 || wanted.some((start) => key.startsWith(start)));
}
