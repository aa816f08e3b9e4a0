/** What comes out of an egg. */
import { newId } from "../core/new-id";
import { pick, pickWeighted } from "../core/random";
import { now } from "../core/time";
import { pets as baseWords } from "../i18n/zh_TW/data/pets";
import { PET_CATALOGUE, PET_IDS, type PetId } from "./pet-catalogue";
import {
  PET_QUALITY_ORDER,
  type PetData,
  type PetFunction,
  type PetFunctions,
  type PetQuality,
} from "./pet-types";

/** Not the qualities of pets: a better egg only has better odds. */
export const EGG_QUALITIES = ["common", "advanced", "rare", "legendary", "ancient"] as const;
export type EggQuality = (typeof EGG_QUALITIES)[number];

/** The share of its common pets that a better egg gives away to better ones. */
const LUCK: Readonly<Record<EggQuality, number>> = {
  common: 0,
  advanced: 0.1,
  rare: 0.2,
  legendary: 0.35,
  ancient: 0.5,
};

/** One of these comes out of a player's first egg. */
const FIRST_HATCH_PETS: readonly PetId[] = ["flame_spirit", "parasitic_worm", "blood_jade_spider"];

/** What eggs bring forth: one function, or two in the order of their weight. */
const SINGLE: readonly PetFunctions[] = [["attack"], ["pickup"], ["support"]];
const DOUBLE: readonly PetFunctions[] = SINGLE.flatMap(([first]) =>
  SINGLE.filter(([second]) => second !== first).map(([second]): PetFunctions => [first, second]),
);

const INITIAL_PET_SKILLS: Readonly<Record<PetFunction, string>> = {
  attack: "basic_attack",
  pickup: "basic_attract",
  support: "basic_heal",
  shield: "basic_shield",
  taunt: "basic_taunt",
  enhance: "basic_enhance",
};

export function rollPetQuality(egg: EggQuality): PetQuality {
  const luck = LUCK[egg];
  const rates: Readonly<Record<PetQuality, number>> = {
    common: 0.4 - 0.6 * luck,
    spirit: 0.3,
    profound: 0.18 + 0.3 * luck,
    earth: 0.1 + 0.2 * luck,
    heaven: 0.02 + 0.1 * luck,
  };
  return pickWeighted(PET_QUALITY_ORDER, (quality) => rates[quality]) ?? "common";
}

/** The kinds that are born with this quality and exactly these functions. */
function kindsOf(quality: PetQuality, functions: PetFunctions): PetId[] {
  const rank = PET_QUALITY_ORDER.indexOf(quality);
  return PET_IDS.filter((id) => {
    const {
      quality: only = "common",
      qualityRange: [lowest, highest] = [only, only],
      ...kind
    } = PET_CATALOGUE[id];
    return (
      rank >= PET_QUALITY_ORDER.indexOf(lowest) &&
      rank <= PET_QUALITY_ORDER.indexOf(highest) &&
      kind.functions.length === functions.length &&
      kind.functions.every((one) => functions.includes(one))
    );
  });
}

export function newPet(id: PetId, quality: PetQuality, functions: PetFunctions): PetData {
  return {
    id: newId("pet"),
    name: baseWords[id].name,
    quality,
    level: 1,
    exp: 0,
    stage: "baby",
    functions,
    skills: [INITIAL_PET_SKILLS[functions[0]]],
    obtainedAt: now(),
    configId: id,
  };
}

export function hatch(egg: EggQuality, isFirst: boolean): PetData {
  if (isFirst) {
    const id = pick(FIRST_HATCH_PETS);
    const { quality = "common", functions } = PET_CATALOGUE[id];
    return newPet(id, quality, functions);
  }
  const quality = rollPetQuality(egg);
  const isRare = quality === "earth" || quality === "heaven";
  // Not every pair of functions has a kind of its own.
  const functions = pick((isRare ? DOUBLE : SINGLE).filter((some) => kindsOf(quality, some).length > 0));
  return newPet(pick(kindsOf(quality, functions)), quality, functions);
}
