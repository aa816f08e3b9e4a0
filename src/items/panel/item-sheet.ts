/*
 * Opens a sheet for a material or consumable, with its quality, the amount owned and its
 * description. One id serves both kinds, and the catalogue that holds it decides where look and
 * text come from.
 */
import { getDataText, translate } from "../../core/locale";
import { formatAmount } from "../../ui/amount";
import { addFramedIcon } from "../../ui/card-parts";
import { DetailSheet } from "../../ui/detail-sheet";
import { inventorySystem } from "../inventory-system";
import { nameOfItem } from "../item-names";
import { ITEM_QUALITY_COLORS } from "../item-types";
import { CONSUMABLE_ITEMS, type ConsumableId, MATERIAL_ITEMS, type MaterialId } from "../material-catalogue";
import { realmsWith } from "../material-drops";
import type { EquipmentPanel } from "./equipment-panel";
import { addNote, addTale, QUALITY_LABELS } from "./piece-parts";
import { whereFound } from "./recipe-sheet";

const ICON = 44;

/** What somebody wants to know of a thing that lies in the bag by the dozen. */
export function showItem(panel: EquipmentPanel, id: MaterialId | ConsumableId): void {
  // Looks at own keys alone, so inherited names such as "toString" don't pass for materials.
  const isMaterial = (some: string): some is MaterialId => Object.hasOwn(MATERIAL_ITEMS, some);
  const { icon, quality } = isMaterial(id) ? MATERIAL_ITEMS[id] : CONSUMABLE_ITEMS[id];
  const tale = getDataText(isMaterial(id) ? "materials" : "consumables", id, "description");
  const color = ITEM_QUALITY_COLORS[quality];
  new DetailSheet(panel, {
    title: nameOfItem(id),
    titleColor: color,
    draw: (face, width) => {
      const { scene } = panel;
      const kind = `${translate(QUALITY_LABELS[quality])} · x${formatAmount(inventorySystem.getItemCount(id))}`;
      face.add([
        addFramedIcon(scene, ICON / 2, ICON / 2, icon, color, ICON),
        addNote(scene, 56, 4, width - 56, kind, 0xb8b8cc),
      ]);
      // The second line is left out for consumables and for materials that no realm yields, so the
      // "found nowhere" text of `whereFound` doesn't appear here.
      if (isMaterial(id) && realmsWith(id).length > 0)
        face.add(addNote(scene, 56, 24, width - 56, whereFound(id), 0xb8b8cc));
      // The tale starts at 50, just below the 44 high icon, and the sum is the height of the whole
      // drawing.
      return 50 + addTale(face, 50, width, tale);
    },
  });
}
