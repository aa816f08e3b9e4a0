/*
 * Shows the six slots as a grid with the stats of one worn piece below, or the candidates of a
 * slot once one is chosen. Both views lie in the same room, and `selectedSlot` decides on each
 * refresh which is visible. A press on a slot sets it and refreshes the tabs; the slot page,
 * wearing a piece or a visit to another tab clears it again. The overview is drawn anew each time,
 * so its counts and colours follow the bag.
 */
import type Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import type { IconKey } from "../../ui/icons/icon-catalogue";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import type { Room } from "../../ui/modal-panel";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { wrapAt } from "../../ui/wrap-text";
import { candidatesFor, type OwnedPiece, ownedPieces, wornPiece } from "../gear-choice";
import { EQUIPMENT_SLOTS, type EquipmentSlot, ITEM_QUALITY_COLORS } from "../item-types";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import { drawStats } from "./piece-details";
import { addAction, addPieceName, nameColor, QUALITY_LABELS } from "./piece-parts";
import { buildSlotPage } from "./slot-page";

interface SlotLook {
  readonly column: number;
  readonly row: number;
  readonly label: UiKey;
  readonly icon: IconKey;
}

/**
 * Four columns and two rows. The second row uses the middle two columns, so the accessories stand
 * centred below the others.
 */
const SLOTS: Readonly<Record<EquipmentSlot, SlotLook>> = {
  armor: { column: 0, row: 0, label: "equipment.slot.armor", icon: "armor" },
  hat: { column: 1, row: 0, label: "equipment.slot.hat", icon: "hat" },
  shoes: { column: 2, row: 0, label: "equipment.slot.shoes", icon: "shoes" },
  weapon: { column: 3, row: 0, label: "equipment.slot.weapon", icon: "element_sword" },
  accessory1: { column: 1, row: 1, label: "equipment.slot.accessory1Short", icon: "accessory" },
  accessory2: { column: 2, row: 1, label: "equipment.slot.accessory2Short", icon: "ring" },
};
const CELL = 56;
const ROW_HEIGHT = 90;
/**
 * 2 * 90 - 4 = 176, where the dividing line lies; the worn piece is written below it.
 */
const DETAIL_TOP = 2 * ROW_HEIGHT - 4;

/** All six slots and the first piece worn in them; behind each slot lies what could be worn there. */
export const buildWornPage: BuildPage = (panel, page, room) => {
  const { scene } = panel;
  const overview = scene.add.container(room.x, room.y);
  const choice = scene.add.container(0, 0);
  page.add([overview, choice]);
  // Built once and kept, even while hidden; the refresh it returns is called just while a slot is
  // chosen.
  const refreshChoice = buildSlotPage(panel, choice, room);
  return (isNewVisit) => {
    const isChoosing = panel.selectedSlot !== null;
    // Emptied in both cases: while choosing, the hidden overview holds no objects, and otherwise
    // it is filled again right below.
    overview.setVisible(!isChoosing).removeAll(true);
    choice.setVisible(isChoosing);
    if (isChoosing) refreshChoice(isNewVisit);
    else drawOverview(panel, overview, room);
  };
};

function drawOverview(panel: EquipmentPanel, overview: Phaser.GameObjects.Container, room: Room): void {
  const { scene } = panel;
  // Fetched once and shared, so the six slots don't each collect the owned pieces for their count.
  const pieces = ownedPieces();
  for (const slot of EQUIPMENT_SLOTS) overview.add(addSlot(panel, slot, pieces, room.width / 4));
  overview.add(
    addFieldShape(scene, "pixel", room.width / 2, DETAIL_TOP, room.width, UI_COLORS.THEME.PURPLE, 0.4, 1),
  );
  // The order of `EQUIPMENT_SLOTS` decides which piece is described, not its quality. With all
  // slots empty this is undefined and the hint is drawn.
  const shown = EQUIPMENT_SLOTS.map(wornPiece).find(Boolean);
  if (shown) drawWorn(panel, overview, shown, room);
  else
    overview.add(
      addLabel(scene, room.width / 2, (DETAIL_TOP + room.height) / 2, translate("equipment.noEquipHint"), {
        size: "BASE",
        color: "#B8B8CC",
        align: "center",
        wordWrap: wrapAt(room.width - 40),
      }),
    );
}

