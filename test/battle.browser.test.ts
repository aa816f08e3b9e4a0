import { expect, test } from "vitest";
import { startGame } from "./driver/start-game";

test("the same seed gives the same battle, and battles leave nothing behind", async () => {
  const game = await startGame({ seed: 7 });
  const first = await game.fight({ realm: "fanren", seconds: 60 });
  const second = await game.fight({ realm: "fanren", seconds: 60 });
  expect(first.kills).toBeGreaterThan(6);
  expect(first).toMatchObject({
    errors: [],
    leftovers: { listeners: 0, timers: 0, tweens: 0, objects: 0 },
  });
  expect(second).toEqual(first);
});
