import Phaser from "phaser";
import { paintedScale, paintTexture } from "./paint-texture";
import { box, frame, type Pen } from "./shapes";

/** Room for the outline, so place the image this much left of and above the rectangle's corner. */
export const ROUNDED_RECT_MARGIN = 2;
/** Texels between a picture's corners: what is stretched. */
const MIDDLE = 4;

/** Light falls on every box from above: pixels at its top and its foot that it reaches, and its strength there. */
const LIGHT = { REACH: 16, TOP: 0.13, FOOT: 0.24 };

const percent = (alpha: number) => Math.round(alpha * 100);

/** A picture of a small box, whose corners keep their size while all between them is stretched. */
export class StretchedBox extends Phaser.GameObjects.NineSlice {
  /** The engine takes a texel for a logical pixel, and stretches the corners' last texels along with the middle. */
  override updateUVs(): void {
    const { cutWidth, cutHeight } = this.frame;
    let quad = 0;
    for (const [top, bottom] of slicesOf(cutHeight))
      for (const [left, right] of slicesOf(cutWidth)) {
        this.updateQuadUVs(quad, left, top, right, bottom);
        quad += 6;
      }
  }
}

/** Shares of a side: the first corner, the stretched texels from the middle of one to the middle of another, the last corner. */
function slicesOf(side: number): readonly (readonly [number, number])[] {
  const corner = (side - MIDDLE) / 2 / side;
  const half = 0.5 / side;
  return [
    [0, corner],
    [corner + half, 1 - corner - half],
    [1 - corner, 1],
  ];
}

/** Paler towards the top, darker towards the foot; between them a box has the colour that it was given. */
function addLight(pen: Pen, margin: number, side: number, corner: number): void {
  const reach = LIGHT.REACH - margin;
  const texel = 1 / paintedScale();
  for (let row = 0; row < reach; row += texel) {
    const left = 1 - row / reach;
    // Each row of texels is as wide as the box is there, short of its soft edge.
    const inset = row < corner ? corner - Math.sqrt(corner ** 2 - (corner - row) ** 2) + texel : 0;
    const width = side - 2 * inset;
    if (width <= 0) continue;
    box(pen, margin + inset, margin + row, width, texel, 0, 0xffffff, LIGHT.TOP * left);
    box(pen, margin + inset, margin + side - row - texel, width, texel, 0, 0x000000, LIGHT.FOOT * left);
  }
}

/**
 * A rounded rectangle. Each kind is painted once, in one small size, and all others are stretched from it: a card or a
 * button costs no texture and no vector graphics.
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
): StretchedBox {
  const hasStroke = strokeColor !== undefined;
  const fill = fillColor === null ? "nf" : `f${fillColor.toString(16)}a${percent(fillAlpha)}`;
  const stroke = hasStroke ? `:s${strokeColor.toString(16)}x${lineWidth}a${percent(strokeAlpha)}` : "";
  const corner = Math.min(radius, width / 2, height / 2);
  const m = ROUNDED_RECT_MARGIN;
  // What is low is a line or a bar, and what is faint only a veil.
  const isLit = fillColor !== null && fillAlpha > 0.2 && height >= 2 * LIGHT.REACH;
  const key = `rrect:r${corner}:${fill}${stroke}${isLit ? ":lit" : ""}`;

  const scale = paintedScale();
  const edge = Math.max(corner, hasStroke ? lineWidth / 2 : 0, isLit ? LIGHT.REACH - m : 0);
  const texels = Math.ceil((m + edge) * scale);
  const side = (2 * texels + MIDDLE) / scale;
  paintTexture(scene, key, side, side, (pen) => {
    const inside = side - 2 * m;
    if (fillColor !== null) box(pen, m, m, inside, inside, corner, fillColor, fillAlpha);
    if (isLit) addLight(pen, m, inside, corner);
    if (hasStroke) frame(pen, m, m, inside, inside, corner, lineWidth, strokeColor, strokeAlpha);
  });
  const [fullWidth, fullHeight] = [width + 2 * m, height + 2 * m];
  const across = Math.min(texels / scale, fullWidth / 2);
  const down = Math.min(texels / scale, fullHeight / 2);
  const image = new StretchedBox(
    scene,
    0,
    0,
    key,
    undefined,
    fullWidth,
    fullHeight,
    across,
    across,
    down,
    down,
  );
  return scene.add.existing(image).setOrigin(0);
}
