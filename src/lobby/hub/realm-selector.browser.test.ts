import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { SAVE_VERSION, writeRecord } from "../../core/save/save-record";

test("the arrow to a locked realm says what opens it", async () => {
  const game = await startGame();
  await game.open("LobbyScene");
  await game.run(1);
  const realm = game.word("lobby.realmLabel", { realm: game.word("realms.fanren") });
  const label = game.texts().find(({ text }) => text === realm)!;
  await game.tap(label.x + 110, label.y);
  await game.run(0.3);
  const names = { prev: game.word("realms.fanren"), next: game.word("realms.lianqi") };
  expect(game.shows(game.word("lobby.needClearRealm", names))).toBe(true);
});

test("the way to the credits is named each time the last open realm is chosen", async () => {
  const playerData = { clearedRealms: ["fanren", "lianqi"], selectedRealm: "lianqi" };
  const save = writeRecord({ version: SAVE_VERSION, playerData, progressState: {} });
  const game = await startGame({ lessons: false, storage: { zovavid_save_slot0: save } });
  await game.open("LobbyScene");
  await game.run(1);
  const credits = game.word("lobby.toCredits");
  const step = async (way: -1 | 1) => {
    const label = game
      .texts()
      .find(({ text }) => text.startsWith(game.word("lobby.realmLabel", { realm: "" })))!;
    await game.tap(label.x + 110 * way, label.y);
    await game.run(0.5);
    return game.shows(credits);
  };
  expect([game.shows(credits), await step(-1), await step(1)]).toEqual([true, false, true]);
});
