import * as v from "valibot";
import { type EventBus, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate, type UiKey } from "../core/locale";
import { GameLogger } from "../core/logger";
import { newId } from "../core/new-id";
import { saveSystem } from "../core/save/save-system";
import { keepRecord } from "../core/storage/kept-records";
import { readRecord } from "../core/storage/read-record";
import { storage, tryWrite } from "../core/storage/storage";
import { between, storedField, storedList, wholeBetween } from "../core/storage/stored-values";
import { every, now } from "../core/time";
import { type InventorySystem, inventorySystem } from "../items/inventory-system";
import { type AdSystem, adSystem } from "../platform/ads/ad-system";
import { analytics } from "../platform/analytics";
import { EGG_QUALITIES, type EggQuality, hatch } from "./egg-rolls";
import { storedPets } from "./pet-record";
import type { PetData, PetFunctions, PetQuality } from "./pet-types";

export type { EggQuality } from "./egg-rolls";

const log = GameLogger.create("PetHatchSystem");
const STORAGE_KEY = "petHatchSystem";

const HALF_HOUR = 30 * 60_000;
const AD_SPEED_UP = HALF_HOUR;
const HATCH_CONFIG = {
  HATCH_DURATION: {
    common: HALF_HOUR,
    advanced: HALF_HOUR,
    rare: HALF_HOUR,
    legendary: HALF_HOUR,
    ancient: HALF_HOUR,
  } satisfies Record<EggQuality, number>,
  /** What it's worth not to wait for an egg. */
  SPEED_UP_COST: {
    common: 20,
    advanced: 50,
    rare: 100,
    legendary: 200,
    ancient: 500,
  } satisfies Record<EggQuality, number>,
  /** Spirit stones for each incubator; the first one is everybody's. */
  SLOT_UNLOCK_COST: [0, 10_000, 30_000, 50_000],
  MAX_SLOTS: 4,
} as const;

export interface EggRecord {
  readonly id: string;
  readonly quality: EggQuality;
  readonly obtainedAt: number;
  /** Where it came from: "chest_gold". */
  readonly source: string;
}

/** An egg in an incubator. */
export interface HatchingSlot extends EggRecord {
  readonly slotIndex: number;
  /** When it began to be warm; an ad moves it back. */
  startTime: number;
  readonly duration: number;
}

/** Why something didn't happen, for the player to read. */
type Refusal = { readonly success: false; readonly error: string };
type Outcome = { readonly success: true } | Refusal;

/** What came out of an egg. */
export type HatchResult =
  | {
      readonly success: true;
      readonly petId: string;
      readonly petName: string;
      readonly petQuality: PetQuality;
      readonly functions: PetFunctions;
    }
  | Refusal;

const refuse = (reason: UiKey): Refusal => ({ success: false, error: translate(reason) });

const HatchEvents = {
  EGG_ADDED: "hatch:eggAdded",
  HATCH_COMPLETE: "hatch:complete",
} as const;

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "hatch:eggAdded": [added: { egg: EggRecord }];
    /** The pet is owned before anybody hears of this. */
    "hatch:complete": [hatched: { slotIndex: number; result: HatchResult; pet: PetData }];
    "pet:hatched": [hatched: { pet: PetData }];
  }
}

const time = between(0, 1e13);
const egg = {
  id: v.fallback(v.string(), () => newId("egg")),
  quality: v.fallback(v.picklist(EGG_QUALITIES), "common"),
  obtainedAt: v.fallback(time, 0),
  source: v.fallback(v.string(), ""),
};
const HatchingEgg = v.object({
  ...egg,
  startTime: v.fallback(time, () => now()),
  duration: v.fallback(between(0, HALF_HOUR), HALF_HOUR),
});
const PetHatchSaveRecord = v.object({
  eggs: storedList(v.object(egg)),
  hatchingSlots: storedField(v.array(v.fallback(v.nullable(HatchingEgg), null))),
  unlockedSlots: storedField(wholeBetween(1, HATCH_CONFIG.MAX_SLOTS)),
  pets: storedPets,
});

/** Eggs, the incubators that warm them, whether the game runs or not, and everything that ever hatched. */
export class PetHatchSystem {
  private eggs: EggRecord[] = [];
  /** One for each incubator that the player has. */
  private slots: (HatchingSlot | null)[] = [null];
  private pets: PetData[] = [];
  private readonly stopTicking: () => void;

  constructor(
    private readonly bus: EventBus,
    private readonly inventory: InventorySystem = inventorySystem,
    private readonly ads: Pick<AdSystem, "watchFor"> = adSystem,
  ) {
    this.reload();
    this.stopTicking = every(1000, () => this.checkHatchingProgress());
  }

  getEggs(): EggRecord[] {
    return [...this.eggs];
  }
  getEggCount(): number {
    return this.eggs.length;
  }
  getHatchingSlots(): (HatchingSlot | null)[] {
    return [...this.slots];
  }
  /** How many incubators the player has. */
  getUnlockedSlots(): number {
    return this.slots.length;
  }
  /** Every pet that ever hatched. */
  getPets(): PetData[] {
    return [...this.pets];
  }

  /** An egg, a taken incubator or a pet, whenever it was. */
  hasAnything(): boolean {
    return this.eggs.length > 0 || this.pets.length > 0 || this.slots.some((slot) => slot !== null);
  }

  /** -1 when all are taken. */
  getFreeSlotIndex(): number {
    return this.slots.indexOf(null);
  }

  /** Spirit stones; none when the player has all incubators. */
  getNextSlotCost(): number | undefined {
    return HATCH_CONFIG.SLOT_UNLOCK_COST[this.getUnlockedSlots()];
  }

