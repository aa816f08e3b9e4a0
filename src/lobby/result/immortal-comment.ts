/*
 * Builds the block in which the immortal of the battle comments on its outcome: a portrait at the
 * left, and beside it the name above one line picked at random from those for victory or defeat.
 * The line is created first, since its wrapped height decides the height of the box and so the
 * middle on which the portrait is centred. The horizontal positions count from the middle of the
 * block, hence the negative halves of the width.
 */
import Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { GameConfig } from "../../core/config";
import { pick } from "../../core/random";
import { buildTextStyle, colorToHex, FONT_SIZES } from "../../core/screen/theme";
import { findImmortal } from "../../immortals/immortal-catalogue";
import { immortalLines } from "../../immortals/immortal-words";
import { addPortrait } from "../../immortals/portrait";
import { getShownName, inKnownWords } from "../../immortals/shown-name";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import type { ResultBlock } from "./result-block";
import { isVictory } from "./result-rules";

const WIDTH = Math.round(0.82 * GameConfig.GAME_WIDTH);
const TEXT_X = -WIDTH / 2 + 60;
const AVATAR_X = -WIDTH / 2 + 30;

/** What the immortal who rode along has to say. Some say nothing. */
export function buildComment(
  scene: Phaser.Scene,
  { type, immortalId = "" }: ResultData,
): ResultBlock | undefined {
  const immortal = findImmortal(immortalId);
  const lines = immortalLines(immortalId, isVictory(type) ? "victory" : "defeat");
  // Returning here also keeps pick from being given an empty list.
  if (!immortal || lines.length === 0) return undefined;
  const { color } = immortal.appearance;

  const line = scene.add.text(
    TEXT_X,
    30,
    inKnownWords(immortalId, pick(lines)),
    buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: "#DDDDCC",
      lineSpacing: 3,
      wordWrap: wrapAt(WIDTH - 70, true),
    }),
  );
  // The line starts at 30, so 36 leaves 6 below it: text 40 high makes a box of 76. Short text
  // still gets 50, the size of the ring around the portrait.
  const height = Math.max(50, Math.ceil(line.height) + 36);
  const speaker = addLabel(scene, TEXT_X, 18, getShownName(immortalId), {
    size: "SM",
    bold: true,
    color: colorToHex(Phaser.Display.Color.IntegerToColor(color).lighten(20).color),
  }).setOrigin(0, 0.5);
  // The order is the order of drawing: the box, the dark disc, the portrait on it, the ring around
  // it, and the words last.
  const root = scene.add.container(0, 0, [
    RoundedRectTextureCache(scene, WIDTH, height, 10, 0x2a1a0a, 0.9, 0x886633, 1).setOrigin(0.5, 0),
    addFieldShape(scene, "disc", AVATAR_X, height / 2, 48, 0x0d0812),
    addPortrait(scene, immortal.id, AVATAR_X, height / 2, 46),
    addFieldShape(scene, "thinRing", AVATAR_X, height / 2, 50, color),
    speaker,
    line,
  ]);
  return { root, height, gap: 14, entrance: "fade" };
}
