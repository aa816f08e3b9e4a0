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
  const measure = document.createElement("canvas").getContext("2d")!;
  measure.font = font;
  const widths = letters.map((letter) => measure.measureText(letter).width + 2 * PADDING);
  // Whole texels, so that no character shows the edge of its neighbour.
  const scale = density();
  const texels = widths.map((width) => Math.ceil(width * scale));
  const height = Math.ceil(size * 1.4) + 2 * PADDING;

  const total = texels.reduce((sum, width) => sum + width + 1, 0);
  paintOnce(scene, key, total, height * scale, scale, (pen, addFrame) => {
    // The shadow keeps light figures readable on light bars.
    Object.assign(pen, { font, textBaseline: "middle", fillStyle: "#ffffff" });
    Object.assign(pen, {
      shadowColor: "#000000",
      shadowBlur: 2 * scale,
      shadowOffsetX: scale,
      shadowOffsetY: scale,
    });
    let x = 0;
    letters.forEach((letter, i) => {
      pen.setTransform(scale, 0, 0, scale, x, 0);
      pen.fillText(letter, PADDING, height / 2);
      addFrame(letter, x, 0, texels[i]!, height * scale);
      x += texels[i]! + 1;
    });
  });
  return key;
}
