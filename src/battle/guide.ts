import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { buildTextStyle, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { wrapAt } from "../ui/wrap-text";
import type { BattleScene } from "./battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ARROW = { Y: HEIGHT / 2 - 55, DEPTH: 100, FAR: 200 };

/** Shows a new player the way to the remains: an arrow by the player's head and a line on how to walk. */
export class Guide {
  private arrow: Phaser.GameObjects.Triangle | undefined;
  private hint: Phaser.GameObjects.Text | undefined;

  constructor(private readonly scene: BattleScene) {
    this.arrow = this.addArrow();
    this.hint = this.addHint();
  }

  private addArrow(): Phaser.GameObjects.Triangle {
    // The corners are measured from the upper left of the triangle's box, whose origin is the turning point.
    const arrow = this.scene.add
      .triangle(WIDTH / 2, ARROW.Y, 12, 0, 0, 24, 24, 24, UI_COLORS.THEME.GOLD, 0.9)
      .setStrokeStyle(2, 0xffffff, 0.5)
      .setOrigin(0.5, 0.75)
      .setDepth(ARROW.DEPTH);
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

  private addHint(): Phaser.GameObjects.Text {
    const style = buildTextStyle({
      fontSize: FONT_SIZES.LG,
      fontStyle: "bold",
      color: "#FFD700",
      stroke: "#000000",
      strokeThickness: 3,
      align: "center",
      wordWrap: wrapAt(WIDTH - 40),
    });
    const hint = this.scene.add
      .text(WIDTH / 2, HEIGHT / 2 + 80, translate("battle.moveHint"), style)
      .setOrigin(0.5)
      .setDepth(1001);
    this.scene.tweens.add({ targets: hint, alpha: 0.5, duration: 800, yoyo: true, repeat: -1 });
    return hint;
  }

  /** Turns the arrow to a point, given as seen from the player; it grows as the point comes near. */
  pointTo(x: number, y: number): void {
    const scale = 1 + (ARROW.FAR - Math.hypot(x, y)) / ARROW.FAR;
    this.arrow?.setRotation(Math.atan2(y, x) + Math.PI / 2).setScale(Math.min(Math.max(scale, 1), 1.5));
  }

  /** The player walks: the line has done its work. */
  fadeHint(): void {
    const { hint } = this;
    if (!hint) return;
    this.hint = undefined;
    this.scene.tweens.killTweensOf(hint);
    this.scene.tweens.add({
      targets: hint,
      alpha: 0,
      delay: 500,
      duration: 800,
      onComplete: () => hint.destroy(),
    });
  }

  fadeArrow(): void {
    const { arrow } = this;
    if (!arrow) return;
    this.arrow = undefined;
    this.scene.tweens.killTweensOf(arrow);
    this.scene.tweens.add({ targets: arrow, alpha: 0, duration: 300, onComplete: () => arrow.destroy() });
  }

  destroy(): void {
    for (const part of [this.arrow, this.hint]) {
      if (!part) continue;
      this.scene.tweens.killTweensOf(part);
      part.destroy();
    }
    this.arrow = undefined;
    this.hint = undefined;
  }
}
