/** How pets and their eggs are shown. */
import Phaser from "phaser";
import { translate, type UiKey } from "../core/locale";
import { colorToHex } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import type { IconKey } from "../ui/icons/icon-catalogue";
import { iconManager } from "../ui/icons/icon-manager";
import type { EggQuality } from "./egg-rolls";
import { petIdOf } from "./pet-growth";
import { PET_QUALITY_COLORS, type PetData, type PetFunction } from "./pet-types";

/**
 * Keyed by the full PetFunction type, so a new function doesn't compile until it has an icon here.
 * addPetPicture falls back on these icons.
 */
export const PET_FUNCTION_ICONS: Readonly<Record<PetFunction, IconKey>> = {
  attack: "sword",
  pickup: "target",
  support: "sparkle",
  shield: "shield",
  taunt: "paw",
  enhance: "star",
};

/**
 * The labels are dictionary keys, not text; getEggLabel translates them at each call.
 */
export const EGG_LOOKS: Readonly<Record<EggQuality, { label: UiKey; color: number }>> = {
  common: { label: "pet.eggCommon", color: 0x888888 },
  advanced: { label: "pet.eggAdvanced", color: 0x44ff44 },
  rare: { label: "pet.eggRare", color: 0x4488ff },
  legendary: { label: "pet.eggLegendary", color: 0xaa44ff },
  ancient: { label: "pet.eggAncient", color: 0xff8800 },
};

export const getEggLabel = (egg: EggQuality): string => translate(EGG_LOOKS[egg].label);
/** Of its label: the common grey is too dark to be read. */
export const getEggColor = (egg: EggQuality): string =>
  egg === "common" ? "#C0C0CC" : colorToHex(EGG_LOOKS[egg].color);

/** A pet on the light of its quality. One without a picture shows what it does. */
export function addPetPicture(
  scene: Phaser.Scene,
  pet: PetData,
  x: number,
  y: number,
  size: number,
): Phaser.GameObjects.Container {
  const color = PET_QUALITY_COLORS[pet.quality];
  // The same form of key as in addPetShadow, so a pet's picture and its shadow come from one
  // texture.
  const key = `pet_${petIdOf(pet)}`;
  // Phaser draws a placeholder for a texture it doesn't have, so the key is looked up first. The
  // icon goes by the first function alone and takes 60% of the size: 48 for a size of 80.
  const picture = scene.textures.exists(key)
    ? scene.add.image(0, 0, key).setDisplaySize(size, size)
    : iconManager.createIcon(
        scene,
        PET_FUNCTION_ICONS[pet.functions[0]],
        0,
        0,
        Math.round(size * 0.6),
        color,
      );
  // A container draws its children in the order of the list, so the glow has to come first to lie
  // behind the picture. For a size of 80 it is 100 wide.
  return scene.add.container(x, y, [addFieldShape(scene, "glow", 0, 0, size * 1.25, color, 0.5), picture]);
}

/** An unknown animal: its black shape before a faint light. */
export function addPetShadow(
  scene: Phaser.Scene,
  id: string,
  x: number,
  y: number,
  size: number,
): Phaser.GameObjects.Container {
  const key = `pet_${id}`;
  // The fill mode paints each visible pixel in the one dark colour, so only the outline is told
  // and no marking of the animal. Without a texture there is no outline to show, and a question
  // mark stands in.
  const shadow = scene.textures.exists(key)
    ? scene.add
        .image(0, 0, key)
        .setDisplaySize(size, size)
        .setTint(0x06060e)
        .setTintMode(Phaser.TintModes.FILL)
    : iconManager.createIcon(scene, "question", 0, 0, Math.round(size * 0.6), 0x55556a);
  // Wider and stronger than the glow in addPetPicture, 108 for a size of 80, since a nearly black
  // shape needs light around it to be seen.
  return scene.add.container(x, y, [addFieldShape(scene, "glow", 0, 0, size * 1.35, 0x9a9aea, 0.75), shadow]);
}
