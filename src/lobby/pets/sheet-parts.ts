/** What the sheets of pets are made of, one part under the other. */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { hurtsEnemies } from "../../pets/pet-battle-rules";
import {
  calculateAttack,
  calculateDefense,
  calculatePickupRange,
  calculateSpeed,
  calculateSupportPower,
} from "../../pets/pet-growth";
import type { PetData } from "../../pets/pet-types";
import { addValueLine } from "../../ui/card-parts";
import { addLabel } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";

export const QUIET = "#B8B8CC";
/** Where the panel's tabs end, from its upper edge: what tells of a pet leaves them in reach. */
export const TABS_END = 122;
const GAP = 12;

/** Stands under what is there already, and tells how far it reaches. */
type Part = (face: Phaser.GameObjects.Container, y: number, width: number) => number;

/** Its attack, and whatever else it has. */
const statsOf = (pet: PetData): (readonly [label: string, value: number])[] =>
  [
    [translate("pet.attackLabel"), calculateAttack(pet)] as const,
    [translate("pet.defenseLabel"), calculateDefense(pet)] as const,
    [translate("pet.speedLabel"), calculateSpeed(pet)] as const,
    [translate("pet.pickupLabel"), calculatePickupRange(pet)] as const,
    [translate("pet.supportLabel"), calculateSupportPower(pet)] as const,
  ].filter(([, value], i) => i === 0 || value > 0);

export const drawStats =
  (pet: PetData): Part =>
  (face, y, width) => {
    const column = (width - 20) / 2;
    const stats = statsOf(pet);
    stats.forEach(([label, value], i) => {
      face.add(
        addValueLine(face.scene, (i % 2) * (column + 20), y + 9 + 22 * (i >> 1), column, label, value),
      );
    });
    return y + 22 * Math.ceil(stats.length / 2);
  };

/** With whom it can't hurt, if it fights at all. */
export const drawTelling = (pet: PetData, text: string, color?: string): Part =>
  drawText(hurtsEnemies(pet) ? `${text}\n${translate("pet.sparesBosses")}` : text, color);

export const drawText =
  (text: string, color = QUIET): Part =>
  (face, y, width) => {
    const style = { size: "SM", color, lineSpacing: 3, wordWrap: wrapAt(width, true) } as const;
    const label = addLabel(face.scene, 0, y, text, style).setOrigin(0);
    face.add(label);
    return y + label.height;
  };

/** A skill's name, and what it does. */
export const drawSkill =
  (name: string, description: string): Part =>
  (face, y, width) => {
    face.add(addLabel(face.scene, 0, y, `• ${name}`, { size: "BASE", bold: true }).setOrigin(0));
    return description ? drawText(description)(face, y + 20, width) : y + 18;
  };

/** One below the other. */
export function drawParts(face: Phaser.GameObjects.Container, width: number, parts: readonly Part[]): number {
  let y = 0;
  for (const part of parts) y = part(face, y === 0 ? 0 : y + GAP, width);
  return y;
}
