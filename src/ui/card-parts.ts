/** What cards and sheets are written with. Places are upper left corners unless something else is said. */
import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import type { Card } from "./card-list";
import { addFieldShape } from "./field-shapes";
import { fitText } from "./fit-text";
import { iconManager } from "./icons/icon-manager";
import { addLabel } from "./label";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";

const QUIET = 0xb8b8cc;
const HEADING_HEIGHT = 26;

/** A caption whose line runs on to the right end. `y` is its middle. */
export function addHeading(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  text: string,
  color: number = UI_COLORS.THEME.GOLD,
): Phaser.GameObjects.Container {
  const label = addLabel(scene, 0, 0, text, { size: "BASE", bold: true, color: colorToHex(color) });
  fitText(label.setOrigin(0, 0.5), width);
  const start = label.displayWidth + 10;
  const line = addFieldShape(scene, "pixel", 0, 0, 1, color, 0.35).setOrigin(0, 0.5);
  line.setPosition(start, 0).setDisplaySize(Math.max(0, width - start), 1);
  return scene.add.container(x, y, [label, line]);
}

/** The same between the cards of a list. */
export const headingCard = (key: string, text: string, color?: number): Card => ({
  key,
  isWide: true,
  fill: null,
  height: HEADING_HEIGHT,
  draw: (face, width, height) => void face.add(addHeading(face.scene, 2, height / 2, width - 4, text, color)),
});

/** What something is called, and at the line's end how much it is. `y` is its middle. */
export function addValueLine(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  label: string,
  value: number,
): Phaser.GameObjects.Container {
  const amount = addLabel(scene, width, 0, `${value}`, { size: "BASE", bold: true }).setOrigin(1, 0.5);
  const name = addLabel(scene, 0, 0, label, { size: "BASE", color: colorToHex(QUIET) }).setOrigin(0, 0.5);
  return scene.add.container(x, y, [amount, fitText(name, width - amount.width - 8)]);
}

/** An icon in a frame of its quality's colour. `x` and `y` are its middle. */
export function addFramedIcon(
  scene: Phaser.Scene,
  x: number,
  y: number,
  icon: string,
  color: number,
  size = 48,
): Phaser.GameObjects.Container {
  return scene.add.container(x, y, [
    RoundedRectTextureCache(scene, size, size, 10, 0x11111f, 1, color, 2).setOrigin(0.5),
    addFieldShape(scene, "glow", 0, 0, size, color, 0.35),
    iconManager.createIcon(scene, icon, 0, 0, Math.round(size * 0.62), color),
  ]);
}

/** A word on a coloured ground. It ends at `x`, and `y` is its middle. */
export function addBadge(
  scene: Phaser.Scene,
  x: number,
  y: number,
  text: string,
  color: number,
  textColor = "#FFFFFF",
): Phaser.GameObjects.Container {
  const label = addLabel(scene, 0, 0, text, { size: "XXS", bold: true, color: textColor });
  const width = Math.ceil(label.width) + 14;
  const plate = RoundedRectTextureCache(scene, width, 20, 10, color, 1).setOrigin(0.5);
  return scene.add.container(x - width / 2, y, [plate, label]).setSize(width, 20);
}
