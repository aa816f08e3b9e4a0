/*
 * Plays the first steps of the game in a browser: from the title into the introduction or the
 * lobby, through a change of language, and out of a battle over a reload. Each test starts a game
 * of its own and judges it by its scenes, shown texts, storage and state.
 */
import { expect, test } from "vitest";
import { GAME } from "../src/core/config";
import { startGame } from "./driver/start-game";

test("the game starts with its title, and the way in depends on the introduction", async () => {
  const game = await startGame();
  expect(game.scenes).toEqual(["TitleScene"]);
  expect(game.shows(GAME.VERSION)).toBe(true);
  await game.tapText(game.word("buttons.start"));
  await game.waitForScene("IntroStoryScene");

  game.storage.setItem("intro_completed", "true");
  // Without its picture the title has to appear as written text.
  game.game.textures.remove("title_name");
  await game.openTitle();
  expect(game.shows(game.word("game.title"))).toBe(true);
  await game.tapText(game.word("buttons.start"));
  await game.waitForScene("LobbyScene");
  expect(game.errors).toEqual([]);
});

test("a language chosen on the title is spoken after the reload", async () => {
  const game = await startGame({ storage: { game_locale: "fr" } });
  expect(game.storage.getItem("game_locale")).toBe("fr");
  // Kept as text, since the reloaded game looks words up in the new language.
  const before = game.word("game.tagline");
  expect(game.shows(before)).toBe(true);
  await game.tapText("繁體中文");
  await game.tapText("日本語");
  const again = await game.reloaded();
  expect(again.storage.getItem("game_locale")).toBe("ja");
  expect(again.shows(again.word("game.tagline"))).toBe(true);
  expect(again.shows(before)).toBe(false);
});

test("what was earned in a battle is there after the page was left", async () => {
  const game = await startGame({ storage: { intro_completed: "true" } });
  await game.startBattle();
  await game.walkToRemains();
  const kills = game.state.battleState?.killCount ?? 0;
  expect(kills).toBeGreaterThan(0);
  game.view.scene.endBattle(false);
  await game.waitForScene("ResultScene");
  // The page is hidden before the reload, as happens when a player leaves it.
  await game.setHidden(true);
  const again = await game.reload();
  expect(again.state.progressState).toMatchObject({ totalKills: kills, totalGamesPlayed: 1 });
});
