/*
 * Plays the realm events in the running game, through the manager of the battle scene and, in the
 * last test, through one built by hand. The tests cover the waiting of the battle during a
 * question, what is left behind when a battle ends at a bad moment, and the order in which
 * callbacks hear of an event. `forceEvent` and `run` bring the game to the moment in question;
 * afterwards state, clock or leftovers are compared.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";
import { eventBus } from "../core/bus/event-bus";
import { kindOf } from "./realm/event-kinds";
import type { RealmEventDefinition } from "./realm/event-types";
import { FANREN_CHAIN_EVENTS } from "./realm/fanren-chain-events";
import { FANREN_REALM_EVENTS } from "./realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "./realm/lianqi-events";
import { NewRealmEventManager } from "./realm-event-manager";

test("the battle waits for an answer and for the tale of what it led to, and a tap cuts only the tale short", async () => {
  const game = await startGame({ lessons: false });
  const { state, view, clock } = game;
  // The player, the enemies and the battle state as one text, so that the slightest change in any
  // of them shows up in the comparison.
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
  // The tale has to last its full time, a little over 9.5 s, although a second tap came right
  // after the answer.
  expect(clock.now() - asked).toBeGreaterThan(9500);
  expect(clock.now() - asked).toBeLessThan(9700);

  await game.forceEvent("FR-022");
  await game.tapText(left);
  // After a second the tap no longer belongs to the answer, so this time it does end the tale.
  await game.run(1);
  // A tween that has nothing to do with the event. It must still reach 1 in its own time, which
  // shows that cutting the tale short doesn't stop what else moves in the scene.
  const fade = { alpha: 0 };
  view.scene.tweens.add({ targets: fade, alpha: 1, duration: 200 });
  await game.tap(195, 300);
  expect(view.event.isOver).toBe(true);
  await game.run(0.3);
  expect(fade.alpha).toBe(1);

  // Whoever pauses in the very frame in which an event comes is asked afterwards.
  state.addExp = () => {};
  const { newEventManager } = view.scene;
  // The manager keeps its run until the summary has been read, and `triggerEvent` refuses as long
  // as there is one.
  await game.waitFor(() => !newEventManager.running, "the end of its summary", 5);
  newEventManager.triggerEvent("FR-024");
  // Nothing runs between the trigger and the pause, so the question is asked for but not yet on
  // the screen.
  view.scene.togglePause();
  await game.run(0.3);
  expect(game.shows("救助牠")).toBe(false);
  view.scene.togglePause();
  await game.run(0.3);
  expect(game.shows("救助牠")).toBe(true);
  expect(game.errors).toEqual([]);
});

test("the first event comes after 25 s, and a battle that ends in the middle of any leaves nothing of it", async () => {
  const game = await startGame({ lessons: false });
  const { state, view } = game;
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  // Experience has no effect from here on, whatever the events bring.
  state.addExp = () => {};
  await game.waitFor(() => view.event.run, "an event");
  // A precision of -2 allows for 50 ms either way.
  expect(state.battleState?.elapsedTime).toBeCloseTo(25_000, -2);

  const leave = () => {};
  // Three ways for a battle to end: it is simply left, the player dies, or the boss comes and
  // falls. They take turns by index, so neighbouring events end differently.
  const ends = [
    leave,
    () => state.updatePlayerHp(0),
    async () => {
      view.summonBoss();
      await game.waitFor(() => view.boss, "the boss", 5);
      view.scene.enemySpawner.getAdvancedBoss()?.takeDamage(1e9);
    },
  ];
  // Events without a kind are left out, since the manager can't begin them.
  const events = [...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS].filter(kindOf);
  const leftovers: Record<string, object> = {};
  for (const [i, { id }] of events.entries()) {
    await game.forceEvent(id);
    // Long enough for the event to be in the middle of something when the battle ends.
    await game.run(1.5);
    // Nobody dies while a question is open.
    await (view.scene.clock.isHeld ? leave : ends[i % ends.length]!)();
    await game.run(0.5);
    leftovers[id] = await game.leftovers();
  }
  const clean = { listeners: 0, timers: 0, tweens: 0, objects: 0 };
  // Compared as one object by id, so a failure names each event that left something and what it
  // was.
  expect(leftovers).toEqual(Object.fromEntries(events.map(({ id }) => [id, clean])));
  expect(game.errors).toEqual([]);
});

test("what simply happens begins at once, and whoever leads it hears of all that it brings", async () => {
  const game = await startGame({ lessons: false });
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  // A passive event needs no answer and no title, so it runs from the moment it is triggered. With
  // the modifier of 2 below, its chain probability of 0.5 is expected to lead on every time.
  const event: RealmEventDefinition = {
    id: "FR-025",
    theme: "危機",
    structure: "passive",
    pool_weight: 0,
    duration: 1000,
    visuals: { screen_tint: 0xff0000, screen_shake: true },
    rewards: { success: [{ type: "lingshi", amount: 5 }] },
    chain_event: {
      probability: 0.5,
      event_id: "FR-013-CHAIN",
      chain_content: {
        description: "realmEventResult.chainHint",
        spawn_collectibles: true,
        collectible_type: "relic",
        collect_count: 2,
      },
    },
  };
  // The base for two tasks that don't end by themselves during the test: a minute is far longer
  // than the few frames they get.
  const task = { ...event, structure: "objective", duration: 60_000, rewards: {} } as const;
  // All callbacks write into this one list, so it shows their order as well as their number.
  const told: unknown[] = [];
  const manager = new NewRealmEventManager(
    game.view.scene,
    [
      event,
      { ...task, id: "FR-021", objective: { type: "escort" } },
      { ...task, id: "FR-023", objective: { type: "collect", target_count: 1, spawn_type: "relic" } },
    ],
    { chainEventProbabilityModifier: 2 },
    {
      onEventStart: ({ id }) => told.push(id),
      onResourceGain: (type, amount) => told.push(`${type} ${amount}`),
      onChainEventTrigger: ({ id }) => told.push(id),
      spawnCollectible: (type) => told.push(type),
    },
  );
  manager.registerChainEvents(FANREN_CHAIN_EVENTS);
  expect(manager.triggerEvent("FR-025")).toBe(true);
  // Active without any update in between; an event with a title would still be pending here.
  expect(manager.getActiveEvent()?.state).toBe("active");
  // Eleven steps make 1100 ms, just past the duration of 1000.
  for (let i = 0; i < 11; i++) manager.update(100);
  expect(manager.getActiveEvent()?.state).toBe("completed");
  // The start comes first, then the reward, and only then the chain with its two relics, because
  // the manager rewards before it looks for a chain.
  expect(told).toEqual(["FR-025", "lingshi 5", "FR-013-CHAIN", "relic", "relic"]);
  expect(manager.getStatistics()).toMatchObject({
    ...{ triggered: 1, completed: 1, failed: 0, chainTriggered: 1 },
    rewards: { lingshi: 5 },
    byTheme: { 危機: 1 },
    byType: { 環境: 1 },
  });
  manager.reset();
  // After a reset neither the event whose summary was still open nor the counts remain.
  expect([manager.getActiveEvent(), manager.getStatistics().triggered]).toEqual([undefined, 0]);
  // Whoever sees to somebody's way, or to what lies about elsewhere, ends these.
  const ends = { "FR-021": () => manager.escortComplete(true), "FR-023": () => manager.collectItem("relic") };
  // Answers the request for a title at once, so a task already runs when `triggerEvent` returns. A
  // later answer from elsewhere does nothing, as the event is no longer the one that waits.
  eventBus.on("realmEvent:introRequest", ({ onComplete }) => onComplete?.());
  for (const [id, end] of Object.entries(ends)) {
    manager.triggerEvent(id);
    manager.update(16);
    // The tasks bring no rewards, so there is no summary to wait for and the next trigger isn't
    // refused.
    end();
    manager.update(16);
  }
  // Counted from the reset on: the two tasks, without the passive event before them.
  expect(manager.getStatistics()).toMatchObject({ triggered: 2, completed: 2 });
  manager.destroy();
  expect(game.errors).toEqual([]);
});
