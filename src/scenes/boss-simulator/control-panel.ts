/*
 * Builds a column of buttons at the right edge of the screen, straight from the constructor and
 * without a container. A running height, `y`, is shared by the buttons and dividers: each call
 * places its part there and moves it on, so the order of calls is the order on the screen. The
 * background is drawn first, from the number of rows the caller announces, and doesn't grow with
 * what is added later.
 */
import Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const LEFT = GameConfig.GAME_WIDTH - 140;
const TOP = 100;
const WIDTH = 130;
const HEIGHT = 22;
const STEP = 28;
const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;

/** A column of small buttons under a title, laid out from top to bottom. */
export class ControlPanel {
  private y = TOP + 32;

  constructor(
    private readonly scene: Phaser.Scene,
    title: string,
    rows: number,
  ) {
    // Five rows make 190. Of the fixed 50, the title takes 32 and 18 stay free below, enough for
    // one divider of 16. Whoever adds more dividers must announce a further row.
    const height = 50 + rows * STEP;
    RoundedRectTextureCache(scene, WIDTH + 20, height, 8, 0x0a0a18, 0.88, 0x4a4a66, 1, 0.8)
      .setPosition(LEFT - 10, TOP)
      .setDepth(LAYER.HUD - 1);
    this.write(TOP + 16, title, 14, "#FFD700", true);
  }

  private write(y: number, text: string, size: number, color: string, bold = false): Phaser.GameObjects.Text {
    return addLabel(this.scene, LEFT + WIDTH / 2, y, text, { size, color, bold }).setDepth(LAYER.HUD + 1);
  }

  addDivider(text: string): void {
    this.write(this.y + 5, text, 11, "#888888");
    this.y += 16;
  }

  /** Returns its label, for whoever writes on it anew. */
  addButton(text: string, color: number, act: () => void): Phaser.GameObjects.Text {
    const { scene } = this;
    const middle = this.y + HEIGHT / 2;
    const box = (alpha: number, edge: number, line: number) =>
      RoundedRectTextureCache(scene, WIDTH, HEIGHT, 4, color, alpha, edge, line)
        .setOrigin(0.5)
        .setPosition(LEFT + WIDTH / 2, middle)
        .setDepth(LAYER.HUD);
    box(0.7, color, 1);
    // The lit look is made at once and then merely shown or hidden, so hovering builds nothing.
    const lit = box(0.95, 0xffffff, 2).setVisible(false);
    const label = this.write(middle, text, 11, "#FFFFFF", true);
    const light = (isLit: boolean) => {
      lit.setVisible(isLit);
      label.setScale(isLit ? 1.05 : 1);
    };
    // Lies above the boxes and the label and takes the pointer for them. It keeps its size while
    // the label grows, so the edge of the button doesn't shift under the pointer.
    const hitArea = scene.add
      .zone(LEFT + WIDTH / 2, middle, WIDTH, HEIGHT)
      .setDepth(LAYER.HUD + 2)
      .setInteractive({ useHandCursor: true })
      .on(GAMEOBJECT_POINTER_OVER, () => light(true))
      .on(GAMEOBJECT_POINTER_OUT, () => light(false));
    onClick(hitArea, act);
    this.y += STEP;
    return label;
  }
}
