import type Phaser from "phaser";
import { buildTextStyle, FONT_SIZES, type TextStyle } from "../core/screen/theme";

/** Sizes go by name, or in pixels. One of the `TEXT_STYLES` brings its own. */
export type LabelStyle = Omit<TextStyle, "fontSize"> & { bold?: boolean } & (
    | { size: keyof typeof FONT_SIZES | number; fontSize?: never }
    | { size?: never; fontSize: string }
  );

/** A text about its middle, in the game's fonts. */
export function addLabel(
  scene: Phaser.Scene,
  x: number,
  y: number,
  text: string,
  { size = "MD", bold, ...style }: LabelStyle,
): Phaser.GameObjects.Text {
  const fontSize = typeof size === "number" ? `${size}px` : FONT_SIZES[size];
  return scene.add
    .text(x, y, text, buildTextStyle({ fontSize, ...(bold && { fontStyle: "bold" }), ...style }))
    .setOrigin(0.5);
}

/** A dark outline, for texts that lie on the field. */
export const outline = (strokeThickness: number) => ({ stroke: "#000000", strokeThickness });

const heights = new Map<string, number>();

/** How high a text will be, for whoever must make room before it's written. */
export function measureHeight(scene: Phaser.Scene, text: string, style: LabelStyle): number {
  const key = JSON.stringify([text, style]);
  let height = heights.get(key);
  if (height === undefined) {
    const label = addLabel(scene, 0, 0, text, style);
    height = label.height;
    label.destroy();
    heights.set(key, height);
  }
  return height;
}
