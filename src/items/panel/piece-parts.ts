/** How pieces are written and drawn on every page of the panel. Places are upper left corners. */
import type Phaser from "phaser";
import type { WornStat } from "../../combat/stats";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { Button } from "../../ui/button";
import { addFramedIcon } from "../../ui/card-parts";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import type { EquipmentItemConfig } from "../equipment-catalogue";
import { ITEM_QUALITY_COLORS, type ItemQuality, type StatBonus } from "../item-types";
import { comparePieces, type WearablePiece } from "../piece-comparison";

const { THEME } = UI_COLORS;

export const QUALITY_LABELS = {
  gray: "equipment.qualityFan",
  green: "equipment.qualityLing",
  blue: "equipment.qualityXuan",
  purple: "equipment.qualityDi",
  orange: "equipment.qualityTian",
} as const satisfies Record<ItemQuality, UiKey>;

/** Lighter than the frames, so that small letters can be read on dark cards. */
const NAME_COLORS: Readonly<Record<ItemQuality, number>> = {
  gray: 0xd4d4dc,
  green: 0x7fd084,
  blue: 0x6cb8ff,
  purple: 0xd79bea,
  orange: 0xffb54a,
};
export const nameColor = (quality: ItemQuality): string => colorToHex(NAME_COLORS[quality]);

export const pieceName = ({ piece, copy }: WearablePiece): string => {
  const name = getDataText("equipment", piece.id, "name");
  return copy && copy.enhanceLevel > 0 ? `${name} +${copy.enhanceLevel}` : name;
};

/** What it does in battle besides its stats; common pieces do nothing. */
export const effectOf = ({ id }: EquipmentItemConfig): string =>
  getDataText("equipment", id, "specialEffect");

/** A copy from a later version may know more stats than this one: they go by their own name. */
export function statLabel(stat: WornStat): string {
  const key = `stats.${stat === "cooldownReduction" ? "cdReduction" : stat}`;
  const label = translate(key as UiKey);
  return label === key ? stat : label;
}

const unitOf = (isPercent: boolean) => (isPercent ? "%" : "");

export const statValue = ({ value, isPercent }: Pick<StatBonus, "value" | "isPercent">): string =>
  `+${value}${unitOf(isPercent)}`;

/** "攻擊 +25  暴擊率 +5%" */
const statsLine = (stats: readonly StatBonus[]): string =>
  stats.map((bonus) => `${statLabel(bonus.stat)} ${statValue(bonus)}`).join("  ");

export const addPieceIcon = (
  scene: Phaser.Scene,
  x: number,
  y: number,
  piece: EquipmentItemConfig,
  size = 44,
) => addFramedIcon(scene, x + size / 2, y + size / 2, piece.icon, ITEM_QUALITY_COLORS[piece.quality], size);

/** In the colour of its quality, and never wider than its place. */
export const addPieceName = (
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  wearable: WearablePiece,
): Phaser.GameObjects.Text =>
  fitText(
    addLabel(scene, x, y, pieceName(wearable), {
      size: "SM_MD",
      bold: true,
      color: nameColor(wearable.piece.quality),
    }).setOrigin(0),
    width,
  );

/** One small line. */
export const addNote = (
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  text: string,
  color: number = THEME.GOLD,
): Phaser.GameObjects.Text =>
  fitText(addLabel(scene, x, y, text, { size: "XS", color: colorToHex(color) }).setOrigin(0), width);

/** What is told of a thing, under a thin line. Returns how much room both take. */
export function addTale(
  face: Phaser.GameObjects.Container,
  y: number,
  width: number,
  text: string,
  color = "#CDBFA0",
): number {
  const label = addLabel(face.scene, 0, y + 18, text, {
    size: "SM",
    color,
    lineSpacing: 4,
    wordWrap: wrapAt(width, true),
  }).setOrigin(0);
  face.add([addFieldShape(face.scene, "pixel", width / 2, y + 8, width, 0x6a6a96, 0.5, 1), label]);
  return 18 + label.height + 6;
}

/** What a fresh piece always has, two stats a line. */
export const baseLines = ({ baseStats }: EquipmentItemConfig): string[] =>
  Array.from({ length: Math.ceil(baseStats.length / 2) }, (_, i) =>
    statsLine(baseStats.slice(2 * i, 2 * i + 2)),
  );

/** All that a copy gives, enhancement and luck included: as much of it as one line holds. */
export function addTotals(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  wearable: WearablePiece,
): Phaser.GameObjects.Text {
  const stats = comparePieces(wearable).map(({ stat, isPercent, after }) => ({
    stat,
    isPercent,
    value: after,
  }));
  const label = addLabel(scene, x, y, statsLine(stats), { size: "XS" }).setOrigin(0);
  for (let shown = stats.length - 1; label.width > width && shown > 0; shown--)
    label.setText(`${statsLine(stats.slice(0, shown))} …`);
  return label;
}

/** What can't be done by now is pale, and says why when pressed. */
const FILLS = { main: 0x2f8f4e, work: 0x5b2ab5, plain: 0x4a4a62, closed: 0x35354a } as const;

export const addAction = (
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  text: string,
  kind: keyof typeof FILLS,
  onClick: () => void,
): Phaser.GameObjects.Container =>
  new Button(scene, {
    x,
    y,
    width,
    height: 44,
    text,
    onClick,
    fontSize: 15,
    bold: true,
    bgColor: FILLS[kind],
    textColor: kind === "closed" ? 0x9090a4 : 0xffffff,
    borderWidth: 0,
    cornerRadius: 10,
  }).container;
