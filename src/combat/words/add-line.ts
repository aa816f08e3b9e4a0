import type Phaser from "phaser";
import { addLabel, outline } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import type { Flash } from "./motion-rules";

export interface LineLook {
  /** In pixels. */
  readonly size: number;
  readonly color: string;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly outline?: number;
  /** Of the outline, which is dark unless told. */
  readonly edge?: string;
  /** Between its lines, if there are several. */
  readonly spacing?: number;
  readonly flash?: Flash;
}

/** One that needs more than its line is written smaller first, and in several lines only when that isn't enough. */
export function addShortLine(
  scene: Phaser.Scene,
  words: string,
  look: LineLook,
  width: number,
  smallest: number,
  wrapped = look,
): Phaser.GameObjects.Text {
  const line = addLine(scene, words, look, Number.POSITIVE_INFINITY);
  if (line.width <= width) return line;
  const size = Math.floor((look.size * width) / line.width);
  if (size >= smallest) return line.setFontSize(size);
  line.destroy();
  return addLine(scene, words, wrapped, width);
}

/** A text about its middle, broken into lines of equal length where it is too wide. */
export function addLine(
  scene: Phaser.Scene,
  words: string,
  { size, color, bold, italic, outline: width = 0, edge, spacing = 0 }: LineLook,
  wrapWidth: number,
): Phaser.GameObjects.Text {
  const fontStyle = `${italic ? "italic" : ""} ${bold ? "bold" : ""}`.trim();
  const wordWrap = wrapAt(wrapWidth);
  return addLabel(scene, 0, 0, words, {
    size,
    color,
    align: "center",
    wordWrap,
    fontStyle,
    lineSpacing: spacing,
    ...outline(width),
    ...(edge && { stroke: edge }),
  });
}
