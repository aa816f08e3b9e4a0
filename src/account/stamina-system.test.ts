/*
 * Checks how stamina comes back with time, is spent on battles and is refilled by ads, currency or
 * a new level. The tests replace the wall clock, so time moves only when one changes it, and a
 * timer fires only when one calls tick(). Each makeStamina builds a whole new game around a given
 * stamina and a given absence; what lasts between two of them lies in the storage.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { EventBus } from "../core/bus/event-bus";
import { GameManager } from "../core/state/game-manager";
import { memoryStore, setStore } from "../core/storage/storage";
import { setWallClock, type WallClock } from "../core/time";
import { AdSystem } from "../platform/ads/ad-system";
import { StaminaSystem } from "./stamina-system";

const MINUTE = 60_000;
let time = 0;
/**
 * The callback registered last with the clock, so it belongs to the system built last.
 */
let tick: () => void;

beforeEach(() => {
  time = Date.UTC(2026, 0, 5, 12);
  const clock: WallClock = {
    now: () => time,
    after: () => () => {},
    every: (_interval, callback) => {
      tick = callback;
      return () => {};
    },
  };
  // Has to be in place before a system is built, or tick would not be set.
  setWallClock(clock);
});
afterEach(() => setWallClock());

function makeStamina(
  stamina: number,
  minutesAgo = 0,
  config?: ConstructorParameters<typeof StaminaSystem>[3],
) {
  const bus = new EventBus();
  const manager = new GameManager(bus);
  // Written before loadFromGameManager, which takes the points and the time of the last recovery
  // from here.
  manager.updatePlayerData({ stamina, lastStaminaRecover: time - minutesAgo * MINUTE });
  const ads = new AdSystem(bus);
  const system = new StaminaSystem(manager, bus, ads, config);
  system.loadFromGameManager();
  return { ads, bus, manager, system };
}

// A point takes 6 minutes: 25 minutes give 4, 600 would give 100 but stop at the full 50. What
// lies above full neither grows nor shrinks.
test.each([
  { stamina: 40, minutes: 25, after: 44 },
  { stamina: 0, minutes: 600, after: 50 },
  { stamina: 60, minutes: 600, after: 60 },
])("$stamina points and $minutes minutes away make $after", ({ stamina, minutes, after }) => {
  expect(makeStamina(stamina, minutes).system.getCurrent()).toBe(after);
});

test.each<[string, (bus: EventBus) => unknown]>([
  ["at the next tick", () => tick()],
  ["as the player returns", (bus) => bus.emit("game:resume")],
])("a phone that slept for two hours gives all of them %s", (_, wake) => {
  const { system, manager, bus } = makeStamina(30);
  time += 120 * MINUTE;
  wake(bus);
  expect([system.getCurrent(), manager.playerData.stamina]).toEqual([50, 50]);
  system.destroy();
  expect(bus.listenerCount()).toBe(0);
});

test("a clock set back by a day in the middle of the game doesn't hold the next point back", () => {
  const { system } = makeStamina(30);
  time -= 24 * 60 * MINUTE;
  tick();
  // The wait starts over from the new time: one whole interval, not a day and more.
  expect(system.getTimeUntilNextRegen()).toBe(6 * MINUTE);
  time += 6 * MINUTE;
  tick();
  expect(system.getCurrent()).toBe(31);
});

test("a battle costs 5, and 4 aren't enough", () => {
  const { system, bus } = makeStamina(9);
  const told: unknown[] = [];
  bus.on("stamina:empty", (stamina) => told.push(stamina));
  expect(system.consumeForBattle()).toBe(true);
  expect(system.consumeForBattle()).toBe(false);
  expect(system.getCurrent()).toBe(4);
  expect(told).toEqual([{ current: 4, required: 5 }]);
});

test("an ad refills up to full, five times a day however often the game restarts", async () => {
  // One store for the whole test, so the day's count outlives the systems that are built anew in
  // the loop.
  setStore(memoryStore());
  for (let day = 0; day < 2; day++) {
    for (let i = 0; i < 5; i++) {
      // An ad gives 15 points up to the full 50: 45, 40 and 35 all end at 50, 30 ends at 45 and 25
      // at 40.
      const { system, ads } = makeStamina(45 - 5 * i);
      expect(system.getAdRecoveryRemaining()).toBe(5 - i);
      expect(await ads.showAd("stamina_recovery")).toMatchObject({ success: true });
      expect([system.recoverWithAd(), system.getCurrent()]).toEqual([true, Math.min(60 - 5 * i, 50)]);
    }
    const { system, ads } = makeStamina(50);
    expect(await ads.showAd("stamina_recovery")).toMatchObject({ success: false });
    expect([system.getAdRecoveryRemaining(), system.recoverWithAd()]).toEqual([0, false]);
    // On the next day the second round finds all five ads again.
    time += 24 * 60 * MINUTE;
  }
});

test("a whole refill tells its price, and takes none for nothing", () => {
  const { system, bus } = makeStamina(12);
  const told: string[] = [];
  bus.on("stamina:changed", ({ current }) => told.push(`${current}`));
  bus.on("stamina:full", () => told.push("full"));
  expect([system.recoverWithYuanbao(), system.recoverWithYuanbao()]).toEqual([
    { success: true, cost: 50 },
    { success: false, cost: 0 },
  ]);
  // Setting the state tells nobody: no "3" turns up in the list below.
  system.setState({ current: 3 });
  system.refillOnLevelUp();
  expect(told).toEqual(["50", "full", "50", "full"]);
});

test("whoever holds the game can spend stamina, as far as there is enough", () => {
  const { system, manager } = makeStamina(12);
  // makeStamina gives the manager to the system; this gives the system to the manager.
  manager.register({ stamina: system });
  expect([8, 8, 4].map((amount) => manager.consumeStamina(amount))).toEqual([true, false, false]);
  expect(system.getCurrent()).toBe(4);
});

test("how far it reaches, and how long until it's full", () => {
  // 48 points pay for 9 battles of 5. Two points are missing, 12 minutes in all, of which 2 have
  // passed.
  const { system } = makeStamina(48, 2);
  expect([system.getRemainingBattles(), system.getTimeUntilFull()]).toEqual([9, 10 * MINUTE]);
  system.setState({ current: 60 });
  expect(system.getTimeUntilFull()).toBe(0);
  // Two intervals of 6 minutes bring 2 * 4 = 8 points; the 12 still missing need three more, 18
  // minutes.
  const quick = makeStamina(0, 12, { maxStamina: 20, regenAmount: 4 }).system;
  expect([quick.getCurrent(), quick.getTimeUntilFull()]).toEqual([8, 18 * MINUTE]);
});
