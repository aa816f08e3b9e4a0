/*
 * Feeds damaged and nonsensical save codes to the import and checks that each is either refused
 * without a trace or gives a game that can be played. A rich save is made on one device, spoiled
 * as a record or torn as a text, and imported on another. The systems are shared singletons that
 * work on whichever store was set last, so opening a device redirects them all. A last test takes
 * such a save through the real start, lobby and battle.
 */
import { compressToEncodedURIComponent } from "lz-string";
import { afterEach, expect, test } from "vitest";
import { achievementSystem } from "../src/account/achievements/achievement-system";
import { getCurrentSkinId } from "../src/account/skin-resolver";
import { staminaSystem } from "../src/account/stamina-system";
import { supporterSystem } from "../src/account/supporter-system";
import { attackOf } from "../src/battle/gear/worn-stat-rules";
import { getBossForRealm } from "../src/bosses/boss-catalogue";
import { initLocale } from "../src/core/locale";
import { GameLogger } from "../src/core/logger";
import { chance, pick, randomInt, seededDice, setRandom } from "../src/core/random";
import { checkOf } from "../src/core/save/save-code";
import { keptRecords } from "../src/core/storage/kept-records";
import { type KeyValueStore, memoryStore, setStore } from "../src/core/storage/storage";
import { isRecord } from "../src/core/storage/stored-values";
import { lastWishSystem } from "../src/immortals/last-wish-system";
import { inventorySystem } from "../src/items/inventory-system";
import { nextGoal } from "../src/lobby/hub/goals";
import { petOf } from "../src/pets/pet.fixture";
import { petHatchSystem } from "../src/pets/pet-hatch-system";
import { petManager } from "../src/pets/pet-manager";
import { gameManager, gameState, saveSystem } from "../src/services";
import { startGame } from "./driver/start-game";

const SLOT = "zovavid_save_slot0";
const FOREIGN_KEYS = ["zovavid_save_slot1", "zovavid_unfinished", "father_spirit_cooldown", "__proto__"];
/** Stands for a number that JSON can hold and `JSON.stringify` never writes. */
const ENDLESS = "1e999";
/**
 * Names like "constructor" are inherited by ordinary objects, so a plain lookup in a table would
 * find something under them. The rest are wrong types, an overlong text and numbers far outside
 * their range.
 */
const NONSENSE: readonly unknown[] = [
  ...[null, true, "", "constructor", "__proto__", "x".repeat(3000), [], {}, [null], { constructor: 1 }],
  ...[-1, 0.5, 1e300, -1e300, ENDLESS],
];

afterEach(() => {
  setRandom();
  setStore(memoryStore());
});

/** A device whose keys can be counted. */
function openDevice(): KeyValueStore & { entries: Map<string, string> } {
  const entries = new Map<string, string>();
  const store = {
    entries,
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, text: string) => void entries.set(key, text),
    removeItem: (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
  };
  // From here on the game's systems read and write this device; an earlier one keeps its entries
  // but is no longer used.
  setStore(store);
  return store;
}

