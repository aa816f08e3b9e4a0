import { expect, it } from "vitest";
import { startPetBattle } from "./pet-battle.fixture";
import { followStep } from "./pet-steps";

it("strikes the first five in reach, harder with each stage, and again by its speed", () => {
  const battle = startPetBattle("fire_dragon", { level: 10, stage: "growth" });
  const near = [120, 100, 80, 60, 40, 20].map((x) => battle.addEnemy(x));
  const far = battle.addEnemy(121);
  battle.run(0.1);
  expect(near.map(({ blows }) => blows)).toEqual([[23], [23], [23], [23], [23], []]);
  expect(far.blows).toEqual([]);
  battle.run(2.2);
  expect(near[0]?.blows).toEqual([23]);
  battle.run(0.2);
  expect(near[0]?.blows).toEqual([23, 23]);
});

it("waits with its blow until somebody comes", () => {
  const battle = startPetBattle("fire_dragon");
  battle.run(1);
  const enemy = battle.addEnemy(50);
  battle.run(0.02);
  expect(enemy.blows).toEqual([15]);
});

it.each([
  { kind: "spirit_crane", changes: { quality: "spirit" }, armour: 0.06, healed: 10, pickup: 0 },
  { kind: "treasure_rat", changes: {}, armour: 0.025, healed: 0, pickup: 0.6 },
  { kind: "xuanwu", changes: {}, armour: 0.3, healed: 0, pickup: 0 },
] as const)("$kind protects, heals or fetches as strongly as it can", ({ kind, changes, ...help }) => {
  const { pet, player, run } = startPetBattle(kind, changes);
  run(5.1);
  expect(player.armour).toBeCloseTo(help.armour);
  expect(player.hp - 50).toBe(help.healed);
  expect(pet.calculatePickupRangeBonus()).toBeCloseTo(help.pickup);
});

it("comes to the player's right, lets them come near, and leaps when it is left behind", () => {
  const at = (x: number) => ({ worldX: x, worldY: 0 });
  expect(followStep(undefined, 0, 0, 16)).toEqual({ x: 45, y: 0 });
  expect(followStep(at(35), 0, 0, 16)).toEqual({ x: 35, y: 0 });
  expect(followStep(at(-500), 0, 0, 16)).toEqual({ x: -45, y: 0 });
  expect(followStep(at(145), 0, 0, 1000 / 60).x).toBeCloseTo(137);
  // Slow frames bring it as far as quick ones.
  const half = followStep(at(145), 0, 0, 50);
  expect(followStep(at(half.x), 0, 0, 50).x).toBeCloseTo(followStep(at(145), 0, 0, 100).x);
});
