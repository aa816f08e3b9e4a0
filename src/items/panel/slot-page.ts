import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { type Card, CardList } from "../../ui/card-list";
import { addHeading } from "../../ui/card-parts";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { type Candidate, candidatesFor, type OwnedPiece, wornPiece } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import type { EquipmentSlot } from "../item-types";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import {
  addAction,
  addChanges,
  addNote,
  addPieceIcon,
  addPieceName,
  addTotals,
  addVerdict,
  effectOf,
  ROW,
} from "./piece-parts";
import { putOn, showPiece } from "./piece-sheet";

const HEAD_HEIGHT = 44;
const WORN_HEIGHT = 86;
const LIST_TOP = HEAD_HEIGHT + WORN_HEIGHT + 30;
const BUTTON = 76;

/** One slot: what is worn there, and what could be, each with what it would change. */
export const buildSlotPage: BuildPage = (panel, page, room) => {
  const { scene } = panel;
  const head = scene.add.container(room.x, room.y);
  const list = new CardList(scene, {
    x: room.x,
    y: room.y + LIST_TOP,
    width: room.width,
    height: room.height - LIST_TOP,
    cardHeight: 76,
    empty: { icon: "equipment", text: translate("equipment.noCandidates") },
  });
  page.add([head, list.container]);
  return () => {
    const slot = panel.selectedSlot;
    if (!slot) return;
    const worn = wornPiece(slot);
    head.removeAll(true);
    head.add([
      addBack(panel),
      fitText(
        addLabel(
          scene,
          room.width / 2,
          HEAD_HEIGHT / 2,
          translate("equipment.selectSlot", { slot: translate(`equipment.slot.${slot}`) }),
          { size: "MD", bold: true, color: "#FFD700" },
        ),
        room.width - 160,
      ),
      addWorn(panel, slot, worn, room.width),
      addHeading(scene, 0, LIST_TOP - 16, room.width, translate("equipment.candidateEquip")),
    ]);
    list.show(candidatesFor(slot).map((candidate) => cardOf(panel, candidate, worn)));
  };
};

function addBack(panel: EquipmentPanel): Phaser.GameObjects.Container {
  const { scene } = panel;
  const look = scene.add.container(0, 0, [
    iconManager.createIcon(scene, "arrow_left", 10, 0, IconSize.SMALL, 0xffffff),
    addLabel(scene, 22, 0, translate("buttons.back"), { size: "BASE" }).setOrigin(0, 0.5),
  ]);
  const area = scene.add.zone(36, 0, 84, 44).setInteractive({ useHandCursor: true });
  applyButtonPressFeedback(area, look);
  onClick(area, () => {
    panel.selectedSlot = null;
    panel.tabs.refresh();
  });
  return scene.add.container(0, HEAD_HEIGHT / 2, [look, area]);
}

function addWorn(
  panel: EquipmentPanel,
  slot: EquipmentSlot,
  worn: OwnedPiece | undefined,
  width: number,
): Phaser.GameObjects.Container {
  const { scene } = panel;
  const card = scene.add.container(0, HEAD_HEIGHT, [
    RoundedRectTextureCache(scene, width, WORN_HEIGHT, 10, 0x1d1d33, 1, UI_COLORS.THEME.PURPLE, 1)
      .setOrigin(0.5)
      .setPosition(width / 2, WORN_HEIGHT / 2),
  ]);
  if (!worn) {
    const text = translate("equipment.notEquipped");
    return card.add(addLabel(scene, width / 2, WORN_HEIGHT / 2, text, { size: "BASE", color: "#B8B8CC" }));
  }
  const room = width - 64 - BUTTON - 16;
  const takeOff = () => {
    if (inventorySystem.unequipItem(slot)) say(translate("equipment.unequipped"), "success");
  };
  const area = scene.add.zone(width / 2, WORN_HEIGHT / 2, width, WORN_HEIGHT).setInteractive({
    useHandCursor: true,
  });
  onClick(area, () => showPiece(panel, worn));
  return card.add([
    area,
    addPieceIcon(scene, 10, 10, worn.piece),
    addNote(scene, 64, 12, room, translate("equipment.currentEquip"), 0xb8b8cc),
    addPieceName(scene, 64, 30, room, worn),
    addTotals(scene, 10, 64, width - 20, worn),
    addAction(scene, width - BUTTON / 2 - 8, 33, BUTTON, translate("buttons.unequip"), "plain", takeOff),
  ]);
}

function cardOf(panel: EquipmentPanel, candidate: Candidate, worn: OwnedPiece | undefined): Card {
  const { inventoryId, piece, comparison } = candidate;
  const differences = comparison.changes.filter(({ before, after }) => before !== after);
  const effect = effectOf(piece);
  const rowsHeight = worn ? ROW * differences.length : ROW;
  const effectTop = Math.max(36 + rowsHeight, 82) + 2;
  const choose = () => {
    if (putOn(candidate)) panel.selectedSlot = null;
  };
  return {
    key: inventoryId,
    height: effectTop + (effect ? 24 : 4),
    act: () => showPiece(panel, candidate),
    draw: (face, width) => {
      const { scene } = panel;
      const room = width - 64 - BUTTON - 16;
      const verdict = worn && addVerdict(scene, width - 10, 10, comparison);
      face.add([
        addPieceIcon(scene, 10, 12, piece),
        addPieceName(scene, 64, 11, width - 64 - 20 - (verdict?.width ?? 0), candidate),
        ...(worn
          ? addChanges(scene, 64, 34, room, differences)
          : [addTotals(scene, 64, 38, room, candidate)]),
        ...(effect ? [addNote(scene, 10, effectTop, width - 20, effect)] : []),
        ...(verdict ? [verdict] : []),
        addAction(scene, width - BUTTON / 2 - 8, 56, BUTTON, translate("buttons.equip"), "main", choose),
      ]);
    },
  };
}
