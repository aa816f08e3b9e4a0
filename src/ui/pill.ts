import type Phaser from "phaser";
import { setTextureScale } from "../core/screen/density";
import { paintedScale, paintTexture } from "./paint-texture";
import { box } from "./shapes";
import { Sheet, tintOf } from "./sheet";

type Frame = Phaser.Textures.Frame;

const PARTS = ["left", "middle", "right"];

/**
 * A bar with round ends that changes its length for free: two caps and a stretched middle, all parts of one small
 * white texture that every bar of this height shares. Its origin is the middle of its left end.
 */
export class Pill extends Sheet {
  private shownLength = 0;

  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    height: number,
    private color: number,
  ) {
    super(scene, x, y, pillTexture(scene, height));
    scene.add.existing(this);
  }

  setColor(color: number): this {
    this.color = color;
    return this.draw();
  }

  setLength(length: number): this {
    if (length === this.shownLength) return this;
    this.shownLength = length;
    return this.draw();
  }

  /** A bar shorter than its two caps squeezes them. */
  private draw(): this {
    this.clear();
    const length = this.shownLength;
    if (length <= 0) return this;
    const [left, middle, right] = PARTS.map((part) => this.texture.get(part)) as [Frame, Frame, Frame];
    const squeeze = Math.min(1, length / (left.realWidth + right.realWidth));
    const start = left.realWidth * squeeze;
    const end = length - right.realWidth * squeeze;
    const tint = tintOf(this.color, 1);
    const put = (part: Frame, from: number, to: number) =>
      this.lay(part, from, -part.realHeight / 2, to - from, part.realHeight, tint);
    put(left, 0, start);
    if (end > start) put(middle, start, end);
    put(right, end, length);
    return this;
  }
}

function pillTexture(scene: Phaser.Scene, height: number): string {
  const key = `pill:${height}`;
  if (scene.textures.exists(key)) return key;
  const width = height + 4;
  paintTexture(scene, key, width, height, (pen) => {
    // Round like a stick: its foot lies in shade.
    box(pen, 0, 0, width, height, height / 2, 0xc4c4c4);
    box(pen, 0, 0, width, 0.72 * height, 0.36 * height, 0xffffff);
  });

  const texture = scene.textures.get(key);
  const { cutX: x, cutY: y, cutWidth: texels, cutHeight: rows } = texture.get();
  const cap = Math.floor(texels / 2) - 1;
  texture.add("left", 0, x, y, cap, rows);
  texture.add("middle", 0, x + cap, y, 2, rows);
  texture.add("right", 0, x + cap + 2, y, texels - cap - 2, rows);
  setTextureScale(texture, paintedScale());
  return key;
}
