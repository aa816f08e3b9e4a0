/*
 * Runs the hatchery against a fake clock, a store in memory and ads that end when the test says
 * so. `start` builds a new hatchery over the same store, which is how a test closes and reopens
 * the game; the test then moves `time` and calls `tick` to let the hatchery notice. The last tests
 * check the egg rolls themselves, with fixed or seeded dice.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { EventBus } from "../core/bus/event-bus";
import { seededDice, setRandom } from "../core/random";
import { memoryStore, setStore } from "../core/storage/storage";
import { setWallClock } from "../core/time";
import { InventorySystem } from "../items/inventory-system";
import type { AdShowResult, AdType } from "../platform/ads/ad-platform";
import { EGG_QUALITIES, type EggQuality, hatch, rollPetQuality } from "./egg-rolls";
import { getPetConfig } from "./pet-growth";
import { PetHatchSystem } from "./pet-hatch-system";
import { PetManager } from "./pet-manager";
import { PET_QUALITY_ORDER } from "./pet-types";

const MINUTE = 60_000;
/**
 * Not reset between tests: each goes on from where the last one left it, so only differences
 * count.
 */
let time = Date.UTC(2026, 0, 5, 12);
/**
 * The callback registered last, so after a second `start` it drives the new hatchery and not the
 * old one.
 */
let tick: () => void;
let isTicking: boolean;
let bus: EventBus;
let bag: InventorySystem;
/**
 * Set when an ad is asked for, so it may be called only after `speedUpHatching`.
 */
let finishAd: (ad: AdShowResult) => void;

beforeEach(() => {
  setRandom(seededDice(3));
  // Emptied before each test but kept between two starts within one.
  setStore(memoryStore());
  setWallClock({
    now: () => time,
    after: () => () => {},
    every: (_interval, callback) => {
      tick = callback;
      isTicking = true;
      return () => {
        isTicking = false;
      };
    },
  });
});
afterEach(() => {
  setWallClock();
  setRandom();
});

const ads = {
  watchFor: (_: AdType, grant: (ad: AdShowResult) => void) =>
    new Promise<AdShowResult>((resolve) => {
      // The reward is granted before the promise resolves, so code that awaits the ad sees its
      // effect already. A failed ad grants nothing.
      finishAd = (ad) => {
        if (ad.success) grant(ad);
        resolve(ad);
      };
    }),
};
const AD = { success: true, adType: "hatch_speed", status: "completed" } as const;

const refused = (error: string) => ({ success: false, error });

/** The app started anew, with what the device holds. */
function start(): PetHatchSystem {
  // Bus and bag are new each time; only the store carries anything over.
  bus = new EventBus();
  bag = new InventorySystem(bus);
  return new PetHatchSystem(bus, bag, ads);
}

test("an egg hatches while the game is closed", () => {
  const before = start();
  expect(before.startHatching(before.addEgg("ancient", "chest_gold").id)).toEqual({ success: true });
  expect(before.getHatchProgress(0)).toBe(0);

  time += 45 * MINUTE;
  const after = start();
  tick();
  const [pet] = after.getPets();
  expect(["flame_spirit", "parasitic_worm", "blood_jade_spider"]).toContain(pet?.configId);
  expect([after.getEggs(), after.getHatchingSlots()]).toEqual([[], [null]]);
});

test("an egg waits half an hour at most, whatever happens to the clock", () => {
  const hatchery = start();
  hatchery.startHatching(hatchery.addEgg("common", "chest_gold").id);
  // The clock jumps ten hours back, and the tick lets the hatchery see it. Half an hour from there
  // has to be enough, although the egg's first start time still lies far ahead.
  time -= 600 * MINUTE;
  tick();
  time += 30 * MINUTE;
  const later = start();
  tick();
  expect(later.getPets()).toHaveLength(1);
});

test("an ad warms the egg that it was watched for, and no other", async () => {
  const hatchery = start();
  const [first, second] = [hatchery.addEgg("common", "chest_gold"), hatchery.addEgg("rare", "chest_gold")];
  hatchery.startHatching(first.id);
  // Deliberately not awaited: the ad is still running while the first egg hatches and the second
  // takes its slot. Its reward must then leave the second egg at 0, though the call itself
  // succeeds.
  const isWarmed = hatchery.speedUpHatching(0);
  time += 30 * MINUTE;
  tick();
  hatchery.startHatching(second.id);
  finishAd(AD);
  expect(await isWarmed).toEqual({ success: true });
  expect(hatchery.getHatchProgress(0)).toBe(0);

  const isRefused = hatchery.speedUpHatching(0);
  finishAd({ ...AD, success: false, status: "failed", error: "今日次數已用完" });
  expect([await isRefused, hatchery.getPets().length]).toEqual([refused("今日次數已用完"), 1]);

  // Now the ad is meant for the second egg, and a single one brings it to hatch; the slot is empty
  // for the next call.
  const isHatched = hatchery.speedUpHatching(0);
  finishAd(AD);
  expect([await isHatched, hatchery.getPets().length]).toEqual([{ success: true }, 2]);
  expect(await hatchery.speedUpHatching(0)).toEqual(refused("該槽位沒有孵化中的蛋"));
});

