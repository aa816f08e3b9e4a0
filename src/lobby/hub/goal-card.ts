import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { type Goal, nextGoal } from "./goals";
import { lobbyLayout } from "./layout";

const { GOLD } = UI_COLORS.THEME;
const WIDTH = 260;
const HEIGHT = 36;

/** Points to the most useful next step; a tap goes there. */
export class GoalCard {
  readonly container: Phaser.GameObjects.Container;
  goal: Goal = { text: "" };
  private readonly label: Phaser.GameObjects.Text;
  private readonly note: Phaser.GameObjects.Text;
  private readonly arrow: Phaser.GameObjects.Text;

  constructor(scene: Phaser.Scene, follow: (goal: Goal) => void) {
    const { center, goalY } = lobbyLayout();
    const box = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 8, 0x1a1a2e, 0.8, 0xaa8844, 1, 0.6);
    this.label = addLabel(scene, 0, 0, "", { size: "SM" });
    this.note = addLabel(scene, 0, 9, "", { size: "XXS", color: "#D8C890" });
    this.arrow = addLabel(scene, WIDTH / 2 - 14, -1, "›", { size: "LG", color: colorToHex(GOLD) });
    const look = scene.add.container(0, 0, [box.setOrigin(0.5), this.label, this.note, this.arrow]);
    const touched = scene.add.zone(0, 0, WIDTH, 44).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, look, () => this.goal.place !== undefined);
    onClick(touched, () => follow(this.goal));
    this.container = scene.add.container(center, goalY, [look, touched]).setDepth(8).setAlpha(0);
    scene.tweens.add({
      targets: this.container,
      alpha: 1,
      delay: 300,
      duration: 600,
      ease: "Cubic.easeOut",
    });
  }

  update(): void {
    this.goal = nextGoal();
    this.label.setColor(colorToHex(this.goal.place ? GOLD : UI_COLORS.TEXT.SECONDARY));
    const { text, note = "" } = this.goal;
    fitText(this.label.setText(text).setY(note ? -7 : 0), WIDTH - 48);
    fitText(this.note.setText(note), WIDTH - 48);
    this.arrow.setVisible(this.goal.place !== undefined);
  }
}
