import type Phaser from "phaser";
import type { PlayerDirection } from "./player";

type Image = Phaser.GameObjects.Image;

/** How high the hero's feet stand below the middle of the body that enemies hit. */
export const FEET = 24;
const SCALE = 0.82;
/** Where the layers lie, in pixels from the feet, before they are scaled. */
const LAYERS = {
  banner: { x: 6, y: -50, side: 64 },
  robe: { x: 0, y: -26, side: 52 },
  sash: { x: 0, y: -26, side: 52 },
  head: { x: 0, y: -54, side: 32 },
} as const;

/** The wanderer with the spirit banner on the back, put together from layers so that the robe can be dyed. */
export class HeroFigure {
  readonly root: Phaser.GameObjects.Container;
  private readonly banner: Image;
  private readonly robe: Image;
  private readonly sash: Image;
  private readonly head: Image;

  constructor(scene: Phaser.Scene) {
    this.root = scene.add.container(0, FEET);
    const layer = (name: keyof typeof LAYERS, key = `hero_${name}`) => {
      const { x, y, side } = LAYERS[name];
      const image = scene.add.image(x * SCALE, y * SCALE, key).setDisplaySize(side * SCALE, side * SCALE);
      this.root.add(image);
      return image;
    };
    this.banner = layer("banner");
    this.robe = layer("robe");
    this.sash = layer("sash");
    this.head = layer("head", "hero_head_front");
  }

  face(direction: PlayerDirection): void {
    const isAway = direction === "up";
    const isAside = direction === "left" || direction === "right";
    this.head.setTexture(isAway ? "hero_head_back" : isAside ? "hero_head_side" : "hero_head_front");
    this.sash.setVisible(!isAway);
    // The banner hangs on the back: nearest to whoever looks at it from behind.
    if (isAway) this.root.bringToTop(this.banner);
    else this.root.sendToBack(this.banner);
    this.root.scaleX = direction === "right" ? -1 : 1;
  }

  /** Gives the robe its colour and the rest its own. */
  dye(color: number): void {
    this.robe.setTint(color);
    for (const part of [this.banner, this.sash, this.head]) part.clearTint();
  }

  /** Colours the whole figure, as a hit does. */
  stain(color: number): void {
    for (const part of [this.banner, this.robe, this.sash, this.head]) part.setTint(color);
  }
}