test("an incubator is unlocked for its price, and holds one egg", () => {
  const hatchery = start();
  const eggs = [0, 1, 2].map(() => hatchery.addEgg("common", "shop_purchase").id) as [string, string, string];
  bag.addSpiritStones(9999);
  // One stone short: the refusal names the price and takes nothing.
  expect([hatchery.unlockSlot(), bag.spiritStones]).toEqual([{ ...refused("靈石不足"), cost: 10_000 }, 9999]);
  bag.addSpiritStones(1);
  expect([hatchery.unlockSlot(), bag.spiritStones]).toEqual([{ success: true, cost: 10_000 }, 0]);
  // The calls run in this order and build on each other. The first egg takes slot 1, slot 2 isn't
  // unlocked yet, and a call without a slot finds slot 0. After that both are full, yet the last
  // call reports a missing egg, because the first has already left the stock.
  expect([
    hatchery.startHatching(eggs[0], 1),
    hatchery.startHatching(eggs[1], 1),
    hatchery.startHatching(eggs[1], 2),
    hatchery.startHatching(eggs[1]),
    hatchery.startHatching(eggs[2]),
    hatchery.startHatching(eggs[0]),
  ]).toEqual([
    { success: true },
    refused("該槽位已有正在孵化的蛋"),
    refused("沒有可用的孵化器槽位"),
    { success: true },
    refused("沒有可用的孵化器槽位"),
    refused("找不到指定的蛋"),
  ]);

  bag.addSpiritStones(80_000);
  for (const _ of [3, 4]) hatchery.unlockSlot();
  // At the limit the cost is 0, as there is nothing left to buy.
  expect(hatchery.unlockSlot()).toEqual({ ...refused("已達最大槽位數"), cost: 0 });
  expect(start().getHatchingSlots()).toHaveLength(4);
});

test("an egg can be opened before its time, and none hatches once the hatchery is closed", () => {
  const hatchery = start();
  const hatched = vi.fn();
  bus.on("hatch:complete", hatched);
  hatchery.startHatching(hatchery.addEgg("legendary", "chest_gold").id);
  const result = hatchery.completeHatching(0);
  const [pet] = hatchery.getPets();
  expect(result).toEqual({
    success: true,
    petId: pet?.id,
    petName: pet?.name,
    petQuality: pet?.quality,
    functions: pet?.functions,
  });
  // Exactly one event, carrying the same result that the caller got.
  expect(hatched.mock.calls).toEqual([[{ slotIndex: 0, result, pet }]]);
  expect(hatchery.completeHatching(0)).toEqual(refused("該槽位沒有孵化中的蛋"));
  expect(EGG_QUALITIES.map((egg) => hatchery.getSpeedUpCost(egg))).toEqual([20, 50, 100, 200, 500]);
  hatchery.destroy();
  expect(isTicking).toBe(false);
});

test("a pet whose id is damaged stays one pet at every start", () => {
  setStore(memoryStore([["petHatchSystem", '{"pets":[{"id":7,"configId":"fog_fox"}]}']]));
  const bus = new EventBus();
  // Arguments are evaluated from left to right, so `bag` is the one that `start` has just made.
  // The second call reads what the first left in the store.
  const pets = () => new PetManager(bus, start(), bag).getAllPets();
  expect([pets().length, pets().length]).toEqual([1, 1]);
});

test("a damaged record costs the player no egg", () => {
  const egg = { id: "warm", quality: "divine", startTime: 1e99 };
  // The number 7 is no egg and is dropped, and an unknown quality becomes "common". The egg in the
  // second slot keeps its place although the count of slots is unreadable.
  const record = { eggs: [{ id: "cold" }, 7], hatchingSlots: [null, egg], unlockedSlots: "two", pets: 3 };
  setStore(memoryStore([["petHatchSystem", JSON.stringify(record)]]));
  expect(start().getHatchingSlots()).toMatchObject([null, { id: "warm", quality: "common", slotIndex: 1 }]);

  // With only one slot unlocked, the egg from the second goes back to the stock.
  setStore(memoryStore([["petHatchSystem", JSON.stringify({ ...record, unlockedSlots: 1 })]]));
  expect(
    start()
      .getEggs()
      .map(({ id }) => id),
  ).toEqual(["cold", "warm"]);
});

test.each([
  ["common", [400, 300, 180, 100, 20]],
  ["ancient", [100, 300, 330, 200, 70]],
] as const)("of a thousand %s eggs", (egg, pets) => {
  let roll = 0;
  // A thousand evenly spaced rolls from 0.0005 to 0.9995, one per egg, so the counts are exact: a
  // chance of 40% takes the rolls up to 0.3995, which are 400. The half step keeps them off the
  // borders.
  setRandom(() => (roll++ + 0.5) / 1000);
  const rolls = Array.from({ length: 1000 }, () => rollPetQuality(egg));
  expect(PET_QUALITY_ORDER.map((one) => rolls.filter((quality) => quality === one).length)).toEqual(pets);
});

test("every egg brings forth a kind that the catalogue knows, and none has become too rare to come", () => {
  // 600 eggs of each quality, from seeded dice, so every run gives the same pets.
  const pets = Array.from({ length: 3000 }, (_, i) => hatch(EGG_QUALITIES[i % 5] as EggQuality, false));
  expect(pets.filter((pet) => !getPetConfig(pet) || !pet.configId)).toEqual([]);
  // A lower bound, not the number of kinds: the catalogue has 34.
  expect(new Set(pets.map(({ configId }) => configId)).size).toBeGreaterThanOrEqual(18);
});
