import type Phaser from "phaser";
import { paintSoon } from "./easel";
import { fillPlace, fitsOnSheet, SHEET_SIDE, takePlace } from "./painted-sheets";
import { setTextureScale } from "./texture-scale";

/** Its name, and where it lies, in texels. */
type Part = readonly [name: string, x: number, y: number, width: number, height: number];
type AddFrame = (...part: Part) => void;
type Paint = (pen: CanvasRenderingContext2D, addFrame: AddFrame) => void;

/** For all small paintings: a canvas costs more than what is painted on it. */
let sketchpad: HTMLCanvasElement | undefined;

/** Of each running game how its paintings are painted again. */
const repaints = new WeakMap<Phaser.Game, Map<string, () => void>>();

function repaintsOf(game: Phaser.Game): Map<string, () => void> {
  const known = repaints.get(game);
  if (known) return known;
  const all = new Map<string, () => void>();
  repaints.set(game, all);
  // A phone may drop its graphics context whenever it likes.
  game.renderer.on("restorewebgl", () => {
    for (const repaint of all.values()) repaint();
  });
  game.textures.on("removetexture", (key: string) => all.delete(key));
  return all;
}

/**
 * A texture that the game paints itself, `scale` texels for each logical pixel. It stays for the whole run. `addFrame`
 * names a part of it, in texels.
 *
 * All is painted before the engine gets it, and only the graphics chip keeps it. The engine's own canvas textures are
 * uploaded twice and read back once, and keep their pixels in memory. Small ones share a texture with others, and may
 * wait for their turn at the easel if their `parts` are known before.
 */
export function paintOnce(
  { game, textures }: Phaser.Scene,
  key: string,
  width: number,
  height: number,
  scale: number,
  paint: Paint,
  parts?: readonly Part[],
): Phaser.Textures.Texture {
  if (textures.exists(key)) return textures.get(key);
  let frames = [...(parts ?? [])];
  const draw = (canvas: HTMLCanvasElement): HTMLCanvasElement => {
    // A new size also wipes the canvas and forgets how the last one was painted.
    canvas.width = width;
    canvas.height = height;
    frames = [...(parts ?? [])];
    const pen = canvas.getContext("2d", { willReadFrequently: true });
    if (pen) paint(pen, (...frame) => frames.push(frame));
    return canvas;
  };
  const finish = (texture: Phaser.Textures.Texture, left = 0, top = 0) => {
    for (const [name, x, y, ...size] of frames) texture.add(name, 0, left + x, top + y, ...size);
    // Who names no part gets the whole.
    texture.firstFrame = "__BASE";
    setTextureScale(texture, scale);
    return texture;
  };

  const renderer = game.renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  if (renderer.gl && fitsOnSheet(width, height)) {
    sketchpad ??= document.createElement("canvas");
    const place = takePlace(renderer, Math.ceil(width), Math.ceil(height));
    const put = () => fillPlace(renderer, place, draw(sketchpad!));
    if (parts) paintSoon(game, { texels: width * height, paint: put });
    else put();
    repaintsOf(game).set(key, put);
    const texture = textures.create(key, place.chip as unknown as HTMLImageElement, SHEET_SIDE, SHEET_SIDE)!;
    texture.add("__BASE", 0, place.x, place.y, width, height);
    return finish(texture, place.x, place.y);
  }

  const canvas = draw(document.createElement("canvas"));
  const texture = finish(textures.addImage(key, canvas as unknown as HTMLImageElement)!);
  const chip = renderer.gl && texture.source[0]?.glTexture;
  if (chip) {
    chip.pixels = null;
    canvas.width = canvas.height = 0;
    repaintsOf(game).set(key, () => {
      const { flipY, wrapS, wrapT, minFilter, magFilter, format } = chip;
      chip.update(
        draw(document.createElement("canvas")),
        width,
        height,
        flipY,
        wrapS,
        wrapT,
        minFilter,
        magFilter,
        format,
      );
      chip.pixels = null;
    });
  }
  return texture;
}

/** Takes away what `paintOnce` has painted. The sheet that it may share with all other small paintings stays. */
export function removePainting({ textures }: Phaser.Scene, key: string): void {
  for (const source of textures.get(key).source) if (source.isGLTexture) source.glTexture = null;
  textures.remove(key);
}
