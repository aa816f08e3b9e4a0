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

/** What there is to say about its kind; nothing about one that the catalogue doesn't know. */
export const getPetText = (pet: PetData, field: string): string =>
  getDataText("pets", petIdOf(pet) ?? "", field);

/** A pet that no entry of the catalogue knows goes by the name that it was given. */
export const getPetName = (pet: PetData): string => getPetText(pet, "name") || pet.name;

/** What it's called at its age, and its epithet: those that tell more than its name. */
export function getPetStyles(pet: PetData): string[] {
  const styles = new Set([getPetText(pet, `evolutionNames.${pet.stage}`), getPetText(pet, "title")]);
  return [...styles].filter((style) => style && style !== getPetName(pet));
}
