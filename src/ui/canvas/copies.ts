import type Phaser from "phaser";

export type Pixels = HTMLCanvasElement | HTMLImageElement;
type Frame = Phaser.Textures.Frame;

/** Where something lies on a picture, in texels. */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Texels of all copies together: 32 MB. With more, all are made anew as they are asked for. */
const ROOM = 8_000_000;
/** Pixels of a side. */
const SMALL = 96;
/** So often a larger one was drawn alike. */
const SURE = 30;
export const WHITE = 0xffffff;
/** Texels around a coloured copy that are its neighbours': a bar's pieces show each other's beginning. */
export const EDGE = 1;

/** Eight neighbouring shades are one to the eye: a colour that changes slowly must not ask for a copy in each frame. */
const coarse = (color: number): number =>
  ((color >> 9) & 0x7c00) | ((color >> 6) & 0x3e0) | ((color >> 3) & 0x1f);
const channel = (shade: number): number => (shade * 255) / 31;

const newPen = (): CanvasRenderingContext2D =>
  document.createElement("canvas").getContext("2d", { willReadFrequently: true })!;

/** The colour that is laid over a picture or, if it's filled, takes the place of its own. */
export interface Look {
  color: number;
  isFilled: boolean;
}

/** Two sides of a picture as it's drawn, from its upper left corner on, in whole pixels. */
export interface Sides {
  rightX: number;
  rightY: number;
  downX: number;
  downY: number;
}

/**
 * Copies of pictures in the sizes, positions and colours in which they are drawn. A plain canvas can't colour what it
 * draws, and what it has to stretch or turn takes it ten times as long.
 */
export class Copies {
  /** Or how often a picture was drawn that way. */
  private readonly kept = new Map<Frame, Map<number, HTMLCanvasElement | number>>();
  private texels = 0;
  /** For what changes or is cut anew all the time. */
  private readonly passing = newPen();
  private readonly painted = new WeakMap<HTMLImageElement, HTMLCanvasElement>();

  /** A vector picture would be painted anew each time that it's drawn. */
  pixelsOf({ image, width, height }: Phaser.Textures.TextureSource): Pixels {
    if (!(image instanceof HTMLImageElement)) return image as HTMLCanvasElement;
    let canvas = this.painted.get(image);
    if (!canvas) {
      canvas = document.createElement("canvas");
      canvas.width = width;
      canvas.height = height;
      canvas.getContext("2d")!.drawImage(image, 0, 0, width, height);
      this.painted.set(image, canvas);
    }
    return canvas;
  }

  /**
   * A frame just as it's drawn, once it has been drawn that way before. What turns or grows all the time would need a new
   * one in each frame; what is stretched beyond its own texels is soft anyhow.
   */
  fitting(frame: Frame, sides: Sides, look: Look): HTMLCanvasElement | undefined {
    const { rightX, rightY, downX, downY } = sides;
    const reach = Math.max(Math.abs(rightX), Math.abs(rightY), Math.abs(downX), Math.abs(downY));
    const isSmall = reach <= SMALL;
    if (!isSmall && (rightY !== 0 || downX !== 0 || rightX > frame.cutWidth || downY > frame.cutHeight))
      return undefined;
    const way = isSmall
      ? (((rightX + 128) * 256 + rightY + 128) * 256 + downX + 128) * 256 + downY + 128
      : 2 ** 32 + (rightX + 4096) * 8192 + downY + 4096;
    const key = way * 0x10000 + keyOf(look);
    const copies = this.copiesOf(frame);
    const copy = copies.get(key) ?? 0;
    if (typeof copy !== "number") return copy;
    if (copy + 1 < (isSmall ? 2 : SURE)) {
      copies.set(key, copy + 1);
      return undefined;
    }
    return this.copy(frame, key, look, sides);
  }

