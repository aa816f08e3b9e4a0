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
