import type Phaser from "phaser";

/** Shrinks a label that is wider than its place; translations differ in length. */
export function fitText<Label extends Phaser.GameObjects.Text>(label: Label, width: number): Label {
  return label.setScale(Math.min(1, width / Math.max(1, label.width)));
}
