/*
 * Plays the save system against stores in memory that outlive one page of the game. A reload is a
 * second page opened over the same store, so whatever it shows must have passed through stored
 * text. Most scenarios start with `init` and then `load`, because saves are refused until a first
 * load has ended. The harder ones wrap the store so that it runs full or throws at chosen
 * accesses, then open a fresh page over what is left and check that the player's record and the
 * services' records still agree.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { EventBus } from "../bus/event-bus";
import { translate } from "../locale";
import { GameLogger } from "../logger";
import { GameManager } from "../state/game-manager";
import { GameState } from "../state/game-state";
import { KeptRecords } from "../storage/kept-records";
import { GameStorage, type KeyValueStore, memoryStore } from "../storage/storage";
import { compareVersions } from "./migrate-save";
import { calculateChecksum, parseRecord, type SaveRecord, writeRecord } from "./save-record";
import { SaveSystem } from "./save-system";

/**
 * The key that `getSlotKey(0)` builds; slot 0 is the current one on a fresh page.
 */
const SLOT = "zovavid_save_slot0";

/** One page of the game over a store that outlives it. */
function openPage(store: KeyValueStore) {
  const bus = new EventBus();
  // One instance goes to both the manager and the save system: the save system registers its
  // `forget` here, and the tests add services whose `read` it should call.
  const records = new KeptRecords();
  const manager = new GameManager(bus, records);
  const state = new GameState(bus);
  const storage = new GameStorage(store);
  const saves = new SaveSystem(bus, manager, state, storage, records);
  return { storage, bus, records, manager, state, saves };
}

/**
 * The order matters: `init` moves a bare old save into slot 0 and mends damaged records, which
 * `load` then builds on. On an empty store `load` returns false but still opens writing, so a new
 * player can save afterwards.
 */
function startPage(store: KeyValueStore) {
  const page = openPage(store);
  page.saves.init();
  page.saves.load();
  return page;
}

/** A store with room for so many more characters. */
function fullStore(entries: Record<string, string>, room: number): KeyValueStore {
  const inner = memoryStore(Object.entries(entries));
  // Counts the texts alone, not the keys. The sizes are kept beside the inner store so that a
  // write can be refused before it touches anything.
  const sizes = new Map(Object.entries(entries).map(([key, text]) => [key, text.length]));
  const used = () => [...sizes.values()].reduce((sum, size) => sum + size, 0);
  const capacity = used() + room;
  return {
    ...inner,
    setItem(key, text) {
      // The old text of the same key is taken off first, as it would be replaced: with 10
      // characters of room, a text of 300 may grow to 310 but not to 311. Throwing before
      // `sizes.set` leaves the old entry and its size as they were.
      if (used() - (sizes.get(key) ?? 0) + text.length > capacity) throw new Error("QuotaExceededError");
      sizes.set(key, text.length);
      inner.setItem(key, text);
    },
    removeItem(key) {
      sizes.delete(key);
      inner.removeItem(key);
    },
  };
}

/**
 * Asks the store itself rather than `GameStorage`, which may hold texts that the device doesn't
 * have yet. A missing key gives null.
 */
const entriesOf = (store: KeyValueStore, keys: string[]) => keys.map((key) => store.getItem(key));

let store: KeyValueStore;
beforeEach(() => {
  GameLogger.setLevel(0);
  store = memoryStore();
});

