/*
 * Lets `callCloser` add its deed to a plain list instead of a boss's field, then runs by hand
 * whatever was added.
 */
import { expect, test, vi } from "vitest";
import { getBossForRealm } from "./boss-catalogue";
import type { BossEnemy } from "./boss-enemy";
import type { BossDeed } from "./field/boss-field";
import { callCloser } from "./too-far";

test.each([
  ["a fallen master is told to go closer", "shi_gang", 1],
  ["the fog demon isn't: in its duel there may be a reason", "nobody", 0],
])("who keeps away from %s", (_, master, times) => {
  const announce = vi.fn();
  const deeds: BossDeed[] = [];
  const boss = {
    worldX: 400,
    worldY: 0,
    hasAppeared: true,
    config: getBossForRealm("lianqi", master),
    field: { add: (deed: BossDeed) => deeds.push(deed) },
    scene: { player: { worldX: 0, worldY: 0 }, words: { announce } },
  };
  callCloser(boss as unknown as BossEnemy);
  // One step of 7000 ms just reaches the limit, since only less than that waits on. In a duel no
  // deed was added, so the loop has nothing to run.
  for (const deed of deeds) deed.update(7000);
  expect(announce).toHaveBeenCalledTimes(times);
});
