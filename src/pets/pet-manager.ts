/*
 * Keeps the pets that the player owns, the id of the one that comes along and the essence, and
 * writes all three as one record after a change. At the start the record is read, pets that only
 * the hatchery knows are added, and from then on each hatched pet arrives by the bus. Feeding and
 * evolving also take from the inventory, so they change both sides inside one saveSystem.together.
 * Pets are changed in place and saved before the event about it goes out.
 */
import * as v from "valibot";
import { type EventBus, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { keepRecord } from "../core/storage/kept-records";
import { readRecord } from "../core/storage/read-record";
import { storage, tryWrite } from "../core/storage/storage";
import { storedCount, storedText } from "../core/storage/stored-values";
import { type InventorySystem, inventorySystem } from "../items/inventory-system";
import { CONSUMABLE_ITEMS } from "../items/material-catalogue";
import {
  EVOLUTION_REQUIREMENTS,
  getExpToNextLevel,
  getMaxLevel,
  getPetConfig,
  nextStage,
  type PetFood,
} from "./pet-growth";
import { type PetHatchSystem, petHatchSystem } from "./pet-hatch-system";
import { storedPets } from "./pet-record";
import { PET_STAGES, type PetData, type PetStage } from "./pet-types";
import { getPetQualityLabel, getPetStageLabel } from "./pet-words";

export type { PetData } from "./pet-types";

const log = GameLogger.create("PetManager");
const STORAGE_KEY = "petManager";

/**
 * The values must equal the keys of EventPayloads below; "as const" keeps them as literal types,
 * so that they can be matched.
 */
const PetEvents = {
  PET_ADDED: "pet:added",
  PET_ACTIVATED: "pet:activated",
  PET_LEVEL_UP: "pet:levelUp",
  PET_EVOLVED: "pet:evolved",
} as const;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "pet:added": [added: { pet: PetData }];
    "pet:activated": [activated: { pet: PetData }];
    "pet:levelUp": [growth: { pet: PetData; levelsGained: number; newLevel: number }];
    "pet:evolved": [evolved: { pet: PetData; newStage: PetStage }];
  }
}

/** The reason is for the player to read. */
type Evolution = { can: true } | { can: false; reason: string };

interface PetGrowth {
  levelUp: boolean;
  /**
   * The level after the gain, even when it hasn't changed; 0 stands for a pet that nobody owns.
   */
  newLevel: number;
}

/**
 * Fields are checked one by one, so a damaged one doesn't take the others with it; reload fills
 * what is missing.
 */
const PetManagerSaveRecord = v.object({
  activePetId: storedText,
  ownedPets: storedPets,
  petEssence: storedCount,
});

/** The player's pets: who they are, who comes along, what they eat and what becomes of them. */
export class PetManager {
  /**
   * Only the id is kept, and getActivePet looks the pet up each time. An id that no owned pet has
   * therefore gives null.
   */
  private activePetId: string | null = null;
  private ownedPets: PetData[] = [];
  private petEssence = 0;

  constructor(
    private readonly bus: EventBus,
    private readonly hatchery: Pick<PetHatchSystem, "getPets"> = petHatchSystem,
    private readonly inventory: InventorySystem = inventorySystem,
  ) {
    // The order matters: reload replaces the whole list, so the pets of the hatchery can only be
    // compared with it and added afterwards.
    this.reload();
    this.syncFromHatchSystem();
    bus.on(GameEvents.PET_HATCHED, ({ pet }) => this.addPet(pet));
  }

  getAllPets(): PetData[] {
    // The list is a copy but the pets in it are not. Whoever changes one changes the manager's
    // own, and nothing is written until the next save.
    return [...this.ownedPets];
  }
  getPetById(id: string | null): PetData | null {
    return this.ownedPets.find((pet) => pet.id === id) ?? null;
  }
  getActivePetId(): string | null {
    return this.activePetId;
  }
  getActivePet(): PetData | null {
    return this.getPetById(this.activePetId);
  }
  getPetEssence(): number {
    return this.petEssence;
  }

  /**
   * The pet is taken as it comes, without a look for its id, so it has to be handed over once.
   */
  addPet(pet: PetData): void {
    this.ownedPets.push(pet);
    this.save();
    this.bus.emit(PetEvents.PET_ADDED, { pet });
    log.info(`新增靈寵: ${pet.name} (${getPetQualityLabel(pet.quality)})`);
  }

  /** False when nobody owns such a pet. */
  setActivePet(id: string): boolean {
    const pet = this.getPetById(id);
    if (!pet) return false;
    this.activePetId = id;
    this.save();
    this.bus.emit(PetEvents.PET_ACTIVATED, { pet });
    log.info(`出戰靈寵: ${pet.name}`);
    return true;
  }

  addPetEssence(amount: number): void {
    this.petEssence += amount;
    this.save();
  }

