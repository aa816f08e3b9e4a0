import type Phaser from "phaser";
import { LanguageTable } from "../core/config";
import { getLocale, translate } from "../core/locale";
import { density } from "../core/screen/density";
import { paintOnce } from "../core/screen/painted-texture";
import type { ShapeLayer } from "./shape-layer";

/** Logical pixels in which the glyphs are painted: the size of the largest text that is made of them. */
const SIZE = 32;
const SIGNS = [..."0123456789+-.,!%×◆"];
const OUTLINE = 7;
const PADDING = Math.ceil(OUTLINE / 2) + 1;
const ROW = Math.ceil(SIZE * 1.25) + 2 * PADDING;
const SHEET_WIDTH = 512;

interface Glyph {
  readonly body: Phaser.Textures.Frame;
  readonly outline: Phaser.Textures.Frame;
  readonly width: number;
}

/** A text ready to be drawn, measured at the font's own size. */
export interface Spelling {
  readonly glyphs: readonly Glyph[];
  readonly width: number;
}

/**
 * Digits, signs and the few words that stand beside numbers, painted once into one texture. A text made of them
 * costs nothing but its stamps on a layer, however often it changes.
 */
export class GlyphFont {
  private readonly glyphs = new Map<string, Glyph>();

  constructor(scene: Phaser.Scene) {
    const words = [
      translate("battle.critPrefix"),
      translate("battle.spiritSuffix"),
      translate("battle.combo"),
      " EXP",
    ];
    const key = `glyphs_${getLocale()}_${density()}`;
    const texts = [...SIGNS, ...words];
    const texture = scene.textures.exists(key) ? scene.textures.get(key) : paint(scene, key, texts);
    for (const text of texts) {
      const body = texture.get(`${text} body`);
      this.glyphs.set(text, {
        body,
        outline: texture.get(`${text} outline`),
        width: body.realWidth - 2 * PADDING,
      });
    }
  }

  /** Digits, signs and words in a row; what the font doesn't have is left out. */
  spell(...parts: readonly string[]): Spelling {
    const glyphs: Glyph[] = [];
    for (const part of parts) {
      const word = this.glyphs.get(part);
      if (word) glyphs.push(word);
      else for (const sign of part) if (this.glyphs.has(sign)) glyphs.push(this.glyphs.get(sign)!);
    }
    return { glyphs, width: glyphs.reduce((sum, { width }) => sum + width, 0) };
  }

  widthOf({ width }: Spelling, fontSize: number): number {
    return (width * fontSize) / SIZE;
  }

  /** Puts a text on a layer with its middle at (x, y). */
  write(
    layer: ShapeLayer,
    { glyphs, width }: Spelling,
    x: number,
    y: number,
    fontSize: number,
    color: number,
    alpha = 1,
  ): void {
    const scale = fontSize / SIZE;
    // All outlines lie under all bodies: a digit never cuts into its neighbour.
    for (const part of ["outline", "body"] as const) {
      let left = x - (width * scale) / 2;
      for (const glyph of glyphs) {
        const frame = glyph[part];
        layer.stampFrame(
          frame,
          left + (glyph.width * scale) / 2,
          y,
          frame.realWidth * scale,
          ROW * scale,
          color,
          alpha,
        );
        left += glyph.width * scale;
      }
    }
  }
}

/** Bright above, darker towards the foot: a number stands off a bright crowd by more than its outline. */
function shading(pen: CanvasRenderingContext2D, top: number): CanvasGradient {
  const metal = pen.createLinearGradient(0, top + 0.25 * ROW, 0, top + 0.75 * ROW);
  metal.addColorStop(0.5, "#ffffff");
  metal.addColorStop(0.54, "#dcd4cc");
  metal.addColorStop(1, "#aca09c");
  return metal;
}

function paint(scene: Phaser.Scene, key: string, texts: readonly string[]): Phaser.Textures.Texture {
  const scale = density();
  const font = `bold ${SIZE}px ${LanguageTable[getLocale()].fontFamily}`;
  const measure = document.createElement("canvas").getContext("2d")!;
  measure.font = font;

  let [x, y] = [0, 0];
  const cells = texts.flatMap((text) => {
    const width = Math.ceil(measure.measureText(text).width) + 2 * PADDING;
    return ["outline", "body"].map((part) => {
      if (x + width > SHEET_WIDTH) [x, y] = [0, y + ROW + 1];
      const cell = { text, part, x, y, width };
      x += width + 1;
      return cell;
    });
  });

  return paintOnce(scene, key, SHEET_WIDTH * scale, (y + ROW) * scale, scale, (pen, addFrame) => {
    pen.scale(scale, scale);
    Object.assign(pen, { font, textBaseline: "middle", lineJoin: "round", lineWidth: OUTLINE });
    pen.strokeStyle = "#000000";
    for (const { text, part, x, y, width } of cells) {
      if (part === "outline") pen.strokeText(text, x + PADDING, y + ROW / 2);
      else {
        pen.fillStyle = shading(pen, y);
        pen.fillText(text, x + PADDING, y + ROW / 2);
      }
      addFrame(`${text} ${part}`, x * scale, y * scale, width * scale, ROW * scale);
    }
  });
}