  getHatchDuration(egg: EggQuality): number {
    return HATCH_CONFIG.HATCH_DURATION[egg];
  }

  getSpeedUpCost(egg: EggQuality): number {
    return HATCH_CONFIG.SPEED_UP_COST[egg];
  }

  addEgg(quality: EggQuality, source: string): EggRecord {
    const egg: EggRecord = { id: newId("egg"), quality, obtainedAt: now(), source };
    this.eggs.push(egg);
    this.saveState();
    this.bus.emit(HatchEvents.EGG_ADDED, { egg });
    return egg;
  }

  unlockSlot(): Outcome & { readonly cost: number } {
    const cost = this.getNextSlotCost();
    if (cost === undefined) return { ...refuse("hatchReason.allUnlocked"), cost: 0 };
    if (this.inventory.getCurrency("spiritStones") < cost)
      return { ...refuse("hatchReason.notEnoughStones"), cost };
    return saveSystem.together(() => {
      if (!this.inventory.removeCurrency("spiritStones", cost))
        return { ...refuse("hatchReason.stonesRefused"), cost };
      this.slots.push(null);
      this.saveState();
      return { success: true, cost };
    });
  }

  startHatching(eggId: string, slotIndex = this.getFreeSlotIndex()): Outcome {
    const egg = this.eggs.find(({ id }) => id === eggId);
    if (!egg) return refuse("hatchReason.eggGone");
    const place = this.slots[slotIndex];
    if (place === undefined) return refuse("hatchReason.noPlace");
    if (place) return refuse("hatchReason.placeTaken");
    this.eggs = this.eggs.filter((other) => other !== egg);
    const duration = this.getHatchDuration(egg.quality);
    this.slots[slotIndex] = { ...egg, slotIndex, startTime: now(), duration };
    this.saveState();
    return { success: true };
  }

  /** From 0 to 1, which is also left of an egg that has hatched. */
  getHatchProgress(slotIndex: number): number {
    const slot = this.slots[slotIndex];
    return slot ? Math.min((now() - slot.startTime) / slot.duration, 1) : 1;
  }

  /** For an ad. */
  async speedUpHatching(slotIndex: number): Promise<Outcome> {
    const egg = this.slots[slotIndex];
    if (!egg) return refuse("hatchReason.noEgg");
    const ad = await this.ads.watchFor("hatch_speed", ({ sessionId }) =>
      analytics.grantForAd("pet_hatch_speedup", sessionId, () => {
        const slot = this.slots[slotIndex];
        // It may have hatched meanwhile, and another lie in its place.
        if (slot?.id !== egg.id) return;
        slot.startTime -= AD_SPEED_UP;
        this.saveState();
      }),
    );
    if (!ad.success) return ad.error ? { success: false, error: ad.error } : refuse("hatchReason.adFailed");
    this.checkHatchingProgress();
    return { success: true };
  }

  private checkHatchingProgress(): void {
    for (const [slotIndex, slot] of this.slots.entries()) {
      // A device whose clock was set back must not wait for the future to return.
      if (slot && slot.startTime > now()) {
        slot.startTime = now();
        this.saveState();
      }
      if (slot && now() - slot.startTime >= slot.duration) this.completeHatching(slotIndex);
    }
  }

  /** At once, however long it has been warm. */
  completeHatching(slotIndex: number): HatchResult {
    const egg = this.slots[slotIndex];
    if (!egg) return refuse("hatchReason.noEgg");
    const pet = saveSystem.together(() => {
      const hatched = hatch(egg.quality, this.pets.length === 0);
      this.slots[slotIndex] = null;
      this.pets.push(hatched);
      this.saveState();
      this.bus.emit(GameEvents.PET_HATCHED, { pet: hatched });
      return hatched;
    });
    const { id: petId, name: petName, quality: petQuality, functions } = pet;
    const result = { success: true, petId, petName, petQuality, functions } as const;
    this.bus.emit(HatchEvents.HATCH_COMPLETE, { slotIndex, result, pet });
    analytics.petHatch({ petId: pet.configId ?? petId, quality: petQuality });
    return result;
  }

  private saveState(): void {
    const { eggs, slots: hatchingSlots, pets } = this;
    const record = { eggs, hatchingSlots, unlockedSlots: hatchingSlots.length, pets };
    tryWrite(STORAGE_KEY, JSON.stringify(record));
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  reload(): void {
    const stored = readRecord(STORAGE_KEY, PetHatchSaveRecord, (error) => log.warn("載入狀態失敗", error));
    const { eggs = [], hatchingSlots = [], unlockedSlots = hatchingSlots.length, pets = [] } = stored ?? {};
    this.slots = Array.from(
      { length: Math.min(Math.max(unlockedSlots, 1), HATCH_CONFIG.MAX_SLOTS) },
      (_, slotIndex) => {
        const egg = hatchingSlots[slotIndex];
        return egg ? { ...egg, slotIndex } : null;
      },
    );
    // An egg without an incubator waits again.
    const beyond = hatchingSlots.slice(this.slots.length).flatMap((egg) => egg ?? []);
    const left = beyond.map(({ startTime: _start, duration: _duration, ...egg }) => egg);
    this.eggs = [...eggs, ...left];
    this.pets = pets;
  }

  reset(): void {
    storage.removeItem(STORAGE_KEY);
    this.reload();
  }

  /** No egg hatches any more. */
  destroy(): void {
    this.stopTicking();
    this.saveState();
  }
}

export const petHatchSystem = new PetHatchSystem(eventBus);
keepRecord({
  service: "PetHatchSystem",
  key: STORAGE_KEY,
  read: () => petHatchSystem.reload(),
  forget: () => petHatchSystem.reset(),
});
