/*
 * Drives the tracker with real events and reads the outcome from the achievement record. Each test
 * gets its own bus, game state, pets, record and memory store, so nothing leaks from one to the
 * next or into the shared instances. Most tests follow the path from event to counter to progress;
 * the last two load a record directly and check what survives.
 */
import { beforeEach, expect, test } from "vitest";
import { EventBus } from "../../core/bus/event-bus";
import { GameState } from "../../core/state/game-state";
import { memoryStore, setStore } from "../../core/storage/storage";
import { InventorySystem } from "../../items/inventory-system";
import { petOf } from "../../pets/pet.fixture";
import { PetManager } from "../../pets/pet-manager";
import { getAchievements } from "./achievement-catalogue";
import { AchievementSystem } from "./achievement-system";
import { AchievementTracker } from "./achievement-tracker";

let bus: EventBus;
let achievements: AchievementSystem;
let gameState: GameState;
let pets: PetManager;

// The bus has to exist first, since the game state and the pets are built on it, and the tracker
// comes last because it reads the pets while it is being built.
beforeEach(() => {
  setStore(memoryStore());
  bus = new EventBus();
  achievements = new AchievementSystem();
  gameState = new GameState(bus);
  pets = new PetManager(bus);
  track();
});

/**
 * Reads the variables at the time of the call, so a second call picks up a record that was
 * exchanged in between.
 */
const track = () =>
  new AchievementTracker({ bus, gameState, achievements, inventory: new InventorySystem(bus), pets });

/**
 * Undefined means that no entry was made, which is different from 0.
 */
const progress = (id: string) => achievements.getProgress(id)?.current;

test("a battle counts, its kills and its level too", () => {
  gameState.startBattle("lianqi");
  // Enough for level 2 in battle, which is the value expected under level_10.
  gameState.addExp(300);
  for (let i = 0; i < 12; i++) gameState.recordKill();
  gameState.endBattle(true);
  expect([
    progress("first_battle"),
    progress("kill_1000"),
    progress("level_10"),
    progress("realm_lianqi"),
  ]).toEqual([1, 12, 2, 1]);
});

test("a pet counts that came before anybody listened", () => {
  // The tracker from the setup still holds the old record and writes the pet there. The new record
  // therefore stays empty until a new tracker is built and catches up.
  achievements = new AchievementSystem();
  pets.addPet(petOf("flame_spirit"));
  expect(progress("collect_pet_1")).toBeUndefined();
  track();
  expect(progress("collect_pet_1")).toBe(1);
});

test("what was seen twice counts once, also after a save and a load", () => {
  bus.emit("immortal:summonComplete", "shi_gang");
  bus.emit("immortal:summonComplete", "shi_gang");
  // The trip through JSON shows that the list of those seen survives a save; a Set would come back
  // as an empty object. The name sent twice counts once and the new one makes it 2.
  achievements.importMeta(JSON.parse(JSON.stringify(achievements.exportMeta())));
  bus.emit("immortal:summonComplete", "su_wangji");
  expect(progress("collect_immortal_5")).toBe(2);
});

test("whoever waits for an achievement hears of it once, with its last step", () => {
  const heard: string[] = [];
  bus.on("achievement:unlocked", ({ achievement }) => heard.push(achievement.id));
  // Starts at 8, so the pieces bring 9, 10 and 11. Only the step from 9 to 10 crosses the target;
  // 11 must stay silent.
  achievements.setMeta("craft_count", 8);
  for (let piece = 9; piece <= 11; piece++) {
    bus.emit("achievement:craftComplete");
    expect(heard).toEqual(piece < 10 ? [] : ["craft_10"]);
  }
  for (let again = 0; again < 2; again++)
    bus.emit("easterEgg:achievement", { achievementId: "easter_hoarder" });
  expect(heard).toEqual(["craft_10", "easter_hoarder"]);
});

test("the last achievement counts the others", () => {
  // The first 28 rows are those above all_achievements. Setting them directly doesn't trigger a
  // recount, so an event has to follow; the one sent completes a row that is already complete and
  // leaves the sum at 28.
  for (const { id, target } of getAchievements().slice(0, 28)) achievements.setProgress(id, target);
  bus.emit("achievement:perfectClear");
  expect(progress("all_achievements")).toBe(28);
});

test("a save without achievements leaves those in memory", () => {
  achievements.setProgress("battle_10", 4);
  achievements.importProgress({});
  expect(progress("battle_10")).toBe(4);
});

test("what the record of old knows is neither lost nor claimed twice beside a save's own achievements", () => {
  const old = [
    { id: "collect_pet_1", current: 1, claimed: true },
    { id: "battle_10", current: 7 },
  ];
  // The older record knows one pet as claimed and a battle count that the save lacks.
  setStore(memoryStore([["achievements_data", JSON.stringify(old)]]));
  achievements.importProgress({
    collect_pet_1: { current: 1, claimed: false },
    recipe_15: { current: 3, claimed: false },
  });
  // The claimed mark wins over the save's false, the save's own recipe count stays, and battle_10
  // is added with claimed filled in as false.
  expect(achievements.exportProgress()).toEqual({
    collect_pet_1: { current: 1, claimed: true },
    recipe_15: { current: 3, claimed: false },
    battle_10: { current: 7, claimed: false },
  });
});
