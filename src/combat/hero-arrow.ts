import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { paintTexture } from "../ui/paint-texture";
import { line, polygon } from "../ui/shapes";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Half the side of the texture, with the arrow's middle in its own. */
const HALF = 24;
const CORNERS = [HALF + 22, HALF, HALF - 14, HALF + 10, HALF - 14, HALF - 10];

/** An arrow around the hero, who always stands in the middle of the screen. It's hidden until it points somewhere. */
export class HeroArrow {
  private readonly image: Phaser.GameObjects.Image;

  constructor(scene: Phaser.Scene, color: number, depth: number) {
    paintTexture(scene, "heroArrow", 2 * HALF, 2 * HALF, (pen) => {
      polygon(pen, CORNERS, 0xffffff, 0.95);
      line(pen, [...CORNERS, HALF + 22, HALF], 2, 0x000000);
    });
    this.image = scene.add.image(0, 0, "heroArrow").setTint(color).setDepth(depth).setVisible(false);
  }

  /** Stands so far from the hero, and points away from them. */
  point(angle: number, distance: number): void {
    this.image
      .setVisible(true)
      .setPosition(WIDTH / 2 + Math.cos(angle) * distance, HEIGHT / 2 + Math.sin(angle) * distance)
      .setRotation(angle);
  }

  hide(): void {
    this.image.setVisible(false);
  }

  destroy(): void {
    this.image.destroy();
  }
}
