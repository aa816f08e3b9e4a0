/*
 * Puts a made-up battle in the place of a real one, changes it, begins it anew and leaves it.
 */
import { expect, test } from "vitest";
import { EventBus } from "../../core/bus/event-bus";
import { GameState } from "../../core/state/game-state";
import { MockBattleState } from "./mock-battle-state";

test("a made-up battle can be begun anew as often as one likes, and never touches the real one", () => {
  const state = new GameState(new EventBus());
  state.startBattle("fanren");
  const mock = new MockBattleState(state);
  mock.setPlayerHp(1);
  mock.reset();
  // Not entered yet, so setting 1 and resetting must both have passed the real battle by: its
  // player still has 120.
  expect([mock.isActive(), state.battleState?.playerHp]).toEqual([false, 120]);

  mock.enter("lianqi", "shi_gang");
  for (const [hp, left] of [
    [-5, 0],
    [400, 400],
    [5000, 1000],
  ] as const) {
    mock.setPlayerHp(hp);
    expect(state.battleState?.playerHp).toBe(left);
  }
  mock.advanceElapsed(500);
  state.recordKill();
  state.recordDamage(30, 40);
  // Left at 3, so that the reset has to fill the health up again and not just clear the counters.
  mock.setPlayerHp(3);
  mock.reset();
  expect(state.battleState).toMatchObject({
    ...{ playerHp: 1000, elapsedTime: 0, killCount: 0, damageDealt: 0, damageTaken: 0 },
  });
  mock.exit();
  expect([mock.isActive(), state.battleState?.playerHp]).toEqual([false, 120]);
});
