import Phaser from "phaser";
import { SHAPE_SHEET as SHAPES } from "../field-shapes";
import {
  Copies,
  EDGE,
  insideOf,
  type Look,
  overhang,
  type Pixels,
  type Place,
  type Sides,
  WHITE,
} from "./copies";

type Frame = Phaser.Textures.Frame;
type Source = Phaser.Textures.TextureSource;
/** The upper left one, the lower left, the lower right and the upper right one. */
type Corners = [number, number, number, number, number, number, number, number];
/** A part of a picture as the engine names it: shares of its width, and of its height from below. */
type Span = { u0: number; v0: number; u1: number; v1: number };

/** Where the engine draws: by which camera, how it mixes colours, and in which part of the screen. */
export class Surface {
  /** The engine asks: the view begins at the screen's corner, not at the camera's. */
  readonly useCanvas = true;
  window: readonly [number, number, number, number] | undefined;

  constructor(
    readonly camera: Phaser.Cameras.Scene2D.Camera,
    public blendMode: number = Phaser.BlendModes.NORMAL,
  ) {}

  getClone(): Surface {
    const clone = new Surface(this.camera, this.blendMode);
    clone.window = this.window;
    return clone;
  }

  setBlendMode(mode: number): void {
    this.blendMode = mode;
  }

  setScissorBox(...window: [number, number, number, number]): void {
    this.window = window;
  }

  /** The engine doesn't call these two in pairs: whoever draws compares instead. */
  use(): void {}
  release(): void {}
}

/** Plain white frames and the share of their height that is full. They are drawn as shapes: many at once, without seams. */
const PLAIN: Readonly<Record<string, number>> = {
  "__WHITE/__BASE": 1,
  [`${SHAPES}/pixel`]: 1,
  [`${SHAPES}/line`]: 0.8,
};
/** Of 255: what is weaker nobody sees. A power of two, so that one comparison does for all corners. */
const FAINT = 4;
/** Pixels of a line that may have one colour from end to end. */
const SHORT = 12;
const MOST_LAYERS = 8;
const strip = new Float32Array(8);
const look: Look = { color: WHITE, isFilled: false };
const sides: Sides = { rightX: 0, rightY: 0, downX: 0, downY: 0 };

const alphaOf = (tint: number): number => (tint >>> 24) / 255;
const cssColor = (tint: number, alpha: number): string =>
  `rgba(${(tint >> 16) & 255},${(tint >> 8) & 255},${tint & 255},${alpha})`;

/** Draws on a plain canvas what the engine would hand to the graphics chip: pictures of any place, shape and colour. */
export class Brush {
  private readonly copies = new Copies();
  private readonly plain = new WeakMap<object, number>();
  private readonly mixer = document.createElement("canvas").getContext("2d")!;
  private blendMode = -1;
  private window: Surface["window"];
  /** What waits to be filled: its colour, and where the last piece has ended. */
  private strips: { color: string; x: number; y: number } | undefined;

  constructor(
    private readonly pen: CanvasRenderingContext2D,
    private readonly blendModes: readonly GlobalCompositeOperation[],
  ) {}

  /** Before a camera's first drawing. */
  begin(): void {
    this.pen.save();
    this.blendMode = -1;
  }

  /** After its last one: the canvas is as it was. */
  end(): void {
    this.fillStrips();
    this.pen.restore();
    this.window = undefined;
  }

  /** Before anybody draws. */
  enter({ window, blendMode }: Surface): void {
    const { pen } = this;
    if (window !== this.window) {
      this.fillStrips();
      pen.restore();
      pen.save();
      this.window = window;
      this.blendMode = -1;
      if (window) {
        const [x, y, width, height] = window;
        const [left, top] = [Math.round(x), Math.round(y)];
        pen.setTransform(1, 0, 0, 1, 0, 0);
        pen.beginPath();
        pen.rect(left, top, Math.round(x + width) - left, Math.round(y + height) - top);
        pen.clip();
      }
    }
    if (blendMode !== this.blendMode) {
      this.fillStrips();
      this.blendMode = blendMode;
      pen.globalCompositeOperation = this.blendModes[blendMode] ?? "source-over";
    }
  }

