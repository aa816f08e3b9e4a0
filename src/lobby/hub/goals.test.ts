import { beforeEach, expect, test } from "vitest";
import { inventorySystem as bag } from "../../items/inventory-system";
import { nextGoal } from "./goals";

beforeEach(() => {
  bag.reset();
  bag.ensureBaseRecipesUnlocked();
});

test("after a defeat home names what makes stronger, one thing after the other, and the page where it's done", () => {
  const told = () => {
    const { place, gear } = nextGoal(true);
    return [place, gear?.tab, gear?.slot].filter(Boolean).join(" ");
  };
  expect(told()).toBe("sealedImmortal");
  bag.addSpiritStones(10_000);
  expect(told()).toBe("spiritRoot");
  bag.addItem("weapon_yinling_orb");
  bag.addItem("geng_jing", 1);
  expect(told()).toBe("equipment equipped weapon");
  bag.equipItem("weapon_yinling_orb", "weapon");
  expect(told()).toBe("equipment enhance weapon");
  // A whole piece for an empty slot is more than one level.
  bag.addItem("mat_lingmian", 5);
  expect(told()).toBe("equipment craft armor");
  expect(nextGoal().place).toBe("sealedImmortal");
});
