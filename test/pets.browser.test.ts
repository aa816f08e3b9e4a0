/*
 * Plays the pet screens and pets in battle in the real game, by taps on words and places as a
 * player would make them. A test starts a game with a prepared storage, lets game time pass in
 * small steps with `run`, and then checks what is on screen, what was saved or what the battle's
 * objects hold. Time has to be run after a tap before its result can be looked for. Starting again
 * with the same storage stands for closing and reopening the game.
 */
import { expect, test } from "vitest";
import { getDataText } from "../src/core/locale";
import { memoryStore } from "../src/core/storage/storage";
import { feedPet } from "./driver/pet-screens";
import { type PlayedGame, startGame } from "./driver/start-game";
import { countStock } from "./driver/stock";

const MINUTE = 60_000;
const BEGINNERS_PETS = ["flame_spirit", "parasitic_worm", "blood_jade_spider"];

interface PetRecord {
  activePetId: string;
  ownedPets: { id: string; configId: string; level: number; stage: string; skills: string[] }[];
  petEssence: number;
}

/**
 * Reads what was saved, not what the game holds in memory. Before the first save it gives an empty
 * record, whose fields are undefined in spite of the type.
 */
const petsOf = (game: PlayedGame): PetRecord => JSON.parse(game.storage.getItem("petManager") ?? "{}");

async function openPets(game: PlayedGame): Promise<void> {
  await game.open("LobbyScene");
  await game.run(0.5);
  await game.tapText(game.word("nav.pet"));
  await game.run(0.5);
}

test("an egg is laid, warms while the game is closed, and its pet stands among the others", async () => {
  const storage = memoryStore([
    ["intro_completed", "true"],
    ["petHatchSystem", '{"eggs":[{"id":"egg","quality":"rare"}]}'],
  ]);
  // Both games share this `storage` object, and it is all that passes from one to the other.
  const game = await startGame({ storage, lessons: false });
  await openPets(game);
  await game.tapText(game.word("pet.tabHatching"));
  // The slot's label may be broken over several lines or objects on screen, so its first word has
  // to do for finding it.
  await game.tapText(game.word("pet.emptySlot").split(" ")[0] ?? "");
  await game.run(0.1);
  // A rare egg takes half an hour from the moment it is laid.
  expect(game.shows("30:00")).toBe(true);

  // 29.95 minutes leave 0.05, that is 3 seconds. Opening the pets takes about one of them, so the
  // egg is still warming when the tab comes up and hatches before the eyes in the 5 seconds that
  // follow.
  const later = await startGame({ storage, lessons: false, time: game.clock.now() + 29.95 * MINUTE });
  await openPets(later);
  await later.tapText(later.word("pet.tabHatching"));
  await later.run(5);
  // The panel has turned to it.
  const [pet] = petsOf(later).ownedPets;
  // Which pet comes out is left to chance; only the set it is drawn from is certain.
  expect(BEGINNERS_PETS).toContain(pet?.configId);
  await later.tapText("Lv.1");
  await later.run(0.5);
  await later.tapText(later.word("pet.deployBtn"));
  await later.run(0.5);
  // Deploying has to reach the save and not just the label on the button.
  expect(petsOf(later).activePetId).toBe(pet?.id);
  expect(later.shows(later.word("pet.deployed"))).toBe(true);
  // A fault in either game counts, the one that laid the egg or the one that hatched it.
  expect([...game.errors, ...later.errors]).toEqual([]);
});

test("a press anywhere on a locked incubator buys it, or says what is missing", async () => {
  const enter = async (spiritStones: number) => {
    const inventory = JSON.stringify({ spiritStones });
    const game = await startGame({
      lessons: false,
      storage: { intro_completed: "true", zovavid_inventory: inventory },
    });
    await openPets(game);
    await game.tapText(game.word("pet.tabHatching"));
    await game.run(0.3);
    // A bare place inside the incubator, not one of its words: the whole box has to take the
    // press.
    await game.tap(285, 290);
    await game.run(0.3);
    return game;
  };
  // The two purses lie on either side of the price of 10,000: one stone too few is refused, the
  // exact sum is enough.
  const poor = await enter(9999);
  expect(poor.shows(poor.word("hatchReason.notEnoughStones"))).toBe(true);
  const rich = await enter(10_000);
  expect(rich.shows(rich.word("pet.unlockSuccess", { cost: "10,000" }))).toBe(true);
  // Without a saved record the empty text makes `JSON.parse` throw, so a missing save can't pass
  // unnoticed.
  expect(JSON.parse(rich.storage.getItem("petHatchSystem") ?? "").unlockedSlots).toBe(2);
});

