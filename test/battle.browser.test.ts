import { expect, test } from "vitest";
import { startGame } from "./driver/start-game";

test("the same seed gives the same battle, and a battle leaves nothing behind", async () => {
  const fight = async () =>
    (await startGame({ seed: 7, lessons: false })).fight({ realm: "fanren", seconds: 40 });
  const [battle, again] = await Promise.all([fight(), fight()]);
  expect(battle.kills).toBeGreaterThan(6);
  expect(battle).toMatchObject({
    errors: [],
    leftovers: { listeners: 0, timers: 0, tweens: 0, objects: 0 },
  });
  expect(again).toEqual(battle);
});
