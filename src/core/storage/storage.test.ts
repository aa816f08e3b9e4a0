/*
 * Tests how the storage keeps records whole when reads fail, the store is full or loses writes, or
 * two pages are open. Most tests put two `GameStorage` objects over one device: each stands for a
 * page with its own memory, and they meet only through the texts on the device. The first test
 * uses the shared `storage` instead, so each test ends by giving that a new store, which also
 * clears what it knew.
 */
import { afterEach, expect, it } from "vitest";
import { watchedDevice } from "../../../test/driver/watched-device";
import { GameLogger } from "../logger";
import { GameStorage, type KeyValueStore, memoryStore, setStore, storage, tryWrite } from "./storage";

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
  // The device answers again, yet the key stays barred because its read failed, the second attempt
  // included. The new text only waits in memory; other keys, like the hat, are written.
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
      // The older page tries to write right after each read of the newer one. Had the newer page
      // read before it put its name on the device, "less" would land there while it went on with
      // the old text.
      older.tryWrite("bag", "less");
      return text;
    },
  });
  expect(newer.getItem("bag")).toBe(device.getItem("bag"));
  expect([older.isOurs(), newer.isOurs()]).toEqual([false, true]);
  // Clearing also wipes the name of the page that writes, and a missing name holds nobody back.
  // The newer page must put its name there again, or the older one could restore the bag.
  newer.clear();
  expect([older.tryWrite("bag", "all that I had"), device.getItem("bag")]).toEqual([false, null]);
});

const save = (time: number, { stamina = 45, stones = 0 } = {}) =>
  `{"version":"1.3.0","timestamp":${time},"playerData":{"lingshi":${stones},"stamina":${stamina},"lastStaminaRecover":${time}},"checksum":"${time}"}`;

// The flag tells whether the older page gets the storage back. In a save, stamina rising from 45
// to 46 is only time passing, but a fall to 40 is news; in the ads record, which is no save, 1 to
// 2 is news.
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
  // Refused, since the newer page has taken over, but kept waiting: the commit below writes it
  // along with the slot. That is news to the newer page, which can't take the storage back then.
  expect(older.tryWrite("bag", "found meanwhile")).toBe(false);
  act(newer);
  expect(older.takeBack()).toBe(isGivenBack);
  expect([older.isOurs(), newer.isOurs()]).toEqual([isGivenBack, !isGivenBack]);
  if (!isGivenBack) return;
  older.commit("slot", save(3));
  expect([device.getItem("bag"), newer.takeBack()]).toEqual(["found meanwhile", false]);
});

/** A store with room for so many letters more. */
function fullStore(entries: readonly (readonly [string, string])[], room = 0): KeyValueStore {
  const store = memoryStore(entries);
  return {
    ...store,
    setItem(key, text) {
      const before = store.getItem(key);
      // A new key costs its own letters as well: "hat" with "new" takes 6. Replacing a text costs
      // only the difference, which may be negative and make room.
      const growth = text.length - (before === null ? -key.length : before.length);
      if (growth > room) throw new Error("Full");
      room -= growth;
      store.setItem(key, text);
    },
    removeItem(key) {
      const before = store.getItem(key);
      if (before !== null) room += key.length + before.length;
      store.removeItem(key);
    },
  };
}

it("has one page write into a full store, too, and lets an account end there", () => {
  GameLogger.setLevel(0);
  const device = fullStore([
    ["zovavid_open_page", "4242424242-17171717"],
    ["bag", "10 stones"],
  ]);
  const older = new GameStorage(device);
  older.getItem("bag");
  const newer = new GameStorage(device);
  newer.getItem("bag");
  expect([older.isOurs(), newer.isOurs()]).toEqual([false, true]);
  // Replacing the 19 signs of the old page name with 8 leaves room for 11, too little for the news
  // with its key. The removal must go through without it, and the name alone holds the older page
  // back.
  newer.removeItem("bag");
  expect([device.getItem("bag"), older.tryWrite("bag", "10 stones")]).toEqual([null, false]);
});

it("lets a page go on where the store takes nothing, and where it was emptied", () => {
  GameLogger.setLevel(0);
  const device = memoryStore([
    ["zovavid_open_page", "another"],
    ["bag", "10 stones"],
  ]);
  const refuse = () => {
    throw new Error("Nothing is taken");
  };
  const helpless = new GameStorage({ ...device, setItem: refuse, removeItem: refuse });
  // The device still names another page, and this one can't change that. Taking back fails only on
  // news, not on the name; otherwise the page would reload again and again.
  expect([helpless.getItem("bag"), helpless.takeBack()]).toEqual(["10 stones", true]);

  const page = new GameStorage(device);
  page.setItem("bag", "11 stones");
  device.clear();
  expect(page.takeBack()).toBe(true);
  // The commit compares all that the page knows with the device, finds the bag gone and writes it
  // together with the slot.
  page.commit("slot", save(1));
  expect(device.getItem("bag")).toBe("11 stones");
});

it("lets a lone page go on when the store loses its last writes, however many, and brings them back", () => {
  GameLogger.setLevel(0);
  const start = { slot: save(1), bag: "10 stones", blessing: "1" };
  const play = () => {
    const { device, moments } = watchedDevice(start);
    const page = new GameStorage(device);
    for (const key of Object.keys(start)) page.getItem(key);
    page.removeItem("blessing");
    page.hold(() => {
      page.setItem("bag", "5 stones");
      page.setItem("hat", "new");
    });
    page.commit("slot", save(2));
    return { device, page, moments: [...moments] };
  };
  for (const index of play().moments.keys()) {
    // Each moment needs a fresh play, as the page's memory changes with the commit below. The
    // moment must come from that same play: page marks are random, and one from another play would
    // pass for another page's news.
    const { device, page, moments } = play();
    for (const key of Object.keys(Object.assign({}, ...moments))) device.removeItem(key);
    for (const [key, text] of Object.entries(moments[index]!)) device.setItem(key, text);
    expect(page.takeBack()).toBe(true);
    page.commit("slot", save(3));
    const next = new GameStorage(device);
    const kept = ["slot", "bag", "blessing", "hat"].map((key) => next.getItem(key));
    expect(kept).toEqual([save(3), "5 stones", null, "new"]);
  }
});

it("writes over nothing that another page has told just before this one took the storage back", () => {
  GameLogger.setLevel(0);
  const device = memoryStore([["bag", "10 stones"]]);
  const left = new GameStorage(device);
  left.getItem("bag");
  const turnedTo = new GameStorage(device);
  turnedTo.getItem("bag");
  left.takeBack();
  // Each page hears of the other's writing a little later.
  const owner = device.getItem("zovavid_open_page")!;
  turnedTo.takeBack();
  const taken = device.getItem("zovavid_open_page")!;
  // Puts the former owner's name back for one write, as if that page hadn't yet heard that it lost
  // the storage.
  device.setItem("zovavid_open_page", owner);
  left.setItem("bag", "20 stones");
  device.setItem("zovavid_open_page", taken);
  // The name is right again, so only the news refuses this write.
  expect([turnedTo.tryWrite("bag", "10 stones"), turnedTo.takeBack()]).toEqual([false, false]);
  expect(device.getItem("bag")).toBe("20 stones");
});