function addSlot(panel: EquipmentPanel, slot: EquipmentSlot, pieces: readonly OwnedPiece[], width: number) {
  const { scene } = panel;
  const { column, row, label, icon } = SLOTS[slot];
  const worn = wornPiece(slot);
  // Undefined for an empty slot, which then gets a thin grey frame and a faded icon instead of the
  // colour of a quality.
  const color = worn && ITEM_QUALITY_COLORS[worn.piece.quality];
  const look = scene.add.container(0, 0, [
    RoundedRectTextureCache(scene, CELL, CELL, 10, 0x11111f, 1, color ?? 0x45455f, color ? 2 : 1).setOrigin(
      0.5,
    ),
    iconManager
      .createIcon(scene, icon, 0, 0, IconSize.XLARGE, color ?? 0x8888a0)
      .setAlpha(color === undefined ? 0.4 : 1),
    addLabel(scene, 0, CELL / 2 + 11, translate(label), { size: "XS", color: "#B8B8CC" }),
  ]);
  const count = candidatesFor(slot, pieces).length;
  // The red disc tells how many candidates the slot has. None means no disc, not a zero.
  if (count > 0)
    look.add([
      addFieldShape(scene, "disc", CELL / 2 - 4, 4 - CELL / 2, 20, 0xe03a3a),
      addLabel(scene, CELL / 2 - 4, 4 - CELL / 2, String(count), { size: "XS", bold: true }),
    ]);
  // Spans the full column and, shifted down by 8, takes in the label under the cell. Its height of
  // 86 leaves 4 between the two rows.
  const area = scene.add.zone(0, 8, width, ROW_HEIGHT - 4).setInteractive({ useHandCursor: true });
  applyButtonPressFeedback(area, look);
  onClick(area, () => {
    panel.selectedSlot = slot;
    // Choosing a slot changes no item and so raises no inventory event, hence the direct refresh.
    panel.tabs.refresh();
  });
  // Places the middle of the cell: in columns 90 wide, accessory1 lies at 90 * 1.5 = 135 across
  // and 28 + 4 + 90 = 122 down.
  return scene.add.container(width * (column + 0.5), CELL / 2 + 4 + row * ROW_HEIGHT, [look, area]);
}

function drawWorn(
  panel: EquipmentPanel,
  overview: Phaser.GameObjects.Container,
  worn: OwnedPiece,
  { width }: Room,
): void {
  const { scene } = panel;
  const { quality } = worn.piece;
  // The 70 kept free are for the quality tag, which follows the name.
  const name = addPieceName(scene, 0, DETAIL_TOP + 10, width - 70, worn);
  // Placed by the width the name has after fitting, so the tag stands close to short names too.
  const tag = addLabel(scene, name.displayWidth + 10, DETAIL_TOP + 12, translate(QUALITY_LABELS[quality]), {
    size: "XS",
    color: nameColor(quality),
  }).setOrigin(0);
  overview.add([name, tag]);
  const top = DETAIL_TOP + 36;
  // The buttons move down with the number of stats: three rows of 22 put them 66 + 15 below `top`.
  const actionsTop = top + drawStats(overview, 0, top, width, worn) + 15;

  // The 8 added make up for the gap that the last button doesn't need: a width of 352 gives steps
  // of 120 and buttons of 112, the last one ending exactly at 352.
  const slot = (width + 8) / 3;
  const actions = [
    { text: "equipment.enhance", act: () => void panel.tabs.show("enhance") },
    { text: "buttons.refine", act: () => say(translate("equipment.refineNotOpen")) },
    { text: "buttons.decompose", act: () => say(translate("equipment.decomposeNotOpen")) },
  ] as const;
  actions.forEach(({ text, act }, i) => {
    // The two closed buttons look pale but can still be pressed, and then say that their feature
    // isn't open.
    const kind = i > 0 ? "closed" : "main";
    // The button is placed by its middle. With steps of 120 these are 56, 176 and 296.
    const x = slot * (i + 0.5) - 4;
    overview.add(addAction(scene, x, actionsTop + 22, slot - 8, translate(text), kind, act));
  });
}
