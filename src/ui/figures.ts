import Phaser from "phaser";
import { LanguageTable } from "../core/config";
import { getLocale } from "../core/locale";
import { density } from "../core/screen/density";
import { paintOnce } from "../core/screen/painted-texture";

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
export class Figures extends Phaser.GameObjects.Container {
  private readonly sheet: string;
  private readonly characters: Phaser.GameObjects.Image[] = [];
  private color: number;
  private readonly origin: number;

  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    { color = 0xffffff, origin = 0.5, ...font }: FigureStyle,
  ) {
    super(scene, x, y);
    this.sheet = paintSheet(scene, font);
    this.color = color;
    this.origin = origin;
    scene.add.existing(this);
  }

  setText(text: string): this {
    const { characters, scene, sheet } = this;
    const letters = [...text];
    let width = 0;
    letters.forEach((letter, i) => {
      let image = characters[i];
      if (image) image.setFrame(letter).setVisible(true);
      else {
        image = scene.add.image(0, 0, sheet, letter).setOrigin(0, 0.5).setTint(this.color);
        characters.push(image);
        this.add(image);
      }
      image.setX(width - PADDING);
      width += image.width - 2 * PADDING;
    });
    this.width = width;
    const start = width * this.origin;
    characters.forEach((image, i) => {
      if (i < letters.length) image.x -= start;
      else image.setVisible(false);
    });
    return this;
  }

  setColor(color: number): this {
    this.color = color;
    for (const image of this.characters) image.setTint(color);
    return this;
  }
}

function paintSheet(
  scene: Phaser.Scene,
  { alphabet, size, bold }: Pick<FigureStyle, "alphabet" | "size" | "bold">,
): string {
  const letters = [...new Set(alphabet)];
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
