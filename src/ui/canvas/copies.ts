import Phaser from "phaser";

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
export const WHITE = 0xffffff;

/** Eight neighbouring shades are one to the eye: a colour that changes slowly must not ask for a copy in each frame. */
const coarse = (color: number): number => ((color >> 9) & 0x7c00) | ((color >> 6) & 0x3e0) | ((color >> 3) & 0x1f);
const channel = (shade: number): number => (shade * 255) / 31;

const newPen = (): CanvasRenderingContext2D =>
  document.createElement("canvas").getContext("2d", { willReadFrequently: true })!;

/** A plain canvas can't colour what it draws: here are coloured copies of pictures, as small as they are drawn. */
export class Copies {
  private readonly kept = new Map<Frame, Map<number, HTMLCanvasElement>>();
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

  /** A frame in a colour, at least `width` and `height` texels large if it has as many. */
  ofFrame(frame: Frame, width: number, height: number, color: number, isFilled: boolean): HTMLCanvasElement {
    const { cutX: x, cutY: y, cutWidth, cutHeight } = frame;
    let halvings = 0;
    while (width < cutWidth >> (halvings + 1) && height < cutHeight >> (halvings + 1)) halvings++;
    const key = coarse(color) | (isFilled ? 1 << 15 : 0) | (halvings << 16);
    let copies = this.kept.get(frame);
    let copy = copies?.get(key);
    if (copy) return copy;
    const pen = newPen();
    pen.canvas.width = Math.max(1, cutWidth >> halvings);
    pen.canvas.height = Math.max(1, cutHeight >> halvings);
    copy = pen.canvas;
    paint(pen, this.pixelsOf(frame.source), { x, y, width: cutWidth, height: cutHeight }, color, isFilled);
    this.texels += copy.width * copy.height;
    if (this.texels > ROOM) {
      this.kept.clear();
      this.texels = copy.width * copy.height;
      copies = undefined;
    }
    if (!copies) this.kept.set(frame, (copies = new Map()));
    copies.set(key, copy);
    return copy;
  }

  /** The same for a piece of a picture that may look different in the next frame. Lasts until the next call. */
  ofPlace(pixels: Pixels, place: Place, color: number, isFilled: boolean): HTMLCanvasElement {
    const { canvas } = this.passing;
    canvas.width = Math.max(1, Math.ceil(place.width));
    canvas.height = Math.max(1, Math.ceil(place.height));
    paint(this.passing, pixels, place, color, isFilled);
    return canvas;
  }
}

function paint(
  pen: CanvasRenderingContext2D,
  pixels: Pixels,
  { x, y, width, height }: Place,
  color: number,
  isFilled: boolean,
): void {
  const { canvas } = pen;
  pen.imageSmoothingQuality = "medium";
  pen.drawImage(pixels, x, y, width, height, 0, 0, canvas.width, canvas.height);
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
