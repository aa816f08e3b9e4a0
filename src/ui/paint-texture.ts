import Phaser from "phaser";
import { density, setTextureScale } from "../core/screen/density";
import type { Pen } from "./shapes";

/**
 * Paints a texture once and keeps it under its name for the whole run of the game. It lies on a canvas: when a
 * phone drops its graphics context, the engine uploads it anew, whereas a render texture would come back empty.
 * `paint` works in logical pixels from the upper left corner, and images of the texture have its logical size.
 */
export function paintTexture(
  scene: Phaser.Scene,
  name: string,
  width: number,
  height: number,
  paint: (pen: Pen) => void,
): void {
  if (scene.textures.exists(name)) return;
  const scale = Math.max(2, density());
  const canvas = document.createElement("canvas");
  canvas.width = Math.ceil(width * scale);
  canvas.height = Math.ceil(height * scale);
  const context = canvas.getContext("2d", { willReadFrequently: true });
  if (context) context.lineCap = "round";

  const pen = new Phaser.GameObjects.Graphics(scene);
  pen.defaultLineJoin = "round";
  pen.scaleCanvas(scale, scale);
  paint(pen);
  pen.generateTexture(canvas, canvas.width, canvas.height);
  pen.destroy();

  const texture = scene.textures.addCanvas(name, canvas);
  if (texture) setTextureScale(texture, scale);
}