test("a pet is fed until it's grown, and evolves when everything is there", async () => {
  // At 420 two meals of 50 come to 520, which carries the pet from level 9 to 10. The purse below
  // holds 199, one less than evolving costs.
  const pet = { id: "pet", configId: "flame_spirit", level: 9, exp: 420, skills: ["basic_attack"] };
  const game = await startGame({
    lessons: false,
    storage: {
      intro_completed: "true",
      petManager: JSON.stringify({ activePetId: "pet", ownedPets: [pet], petEssence: 10 }),
      zovavid_inventory: JSON.stringify({
        inventory: [["pet_food_small", { itemId: "pet_food_small", quantity: 3 }]],
        spiritStones: 199,
      }),
    },
  });
  await openPets(game);
  await game.tapText("Lv.9");
  await game.run(0.5);
  await feedPet(game);
  expect(
    game.shows(game.word("pet.feedMsg", { name: getDataText("pets", "flame_spirit", "name"), exp: 50 })),
  ).toBe(true);
  await feedPet(game);
  expect(game.shows("Lv.10")).toBe(true);
  // Level 10 is as far as this stage goes. The press has to be refused with a reason and must not
  // use up food.
  await game.tapText(game.word("pet.feedBtn"));
  await game.run(0.3);
  expect(game.shows(game.word("pet.feedBlockedMax"))).toBe(true);
  // Two of the three were eaten. Had the refused press taken one as well, none would be left.
  expect(game.storage.getItem("zovavid_inventory")).toContain('"itemId":"pet_food_small","quantity":1');

  await game.tapText(`★ ${game.word("pet.evolveButton")}`);
  await game.run(0.3);
  expect(game.shows(game.word("petReason.lingshiInsufficient", { count: 200 }))).toBe(true);

  const again = await game.reload();
  // Changes the stored text by hand, and the reload after it makes the game start from that. If
  // the amount weren't written in just this form, `replace` would change nothing and the evolution
  // below would fail for want of a stone.
  again.storage.setItem(
    "zovavid_inventory",
    (again.storage.getItem("zovavid_inventory") ?? "").replace('"spiritStones":199', '"spiritStones":200'),
  );
  const rich = await again.reload();
  await openPets(rich);
  await rich.tapText("Lv.10");
  await rich.run(0.5);
  await rich.tapText(`★ ${rich.word("pet.evolveButton")}`);
  await rich.run(0.5);
  await rich.tapText(rich.word("pet.confirmYes"));
  await rich.run(0.5);
  // Compares just the fields named here. The essence of 10 is used up, the level stays, and the
  // new stage brings a second skill beside the old one.
  expect(petsOf(rich)).toMatchObject({
    petEssence: 0,
    ownedPets: [{ level: 10, stage: "growth", skills: ["basic_attack", "fire_spread"] }],
  });
  expect(rich.shows(rich.word("pet.stageGrowth"))).toBe(true);
  expect([...game.errors, ...rich.errors]).toEqual([]);
});

test("one touch leads from a pet's sheet to another tab, and the pet is there again on the way back", async () => {
  const pet = { id: "pet", configId: "flame_spirit", level: 9 };
  const petManager = JSON.stringify({ activePetId: null, ownedPets: [pet] });
  const game = await startGame({ lessons: false, storage: { intro_completed: "true", petManager } });
  await openPets(game);
  const title = `${getDataText("pets", "flame_spirit", "name")} ${game.word("pet.detailSuffix")}`;
  // Whether the pet's sheet was showing after each touch, in order. The whole way is compared at
  // once, so a failure shows which step went wrong.
  const seen: boolean[] = [];
  const touch = async (words: string) => {
    await game.tapText(words);
    await game.run(0.5);
    seen.push(game.shows(title));
  };
  await touch("Lv.9");
  await touch(game.word("pet.tabCollection"));
  await touch(getDataText("pets", "flame_spirit", "name"));
  await touch(game.word("pet.tabHatching"));
  await touch(game.word("pet.tabMyPets"));
  // Opened from the list, gone on the collection tab, opened again from there, gone among the
  // eggs, and back by itself on the pets' tab.
  expect(seen).toEqual([true, false, true, false, true]);
  // Beside the sheet, which lets the pet go.
  await game.tap(195, 300);
  await touch(game.word("pet.tabHatching"));
  await touch(game.word("pet.tabMyPets"));
  // The first five were judged above. Once the sheet has been closed by hand, going away and
  // coming back must not open it again.
  expect(seen.slice(5)).toEqual([false, false]);
  expect(game.errors).toEqual([]);
});

