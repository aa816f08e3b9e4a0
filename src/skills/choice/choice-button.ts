import Phaser from "phaser";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;
const HEIGHT = 40;
/** A die's colour is that of its pips. */
const PIPS = 0x3a3a4a;
/** Taller than it looks: a thumb is no needle. */
const TOUCH_HEIGHT = 60;

export interface ChoiceButtonLook {
  readonly fill: number;
  readonly border: number;
  /** Under a mouse; without it the button doesn't answer. */
  readonly hover?: number;
  readonly text: string;
  readonly color: string;
  /** A small line under the button. */
  readonly note?: { readonly text: string; readonly color: string };
}

/** A button under the cards, whose look changes with what is left of it. */
export class ChoiceButton extends Phaser.GameObjects.Container {
  private readonly face: Phaser.GameObjects.Container;
  private look: ChoiceButtonLook | undefined;

  constructor(
    scene: Phaser.Scene,
    x: number,
    y: number,
    private readonly buttonWidth: number,
    private readonly fontSize: number,
    onPress: () => void,
  ) {
    super(scene, x, y);
    scene.add.existing(this);
    this.face = scene.add.container(0, 0);
    const hitArea = scene.add.zone(0, 0, buttonWidth, TOUCH_HEIGHT).setInteractive({ useHandCursor: true });
    this.add([this.face, hitArea]);
    hitArea
      .on(GAMEOBJECT_POINTER_OVER, () => this.draw(true))
      .on(GAMEOBJECT_POINTER_OUT, () => this.draw(false));
    applyButtonPressFeedback(hitArea, this);
    onClick(hitArea, onPress);
  }

  setLook(look: ChoiceButtonLook): this {
    this.look = look;
    this.draw(false);
    return this;
  }

  private draw(isOver: boolean): void {
    const { look, scene, face, buttonWidth: width } = this;
    if (!look) return;
    const isLit = isOver && look.hover !== undefined;
    const fill = isLit ? look.hover! : look.fill;
    const border = isLit ? 0xffffff : look.border;
    const plate = RoundedRectTextureCache(scene, width, HEIGHT, 8, fill, isLit ? 0.9 : 0.8, border, 2);
    const label = addLabel(scene, 0, 0, look.text, { size: this.fontSize, bold: true, color: look.color });
    fitText(label, width - 48);
    // Icon and label stand in the middle together.
    const left = -(IconSize.SMALL + 8 + label.displayWidth) / 2;
    label.setX(left + IconSize.SMALL + 8 + label.displayWidth / 2);
    const icon = iconManager.createIcon(scene, "dice", left + 8, 0, IconSize.SMALL, PIPS);
    face.removeAll(true);
    face.add([plate.setOrigin(0.5), icon, label]);
    if (look.note) face.add(addLabel(scene, 0, 28, look.note.text, { size: "XXXS", color: look.note.color }));
  }
}
