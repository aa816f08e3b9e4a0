/*
 * Shows the bag as one scrolling list of cards in four sections. Stacks and equipment pieces are
 * first brought into the same `Row` shape, and a single function then turns rows into cards, so
 * that differences in width, colour and amount are settled by data. The list is built once; the
 * function that the page returns reads the bag anew on each call and hands the list fresh cards.
 */
import { translate, type UiKey } from "../../core/locale";
import { formatAmount } from "../../ui/amount";
import { type Card, CardList } from "../../ui/card-list";
import { headingCard } from "../../ui/card-parts";
import { fitWords } from "../../ui/fit-text";
import type { IconKey } from "../../ui/icons/icon-catalogue";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import { ownedPieces } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import { nameOfItem } from "../item-names";
import { findItem } from "../item-registry";
import { ITEM_QUALITY_COLORS, type ItemQuality, type ItemType } from "../item-types";
import type { ConsumableId, MaterialId } from "../material-catalogue";
import { RECIPE_ITEMS, type RecipeId } from "../recipe-catalogue";
import type { BuildPage, EquipmentPanel } from "./equipment-panel";
import { showItem } from "./item-sheet";
import { nameColor, pieceName } from "./piece-parts";
import { showPiece } from "./piece-sheet";
import { showRecipe } from "./recipe-sheet";

const ROW_HEIGHT = 40;
const PURPLE = 0xc79bff;

interface Row {
  readonly key: string;
  readonly icon: IconKey;
  readonly quality: ItemQuality;
  readonly text: string;
  /** In white; others have the colour of their quality. */
  readonly isPlain?: boolean;
  /**
   * Left out for equipment, where each copy has a row of its own.
   */
  readonly amount?: number;
  /** For names that need the whole width. */
  readonly isWide?: boolean;
  readonly act?: () => void;
}

function cardOf({ key, icon, quality, text, isPlain, amount, isWide = false, act }: Row): Card {
  const color = ITEM_QUALITY_COLORS[quality];
  // Without an action the key `act` is left out altogether, not set to undefined.
  return {
    key,
    ...(act && { act }),
    isWide,
    draw: (face, width, height) => {
      const { scene } = face;
      const middle = height / 2;
      // Only a missing amount leaves the label blank; an amount of 0 would still show as a number.
      const count = amount === undefined ? "" : `x${formatAmount(amount)}`;
      // Made before the name, because its measured width decides how much room the name gets.
      const label = addLabel(scene, width - 10, middle, count, { size: "BASE", bold: true });
      // The name starts at 38 and the amount ends 10 before the right edge, which leaves a gap of
      // 6 between them. With a width of 200 and an amount 30 wide, the room is 116: the name ends
      // by 154 and the amount begins at 160.
      const room = width - 38 - 16 - label.width;
      const name = addLabel(scene, 38, middle, text, {
        size: "SM",
        color: isPlain ? "#FFFFFF" : nameColor(quality),
        lineSpacing: -2,
        wordWrap: wrapAt(room),
      }).setOrigin(0, 0.5);
      face.add([
        iconManager.createIcon(scene, icon, 20, middle, IconSize.MEDIUM, color),
        fitWords(name, room),
        label.setOrigin(1, 0.5),
      ]);
    },
  };
}

/**
 * The caller must pair the type with a `show` for the same kind of id, since the ids from the bag
 * are merely cast to `Id`. Recipes take the whole width and the colour of their quality; the other
 * stacks are half as wide and white.
 */
function stacksOf<Id extends string>(type: ItemType, show: (id: Id) => void): Row[] {
  const isWide = type === "recipe";
  return inventorySystem.getItemsByType(type).flatMap(({ itemId, quantity }) => {
    const item = findItem(itemId);
    const text = nameOfItem(itemId);
    // A stack whose id stands in no catalogue has neither icon nor quality, so it gets no row.
    return item
      ? [
          {
            key: itemId,
            icon: item.icon,
            quality: item.quality,
            text,
            isPlain: !isWide,
            amount: quantity,
            isWide,
            act: () => show(itemId as Id),
          },
        ]
      : [];
  });
}

/**
 * Keyed by the inventory id, because two copies of the same piece share their item id and would
 * otherwise share a key.
 */
const piecesOf = (panel: EquipmentPanel): Row[] =>
  ownedPieces().map((owned) => ({
    key: owned.inventoryId,
    icon: owned.piece.icon,
    quality: owned.piece.quality,
    text: pieceName(owned),
    isWide: true,
    act: () => showPiece(panel, owned),
  }));

/** Everything in the bag, by kind. */
export const buildBagPage: BuildPage = (panel, page, room) => {
  const list = new CardList(panel.scene, {
    ...room,
    columns: 2,
    gap: 6,
    cardHeight: ROW_HEIGHT,
    empty: { icon: "equipment", text: translate("equipment.emptyInventory") },
  });
  page.add(list.container);
  return () => {
    // The order here is the order on the page.
    const sections: readonly (readonly [title: UiKey, rows: readonly Row[]])[] = [
      ["equipment.sectionMaterial", stacksOf("material", (id: MaterialId) => showItem(panel, id))],
      ["equipment.sectionConsumable", stacksOf("consumable", (id: ConsumableId) => showItem(panel, id))],
      ["equipment.sectionRecipe", stacksOf("recipe", (id: RecipeId) => showRecipe(panel, RECIPE_ITEMS[id]))],
      ["equipment.sectionEquipment", piecesOf(panel)],
    ];
    // A section without rows loses its heading too. With nothing in the bag the list therefore
    // gets no cards at all, not four bare headings.
    list.show(
      sections.flatMap(([title, rows]) =>
        rows.length > 0 ? [headingCard(title, translate(title), PURPLE), ...rows.map(cardOf)] : [],
      ),
    );
  };
};