describe("saving and loading", () => {
  it("gives back what was earned after a reload", () => {
    const first = startPage(store);
    first.manager.updatePlayerData({ gongde: 70, unlockedSkills: ["fireball"] });
    first.state.startBattle("fanren");
    first.state.updateBattleTime(1234.5678);
    first.state.endBattle(true);
    expect(first.saves.save()).toBe(true);

    const second = startPage(store);
    expect(second.manager.playerData).toMatchObject({ gongde: 70, unlockedSkills: ["fireball"] });
    expect(second.state.progressState).toMatchObject({ highestRealm: "lianqi", totalPlayTime: 1234.5678 });
  });

  it("writes nothing before the first load has ended", () => {
    startPage(store).saves.save();
    const saved = store.getItem(SLOT);
    // Not loaded on purpose: `writing` is still "not yet", so `save` returns false before it
    // reaches the slot.
    const early = openPage(store);
    expect(early.saves.save()).toBe(false);
    expect(store.getItem(SLOT)).toBe(saved);
  });

  // Two ways to fail: the edit leaves valid JSON whose checksum no longer matches, as `totalKills`
  // is part of it, while the cut text makes `JSON.parse` throw. Both must end as a load that
  // returns false.
  it.each([
    ["an edited one", (text: string) => text.replace('"totalKills":0', '"totalKills":9999')],
    ["one cut short", (text: string) => text.slice(0, 100)],
  ])("doesn't load %s, and keeps its text when the slot is written again", (_, damage) => {
    startPage(store).saves.save();
    const damaged = damage(store.getItem(SLOT) ?? "");
    store.setItem(SLOT, damaged);

    const written = vi.spyOn(store, "setItem");
    // Opened without loading, so that the listener is in place before the one `load` that it
    // should hear.
    const { bus, saves, state } = openPage(store);
    const heard = vi.fn();
    bus.on("load:complete", heard);
    expect(saves.load()).toBe(false);
    expect(heard).toHaveBeenCalledWith(false, 0);
    expect(state.progressState.totalKills).toBe(0);
    expect(saves.getSlotInfo(0)).toMatchObject({ exists: false, level: 0 });

    // A failed load opens writing too. Before the slot is written over, `setAside` copies the
    // damaged text to a key of its own, which is the write looked for below.
    expect(saves.save()).toBe(true);
    const aside = written.mock.calls.find(([, text]) => text === damaged);
    expect(aside?.[0]).toMatch(/^zovavid_save_slot0_./);
    expect(openPage(store).saves.load()).toBe(true);
  });

  it("sets a sound save aside when it can't come into force, or when a later version wrote it", () => {
    const first = startPage(store);
    first.manager.updatePlayerData({ gongde: 70 });
    first.saves.save();
    const earned = store.getItem(SLOT);
    const page = openPage(store);
    const importProgress = vi.spyOn(page.state, "importProgress").mockImplementationOnce(() => {
      throw new Error("a service failed");
    });
    expect(page.saves.load()).toBe(false);
    importProgress.mockRestore();
    const written = vi.spyOn(store, "setItem");
    // The text in the slot is sound and of our own version, so its looks alone wouldn't save it.
    // It's kept because the failed load put the slot into `notLoaded`.
    page.saves.save();
    expect(written.mock.calls.map(([, text]) => text)).toContain(earned);

    const later = writeRecord({
      version: "2.0.0",
      timestamp: 1,
      playerData: { gongde: 9 },
      progressState: {},
    });
    store.setItem(SLOT, later);
    // Putting the later save into the slot went through the spied `setItem` as well; without
    // clearing, that call would be counted as a copy set aside.
    written.mockClear();
    const { saves, manager } = startPage(store);
    expect(manager.playerData.gongde).toBe(9);
    saves.save();
    // The first save sets the later version's text aside. At the second, the slot holds what this
    // page wrote last, so nothing more is copied and the count stays at one.
    saves.save();
    expect(written.mock.calls.filter(([, text]) => text === later)).toHaveLength(1);
  });

  it("gives a service whose record is damaged the copy of the last save, and keeps the damaged text", () => {
    const bag = '{"spiritStones":500}';
    store.setItem("zovavid_inventory", bag);
    startPage(store).saves.save();
    // The closing brace and a digit are missing, so the text is no JSON any more, while the slot
    // still holds the whole one in its `externalSystems`.
    store.setItem("zovavid_inventory", '{"spiritStones":50');
    const { saves, records } = openPage(store);
    const reload = vi.fn();
    // Added before `init`, which has the services read again once it has mended something; one
    // added later would keep what it knew.
    records.add({ service: "InventorySystem", read: reload });
    const written = vi.spyOn(store, "setItem");
    saves.init();
    expect(store.getItem("zovavid_inventory")).toBe(bag);
    expect(reload).toHaveBeenCalledOnce();
    const texts = written.mock.calls.flatMap(([key, text]) => (key.includes("inventory") ? text : []));
    // The order is the point: the damaged text must have its own key before the good copy is
    // written over it.
    expect(texts).toEqual(['{"spiritStones":50', bag]);
  });

  it("gives a device that was cleared while playing everything back", () => {
    store.setItem("zovavid_inventory", "all that I have");
    const { saves, manager, storage } = startPage(store);
    // Read while the store still has it. After `clear` the device can't tell this text any more,
    // so what the save brings back must come from what the page already knew.
    storage.getItem("zovavid_inventory");
    manager.updatePlayerData({ gongde: 70 });
    store.clear();
    expect(saves.save()).toBe(true);
    const again = startPage(store);
    expect([again.storage.getItem("zovavid_inventory"), again.manager.playerData.gongde]).toEqual([
      "all that I have",
      70,
    ]);
  });

  it("takes a record that the device can't tell from the last save, or else from the device once it answers", () => {
    const key = "zovavid_inventory";
    // Breaks nothing but the reading of this one key; writes and other keys still work.
    let isBroken = false;
    const device: KeyValueStore = {
      ...store,
      getItem(asked) {
        if (isBroken && asked === key) throw new Error("The disk doesn't answer");
        return store.getItem(asked);
      },
    };
    store.setItem(key, "500");
    isBroken = true;
    const first = startPage(device);
    // Written while the record's real content is unknown. The save must fail here, or "5" would
    // replace the 500 that the device can't tell at the moment.
    first.storage.tryWrite(key, "5");
    expect(first.saves.save()).toBe(false);
    isBroken = false;
    const read = vi.fn(() => first.storage.getItem(key));
    first.records.add({ service: "InventorySystem", read });
    // `save` first asks again for what couldn't be read. Now the device answers, the services read
    // anew, and "500" counts instead of the "5".
    expect(first.saves.save()).toBe(true);
    expect(read).toHaveReturnedWith("500");

    isBroken = true;
    const second = startPage(device);
    // This time a save exists, so the unreadable record comes from the copy in the slot, and the
    // page can save at once.
    expect(second.storage.getItem(key)).toBe("500");
    expect(second.saves.save()).toBe(true);
  });

  it("loads a record without its damaged fields, and brings numbers into range", () => {
    const { saves, manager } = startPage(store);
    // JSON writes NaN as null, which is no number, so `level` falls back to 1. 5.5 becomes 5 and
    // the huge negative stamina 0, while `clearedRealms` beside them stays whole.
    manager.updatePlayerData({ gongde: 5.5, stamina: -1e300, level: Number.NaN, clearedRealms: ["fanren"] });
    saves.save();
    const { playerData } = startPage(store).manager;
    expect(playerData).toMatchObject({ gongde: 5, stamina: 0, level: 1, clearedRealms: ["fanren"] });
  });

  it("reports a refused write, leaves the old save, and keeps what only the running game holds", () => {
    startPage(store).saves.save();
    const saved = store.getItem(SLOT) ?? "";
    const full = fullStore({ [SLOT]: saved }, 10);
    const { bus, saves, manager } = startPage(full);
    // With its quotes the skill adds 29 characters to the save, and the store has room for 10.
    const unlockedSkills = ["a skill that no longer fits"];
    manager.updatePlayerData({ unlockedSkills });
    const heard = vi.fn();
    bus.on("save:complete", heard);
    expect(saves.save()).toBe(false);
    expect(heard).toHaveBeenCalledWith(false, 0);
    expect(full.getItem(SLOT)).toBe(saved);
    // Loading the old text would lose the skill. As this slot was refused, `load` first tries to
    // save again; when that fails too, it leaves the running game as it is and doesn't read the
    // slot.
    saves.load();
    expect(manager.playerData.unlockedSkills).toEqual(unlockedSkills);
  });

  it("saves nothing once the account is deleted", () => {
    const { saves, manager } = startPage(store);
    store.setItem("intro_completed", "1");
    saves.save();
    // Ends in the save system's `forget`, which deletes the slots and the account's flags and
    // closes writing for good. The save that follows stands for the one a page makes when it's
    // left.
    manager.resetGame();
    expect(saves.save()).toBe(false);
    expect(entriesOf(store, [SLOT, "intro_completed"])).toEqual([null, null]);
  });

  it("accepts only the three slots", () => {
    const { saves } = openPage(store);
    saves.currentSlot = 2;
    // The setter ignores what isn't one of the slots instead of throwing. 0.5 lies within the
    // range, so a mere check of the bounds would let it through.
    for (const slot of [3, -1, 0.5]) saves.currentSlot = slot;
    expect(saves.currentSlot).toBe(2);
  });
});

