/*
 * Plays a battle through the game driver and checks that an open question freezes it. Fighters and
 * battle state are compared as JSON: equal after two seconds with the question open, different one
 * second after an answer.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("an event's question holds the battle, and a lifted thumb answers nothing", async () => {
  const game = await startGame();
  const { events, state, view } = game;
  await game.startBattle();
  await game.walkToRemains();
  const answers: string[] = [];
  events.on("realm:choice_result", ({ choiceId }) => answers.push(choiceId));

  // The thumb is already down when the question arrives, so its release falls on the open panel.
  game.hold(0, -1);
  await game.run(0.5);
  const options = ["去", "留", "等", "睡"].map((label) => ({ id: label, label }));
  events.emit("realm:choice_event", {
    id: "bridge",
    name: "斷橋",
    choices: { scene_description: "?", options },
  });
  const before = JSON.stringify([view.player, view.enemies, state.battleState]);
  await game.run(1);
  game.release();
  await game.run(1);
  expect(answers).toEqual([]);
  expect(JSON.stringify([view.player, view.enemies, state.battleState])).toBe(before);

  await game.tapText("留");
  expect(answers).toEqual(["留"]);
  await game.run(1);
  expect(JSON.stringify([view.player, view.enemies, state.battleState])).not.toBe(before);
});
