import type Phaser from "phaser";

/**
 * Shows the first characters of a painted row. Typing so costs nothing, since nothing is painted again, and no word
 * jumps to the next row while it's written.
 */
export function uncover(label: Phaser.GameObjects.Text, written: string): void {
  if (written === label.text) {
    label.setVisible(true).setCrop();
    return;
  }
  const { resolution, strokeThickness } = label.style;
  const width = written && label.context.measureText(written).width + strokeThickness;
  label.setVisible(written !== "").setCrop(0, 0, Number(width) * resolution, label.height * resolution);
}
