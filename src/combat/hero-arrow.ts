import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { paintTexture } from "../ui/paint-texture";
import { disc, line, polygon, ring } from "../ui/shapes";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Half the side of the textures, with the arrow's middle in their own. */
const HALF = 34;
const RADIUS = 17;
/** From an arrow's middle to its tip. */
export const ARROW_REACH = 31;
const TIP = [HALF + ARROW_REACH, HALF, HALF + 9, HALF + 16, HALF + 9, HALF - 16];
const PICTURE = 24;
const FAINT = 0.45;

/** Whether a place so far right and down of the hero, who always stands in the middle, is on the screen. */
export const isOnScreen = (right: number, down: number): boolean =>
  Math.abs(right) < WIDTH / 2 && Math.abs(down) < HEIGHT / 2;

/** What waits where an arrow leads. */
export interface ArrowPicture {
  readonly texture: string;
  readonly frame?: string;
  readonly color?: number;
}

interface ArrowGoal extends ArrowPicture {
  /** In pixels from the hero. */
  readonly far: number;
}

/** How far it is to where a scene's arrows lead. */
const ways = new WeakMap<Phaser.Scene, Map<HeroArrow, number>>();

/**
 * An arrow around the hero. It's hidden until it points somewhere. Of
 * several only the one to the nearest goal is bright.
 */
export class HeroArrow {
  private readonly image: Phaser.GameObjects.Image;
  private readonly picture: Phaser.GameObjects.Image;
  private readonly ways: Map<HeroArrow, number>;

  constructor(scene: Phaser.Scene, color: number, depth: number) {
    paintTexture(scene, "heroSign", 2 * HALF, 2 * HALF, (pen) => {
      polygon(pen, TIP, 0xffffff);
      line(pen, [...TIP, HALF + ARROW_REACH, HALF], 2, 0x000000);
      disc(pen, HALF, HALF, RADIUS + 1, 0x000000);
      disc(pen, HALF, HALF, RADIUS, 0x2a2a3a);
      ring(pen, HALF, HALF, RADIUS - 1, 2.5, 0xffffff);
    });
    this.image = scene.add.image(0, 0, "heroSign").setTint(color).setDepth(depth).setVisible(false);
    this.picture = scene.add.image(0, 0, "heroSign").setDepth(depth).setVisible(false);
    this.ways = ways.get(scene) ?? new Map();
    ways.set(scene, this.ways);
  }

  setColor(color: number): this {
    this.image.setTint(color);
    return this;
  }

  /** Stands so far from the hero, and points away from them. */
  point(angle: number, distance: number, { far, texture, frame, color }: ArrowGoal): void {
    const { image, picture } = this;
    this.ways.set(this, far);
    const alpha = far <= Math.min(...this.ways.values()) ? 1 : FAINT;
    const [x, y] = [WIDTH / 2 + Math.cos(angle) * distance, HEIGHT / 2 + Math.sin(angle) * distance];
    image.setVisible(true).setPosition(x, y).setRotation(angle).setAlpha(alpha);
    picture
      .setTexture(texture, frame)
      .setTint(color ?? 0xffffff)
      .setVisible(true)
      .setPosition(x, y)
      .setAlpha(alpha)
      .setDisplaySize(PICTURE, PICTURE);
  }

  hide(): void {
    this.ways.delete(this);
    this.image.setVisible(false);
    this.picture.setVisible(false);
  }

  destroy(): void {
    this.ways.delete(this);
    this.image.destroy();
    this.picture.destroy();
  }
}
