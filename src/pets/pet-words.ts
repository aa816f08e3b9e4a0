import { getDataText, translate, type UiKey } from "../core/locale";
import { petIdOf } from "./pet-growth";
import type { PetData, PetFunction, PetQuality, PetStage } from "./pet-types";

const QUALITIES: Readonly<Record<PetQuality, UiKey>> = {
  common: "pet.qualityCommon",
  spirit: "pet.qualitySpirit",
  profound: "pet.qualityProfound",
  earth: "pet.qualityEarth",
  heaven: "pet.qualityHeaven",
};

const STAGES: Readonly<Record<PetStage, UiKey>> = {
  baby: "pet.stageBaby",
  growth: "pet.stageGrowth",
  perfect: "pet.stagePerfect",
};

const FUNCTIONS: Readonly<Record<PetFunction, UiKey>> = {
  attack: "pet.funcAttack",
  pickup: "pet.funcPickup",
  support: "pet.funcSupport",
  shield: "pet.funcShield",
  taunt: "pet.funcTaunt",
  enhance: "pet.funcEnhance",
};

export const getPetQualityLabel = (quality: PetQuality): string => translate(QUALITIES[quality]);
export const getPetStageLabel = (stage: PetStage): string => translate(STAGES[stage]);
export const getPetFunctionLabel = (of: PetFunction): string => translate(FUNCTIONS[of]);

/** A pet that no entry of the catalogue knows goes by the name that it was given. */
export const getPetName = ({ configId = "", name }: Pick<PetData, "configId" | "name">): string =>
  getDataText("pets", configId, "name") || name;

/** What it's called at its age, and its epithet: those that tell more than its name. */
export function getPetStyles(pet: PetData): string[] {
  const wordsOf = (field: string) => getDataText("pets", petIdOf(pet) ?? "", field);
  const styles = new Set([wordsOf(`evolutionNames.${pet.stage}`), wordsOf("title")]);
  return [...styles].filter((style) => style && style !== getPetName(pet));
}
