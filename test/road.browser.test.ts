/*
 * Walks the way between lobby, battle, story and result as a player would, mostly by tapping texts
 * looked up through `game.word`. A test starts from a prepared storage or a written save slot, and
 * results are read from the screen, from the stored JSON or from the game's state. Game time moves
 * only as far as a test runs frames or advances the clock, so the short runs between taps let
 * scenes and panels settle. Where a test reloads, a second game takes over the storage, and the
 * errors of both are checked.
 */
import { expect, test } from "vitest";
import { SAVE_VERSION, writeRecord } from "../src/core/save/save-record";
import { type PlayedGame, startGame } from "./driver/start-game";

const SLOT = "zovavid_save_slot0";
const MINUTE = 60_000;

/** The lobby as it opens for somebody with this record. */
async function comeHome(
  game: PlayedGame,
  playerData: Record<string, unknown>,
  progressState: Record<string, unknown> = {},
): Promise<void> {
  // The slot must be written before the lobby opens, because opening it loads the record.
  game.storage.setItem(SLOT, writeRecord({ version: SAVE_VERSION, playerData, progressState }));
  await game.open("LobbyScene");
  await game.run(0.5);
}

/**
 * The stored text as it is, or an empty one before anything was saved; callers search it or parse
 * it themselves.
 */
const bagOf = (game: PlayedGame): string => game.storage.getItem("zovavid_inventory") ?? "";

test("a battle costs stamina once, and what the player was away for comes back", async () => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  const start = game.word("buttons.continue");
  const shown = (current: number) => game.shows(game.word("lobby.staminaLabel", { current, max: 50 }));

  // A battle costs 5, so with 4 the tap must leave the player in the lobby. After 6.5 minutes one
  // point has come back and the label shows 5.
  await comeHome(game, { stamina: 4, lastStaminaRecover: game.clock.now() });
  await game.tapText(start);
  await game.run(1);
  expect(game.scenes).toEqual(["LobbyScene"]);
  game.clock.advance(6.5 * MINUTE);
  await game.run(1);
  expect(shown(5)).toBe(true);

  // An ad may lift it above the maximum.
  await comeHome(game, { stamina: 65, lastStaminaRecover: game.clock.now() });
  expect(shown(65)).toBe(true);

  // One point returns every six minutes: 25 minutes give 4 whole points, so 40 becomes 44. The
  // next 120 minutes would give 20 more, but recovery stops at the maximum of 50.
  await comeHome(game, { stamina: 40, lastStaminaRecover: game.clock.now() - 25 * MINUTE });
  expect(shown(44)).toBe(true);
  game.clock.advance(120 * MINUTE);
  expect(shown(50)).toBe(true);

  // Two quick taps must start one battle: one game is counted, and 50 - 5 = 45 is left afterwards.
  await game.tapText(start);
  await game.tapText(start);
  await game.waitForScene("BattleScene");
  await game.run(1);
  expect(game.state.progressState.totalGamesPlayed).toBe(1);
  await game.open("LobbyScene");
  expect(shown(45)).toBe(true);
  expect(game.errors).toEqual([]);
});

test("the first defeat is consoled, the second has a result", async () => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  await game.startBattle();
  game.view.scene.endBattle(false);
  await game.waitForScene("IntroStoryScene");
  await game.run(1);
  await game.tapText(game.word("story.skipIntro"));
  await game.tapText(game.word("story.confirmSkip"));
  await game.waitForScene("LobbyScene");
  // Compares raw text, so it also depends on `itemId` and `quantity` being stored side by side in
  // this order.
  expect(bagOf(game)).toContain('"itemId":"geng_jing","quantity":3');

  await game.startBattle();
  game.view.scene.endBattle(false);
  await game.waitForScene("ResultScene");
  // Counting begins once the result is open, so only saves made from here on matter; the two taps
  // below must add up to one.
  let saves = 0;
  game.events.on("save:complete", () => {
    saves += 1;
  });
  await game.run(2);
  // Two thumbs at once, or one that trembles.
  await Promise.all([1, 2].map(() => game.tapText(game.word("result.returnToLobby"))));
  await game.waitForScene("LobbyScene");
  expect(saves).toBe(1);
  expect(game.errors).toEqual([]);
});

