/*
 * Draws a wide two-line button that can be switched between a lit, pressable look and a dark, dead
 * one. The constructor stacks both looks and the touch area once, with empty texts. Each call of
 * show then fills in the words and sets isReady, which the touch limit reads through a closure.
 * The exported sizes let a panel lay something else over the button's right end.
 */
import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { limitTouches } from "../../ui/limit-touches";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache, type StretchedBox } from "../../ui/rounded-rect-texture-cache";

export const PLATE = { width: 308, height: 52 };
/**
 * Positions count from the plate's middle, so the text begins 48 in from the left edge: 48 - 154 =
 * -106.
 */
const TEXT_X = 48 - PLATE.width / 2;
/** Free of words at its right end: another button may lie there while this one can't be pressed. */
export const PLATE_END = 84;
/**
 * What is left for text between the icon and the free end, less a gap of 8: 308 - 48 - 84 - 8 =
 * 168.
 */
const TEXT_ROOM = PLATE.width - 48 - PLATE_END - 8;

interface PlateWords {
  readonly label: string;
  readonly hint: string;
  readonly color?: number;
  /** Otherwise it's dark, and can't be pressed. */
  readonly isReady?: boolean;
}

/** A wide button that says in a second line what is behind it. */
export class PlateButton {
  readonly container: Phaser.GameObjects.Container;
  private readonly lit: StretchedBox;
  private readonly arrow: Phaser.GameObjects.GameObject & { setVisible(visible: boolean): unknown };
  private readonly label: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private isReady = true;

  constructor(scene: Phaser.Scene, y: number, icon: IconKey, act: () => void) {
    const { width, height } = PLATE;
    const { GOLD } = UI_COLORS.THEME;
    const plate = (fill: number, border: number, alpha: number) =>
      RoundedRectTextureCache(scene, width, height, 8, fill, 0.95, border, 1.5, alpha).setOrigin(0.5);
    this.lit = plate(0x2f2a44, GOLD, 0.7);
    this.label = addLabel(scene, TEXT_X, 0, "", { size: "BASE", bold: true }).setOrigin(0, 0.5);
    this.hint = addLabel(scene, TEXT_X, 11, "", { size: "XXS", color: "#B8B8CC" }).setOrigin(0, 0.5);
    this.arrow = iconManager.createIcon(scene, "arrow_right", width / 2 - 22, 0, IconSize.SMALL, 0xb8b8cc);
    // Later children are drawn over earlier ones, so the dark plate lies beneath and shows once
    // the lit one is hidden.
    const look = scene.add.container(0, 0, [
      plate(0x222233, 0x555555, 0.6),
      this.lit,
      iconManager.createIcon(scene, icon, 24 - width / 2, 0, IconSize.MEDIUM, GOLD),
      this.label,
      this.hint,
      this.arrow,
    ]);
    const area = scene.add.zone(0, 0, width, height).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(area, look);
    onClick(area, act);
    this.container = scene.add.container(0, y, [look, area]);
    limitTouches(this.container, () => this.isReady);
  }

  /**
   * Leaving out isReady makes the button pressable again, whatever the last call said. With an
   * empty hint the label moves from -8 to the middle of the plate.
   */
  show({ label, hint, color = UI_COLORS.THEME.GOLD, isReady = true }: PlateWords): void {
    this.isReady = isReady;
    this.lit.setVisible(isReady);
    this.arrow.setVisible(isReady);
    fitText(this.label.setText(label), TEXT_ROOM)
      .setColor(colorToHex(color))
      .setY(hint ? -8 : 0);
    fitText(this.hint.setText(hint), TEXT_ROOM);
  }
}
