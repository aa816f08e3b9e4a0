/*
 * Runs the pet's part of a battle frame by frame against simulated enemies and compares blows, HP,
 * statuses and bonuses with worked-out numbers. A case starts a battle, may place enemies by their
 * distance, lets seconds pass and reads what was recorded. Two HPs are in play: the pet's heals
 * reach the simulated player, while the shield cases hurt the player of the shared game state,
 * whose battle has to be started first. The last case checks the following step alone.
 */
import { expect, it } from "vitest";
import { defend, hurt } from "../combat/health";
import { eventBus } from "../core/bus/event-bus";
import { gameState } from "../core/state/game-state";
import { petOf } from "./pet.fixture";
import { startPetBattle } from "./pet-battle.fixture";
import { hurtsEnemies } from "./pet-battle-rules";
import { PET_IDS, type PetId } from "./pet-catalogue";
import { followStep } from "./pet-steps";

it("strikes the first five in reach, harder with each stage, and again by its speed", () => {
  const battle = startPetBattle("fire_dragon", { level: 10, stage: "growth" });
  // The sixth stands nearest of all and still goes unhurt: the pet takes the first five within 120
  // in the order they were added, not the closest.
  const near = [120, 100, 80, 60, 40, 20].map((x) => battle.addEnemy(x));
  const far = battle.addEnemy(121);
  battle.run(0.1);
  expect(near.map(({ blows }) => blows)).toEqual([[23], [23], [23], [23], [23], []]);
  expect(far.blows).toEqual([]);
  // The first blow falls on the first frame. After 2.3 seconds in all there is still one, after
  // 2.5 there are two.
  battle.run(2.2);
  expect(near[0]?.blows).toEqual([23]);
  battle.run(0.2);
  expect(near[0]?.blows).toEqual([23, 23]);
});

it("waits with its blow until somebody comes", () => {
  const battle = startPetBattle("fire_dragon");
  // The wait starts anew only when a blow falls, so this idle second leaves the pet ready, and it
  // strikes on the single frame that 0.02 seconds round to.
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
  // Five heals of 2 HP, the first after a second. The extra tenth leaves room for frames that add
  // up to just under a second.
  run(5.1);
  expect(player.armour).toBeCloseTo(help.armour);
  expect(player.hp - 50).toBe(help.healed);
  expect(pet.calculatePickupRangeBonus()).toBeCloseTo(help.pickup);
});

const fight = (hp: number) => {
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(hp, hp);
};
const hp = () => gameState.battleState?.playerHp;

it("shields its master again and again, beside whatever else does", () => {
  fight(100);
  defend("shield", (amount) => amount - 1);
  const battle = startPetBattle("mystic_turtle", { level: 5 });
  battle.run(0.1);
  hurt(10, "touch");
  // The other defence takes 1 of the 10, and the pet's shield takes 9.
  expect(hp()).toBe(100);
  // 16 in all, of which nine are gone.
  hurt(10, "touch");
  // The 7 that are left meet another 9, so 2 HP are lost.
  expect(hp()).toBe(98);
  battle.run(15);
  // After 15 seconds a new shield stands, and 17 less 1 is exactly its 16.
  hurt(17, "bossTouch");
  expect(hp()).toBe(98);
});

it("covers its master with a feather for half a minute, and no longer", () => {
  fight(100);
  const battle = startPetBattle("spirit_crane", { skills: ["protection_feather"], quality: "spirit" });
  // Raised on the first frame for 30 seconds, the feather still holds. It takes 36: all of the
  // first 30, then 6 of the 7.
  battle.run(29.9);
  hurt(30, "touch");
  expect(hp()).toBe(100);
  hurt(7, "touch");
  expect(hp()).toBe(99);
});

it("draws who is near to where it roared", () => {
  const battle = startPetBattle("ghost_ape");
  const [near, far] = [battle.addEnemy(100), battle.addEnemy(101)];
  battle.run(0.1);
  // Moved after the roar, to tell the place it came from, which has to stay 0, from where the pet
  // is now.
  battle.body.worldX = 20;
  expect([near.statuses, far.statuses]).toEqual([["lured to 0 for 3000"], []]);
  expect([near, far].map(({ id }) => battle.pet.isEnemyTaunted(id))).toEqual([true, false]);
  expect(battle.pet.getTauntTargetPosition()).toEqual({ x: 0, y: 0 });
  battle.run(3);
  expect([battle.pet.isEnemyTaunted(near.id), battle.pet.getTauntTargetPosition()]).toEqual([
    false,
    undefined,
  ]);
  // Makes 12.1 seconds in all, just past the 12 between two roars.
  battle.run(9);
  expect(near.statuses.length).toBe(2);
});

it("makes all skills of its master stronger and quicker, for the whole battle and once", () => {
  const battle = startPetBattle("spirit_butterfly");
  // Both bonuses are lent on the first frame without an end. The simulated ones are sums, so
  // lending them again on top in any of the 36,000 frames would show.
  battle.run(600);
  expect(battle.bonuses.damageBonus).toBeCloseTo(16.5);
  expect(battle.bonuses.cooldownReduction).toBeCloseTo(10.1);
});