describe("two records that change together", () => {
  const BAG = "zovavid_inventory";
  // Each skill costs this much, so stones + 500 × skills stays 2000: 2000 with none, 1500 with
  // one, 1000 with two. Any other sum means that one record was written without the other.
  const PRICE = 500;

  // Calls `open` at each access, so a test can count the accesses or throw at a chosen one before
  // the map is touched.
  const deviceOf = (open: () => Map<string, string>): KeyValueStore => ({
    getItem: (key) => open().get(key) ?? null,
    setItem: (key, text) => void open().set(key, text),
    removeItem: (key) => void open().delete(key),
    clear: () => open().clear(),
  });

  const owned = ({ manager, storage }: ReturnType<typeof openPage>) => ({
    skills: manager.playerData.unlockedSkills.length,
    stones: Number(storage.getItem(BAG)),
  });

  it("whatever the device refuses once: each save that reports success can be started from", () => {
    let asked = 0;
    let successes = 0;
    // Each round refuses one access, the next round the one after it, until a round makes no more
    // accesses than that. `asked === 0` lets the first round start, when nothing has been counted
    // yet.
    for (let failsAt = 1; failsAt <= asked || asked === 0; failsAt++) {
      const texts = new Map([[BAG, "2000"]]);
      startPage(deviceOf(() => texts)).saves.save();
      asked = 0;
      const busy = deviceOf(() => {
        asked += 1;
        if (asked === failsAt) throw new Error("The device is busy");
        return texts;
      });
      const page = startPage(busy);
      const { manager, storage, saves } = page;
      saves.together(() => {
        storage.tryWrite(BAG, String(Number(storage.getItem(BAG)) - PRICE));
        manager.updatePlayerData({ unlockedSkills: ["a skill"] });
      });
      // Starts from what the device holds at this moment, as if the app had died right after the
      // action. Both or neither may have been written, so just the sum is checked, not which of
      // the two it was.
      const { skills, stones } = owned(startPage(memoryStore(texts)));
      expect(stones + PRICE * skills, `failed at ${failsAt}`).toBe(2000);
      // A save that reports failure promises nothing about the device. After one that reports
      // success, a fresh start must own exactly what the running page owns.
      if (!saves.save()) continue;
      successes += 1;
      expect(owned(startPage(memoryStore(texts)))).toEqual(owned(page));
    }
    // Guards the loop itself: if nearly every save failed, the comparison above would be skipped
    // and prove nothing.
    expect(successes).toBeGreaterThan(100);
  });

  it("a device that is busy for a while, after an app that died while writing, tears nothing apart", () => {
    /** A shop whose till reads its record at the start, and then keeps it. */
    const openShop = (device: KeyValueStore) => {
      const page = openPage(device);
      let stones = 0;
      const read = () => {
        stones = Number(page.storage.getItem(BAG));
      };
      read();
      // Registered before `init`, so that a record mended or read late reaches the till. Without
      // it `stones` would keep its first value, and the next purchase would write a wrong rest.
      page.records.add({ service: "InventorySystem", read });
      page.saves.init();
      page.saves.load();
      const buy = () => {
        if (stones < PRICE) return;
        page.saves.together(() => {
          // Lowered inside of the action: if that throws, the services are made to read again,
          // which gives the till its old number back.
          stones -= PRICE;
          page.storage.tryWrite(BAG, String(stones));
          const { unlockedSkills } = page.manager.playerData;
          page.manager.updatePlayerData({ unlockedSkills: [...unlockedSkills, `for the rest of ${stones}`] });
        });
      };
      return { ...page, buy };
    };
    const texts = new Map([[BAG, "2000"]]);
    const moments: Map<string, string>[] = [];
    const noted = deviceOf(() => texts);
    const first = openShop({
      ...noted,
      setItem(key, text) {
        noted.setItem(key, text);
        // A copy after each write, hence each state that an app dying between two writes could
        // leave behind. Without copying, they would all be the same, final map.
        moments.push(new Map(texts));
      },
    });
    first.buy();
    first.buy();
    for (const left of moments)
      for (let from = 1; from <= 50; from++) {
        // Copied again, since each of the 50 runs writes to it and the next must start from the
        // same remains.
        const held = new Map(left);
        let asked = 0;
        const page = openShop(
          deviceOf(() => {
            asked += 1;
            // Four accesses in a row fail: with `from` at 3, these are the 3rd to the 6th. The
            // outage can thus fall into the start, the purchase or the save.
            if (asked >= from && asked < from + 4) throw new Error("The device is busy");
            return held;
          }),
        );
        page.buy();
        // Whether it succeeds doesn't matter here: purchase and save may both fail, as long as the
        // sum still holds after a restart.
        page.saves.save();
        const { skills, stones } = owned(startPage(memoryStore(held)));
        expect(stones + PRICE * skills, `busy from ${from}`).toBe(2000);
      }
  });
});

