/*
 * Runs the inventory against a store in memory and a bus of its own, so neither saves nor events
 * leak between tests. An inventory loads its record when it is constructed: tests that need an old
 * or damaged record write it first, and a second instance shows what the first one saved.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventBus } from "../core/bus/event-bus";
import { type KeyValueStore, memoryStore, setStore, storage } from "../core/storage/storage";
import { InventorySystem } from "./inventory-system";

/**
 * Must equal the key the inventory uses itself, or the records written here would never be loaded.
 */
const KEY = "zovavid_inventory";
let bus: EventBus;

beforeEach(() => {
  // Has to come before any inventory is constructed, since the constructor reads the store.
  setStore(memoryStore());
  bus = new EventBus();
});

const stored = () => JSON.parse(storage.getItem(KEY) ?? "{}");

test("copies of a piece get names of their own, and the first name is free again when it goes", () => {
  const bag = new InventorySystem(bus);
  // A piece ignores the quantity: asking for 3 adds one copy. Together with the next call that
  // makes two entries of 1.
  bag.addItem("weapon_poyao_sword", 3);
  bag.addItem("weapon_poyao_sword");
  expect(bag.getAllItemsWithIds().map(({ item }) => item.quantity)).toEqual([1, 1]);
  bag.removeItem("weapon_poyao_sword");
  bag.addItem("weapon_poyao_sword");
  // Counts go by inventory id, so this sees the one copy under the plain name, not the other sword
  // in the bag.
  expect(bag.getItemCount("weapon_poyao_sword")).toBe(1);
});

test("a full bag refuses pieces, never stacks; topping a stack up has a limit and takes nothing away", () => {
  const bag = new InventorySystem(bus);
  for (let i = 0; i < 100; i++) bag.addItem("armor_juling_cloth");
  expect(bag.addItem("armor_juling_cloth")).toBe(false);
  // A new stack is neither refused by the full bag nor cut to the stack limit.
  expect(bag.addItem("mat_lingmian", 1500)).toBe(true);
  expect(bag.getItemCount("mat_lingmian")).toBe(1500);
  bag.addItem("mat_lingmian");
  // The limit for topping up is the larger of the present amount and the stack limit, here 1500,
  // so the extra one is dropped and nothing is lost.
  expect(bag.getItemCount("mat_lingmian")).toBe(1500);
  bag.removeItem("mat_lingmian", 505);
  bag.addItem("mat_lingmian", 10);
  // 1500 - 505 leaves 995; ten more would be 1005, which the limit cuts to 999.
  expect(bag.getItemCount("mat_lingmian")).toBe(999);
});

test("items that this version doesn't know take no room", () => {
  // As many entries as the bag has room for, so a single one that counted would make the piece
  // below fail.
  const strange = Array.from({ length: 100 }, (_, i) => [`moon_${i}`, { itemId: "moon", quantity: 1 }]);
  storage.setItem(KEY, JSON.stringify({ inventory: strange }));
  const bag = new InventorySystem(bus);
  expect(bag.addItem("armor_juling_cloth")).toBe(true);
  // The unknown entries are written back along with the new piece: 100 + 1.
  expect(stored().inventory).toHaveLength(101);
});

test("worn pieces add their stats, rolls and enhancement", () => {
  const bag = new InventorySystem(bus);
  bag.addItem("weapon_poyao_sword", 1, {
    bonusStats: [{ stat: "attack", value: 7, isPercent: false }],
    enhanceLevel: 3,
    locked: false,
  });
  expect(bag.equipItem("weapon_poyao_sword", "hat")).toBe(false);
  bag.equipItem("weapon_poyao_sword", "weapon");
  // The wrong slot above changed nothing. Percent stats are summed under a key of their own,
  // ending in `_percent`.
  expect(bag.calculateEquipmentBonuses()).toEqual({ attack: 50, critRate_percent: 5 });
});

test("nobody spends what they don't have", () => {
  const bag = new InventorySystem(bus);
  bag.addSpiritStones(40);
  expect(bag.spendSpiritStones(50)).toBe(false);
  // A negative price would otherwise raise the balance.
  expect(bag.spendSpiritStones(-1)).toBe(false);
  expect(bag.spendSpiritStones(40)).toBe(true);
  // A new instance reads the store, which proves that the payment was saved and not just made in
  // memory.
  expect(new InventorySystem(bus).spiritStones).toBe(0);
});

