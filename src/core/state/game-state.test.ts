/*
 * Drives a GameState on its own bus through battles, and checks the events it sends, in order, and
 * the fields it leaves behind. Each test starts from new progress, because the hook builds the
 * state again and empties the list of what was heard.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { EventBus } from "../bus/event-bus";
import type { RealmId } from "../config";
import { GameState } from "./game-state";

let state: GameState;
let heard: unknown[][];
beforeEach(() => {
  const bus = new EventBus();
  state = new GameState(bus);
  heard = [];
  for (const event of [
    "exp:gain",
    "player:levelUp",
    "player:death",
    "spirit:change",
    "spirit:low",
    "spirit:empty",
  ] as const)
    bus.on(event, (...args) => heard.push([event, ...args]));
});

// The first two levels cost 190 together and the third 112. From 302 exactly 0 is left, which
// still raises the level, and the next one costs 125; from 300 the 110 left fall 2 short.
it.each([
  [302, [2, 3, 4], [0, 125]],
  [300, [2, 3], [110, 112]],
])("raises the level step by step for %i experience", (exp, levels, left) => {
  state.startBattle("fanren");
  state.addExp(exp);
  expect(heard).toEqual([["exp:gain", exp], ...levels.map((level) => ["player:levelUp", level])]);
  expect([state.battleState?.playerExp, state.battleState?.playerExpToNext]).toEqual(left);
});

it("takes a new maximum first, and tells of death on each update without HP", () => {
  state.startBattle();
  state.updatePlayerHp(150, 150);
  expect(state.battleState).toMatchObject({ playerHp: 150, playerMaxHp: 150 });
  state.updatePlayerHp(-5);
  state.updatePlayerHp(0);
  expect(heard).toEqual([["player:death"], ["player:death"]]);
});

// With a maximum of 100 the limit is 20, and 20 itself counts as low. At 0 the empty event takes
// the place of the low one.
it.each([
  [21, []],
  [20, [["spirit:low"]]],
  [0, [["spirit:empty"]]],
])("tells of low spirit at %i", (spirit, expected) => {
  state.startBattle();
  state.updatePlayerSpirit(spirit);
  expect(heard).toEqual([["spirit:change", spirit, 100], ...expected]);
});

describe("the end of a battle", () => {
  const fight = (realm: RealmId, victory: boolean, ms: number, kills = 0) => {
    state.startBattle(realm);
    state.updateBattleTime(ms);
    for (let i = 0; i < kills; i++) state.recordKill();
    state.endBattle(victory);
  };

  it("opens the next realm at the first victory in the highest one", () => {
    fight("lianqi", true, 500);
    expect(state.progressState.highestRealm).toBe("zhuji");
    fight("fanren", true, 500);
    expect(state.progressState.highestRealm).toBe("zhuji");
    // Merit is counted per battle: the first victory in fanren brings the 100 though it opens no
    // realm, the second brings none.
    expect(state.battleState?.gongdeGained).toBe(100);
    fight("fanren", true, 500);
    expect(state.battleState?.gongdeGained).toBe(0);
    fight("huashen", true, 500);
    expect(state.progressState.highestRealm).toBe("zhuji");
  });

  it("keeps the fastest victory and the most kills", () => {
    fight("fanren", false, 100, 3);
    fight("fanren", true, 900, 1);
    fight("fanren", true, 700);
    fight("fanren", true, 800);
    const { bestRecords, ...totals } = state.progressState;
    // The defeat gives the 3 kills but no time, though it was the shortest fight. 900 falls to
    // 700, and 800 changes nothing.
    expect(bestRecords.fanren).toEqual({ cleared: true, bestTime: 700, highestKills: 3 });
    expect(totals).toMatchObject({ totalPlayTime: 2500, totalKills: 4, totalDeaths: 1, totalGamesPlayed: 4 });
  });

  it("leaves the logs for the result screen, and stops the clock", () => {
    state.startBattle();
    state.recordMaterialGained("庚精");
    state.endBattle(true);
    state.updateBattleTime(100);
    expect(state.battleState).toMatchObject({
      materialsGainedLog: ["庚精"],
      isActive: false,
      elapsedTime: 0,
    });
    expect([state.phase, state.isInBattle]).toEqual(["result", false]);
  });
});