  /** Somebody else draws next, who leaves the pen as they like. */
  lend(surface: Surface): void {
    this.enter(surface);
    this.fillStrips();
    this.blendMode = -1;
  }

  /** Corners and tints as `batchQuad` of the engine takes them. */
  quad(
    surface: Surface,
    source: Source,
    corners: Float32Array,
    part: Frame | Span,
    tints: Uint32Array,
  ): void {
    const [first = 0, second = 0, third = 0, fourth = 0, mode = 0] = tints;
    if ((first | second | third | fourth) >>> 24 < FAINT) return;
    this.enter(surface);
    const body = this.bodyOf(part);
    if (body > 0) {
      this.shape(corners, body, first, third);
      return;
    }
    this.fillStrips();
    const { pen, copies } = this;
    const isEven = first === second && first === third && first === fourth;
    pen.globalAlpha = isEven ? alphaOf(first) : 1;

    const [x0, y0, x1, y1, , , x3, y3] = corners as unknown as Corners;
    const isFrame =
      part instanceof Phaser.Textures.Frame && !(part.texture instanceof Phaser.Textures.CanvasTexture);
    look.color = first & WHITE;
    look.isFilled = mode >>> 24 === Phaser.TintModes.FILL;
    if (isFrame && isEven) {
      sides.rightX = Math.round(x3 - x0);
      sides.rightY = Math.round(y3 - y0);
      sides.downX = Math.round(x1 - x0);
      sides.downY = Math.round(y1 - y0);
      const isUpright = y0 === y3 && x0 === x1;
      // Whole pixels would part the pieces of a bar.
      const isWhole = isNear(x3 - x0, sides.rightX) && isNear(y1 - y0, sides.downY);
      const isFlat = sides.rightX * sides.downY === sides.rightY * sides.downX;
      const copy = isFlat || (isUpright && !isWhole) ? undefined : copies.fitting(part, sides, look);
      if (copy) {
        pen.setTransform(1, 0, 0, 1, 0, 0);
        const left = Math.round(x0) + overhang(sides.rightX, sides.downX);
        pen.drawImage(copy, left, Math.round(y0) + overhang(sides.rightY, sides.downY));
        return;
      }
    }
    let pixels = copies.pixelsOf(source);
    let place = placeOf(source, part);
    if (place.width <= 0 || place.height <= 0) return;
    if (look.color !== WHITE || look.isFilled) {
      pixels = isFrame
        ? copies.coloured(part, Math.hypot(x3 - x0, y3 - y0), Math.hypot(x1 - x0, y1 - y0), look)
        : copies.passingly(pixels, place, look);
      place = isFrame ? insideOf(pixels) : { x: 0, y: 0, width: pixels.width, height: pixels.height };
    }
    if (!isEven) {
      pixels = this.fade(pixels, place, tints);
      place = { x: 0, y: 0, width: pixels.width, height: pixels.height };
    }
    this.picture(pixels, place, corners);
  }

  /** A piece of a stretched box. */
  piece(
    surface: Surface,
    source: Source,
    corners: Float32Array,
    part: Span,
    tint: number,
    mode: number,
  ): void {
    if (tint >>> 24 < FAINT) return;
    this.enter(surface);
    this.fillStrips();
    look.color = tint & WHITE;
    look.isFilled = mode === Phaser.TintModes.FILL;
    const { copies } = this;
    const place = placeOf(source, part);
    let pixels = copies.pixelsOf(source);
    if (look.color !== WHITE || look.isFilled) {
      pixels = copies.coloured(source.texture.get(), source.width, source.height, look);
      place.x += EDGE;
      place.y += EDGE;
    }
    this.pen.globalAlpha = alphaOf(tint);
    this.picture(pixels, place, corners);
  }

  private bodyOf(part: Frame | Span): number {
    let body = this.plain.get(part);
    if (body === undefined) {
      body = part instanceof Phaser.Textures.Frame ? (PLAIN[`${part.texture.key}/${part.name}`] ?? 0) : 0;
      this.plain.set(part, body);
    }
    return body;
  }

