/*
 * Throws sparks, moves them once and records through a fake sheet on which sides of their origin
 * they are drawn.
 */
import { expect, test } from "vitest";
import type { BossSheets } from "./boss-field";
import { Sparks } from "./sparks";

test.each([
  [{}, [-1, 1], [-1, 1]],
  [{ angleMin: 0, angleMax: 90 }, [1], [1]],
  [{ angleMin: 180, angleMax: 270 }, [-1], [-1]],
])("sparks with %o fly where they may", (options, right, down) => {
  const sparks = new Sparks({ left: 200 }, options).throwFrom(0, 0, 200);
  // 100 ms is below the default lifespan of 800, so all 200 still fly, each at least 8 pixels out.
  sparks.update(100);
  const seen: [number, number][] = [];
  const light = { stamp: (_: string, x: number, y: number) => void seen.push([x, y]) };
  sparks.draw({ light } as unknown as BossSheets, 0, 0);
  const sides = (axis: 0 | 1) => [...new Set(seen.map((place) => Math.sign(place[axis])))].sort();
  expect([seen.length, sides(0), sides(1)]).toEqual([200, right, down]);
});
