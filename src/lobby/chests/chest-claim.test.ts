/*
 * Checks that an opened chest pays out once, whichever way its claim ends. The tests run against
 * the real shared inventory and chest systems, so each begins with a fresh memory store, an
 * emptied inventory and the copper chest set to unlocked.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { type ChestConfig, getChestConfig } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { ChestClaim } from "./chest-claim";

const chest = getChestConfig("fanren_copper") as ChestConfig;
const rewards = [
  { type: "lingshi", amount: 50 },
  { type: "material", itemId: "mat_lingmian", amount: 1 },
] as const;

beforeEach(() => {
  GameLogger.setLevel(0);
  setStore(memoryStore());
  inventorySystem.reset();
  gameState.register({ chests: chestSystem });
  chestSystem.importProgress({ chests: { fanren_copper: "unlocked" } });
  saveSystem.load();
  saveSystem.save();
});
afterEach(() => setStore(memoryStore()));

const owned = () => [inventorySystem.spiritStones, inventorySystem.getItemCount("mat_lingmian")];

test("whoever comes first ends an opening: a late countdown gives nothing more", () => {
  const claim = new ChestClaim(chest, rewards);
  expect(claim.takeDoubled()).toBe(true);
  claim.take();
  // A second claim object has its own settled flag, so here the chest system itself has to refuse
  // the repeat.
  new ChestClaim(chest, rewards).take();
  // Double the rewards once: 2 × 50 stones and 2 × 1 material.
  expect(owned()).toEqual([100, 2]);
});

test("a doubled claim that breaks off half-way comes to the plain reward", () => {
  const addItem = inventorySystem.addItem.bind(inventorySystem);
  inventorySystem.addItem = (id, amount, data) => {
    // Just the doubled material comes with amount 2, so the plain reward that follows passes with
    // its 1.
    if (amount === 2) throw new Error("broken");
    return addItem(id, amount, data);
  };
  expect(new ChestClaim(chest, rewards).takeDoubled()).toBe(false);
  // The override sits on the object itself, so deleting that property removes it again.
  Reflect.deleteProperty(inventorySystem, "addItem");
  expect([...owned(), chestSystem.getChestStatus(chest.id), chestSystem.getClaimedCount()]).toEqual([
    50,
    1,
    "claimed",
    1,
  ]);
});
