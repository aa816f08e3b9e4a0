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

/** Texels of all copies together: 32 MB. With more, those go that weren't drawn for long. */
const ROOM = 8_000_000;
/** What a canvas takes beside its own texels. */
const PRICE = 5000;
/** Pixels of a side. */
const SMALL = 96;
/** So often a larger one was drawn alike. */
const SURE = 30;
export const WHITE = 0xffffff;
/** Texels around a coloured copy that go on like it: a bar's pieces must show no seam. */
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
  private kept = new Map<Frame, Map<number, HTMLCanvasElement | number>>();
  /** From before half of the room was filled anew. What isn't drawn until that happens again is forgotten. */
  private older = this.kept;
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
    const copy = this.find(frame, key);
    if (typeof copy !== "number") return copy;
    if (copy + 1 < (isSmall ? 2 : SURE)) {
      this.keep(frame, key, copy + 1);
      return undefined;
    }
    const pixels = this.coloured(frame, Math.hypot(rightX, rightY), Math.hypot(downX, downY), look);
    const pen = newPen();
    pen.canvas.width = Math.abs(rightX) + Math.abs(downX);
    pen.canvas.height = Math.abs(rightY) + Math.abs(downY);
    paint(pen, pixels, insideOf(pixels), sides);
    return this.keep(frame, key, pen.canvas);
  }

  /** A frame in a colour, with an edge, and at least so large if it has as many texels. */
  coloured(frame: Frame, width: number, height: number, look: Look): HTMLCanvasElement {
    const [across, down] = [halvings(frame.cutWidth, width), halvings(frame.cutHeight, height)];
    const key = -(16 * across + down + 1) * 0x10000 - keyOf(look);
    const copy = this.find(frame, key);
    if (typeof copy !== "number") return copy;
    const pixels = this.halved(frame, across, down);
    const [w, h] = [pixels.width >> across, pixels.height >> down];
    const pen = newPen();
    pen.canvas.width = w + 2 * EDGE;
    pen.canvas.height = h + 2 * EDGE;
    pen.drawImage(pixels, 0, 0, w, h, 0, 0, w + 2 * EDGE, h + 2 * EDGE);
    pen.clearRect(EDGE, EDGE, w, h);
    pen.drawImage(pixels, 0, 0, w, h, EDGE, EDGE, w, h);
    colour(pen, look);
    return this.keep(frame, key, pen.canvas);
  }

  /**
   * A frame in the upper left corner of a canvas, each side halved so many times. A canvas that shrinks a picture at one
   * go skips most of its texels, or takes those of its neighbours on the sheet.
   */
  private halved(frame: Frame, across: number, down: number): HTMLCanvasElement {
    const { cutX, cutY, cutWidth, cutHeight } = frame;
    const pen = this.passing;
    const { canvas } = pen;
    let width = Math.ceil(cutWidth / 2 ** across) << across;
    let height = Math.ceil(cutHeight / 2 ** down) << down;
    canvas.width = width;
    canvas.height = height;
    pen.drawImage(this.pixelsOf(frame.source), cutX, cutY, cutWidth, cutHeight, 0, 0, width, height);
    pen.globalCompositeOperation = "copy";
    for (let times = Math.max(across, down); times > 0; times--) {
      const [fromWidth, fromHeight] = [width, height];
      if (times <= across) width /= 2;
      if (times <= down) height /= 2;
      pen.drawImage(canvas, 0, 0, fromWidth, fromHeight, 0, 0, width, height);
    }
    return canvas;
  }

  /** The same for a piece of a picture that may look different in the next frame. Lasts until the next call. */
  passingly(pixels: Pixels, place: Place, look: Look): HTMLCanvasElement {
    const { canvas } = this.passing;
    const width = Math.ceil(place.width);
    const height = Math.ceil(place.height);
    canvas.width = width;
    canvas.height = height;
    paint(this.passing, pixels, place, { rightX: width, rightY: 0, downX: 0, downY: height });
    colour(this.passing, look);
    return canvas;
  }

  private find(frame: Frame, key: number): HTMLCanvasElement | number {
    const copy = this.kept.get(frame)?.get(key);
    if (copy !== undefined) return copy;
    const older = this.older.get(frame)?.get(key);
    return older === undefined ? 0 : this.keep(frame, key, older);
  }

  private keep<Copy extends HTMLCanvasElement | number>(frame: Frame, key: number, copy: Copy): Copy {
    if (copy instanceof HTMLCanvasElement) this.texels += copy.width * copy.height + PRICE;
    if (this.texels > ROOM / 2) {
      this.older = this.kept;
      this.kept = new Map();
      this.texels = 0;
    }
    const copies = this.kept.get(frame) ?? new Map();
    this.kept.set(frame, copies.set(key, copy));
    return copy;
  }
}

/** How often a picture's side can be halved and still has as many texels as it's drawn with. */
const halvings = (texels: number, pixels: number): number =>
  Math.max(0, Math.ceil(Math.log2(texels / Math.max(1, pixels))) - 1);

/** A coloured copy without its edge. */
export const insideOf = ({ width, height }: Pixels): Place => ({
  x: EDGE,
  y: EDGE,
  width: width - 2 * EDGE,
  height: height - 2 * EDGE,
});

/** How far a picture reaches to the left of its upper left corner, or above it. */
export const overhang = (right: number, down: number): number => Math.min(0, right) + Math.min(0, down);

/** Below 65,536. */
const keyOf = ({ color, isFilled }: Look): number => coarse(color) + (isFilled ? 0x8000 : 0);

function paint(
  pen: CanvasRenderingContext2D,
  pixels: Pixels,
  { x, y, width, height }: Place,
  { rightX, rightY, downX, downY }: Sides,
): void {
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
}

function colour(pen: CanvasRenderingContext2D, { color, isFilled }: Look): void {
  if (color === WHITE && !isFilled) return;
  const { canvas } = pen;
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
