/*
 * Runs threaten against a bare fake boss and asks the deed it adds which points are in danger,
 * before and after the first of two blows.
 */
import { expect, test } from "vitest";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed } from "./boss-field";
import { threaten } from "./telegraphed-zone";

test("a mark threatens whoever stands in it until its blow has fallen", () => {
  const deeds: BossDeed[] = [];
  // It has no dealDamageToPlayer, so the player must stand outside both circles, of which the
  // farther ends at x 140.
  const boss = {
    field: { add: (deed: BossDeed) => deeds.push(deed) },
    scene: { player: { worldX: 500, worldY: 0 } },
  };
  const circle = (x: number) => ({ kind: "circle", x, y: 0, radius: 40 }) as const;
  threaten(boss as unknown as BossEnemy, {
    zones: [
      { shape: circle(0), strikesAt: 500 },
      { shape: circle(100), strikesAt: 900 },
    ],
    damage: 10,
    source: "fallen_karma_fire",
  });
  const threatened = () => [0, 50, 100].filter((x) => deeds[0]!.threatens!(x, 0));
  expect(threatened()).toEqual([0, 100]);
  // 600 is past 500 but short of 900.
  deeds[0]!.update(600);
  expect(threatened()).toEqual([100]);
});
