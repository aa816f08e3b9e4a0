import type Phaser from "phaser";
import { LanguageTable } from "../core/config";
import { getLocale } from "../core/locale";
import { density } from "../core/screen/density";
import { paintOnce } from "../core/screen/painted-texture";
import { Sheet, tintOf } from "./sheet";

interface FigureStyle {
  /** Every character that will ever be shown. */
  alphabet: string;
  /** In pixels. */
  size: number;
  bold?: boolean;
  color?: number;
  /** 0: the text starts at its place; 0.5, as usual: its middle lies there. */
  origin?: 0 | 0.5;
}

export const DIGITS = "0123456789";

const PADDING = 2;
/** Texels: narrow enough to lie on one sheet with all other small paintings. */
const SHEET_WIDTH = 360;

let pen: CanvasRenderingContext2D | undefined;

/**
 * A short text that changes all the time: kills, HP, the clock. Its characters are painted once and then only
 * moved about, whereas a text object paints and uploads itself with each change.
 */
export class Figures extends Sheet {
  /** What stands there now. */
  written = "";
  private color: number;

  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    { color = 0xffffff, origin = 0.5, ...font }: FigureStyle,
  ) {
    super(scene, x, y, paintSheet(scene, font));
    this.color = color;
    this.setOrigin(origin, 0.5);
    scene.add.existing(this);
  }

  setText(text: string): this {
    this.written = text;
    return this.write();
  }

  setColor(color: number): this {
    if (color === this.color) return this;
    this.color = color;
    return this.write();
  }

  private write(): this {
    const letters = Array.from(this.written, (letter) => this.texture.get(letter));
    this.width = letters.reduce((sum, { realWidth }) => sum + realWidth - 2 * PADDING, 0);
    const tint = tintOf(this.color, 1);
    let x = -this.width * this.originX - PADDING;
    this.clear();
    for (const letter of letters) {
      const { realWidth, realHeight } = letter;
      this.lay(letter, x, -realHeight / 2, realWidth, realHeight, tint);
      x += realWidth - 2 * PADDING;
    }
    return this;
  }
}

function paintSheet(
  scene: Phaser.Scene,
  { alphabet, size, bold }: Pick<FigureStyle, "alphabet" | "size" | "bold">,
): string {
  // In one order: the same characters are painted once, whatever text they were taken from.
  const letters = [...new Set(alphabet)].sort();
  const key = `figures:${size}${bold ? "b" : ""}:${letters.join("")}`;
  if (scene.textures.exists(key)) return key;
  const font = `${bold ? "bold " : ""}${size}px ${LanguageTable[getLocale()].fontFamily}`;
  pen ??= document.createElement("canvas").getContext("2d")!;
  pen.font = font;
  const scale = density();
  const height = Math.ceil(size * 1.4) + 2 * PADDING;
  const row = Math.ceil(height * scale);
  let [x, y] = [0, 0];
  const parts = letters.map((letter) => {
    // Whole texels, so that no character shows the edge of its neighbour.
    const width = Math.ceil((pen!.measureText(letter).width + 2 * PADDING) * scale);
    if (x + width > SHEET_WIDTH) [x, y] = [0, y + row + 1];
    x += width + 1;
    return [letter, x - width - 1, y, width, row] as const;
  });

  const paint = (context: CanvasRenderingContext2D) => {
    // The shadow keeps light figures readable on light bars.
    Object.assign(context, { font, textBaseline: "middle", fillStyle: "#ffffff" });
    Object.assign(context, {
      shadowColor: "#000000",
      shadowBlur: 2 * scale,
      shadowOffsetX: scale,
      shadowOffsetY: scale,
    });
    for (const [letter, left, top] of parts) {
      context.setTransform(scale, 0, 0, scale, left, top);
      context.fillText(letter, PADDING, height / 2);
    }
  };
  paintOnce(scene, key, y > 0 ? SHEET_WIDTH : x, y + row, scale, paint, parts);
  return key;
}