  /** A frame in a colour, with an edge, and at least so large if it has as many texels. */
  coloured(frame: Frame, width: number, height: number, look: Look): HTMLCanvasElement {
    let shrink = 1;
    while (width * 2 * shrink < frame.cutWidth && height * 2 * shrink < frame.cutHeight) shrink *= 2;
    const key = -shrink * 0x10000 - keyOf(look);
    const copy = this.copiesOf(frame).get(key);
    if (copy instanceof HTMLCanvasElement) return copy;
    const rightX = Math.ceil(frame.cutWidth / shrink) + 2 * EDGE;
    const downY = Math.ceil(frame.cutHeight / shrink) + 2 * EDGE;
    return this.copy(frame, key, look, { rightX, rightY: 0, downX: 0, downY }, EDGE * shrink);
  }

  /** The same for a piece of a picture that may look different in the next frame. Lasts until the next call. */
  passingly(pixels: Pixels, place: Place, look: Look): HTMLCanvasElement {
    const { canvas } = this.passing;
    const width = Math.ceil(place.width);
    const height = Math.ceil(place.height);
    canvas.width = width;
    canvas.height = height;
    paint(this.passing, pixels, place, look, { rightX: width, rightY: 0, downX: 0, downY: height });
    return canvas;
  }

  private copiesOf(frame: Frame): Map<number, HTMLCanvasElement | number> {
    let copies = this.kept.get(frame);
    if (!copies) {
      copies = new Map();
      this.kept.set(frame, copies);
    }
    return copies;
  }

  private copy(frame: Frame, key: number, look: Look, sides: Sides, edge = 0): HTMLCanvasElement {
    const width = Math.abs(sides.rightX) + Math.abs(sides.downX);
    const height = Math.abs(sides.rightY) + Math.abs(sides.downY);
    this.texels += width * height;
    if (this.texels > ROOM) {
      this.kept.clear();
      this.texels = width * height;
    }
    const pen = newPen();
    const { canvas } = pen;
    canvas.width = width;
    canvas.height = height;
    const place = {
      x: frame.cutX - edge,
      y: frame.cutY - edge,
      width: frame.cutWidth + 2 * edge,
      height: frame.cutHeight + 2 * edge,
    };
    paint(pen, this.pixelsOf(frame.source), place, look, sides);
    this.copiesOf(frame).set(key, canvas);
    return canvas;
  }
}

/** How far a picture reaches to the left of its upper left corner, or above it. */
export const overhang = (right: number, down: number): number => Math.min(0, right) + Math.min(0, down);

/** Below 65,536. */
const keyOf = ({ color, isFilled }: Look): number => coarse(color) + (isFilled ? 0x8000 : 0);

function paint(
  pen: CanvasRenderingContext2D,
  pixels: Pixels,
  { x, y, width, height }: Place,
  { color, isFilled }: Look,
  { rightX, rightY, downX, downY }: Sides,
): void {
  const { canvas } = pen;
  pen.imageSmoothingQuality = "medium";
  pen.setTransform(
    rightX / width,
    rightY / width,
    downX / height,
    downY / height,
    -overhang(rightX, downX),
    -overhang(rightY, downY),
  );
  pen.drawImage(pixels, x, y, width, height, 0, 0, width, height);
  pen.setTransform(1, 0, 0, 1, 0, 0);
  if (color === WHITE && !isFilled) return;
  const shade = coarse(color);
  const [red, green, blue] = [channel(shade >> 10), channel((shade >> 5) & 31), channel(shade & 31)];
  if (isFilled) {
    pen.globalCompositeOperation = "source-in";
    pen.fillStyle = `rgb(${red},${green},${blue})`;
    pen.fillRect(0, 0, canvas.width, canvas.height);
    return;
  }
  // The canvas's own way to multiply would lend the colour to half-transparent shadows.
  const image = pen.getImageData(0, 0, canvas.width, canvas.height);
  const { data } = image;
  for (let i = 0; i < data.length; i += 4) {
    data[i] = (data[i]! * red) / 255;
    data[i + 1] = (data[i + 1]! * green) / 255;
    data[i + 2] = (data[i + 2]! * blue) / 255;
  }
  pen.putImageData(image, 0, 0);
}
