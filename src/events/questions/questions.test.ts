/*
 * Checks the parts of the older events one by one: the draw among results, the line that an answer
 * returns, and the trials on the field. Each test starts a new battle at 100 health with an empty
 * store. The trials are driven by hand, by moving `player` and passing milliseconds to `update`,
 * so no scene is needed.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { FieldTrial } from "./field-trial";
import { bringAbout, drawResult } from "./outcome";
import type { Trial } from "./question-types";

const player = { x: 0, y: 0 };
/**
 * The position is read through a function, so changing `player.x` between two updates moves the
 * player for a trial that is already running.
 */
const begin = (trial: Trial) => new FieldTrial(trial, () => ({ ...player }));

beforeEach(() => {
  setStore(memoryStore());
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  player.x = 0;
});
afterEach(() => setRandom());

test.each([
  [0.3, "a"],
  [0.305, "b"],
  [0.99, "b"],
])("a roll of %s leads to %s", (roll, description) => {
  setRandom(() => roll);
  const results = [
    { probability: 30, result: { description: "a" } },
    { probability: 40, result: { description: "b" } },
  ];
  expect(drawResult(results)?.result.description).toBe(description);
});

test("the line after an answer tells what it has brought, and nothing that doesn't come", () => {
  const [cotton, bone] = ["mat_lingmian", "mat_yaogu"] as const;
  // Fills the bag up to 998 bones, so that of the two that come only one finds room, which the
  // line must tell as ×1.
  inventorySystem.addItem(bone, 998 - inventorySystem.getItemCount(bone));
  // Both are counted beforehand: the cotton must grow by two, while the spirit stones must stay as
  // they are in spite of the `lingshi` in the result.
  const [stones, before] = [inventorySystem.spiritStones, inventorySystem.getItemCount(cotton)];
  const line = bringAbout({
    ...{ description: "", exp: 3, hpChange: -10, spiritChange: -4 },
    materials: [cotton, bone].map((id) => ({ id, quantity: 2 })),
    ...{ lingshi: 5, buff: { type: "attack", value: 10, duration: 5000 }, specialReward: "?" },
  });
  expect(line).toBe("+3 經驗 | -10 生命 | -4 靈力 | 獲得材料：靈棉×2、妖骨碎片×1");
  expect(gameState.battleState).toMatchObject({ playerHp: 90, expGained: 3 });
  expect(inventorySystem.getItemCount(cotton)).toBe(before + 2);
  expect(inventorySystem.spiritStones).toBe(stones);
});

test("safe ground shrinks to its least, and a storm strikes whoever leaves it", () => {
  const trial = begin({
    ...{ type: "safe_zone", duration: 60_000, shrinkRate: 10, damagePerSecond: 4 },
    ...{ initialRadius: 300, minRadius: 100 },
  });
  player.x = 101;
  // After 19 s at 10 pixels a second the radius is 300 - 190 = 110, so a player at 101 still
  // stands inside.
  trial.update(19_000);
  expect(gameState.battleState?.playerHp).toBe(100);
  // From the 20th second on the radius is 100 and the player is outside: five strikes of 4 take
  // 100 down to 80.
  for (let second = 0; second < 5; second++) trial.update(1000);
  expect(gameState.battleState?.playerHp).toBe(80);
  player.x = 99;
  // Ten seconds more would bring the radius to 50 if nothing stopped it; at 99 the player goes
  // unhurt only because it stays at 100.
  trial.update(10_000);
  expect(gameState.battleState?.playerHp).toBe(80);
});

test.each([
  ["may leave for less than three seconds at a time", [60, 2900, 0, 100, 60, 2900, 0, 4000], 7],
  ["has failed after three", [60, 3000, 0, 9000], 0],
])("who protects somebody %s", (_, steps, exp) => {
  const trial = begin({ type: "protection", duration: 9000, radius: 50, exp: 7 });
  // The steps are pairs of a position and the milliseconds spent there. In the first row two
  // absences of 2900 ms add up to more than three seconds, but the return between them starts the
  // count afresh.
  for (let i = 0; i < steps.length; i += 2) {
    player.x = steps[i]!;
    trial.update(steps[i + 1]!);
  }
  expect(gameState.battleState?.expGained).toBe(exp);
});
