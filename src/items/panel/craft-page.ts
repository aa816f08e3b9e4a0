/*
 * Lists the known recipes as cards with the resulting piece, its price and a button, and carries
 * out the crafting. A tap on the button runs through a check, a question if the player already
 * owns such a piece, and then the crafting itself, which reports its own success or failure. The
 * order of the cards is fixed at the start of a visit, while each refresh builds the cards anew,
 * so that prices and buttons follow the bag.
 */
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { getDataText, translate } from "../../core/locale";
import { analytics } from "../../platform/analytics";
import { type Card, CardList } from "../../ui/card-list";
import { ConfirmDialog } from "../../ui/confirm-dialog";
import { addLabel } from "../../ui/label";
import { settleTap } from "../../ui/press";
import { say } from "../../ui/say";
import { craftingSystem } from "../crafting-system";
import { EQUIPMENT_ITEMS } from "../equipment-catalogue";
import { recipesToMake } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import type { RecipeItemConfig } from "../recipe-catalogue";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import { addMaterial, addStones } from "./material-line";
import { addAction, addNote, addPieceIcon, addPieceName, baseLines, effectOf } from "./piece-parts";
import { showRecipe } from "./recipe-sheet";

const STATS_TOP = 34;
const LINE = 19;
const BUTTON = 76;

/** Every known recipe. What can be made now stands first, and stays there until the next visit. */
export const buildCraftPage: BuildPage = (panel, page, room) => {
  const list = new CardList(panel.scene, {
    ...room,
    cardHeight: 118,
    gap: 12,
    empty: { icon: "scroll", text: translate("equipment.noRecipe") },
  });
  page.add(list.container);
  // Stays empty until the returned function is first called with `isNewVisit` true; a plain
  // refresh reuses what the last visit found.
  let recipes: readonly RecipeItemConfig[] = [];
  return (isNewVisit) => {
    if (isNewVisit) recipes = recipesToMake();
    list.show(recipes.map((recipe) => cardOf(panel, recipe)));
  };
};

function cardOf(panel: EquipmentPanel, recipe: RecipeItemConfig): Card {
  const piece = EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  const materials = Object.entries(recipe.materials);
  const effect = effectOf(piece);
  const stats = baseLines(piece);
  // The lines from here down start at the left edge, below the icon, so they never begin above 60.
  // One stat would give 34 + 17 + 4 = 55 and is raised to 60; two give 72.
  const effectTop = Math.max(60, STATS_TOP + 17 * stats.length + 4);
  const materialsTop = effectTop + (effect ? LINE : 0);
  // The height must match the lines that `draw` places: one for each material and one more for the
  // spirit stones. With two stats, an effect and three materials, `materialsTop` is 72 + 19 = 91
  // and the height 91 + 19 × 4 + 10 = 177.
  return {
    key: recipe.id,
    height: materialsTop + LINE * (materials.length + 1) + 10,
    act: () => showRecipe(panel, recipe),
    draw: (face, width, height) => {
      const { scene } = panel;
      const slot = addLabel(scene, 0, 12, `→ ${translate(`equipment.slot.${piece.slot}`)}`, {
        size: "SM",
        color: "#88CCFF",
      }).setOrigin(0);
      // The slot label is made first, since its width is taken off the room for the name. It is
      // moved behind the name only afterwards, when the name's displayed width is known.
      const name = addPieceName(scene, 64, 10, width - 64 - 18 - slot.width, { piece });
      // Keeps the price lines out of the column where the button stands.
      const needsWidth = width - BUTTON - 34;
      const canCraft = craftingSystem.canCraft(recipe.id).success;
      face.add([
        addPieceIcon(scene, 10, 10, piece),
        name,
        slot.setX(64 + name.displayWidth + 8),
        ...stats.map((line, i) => addNote(scene, 64, STATS_TOP + 17 * i, width - 74, line, 0xa8e8c0)),
        ...(effect ? [addNote(scene, 12, effectTop, width - 24, effect)] : []),
        ...materials.map(([id, need], i) =>
          addMaterial(scene, 12, materialsTop + LINE * (i + 0.5), needsWidth, id, need),
        ),
        addStones(
          scene,
          12,
          materialsTop + LINE * (materials.length + 0.5),
          needsWidth,
          recipe.spiritStoneCost,
        ),
        addAction(
          scene,
          width - BUTTON / 2 - 8,
          height - 30,
          BUTTON,
          translate("buttons.synthesize"),
          canCraft ? "work" : "closed",
          () => askAndCraft(panel, recipe),
        ),
      ]);
    },
  };
}

/**
 * The button's look dates from the last drawing, so the recipe is checked again at the tap, and
 * the player is told the reason if it cannot be made.
 */
function askAndCraft(panel: EquipmentPanel, recipe: RecipeItemConfig): void {
  const check = craftingSystem.canCraft(recipe.id);
  if (!check.success) {
    say(check.reason, "warning");
    return;
  }
  const id = recipe.resultEquipmentId;
  // Counts the entries in the bag with this item id, not their quantities.
  const count = inventorySystem.getAllItems().filter(({ itemId }) => itemId === id).length;
  if (count === 0) {
    craft(recipe);
    return;
  }
  const name = getDataText("equipment", id, "name");
  new ConfirmDialog(panel.scene, {
    title: translate("equipment.alreadyOwnedTitle"),
    message: translate("equipment.alreadyOwnedDesc", { name, count }),
    onConfirm: () => craft(recipe),
  }).openOnce();
}

/**
 * Reached directly or from the dialog. The bag may have changed while the dialog was open, so the
 * result is tested here as well; sound, statistics and the message of success follow only when a
 * piece was really made.
 */
function craft({ id }: RecipeItemConfig): void {
  settleTap();
  const result = craftingSystem.craft(id);
  if (!result.success) {
    say(result.reason, "error");
    return;
  }
  const { equipmentId } = result;
  audioSystem.playSFXIfExists(SFX_KEYS.craftSuccess);
  analytics.equipmentCraft({ equipmentId, quality: EQUIPMENT_ITEMS[equipmentId].quality });
  say(translate("equipment.craftSuccess"), "success");
}
