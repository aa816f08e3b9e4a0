import { afterEach, expect, it } from "vitest";
import { GameLogger } from "../logger";
import { GameStorage, memoryStore, setStore, storage, tryWrite } from "./storage";

afterEach(() => setStore(memoryStore()));

it("takes a text that can't be read for missing, and doesn't write over it", () => {
  GameLogger.setLevel(0);
  const store = memoryStore([["bag", "all that I have"]]);
  let isBroken = true;
  setStore({
    ...store,
    getItem(key) {
      if (isBroken) throw new Error("The disk doesn't answer");
      return store.getItem(key);
    },
  });
  expect(storage.getItem("bag")).toBeNull();
  isBroken = false;
  expect(tryWrite("bag", "nothing")).toBe(false);
  expect(tryWrite("hat", "new")).toBe(true);
  expect(store.getItem("bag")).toBe("all that I have");
});

it("takes the storage over before it reads, so that an older page can't write behind its back", () => {
  const device = memoryStore([["bag", "all that I have"]]);
  const older = new GameStorage(device);
  expect(older.getItem("bag")).toBe("all that I have");
  const newer = new GameStorage({
    ...device,
    getItem(key) {
      const text = device.getItem(key);
      older.tryWrite("bag", "less");
      return text;
    },
  });
  expect(newer.getItem("bag")).toBe(device.getItem("bag"));
  expect([older.isOurs(), newer.isOurs()]).toEqual([false, true]);
  newer.clear();
  expect([older.tryWrite("bag", "all that I had"), device.getItem("bag")]).toEqual([false, null]);
});

const save = (time: number, { stamina = 45, stones = 0 } = {}) =>
  `{"version":"1.3.0","timestamp":${time},"playerData":{"lingshi":${stones},"stamina":${stamina},"lastStaminaRecover":${time}},"checksum":"${time}"}`;

it.each<[string, boolean, (newer: GameStorage) => void]>([
  ["opened", true, () => {}],
  ["saved what it had read", true, (newer) => newer.commit("slot", save(2))],
  ["written the same again", true, (newer) => newer.setItem("ads", '{"stamina":1}')],
  ["seen stamina come back", true, (newer) => newer.commit("slot", save(2, { stamina: 46 }))],
  ["spent stamina", false, (newer) => newer.commit("slot", save(2, { stamina: 40 }))],
  ["earned stones", false, (newer) => newer.commit("slot", save(2, { stones: 5 }))],
  ["counted an ad", false, (newer) => newer.setItem("ads", '{"stamina":2}')],
  ["written something new", false, (newer) => newer.setItem("hat", "new")],
  ["removed something", false, (newer) => newer.removeItem("ads")],
])("gives the storage back after a newer page has only %s: %s", (_, isGivenBack, act) => {
  GameLogger.setLevel(0);
  const device = memoryStore([
    ["slot", save(1)],
    ["ads", '{"stamina":1}'],
  ]);
  const older = new GameStorage(device);
  older.getItem("slot");
  const newer = new GameStorage(device);
  newer.getItem("slot");
  expect(older.tryWrite("bag", "found meanwhile")).toBe(false);
  act(newer);
  expect(older.takeBack()).toBe(isGivenBack);
  expect([older.isOurs(), newer.isOurs()]).toEqual([isGivenBack, !isGivenBack]);
  if (!isGivenBack) return;
  older.commit("slot", save(3));
  expect([device.getItem("bag"), newer.takeBack()]).toEqual(["found meanwhile", false]);
});
