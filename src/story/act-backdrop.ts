import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { addScenery } from "../ui/late-picture";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Dim enough for words to stand on it. */
const HILL_ALPHA = 0.5;
/** Lower than on the title: whoever sits there looks up at the hint to go on. */
const HILL_FOOT = HEIGHT + 38;
const CHANGE_MS = 700;

/** What lies behind the words of a story: the title's hill in the dark, or the picture of an act. */
export class ActBackdrop {
  private readonly hill: Phaser.GameObjects.Image;
  private picture: Phaser.GameObjects.Image | undefined;

  constructor(private readonly scene: Phaser.Scene) {
    scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x0a0a0f).setOrigin(0);
    this.hill = scene.add
      .image(WIDTH / 2, HILL_FOOT, "title_landscape")
      .setOrigin(0.5, 1)
      .setAlpha(HILL_ALPHA)
      .setVisible(scene.textures.exists("title_landscape"));
  }

  /** One picture takes the other's place, also in memory. */
  show(picture: string | undefined): void {
    this.picture?.destroy();
    this.picture = picture === undefined ? undefined : addScenery(this.scene, picture);
    this.fade(this.hill, picture === undefined ? HILL_ALPHA : 0);
  }

  showHill(): void {
    if (this.picture) this.fade(this.picture, 0);
    this.fade(this.hill, HILL_ALPHA);
  }

  private fade(targets: Phaser.GameObjects.Image, alpha: number): void {
    this.scene.tweens.add({ targets, alpha, duration: CHANGE_MS });
  }
}
