/*
 * Checks the buying of talent levels against the real inventory and player record: the price, the
 * bonus, the last level and the hint that an upgrade can be paid.
 */
import { beforeEach, expect, it } from "vitest";
import { GameLogger } from "../../core/logger";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem } from "../../items/inventory-system";
import { spiritRoot } from "./spirit-root";

/**
 * Sets all three talents, so nothing carries over from the test before.
 */
const own = (stones: number, combat = 0, others = 0) => {
  inventorySystem.reset();
  inventorySystem.addSpiritStones(stones);
  gameManager.updatePlayerData({ reincarnationTalents: { combat, survival: others, resource: others } });
};
const combat = () => ({
  stones: inventorySystem.spiritStones,
  level: spiritRoot.getTalentLevel("combat"),
  bonus: spiritRoot.getTalentBonus("combat"),
  isSpecial: spiritRoot.hasSpecialEffect("combat"),
});

beforeEach(() => GameLogger.setLevel(0));

// The step from 4 to 5 costs 8000, so 8100 stones leave 100. At level 5 there is no next price,
// and 9999 stones stay whole.
it.each([
  { stones: 500, from: 0, after: { stones: 0, level: 1, bonus: 0.03, isSpecial: false } },
  { stones: 499, from: 0, after: { stones: 499, level: 0, bonus: 0, isSpecial: false } },
  { stones: 8100, from: 4, after: { stones: 100, level: 5, bonus: 0.15, isSpecial: true } },
  { stones: 9999, from: 5, after: { stones: 9999, level: 5, bonus: 0.15, isSpecial: true } },
])("with $stones stones a talent of level $from ends at level $after.level", ({ stones, from, after }) => {
  own(stones, from);
  expect(spiritRoot.upgradeTalent("combat")).toBe(after.level > from);
  expect(combat()).toEqual(after);
});

it("points to an upgrade as long as one can be paid for", () => {
  // Combat is complete and the others ask 1000 for their second level: 500 stones are too few,
  // 1000 suffice.
  own(500, 5, 1);
  expect(spiritRoot.hasUpgradeAvailable()).toBe(false);
  inventorySystem.addSpiritStones(500);
  expect(spiritRoot.hasUpgradeAvailable()).toBe(true);
  own(99_999, 5, 5);
  expect(spiritRoot.hasUpgradeAvailable()).toBe(false);
});
