import { beforeEach, expect, test } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { inventorySystem as bag } from "../../items/inventory-system";
import { unlockSkill } from "../../skills/library/skill-library";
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
  bag.addSpiritStones(500);
  bag.addItem("mat_lingmian", 5);
  // A robe would take some of its stones, and the spirit root all of them for far less.
  expect(nextGoal(true).text).toBe("學會御劍術");
  bag.addSpiritStones(50);
  expect(told()).toBe("equipment craft armor");
  bag.removeItem("mat_lingmian", 5);
  bag.removeCurrency("spiritStones", 50);
  unlockSkill("sword_control");
  bag.addSpiritStones(800);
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
  // A gift costs nothing, and pays for the rest.
  achievementSystem.setProgress("first_battle", 1);
  expect(nextGoal(true)).toMatchObject({ place: "achievement", note: "100 靈石在等你" });
});