  private picture(pixels: Pixels, { x, y, width, height }: Place, corners: Float32Array): void {
    const { pen } = this;
    const [x0, y0, x1, y1, , , x3, y3] = corners as unknown as Corners;
    if (y0 === y3 && x0 === x1 && x3 > x0 && y1 > y0) {
      // As the graphics chip does it: a pixel belongs to a picture or it doesn't. So neighbours show no seam.
      const [left, top] = [Math.round(x0), Math.round(y0)];
      const [across, down] = [Math.round(x3) - left, Math.round(y1) - top];
      if (across === 0 || down === 0) return;
      const [texelsX, texelsY] = [width / (x3 - x0), height / (y1 - y0)];
      const [fromX, fromY] = [x + (left - x0) * texelsX, y + (top - y0) * texelsY];
      pen.setTransform(1, 0, 0, 1, 0, 0);
      pen.drawImage(pixels, fromX, fromY, across * texelsX, down * texelsY, left, top, across, down);
      return;
    }
    pen.setTransform((x3 - x0) / width, (y3 - y0) / width, (x1 - x0) / height, (y1 - y0) / height, x0, y0);
    pen.drawImage(pixels, x, y, width, height, 0, 0, width, height);
  }

  /** The same picture with an opacity that runs from corner to corner. */
  private fade(pixels: Pixels, { x, y, width, height }: Place, tints: Uint32Array): HTMLCanvasElement {
    const { mixer } = this;
    const { canvas } = mixer;
    canvas.width = Math.ceil(width);
    canvas.height = Math.ceil(height);
    mixer.drawImage(pixels, x, y, width, height, 0, 0, canvas.width, canvas.height);
    const [a = 0, b = 0, c = 0, d = 0] = [...tints.subarray(0, 4)].map(alphaOf);
    // By so much it grows to the right and downwards.
    const across = (c + d - a - b) / 2 / canvas.width;
    const down = (b + d - a - c) / 2 / canvas.height;
    const steepness = across ** 2 + down ** 2;
    const middle = (a + b + c + d) / 4;
    const [centreX, centreY] = [canvas.width / 2, canvas.height / 2];
    // Where the opacity would reach 0, and where 1.
    const at = (alpha: number) =>
      [
        centreX + ((alpha - middle) * across) / steepness,
        centreY + ((alpha - middle) * down) / steepness,
      ] as const;
    mixer.globalCompositeOperation = "destination-in";
    mixer.fillStyle = `rgba(0,0,0,${middle})`;
    if (steepness > 0) {
      const way = mixer.createLinearGradient(...at(0), ...at(1));
      way.addColorStop(0, "rgba(0,0,0,0)");
      way.addColorStop(1, "rgba(0,0,0,1)");
      mixer.fillStyle = way;
    }
    mixer.fillRect(0, 0, canvas.width, canvas.height);
    return canvas;
  }

  /** A plain white frame in a colour of its own, or in two that run into each other. */
  private shape(corners: Float32Array, body: number, left: number, right: number): void {
    const { pen } = this;
    const [x0, y0, x1, y1, x2, y2, x3, y3] = corners as unknown as Corners;
    if (body === 1 && left === right && y0 === y3 && x0 === x1 && y1 === y2 && x2 === x3) {
      this.fillStrips();
      pen.setTransform(1, 0, 0, 1, 0, 0);
      pen.globalAlpha = 1;
      pen.fillStyle = cssColor(left, alphaOf(left));
      const [x, y] = [Math.round(x0), Math.round(y0)];
      pen.fillRect(x, y, Math.round(x2) - x, Math.round(y2) - y);
      return;
    }
    // The sides of a wide line can be seen to be soft: it is laid down several times, narrower each time.
    const soft = ((1 - body) / 2) * Math.max(Math.hypot(x1 - x0, y1 - y0), Math.hypot(x2 - x3, y2 - y3));
    const layers = Math.max(1, Math.min(MOST_LAYERS, Math.round(soft / 1.5)));
    const isAdded = this.blendMode === Phaser.BlendModes.ADD;
    for (let layer = 0; layer < layers; layer++) {
      const inset = ((1 - body) * (layer + 0.5)) / layers;
      strip[0] = x0 + (x1 - x0) * inset;
      strip[1] = y0 + (y1 - y0) * inset;
      strip[2] = x1 - (x1 - x0) * inset;
      strip[3] = y1 - (y1 - y0) * inset;
      strip[4] = x2 - (x2 - x3) * inset;
      strip[5] = y2 - (y2 - y3) * inset;
      strip[6] = x3 + (x2 - x3) * inset;
      strip[7] = y3 + (y2 - y3) * inset;
      const part = (alpha: number) => alpha / (isAdded ? layers : layers - alpha * layer);
      this.strip(left, part(alphaOf(left)), right, part(alphaOf(right)), (layer + 0.5) / layers - 0.5);
    }
  }

