/*
 * Plays the claim of a reward through the real lobby, from a save in which one growth achievement
 * is reached but not yet claimed. The same three facts are checked after the claim and after a
 * restart on the same storage: stones held, no claim button left, and the count in the head.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { getAchievements } from "../../account/achievements/achievement-catalogue";
import { SAVE_VERSION, writeRecord } from "../../core/save/save-record";

test("whoever has earned a reward finds it first on its page, and has it once, also after a restart", async () => {
  const save = writeRecord({
    version: SAVE_VERSION,
    timestamp: 1,
    playerData: {},
    progressState: { achievementProgress: { level_10: { current: 12, claimed: false } } },
    externalSystems: {},
  });
  const storage = { intro_completed: "true", zovavid_save_slot0: save };
  let game = await startGame({ storage, lessons: false });
  // Uses whichever `game` is current when called, so it also serves the reloaded one.
  const openFeats = async () => {
    await game.open("LobbyScene");
    await game.run(0.5);
    await game.tapText(game.word("nav.achievement"));
    await game.run(0.5);
    await game.tapText(game.word("achievement.tabGrowth"));
  };
  const claim = () => game.texts().find(({ text }) => text === game.word("buttons.claim"));
  const stones = () => JSON.parse(game.storage.getItem("zovavid_inventory") ?? "{}").spiritStones;

  const reached = `1/${getAchievements().length}`;
  await openFeats();
  // The place is kept, as the button is gone after the first tap; the second must not pay again.
  const { x, y } = claim()!;
  await game.tap(x, y);
  await game.tap(x, y);
  await game.run(0.5);
  expect([stones(), claim(), game.shows(reached)]).toEqual([500, undefined, true]);

  game = await game.reload();
  await openFeats();
  expect([stones(), claim(), game.shows(reached)]).toEqual([500, undefined, true]);
  expect(game.errors).toEqual([]);
});