test("a first recipe is celebrated once; a found one is known while it's in the bag", () => {
  const bag = new InventorySystem(bus);
  const told: string[] = [];
  bus.on("recipe:boonAcquired", ({ equipmentId }) => told.push(equipmentId));
  bag.addItem("recipe_jifeng");
  bag.addItem("recipe_jifeng");
  expect(told).toEqual(["boots_jifeng"]);
  expect(bag.isRecipeUnlocked("recipe_jifeng")).toBe(true);
  // Both scrolls have to go: a recipe that drops teach is known as long as one is left.
  bag.removeItem("recipe_jifeng", 2);
  expect(bag.isRecipeUnlocked("recipe_jifeng")).toBe(false);
});

test("a cleared realm brings the next one's recipes", () => {
  const bag = new InventorySystem(bus);
  bag.ensureBaseRecipesUnlocked();
  expect(bag.getUnlockedRecipes()).toHaveLength(4);
  // Safe to repeat, as recipes already known are skipped. Clearing `fanren` opens the realm after
  // it.
  bag.ensureBaseRecipesUnlocked(["fanren"]);
  expect(bag.isRecipeUnlocked("recipe_duanshui_sword")).toBe(true);
});

test("an old record loads: stones become metal, and what was celebrated stays so", () => {
  storage.setItem(
    KEY,
    JSON.stringify({
      inventory: [
        ["enhance_stone", { itemId: "enhance_stone", quantity: 5 }],
        ["geng_jing", { itemId: "geng_jing", quantity: 10 }],
        ["recipe_jifeng", { itemId: "recipe_jifeng", quantity: 1 }],
      ],
    }),
  );
  const told: unknown[] = [];
  // Listens before the inventory exists, so that an event sent during loading would be caught too.
  bus.on("recipe:boonAcquired", (boon) => told.push(boon));
  const bag = new InventorySystem(bus);
  expect(bag.getItemCount("geng_jing")).toBe(15);
  // The merge is saved while loading, and the metal keeps its place in the order.
  expect(stored().inventory.map(([id]: [string]) => id)).toEqual(["geng_jing", "recipe_jifeng"]);
  bag.addItem("recipe_jifeng");
  // The record has no list of celebrated recipes, so the scroll it holds counts as celebrated.
  expect(told).toEqual([]);
});

test("a damaged field costs that field, and only what can't be told any more is set aside", () => {
  const roll = { stat: "attack", value: 7, isPercent: false };
  const sword = { bonusStats: [roll, "?", { ...roll, value: 1e300 }], enhanceLevel: 1e9, locked: true };
  // In turn: a known piece with bad fields, a piece whose item can only be told from its inventory
  // id, an unknown item with a field to keep, and an entry that nothing identifies.
  const entries = [
    ["weapon_poyao_sword", { itemId: "weapon_poyao_sword", quantity: "many", equipmentData: sword }],
    ["hat_yinqi_cloth_1767607200000_k3x9", { itemId: null, quantity: 0.5, equipmentData: 3 }],
    ["of another version", { itemId: "moon", quantity: 2, phase: "full" }],
    ["no name", { quantity: 2 }],
  ];
  const text = JSON.stringify({ inventory: entries, spiritStones: -5, yuanbao: "none", fragments: 7.9 });
  // `JSON.stringify` can't write an infinite number, so it is put into the text, where parsing
  // turns 1e999 into Infinity. Loading cuts it to 999,999,999.
  storage.setItem(KEY, text.replace("-5", "1e999"));
  // Set before the inventory is constructed, because the write to be seen happens during loading.
  const written = vi.spyOn(storage, "setItem");
  const bag = new InventorySystem(bus);
  expect(bag.getAllItems()).toEqual([
    {
      itemId: "weapon_poyao_sword",
      quantity: 1,
      equipmentData: { bonusStats: [roll, { ...roll, value: 100 }], enhanceLevel: 7, locked: true },
    },
    { itemId: "hat_yinqi_cloth", quantity: 1 },
    { itemId: "moon", quantity: 2, phase: "full" },
  ]);
  expect([bag.spiritStones, bag.yuanbao, bag.fragments]).toEqual([999_999_999, 0, 7]);
  // The lost entry is the only thing written. The damaged record itself stays until the next save.
  expect(written.mock.calls).toEqual([
    [expect.stringContaining("unreadable"), JSON.stringify([["no name", { quantity: 2 }]])],
  ]);
});

test("a full device doesn't take a pickup away", () => {
  const full: KeyValueStore = {
    ...memoryStore(),
    // Every write fails, yet the pickup has to succeed in memory.
    setItem: () => {
      throw new Error("full");
    },
  };
  setStore(full);
  const bag = new InventorySystem(bus);
  expect(bag.addItem("mat_lingmian")).toBe(true);
  expect(bag.getItemCount("mat_lingmian")).toBe(1);
});
