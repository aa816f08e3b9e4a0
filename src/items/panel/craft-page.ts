import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { getDataText, translate } from "../../core/locale";
import { analytics } from "../../platform/analytics";
import { type Card, CardList } from "../../ui/card-list";
import { ConfirmDialog } from "../../ui/confirm-dialog";
import { PriceButton } from "../../ui/price-button";
import { say } from "../../ui/say";
import { craftingSystem } from "../crafting-system";
import { EQUIPMENT_ITEMS } from "../equipment-catalogue";
import { ownedPieces, recipesToMake } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import { stones } from "../prices";
import type { RecipeItem } from "../recipe-catalogue";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import { addMaterial } from "./material-line";
import { addNote, addPieceIcon, addPieceName, baseLines, effectOf, WORK_COLOR } from "./piece-parts";
import { showPiece } from "./piece-sheet";
import { addRecipeVerdict, showRecipe } from "./recipe-sheet";

const STATS_TOP = 34;
const LINE = 19;
const BUTTON = 106;

/** Every known recipe. What can be made now stands first, and stays there until the next visit. */
export const buildCraftPage: BuildPage = (panel, page, room) => {
  const list = new CardList(panel.scene, {
    ...room,
    cardHeight: 118,
    empty: { icon: "scroll", text: translate("equipment.noRecipe") },
  });
  page.add(list.container);
  let recipes: readonly RecipeItem[] = [];
  return (isNewVisit) => {
    if (isNewVisit) recipes = recipesToMake();
    list.show(recipes.map((recipe) => cardOf(panel, recipe)));
  };
};

function cardOf(panel: EquipmentPanel, recipe: RecipeItem): Card {
  const piece = EQUIPMENT_ITEMS[recipe.resultEquipmentId];
  const materials = Object.entries(recipe.materials);
  const effect = effectOf(piece);
  const [first = "", ...others] = baseLines(piece);
  const stats = [`${translate(`equipment.slot.${piece.slot}`)} · ${first}`, ...others];
  const effectTop = Math.max(60, STATS_TOP + 17 * stats.length + 4);
  const materialsTop = effectTop + (effect ? LINE : 0);
  return {
    key: recipe.id,
    height: materialsTop + Math.max(44, LINE * materials.length) + 10,
    act: () => showRecipe(panel, recipe),
    draw: (face, width, height) => {
      const { scene } = panel;
      const verdict = addRecipeVerdict(scene, width - 10, 10, recipe);
      const name = addPieceName(scene, 64, 10, width - 64 - 20 - verdict.width, { piece });
      face.add([
        addPieceIcon(scene, 10, 10, piece),
        name,
        verdict,
        ...stats.map((line, i) => addNote(scene, 64, STATS_TOP + 17 * i, width - 74, line, 0xa8e8c0)),
        ...(effect ? [addNote(scene, 12, effectTop, width - 24, effect)] : []),
        ...materials.map(([id, need], i) =>
          addMaterial(scene, 12, materialsTop + LINE * (i + 0.5), width - BUTTON - 34, id, need),
        ),
        new PriceButton(scene, {
          x: width - BUTTON / 2 - 8,
          y: height - 28,
          width: BUTTON,
          color: WORK_COLOR,
          label: translate("buttons.synthesize"),
          costs: () => [stones(recipe.spiritStoneCost)],
          refusal: () => refusalOf(recipe),
          buy: () => askAndCraft(panel, recipe),
        }).container,
      ]);
    },
  };
}

function refusalOf(recipe: RecipeItem): string | undefined {
  const check = craftingSystem.canCraft(recipe.id);
  if (!check.success) return check.reason;
  return craftingSystem.hasRoomFor(recipe) ? undefined : translate("equipment.reasonBagFull");
}

function askAndCraft(panel: EquipmentPanel, recipe: RecipeItem): void {
  const id = recipe.resultEquipmentId;
  const count = inventorySystem.getAllItems().filter(({ itemId }) => itemId === id).length;
  if (count === 0) {
    craft(panel, recipe);
    return;
  }
  const name = getDataText("equipment", id, "name");
  new ConfirmDialog(panel.scene, {
    title: translate("equipment.alreadyOwnedTitle"),
    message: translate("equipment.alreadyOwnedDesc", { name, count }),
    onConfirm: () => craft(panel, recipe),
  })
    .setDepth(2000)
    .openOnce();
}

/** What luck has given to the new copy is seen at once, and it can be put on from there. */
function craft(panel: EquipmentPanel, { id }: RecipeItem): void {
  const before = new Set(ownedPieces().map(({ inventoryId }) => inventoryId));
  const result = craftingSystem.craft(id);
  if (!result.success) {
    say(result.reason, "error");
    return;
  }
  const { equipmentId } = result;
  audioSystem.playSFXIfExists(SFX_KEYS.craftSuccess);
  analytics.equipmentCraft({ equipmentId, quality: EQUIPMENT_ITEMS[equipmentId].quality });
  const made = ownedPieces().find(({ inventoryId }) => !before.has(inventoryId));
  if (made) showPiece(panel, made, translate("equipment.craftSuccess"));
}
