import type Phaser from "phaser";

/** Shrinks a label that is wider than its place; translations differ in length. */
export function fitText<Label extends Phaser.GameObjects.Text>(label: Label, width: number): Label {
  return label.setScale(Math.min(1, width / Math.max(1, label.width)));
}

/** The same for a label of several lines: its longest word stays whole. */
export function fitWords<Label extends Phaser.GameObjects.Text>(label: Label, width: number): Label {
  const words = label.text.match(/[\w'-]+/g) ?? [];
  const longest = Math.max(width, ...words.map((word) => Math.ceil(label.context.measureText(word).width)));
  return longest > width ? fitText(label.setWordWrapWidth(longest), width) : label;
}