  /** Beyond the highest level of its stage a pet takes nothing. What is left over at that level counts after it has evolved. */
  addExp(petId: string, amount: number): PetGrowth {
    const pet = this.getPetById(petId);
    if (!pet) return { levelUp: false, newLevel: 0 };
    const highest = getMaxLevel(pet.stage);
    const before = pet.level;
    // At the top level of its stage the pet is left as it is, and nothing is written.
    if (before < highest) {
      pet.exp += amount;
      // A baby at level 9 with 400 exp that gains 300 has 700; level 9 costs 500, so it becomes
      // level 10 with 200. There the loop ends, whatever is left, because 10 is the highest for a
      // baby.
      while (pet.level < highest && pet.exp >= getExpToNextLevel(pet.level)) {
        // The cost belongs to the level being left, so it has to be taken off before the level
        // rises.
        pet.exp -= getExpToNextLevel(pet.level);
        pet.level += 1;
      }
      this.save();
    }
    // Several levels gained at once make one event, which carries their number.
    const levelsGained = pet.level - before;
    if (levelsGained > 0) {
      this.bus.emit(PetEvents.PET_LEVEL_UP, { pet, levelsGained, newLevel: pet.level });
      log.info(`${pet.name} 升級至 Lv.${pet.level}`);
    }
    return { levelUp: levelsGained > 0, newLevel: pet.level };
  }

  /** None when there's no such food, or the pet can't grow by it; then nothing is eaten. */
  feedPet(petId: string, food: PetFood): PetGrowth | undefined {
    const pet = this.getPetById(petId);
    // The same limit as in addExp, checked before the food is removed; otherwise a pet that can't
    // grow would still eat it.
    if (!pet || pet.level >= getMaxLevel(pet.stage) || !this.inventory.hasItem(food)) return undefined;
    return saveSystem.together(() => {
      this.inventory.removeItem(food);
      return this.addExp(petId, CONSUMABLE_ITEMS[food].effectValue);
    });
  }

  canEvolve(petId: string): Evolution {
    const pet = this.getPetById(petId);
    const reason = pet ? this.whyNotEvolve(pet) : translate("petReason.notFound");
    return reason === undefined ? { can: true } : { can: false, reason };
  }

  private whyNotEvolve({ stage, quality, level }: PetData): string | undefined {
    // The checks run from stage and quality to level, essence and stones, and the player hears
    // only of the first that fails. A baby of level 9 without essence is told about the level.
    const target = nextStage(stage);
    if (!target) return translate("petReason.alreadyMaxEvolution");
    // Only the last stage asks for a quality; a pet of any quality can reach the one before it.
    if (target === "perfect" && quality !== "earth" && quality !== "heaven")
      return translate("petReason.qualityInsufficient");
    const needed = EVOLUTION_REQUIREMENTS[target];
    if (level < needed.level) return translate("petReason.needLevel", { level: needed.level });
    if (this.petEssence < needed.essence)
      return translate("petReason.essenceInsufficient", { count: needed.essence });
    if (this.inventory.getCurrency("spiritStones") < needed.stones)
      return translate("petReason.lingshiInsufficient", { count: needed.stones });
    return undefined;
  }

  evolvePet(petId: string): Evolution {
    const evolution = this.canEvolve(petId);
    const pet = this.getPetById(petId);
    const newStage = pet && nextStage(pet.stage);
    // When canEvolve agrees there is a next stage, so the second condition only tells the compiler
    // that pet and newStage aren't null.
    if (!evolution.can || !newStage) return evolution;
    const { essence, stones } = EVOLUTION_REQUIREMENTS[newStage];
    saveSystem.together(() => {
      this.inventory.removeCurrency("spiritStones", stones);
      this.petEssence -= essence;
      pet.stage = newStage;
      // Skills stand in the order of the stages, so the index of the new stage finds the one to
      // learn: a flame_spirit that reaches "growth" learns fire_spread. A pet that the catalogue
      // doesn't know evolves without a new skill.
      const learned = getPetConfig(pet)?.skills[PET_STAGES.indexOf(newStage)];
      if (learned) pet.skills.push(learned.id);
      this.save();
    });
    // Sent after the costs, the stage and the skill are all in place, so a listener sees the
    // finished pet.
    this.bus.emit(PetEvents.PET_EVOLVED, { pet, newStage });
    log.info(`${pet.name} 進化至 ${getPetStageLabel(newStage)}`);
    return evolution;
  }

  save(): void {
    const { activePetId, ownedPets, petEssence } = this;
    tryWrite(STORAGE_KEY, JSON.stringify({ activePetId, ownedPets, petEssence }));
  }

  /**
   * A pet that hatched and never arrived here isn't lost. It's written with the next change: a record that couldn't be
   * read has to stay as it is until the start has mended it.
   */
  private syncFromHatchSystem(): void {
    const known = new Set(this.ownedPets.map(({ id }) => id));
    this.ownedPets.push(...this.hatchery.getPets().filter(({ id }) => !known.has(id)));
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  reload(): void {
    const stored = readRecord(STORAGE_KEY, PetManagerSaveRecord, (error) => log.warn("載入失敗", error));
    // Covers both a record that is absent as a whole and single fields that couldn't be read.
    const { activePetId = null, ownedPets = [], petEssence = 0 } = stored ?? {};
    this.activePetId = activePetId;
    this.ownedPets = ownedPets;
    this.petEssence = petEssence;
  }

  reset(): void {
    // The record has to go first, so that reload finds nothing and falls back to the defaults.
    storage.removeItem(STORAGE_KEY);
    this.reload();
  }
}

/**
 * Made on import, and it reads the storage at once. The hatchery it leans on is imported above and
 * so exists already.
 */
export const petManager = new PetManager(eventBus);
keepRecord({
  service: "PetManager",
  key: STORAGE_KEY,
  read: () => petManager.reload(),
  forget: () => petManager.reset(),
});