/** The save of somebody who has a little of everything. */
function saveOfPlayer(): string {
  const device = openDevice();
  device.setItem("intro_completed", "true");
  // No story of a victory stands between this player and home.
  for (const told of ["first_clear_fanren_guide", "zovavid_realm_seal_shown_lianqi"])
    device.setItem(told, "true");
  device.setItem("game_locale", "en");
  device.setItem("gameSettings", '{"bgmVolume":35,"vibration":false}');
  device.setItem("consecutive_defeat_count", "2");
  device.setItem("zovavid_tutorial", '{"completedSequences":["movement"]}');
  device.setItem("zovavid_ad_usage", '{"date":"2026-03-09","usage":{"lingshi":2}}');
  // The keys above must be in place before this, and the changes below must follow `load()`, which
  // could otherwise replace them.
  saveSystem.init();
  saveSystem.load();
  inventorySystem.addItem("weapon_poyao_sword", 1, {
    bonusStats: [{ stat: "attack", value: 7, isPercent: false }],
    enhanceLevel: 3,
    locked: false,
  });
  inventorySystem.equipItem("weapon_poyao_sword", "weapon");
  inventorySystem.addSpiritStones(500);
  supporterSystem.addTitle("慈悲修士");
  supporterSystem.setSelectedTitle("慈悲修士");
  petManager.addPet(petOf("fortune_cat"));
  petHatchSystem.addEgg("rare", "chest_gold");
  // Of the two eggs, the rare one stays in stock and the common one is hatching, so the save holds
  // both states.
  petHatchSystem.startHatching(petHatchSystem.addEgg("common", "chest_gold").id);
  lastWishSystem.recordFirstSummon("su_wangji");
  achievementSystem.setProgress("battle_10", 4);
  achievementSystem.setMeta("collect_immortal_ids", ["su_wangji"]);
  gameManager.updatePlayerData({
    clearedRealms: ["fanren"],
    selectedRealm: "lianqi",
    currentImmortal: "su_wangji",
    firstImmortalId: "shi_gang",
    unlockedSkills: ["poison_gu"],
    evolvedSkills: ["sword_control"],
  });
  saveSystem.save();
  return device.getItem(SLOT) ?? "";
}

/**
 * `JSON.stringify` turns Infinity into null, so the mark travels as a text and loses its quotes
 * here: "1e999" becomes 1e999, which `JSON.parse` reads as Infinity.
 */
const write = (value: unknown): string => JSON.stringify(value).replaceAll(`"${ENDLESS}"`, ENDLESS);

