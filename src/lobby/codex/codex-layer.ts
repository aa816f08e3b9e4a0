import type Phaser from "phaser";
import { colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import type { Card } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";

export const GOLD = colorToHex(UI_COLORS.THEME.GOLD);
export const PURPLE = colorToHex(UI_COLORS.THEME.PURPLE);

/** The room that the codex gives each of its layers, in the panel's own coordinates. */
export interface LayerFrame {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
  readonly width: number;
}

/** Draws a card whose parts stand about its middle. */
export const aboutMiddle =
  (build: (width: number) => Phaser.GameObjects.GameObject[]): Card["draw"] =>
  (face, width, height) =>
    void face.add(face.scene.add.container(width / 2, height / 2, build(width)));

/** Cuts what doesn't fit, where a smaller letter couldn't be read any more. */
export function cutText(label: Phaser.GameObjects.Text, room: number): Phaser.GameObjects.Text {
  const characters = [...label.text];
  const fitting = Math.floor((characters.length * room) / Math.max(1, label.width)) - 2;
  return label.width > room ? label.setText(`${characters.slice(0, fitting).join("").trimEnd()}...`) : label;
}

/** Shrinks a title for as long as it can be read, and cuts what doesn't fit then. */
export function fitTitle(label: Phaser.GameObjects.Text, room: number): Phaser.GameObjects.Text {
  const smallest = Number.parseFloat(FONT_SIZES.XXS) / Number.parseFloat(`${label.style.fontSize}`);
  return fitText(cutText(label, room / smallest), room);
}

/** A label about its middle, with a small sign before it. */
export function addSigned(
  icon: IconKey,
  color: number,
  label: Phaser.GameObjects.Text,
): Phaser.GameObjects.GameObject[] {
  const sign = iconManager.createIcon(
    label.scene,
    icon,
    label.x - label.displayWidth / 2 - 2,
    label.y,
    IconSize.SMALL,
    color,
  );
  return [sign, label.setX(label.x + 10)];
}

/** The way back, in the layer's upper left corner. */
export function addBackButton(
  scene: Phaser.Scene,
  { left, top }: LayerFrame,
  text: string,
  act: () => void,
): Phaser.GameObjects.Container {
  const icon = iconManager.createIcon(scene, "arrow_left", 8, 0, IconSize.SMALL, 0xcccccc);
  const label = addLabel(scene, 22, 0, text, { size: "BASE", color: "#CCCCCC" }).setOrigin(0, 0.5);
  const look = scene.add.container(0, 0, [icon, label]);
  const width = label.width + 44;
  const area = scene.add.zone(width / 2 - 10, 0, width, 44).setInteractive({ useHandCursor: true });
  applyButtonPressFeedback(area, look);
  onClick(area, act);
  return scene.add.container(left + 20, top + 14, [look, area]);
}

/** A heading with its icon, from its left end. */
export function addHeading(
  scene: Phaser.Scene,
  x: number,
  y: number,
  iconKey: string,
  text: string,
  color: number,
): Phaser.GameObjects.Container {
  const label = addLabel(scene, 22, 0, text, { size: "SM_MD", bold: true, color: colorToHex(color) });
  const icon = iconManager.createIcon(scene, iconKey, 8, 0, IconSize.SMALL, color);
  return scene.add.container(x, y, [icon, label.setOrigin(0, 0.5)]);
}