test("the first boss opens the next realm, which stays chosen", async () => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  await game.startBattle();
  await game.walkToRemains();
  game.view.summonBoss();
  await game.run(1);
  game.view.scene.endBattle(true);
  await game.waitForScene("ResultScene");
  // Taps through a story of unknown length until the button home appears. After some sixty
  // chapters it throws with a description of the screen instead of going on forever.
  for (let chapter = 0; !game.shows(game.word("result.returnToLobby")); chapter++) {
    if (chapter > 60) throw new Error(game.describe());
    await game.tap(195, 500);
    await game.run(0.2);
  }
  await game.run(0.5);
  await game.tapText(game.word("result.returnToLobby"));
  await game.waitForScene("IntroStoryScene");
  await game.run(1);
  await game.tapText(game.word("story.skipIntro"));
  await game.tapText(game.word("story.confirmSkip"));
  await game.waitForScene("LobbyScene");
  await game.run(0.5);
  expect(game.shows(game.word("lobby.newRealmUnlocked"))).toBe(true);
  const chests = JSON.parse(game.storage.getItem(SLOT) ?? "").progressState.chestProgress.chests;
  // The new realm's chest is listed in the saved record, but the victory in the realm before it
  // hasn't earned it.
  expect(chests.lianqi_copper).toBe("not_achieved");
  expect(bagOf(game)).toContain("recipe_duanshui_sword");

  const lianqi = game.word("lobby.realmLabel", { realm: game.word("realms.lianqi") });
  await game.tap(305, 192);
  await game.run(0.5);
  expect(game.shows(lianqi)).toBe(true);
  expect(game.shows(game.word("lobby.newRealmUnlocked"))).toBe(false);
  // Starts again from what was stored, so the label below proves that the chosen realm was saved
  // and not just shown.
  const again = await game.reload();
  await again.tapText(again.word("buttons.start"));
  await again.waitForScene("LobbyScene");
  expect(again.shows(lianqi)).toBe(true);
  expect([...game.errors, ...again.errors]).toEqual([]);
});

test("the lobby points to what can be done, and looks again when a place is left", async () => {
  const storage = {
    intro_completed: "true",
    zovavid_inventory: JSON.stringify({ spiritStones: 500 }),
    // She in the banner has said enough for now.
    zovavid_next_reward_time: String(new Date(2026, 2, 9, 11).getTime()),
  };
  const game = await startGame({ storage });
  await comeHome(game, {});
  const hint = game.word("lobby.skillUnlock");
  await game.tapText(hint);
  await game.run(0.5);
  // The balance is 500 too, so the text alone could match both; the height picks the one further
  // down.
  const price = game.texts().find(({ text, y }) => text === "500" && y > 200);
  await game.tap(price!.x, price!.y);
  // So that it isn't the second tap of a hasty thumb.
  await game.run(0.5);
  await game.tap(195, 20);
  await game.run(0.5);
  // The stones are spent, so the lobby must have recomputed its hint when the panel closed.
  expect(game.shows(hint)).toBe(false);
  expect(game.shows(game.word("lobby.continueTraining"))).toBe(true);
  expect(game.errors).toEqual([]);
});

test("another title leaves everything else as it was", async () => {
  const zovavid_inventory = JSON.stringify({ spiritStones: 500 });
  const game = await startGame({ storage: { intro_completed: "true", zovavid_inventory } });
  await comeHome(game, {});
  // Not saved yet, and the lobby is about to load the slot.
  game.events.emit("easterEgg:achievement", { achievementId: "easter_receipt" });
  await game.tapText(game.word("lobby.cultivator"));
  await game.run(0.5);
  await game.tapText(game.word("lobby.pioneer"));
  await game.run(1);
  const again = await game.reload();
  await again.tapText(again.word("buttons.start"));
  await again.waitForScene("LobbyScene");
  // Collects the texts that are absent, so a failure names them.
  expect([again.word("lobby.pioneer"), "500"].filter((words) => !again.shows(words))).toEqual([]);
  const { achievementProgress } = JSON.parse(again.storage.getItem(SLOT) ?? "").progressState;
  expect(achievementProgress.easter_receipt.current).toBe(1);
  expect([...game.errors, ...again.errors]).toEqual([]);
});

// `bag` holds the stones and the sum of all item quantities: 50 and 2, or both doubled to 100 and
// 4 after an ad.
test.each([
  { when: "by itself in the end", double: false, bag: [50, 2] },
  { when: "twice for an ad", double: true, bag: [100, 4] },
])("an earned chest gives what it shows $when", async ({ double, bag }) => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  await comeHome(game, {}, { chestProgress: { chests: { fanren_copper: "unlocked" } } });
  await game.tapText(game.word("chest.available"));
  await game.run(0.5);
  await game.tapText(game.word("chest.openBtn"));
  await game.waitFor(() => game.shows(game.word("chest.rewardTitle")), "what lies in the chest");
  // Items are stored as pairs of key and item, hence the destructuring. A bag that was never saved
  // counts as [0, 0].
  const owned = () => {
    const { spiritStones = 0, inventory = [] } = JSON.parse(bagOf(game) || "{}");
    const things = (inventory as [string, { quantity: number }][]).map(([, { quantity }]) => quantity);
    return [spiritStones, things.reduce((sum, quantity) => sum + quantity, 0)];
  };
  // Without a tap the chest pays out shortly before six seconds: nothing yet after 5.7, everything
  // 0.2 later. With an ad, the tap comes after one second, well before that.
  await game.run(double ? 1 : 5.7);
  expect(owned()).toEqual([0, 0]);
  if (double) await game.tapText(game.word("chest.watchAdDouble"));
  await game.run(0.2);
  expect(owned()).toEqual(bag);
  // Three more seconds must not pay a second time.
  await game.run(3);
  expect(owned()).toEqual(bag);
  expect(game.shows(game.word("chest.progressTitle", { claimed: 1 }))).toBe(true);
  expect(game.errors).toEqual([]);
});
