import type Phaser from "phaser";
import { setTextureScale } from "./texture-scale";

type AddFrame = (name: string, x: number, y: number, width: number, height: number) => void;
type Paint = (pen: CanvasRenderingContext2D, addFrame: AddFrame) => void;

/**
 * A texture that the game paints itself, `scale` texels for each logical pixel. It stays for the whole run. `addFrame`
 * names a part of it, in texels.
 *
 * All is painted before the engine gets it, and only the graphics chip keeps it. The engine's own canvas textures are
 * uploaded twice and read back once, and keep their pixels in memory.
 */
export function paintOnce(
  { game, textures }: Phaser.Scene,
  key: string,
  width: number,
  height: number,
  scale: number,
  paint: Paint,
): Phaser.Textures.Texture {
  if (textures.exists(key)) return textures.get(key);
  let frames: Parameters<AddFrame>[] = [];
  const draw = (): HTMLCanvasElement => {
    const canvas = document.createElement("canvas");
    canvas.width = width;
    canvas.height = height;
    frames = [];
    const pen = canvas.getContext("2d");
    if (pen) paint(pen, (...frame) => frames.push(frame));
    return canvas;
  };
  const canvas = draw();
  const texture = textures.addImage(key, canvas as unknown as HTMLImageElement)!;
  for (const [name, ...place] of frames) texture.add(name, 0, ...place);
  // Who names no part gets the whole.
  texture.firstFrame = "__BASE";
  setTextureScale(texture, scale);

  const chip = texture.source[0]?.glTexture;
  if (chip) {
    chip.pixels = null;
    canvas.width = canvas.height = 0;
    // A phone may drop its graphics context whenever it likes.
    (game.renderer as Phaser.Renderer.WebGL.WebGLRenderer).on("restorewebgl", () => {
      if (!textures.exists(key)) return;
      const { flipY, wrapS, wrapT, minFilter, magFilter, format } = chip;
      chip.update(draw(), width, height, flipY, wrapS, wrapT, minFilter, magFilter, format);
      chip.pixels = null;
    });
  }
  return texture;
}
