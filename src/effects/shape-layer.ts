import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { type FieldShape, fieldShapeFrame } from "../ui/field-shapes";
import { Sheet, tintOf } from "../ui/sheet";

type Frame = Phaser.Textures.Frame;

/** How far outside the screen things are still drawn: a shaken or wider view shows a bit more than the screen. */
export const SCREEN_MARGIN = 80;
const RIGHT = GameConfig.GAME_WIDTH + SCREEN_MARGIN;
const BOTTOM = GameConfig.GAME_HEIGHT + SCREEN_MARGIN;
/** The share of the line's picture that is as good as full; the rest are its soft sides. */
const LINE_BODY = 0.8;
const ROUND = Math.PI * 2;

/** Whether any of it may lie on the screen. */
export const isSeen = (left: number, top: number, right: number, bottom: number): boolean =>
  right > -SCREEN_MARGIN && left < RIGHT && bottom > -SCREEN_MARGIN && top < BOTTOM;

/**
 * A sheet on which effects draw anew each frame: clear it, then put down stamps, lines, rings. All of it is one
 * object on the screen and, since everything comes from the shapes' one texture, one draw call for hundreds.
 * Positions are the screen's; what lies outside isn't drawn. A small thing of several shapes that moves as one is a
 * sheet of its own, drawn once about (0, 0): the engine takes much longer for a container of images.
 */
export class ShapeLayer extends Sheet {
  private readonly shapes = new Map<FieldShape, Frame>();

  constructor(scene: Phaser.Scene, depth: number) {
    super(scene, 0, 0, fieldShapeFrame(scene, "pixel").texture, "pixel");
    this.setDepth(depth);
    scene.add.existing(this);
  }

  /** A shape with its middle at (x, y). */
  stamp(
    shape: FieldShape,
    x: number,
    y: number,
    width: number,
    color: number,
    alpha = 1,
    rotation = 0,
    height = width,
  ): void {
    this.stampFrame(this.shape(shape), x, y, width, height, color, alpha, rotation);
  }

  /** Any picture with its middle at (x, y). */
  stampFrame(
    frame: Frame,
    x: number,
    y: number,
    width: number,
    height: number,
    color: number,
    alpha = 1,
    rotation = 0,
  ): void {
    const reach = width + height;
    if (alpha <= 0 || !isSeen(x - reach, y - reach, x + reach, y + reach)) return;
    const tint = tintOf(color, alpha);
    const cos = rotation === 0 ? 1 : Math.cos(rotation);
    const sin = rotation === 0 ? 0 : Math.sin(rotation);
    const ax = (width / 2) * cos;
    const ay = (width / 2) * sin;
    const bx = (-height / 2) * sin;
    const by = (height / 2) * cos;
    this.put(frame, tint, x, y, ax, ay, bx, by);
  }

  /** A picture with an opacity for each corner: the upper left, the lower left, the lower right, the upper right. */
  patch(
    frame: Frame,
    x: number,
    y: number,
    width: number,
    height: number,
    color: number,
    a: number,
    b: number,
    c: number,
    d: number,
  ): void {
    if (a + b + c + d <= 0) return;
    const at = this.take(frame, tintOf(color, a), tintOf(color, c));
    this.tints[at / 2 + 1] = tintOf(color, b);
    this.tints[at / 2 + 3] = tintOf(color, d);
    this.corner(at, x, y);
    this.corner(at + 2, x, y + height);
    this.corner(at + 4, x + width, y + height);
    this.corner(at + 6, x + width, y);
  }

  /** A shape turned along (directionX, directionY), which has the length 1. */
  stampAlong(
    shape: FieldShape,
    x: number,
    y: number,
    directionX: number,
    directionY: number,
    length: number,
    thickness: number,
    color: number,
    alpha = 1,
  ): void {
    if (alpha <= 0 || !isSeen(x - length, y - length, x + length, y + length)) return;
    const tint = tintOf(color, alpha);
    const ax = (directionX * length) / 2;
    const ay = (directionY * length) / 2;
    const bx = (-directionY * thickness) / 2;
    const by = (directionX * thickness) / 2;
    this.put(this.shape(shape), tint, x, y, ax, ay, bx, by);
  }

