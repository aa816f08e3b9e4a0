import { translate } from "../../core/locale";
import {
  calculateAttack,
  calculateDefense,
  calculatePickupRange,
  calculateSpeed,
  calculateSupportPower,
} from "../../pets/pet-growth";
import type { PetData } from "../../pets/pet-types";

/** Its attack, and whatever else it has. */
export const statsOf = (pet: PetData): (readonly [label: string, value: number])[] =>
  [
    [translate("pet.attackLabel"), calculateAttack(pet)] as const,
    [translate("pet.defenseLabel"), calculateDefense(pet)] as const,
    [translate("pet.speedLabel"), calculateSpeed(pet)] as const,
    [translate("pet.pickupLabel"), calculatePickupRange(pet)] as const,
    [translate("pet.supportLabel"), calculateSupportPower(pet)] as const,
  ].filter(([, value], i) => i === 0 || value > 0);
