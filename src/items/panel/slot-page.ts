/*
 * Fills the worn page while a slot is chosen, with a way back, the worn piece and a list of
 * candidates compared with it. Frame and list are built once, and each refresh replaces the head
 * and hands the list new cards. Nothing here redraws after wearing or taking off, which is left to
 * the panel's inventory listeners. The way back changes no item, so it has to refresh the tabs
 * itself.
 */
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
import { candidatesFor, type OwnedPiece, wornPiece } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import type { EquipmentSlot } from "../item-types";
import { comparePieces, type StatChange } from "../piece-comparison";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import {
  addAction,
  addNote,
  addPieceIcon,
  addPieceName,
  addTotals,
  statLabel,
  statValue,
} from "./piece-parts";
import { putOn, showPiece } from "./piece-sheet";

const HEAD_HEIGHT = 44;
const WORN_HEIGHT = 86;
/**
 * 44 + 86 + 30 = 160. The 30 hold the heading of the list, which is placed 16 above it.
 */
const LIST_TOP = HEAD_HEIGHT + WORN_HEIGHT + 30;
const BUTTON = 76;
const LINE = 18;

/** One slot: what is worn there, and what could be, each with what it would change. */
export const buildSlotPage: BuildPage = (panel, page, room) => {
  const { scene } = panel;
  const head = scene.add.container(room.x, room.y);
  const list = new CardList(scene, {
    x: room.x,
    y: room.y + LIST_TOP,
    width: room.width,
    height: room.height - LIST_TOP,
    cardHeight: 82,
    empty: { icon: "equipment", text: translate("equipment.noCandidates") },
  });
  page.add([head, list.container]);
  return () => {
    const slot = panel.selectedSlot;
    // Without a slot there is nothing to compare with, and what was drawn last stays.
    if (!slot) return;
    const worn = wornPiece(slot);
    // `true` also destroys the old objects. Merely removed, they would pile up with each refresh.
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
    // All cards are compared with the same worn piece, the one drawn in the head.
    list.show(candidatesFor(slot).map((candidate) => cardOf(panel, candidate, worn)));
  };
};

function addBack(panel: EquipmentPanel): Phaser.GameObjects.Container {
  const { scene } = panel;
  const look = scene.add.container(0, 0, [
    iconManager.createIcon(scene, "arrow_left", 10, 0, IconSize.SMALL, 0xffffff),
    addLabel(scene, 22, 0, translate("buttons.back"), { size: "BASE" }).setOrigin(0, 0.5),
  ]);
  // Reaches from -6 to 78, so a finger has more to hit than the small arrow. It lies beside `look`
  // and not inside it, so the press feedback given to `look` doesn't change the area itself.
  const area = scene.add.zone(36, 0, 84, 44).setInteractive({ useHandCursor: true });
  applyButtonPressFeedback(area, look);
  onClick(area, () => {
    // Cleared before the refresh, since the worn page reads it there to decide what to show.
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
  // An empty slot gets neither the press area nor the button, as there is no piece to show or take
  // off.
  if (!worn) {
    const text = translate("equipment.notEquipped");
    return card.add(addLabel(scene, width / 2, WORN_HEIGHT / 2, text, { size: "BASE", color: "#B8B8CC" }));
  }
  // What is left for text between the icon and the button: a width of 360 leaves 360 - 64 - 76 -
  // 16 = 204.
  const room = width - 64 - BUTTON - 16;
  const takeOff = () => {
    if (inventorySystem.unequipItem(slot)) say(translate("equipment.unequipped"), "success");
  };
  const area = scene.add.zone(width / 2, WORN_HEIGHT / 2, width, WORN_HEIGHT).setInteractive({
    useHandCursor: true,
  });
  onClick(area, () => showPiece(panel, worn));
  // The area covers the whole card and goes in first, so that the button lies above it and gets
  // its own presses.
  return card.add([
    area,
    addPieceIcon(scene, 10, 10, worn.piece),
    addNote(scene, 64, 12, room, translate("equipment.currentEquip"), 0xb8b8cc),
    addPieceName(scene, 64, 30, room, worn),
    addTotals(scene, 10, 64, width - 20, worn),
    addAction(scene, width - BUTTON / 2 - 8, 33, BUTTON, translate("buttons.unequip"), "plain", takeOff),
  ]);
}

/** "攻擊 +26 (▼23)": what it gives, and how far that lies above or below the worn piece. */
function addComparison(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  { stat, isPercent, before, after }: StatChange,
  hasWorn: boolean,
): Phaser.GameObjects.Container {
  const write = (start: number, text: string, color: string) =>
    addLabel(scene, start, 0, text, { size: "SM", color }).setOrigin(0);
  const value = write(0, `${statLabel(stat)} ${statValue({ value: after, isPercent })}`, "#B8B8CC");
  const line = scene.add.container(x, y, [value]);
  // With nothing worn every stat would be marked as new, so the bare value is enough. Equal values
  // get no mark either.
  if (!hasWorn || before === after) return line;
  const isMore = after > before;
  // A worn 49 against 26 here gives "▼23"; the arrow stands for the sign, so the number is written
  // without one.
  const amount = `${isMore ? "▲" : "▼"}${Math.abs(after - before)}${isPercent ? "%" : ""}`;
  // A stat that the worn piece lacks is called new instead of being given a difference equal to
  // its whole value.
  const difference = before === 0 ? translate("equipment.newStat") : ` (${amount})`;
  const mark = write(value.width, difference, isMore ? "#6FE89A" : "#FF8A8A");
  // Too long a line shrinks as a whole: 255 of text in a room of 204 is scaled to 0.8. Short ones
  // are never enlarged.
  return line.add(mark).setScale(Math.min(1, width / (value.width + mark.width)));
}

function cardOf(panel: EquipmentPanel, candidate: OwnedPiece, worn: OwnedPiece | undefined): Card {
  const { inventoryId, piece } = candidate;
  const changes = comparePieces(candidate, worn);
  // The key is that of the copy, so two copies of one piece remain separate cards.
  return {
    key: inventoryId,
    height: Math.max(82, 44 + LINE * changes.length),
    // Pressing the card opens the details, while its button puts the piece on at once.
    act: () => showPiece(panel, candidate),
    draw: (face, width) => {
      const { scene } = panel;
      const room = width - 64 - BUTTON - 16;
      face.add([
        addPieceIcon(scene, 10, 12, piece),
        addPieceName(scene, 64, 11, room, candidate),
        ...changes.map((change, i) => addComparison(scene, 64, 34 + LINE * i, room, change, Boolean(worn))),
        addAction(scene, width - BUTTON / 2 - 8, 34, BUTTON, translate("buttons.equip"), "main", () =>
          putOn(panel, candidate),
        ),
      ]);
    },
  };
}
