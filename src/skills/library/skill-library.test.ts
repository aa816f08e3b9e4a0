/*
 * Checks that a skill purchase reaches storage whole or not at all: when the store rejects a save
 * that lists the skill, the inventory text on the device must stay as it was, while memory still
 * holds the skill.
 */
import { afterEach, expect, test } from "vitest";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameManager } from "../../core/state/game-manager";
import { memoryStore, setStore } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { FANREN_SKILL_POOL } from "../catalogue/skill-pools";
import { isOwned, unlockSkill } from "./skill-library";

afterEach(() => setStore(memoryStore()));

test("a device that refuses the save with a bought skill doesn't keep its price either", () => {
  GameLogger.setLevel(0);
  const device = memoryStore();
  setStore({
    ...device,
    setItem(key, text) {
      // An empty list has no quote after its bracket, so only a save with a bought skill throws.
      if (text.includes('"unlockedSkills":["')) throw new Error("full");
      device.setItem(key, text);
    },
  });
  saveSystem.load();
  inventorySystem.addSpiritStones(100_000);
  const bag = device.getItem("zovavid_inventory");
  const skill = FANREN_SKILL_POOL.find((id) => !isOwned(id))!;
  expect(unlockSkill(skill)).toBe(true);
  expect(gameManager.playerData.unlockedSkills).toEqual([skill]);
  expect(device.getItem("zovavid_inventory")).toBe(bag);
});
