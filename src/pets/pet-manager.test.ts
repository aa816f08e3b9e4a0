/*
 * Checks how PetManager mends, grows, feeds, evolves and takes over pets, with a real inventory
 * and a store in memory. Each test begins with an empty store, a new bus and a new bag. A manager
 * is made by calling start, and a second call reads what the first one wrote, which plays a
 * restart of the app. The hatchery is only a function that returns the list in hatched, so a test
 * fills that list before it starts.
 */
import { beforeEach, expect, test } from "vitest";
import { EventBus } from "../core/bus/event-bus";
import { memoryStore, setStore } from "../core/storage/storage";
import { InventorySystem } from "../items/inventory-system";
import { petOf } from "./pet.fixture";
import { calculateDefense, calculatePickupRange } from "./pet-growth";
import { PetManager } from "./pet-manager";
import type { PetData } from "./pet-types";

let bus: EventBus;
let bag: InventorySystem;
let hatched: PetData[];
beforeEach(() => {
  setStore(memoryStore());
  bus = new EventBus();
  bag = new InventorySystem(bus);
  hatched = [];
});

/** The app started anew, with what the device holds. */
const start = () => new PetManager(bus, { getPets: () => hatched }, bag);

// The null in the list is dropped and the pet beside it stays. Its level 3 is kept, while the
// unreadable exp and the absent quality and stage get their defaults.
test("a pet stays that the catalogue doesn't know, with all that is left of a damaged record", () => {
  const stranger = { id: "old", name: "風鷹", level: 3, exp: "many", functions: ["attack", "pickup"] };
  setStore(
    memoryStore([["petManager", JSON.stringify({ activePetId: "old", ownedPets: [stranger, null] })]]),
  );
  // Starting mends the record in memory only. This change makes the manager write it, so the next
  // start reads the mended form.
  start().addPetEssence(1);
  const pets = start();
  expect(pets.getAllPets()).toHaveLength(1);
  expect(pets.getActivePet()).toMatchObject({
    id: "old",
    level: 3,
    exp: 0,
    quality: "common",
    stage: "baby",
  });
  expect(calculateDefense(pets.getAllPets()[0]!)).toBe(0);
});

// The rows fix the costs: 2000 less the 250 left over means that the first seven levels take 1750,
// and 400 + 300 - 200 means that level 9 takes 500. The last row is already at the top level of a
// baby, so even its exp stays at 200.
test.each([
  { level: 1, exp: 0, gains: 2000, becomes: { level: 8, exp: 250 } },
  { level: 9, exp: 400, gains: 300, becomes: { level: 10, exp: 200 } },
  { level: 10, exp: 200, gains: 300, becomes: { level: 10, exp: 200 } },
])("a young pet of level $level that gains $gains is $becomes", ({ gains, becomes, ...young }) => {
  const pets = start();
  pets.addPet(petOf("flame_spirit", { id: "pet", ...young }));
  expect(pets.addExp("pet", gains)).toEqual({
    levelUp: becomes.level > young.level,
    newLevel: becomes.level,
  });
  expect(pets.getPetById("pet")).toMatchObject(becomes);
});

// Level 9 needs 500, so 460 is near enough for one small food to reach level 10. Of the two in the
// bag one is left, because the refused meal takes none.
test("a pet eats what there is, and nothing once it has outgrown its stage", () => {
  const pets = start();
  pets.addPet(petOf("flame_spirit", { id: "pet", level: 9, exp: 460 }));
  expect(pets.feedPet("pet", "pet_food_small")).toBeUndefined();
  bag.addItem("pet_food_small", 2);
  expect(pets.feedPet("pet", "pet_food_small")).toEqual({ levelUp: true, newLevel: 10 });
  expect(pets.feedPet("pet", "pet_food_small")).toBeUndefined();
  expect(bag.getItemCount("pet_food_small")).toBe(1);
});

test("a grown pet evolves for essence and stones, and learns what its kind can", () => {
  const pets = start();
  pets.addPet(petOf("flame_spirit", { id: "pet", level: 10 }));
  pets.addPetEssence(10);
  bag.addSpiritStones(199);
  // One stone short. The refusal must cost nothing, or the single stone added next wouldn't be
  // enough.
  expect(pets.evolvePet("pet")).toEqual({ can: false, reason: "需要 200 靈石" });
  bag.addSpiritStones(1);
  expect(pets.evolvePet("pet")).toEqual({ can: true });
  const { level, stage, skills } = pets.getPetById("pet")!;
  expect({ level, stage, skills }).toEqual({
    level: 10,
    stage: "growth",
    skills: ["basic_attack", "fire_spread"],
  });
  expect([pets.getPetEssence(), bag.spiritStones]).toEqual([0, 0]);
});

// Each row passes the checks that come before the one it is about. The third has no essence
// either, but quality is looked at earlier, so that is the reason given.
test.each([
  { pet: { stage: "baby", level: 9 }, reason: "需要 Lv.10" },
  { pet: { stage: "baby", level: 10 }, reason: "需要 10 靈寵精華" },
  { pet: { stage: "growth", level: 20, quality: "profound" }, reason: "品階不足" },
  { pet: { stage: "perfect", level: 30 }, reason: "已達最高進化" },
] as const)("$pet can't evolve: $reason", ({ pet, reason }) => {
  const pets = start();
  pets.addPet(petOf("fog_fox", { id: "pet", ...pet }));
  expect(pets.canEvolve("pet")).toEqual({ can: false, reason });
});

// The first start takes both pets over and the added essence writes them. The second finds their
// ids in its record and must not add them again.
test("what hatched and never arrived is owned after all, and once", () => {
  hatched = [petOf("flame_spirit", { id: "first" }), petOf("fog_fox", { id: "second" })];
  start().addPetEssence(1);
  expect(
    start()
      .getAllPets()
      .map(({ id }) => id),
  ).toEqual(["first", "second"]);
});

// Floating-point products can differ in their last digits with the order of their factors, so this
// pins the exact result for one pet.
test("stats are multiplied from left to right", () => {
  const pet = petOf("jade_butterfly", { level: 9, quality: "earth" });
  expect(calculatePickupRange(pet)).toBe(28);
});
