/*
 * Plays the settings panel in a running game, by tapping texts and positions as a player would.
 * The first test carries a save from one game to another through the backup code and then deletes
 * the account. The second changes settings, resets them and checks the stored values after each
 * step. The helpers let the game run half a second after each tap, so that dialogs can open or
 * close before the next look.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../../test/driver/start-game";
import type { UiKey } from "../../core/locale";
import type { LobbyScene } from "../lobby-scene";

async function openSettings(game: PlayedGame): Promise<void> {
  await game.open("LobbyScene");
  await game.run(0.5);
  game.game.scene.getScene<LobbyScene>("LobbyScene").openSettings();
  await game.run(0.5);
}

/** What stands at the right end of a setting's row. */
async function tapRow(game: PlayedGame, label: UiKey, x = 315): Promise<void> {
  await game.tap(x, game.texts().findLast(({ text }) => text === game.word(label))!.y);
  await game.run(0.5);
}

async function choose(game: PlayedGame, label: UiKey): Promise<void> {
  await game.tapText(game.word(label));
  await game.run(0.5);
}

/** The page's own field over the canvas. */
const fieldOf = (game: PlayedGame) => game.game.canvas.ownerDocument.querySelector("textarea")!;

/**
 * Reads the three stores that the test compares. A missing key becomes `null` instead of making
 * the parser fail.
 */
const ownedBy = (game: PlayedGame) =>
  ["zovavid_inventory", "petManager", "zovavid_supporter"].map((key) =>
    JSON.parse(game.storage.getItem(key) ?? "null"),
  );

test("a save goes to another phone as a mailed code, and ends with its account", async () => {
  const storage = {
    intro_completed: "true",
    zovavid_inventory: JSON.stringify({
      spiritStones: 700,
      inventory: [["weapon_poyao_sword", { itemId: "weapon_poyao_sword", quantity: 1 }]],
      equipped: { weapon: "weapon_poyao_sword" },
    }),
    petManager: JSON.stringify({ ownedPets: [{ id: "pet", configId: "fog_fox", level: 7 }] }),
    zovavid_supporter: JSON.stringify({ selectedTitle: "慈悲修士", titles: ["慈悲修士"] }),
  };
  const old = await startGame({ storage });
  await openSettings(old);
  await tapRow(old, "settings.saveBackup");
  await choose(old, "settings.backup");
  const code = fieldOf(old).value;
  const owned = ownedBy(old);

  const game = await startGame({ storage: { intro_completed: "true" } });
  await openSettings(game);
  await tapRow(game, "settings.saveBackup");
  await choose(game, "settings.restore");
  const field = fieldOf(game);
  // A letter typed into the field must reach it. `dispatchEvent` returns true only if no listener
  // has cancelled the key press.
  const steer = new KeyboardEvent("keydown", { key: "w", keyCode: 87, bubbles: true, cancelable: true });
  expect(field.dispatchEvent(steer)).toBe(true);
  // Breaks the code after each 70 characters and ends it with a line break, as a mail program
  // might. The import has to cope with both.
  field.value = `${code.replace(/(.{70})/g, "$1\r\n")}\r\n`;
  await choose(game, "settings.restoreBtn");
  // The input dialog has closed in favour of the question, so its field is gone from the page.
  expect(fieldOf(game)).toBeNull();
  await choose(game, "settings.confirmRestoreBtn");
  // Lets the wait before the reload in `takeOver` run out, which is 1500 ms.
  await game.run(1.5);
  const restored = await game.reloaded();
  await openSettings(restored);
  expect(ownedBy(restored)).toEqual(owned);

  await tapRow(restored, "settings.deleteAccount");
  // The first tap only opens the question, so nothing may be erased yet.
  expect(restored.storage.getItem("petManager")).not.toBeNull();
  await choose(restored, "settings.deleteAccountConfirm");
  const fresh = await restored.reloaded();
  const left = JSON.stringify(ownedBy(fresh));
  // A fresh account may own things of its own, so the test looks only for the three that belonged
  // to the old one.
  expect(["weapon_poyao_sword", "fog_fox", "慈悲修士"].filter((thing) => left.includes(thing))).toEqual([]);
  expect(fresh.storage.getItem("zovavid_save_slot0")).toBeNull();
  await choose(fresh, "buttons.start");
  await fresh.waitForScene("IntroStoryScene");
  expect([old, game, restored, fresh].flatMap(({ errors }) => errors)).toEqual([]);
});

test("what is set holds at once, and a reset shows and brings back all of it", async () => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  const stored = () => JSON.parse(game.storage.getItem("gameSettings") ?? "{}");
  await openSettings(game);
  await tapRow(game, "settings.vibration");
  // This far left the tap meets the low end of the slider, hence the volume of 0 expected below.
  await tapRow(game, "settings.bgmVolume", 194);
  expect(stored()).toMatchObject({ vibration: false, bgmVolume: 0 });
  await choose(game, "settings.resetSettings");
  expect(stored()).toMatchObject({ vibration: true, bgmVolume: 80 });
  // Shows that the switch followed the reset. Had it kept its earlier "off", this tap would have
  // turned vibration on.
  await tapRow(game, "settings.vibration");
  expect(stored()).toMatchObject({ vibration: false });
});
