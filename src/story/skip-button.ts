/*
 * Paints a label and lays a larger invisible zone over it for the presses; the label is returned
 * so that a caller can recolour it.
 */
import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { addLabel } from "../ui/label";
import { onClick } from "../ui/press";

/** The way out of a story, in the upper right corner. */
export function addSkipButton(
  scene: Phaser.Scene,
  text: string,
  onSkip: () => void,
): Phaser.GameObjects.Text {
  const y = GameConfig.SAFE_AREA.TOP + 22;
  const label = addLabel(scene, 0, y, text, { size: "SM", color: "#999999" }).setAlpha(0.6).setDepth(300);
  // A label 40 wide is centred 36 from the right edge.
  label.setX(GameConfig.GAME_WIDTH - 16 - label.width / 2);
  const zone = scene.add
    .zone(label.x, y, Math.max(80, label.width + 24), 44)
    .setDepth(300)
    .setInteractive();
  onClick(zone, onSkip);
  return label;
}