  /**
   * Pieces of one colour that join are filled together: each by itself would show where it ends. What fades does so in
   * steps, and layers that take them together would show bands: `late` is the share of a step by which this one waits.
   */
  private strip(left: number, leftAlpha: number, right: number, rightAlpha: number, late: number): void {
    const { pen } = this;
    const [x0, y0, x1, y1, x2, y2, x3, y3] = strip as unknown as Corners;
    const isRunning =
      (left & WHITE) !== (right & WHITE) ||
      (leftAlpha !== rightAlpha && Math.abs(x3 - x0) + Math.abs(y3 - y0) > SHORT);
    const color = isRunning ? "" : cssColor(left, (leftAlpha + rightAlpha) / 2);
    const { strips } = this;
    const joins = strips && strips.color === color && isNear(strips.x, x0) && isNear(strips.y, y0);
    if (isRunning || !joins) {
      this.fillStrips();
      // The transform comes first: it would move points that are already there.
      pen.setTransform(1, 0, 0, 1, 0, 0);
      pen.globalAlpha = 1;
      pen.beginPath();
    }
    pen.moveTo(x0, y0);
    // All the same way round: where two of opposite ways overlap there would be a hole.
    if ((x2 - x0) * (y3 - y1) < (y2 - y0) * (x3 - x1)) {
      pen.lineTo(x1, y1);
      pen.lineTo(x2, y2);
      pen.lineTo(x3, y3);
    } else {
      pen.lineTo(x3, y3);
      pen.lineTo(x2, y2);
      pen.lineTo(x1, y1);
    }
    pen.closePath();
    if (isRunning) {
      const shift = late / Math.max(1, 255 * Math.abs(leftAlpha - rightAlpha));
      const [startX, startY] = [(x0 + x1) / 2, (y0 + y1) / 2];
      const [acrossX, acrossY] = [(x2 + x3) / 2 - startX, (y2 + y3) / 2 - startY];
      const at = (share: number) => [startX + acrossX * share, startY + acrossY * share] as const;
      const way = pen.createLinearGradient(...at(shift), ...at(1 + shift));
      way.addColorStop(0, cssColor(left, leftAlpha));
      way.addColorStop(1, cssColor(right, rightAlpha));
      pen.fillStyle = way;
      pen.fill();
    } else this.strips = { color, x: x3, y: y3 };
  }

  private fillStrips(): void {
    if (!this.strips) return;
    this.pen.fillStyle = this.strips.color;
    this.strips = undefined;
    this.pen.fill();
  }
}

const isNear = (a: number, b: number): boolean => Math.abs(a - b) < 0.01;

/** In whole 64ths of a texel: what shares leave behind the comma would make the canvas smooth what is sharp. */
function placeOf({ width, height }: Source, { u0, v0, u1, v1 }: Span): Place {
  const exact = (texels: number) => Math.round(texels * 64) / 64;
  return {
    x: exact(u0 * width),
    y: exact((1 - v0) * height),
    width: exact((u1 - u0) * width),
    height: exact((v0 - v1) * height),
  };
}
