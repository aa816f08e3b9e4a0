import { afterEach, beforeEach, expect, test } from "vitest";
import type { BattleScene } from "../../battle/battle-scene";
import { eventBus } from "../../core/bus/event-bus";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { startSkillBattle } from "../../skills/skill-battle.fixture";
import { EventEffects } from "./event-effects";
import { EventRewards } from "./event-rewards";
import type { EventResult, RealmEventReward } from "./event-types";

beforeEach(() => setStore(memoryStore()));
// Without this the fixed 0.999 of one test would reach the next.
afterEach(() => setRandom());

/**
 * The effects get the battle's own clock, so `advance` also ends what they have lent. The cast
 * hides the rest of the scene: if the effects come to need another part of it, that part has to be
 * added here.
 */
function start() {
  const battle = startSkillBattle();
  const combat = { attackDamage: 12, addPlayerDamage: (points: number) => (combat.attackDamage += points) };
  const { time } = battle.core.scene;
  const scene = { time, skillSystem: battle.bonus, combatSystem: combat } as unknown as BattleScene;
  const effects = new EventEffects(scene);
  return { ...battle, combat, effects, rewards: new EventRewards(effects) };
}

const won: EventResult = { success: true };
const lost: EventResult = { success: false };
const stones = (amount: number): RealmEventReward[] => [{ type: "lingshi", amount }];

test("an event pays the list that its end has earned", () => {
  const { rewards } = start();
  const lists = { success: stones(3), partial: stones(2), failure: stones(1) };
  // Without a failure list, a lost event falls back on the partial one.
  const { failure: _, ...kind } = lists;
  const paid = (...ask: Parameters<EventRewards["give"]>) => {
    // Measured as a difference, so stones already in the bag don't matter.
    const before = inventorySystem.spiritStones;
    rewards.give(...ask);
    return inventorySystem.spiritStones - before;
  };
  expect(paid(lists, won, 1)).toBe(3);
  expect(paid(lists, { ...won, usePartial: true }, 1)).toBe(2);
  expect(paid({ success: stones(3) }, { ...won, usePartial: true }, 1)).toBe(3);
  // A partial result counts only for a win: the failure list is paid, and progress doesn't scale
  // it.
  expect(paid(lists, { ...lost, usePartial: true }, 0.5)).toBe(1);
  // The partial list stands in, but a reward without `amount_per` keeps its amount, so half the
  // progress still pays 2.
  expect(paid(kind, lost, 0.5)).toBe(2);
  expect(paid(kind, lost, 0)).toBe(0);
  // Ten tenths × 0.37 × 1.5 is 5.55, rounded down to 5; the fixed amount of 9 is replaced.
  for (const how of [lost, won])
    expect(paid({ partial: [{ type: "lingshi", amount: 9, amount_per: 1.5 }] }, how, 0.37)).toBe(5);
});

test("what a line tells is what came into the bag", () => {
  const { rewards } = start();
  // So high a draw takes the top of 60 to 100 and fails the chance of 0.75, while a chance of 1
  // still holds: four rewards, three lines.
  setRandom(() => 0.999);
  const missing = inventorySystem.getUnobtainedRecipes().length;
  const lines = rewards.give(
    {
      success: [
        { type: "lingshi", amount: [60, 100] },
        { type: "rare_material", id: "mat_lingmian", count: 2 },
        { type: "recipe_random", probability: 0.75 },
        { type: "recipe_random", probability: 1 },
      ],
    },
    won,
    1,
  );
  expect(lines).toEqual(["+100 靈石", "獲得 靈棉×2", expect.stringMatching(/^配方：./)]);
  expect(inventorySystem.getItemCount("mat_lingmian")).toBe(2);
  expect(inventorySystem.getUnobtainedRecipes()).toHaveLength(missing - 1);
  expect(gameState.battleState).toMatchObject({ lingshiGained: 100, materialsGainedLog: ["靈棉", "靈棉"] });
});

test("what a full stack refuses isn't told as gained", () => {
  const { rewards } = start();
  const cotton = { type: "rare_material", id: "mat_lingmian", count: 2 } as const;
  // Filled up to 998, the stack takes one of the next two pieces and then none.
  inventorySystem.addItem(cotton.id, 998 - inventorySystem.getItemCount(cotton.id));
  expect(rewards.grant(cotton)).toBe("獲得 靈棉×1");
  expect(rewards.grant(cotton)).toBe("靈棉已經裝不下了");
  expect(gameState.battleState).toMatchObject({ materialsGainedLog: ["靈棉"], itemsCollected: 1 });
});

test("a bonus comes in percent and goes by as much, whatever else has changed", () => {
  const { rewards, effects, bonus, combat, advance } = start();
  const buff = { type: "buff", duration: 30_000 } as const;
  expect(rewards.grant({ ...buff, effect: { defense: 10, attack: 25 } })).toBe("增益效果");
  effects.apply({ type: "player_buff", stat: "attack", bonus: 150 }, 10_000);
  expect(bonus.getBonusStat("damageReduction")).toBe(10);
  // Both loans add up: 25 + 150.
  expect(bonus.getBonusStat("damageBonus")).toBe(175);
  bonus.addBonusStat("damageBonus", 5);
  combat.addPlayerDamage(8);
  effects.clear();
  advance(10_000);
  // The loan of 150 is gone, which leaves 25 + 5; the buff granted as a reward outlives `clear`
  // and runs its full 30 seconds.
  expect(bonus.getBonusStat("damageBonus")).toBe(30);
  advance(20_000);
  expect(bonus.getBonusStat("damageReduction")).toBe(0);
  expect(bonus.getBonusStat("damageBonus")).toBe(5);
  expect(combat.attackDamage).toBeCloseTo(20);
});

test("mirrored hands end with their event, but those from a choice after their own time", () => {
  const { effects, advance } = start();
  let isInverted = false;
  const hear = (isOn: boolean) => {
    isInverted = isOn;
  };
  eventBus.on("player:control_invert", hear);
  effects.apply({ type: "control_invert", enabled: true }, 12_000);
  effects.inflict({ type: "control_invert", enabled: true }, 5000);
  // Ends the hold of `apply` at once, though 12 seconds were given; only the 5 seconds of
  // `inflict` go on.
  effects.clear();
  expect(isInverted).toBe(true);
  advance(5000);
  expect(isInverted).toBe(false);
  eventBus.off("player:control_invert", hear);
});
