import type Phaser from "phaser";
import { iconManager } from "./icons/icon-manager";

/** A text between two icons, which keep their distance to it in every language. */
export function addIconLine(
  scene: Phaser.Scene,
  x: number,
  y: number,
  text: Phaser.GameObjects.Text,
  icon: { key: string; size: number; color: number; distance: number },
): Phaser.GameObjects.Container {
  const distance = Math.max(icon.distance, text.width / 2 + icon.size * 0.75);
  const side = (at: number) => iconManager.createIcon(scene, icon.key, at, 0, icon.size, icon.color);
  return scene.add.container(x, y, [side(-distance), text.setPosition(0, 0), side(distance)]);
}
