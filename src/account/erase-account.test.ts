/*
 * Checks that erasing an account empties both the device and the game in memory, even when the
 * device refuses single changes.
 */
import { expect, test } from "vitest";
import { saveSystem } from "../core/save/save-system";
import { gameManager } from "../core/state/game-manager";
import { memoryStore, setStore } from "../core/storage/storage";
import { inventorySystem } from "../items/inventory-system";
import { eraseAccount } from "./erase-account";

test("an account ends whole, also on a device that takes no more changes", () => {
  const device = memoryStore();
  let isStuck = false;
  const change = <Rest extends unknown[]>(act: (...rest: Rest) => void) => {
    return (...rest: Rest) => {
      if (isStuck) throw new Error("QuotaExceededError");
      act(...rest);
    };
  };
  // `clear` comes from the spread and still works, so only an erasure that empties the store in
  // one go can pass.
  setStore({ ...device, setItem: change(device.setItem), removeItem: change(device.removeItem) });
  saveSystem.load();
  gameManager.updatePlayerData({ level: 30 });
  inventorySystem.addSpiritStones(700);
  saveSystem.save();
  isStuck = true;

  eraseAccount();
  // A late save mustn't bring the player back: it goes to the store that replaced this one.
  saveSystem.save();
  expect([saveSystem.getSlotKey(0), "zovavid_inventory"].map((key) => device.getItem(key))).toEqual([
    null,
    null,
  ]);
  expect([gameManager.playerData.level, inventorySystem.spiritStones]).toEqual([1, 0]);
});
