/*
 * Shows the current goal on a card and opens the goal's place when tapped. `update` asks for the
 * goal again and writes it on the label; the touch handlers read the same field at the moment of
 * the touch, so they follow without being bound anew.
 */
import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import type { PanelType } from "../../ui/panel-type";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { type Goal, nextGoal } from "./goals";
import { lobbyLayout } from "./layout";

const WIDTH = 260;
const HEIGHT = 36;

/** Points to the most useful next step; a tap goes there. */
export class GoalCard {
  private readonly label: Phaser.GameObjects.Text;
  /**
   * Set at once, so the handlers have a goal before the first `update`; the label stays empty
   * until then.
   */
  private goal: Goal = nextGoal();

  constructor(scene: Phaser.Scene, open: (place: PanelType) => void) {
    const { center, goalY } = lobbyLayout();
    const box = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 8, 0x1a1a2e, 0.8, 0xaa8844, 1, 0.6);
    this.label = addLabel(scene, 0, 0, "", { size: "SM" });
    const look = scene.add.container(0, 0, [box.setOrigin(0.5), this.label]);
    // The zone is 4 taller than the plate above and below, which makes it easier to hit.
    const touched = scene.add.zone(0, 0, WIDTH, 44).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, look, () => this.goal.place !== undefined);
    onClick(touched, () => {
      if (this.goal.place) open(this.goal.place);
    });
    const card = scene.add.container(center, goalY, [look, touched]).setDepth(8).setAlpha(0);
    scene.tweens.add({ targets: card, alpha: 1, delay: 300, duration: 600, ease: "Cubic.easeOut" });
  }

  update(): void {
    this.goal = nextGoal();
    const { GOLD } = UI_COLORS.THEME;
    this.label.setColor(colorToHex(this.goal.place ? GOLD : UI_COLORS.TEXT.SECONDARY));
    // The text must be set before it's fitted, since the fitting depends on it. 240 leaves 10 free
    // on either side.
    fitText(this.label.setText(this.goal.text), WIDTH - 20);
  }
}
