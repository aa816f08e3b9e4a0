import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { getDataText, translate } from "../../core/locale";
import { DetailSheet, type SheetAction } from "../../ui/detail-sheet";
import { say } from "../../ui/say";
import type { EquipmentItem } from "../equipment-catalogue";
import { type OwnedPiece, wornPiece } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import { ITEM_QUALITY_COLORS } from "../item-types";
import { comparePieces, judge } from "../piece-comparison";
import type { EquipmentPanel } from "./equipment-panel";
import { drawDetails } from "./piece-details";
import {
  addChanges,
  addNote,
  addPieceIcon,
  addTale,
  addVerdict,
  pieceName,
  QUALITY_LABELS,
  ROW,
} from "./piece-parts";

/** Puts a piece on and says so. False when it can't be worn there any more. */
export function putOn({ inventoryId, piece }: OwnedPiece): boolean {
  const isWorn = inventorySystem.equipItem(inventoryId, piece.slot);
  if (isWorn) audioSystem.playSFXIfExists(SFX_KEYS.equip);
  say(translate(isWorn ? "equipment.equipSuccess" : "equipment.equipFail"), isWorn ? "success" : "error");
  return isWorn;
}

/** Its own tale, and that of its set: a set is a memory, and gives nothing. */
function addPieceTales(
  face: Phaser.GameObjects.Container,
  y: number,
  width: number,
  { id, setId }: EquipmentItem,
): number {
  const height = addTale(face, y, width, getDataText("equipment", id, "description"));
  if (!setId) return height;
  const name = getDataText("sets", setId, "name");
  const tale = translate("equipment.setTale", { name, tale: getDataText("sets", setId, "description") });
  return height + addTale(face, y + height, width, tale, "#A9B4D8");
}

/** What would change for whoever put it on instead of the worn one. */
function addDifference(
  face: Phaser.GameObjects.Container,
  y: number,
  width: number,
  next: OwnedPiece,
  worn: OwnedPiece,
): number {
  const { scene } = face;
  const changes = comparePieces(next, worn).changes.filter(({ before, after }) => before !== after);
  if (changes.length === 0) return 0;
  face.add([
    addNote(scene, 0, y + 6, width, translate("equipment.besideWorn"), 0xb8b8cc),
    ...addChanges(scene, 0, y + 24, width, changes),
  ]);
  return 32 + ROW * changes.length;
}

/** One copy with all that it has, and the way to wear it; `news` says what has just become of it. */
export function showPiece(panel: EquipmentPanel, owned: OwnedPiece, news = ""): void {
  const { piece } = owned;
  const worn = wornPiece(piece.slot);
  const isWorn = worn?.inventoryId === owned.inventoryId;
  const judgement = judge(owned, worn);
  const { verdict } = judgement;
  const color = ITEM_QUALITY_COLORS[piece.quality];
  const enhance: SheetAction = {
    label: translate("equipment.enhance"),
    kind: "main",
    act: () => void panel.tabs.show("enhance"),
  };
  const wear: SheetAction = {
    label: translate("buttons.equip"),
    ...(verdict !== "promising" && { kind: "main" }),
    act: () => void putOn(owned),
  };
  new DetailSheet(panel, {
    title: pieceName(owned),
    titleColor: color,
    draw: (face, width) => {
      const { scene } = panel;
      const kind = `${translate(QUALITY_LABELS[piece.quality])} · ${translate(`equipment.slot.${piece.slot}`)}`;
      face.add([addPieceIcon(scene, 0, 0, piece), addNote(scene, 56, 4, width - 130, kind, 0xb8b8cc)]);
      const note = isWorn ? translate("equipment.currentEquip") : news;
      face.add(addNote(scene, 56, 24, width - 130, note, 0x6fe89a));
      if (worn && !isWorn) face.add(addVerdict(scene, width, 2, judgement));
      let bottom = 54 + drawDetails(face, 0, 54, width, owned);
      if (worn && !isWorn) bottom += addDifference(face, bottom, width, owned, worn);
      return bottom + addPieceTales(face, bottom, width, piece);
    },
    actions: isWorn ? [enhance] : verdict === "promising" ? [enhance, wear] : [wear],
  });
}