describe("old saves", () => {
  // `writeRecord` adds the right checksum after the changes are in, so these saves are refused for
  // nothing but what a test puts into them.
  const old = (changes: Partial<SaveRecord>): string =>
    writeRecord({
      version: "1.2.0",
      timestamp: 1,
      playerData: {},
      progressState: {},
      externalSystems: {},
      ...changes,
    });

  it("turns the bare player record of old into slot 0, with everything that it lacks", () => {
    // Bare player data without version or checksum. `init` wraps it as a save of the first
    // version, upgrades it and writes it to slot 0, where `load` finds it.
    store.setItem(
      "zovavid_save",
      JSON.stringify({ name: "道友", level: 4, unlockedSkills: ["lianqi_sword_control", "sword_control"] }),
    );
    const { manager } = startPage(store);
    expect(manager.playerData).toMatchObject({
      name: "道友",
      level: 4,
      unlockedSkills: ["sword_control"],
      evolvedSkills: [],
      staminaMax: 50,
    });
    // The old text stays where it was. It isn't moved a second time, because slot 0 is taken from
    // now on.
    expect(store.getItem("zovavid_save")).not.toBeNull();
  });

  it("credits achievements once with what the save shows", () => {
    const cleared = { cleared: true, bestTime: 1, highestKills: 1 };
    const inventory = {
      unlockedRecipes: ["a", "b"],
      inventory: [
        ["1", { itemId: "recipe_sword" }],
        ["2", { itemId: "blade", equipmentData: {} }],
      ],
    };
    store.setItem(
      SLOT,
      old({
        progressState: {
          bestRecords: { fanren: cleared, lianqi: cleared },
          achievementProgress: { boss_kill_10: { current: 1, claimed: true }, revive_50: { current: 9 } },
        },
        externalSystems: { zovavid_inventory: JSON.stringify(inventory), petManager: "{damaged" },
      }),
    );
    const { state } = startPage(store);
    // Counts come from what the save shows: two recipes give `recipe_15` 2, and the one item with
    // `equipmentData` gives `craft_10` 1. `boss_kill_10` rises from 1 to 2 and stays claimed,
    // `revive_50` keeps its 9, and the damaged pet record stops none of it.
    expect(state.exportProgress().achievementProgress).toEqual({
      boss_kill_10: { current: 2, claimed: true },
      elite_kill_100: { current: 10, claimed: false },
      revive_50: { current: 9, claimed: false },
      no_death_clear: { current: 1, claimed: false },
      recipe_15: { current: 2, claimed: false },
      craft_10: { current: 1, claimed: false },
    });
    // Loading has already written the upgraded record back, without a save. This keeps the credit
    // from being given again: the next load finds 1.3.0 and has nothing to upgrade or write.
    const upgraded = store.getItem(SLOT);
    expect(parseRecord(upgraded ?? "").version).toBe("1.3.0");
    const written = vi.spyOn(store, "setItem");
    expect(startPage(store).saves.load()).toBe(true);
    expect(written).not.toHaveBeenCalledWith(SLOT, expect.anything());
  });

  it("keeps a save of a version that no step knows", () => {
    store.setItem(SLOT, old({ version: "1.2.5", playerData: { gongde: 3 } }));
    expect(startPage(store).manager.playerData.gongde).toBe(3);
    expect(parseRecord(store.getItem(SLOT) ?? "").version).toBe("1.2.5");
  });

  // Parts are compared as numbers, so 10 comes after 9, where a comparison of texts would put
  // "1.10.0" first. A missing part counts as 0, which makes 1.2 equal to 1.2.0.
  it.each([
    ["1.2", "1.2.0", 0],
    ["1.10.0", "1.9.9", 1],
    ["1.2.5", "1.3", -1],
  ] as const)("compares %s with %s", (a, b, order) => expect(compareVersions(a, b)).toBe(order));
});

