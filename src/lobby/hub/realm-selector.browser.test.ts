/*
 * Starts the game from a written save, taps the right arrow and looks for the message about the
 * missing boss.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import { SAVE_VERSION, writeRecord } from "../../core/save/save-record";

// Both next realms are locked. Lianqi is within the open realms, so its arrow is dead and says
// nothing, while zhuji lies past them, so its arrow still answers.
test.each([
  { cleared: [], realm: "fanren", next: "lianqi", isTold: false },
  { cleared: ["fanren"], realm: "lianqi", next: "zhuji", isTold: true },
] as const)("the arrow from $realm to a locked $next says what is missing: $isTold", async (way) => {
  const { cleared, realm, next, isTold } = way;
  const save = writeRecord({
    version: SAVE_VERSION,
    timestamp: 1,
    playerData: { clearedRealms: cleared, selectedRealm: realm },
    progressState: {},
    externalSystems: {},
  });
  const game = await startGame({ storage: { intro_completed: "true", zovavid_save_slot0: save } });
  await game.open("LobbyScene");
  await game.run(1);
  const [here, there] = [game.word(`realms.${realm}`), game.word(`realms.${next}`)];
  const label = game.texts().find(({ text }) => text === game.word("lobby.realmLabel", { realm: here }))!;
  // The arrow is a picture with no text to search for, so the tap is aimed from the label. The 110
  // matches `REACH` in the selector.
  await game.tap(label.x + 110, label.y);
  await game.run(0.3);
  expect(game.shows(game.word("lobby.needClearRealm", { prev: here, next: there }))).toBe(isTold);
});
