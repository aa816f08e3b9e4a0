import { blendColors } from "../../core/screen/blend-colors";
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
import { flattenPath } from "./flatten-path";

const BLACK = 0x000000;
const WHITE = 0xffffff;

export const darker = (color: number, t: number): number => blendColors(color, BLACK, t);
export const lighter = (color: number, t: number): number => blendColors(color, WHITE, t);

/**
 * A length in the icon's measure that is so many pixels on an icon of 32. It shrinks and grows with the icon:
 * strokes that stayed as wide on one of 16 would bury the picture.
 */
export const px = (pixels: number): number => pixels / 16;

const cornerLengths = (corners: Corners): Corners =>
  typeof corners === "number"
    ? px(corners)
    : Object.fromEntries(Object.entries(corners).map(([corner, radius]) => [corner, px(radius)]));

/**
 * A pen in an icon's own measure: the origin is the icon's middle and 1 is half its size. Angles count in half
 * turns, clockwise from the right; line widths and corners in pixels of an icon of 32.
 */
export class Sketch {
  constructor(private readonly pen: Pen) {}

  /** Paints something moved, resized, turned or mirrored. */
  placed({ x = 0, y = 0, scale = 1, turn = 0, flip = false }, paint: () => void): void {
    this.pen.save();
    this.pen
      .translateCanvas(x, y)
      .scaleCanvas(flip ? -scale : scale, scale)
      .rotateCanvas(turn * Math.PI);
    paint();
    this.pen.restore();
  }

  /** Paints something and its mirror image. */
  both(paint: () => void): void {
    paint();
    this.placed({ flip: true }, paint);
  }

  /** Paints something a little to the right and down, where the light from the upper left throws its shadow. */
  shadow(paint: () => void, pixels = 1): void {
    this.placed({ x: px(pixels), y: px(pixels) }, paint);
  }

  disc(x: number, y: number, radius: number, color: number, alpha = 1): void {
    disc(this.pen, x, y, radius, color, alpha);
  }

  ring(x: number, y: number, radius: number, width: number, color: number, alpha = 1): void {
    arc(this.pen, x, y, radius, 0, 2 * Math.PI, px(width), color, alpha);
  }

  ellipse(x: number, y: number, width: number, height: number, color: number, alpha = 1): void {
    ellipse(this.pen, x, y, width, height, color, alpha);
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
    box(this.pen, left, top, right - left, bottom - top, cornerLengths(corners), color, alpha);
  }

  /** The outline of a box. */
  frame(
    left: number,
    right: number,
    top: number,
    bottom: number,
    corners: Corners,
    width: number,
    color: number,
    alpha = 1,
  ): void {
    const rounding = cornerLengths(corners);
    frame(this.pen, left, top, right - left, bottom - top, rounding, px(width), color, alpha);
  }

  polygon(points: Points, color: number, alpha = 1): void {
    polygon(this.pen, points, color, alpha);
  }

  line(points: Points, width: number, color: number, alpha = 1): void {
    line(this.pen, points, px(width), color, alpha);
  }

  /** A filled shape with curves, written as the `d` of an SVG path. */
  path(d: string, color: number, alpha = 1): void {
    this.polygon(flattenPath(d), color, alpha);
  }

  /** A brush stroke along such a path. */
  stroke(d: string, width: number, color: number, alpha = 1): void {
    this.line(flattenPath(d), width, color, alpha);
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
    arc(this.pen, x, y, radius, from * Math.PI, to * Math.PI, px(width), color, alpha);
  }

  /** What an arc and its chord enclose. */
  segment(x: number, y: number, radius: number, from: number, to: number, color: number, alpha = 1): void {
    segment(this.pen, x, y, radius, from * Math.PI, to * Math.PI, color, alpha);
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
    for (let a = layers; a >= 1; a--) this.disc(x, y, radius + px(2 * a), color, 0.1 / a);
  }
}
