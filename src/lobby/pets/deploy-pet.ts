import { translate } from "../../core/locale";
import { petManager } from "../../pets/pet-manager";
import type { PetData } from "../../pets/pet-types";
import { getPetName } from "../../pets/pet-words";
import { say } from "../../ui/say";

/** The name of the pet that would have to make room for this one. */
export function findReplaced(pet: PetData): string | undefined {
  const active = petManager.getActivePet();
  return active && active.id !== pet.id ? getPetName(active) : undefined;
}

/** Only one pet goes along: the player hears who comes, and who stays. */
export function deployPet(pet: PetData): void {
  const [name, other] = [getPetName(pet), findReplaced(pet)];
  if (!petManager.setActivePet(pet.id)) say(translate("petReason.notFound"), "error");
  else if (other) say(translate("pet.replaced", { name, other }), "success");
  else say(translate("pet.currentActivePet", { name }), "success");
}
