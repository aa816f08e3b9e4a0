import Phaser from "phaser";
import { density } from "../core/screen/density";
import { paintOnce } from "../core/screen/painted-texture";
import type { Pen } from "./shapes";

/** Texels for each logical pixel of what `paintTexture` paints. */
export const paintedScale = (): number => Math.max(2, density());

/** Draws on a canvas alone: what the engine prepares to draw vectors on the screen would hold up the title. */
class CanvasPen extends Phaser.GameObjects.Graphics {
  override initRenderNodes(): this {
    return this;
  }
}

/**
 * Paints a texture once and keeps it under its name for the whole run of the game. When a phone drops its graphics
 * context it is painted anew, so `paint` must not depend on anything that changes.
 * `paint` works in logical pixels from the upper left corner, and images of the texture have its logical size.
 */
export function paintTexture(
  scene: Phaser.Scene,
  name: string,
  width: number,
  height: number,
  paint: (pen: Pen) => void,
): void {
  const scale = paintedScale();
  const draw = (context: CanvasRenderingContext2D) => {
    context.lineCap = "round";
    const pen = new CanvasPen(scene);
    pen.defaultLineJoin = "round";
    pen.scaleCanvas(scale, scale);
    paint(pen);
    pen.generateTexture(context.canvas, context.canvas.width, context.canvas.height);
    pen.destroy();
  };
  paintOnce(scene, name, Math.ceil(width * scale), Math.ceil(height * scale), scale, draw, []);
}
