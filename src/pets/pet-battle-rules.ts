/** How strong a pet is in battle, where its stages count more than in its panel. */
import type { PetMechanic } from "./pet-catalogue";
import { calculateDefense, getPetConfig, levelMultiplier } from "./pet-growth";
import { PET_QUALITY_MULTIPLIERS, type PetData, type PetStage } from "./pet-types";

const STAGE_MULTIPLIERS: Readonly<Record<PetStage, number>> = { baby: 1, growth: 1.3, perfect: 1.6 };

const ATTACK_INTERVAL_MS = 2500;
const USUAL_SPEED = 10;
/** Of a pet that the catalogue doesn't know. */
const UNKNOWN_ATTACK = 10;
const HEAL = 2;
const PICKUP = 0.3;
/** Also of a pet that shields without any power of its own. */
const SHIELD = 30;
/** Percent. */
const ENHANCE = { DAMAGE: 15, HASTE: 10 };
const MAX_ARMOUR = 0.3;

/** What these kinds raise around their master wounds whoever is near when it breaks. */
const HURTFUL_MECHANICS: ReadonlySet<PetMechanic | undefined> = new Set(["mirror_illusion", "ice_cocoon"]);
/** And these make whoever they hold bleed, once they are grown up. */
const HURTFUL_WHEN_PERFECT: ReadonlySet<PetMechanic | undefined> = new Set(["web_lifesteal"]);

const qualityOf = ({ quality }: PetData): number => PET_QUALITY_MULTIPLIERS[quality];

/** So much of a blow's strength is its level's, its quality's and its stage's. */
export const petBlow = (base: number, pet: PetData): number =>
  Math.floor(base * levelMultiplier(pet) * qualityOf(pet) * STAGE_MULTIPLIERS[pet.stage]);

/** Of one blow, for each whom it meets. */
export function petAttack(pet: PetData): number {
  const config = getPetConfig(pet);
  return config ? petBlow(config.baseStats.attack, pet) : UNKNOWN_ATTACK;
}

/** From one attack to the next: half the time for the very fast. */
export function petAttackInterval(pet: PetData): number {
  const { speed } = getPetConfig(pet)?.baseStats ?? { speed: USUAL_SPEED };
  return ATTACK_INTERVAL_MS * Math.max(0.5, 1 - 0.02 * (speed - USUAL_SPEED));
}

/** HP a second. Without any power to support it heals nothing. */
export function petHeal(pet: PetData): number {
  const power = getPetConfig(pet)?.baseStats.supportPower;
  return power ? Math.floor(HEAL * (1 + power / 100) * levelMultiplier(pet) * qualityOf(pet)) : 0;
}

/** A fraction: 0.6 is 60 percent points of pickup range. */
export function petPickupBonus(pet: PetData): number {
  const config = getPetConfig(pet);
  if (!config) return 0;
  return ((config.baseStats.pickupRange ?? 0) / 100 + PICKUP) * qualityOf(pet) + 0.02 * (pet.level - 1);
}

/** The damage that a shield takes in its master's place. */
export const petShield = (pet: PetData): number =>
  shieldOf(getPetConfig(pet)?.baseStats.shieldPower ?? SHIELD, pet);
/** The same of a pet that heals, by its feathers. */
export const featherShield = (pet: PetData): number => shieldOf(SHIELD, pet);
const shieldOf = (power: number, pet: PetData): number =>
  Math.floor(power * qualityOf(pet) * levelMultiplier(pet));

/** In percent, for every skill of its master. */
export const petSkillDamage = (pet: PetData): number =>
  ENHANCE.DAMAGE * (1 + (getPetConfig(pet)?.baseStats.enhancePower ?? 0) / 100) * qualityOf(pet);
export const petHaste = ({ level }: PetData): number => ENHANCE.HASTE * (1 + 0.01 * level);

/** Whether it ever wounds anybody. A boss it never does. */
export function hurtsEnemies(pet: PetData): boolean {
  const mechanic = getPetConfig(pet)?.mechanic;
  return (
    pet.functions.includes("attack") ||
    HURTFUL_MECHANICS.has(mechanic) ||
    (pet.stage === "perfect" && HURTFUL_WHEN_PERFECT.has(mechanic))
  );
}

/** The share of each touch that the pet keeps off its master. */
export const petArmour = (pet: PetData): number => Math.min((0.5 * calculateDefense(pet)) / 100, MAX_ARMOUR);
