/*
 * Turns a stored list of pets into ones the game can use, for the records of both the hatchery and
 * the manager. Each entry is parsed field by field, what can't be read is left out, and mendPet
 * fills the gaps with the values of a new common pet.
 */
import * as v from "valibot";
import { hashText } from "../core/storage/hash-text";
import {
  between,
  isRecord,
  onlyDefined,
  storedField,
  storedList,
  storedText,
  storedTexts,
  storedTime,
  wholeBetween,
} from "../core/storage/stored-values";
import { PET_FUNCTIONS, PET_QUALITY_ORDER, PET_STAGES, type PetData } from "./pet-types";

const storedQuality = storedField(v.picklist(PET_QUALITY_ORDER));

/**
 * Loose, so fields that the schema doesn't name stay on the pet and are written back with it.
 */
const StoredPet = v.looseObject({
  id: storedText,
  name: storedText,
  quality: storedQuality,
  level: storedField(wholeBetween(1, 30)),
  exp: storedField(between(0, 1e6)),
  stage: storedField(v.picklist(PET_STAGES)),
  functions: storedList(v.picklist(PET_FUNCTIONS)),
  skills: storedTexts,
  obtainedAt: storedTime,
  configId: storedText,
  breakthroughQuality: storedQuality,
  breakthroughCount: storedField(wholeBetween(0, 2)),
});

/** A damaged field costs what it held, never the pet. One without an id gets the same at every start. */
function mendPet(stored: unknown): PetData[] {
  if (!isRecord(stored)) return [];
  // An undefined field would overwrite its default when spread below, so those are removed first.
  const { functions = [], ...known } = onlyDefined(v.parse(StoredPet, stored));
  // A pet has at least one function, and addPetPicture counts on the first; an empty list becomes
  // "attack".
  const [first = "attack", ...others] = functions;
  const fresh = {
    name: "",
    quality: "common",
    level: 1,
    exp: 0,
    stage: "baby",
    skills: [],
    obtainedAt: 0,
  } as const;
  // Later spreads win, so the hashed id holds only when none was stored.
  return [
    {
      id: `pet_${hashText(JSON.stringify(stored))}`,
      ...fresh,
      ...known,
      functions: [first, ...others],
    } as PetData,
  ];
}

/** The pets of a stored list. */
export const storedPets = storedField(
  v.pipe(
    v.array(v.unknown()),
    v.transform((list) => list.flatMap(mendPet)),
  ),
);
