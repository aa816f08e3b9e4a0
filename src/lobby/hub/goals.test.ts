/*
 * Follows two players whose belongings grow step by step, and states after each step which goal is
 * expected first. The steps work on the shared game systems, so every expectation rests on the
 * lines before it, and moving one changes what the later ones mean.
 */
import { beforeEach, expect, test } from "vitest";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem as bag } from "../../items/inventory-system";
import { unlockSkill } from "../../skills/library/skill-library";
import { nextGoal } from "./goals";

beforeEach(() => {
  gameManager.resetGame();
  bag.reset();
  // Comes after the reset, so that both tests start with the same recipes in an emptied bag.
  bag.ensureBaseRecipesUnlocked();
});

test("who fell is led to what keeps alive, one thing after the other, and to the page where it's done", () => {
  // Joins the parts that exist and drops the missing ones: a goal without gear reads
  // `sealedImmortal`, one with gear `equipment craft armor`.
  const told = () => {
    const { place, gear } = nextGoal("guard");
    return [place, gear?.tab, gear?.piece.slot].filter(Boolean).join(" ");
  };
  expect(told()).toBe("sealedImmortal");
  bag.addSpiritStones(500);
  expect(nextGoal("guard").text).toBe("學會御劍術");
  bag.addItem("mat_lingmian", 5);
  expect(told()).toBe("equipment craft armor");
  // Takes the cloth away again, so the next expectation doesn't rest on armor that could be
  // crafted.
  bag.removeItem("mat_lingmian", 5);
  unlockSkill("sword_control");
  bag.addSpiritStones(800);
  expect(told()).toBe("spiritRoot");
  bag.addItem("weapon_yinling_orb");
  bag.addItem("geng_jing", 1);
  expect(told()).toBe("equipment equipped weapon");
  bag.equipItem("weapon_yinling_orb", "weapon");
  expect(told()).toBe("equipment enhance weapon");
  // The bag is the same as one line above; only the argument is gone, and another place is
  // expected.
  expect(nextGoal().place).toBe("sealedImmortal");
  // A gift costs nothing, and pays for the rest.
  achievementSystem.setProgress("first_battle", 1);
  expect(nextGoal("guard")).toMatchObject({ place: "achievement", note: "100 靈石在等你" });
});

test("who hardly hurt the boss is led to what does, or to the stones for it", () => {
  const told = () => {
    const { text, note, gear } = nextGoal("blows");
    return [text, note, gear?.piece.slot].filter(Boolean).join("｜");
  };
  bag.addItem("mat_lingmian", 5);
  // 365 and the 135 added later make exactly 500, so the goal is checked both below its price and
  // right at it.
  bag.addSpiritStones(365);
  expect(told()).toBe("離御劍術還差 135 靈石｜打得動 Boss，升級時可選");
  achievementSystem.setProgress("first_battle", 1);
  expect(told()).toBe("成就獎勵待領取｜離御劍術還差 135 靈石");
  bag.addSpiritStones(135);
  expect(nextGoal("blows").text).toBe("學會御劍術");
  unlockSkill("sword_control");
  bag.addItem("weapon_yinling_orb");
  expect(nextGoal("blows").gear?.piece.slot).toBe("weapon");
});
