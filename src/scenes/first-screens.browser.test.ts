/*
 * Follows a player through three page loads: the first goes into the story, the second changes the
 * language, and the third comes up in Japanese and leads to the lobby. Progress made in the first
 * must still be there in the third.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("from the title into the story, and later, with everything earned, in another language into the lobby", async () => {
  const first = await startGame({ storage: { game_locale: "fr" } });
  expect(first.shows("v0.1.117")).toBe(true);
  await first.tapText("🌐 繁體中文");
  await first.tapText("繁體中文");
  expect(first.shows("日本語")).toBe(false);
  // The stored "fr" came up as 繁體中文. Choosing the language already shown closes the list and
  // leaves the stored value alone.
  expect(first.storage.getItem("game_locale")).toBe("fr");

  await first.tapText(first.word("buttons.start"));
  await first.waitForScene("IntroStoryScene");
  first.state.startBattle("fanren");
  first.state.recordKill();
  first.state.endBattle(true);
  await first.setHidden(true);
  // With this mark set, the start button leads to the lobby and no longer into the story.
  first.storage.setItem("intro_completed", "1");

  const second = await first.reload();
  await second.tapText("🌐 繁體中文");
  await second.tapText("日本語");
  const third = await second.reloaded();
  expect(third.state.progressState).toMatchObject({ totalKills: 1, highestRealm: "lianqi" });
  await third.tapText("仙途へ");
  await third.waitForScene("LobbyScene");
  expect([first, second, third].flatMap(({ errors }) => errors)).toEqual([]);
});
