import Phaser from "phaser";
import { setTextureScale } from "../core/screen/density";
import { paintedScale, paintTexture } from "./paint-texture";
import { box } from "./shapes";

/**
 * A bar with round ends that changes its length for free: two caps and a stretched middle, all parts of one small
 * white texture that every bar of this height shares. Its origin is the middle of its left end.
 */
export class Pill extends Phaser.GameObjects.Container {
  private readonly left: Phaser.GameObjects.Image;
  private readonly middle: Phaser.GameObjects.Image;
  private readonly right: Phaser.GameObjects.Image;
  private shownLength = Number.NaN;

  constructor(scene: Phaser.Scene, x: number, y: number, height: number, color: number) {
    super(scene, x, y);
    const key = pillTexture(scene, height);
    const part = (name: string) => scene.add.image(0, 0, key, name).setOrigin(0, 0.5);
    this.left = part("left");
    this.middle = part("middle");
    this.right = part("right");
    this.add([this.left, this.middle, this.right]);
    this.setColor(color).setLength(0);
    scene.add.existing(this);
  }

  setColor(color: number): this {
    for (const part of [this.left, this.middle, this.right]) part.setTint(color);
    return this;
  }

  /** A bar shorter than its two caps squeezes them. */
  setLength(length: number): this {
    if (length === this.shownLength) return this;
    this.shownLength = length;
    this.setVisible(length > 0);
    const { left, middle, right } = this;
    const squeeze = Math.min(1, length / (left.width + right.width));
    const start = left.width * squeeze;
    const end = length - right.width * squeeze;
    left.setScale(squeeze, 1);
    right.setScale(squeeze, 1).setX(end);
    middle
      .setVisible(end > start)
      .setX(start)
      .setScale((end - start) / middle.width, 1);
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
