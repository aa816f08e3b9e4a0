import { newPet } from "./egg-rolls";
import { PET_CATALOGUE, type PetId } from "./pet-catalogue";
import type { PetData } from "./pet-types";

/** A pet that hatched some time ago. */
export const petOf = (kind: PetId, changes: Partial<PetData> = {}): PetData => ({
  ...newPet(kind, PET_CATALOGUE[kind].quality ?? "common", PET_CATALOGUE[kind].functions),
  ...changes,
});
