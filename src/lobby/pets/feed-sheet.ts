/*
 * Lists the foods in a sheet, one row apiece, and feeds the pet the one that is picked. A row
 * reads the player's stock when it's drawn and can be pressed only while some is left. A press
 * feeds the pet, tells the player the outcome and closes the sheet, after which the caller's
 * `back` takes over. A sheet therefore gives one meal at most per press, and stock counts are read
 * anew when it's next opened.
 */
import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { inventorySystem } from "../../items/inventory-system";
import { CONSUMABLE_ITEMS } from "../../items/material-catalogue";
import { PET_FOODS, type PetFood } from "../../pets/pet-growth";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName } from "../../pets/pet-words";
import { Button } from "../../ui/button";
import { DetailSheet } from "../../ui/detail-sheet";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { say } from "../../ui/say";
import { QUIET } from "./sheet-parts";

const ROW = 64;
const BUTTON = { width: 84, height: 40 };
const FOOD_LOOKS = {
  pet_food_small: { label: "pet.foodSmall", iconSize: 22 },
  pet_food_large: { label: "pet.foodLarge", iconSize: 32 },
} as const;

/** What a pet can be given to eat. `back` follows, whether it was given something or not. */
export function openFeeding(panel: ModalPanel, pet: PetData, back: () => void): void {
  const { scene } = panel;
  const sheet = new DetailSheet(panel, {
    title: translate("pet.feedTitle", { name: getPetName(pet) }),
    draw: (face, width) => {
      // Rows are placed by their middles: the first at 32, the second at 96.
      PET_FOODS.forEach((food, i) => {
        face.add(
          addFood(scene, food, ROW * (i + 0.5), width, () => {
            // Feeding comes before closing, so that `back` finds the pet already fed.
            feed(pet, food);
            sheet.close();
          }),
        );
      });
      return ROW * PET_FOODS.length;
    },
    actions: [{ label: translate("buttons.close"), act: () => {} }],
    onClose: back,
  });
}

/**
 * Builds one row about its vertical middle, with x counted from the sheet's left edge.
 */
function addFood(scene: Phaser.Scene, food: PetFood, y: number, width: number, use: () => void) {
  const { label, iconSize } = FOOD_LOOKS[food];
  const { icon, effectValue: exp } = CONSUMABLE_ITEMS[food];
  const count = inventorySystem.getItemCount(food);
  const write = (x: number, at: number, text: string, color: string, size: "MD" | "SM") =>
    addLabel(scene, x, at, text, { size, color, bold: size === "MD" }).setOrigin(0, 0.5);
  // Made before the name, because its width decides how much room the name gets. It's moved to its
  // place further down.
  const amount = write(0, 0, `x${count}`, count > 0 ? "#9CF0B4" : "#FF9090", "MD");
  // With nothing left the button turns grey and gets no `onClick`: spreading `false` adds no
  // property.
  const button = new Button(scene, {
    ...BUTTON,
    x: width - BUTTON.width / 2,
    text: translate("pet.useBtn"),
    bgColor: count > 0 ? 0x2f8f4e : 0x35354a,
    textColor: count > 0 ? 0xffffff : 0xa8a8b8,
    borderWidth: 0,
    ...(count > 0 && { onClick: use }),
  });
  // At a width of 300 and an amount 30 wide, the name may take 118, from 46 to 164. The amount
  // then starts at 172 and ends 14 before the button.
  return scene.add.container(0, y, [
    iconManager.createIcon(scene, icon, 18, 0, iconSize),
    fitText(write(46, -10, translate(label), "#FFFFFF", "MD"), width - BUTTON.width - amount.width - 68),
    write(46, 12, translate("pet.expPerFood", { exp }), QUIET, "SM"),
    amount.setX(width - BUTTON.width - 14 - amount.width),
    button.container,
  ]);
}

function feed(pet: PetData, food: PetFood): void {
  const growth = petManager.feedPet(pet.id, food);
  const name = getPetName(pet);
  // No growth in the answer means that the pet wasn't fed. Otherwise a new level is announced in
  // place of the experience gained.
  if (!growth) say(translate("pet.noFood"), "error");
  else if (growth.levelUp) {
    audioSystem.playSFXIfExists(SFX_KEYS.levelUp);
    say(translate("pet.levelUpMsg", { name, level: growth.newLevel }), "success");
  } else say(translate("pet.feedMsg", { name, exp: CONSUMABLE_ITEMS[food].effectValue }), "success");
}
