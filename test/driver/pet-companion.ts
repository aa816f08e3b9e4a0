/*
 * Turns words such as "flame_spirit+10" into the player's only pet, and throws for an unknown
 * kind.
 */
import { entryOf } from "../../src/core/entry-of";
import { PET_CATALOGUE, PET_IDS, type PetId } from "../../src/pets/pet-catalogue";
import { getMaxLevel } from "../../src/pets/pet-growth";
import { PET_STAGES } from "../../src/pets/pet-types";
import { keepPets } from "./pet-screens";

/** Takes a pet along, as old as its level asks for: "flame_spirit", "flame_spirit+10". */
export function bringAlong(words: string): void {
  const [kind = "", level = "1"] = words.split("+");
  if (!entryOf(PET_CATALOGUE, kind)) throw new Error(`There is no pet "${kind}": ${PET_IDS.join(", ")}`);
  // Takes the first stage whose highest level reaches the wanted one; a level above them all ends
  // up as "perfect".
  const stage = PET_STAGES.find((age) => Number(level) <= getMaxLevel(age)) ?? "perfect";
  keepPets({ pets: [[kind as PetId, { level: Number(level), stage }]] });
}
