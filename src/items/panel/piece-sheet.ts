/*
 * Shows one owned copy in a sheet with a single action: wear it, or go to the enhance tab if it is
 * worn already. `putOn` is also called by the candidate cards of a slot, so wearing a piece ends
 * the same way from both places.
 */
import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { getDataText, translate } from "../../core/locale";
import { DetailSheet, type SheetAction } from "../../ui/detail-sheet";
import { say } from "../../ui/say";
import type { EquipmentItemConfig } from "../equipment-catalogue";
import { type OwnedPiece, wornPiece } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import { ITEM_QUALITY_COLORS } from "../item-types";
import type { EquipmentPanel } from "./equipment-panel";
import { drawDetails } from "./piece-details";
import { addNote, addPieceIcon, addTale, pieceName, QUALITY_LABELS } from "./piece-parts";

/** Puts a piece on and says so: with that the choice for its slot is over. */
export function putOn(panel: EquipmentPanel, { inventoryId, piece }: OwnedPiece): void {
  // On failure the chosen slot stays as it is, so the player is still among its candidates and can
  // pick another.
  if (!inventorySystem.equipItem(inventoryId, piece.slot)) {
    say(translate("equipment.equipFail"), "error");
    return;
  }
  // The panel delays its redraws, so one asked for while the piece was being equipped already
  // finds no slot chosen and shows the overview.
  panel.selectedSlot = null;
  audioSystem.playSFXIfExists(SFX_KEYS.equip);
  say(translate("equipment.equipSuccess"), "success");
}

/** Its own tale, and that of its set: a set is a memory, and gives nothing. */
function addPieceTales(
  face: Phaser.GameObjects.Container,
  y: number,
  width: number,
  { id, setId }: EquipmentItemConfig,
): number {
  const height = addTale(face, y, width, getDataText("equipment", id, "description"));
  if (!setId) return height;
  const name = getDataText("sets", setId, "name");
  const tale = translate("equipment.setTale", { name, tale: getDataText("sets", setId, "description") });
  return height + addTale(face, y + height, width, tale, "#A9B4D8");
}

/** One copy with all that it has, and the way to wear it, or to enhance it once it's worn. */
export function showPiece(panel: EquipmentPanel, owned: OwnedPiece): void {
  const { piece } = owned;
  // Compared by copy and not by kind: a second copy of the worn piece still offers to be put on.
  // With an empty slot the left side is undefined, which equals no id.
  const isWorn = wornPiece(piece.slot)?.inventoryId === owned.inventoryId;
  const color = ITEM_QUALITY_COLORS[piece.quality];
  const action: SheetAction = isWorn
    ? { label: translate("equipment.enhance"), kind: "main", act: () => void panel.tabs.show("enhance") }
    : { label: translate("buttons.equip"), kind: "main", act: () => putOn(panel, owned) };
  new DetailSheet(panel, {
    title: pieceName(owned),
    titleColor: color,
    draw: (face, width) => {
      const { scene } = panel;
      const kind = `${translate(QUALITY_LABELS[piece.quality])} · ${translate(`equipment.slot.${piece.slot}`)}`;
      face.add([addPieceIcon(scene, 0, 0, piece), addNote(scene, 56, 4, width - 56, kind, 0xb8b8cc)]);
      if (isWorn) face.add(addNote(scene, 56, 24, width - 56, translate("equipment.currentEquip"), 0x6fe89a));
      // The text starts 10 below the 44 high icon. From here on each part begins where the one
      // before it ended.
      const bottom = 54 + drawDetails(face, 0, 54, width, owned);
      return bottom + addPieceTales(face, bottom, width, piece);
    },
    actions: [action],
  });
}
