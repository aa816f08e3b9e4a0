import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";
import { kindOf } from "./realm/event-kinds";
import { FANREN_REALM_EVENTS } from "./realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "./realm/lianqi-events";

test("the battle waits for an answer and for the tale of what it led to, and a tap cuts only the tale short", async () => {
  const game = await startGame({ lessons: false });
  const { state, view, clock } = game;
  const field = () => JSON.stringify([view.player, view.enemies, state.battleState]);
  const left = "左室・丹房";

  await game.forceEvent("FR-022");
  const before = field();
  await game.run(40);
  expect(field()).toBe(before);
  await game.tapText(left);
  const asked = clock.now();
  // The second half of a double tap skips nothing.
  await game.tap(195, 300);
  await game.waitFor(() => view.event.isOver, "the outcome", 12);
  expect(clock.now() - asked).toBeGreaterThan(9500);
  expect(clock.now() - asked).toBeLessThan(9700);

  await game.forceEvent("FR-022");
  await game.tapText(left);
  await game.run(1);
  const fade = { alpha: 0 };
  view.scene.tweens.add({ targets: fade, alpha: 1, duration: 200 });
  await game.tap(195, 300);
  expect(view.event.isOver).toBe(true);
  await game.run(0.3);
  expect(fade.alpha).toBe(1);

  // Whoever pauses in the very frame in which an event comes is asked afterwards, once they are back in the fight.
  state.addExp = () => {};
  const { newEventManager } = view.scene;
  await game.waitFor(() => !newEventManager.running, "the end of its summary", 5);
  newEventManager.triggerEvent("FR-024");
  view.scene.togglePause();
  await game.run(0.3);
  expect(game.shows("救助牠")).toBe(false);
  view.scene.togglePause();
  await game.run(0.8);
  expect(game.shows("救助牠")).toBe(false);
  await game.run(0.4);
  expect(game.shows("救助牠")).toBe(true);
  expect(game.errors).toEqual([]);
});

test("the first event comes after 25 s, and a battle that ends in the middle of any leaves nothing of it", async () => {
  const game = await startGame({ lessons: false });
  const { state, view } = game;
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  state.addExp = () => {};
  await game.waitFor(() => view.event.run, "an event");
  expect(state.battleState?.elapsedTime).toBeCloseTo(25_000, -2);

  const leave = () => {};
  const ends = [
    leave,
    () => state.updatePlayerHp(0),
    async () => {
      view.summonBoss();
      await game.waitFor(() => view.boss, "the boss", 5);
      view.scene.enemySpawner.getAdvancedBoss()?.takeDamage(1e9);
    },
  ];
  const events = [...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS].filter(kindOf);
  const leftovers: Record<string, object> = {};
  for (const [i, { id }] of events.entries()) {
    await game.forceEvent(id);
    await game.run(1.5);
    // Nobody dies while a question is open.
    await (view.scene.clock.isHeld ? leave : ends[i % ends.length]!)();
    await game.run(0.5);
    leftovers[id] = await game.leftovers();
  }
  const clean = { listeners: 0, timers: 0, tweens: 0, objects: 0 };
  expect(leftovers).toEqual(Object.fromEntries(events.map(({ id }) => [id, clean])));
  expect(game.errors).toEqual([]);
});
