import type Phaser from "phaser";
import { paintTexture } from "./paint-texture";
import { box, frame } from "./shapes";

/** Room for the outline, so place the image this much left of and above the rectangle's corner. */
export const ROUNDED_RECT_MARGIN = 2;

const percent = (alpha: number) => Math.round(alpha * 100);

/**
 * An image of a rounded rectangle. Each distinct one is painted once and shared from then on, so a card or a button
 * costs an image and no vector graphics.
 */
export function RoundedRectTextureCache(
  scene: Phaser.Scene,
  width: number,
  height: number,
  radius: number,
  fillColor: number | null,
  fillAlpha: number,
  strokeColor?: number,
  lineWidth = 2,
  strokeAlpha = 1,
): Phaser.GameObjects.Image {
  const hasStroke = strokeColor !== undefined;
  const fill = fillColor === null ? "nf" : `f${fillColor.toString(16)}a${percent(fillAlpha)}`;
  const stroke = hasStroke ? `:s${strokeColor.toString(16)}x${lineWidth}a${percent(strokeAlpha)}` : "";
  const key = `rrect:${width}x${height}r${radius}:${fill}${stroke}`;

  const m = ROUNDED_RECT_MARGIN;
  paintTexture(scene, key, width + 2 * m, height + 2 * m, (pen) => {
    if (fillColor !== null) box(pen, m, m, width, height, radius, fillColor, fillAlpha);
    if (hasStroke) frame(pen, m, m, width, height, radius, lineWidth, strokeColor, strokeAlpha);
  });
  return scene.add.image(0, 0, key).setOrigin(0);
}
