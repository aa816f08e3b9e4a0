/*
 * Shows what a recipe makes and lists its materials, each with the amount owned and the realms
 * that yield it. The piece is drawn by the same functions as an owned copy, but without one, so no
 * enhancement or luck appears.
 */
import { getDataText, translate } from "../../core/locale";
import { DetailSheet } from "../../ui/detail-sheet";
import { EQUIPMENT_ITEMS } from "../equipment-catalogue";
import { ITEM_QUALITY_COLORS } from "../item-types";
import type { MaterialId } from "../material-catalogue";
import { realmsWith } from "../material-drops";
import type { RecipeItemConfig } from "../recipe-catalogue";
import type { EquipmentPanel } from "./equipment-panel";
import { addMaterial } from "./material-line";
import { drawDetails } from "./piece-details";
import { addNote, addPieceIcon, addTale, pieceName, QUALITY_LABELS } from "./piece-parts";

/**
 * Room for two lines: the amount, centred 10 below the top of the row, and the places, starting at
 * 20.
 */
const MATERIAL_HEIGHT = 42;

export function whereFound(material: MaterialId): string {
  const realms = realmsWith(material).map((realm) => translate(`realms.${realm}`));
  return realms.length > 0
    ? translate("equipment.foundIn", { realms: realms.join(translate("realmEventResult.listSeparator")) })
    : translate("equipment.foundNowhere");
}

/** What a recipe makes, and where its materials are found. */
export function showRecipe(panel: EquipmentPanel, recipe: RecipeItemConfig): void {
  const piece = EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  // `Object.entries` widens the keys to plain strings, so the cast gives them back their type for
  // `whereFound`.
  const materials = Object.entries(recipe.materials) as [MaterialId, number][];
  new DetailSheet(panel, {
    title: pieceName({ piece }),
    titleColor: ITEM_QUALITY_COLORS[piece.quality],
    draw: (face, width) => {
      const { scene } = panel;
      const kind = `${translate(QUALITY_LABELS[piece.quality])} · ${translate(`equipment.slot.${piece.slot}`)}`;
      face.add([addPieceIcon(scene, 0, 0, piece), addNote(scene, 56, 4, width - 56, kind, 0xb8b8cc)]);
      const bottom = 54 + drawDetails(face, 0, 54, width, { piece });
      // Everything above has a height that depends on its text, so the materials start at a
      // measured place.
      const top = bottom + addTale(face, bottom, width, getDataText("recipes", recipe.id, "description")) + 4;
      materials.forEach(([id, need], i) => {
        // With `top` at 300 the rows begin at 300, 342 and 384, and three materials end the sheet
        // at 426.
        const y = top + MATERIAL_HEIGHT * i;
        face.add([
          addMaterial(scene, 0, y + 10, width, id, need),
          addNote(scene, 22, y + 20, width - 22, whereFound(id), 0xb8b8cc),
        ]);
      });
      return top + MATERIAL_HEIGHT * materials.length;
    },
  });
}