describe("importing", () => {
  /** A save code of another device's player. */
  function codeFromElsewhere(): string {
    const elsewhere = memoryStore([
      ["gameSettings", '{"bgmVolume":35}'],
      ["intro_completed", "1"],
      ["zovavid_tutorial", "x".repeat(1400)],
    ]);
    const { saves, manager } = startPage(elsewhere);
    manager.updatePlayerData({ gongde: 500 });
    // The code is made from the slot's text, not from the running game: without this save there
    // would be nothing to export.
    saves.save();
    const result = saves.exportSaveCode();
    if (!result.success) throw new Error(result.error);
    return result.code;
  }

  it("takes over the whole player, and lets the services read their keys again", () => {
    const { saves, manager, records, storage } = startPage(store);
    manager.updatePlayerData({ selectedRealm: "zhuji", gongde: 1 });
    store.setItem("father_spirit_cooldown", "3");
    const reloaded: string[] = [];
    records.add({ service: "AdSystem", read: () => reloaded.push("ads") });
    records.add({
      service: "InventorySystem",
      // One service that fails to read must neither undo the import nor keep the others from
      // reading.
      read() {
        throw new Error("unreadable");
      },
    });
    records.add({ service: "PetManager", read: () => reloaded.push(storage.getItem("gameSettings") ?? "") });

    expect(saves.importSaveCode(codeFromElsewhere())).toEqual({ success: true });
    expect(manager.playerData.gongde).toBe(500);
    // The other player's record has no `selectedRealm`. It must be gone, not left over from
    // before: the record is replaced, not merged.
    expect(manager.playerData.selectedRealm).toBeUndefined();
    // The pet service sees the imported settings, so the texts are in place before the services
    // read. It also comes before "ads" although it was added later: the order of adding doesn't
    // decide.
    expect(reloaded).toEqual(['{"bgmVolume":35}', "ads"]);
    expect(entriesOf(store, ["intro_completed", "father_spirit_cooldown"])).toEqual(["1", "3"]);
    expect(startPage(store).manager.playerData.gongde).toBe(500);
  });

  it("changes nothing when storage fills up half-way", () => {
    startPage(store).saves.save();
    const before = { [SLOT]: store.getItem(SLOT) ?? "", gameSettings: '{"vibration":false,"bgmVolume":100}' };
    // The tutorial text of 1400 characters is needed twice, under its own key and inside the
    // slot's save. One copy fits into 1500, both don't, so storage runs out part of the way.
    const full = fullStore(before, 1500);
    const { saves, manager, storage } = startPage(full);
    // Held back, so the device doesn't have it yet. Undoing the import must drop the import's own
    // changes and still leave this one waiting.
    storage.hold(() => storage.tryWrite("zovavid_inventory", "a gift that waits for the next save"));
    expect(saves.importSaveCode(codeFromElsewhere())).toEqual({
      success: false,
      error: translate("saveCode.deviceFull"),
    });
    expect(manager.playerData.gongde).toBe(0);
    expect(storage.getItem("zovavid_inventory")).toBe("a gift that waits for the next save");
    const keys = [...Object.keys(before), "intro_completed", "zovavid_tutorial"];
    expect(entriesOf(full, keys)).toEqual([...Object.values(before), null, null]);
  });

  it("is whole or hasn't happened, whatever the device refuses once", () => {
    const code = codeFromElsewhere();
    let asked = 0;
    // Goes on while the last round reached its refusal. It ends after a round with fewer accesses
    // than `failsAt`, in which the import ran undisturbed.
    for (let failsAt = 1; asked >= failsAt - 1; failsAt++) {
      const texts = memoryStore([["zovavid_tutorial", "mine"]]);
      // Limits counting and failing to the import itself; the start before it and the save after
      // it work normally.
      let isAsking = false;
      const ask = () => {
        if (isAsking) asked += 1;
        if (isAsking && asked === failsAt) throw new Error("The device is busy");
        return texts;
      };
      const { saves } = startPage({
        ...texts,
        getItem: (key) => ask().getItem(key),
        setItem: (key, text) => ask().setItem(key, text),
        removeItem: (key) => ask().removeItem(key),
      });
      saves.save();
      asked = 0;
      isAsking = true;
      const { success } = saves.importSaveCode(code);
      isAsking = false;
      // A save after a failed import must write the old player again, not something half taken
      // over.
      saves.save();
      const { manager, storage } = startPage(texts);
      const isTheirs = storage.getItem("zovavid_tutorial") !== "mine";
      // Both must go with the reported result: 500 and their tutorial text, or 0 and "mine". A
      // mixture would mean that the import was torn.
      expect([manager.playerData.gongde, isTheirs], `failed at ${failsAt}`).toEqual([
        success ? 500 : 0,
        success,
      ]);
    }
    expect(asked).toBeGreaterThan(20);
  });

  it("restores what services keep, and leaves what isn't given", () => {
    const { storage, records, saves } = startPage(store);
    const reloaded: (string | null)[] = [];
    records.add({ service: "PetManager", read: () => reloaded.push(storage.getItem("petManager")) });
    storage.setItem("game_locale", "en");
    // `foreign` is no key that a service keeps, so it's dropped. `game_locale` isn't among the
    // given texts and stays, unlike in an import, which first removes the player's keys.
    saves.restoreExternalSystems({ petManager: "{}", foreign: "x" });
    expect(reloaded).toEqual(["{}"]);
    expect(entriesOf(store, ["petManager", "game_locale", "foreign"])).toEqual(["{}", "en", null]);
  });

  it("writes only the keys and texts that a save holds", () => {
    const record: SaveRecord = {
      version: "1.3.0",
      timestamp: 1,
      playerData: {},
      progressState: {},
      externalSystems: { game_locale: "en", zovavid_save_slot1: "stolen", petManager: { no: "text" } },
    };
    const { saves } = startPage(store);
    expect(saves.importSave(writeRecord(record))).toBe(true);
    expect(entriesOf(store, ["game_locale", "zovavid_save_slot1", "petManager"])).toEqual(["en", null, null]);
  });

  it("refuses a record without its right checksum", () => {
    const { saves } = startPage(store);
    const record = { version: "1.3.0", timestamp: 1, playerData: {}, progressState: { totalKills: 2 } };
    const text = JSON.stringify({ ...record, checksum: calculateChecksum(record) });
    // `totalKills` goes into the checksum, so 2 turned into 3 no longer matches, and the import is
    // refused before it changes anything. The same text unedited is accepted next, which shows
    // that the edit was the reason.
    expect(saves.importSave(text.replace('"totalKills":2', '"totalKills":3'))).toBe(false);
    expect(saves.importSave(text)).toBe(true);
  });
});
