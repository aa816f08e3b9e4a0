/** What a pet becomes with food and time, and how strong that makes it. */
import { entryOf } from "../core/entry-of";
import { pets as baseWords } from "../i18n/zh_TW/data/pets";
import { PET_CATALOGUE, PET_IDS, type PetConfig, type PetId } from "./pet-catalogue";
import { PET_QUALITY_MULTIPLIERS, type PetData, type PetStage } from "./pet-types";

/** From each level to the next, from level 1 on. */
const PET_EXP_TABLE = [
  100, 150, 200, 250, 300, 350, 400, 450, 500, 600, 700, 800, 900, 1000, 1100, 1200, 1300, 1400, 1500, 1700,
  1900, 2100, 2300, 2500, 2800, 3100, 3400, 3700, 4000,
];

const HIGHEST_LEVEL: Readonly<Record<PetStage, number>> = { baby: 10, growth: 20, perfect: 30 };
const PET_STAGE_MULTIPLIERS: Readonly<Record<PetStage, number>> = { baby: 1, growth: 1.2, perfect: 1.4 };

/** What it takes to reach a stage. */
export const EVOLUTION_REQUIREMENTS = {
  growth: { level: 10, essence: 10, stones: 200 },
  perfect: { level: 20, essence: 30, stones: 500 },
} as const;

export const PET_FOODS = ["pet_food_small", "pet_food_large"] as const;
export type PetFood = (typeof PET_FOODS)[number];

export const getMaxLevel = (stage: PetStage): number => HIGHEST_LEVEL[stage];

/** Infinite at the highest level of all. */
export const getExpToNextLevel = (level: number): number =>
  PET_EXP_TABLE[level - 1] ?? Number.POSITIVE_INFINITY;

export const nextStage = (stage: PetStage): keyof typeof EVOLUTION_REQUIREMENTS | undefined =>
  (({ baby: "growth", growth: "perfect", perfect: undefined }) as const)[stage];

/** Its kind: the one that it names, or the first of its name. */
export function petIdOf({ configId, name }: PetData): PetId | undefined {
  if (entryOf(PET_CATALOGUE, configId)) return configId as PetId;
  return PET_IDS.find((id) => baseWords[id].name === name);
}

export function getPetConfig(pet: PetData): PetConfig | undefined {
  const id = petIdOf(pet);
  return id && PET_CATALOGUE[id];
}

export const levelMultiplier = ({ level }: PetData): number => 1 + 0.02 * (level - 1);

/** The order of the factors decides how the last digit is rounded. */
const ofQuality = (base: number, pet: PetData): number =>
  Math.floor(
    base * PET_QUALITY_MULTIPLIERS[pet.quality] * levelMultiplier(pet) * PET_STAGE_MULTIPLIERS[pet.stage],
  );
const ofAny = (base: number, pet: PetData): number =>
  Math.floor(base * levelMultiplier(pet) * PET_STAGE_MULTIPLIERS[pet.stage]);

/** 0 for a pet that the catalogue doesn't know. */
export const calculateAttack = (pet: PetData) => ofQuality(getPetConfig(pet)?.baseStats.attack ?? 0, pet);
export const calculateDefense = (pet: PetData) => ofQuality(getPetConfig(pet)?.baseStats.defense ?? 0, pet);
export const calculateSupportPower = (pet: PetData) =>
  ofQuality(getPetConfig(pet)?.baseStats.supportPower ?? 0, pet);
export const calculatePickupRange = (pet: PetData) =>
  ofAny(getPetConfig(pet)?.baseStats.pickupRange ?? 0, pet);
export const calculateSpeed = (pet: PetData) => ofAny(getPetConfig(pet)?.baseStats.speed ?? 0, pet);
