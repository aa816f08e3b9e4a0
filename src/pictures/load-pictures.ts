import Phaser from "phaser";
import { askAgain } from "../core/ask-again";
import { GameLogger } from "../core/logger";
import { awaitArrival } from "../core/screen/await-arrival";
import { density, setTextureScale } from "../core/screen/density";
import { PICTURE_SETS, type PictureSet, pictureKey } from "./picture-catalogue";
import { layOutSheets, type Place, type Sheet } from "./sheet-rules";

const log = GameLogger.create("Pictures");

/** What several textures can share: the picture itself, or what the graphics chip has of it. */
type SharedSource = HTMLImageElement | Phaser.Renderer.WebGL.Wrappers.WebGLTextureWrapper;

/** The sets that each running game has or is about to have. */
const shelves = new WeakMap<Phaser.Game, Map<PictureSet, { isThere: boolean; arrival: Promise<void> }>>();

function fetchSet(game: Phaser.Game, set: PictureSet) {
  const shelf = shelves.get(game) ?? new Map();
  shelves.set(game, shelf);
  const known = shelf.get(set);
  if (known) return known;
  const entry = { isThere: false, arrival: Promise.resolve() };
  shelf.set(set, entry);
  entry.arrival = paintSet(game, set).then(
    () => {
      entry.isThere = true;
    },
    (error: unknown) => {
      log.warn(`圖片載入失敗: ${set}`, error);
      // Whoever needs it next tries again.
      shelf.delete(set);
    },
  );
  return entry;
}

/** Resolves when each picture of the set is a texture under its own key, or when that has failed. */
export const loadPictures = (game: Phaser.Game, set: PictureSet): Promise<void> =>
  fetchSet(game, set).arrival;

/** For a scene's `preload`: the scene opens when these pictures are there. */
export function needPictures(scene: Phaser.Scene, ...sets: readonly PictureSet[]): void {
  for (const set of sets) {
    const { isThere, arrival } = fetchSet(scene.game, set);
    if (!isThere) awaitArrival(scene, set, arrival);
  }
}

async function paintSet(game: Phaser.Game, set: PictureSet): Promise<void> {
  const { default: files } = await askAgain<{ default: Record<string, string> }>(PICTURE_SETS[set]);
  const pictures = Object.entries(files).map(([path, svg]) => ({ key: pictureKey(path), svg }));
  const { renderer } = game;
  const isWebGL = renderer instanceof Phaser.Renderer.WebGL.WebGLRenderer;
  // The engine keeps textures upside down, and bitmaps can't be turned on their way to the graphics chip.
  for (const sheet of layOutSheets(pictures, density(), isWebGL)) {
    const image = await readImage(sheet);
    const source = isWebGL ? await upload(renderer, image) : image;
    for (const place of sheet.places) addTexture(game.textures, source, sheet, place);
  }
}

async function readImage({ svg }: Sheet): Promise<HTMLImageElement> {
  const image = new Image();
  const address = URL.createObjectURL(new Blob([svg], { type: "image/svg+xml" }));
  try {
    await new Promise((resolve, reject) => {
      image.onload = resolve;
      image.onerror = reject;
      image.src = address;
    });
  } finally {
    URL.revokeObjectURL(address);
  }
  return image;
}

/** Where the browser can, it paints beside the game and not in the middle of a frame. */
async function upload(renderer: Phaser.Renderer.WebGL.WebGLRenderer, image: HTMLImageElement) {
  const bitmap = await createImageBitmap(image, { premultiplyAlpha: "premultiply" }).catch(() => undefined);
  const { width, height } = image;
  const texture = renderer.createTextureFromSource(
    bitmap ?? image,
    width,
    height,
    Phaser.ScaleModes.LINEAR,
    true,
    false,
  )!;
  // After a lost graphics context the image is painted anew: nobody has to keep its pixels till then.
  texture.pixels = image;
  bitmap?.close();
  return texture;
}

/** Each picture is a texture of its own to the game; the sheet behind it they share. */
function addTexture(
  textures: Phaser.Textures.TextureManager,
  source: SharedSource,
  sheet: Sheet,
  { key, x, y, width, height }: Place,
): void {
  const texture = textures.create(key, source as HTMLImageElement, sheet.width, sheet.height);
  texture?.add("__BASE", 0, x, y, width, height);
  if (texture) setTextureScale(texture, density());
}
