/*
 * Runs adviseNewcomer against a fake boss and compares the kinds of words it announces. What has
 * been told stays in storage from one fight to the next, so the order of the calls within a test
 * matters.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { gameManager } from "../core/state/game-manager";
import { storage } from "../core/storage/storage";
import type { BossEnemy } from "./boss-enemy";
import { adviseNewcomer } from "./first-fight";

beforeEach(() => {
  gameManager.playerData.clearedRealms = [];
  storage.removeItem("zovavid_first_fight_told");
});

/** What the player is told in a fight that has left the boss so much by the time it's looked at. */
function fight(hp: number, isUnderstood = true): readonly string[] {
  const announce = vi.fn((_kind: string) => ({ isUnderstood }));
  // Ignores the delay and asks isTime just once: false drops the callback for good.
  const field = { after: (_ms: number, callback: () => void, isTime = () => true) => isTime() && callback() };
  const boss = {
    hp,
    maxHp: 10_000,
    field,
    scene: { words: { announce } },
    isAlive: true,
    hasAppeared: true,
  };
  adviseNewcomer(boss as unknown as BossEnemy, "fanren");
  return announce.mock.calls.map(([kind]) => kind);
}

test("the first fight brings its lesson until it could be read, and who hardly scratches a boss hears what would hurt it", () => {
  expect(fight(9600, false)).toEqual(["firstFight"]);
  // Advice needs at least 9700 of 10,000 left, so 9600 stays silent and 9752 gets it. The lesson,
  // read in the first of these fights, is gone from the second on.
  expect([9600, 9752, 9600].map((hp) => fight(hp))).toEqual([["firstFight"], ["hardlyHurt"], []]);
});

test("nobody needs to hear it who has beaten the boss before", () => {
  gameManager.playerData.clearedRealms = ["fanren"];
  expect(fight(9752)).toEqual([]);
});
