/*
 * Draws the title of an outcome around a given point. A text framed by dashes loses them and gets
 * a drawn stroke on each side instead; one without them stays a plain label. Either is made
 * smaller when it is too wide for the screen, but not larger.
 */
import Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";

const STROKE = { length: 56, height: 9, gap: 12, outline: 4 };
const MOST_WIDTH = GameConfig.GAME_WIDTH - 30;

/** What came of the battle. The dashes around its word are drawn as a brush would. */
export function addResultTitle(
  scene: Phaser.Scene,
  x: number,
  y: number,
  text: string,
  color: string,
): Phaser.GameObjects.Container {
  const word = text.replace(/^— | —$/g, "");
  const label = addLabel(scene, 0, 0, word, { size: 36, bold: true, color, ...outline(4) });
  const title = scene.add.container(x, y, [label]);
  if (word === text) return title.setScale(Math.min(1, MOST_WIDTH / label.width));

  const { length, height, gap, outline: rim } = STROKE;
  const tint = Phaser.Display.Color.HexStringToColor(color).color;
  // From the middle of the word to the middle of a stroke: a word 100 wide gives 50 + 12 + 28 =
  // 90, and the whole is 2 * 90 + 56 = 236 wide.
  const reach = label.width / 2 + gap + length / 2;
  for (const side of [-1, 1]) {
    const draw = (more: number, fill: number) =>
      addFieldShape(scene, "stroke", side * reach, 0, length + 2 * more, fill, 1, height + more).setFlipX(
        side < 0,
      );
    // The black stroke, 8 longer and 4 higher, goes in first and shows as a rim around the
    // coloured one.
    title.add([draw(rim, 0x000000), draw(0, tint)]);
  }
  return title.setScale(Math.min(1, MOST_WIDTH / (2 * reach + length)));
}
