/*
 * Makes the library card that sells a random recipe of one hall and shows how many of them the
 * player owns. Once the hall's recipes are complete, the same card stays as a notice without a
 * button. After a purchase it announces the recipe and calls back, since it doesn't redraw itself.
 */
import { getDataText, translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { craftingSystem } from "../../items/crafting-system";
import { stones } from "../../items/prices";
import { drawRecipe, RECIPE_PRICE } from "../../items/recipe-draw";
import type { Card } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { PriceButton } from "../../ui/price-button";
import { say } from "../../ui/say";
import type { LibraryRealm } from "./skill-library";

const BUTTON = { width: 78, height: 34 };

export const areRecipesCollected = (hall: LibraryRealm): boolean =>
  craftingSystem.getOwnedRecipeCount(hall) === craftingSystem.getTotalRecipeCount(hall);

/** For stones: a recipe that the player lacks, nobody knows which. */
export const recipeCard = (hall: LibraryRealm, afterwards: () => void): Card => ({
  key: "recipe",
  height: 58,
  fill: 0x2a2214,
  border: UI_COLORS.THEME.GOLD,
  // The counts are read here and not when the card is made, so each drawing shows the present
  // state.
  draw: (face, width, height) => {
    const { scene } = face;
    const isComplete = areRecipesCollected(hall);
    // Width for the two texts, which start at 66. With a card 320 wide that is 156 beside the
    // button, or 244 when there is none.
    const room = width - 66 - (isComplete ? 10 : BUTTON.width + 20);
    const progress = translate("skillLibrary.recipeProgress", {
      owned: craftingSystem.getOwnedRecipeCount(hall),
      total: craftingSystem.getTotalRecipeCount(hall),
    });
    const [title, words] = [
      addLabel(scene, 66, 19, translate("skillLibrary.recipeShopTitle"), { size: "MD", bold: true }),
      addLabel(scene, 66, 40, isComplete ? translate("skillLibrary.allRecipesCollected") : progress, {
        size: "XS",
        color: "#C0C0CC",
      }),
    ];
    face.add([
      iconManager.createIcon(scene, "scroll", 34, height / 2, IconSize.LARGE, UI_COLORS.THEME.GOLD),
      fitText(title.setOrigin(0, 0.5), room),
      fitText(words.setOrigin(0, 0.5), room),
    ]);
    if (isComplete) return;
    const buy = () => {
      const recipe = drawRecipe(hall);
      // A draw may yield nothing; then there is neither a message nor a callback.
      if (!recipe) return;
      const name = getDataText("recipes", recipe.id, "name");
      say(translate("skillLibrary.recipeObtained", { name }), "success");
      // Comes last, when the recipe has been drawn, so that whatever the caller redraws can count
      // it.
      afterwards();
    };
    const place = { ...BUTTON, x: width - 10 - BUTTON.width / 2, y: height / 2 };
    face.add(new PriceButton(scene, { ...place, costs: () => [stones(RECIPE_PRICE)], buy }).container);
  },
});
