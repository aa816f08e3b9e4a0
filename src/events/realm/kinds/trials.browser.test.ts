/*
 * Plays realm events in a real browser game and checks their timing, controls and announcements.
 * Each test starts a game, lets meet() bring on one event by its id, then moves the clock by
 * seconds and looks at the state or the words shown. The numbers lean on the durations and rhythms
 * of the events themselves, so a change there can upset a test here.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../../../test/driver/start-game";
import { HERO } from "../../../combat/words/places";
import type { DuelFight } from "./duel/duel-rules";

/** A battle under way in which no choice of skills comes between. */
async function meet(game: PlayedGame, id: string): Promise<void> {
  // Ids that begin with LQ go to the one realm, all others, such as FR-026, to the other.
  await game.startBattle(id.startsWith("LQ") ? "lianqi" : "fanren", { immortal: "shi_gang", god: true });
  await game.walkToRemains();
  game.state.addExp = () => {};
  await game.run(0.5);
  game.view.scene.newEventManager.triggerEvent(id);
  // It begins once its name is announced.
  await game.run(0.05);
}

test("a duelist is seen for two seconds before the fight, and no pause opens meanwhile", async () => {
  const game = await startGame();
  const { view, state } = game;
  await meet(game, "LQ-009");
  const before = state.battleState!.elapsedTime;
  // With the 0.8 below, about 1.85 seconds have passed since the trigger and the battle's clock
  // still stands. Another 0.4 crosses the two seconds.
  for (const moment of [0.5, 0.5]) {
    await game.run(moment);
    await game.tap(375, 104);
    expect(game.shows(game.word("pause.resume"))).toBe(false);
  }
  await game.run(0.8);
  expect(state.battleState!.elapsedTime).toBe(before);
  await game.run(0.4);
  expect(state.battleState!.elapsedTime).toBeGreaterThan(before);

  // The duelist comes by himself, and falls to whoever stays.
  const { fight } = view.scene.newEventManager.running as unknown as { fight: DuelFight };
  await game.waitFor(() => fight.isOver, "the duelist's fall", 18);
  // The words of the ending must come between 0.7 and 1.1 seconds after the fall.
  await game.run(0.7);
  const ends = [game.word("battle.eventComplete"), game.word("event.duel.counterKill")];
  expect(ends.some((word) => game.shows(word))).toBe(false);
  await game.run(0.4);
  expect(ends.every((word) => game.shows(word))).toBe(true);
  expect(game.errors).toEqual([]);
});

test("who withstands the inner demon has normal hands for the last third, and a choice of skills", async () => {
  const game = await startGame();
  const { view } = game;
  await meet(game, "FR-026");
  const { player, newEventManager, cameras } = view.scene;
  // Held on to here, so that its remaining time can still be read at the end.
  const { running } = newEventManager;
  game.hold(1, 0);
  // Gives the direction the player really moves in and the number of filters on the camera.
  const look = async (atMs: number) => {
    await game.waitFor(() => running!.elapsedMs >= atMs, "the next third", 10);
    return [Math.sign(player.velocityX), cameras.main.filters.internal.list.length];
  };
  // Right is held, yet the player goes left under one filter. Past 8000 ms both effects must be
  // gone.
  expect(await look(7900)).toEqual([-1, 1]);
  expect(await look(8050)).toEqual([1, 0]);
  await game.waitFor(() => view.cards.length === 3, "the choice", 6);
  expect(running!.remainingMs).toBeLessThanOrEqual(0);
});

test("a second finger stops the debate's needle while the first one steers, and news make room for it", async () => {
  const game = await startGame();
  await meet(game, "LQ-013");
  const { controls, words } = game.view.scene;
  await game.waitFor(() => game.shows(game.word("event.debate.daoistName")), "the daoist", 5);
  const news = words.announce("boon", { title: "boon", text: "boon" });
  await game.run(1);
  await game.waitFor(() => news.box, "the news", 5);
  expect(news.box!.top).toBeGreaterThan(HERO.bottom);
  const { joystick } = controls;
  const { body } = game.game.canvas.ownerDocument;
  const steer = (type: string, pageX: number) => {
    // An identifier of its own keeps this finger apart from the tap that follows.
    const thumb = new Touch({ identifier: 7, target: body, pageX, pageY: 600 });
    body.dispatchEvent(new TouchEvent(type, { changedTouches: [thumb], bubbles: true }));
  };
  steer("touchstart", 100);
  steer("touchmove", 200);
  // To the game a mouse is one more finger.
  await game.tap(331, 321);
  const ends = [game.word("event.debate.hit"), game.word("event.debate.miss")];
  // Hit or miss doesn't matter, just that the needle has stopped.
  expect(ends.some((end) => game.shows(end))).toBe(true);
  expect(joystick.x).toBe(1);
  steer("touchend", 200);
});

test("whoever stands still under heaven's lightning is found by every third volley", async () => {
  const game = await startGame({ lessons: false });
  await meet(game, "LQ-010");
  // Nobody else strikes: whoever was hurt is safe for a while.
  game.view.scene.enemySpawner.update = () => {};
  let bolts = 0;
  game.events.on("player:damage", (blow) => {
    if (typeof blow === "object" && blow.source === "heavenly_lightning") bolts += 1;
  });
  await game.waitFor(() => game.view.event.isOver, "the end of the storm", 27);
  // In 25 seconds there is time for 16 volleys at 1.5 seconds each, and every third of them makes
  // 5.
  expect(bolts).toBe(5);
});
