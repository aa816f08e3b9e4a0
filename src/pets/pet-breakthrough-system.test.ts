/*
 * Tries breakthroughs on a pet with a fixed stock of materials and compares each answer, be it a
 * success, a failure or a refusal.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { setRandom } from "../core/random";
import { memoryStore, setStore } from "../core/storage/storage";
import { petOf } from "./pet.fixture";
import { PetBreakthroughSystem } from "./pet-breakthrough-system";
import type { PetData } from "./pet-types";

// A system reads its materials when it is made, so the empty store has to be there before.
beforeEach(() => setStore(memoryStore()));
afterEach(() => setRandom());

function start(pet: PetData) {
  const system = new PetBreakthroughSystem({ getPetById: () => pet, save: () => {} });
  system.addMaterial("breakthrough_stone", 9);
  system.addMaterial("attack_essence", 90);
  return () => system.breakthrough(pet.id);
}

test("a pet breaks through twice", () => {
  const tryOnce = start(petOf("flame_spirit"));
  // The first two cost 1 and 2 stones. The third is refused for the count, although 6 are left.
  expect([tryOnce(), tryOnce(), tryOnce()]).toEqual([
    { success: true, newQuality: "spirit" },
    { success: true, newQuality: "profound" },
    { success: false, error: "已達最高突破" },
  ]);
});

test("a failed one costs its materials, and no try", () => {
  const pet = petOf("swarm_bug");
  const tryOnce = start(pet);
  // A throw of 0.8 fails at a chance of 0.8. Each try costs 3 of the 9 stones, so the fourth can't
  // be paid.
  setRandom(() => 0.8);
  expect(
    [tryOnce(), tryOnce(), tryOnce(), tryOnce()].map((result) => !result.success && result.error),
  ).toEqual([...Array(3).fill("突破失敗，材料已消耗"), "突破石不足"]);
  expect(pet.breakthroughCount).toBeUndefined();
});

test.each([
  [petOf("zhuque"), "無法突破"],
  [petOf("fire_dragon", { quality: "heaven" }), "已達最高品階"],
])("%o can't", (pet, error) => expect(start(pet)()).toEqual({ success: false, error }));
