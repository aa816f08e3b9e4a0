import {
  arc,
  box,
  type Corners,
  disc,
  ellipse,
  frame,
  line,
  type Pen,
  type Points,
  polygon,
  segment,
} from "../shapes";

const BLACK = 0x000000;
const WHITE = 0xffffff;

/** The colour a share `t` of the way from `a` to `b`, each channel by itself. */
export function lerpColor(a: number, b: number, t: number): number {
  const channel = (shift: number) => {
    const from = (a >> shift) & 0xff;
    const to = (b >> shift) & 0xff;
    return Math.round(from + (to - from) * t) << shift;
  };
  return channel(16) | channel(8) | channel(0);
}

export const darker = (color: number, t: number): number => lerpColor(color, BLACK, t);
export const lighter = (color: number, t: number): number => lerpColor(color, WHITE, t);

/**
 * A pen in an icon's own measure. The origin is the icon's middle and 1 is half its size, so that a drawing fits
 * every size; angles count in half turns, clockwise from the right. Line widths and corners are logical pixels,
 * which keeps them as strong at 16 pixels as at 64, and `px` turns any other length of pixels into this measure.
 */
export class Sketch {
  constructor(
    private readonly pen: Pen,
    /** Half the icon's size in logical pixels. */
    private readonly unit: number,
    private readonly originX = 0,
    private readonly originY = 0,
    private readonly flip: 1 | -1 = 1,
  ) {}

  px(pixels: number): number {
    return pixels / this.unit;
  }

  /** The same pen some pixels to the right and down: what falls there is a shadow. */
  shifted(right: number, down = right): Sketch {
    return new Sketch(this.pen, this.unit, this.originX + right, this.originY + down, this.flip);
  }

  /** The same pen with left and right exchanged. */
  mirrored(): Sketch {
    return new Sketch(this.pen, this.unit, this.originX, this.originY, this.flip === 1 ? -1 : 1);
  }

  /** This pen and its mirror image, for whatever comes in pairs. */
  both(paint: (side: Sketch) => void): void {
    paint(this);
    paint(this.mirrored());
  }

  disc(x: number, y: number, radius: number, color: number, alpha = 1): void {
    disc(this.pen, this.atX(x), this.atY(y), radius * this.unit, color, alpha);
  }

  ring(x: number, y: number, radius: number, width: number, color: number, alpha = 1): void {
    this.arc(x, y, radius, 0, 2, width, color, alpha);
  }

  ellipse(x: number, y: number, width: number, height: number, color: number, alpha = 1): void {
    ellipse(this.pen, this.atX(x), this.atY(y), width * this.unit, height * this.unit, color, alpha);
  }

  /** A filled box from its edges. */
  box(
    left: number,
    right: number,
    top: number,
    bottom: number,
    corners: Corners,
    color: number,
    alpha = 1,
  ): void {
    const { x, y, width, height } = this.extent(left, right, top, bottom);
    box(this.pen, x, y, width, height, corners, color, alpha);
  }

  /** The outline of a box. */
  frame(
    left: number,
    right: number,
    top: number,
    bottom: number,
    corners: Corners,
    lineWidth: number,
    color: number,
    alpha = 1,
  ): void {
    const { x, y, width, height } = this.extent(left, right, top, bottom);
    frame(this.pen, x, y, width, height, corners, lineWidth, color, alpha);
  }

  polygon(points: Points, color: number, alpha = 1): void {
    polygon(this.pen, this.place(points), color, alpha);
  }

  line(points: Points, width: number, color: number, alpha = 1): void {
    line(this.pen, this.place(points), width, color, alpha);
  }

  arc(
    x: number,
    y: number,
    radius: number,
    from: number,
    to: number,
    width: number,
    color: number,
    alpha = 1,
  ): void {
    const [start, end] = this.turns(from, to);
    arc(this.pen, this.atX(x), this.atY(y), radius * this.unit, start, end, width, color, alpha);
  }

  /** What an arc and its chord enclose. */
  segment(x: number, y: number, radius: number, from: number, to: number, color: number, alpha = 1): void {
    const [start, end] = this.turns(from, to);
    segment(this.pen, this.atX(x), this.atY(y), radius * this.unit, start, end, color, alpha);
  }

  /** A star whose first point is straight up. */
  star(x: number, y: number, outer: number, inner: number, points: number, color: number, alpha = 1): void {
    const corners: number[] = [];
    for (let k = 0; k < 2 * points; k++) {
      const angle = (k * Math.PI) / points - Math.PI / 2;
      const radius = k % 2 === 0 ? outer : inner;
      corners.push(x + radius * Math.cos(angle), y + radius * Math.sin(angle));
    }
    this.polygon(corners, color, alpha);
  }

  /** A soft light around a disc, two pixels wider with each layer. */
  glow(x: number, y: number, radius: number, color: number, layers = 3): void {
    for (let a = layers; a >= 1; a--) this.disc(x, y, radius + this.px(2 * a), color, 0.1 / a);
  }

  private atX(x: number): number {
    return this.originX + x * this.unit * this.flip;
  }

  private atY(y: number): number {
    return this.originY + y * this.unit;
  }

  private place(points: Points): number[] {
    return points.map((value, i) => (i % 2 === 0 ? this.atX(value) : this.atY(value)));
  }

  private extent(left: number, right: number, top: number, bottom: number) {
    return {
      x: Math.min(this.atX(left), this.atX(right)),
      y: this.atY(top),
      width: (right - left) * this.unit,
      height: (bottom - top) * this.unit,
    };
  }

  private turns(from: number, to: number): [number, number] {
    const [start, end] = this.flip === 1 ? [from, to] : [1 - to, 1 - from];
    return [start * Math.PI, end * Math.PI];
  }
}