test("the collection costs nothing more when it's opened again", async () => {
  const game = await startGame({ lessons: false, storage: { intro_completed: "true" } });
  await openPets(game);
  await game.tapText(game.word("pet.tabCollection"));
  const look = async () => {
    // Swipes upwards by 270 a time, so that cards further down get drawn too; those that are never
    // seen might cost nothing and hide a leak.
    for (let swipe = 0; swipe < 5; swipe++) await game.drag(195, 620, 195, 350, 0.15);
    await game.tapText(game.word("pet.filterAttack"));
    await game.run(0.2);
    await game.tapText(game.word("pet.filterAll"));
    // Beside the panel, which closes it.
    await game.tap(195, 100);
    await game.run(0.5);
    // Opened again before counting, so that each count is taken in the same state.
    await game.tapText(game.word("nav.pet"));
    await game.run(1);
    return { ...countStock(game.game), textures: Object.keys(game.game.textures.list).length };
  };
  await look();
  // The first look makes textures and objects that are meant to stay. The second is the measure,
  // and the tenth has to equal it exactly; even one object more a time would show.
  const once = await look();
  for (let again = 0; again < 7; again++) await look();
  expect(await look()).toEqual(once);
});

test("the pet that is out keeps up in battle, fights, and leaves nothing behind", async () => {
  const game = await startGame({ lessons: false });
  // The first battle also makes what all later ones share.
  await game.startBattle();
  await game.startBattle("fanren", { god: true, pet: "soul_banner+25" });
  await game.walkToRemains();
  const { scene } = game.view;
  game.view.crowd(30);
  // Holds one direction down to the end of the test, so the player keeps walking and a pet that
  // stands still falls behind.
  game.hold(1, 0);
  const before = game.state.battleState?.killCount ?? 0;
  // Whoever falls now falls to the pet.
  scene.combatSystem.setPlayerAttackDisabled(true);
  // Emptied after its last use, so that the game can't switch the player's attack on again in the
  // course of the battle. The learned skills go too, as they would kill on their own.
  scene.combatSystem.setPlayerAttackDisabled = () => {};
  scene.skillSystem.learnedSkills.clear();
  await game.run(8);
  const pet = scene.petFollower!;
  // After 8 seconds of walking the pet has to be within 150 of the player.
  expect(Math.hypot(pet.worldX - scene.player.worldX, pet.worldY - scene.player.worldY)).toBeLessThan(150);
  expect(game.state.battleState?.killCount).toBeGreaterThan(before);

  pet.setActive(false);
  const place = [pet.worldX, pet.worldY];
  await game.run(1);
  // The player walks on during this second, so an active pet would have moved.
  expect([pet.worldX, pet.worldY]).toEqual(place);
  pet.setActive(true);
  await game.run(0.1);
  expect(pet.worldX).not.toBe(place[0]);
  expect(game.errors).toEqual([]);
  // Stricter than a look at the errors: a single forgotten listener, timer, tween or object fails
  // the test.
  expect(await game.leftovers()).toEqual({ listeners: 0, timers: 0, tweens: 0, objects: 0 });
});

test("a swarm's armour catches a life that runs out, and that's no revive", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { pet: "swarm_bug+25" });
  await game.walkToRemains();
  // Answers whatever the game asks until there is nothing left to answer; an open question could
  // hold up the battle.
  while (await game.answer());
  const { petBattleSystem } = game.view.scene;
  // Enough for five bugs: the first may have died on the way.
  for (let kill = 0; kill < 250; kill++)
    petBattleSystem?.notifyEnemyDeath({ x: 2000, y: 2000, maxHp: 50, type: "normal", isElite: false });
  await game.run(0.1);
  const battle = game.state.battleState!;
  // Sets the life to nothing directly, past any damage rules, so the armour has to act on the
  // empty life itself.
  game.state.updatePlayerHp(0);
  await game.run(0.1);
  expect(battle.playerHp).toBeGreaterThanOrEqual(battle.playerMaxHp / 2);
  // A revive would also fill the life up again. The flag tells the two apart: it has to be unused
  // still, and no death may be under way.
  expect([battle.hasRevived, game.view.scene.deathManager.isDying, game.errors]).toEqual([false, false, []]);
});

test("the first egg's lesson begins at once, leads to the incubators, and is heard once", async () => {
  // `lessons` isn't switched off here as in the other tests, since the lesson is what is being
  // tested.
  const game = await startGame({ storage: { intro_completed: "true" } });
  await game.open("LobbyScene");
  // Sends the event anew with each call, so a second call asks whether the lesson would come
  // again.
  const isTaught = async () => {
    game.events.emit("pet:egg_obtained", { quality: "common" });
    await game.run(0.1);
    return game.shows(game.word("tutorial.petHatchEggObtained"));
  };
  expect(await isTaught()).toBe(true);
  // Taps through the lesson however many steps it has, and ends when nothing asks to go on.
  while (game.shows(game.word("tutorial.tapContinue"))) {
    await game.tapText(game.word("tutorial.tapContinue"));
    await game.run(0.1);
  }
  await game.run(1);
  // The order matters: the screen is read before `isTaught` sends the event again. The event only
  // tells of an egg and puts none into the storage, so the incubators the lesson led to say that
  // there are no eggs.
  expect([game.shows(game.word("pet.noEggs")), await isTaught()]).toEqual([true, false]);
});
