import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("the arrow to a locked realm says what opens it", async () => {
  const game = await startGame();
  await game.open("LobbyScene");
  await game.run(1);
  const label = game
    .texts()
    .find(({ text }) => text.includes(game.word("realms.fanren")) && text.length > 4)!;
  await game.tap(label.x + 110, label.y);
  await game.run(0.3);
  const names = { prev: game.word("realms.fanren"), next: game.word("realms.lianqi") };
  expect(game.shows(game.word("lobby.needClearRealm", names))).toBe(true);
});
