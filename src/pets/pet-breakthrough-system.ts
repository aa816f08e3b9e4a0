/*
 * Spends a player's materials on a chance to raise a pet's quality. A try passes the refusals in
 * turn, from an unknown pet to lacking materials, and not until then throws the dice and pays. The
 * materials are held here and written to the store whenever some are added or spent, while the
 * count and the raised quality sit on the pet and are saved through the pet manager.
 */
import * as v from "valibot";
import { entryOf } from "../core/entry-of";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { chance } from "../core/random";
import { saveSystem } from "../core/save/save-system";
import { keepRecord } from "../core/storage/kept-records";
import { readRecord } from "../core/storage/read-record";
import { storage, tryWrite } from "../core/storage/storage";
import { count, storedMap } from "../core/storage/stored-values";
import { PET_CATALOGUE, type PetConfig } from "./pet-catalogue";
import { type PetManager, petManager } from "./pet-manager";
import { PET_QUALITY_ORDER, type PetData, type PetFunction, type PetQuality } from "./pet-types";

const log = GameLogger.create("PetBreakthroughSystem");
const STORAGE_KEY = "petBreakthrough";
const MOST_BREAKTHROUGHS = 2;

type PetMaterial = "breakthrough_stone" | `${PetFunction}_essence`;

const PET_MATERIAL_NAMES: Readonly<Record<PetMaterial, string>> = {
  breakthrough_stone: "突破石",
  pickup_essence: "聚靈精華",
  attack_essence: "戰魂精華",
  support_essence: "祥瑞精華",
  shield_essence: "堅甲精華",
  taunt_essence: "威煞精華",
  enhance_essence: "靈韻精華",
};

/** From each quality to the next. */
const BREAKTHROUGH_TABLE: Readonly<
  Partial<Record<PetQuality, { successRate: number; stones: number; essence: number }>>
> = {
  common: { successRate: 1, stones: 1, essence: 5 },
  spirit: { successRate: 1, stones: 2, essence: 10 },
  profound: { successRate: 0.8, stones: 3, essence: 20 },
  earth: { successRate: 0.5, stones: 5, essence: 50 },
};

const PetBreakthroughSaveRecord = v.object({ materials: storedMap(count) });

type Breakthrough = { success: true; newQuality: PetQuality } | { success: false; error: string };

/**
 * A raised quality goes before the one the pet came with, which stays as it was.
 */
const getEffectiveQuality = ({ breakthroughQuality, quality }: PetData): PetQuality =>
  breakthroughQuality ?? quality;

/** Raises what a pet is made of by one quality, at most twice, for materials that nothing gives yet. */
export class PetBreakthroughSystem {
  private materials: Partial<Record<PetMaterial, number>> = {};

  constructor(private readonly pets: Pick<PetManager, "getPetById" | "save"> = petManager) {
    this.load();
  }

  getMaterialCount(type: PetMaterial): number {
    return this.materials[type] ?? 0;
  }

  /**
   * A negative amount spends. Nothing is checked here, so whoever spends makes sure first that
   * there is enough.
   */
  addMaterial(type: PetMaterial, amount: number): void {
    this.materials[type] = this.getMaterialCount(type) + amount;
    this.save();
  }

  /** The pet's materials are spent, whether it succeeds or not. */
  breakthrough(petId: string): Breakthrough {
    const pet = this.pets.getPetById(petId);
    if (!pet) return { success: false, error: translate("petReason.notFound") };
    const config: PetConfig | undefined = entryOf(PET_CATALOGUE, pet.configId);
    if (config?.canBreakthrough === false)
      return { success: false, error: translate("petReason.cannotBreakthrough") };
    // Counts successes, since a failed try leaves it alone. It comes before the look at the
    // quality, so after two this is the answer whatever the quality is.
    if ((pet.breakthroughCount ?? 0) >= MOST_BREAKTHROUGHS)
      return { success: false, error: translate("petReason.maxBreakthrough") };
    const quality = getEffectiveQuality(pet);
    // A quality without a row in the table, such as heaven, has no next step.
    const step = BREAKTHROUGH_TABLE[quality];
    const newQuality = PET_QUALITY_ORDER[PET_QUALITY_ORDER.indexOf(quality) + 1];
    if (!step || !newQuality) return { success: false, error: translate("petReason.maxQuality") };
    // The first of the pet's functions picks the essence: a common pet whose first is attack needs
    // 1 stone and 5 attack_essence.
    const needs = { breakthrough_stone: step.stones, [`${pet.functions[0]}_essence`]: step.essence };
    const costs = Object.entries(needs) as [PetMaterial, number][];
    // Stones stand first in the list, so they are the ones named when both are lacking.
    const [lacking] = costs.find(([type, amount]) => this.getMaterialCount(type) < amount) ?? [];
    if (lacking) return { success: false, error: `${PET_MATERIAL_NAMES[lacking]}不足` };

    // Thrown after the refusals, so a refused try uses up neither a throw nor materials.
    const isSuccess = chance(step.successRate);
    saveSystem.together(() => {
      for (const [type, amount] of costs) this.addMaterial(type, -amount);
      // Leaves after the payment: from profound, 3 stones and 20 essence are gone, while the pet
      // is unchanged and needs no saving.
      if (!isSuccess) return;
      pet.breakthroughCount = (pet.breakthroughCount ?? 0) + 1;
      pet.breakthroughQuality = newQuality;
      this.pets.save();
    });
    log.info(`${pet.name} 突破${isSuccess ? `成功: ${quality} → ${newQuality}` : "失敗"}`);
    return isSuccess ? { success: true, newQuality } : { success: false, error: "突破失敗，材料已消耗" };
  }

  private save(): void {
    tryWrite(STORAGE_KEY, JSON.stringify({ materials: this.materials }));
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  load(): void {
    const stored = readRecord(STORAGE_KEY, PetBreakthroughSaveRecord, (error) => log.warn("載入失敗", error));
    // Without a usable record there are no entries, and each material counts as 0.
    this.materials = stored?.materials ?? {};
  }

  reset(): void {
    // Store and memory are cleared together; counts left in memory would be written back by the
    // next change.
    storage.removeItem(STORAGE_KEY);
    this.materials = {};
  }
}

const petBreakthroughSystem = new PetBreakthroughSystem();
keepRecord({
  service: "PetBreakthroughSystem",
  key: STORAGE_KEY,
  read: () => petBreakthroughSystem.load(),
  forget: () => petBreakthroughSystem.reset(),
});
