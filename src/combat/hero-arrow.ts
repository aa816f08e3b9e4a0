import type Phaser from "phaser";
import { paintTexture } from "../ui/paint-texture";
import { disc, line, polygon, ring } from "../ui/shapes";
import type { FieldWords } from "./words/field-words";
import { boxAbout, HERO, heroSpot, isTaken } from "./words/places";

/** Half the side of the textures, with the arrow's middle in their own. */
const HALF = 34;
const RADIUS = 17;
const TIP = [HALF + 31, HALF, HALF + 9, HALF + 16, HALF + 9, HALF - 16];
const PICTURE = 24;
const FAINT = 0.45;
/** Where there is no way around a boss. */
const OVER_BOSS = 0.2;
/** Where it would lie on words or on a boss, it comes nearer to the hero or goes farther out, by so many pixels. */
const ASIDE = [0, -15, -30, 20, -45, 40, -60, 60, 80];
const SIDE = 44;
/** Between the hero and the sign's disc. */
const GAP = 3;

/** As near as a sign may stand on this side without lying on the hero, who is taller than wide. */
export function besideHero(angle: number): number {
  const [right, down] = [Math.cos(angle), Math.sin(angle)];
  const wide = right > 0 ? HERO.right - heroSpot.x : heroSpot.x - HERO.left;
  const tall = down > 0 ? HERO.bottom - heroSpot.y : heroSpot.y - HERO.top;
  const room = RADIUS + GAP;
  return Math.min((wide + room) / Math.abs(right), (tall + room) / Math.abs(down));
}

/** What waits where an arrow leads. */
export interface ArrowPicture {
  readonly texture: string;
  readonly frame?: string;
  readonly color?: number;
}

interface ArrowGoal extends ArrowPicture {
  /** In pixels from the hero. */
  readonly far: number;
  /** 1 where nothing is said. */
  readonly scale?: number;
}

/** How far it is to where a scene's arrows lead. */
const ways = new WeakMap<Phaser.Scene, Map<HeroArrow, number>>();

/**
 * An arrow around the hero. It's hidden until it points somewhere. Of several only the one to the nearest goal is bright.
 */
export class HeroArrow {
  private readonly image: Phaser.GameObjects.Image;
  private readonly picture: Phaser.GameObjects.Image;
  private readonly ways: Map<HeroArrow, number>;

  constructor(
    private readonly scene: Phaser.Scene & { readonly words: FieldWords },
    color: number,
    depth: number,
  ) {
    paintTexture(scene, "heroSign", 2 * HALF, 2 * HALF, (pen) => {
      polygon(pen, TIP, 0xffffff);
      line(pen, [...TIP, HALF + 31, HALF], 2, 0x000000);
      disc(pen, HALF, HALF, RADIUS + 1, 0x000000);
      disc(pen, HALF, HALF, RADIUS, 0x2a2a3a);
      ring(pen, HALF, HALF, RADIUS - 1, 2.5, 0xffffff);
    });
    this.image = scene.add.image(0, 0, "heroSign").setTint(color).setDepth(depth).setVisible(false);
    this.picture = scene.add.image(0, 0, "heroSign").setDepth(depth).setVisible(false);
    this.ways = ways.get(scene) ?? new Map();
    ways.set(scene, this.ways);
  }

  /** Stands so far from the hero, and points away from them. */
  point(angle: number, wished: number, { far, texture, frame, color, scale = 1 }: ArrowGoal): void {
    const { image, picture } = this;
    this.ways.set(this, far);
    const { x, y } = this.findPlace(angle, wished);
    const strength = far <= Math.min(...this.ways.values()) ? 1 : FAINT;
    const alpha = this.isOnBoss(x, y) ? OVER_BOSS : strength;
    image.setVisible(true).setPosition(x, y).setRotation(angle).setAlpha(alpha).setScale(scale);
    picture
      .setTexture(texture, frame)
      .setTint(color ?? 0xffffff)
      .setVisible(true)
      .setPosition(x, y)
      .setAlpha(alpha)
      .setDisplaySize(scale * PICTURE, scale * PICTURE);
  }

  private findPlace(angle: number, wished: number): { x: number; y: number } {
    const { words } = this.scene;
    const [right, down] = [Math.cos(angle), Math.sin(angle)];
    for (const aside of ASIDE) {
      const distance = wished + aside;
      const [x, y] = [heroSpot.x + right * distance, heroSpot.y + down * distance];
      if (
        distance >= Math.min(besideHero(angle), wished) &&
        !words.isWritten(x, y, SIDE, SIDE) &&
        !isTaken(x, y, SIDE, SIDE) &&
        !this.isOnBoss(x, y)
      )
        return { x, y };
    }
    return { x: heroSpot.x + right * wished, y: heroSpot.y + down * wished };
  }

  private isOnBoss(x: number, y: number): boolean {
    return this.scene.words.isOnBoss(boxAbout(x, y, SIDE, SIDE));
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
