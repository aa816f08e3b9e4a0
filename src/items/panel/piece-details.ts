/*
 * Writes the stats of a piece as rows, label on the left and value on the right, and below them
 * its battle effect. `linesOf` decides what is listed, `drawStats` draws it, and `drawDetails`
 * adds the effect. Both drawing functions return the height they used, from which callers place
 * what comes next.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addLabel } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import type { WearablePiece } from "../piece-comparison";
import { effectOf, statLabel, statValue } from "./piece-parts";

const ROW = 22;

interface Line {
  readonly label: string;
  readonly value: string;
  readonly color: number;
}

/** What it always has, what enhancing has added, and what luck gave to this copy. */
function linesOf({ piece, copy }: WearablePiece): Line[] {
  const { baseStats, enhanceBonus } = piece;
  // A piece without a copy, such as the result of a recipe, counts as level 0 without luck, which
  // leaves its base stats.
  const { enhanceLevel = 0, bonusStats = [] } = copy ?? {};
  // Enhancing grows evenly and is shown as one sum: a bonus of 3 a level gives 12 at level 4.
  const enhanced = { ...enhanceBonus, value: enhanceBonus.value * enhanceLevel };
  return [
    ...baseStats.map((bonus) => ({
      label: statLabel(bonus.stat),
      value: statValue(bonus),
      color: UI_COLORS.TEXT.PRIMARY,
    })),
    ...(enhanceLevel > 0
      ? [
          {
            label: statLabel(enhanced.stat) + translate("equipment.enhanceSuffix"),
            value: statValue(enhanced),
            color: 0x6fe89a,
          },
        ]
      : []),
    ...bonusStats.map((bonus) => ({
      label: translate("equipment.bonusPrefix", { name: statLabel(bonus.stat) }),
      value: statValue(bonus),
      color: 0xd2a8ff,
    })),
  ];
}

/** All stats of a copy, line by line. Tells how high that is. */
export function drawStats(
  face: Phaser.GameObjects.Container,
  x: number,
  y: number,
  width: number,
  wearable: WearablePiece,
): number {
  const { scene } = face;
  let at = y;
  for (const { label, value, color } of linesOf(wearable)) {
    // Labels are centred on their row, so the first one sits at y + 11 and the next at y + 33.
    const middle = at + ROW / 2;
    face.add([
      addLabel(scene, x, middle, label, { size: "BASE", color: "#B8B8CC" }).setOrigin(0, 0.5),
      addLabel(scene, x + width, middle, value, {
        size: "BASE",
        bold: true,
        color: colorToHex(color),
      }).setOrigin(1, 0.5),
    ]);
    at += ROW;
  }
  // The height used, not the bottom edge: four lines give 88 wherever they start.
  return at - y;
}

/** The same, and what it does in battle. */
export function drawDetails(
  face: Phaser.GameObjects.Container,
  x: number,
  y: number,
  width: number,
  wearable: WearablePiece,
): number {
  const height = drawStats(face, x, y, width, wearable);
  const effect = effectOf(wearable.piece);
  if (!effect) return height;
  const text = addLabel(face.scene, x, y + height + 4, effect, {
    size: "SM",
    color: colorToHex(UI_COLORS.THEME.GOLD),
    wordWrap: wrapAt(width, true),
  }).setOrigin(0);
  face.add(text);
  // The 8 are the gap of 4 above the text and another 4 below it.
  return height + text.height + 8;
}
