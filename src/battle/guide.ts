import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import type { Notice } from "../combat/words/notice";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { UI_COLORS } from "../core/screen/theme";
import type { BattleScene } from "./battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ARROW = {
  Y: HEIGHT / 2 - 55,
  FAR: 200,
  LENGTH: 34,
  // The head alone is as wide as it is long: without its shaft it could point three ways.
  CORNERS: [12, 0, 24, 24, 16, 24, 16, 34, 8, 34, 8, 24, 0, 24],
};
/** So long the line is still read before it fades. */
const HINT_LEAVES_MS = 500;

/** Shows a new player the way to the remains: an arrow by their head, and a line on how to walk. */
export class Guide {
  private arrow: Phaser.GameObjects.Polygon | undefined;
  private hint: Notice | undefined;

  constructor(private readonly scene: BattleScene) {
    this.arrow = this.addArrow();
    this.hint = scene.words.announce("walk", translate("battle.moveHint"));
  }

  private addArrow(): Phaser.GameObjects.Polygon {
    // Measured from the upper left of the shape's box; it turns about a point in its head.
    const arrow = this.scene.add
      .polygon(WIDTH / 2, ARROW.Y, ARROW.CORNERS, UI_COLORS.THEME.GOLD, 0.9)
      .setStrokeStyle(2, 0xffffff, 0.5)
      .setOrigin(0.5, 18 / ARROW.LENGTH)
      .setDepth(LAYER.GUIDE_ARROW);
    this.scene.tweens.add({
      targets: arrow,
      y: ARROW.Y - 8,
      duration: 600,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    return arrow;
  }

  /** Turns the arrow to a point, given as seen from the player; it grows as the point comes near. */
  pointTo(x: number, y: number): void {
    const scale = 1 + (ARROW.FAR - Math.hypot(x, y)) / ARROW.FAR;
    this.arrow?.setRotation(Math.atan2(y, x) + Math.PI / 2).setScale(Math.min(Math.max(scale, 1), 1.5));
  }

  /** The player walks: the line has done its work. */
  fadeHint(): void {
    this.hint?.leaveIn(HINT_LEAVES_MS);
  }

  endHint(): void {
    this.scene.words.withdraw(this.hint);
    this.hint = undefined;
  }

  fadeArrow(): void {
    const { arrow } = this;
    if (!arrow) return;
    this.arrow = undefined;
    this.scene.tweens.killTweensOf(arrow);
    this.scene.tweens.add({ targets: arrow, alpha: 0, duration: 300, onComplete: () => arrow.destroy() });
  }

  destroy(): void {
    this.endHint();
    if (!this.arrow) return;
    this.scene.tweens.killTweensOf(this.arrow);
    this.arrow.destroy();
    this.arrow = undefined;
  }
}