  /** A line, which may grow thinner and fade along its way. */
  line(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    width: number,
    color: number,
    alpha = 1,
    endAlpha = alpha,
    endWidth = width,
  ): void {
    const dx = x2 - x1;
    const dy = y2 - y1;
    const length = Math.sqrt(dx * dx + dy * dy);
    if (length === 0 || (alpha <= 0 && endAlpha <= 0)) return;
    if (!isSeen(Math.min(x1, x2), Math.min(y1, y2), Math.max(x1, x2), Math.max(y1, y2))) return;
    const nx = -dy / length / LINE_BODY / 2;
    const ny = dx / length / LINE_BODY / 2;
    this.strip(x1, y1, nx * width, ny * width, x2, y2, nx * endWidth, ny * endWidth, color, alpha, endAlpha);
  }

  /** A piece of line whose ends have sides of their own, so that pieces join without gaps. */
  strip(
    x1: number,
    y1: number,
    sideX1: number,
    sideY1: number,
    x2: number,
    y2: number,
    sideX2: number,
    sideY2: number,
    color: number,
    alpha: number,
    endAlpha: number,
  ): void {
    const at = this.take(this.shape("line"), tintOf(color, alpha), tintOf(color, endAlpha));
    this.corner(at, x1 - sideX1, y1 - sideY1);
    this.corner(at + 2, x1 + sideX1, y1 + sideY1);
    this.corner(at + 4, x2 + sideX2, y2 + sideY2);
    this.corner(at + 6, x2 - sideX2, y2 - sideY2);
  }

  /** A circle's line, or an arc of it from one angle to another. */
  ring(
    x: number,
    y: number,
    radius: number,
    width: number,
    color: number,
    alpha = 1,
    from = 0,
    to = ROUND,
  ): void {
    if (radius <= 0 || alpha <= 0 || !isSeen(x - radius, y - radius, x + radius, y + radius)) return;
    const pieces = Math.ceil(
      (Math.max(Math.min(64, 16 + radius / 2), radius / 4) * Math.abs(to - from)) / ROUND,
    );
    const inner = radius - width / LINE_BODY / 2;
    const outer = radius + width / LINE_BODY / 2;
    const frame = this.shape("line");
    const tint = tintOf(color, alpha);
    const turnCos = Math.cos((to - from) / pieces);
    const turnSin = Math.sin((to - from) / pieces);
    let cos = Math.cos(from);
    let sin = Math.sin(from);
    // Written out, since a large danger has hundreds of pieces in each frame, and most of them lie beside the screen.
    for (let i = 0; i < pieces; i++) {
      const nextCos = cos * turnCos - sin * turnSin;
      const nextSin = sin * turnCos + cos * turnSin;
      const pieceX = x + cos * outer;
      const pieceY = y + sin * outer;
      if (isSeen(pieceX - width, pieceY - width, pieceX + width, pieceY + width)) {
        const at = this.take(frame, tint, tint);
        const { corners } = this;
        corners[at] = x + cos * inner;
        corners[at + 1] = y + sin * inner;
        corners[at + 2] = pieceX;
        corners[at + 3] = pieceY;
        corners[at + 4] = x + nextCos * outer;
        corners[at + 5] = y + nextSin * outer;
        corners[at + 6] = x + nextCos * inner;
        corners[at + 7] = y + nextSin * inner;
      }
      cos = nextCos;
      sin = nextSin;
    }
  }

  /** A box whose colour runs from top to bottom, or without `down` from left to right. */
  shade(
    x: number,
    y: number,
    width: number,
    height: number,
    tint: number,
    endTint = tint,
    down = true,
  ): void {
    const at = this.take(this.shape("pixel"), tint, endTint);
    if (down) {
      this.corner(at, x + width, y);
      this.corner(at + 2, x, y);
      this.corner(at + 4, x, y + height);
      this.corner(at + 6, x + width, y + height);
    } else {
      this.corner(at, x, y);
      this.corner(at + 2, x, y + height);
      this.corner(at + 4, x + width, y + height);
      this.corner(at + 6, x + width, y);
    }
  }

  private shape(name: FieldShape): Frame {
    let frame = this.shapes.get(name);
    if (!frame) {
      frame = fieldShapeFrame(this.scene, name);
      this.shapes.set(name, frame);
    }
    return frame;
  }

  /** From the middle it reaches by `a` to its right side and by `b` to its lower side. */
  private put(
    frame: Frame,
    tint: number,
    x: number,
    y: number,
    ax: number,
    ay: number,
    bx: number,
    by: number,
  ): void {
    const at = this.take(frame, tint, tint);
    this.corner(at, x - ax - bx, y - ay - by);
    this.corner(at + 2, x - ax + bx, y - ay + by);
    this.corner(at + 4, x + ax + bx, y + ay + by);
    this.corner(at + 6, x + ax - bx, y + ay - by);
  }
}