const USUAL = { blows: [], healed: 0, moveSpeed: 0, seconds: 0, isKnown: true };

it.each([
  { kind: "fire_dragon", skill: "dragon_fury", blows: [50] },
  { kind: "spirit_crane", skill: "healing_wind", healed: 2 },
  { kind: "thunder_fox", skill: "lightning_speed", moveSpeed: 15, seconds: 10.1 },
  { kind: "spirit_crane", skill: "fire_breath", isKnown: false },
] as const)("$kind casts $skill", ({ kind, skill, ...expected }) => {
  const { blows, healed, moveSpeed, seconds, isKnown } = { ...USUAL, ...expected };
  const battle = startPetBattle(kind);
  // The cast lands at 600 and reaches 60, so 660 is just inside. Both are far beyond the pet's own
  // 120, which keeps its plain blows out of the count.
  const [near, far] = [battle.addEnemy(660), battle.addEnemy(661)];
  // Too short for the first regular heal, so the crane's 2 HP must come from the cast.
  battle.run(0.1);
  expect(battle.pet.castSkill(skill, { worldX: 600, worldY: 0 })).toBe(isKnown);
  expect([near.blows, far.blows]).toEqual([blows, []]);
  expect(battle.player.hp - 50).toBe(healed);
  expect(battle.bonuses.moveSpeed ?? 0).toBe(moveSpeed);
  battle.run(seconds);
  expect(battle.bonuses.moveSpeed ?? 0).toBe(0);
});

it("tells what else it could do, and what it has done", () => {
  const battle = startPetBattle("fire_dragon", { level: 20, stage: "growth" });
  const { pet } = battle;
  expect(pet.getAvailableSkills().map(({ id }) => id)).toEqual(["fire_breath", "flame_aura"]);
  battle.addEnemy(50);
  battle.run(0.1);
  expect(pet.getStats()).toEqual({ totalDamage: 26, totalHealing: 0, totalPickups: 0 });
  pet.resetStats();
  expect(pet.getStats().totalDamage).toBe(0);
  expect(
    ["xuanwu", "fire_dragon"].map((kind) => startPetBattle(kind as PetId).pet.processShieldReflect(25)),
  ).toEqual([2, 0]);
});

it("counts what is picked up while it widens the range, until the battle ends", () => {
  const { pet } = startPetBattle("treasure_rat");
  const drop = { type: "exp", value: 1 };
  eventBus.emit("drop:pickup", drop);
  // Ends the listening on the shared bus, so the second drop isn't counted.
  pet.destroy();
  eventBus.emit("drop:pickup", drop);
  expect(pet.getStats().totalPickups).toBe(1);
});

it("tells twice a second how far it fetches", () => {
  const heard: unknown[] = [];
  eventBus.on("petBattle:pickupAttract", (fetched) => heard.push(fetched));
  const { pet, run } = startPetBattle("treasure_rat");
  // The first wait is half a second too, so two are told, at about 0.5 and 1.0, and none at the
  // start.
  run(1.1);
  const told = { petId: pet.getPetData().id, rangeBonus: 0.6 };
  expect(heard).toEqual([told, told]);
});

it("lends a bonus of each type once: the newest", () => {
  const battle = startPetBattle("fire_dragon");
  battle.pet.addBuff("speed", 10, 1000);
  // Has its own 2 seconds: the end of the first bonus after 1 second must take nothing from the
  // 25.
  battle.pet.addBuff("speed", 25, 2000);
  battle.run(1.5);
  expect(battle.bonuses.moveSpeed).toBe(25);
  battle.run(1);
  expect(battle.bonuses.moveSpeed).toBe(0);
});

it.each(PET_IDS)("the sheet of %s says whether it hurts anybody", (kind) => {
  const battle = startPetBattle(kind, { level: 5 });
  const crowd = [...Array(30).keys()].map((i) => battle.addEnemy(8 * i - 120, 1e6));
  // Leaves the player 10 of 100 HP, so that a mechanic that answers to harm has its occasion too.
  battle.hurt(40);
  battle.run(40);
  const isHurtful = crowd.some(({ blows }) => blows.length > 0);
  expect(hurtsEnemies(petOf(kind))).toBe(isHurtful);
});

it("comes to the player's right, lets them come near, and leaps when it is left behind", () => {
  const at = (x: number) => ({ worldX: x, worldY: 0 });
  expect(followStep(undefined, 0, 0, 16)).toEqual({ x: 45, y: 0 });
  expect(followStep(at(35), 0, 0, 16)).toEqual({ x: 35, y: 0 });
  expect(followStep(at(-500), 0, 0, 16)).toEqual({ x: -45, y: 0 });
  expect(followStep(at(145), 0, 0, 1000 / 60).x).toBeCloseTo(137);
  // Slow frames bring it as far as quick ones.
  const half = followStep(at(145), 0, 0, 50);
  // Two steps of 50 ms must end where one of 100 ms does, which a fixed share per call wouldn't
  // give.
  expect(followStep(at(half.x), 0, 0, 50).x).toBeCloseTo(followStep(at(145), 0, 0, 100).x);
});