/** Puts nonsense somewhere into a record, or into one that lies in it as a text. */
function spoil(value: unknown): unknown {
  // A text that begins with a bracket is taken for JSON and must parse, also when a later pass
  // meets it again. No text in `NONSENSE` may therefore begin with one.
  if (typeof value === "string" && /^[[{]/.test(value) && chance(0.9)) return write(spoil(JSON.parse(value)));
  if (Array.isArray(value) && value.length > 0 && chance(0.9)) {
    const place = randomInt(0, value.length - 1);
    return value.with(place, spoil(value[place]));
  }
  // The descent ends here: at a plain value, an empty container, or by chance on the way (3 in 100
  // for a record, 1 in 10 for a list or a nested text).
  if (!isRecord(value) || Object.keys(value).length === 0 || chance(0.03)) return pick(NONSENSE);
  const key = pick(Object.keys(value));
  const { [key]: field, ...others } = value;
  // One time in twenty the field moves under a foreign name, otherwise the damage goes one level
  // deeper. The computed key makes even "__proto__" an ordinary own field. Copies are returned, so
  // the argument stays as it was.
  return chance(0.05) ? { ...others, [pick(FOREIGN_KEYS)]: field } : { ...value, [key]: spoil(field) };
}

/**
 * The check is computed from the damaged payload, so it matches, and the import has to judge the
 * content itself.
 */
const seal = (payload: string): string => ["XXGM1", "1.3.0", payload, checkOf(payload)].join("|");

/** A code that is damaged as a text: cut, or with other characters, and at times with the right check all the same. */
function tear(code: string): string {
  const at = randomInt(0, code.length);
  const torn =
    code.slice(0, at) + pick(["", "|", "$", "aaaa", "\n", "仙"]) + code.slice(at + randomInt(0, 3));
  // Half of the torn codes get a matching check again. The third part is taken as payload; if the
  // tear removed the bars there may be none, and an empty payload is sealed.
  return chance(0.5) ? torn : seal(torn.split("|")[2] ?? "");
}

/**
 * Uses the imported game the way a player would: load, goals, skin, pets, stamina, a won battle,
 * then save and load again. The limit on the attack shows that absurd enhancement levels don't get
 * through to a battle.
 */
function playOn(): void {
  initLocale();
  saveSystem.init();
  expect(saveSystem.load()).toBe(true);
  nextGoal();
  getCurrentSkinId();
  for (const pet of petManager.getAllPets()) petManager.addExp(pet.id, 100);
  const { selectedRealm = "fanren" } = gameManager.playerData;
  staminaSystem.consumeForBattle();
  expect(staminaSystem.getCurrent()).toBeGreaterThanOrEqual(0);
  gameState.startBattle(selectedRealm);
  getBossForRealm(selectedRealm);
  expect(attackOf(selectedRealm, inventorySystem.calculateEquipmentBonuses())).toBeLessThan(1e5);
  gameState.endBattle(true);
  expect(saveSystem.save()).toBe(true);
  expect(saveSystem.load()).toBe(true);
}

test("a thousand damaged codes change nothing, or bring a game that can be played", () => {
  GameLogger.setLevel(0);
  // Seeded, so every run makes the same thousand codes and a failure can be repeated.
  setRandom(seededDice(1));
  const save = saveOfPlayer();
  const device = openDevice();
  const known = new Set([...keptRecords.keys, SLOT, "zovavid_open_page", "zovavid_news"]);
  // Stored entries, player data and progress as one text, so a refused code that changed any of
  // them shows up in a single comparison.
  const wholeGame = () => write([[...device.entries], gameManager.playerData, gameState.exportProgress()]);
  const taken: boolean[] = [];
  for (let i = 0; i < 1000; i++) {
    let record: unknown = JSON.parse(save);
    // Each pass works on the result of the last. With 0 passes the record stays whole.
    for (let places = randomInt(0, 8); places > 0; places--) record = spoil(record);
    // The trailing space is part of the payload, so the check covers it too.
    const code = seal(`${compressToEncodedURIComponent(write(record))} `);
    const before = wholeGame();
    // Every fourth code, 250 in all, is also torn as a text.
    const result = saveSystem.importSaveCode(i % 4 === 0 ? tear(code) : code);
    taken.push(result.success);
    if (result.success) playOn();
    else {
      expect(result.error).toMatch(/^\S.+/);
      expect(wholeGame()).toBe(before);
    }
    // A code must not plant keys of its own. Only known ones may exist, besides those with
    // "_unreadable_" in their name.
    const strange = [...device.entries.keys()].filter(
      (key) => !known.has(key) && !key.includes("_unreadable_"),
    );
    expect(strange).toEqual([]);
  }
  // Both outcomes must be frequent, or the loop would pass while testing just one branch.
  expect(taken.filter(Boolean).length).toBeGreaterThan(500);
  expect(taken.filter((isTaken) => !isTaken).length).toBeGreaterThan(200);
});

test("a save full of foreign names and numbers opens the lobby and starts a battle", async () => {
  GameLogger.setLevel(0);
  const save = JSON.parse(saveOfPlayer());
  Object.assign(save.playerData, {
    currentImmortal: "constructor",
    firstImmortalId: "constructor",
    selectedRealm: "huashen",
    unlockedSkills: ["constructor", 4],
    evolvedSkills: ["__proto__"],
    stamina: -1e300,
    lastStaminaRecover: -1e300,
    level: ENDLESS,
  });
  // `externalSystems` holds its values as texts, so each is written by itself. Inside a text the
  // mark's quotes would be escaped, and the outer `write` wouldn't find it.
  save.externalSystems.zovavid_supporter = write({ selectedTitle: "constructor", titles: ["toString"] });
  save.externalSystems.zovavid_inventory = write({
    inventory: [["constructor", { itemId: "constructor", equipmentData: { enhanceLevel: ENDLESS } }]],
    equipped: { weapon: "constructor" },
    spiritStones: ENDLESS,
  });
  const device = openDevice();
  const code = seal(`${compressToEncodedURIComponent(write(save))} `);
  expect(saveSystem.importSaveCode(code)).toEqual({ success: true });

  // The game starts on the device that took the import, so the save is found as after a real one.
  const game = await startGame({ storage: device, lessons: false });
  await game.tapText(game.word("buttons.start"));
  await game.waitForScene("LobbyScene");
  // A battle costs stamina, so getting there also shows that the stored -1e300 isn't taken as it
  // stands.
  await game.tapText(game.word("buttons.continue"));
  await game.waitForScene("BattleScene");
  await game.walkToRemains();
  expect(game.errors).toEqual([]);
});
