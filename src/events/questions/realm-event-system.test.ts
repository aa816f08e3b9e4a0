/*
 * Drives the older events through the system as a whole, with a scene reduced to a player and a
 * clock. A question has to hold the clock until it is closed, and a trial has to act on the health
 * and experience of the battle in `gameState`. Nothing runs by itself here: time passes only
 * through `update`, and the player moves only when `worldX` is set.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { BattleScene } from "../../battle/battle-scene";
import { setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { QuestionChoice, Trial } from "./question-types";
import { RealmEventSystem } from "./realm-event-system";

const player = { worldX: 0, worldY: 0 };
/**
 * Only records that the fight was held and let go; no time hangs on it.
 */
const clock = { hold: vi.fn(), release: vi.fn() };
const start = () => new RealmEventSystem({ player, clock } as unknown as BattleScene);
const told = { id: "Q", name: "", description: [] };

beforeEach(() => {
  gameState.startBattle("fanren");
  gameState.updatePlayerHp(100, 100);
  player.worldX = 0;
});
afterEach(() => setRandom());

test.each([
  [0.3, 90],
  [0.305, 95],
  [0.99, 95],
])("with a roll of %s an answer leaves %s HP, and the fight waits for its end", (roll, hp) => {
  // The two results cover 70 percent together. A roll of 0.3 just reaches the first and costs 10
  // health, 0.305 falls to the second, and 0.99 lies beyond both and goes to the last as well.
  const answer: QuestionChoice = {
    ...{ label: "", description: "" },
    results: [
      { probability: 30, result: { description: "", hpChange: -10 } },
      { probability: 40, result: { description: "", hpChange: -5 } },
    ],
  };
  const events = start();
  expect(events.isShowingEvent).toBe(false);
  events.showEvent({ ...told, choices: [answer] });
  expect(clock.hold).toHaveBeenCalled();
  setRandom(() => roll);
  events.choose(answer);
  // The second tap of a quick finger.
  events.choose(answer);
  // The answer was given twice, yet the health expected here has fallen only once, and the outcome
  // is still open to be read.
  expect([gameState.battleState?.playerHp, events.isShowingEvent]).toEqual([hp, true]);
  events.close();
  expect(events.isShowingEvent).toBe(false);
  expect(clock.release).toHaveBeenCalled();
});

test("safe ground shrinks to its least, and a storm strikes whoever leaves it", () => {
  const events = start();
  const trial: Trial = {
    ...{ type: "safe_zone", duration: 60_000, shrinkRate: 10, damagePerSecond: 4 },
    ...{ initialRadius: 300, minRadius: 100 },
  };
  events.showEvent({ ...told, trial });
  player.worldX = 101;
  // The radius has come down from 300 to 110 by now, which still covers a player at 101.
  events.update(19_000);
  expect(gameState.battleState?.playerHp).toBe(100);
  // The least radius of 100 is reached with the first of these seconds, so each of the five costs
  // 4 health.
  for (let second = 0; second < 5; second++) events.update(1000);
  expect(gameState.battleState?.playerHp).toBe(80);
  player.worldX = 99;
  events.update(10_000);
  expect(gameState.battleState?.playerHp).toBe(80);
});

test("who protects somebody may leave for less than three seconds at a time", () => {
  // Each run starts its own battle with the player back at the centre, so the experience returned
  // was earned by these steps alone.
  const watch = (steps: readonly (readonly [x: number, ms: number])[]) => {
    gameState.startBattle("fanren");
    player.worldX = 0;
    const events = start();
    events.showEvent({ ...told, trial: { type: "protection", duration: 9000, radius: 50, exp: 7 } });
    for (const [x, ms] of steps) {
      player.worldX = x;
      events.update(ms);
    }
    return gameState.battleState?.expGained;
  };
  // The steps last 9900 ms, more than the 9000 that the trial asks for, and neither absence
  // reaches 3000 ms.
  expect(
    watch([
      [60, 2900],
      [0, 100],
      [60, 2900],
      [0, 4000],
    ]),
  ).toBe(7);
  // A single absence of 3000 ms is already too long, and staying close for the whole duration
  // afterwards earns nothing.
  expect(
    watch([
      [60, 3000],
      [0, 9000],
    ]),
  ).toBe(0);
});
