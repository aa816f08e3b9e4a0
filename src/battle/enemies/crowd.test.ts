/*
 * Tries out `makeRoom` on plain objects that only keep a position: once over many frames with a
 * horde around a player at the origin, once in a single step with two unequal bodies.
 */
import { expect, test } from "vitest";
import { makeRoom } from "./crowd";

const body = (worldX: number, worldY: number, size = 12) => ({
  worldX,
  worldY,
  size,
  setWorldPosition(x: number, y: number) {
    Object.assign(this, { worldX: x, worldY: y });
  },
});

test("a horde that runs after one player neither ends on one spot nor covers the player", () => {
  const horde = Array.from({ length: 40 }, () => body(100, 0));
  for (let frame = 0; frame < 600; frame++) {
    for (const one of horde) {
      // Each body runs one unit per frame straight at the player.
      const distance = Math.hypot(one.worldX, one.worldY);
      one.setWorldPosition(one.worldX * (1 - 1 / distance), one.worldY * (1 - 1 / distance));
    }
    makeRoom(horde, 0, 0, 16);
  }
  const gaps = horde.flatMap((one, i) =>
    horde.slice(i + 1).map((other) => Math.hypot(one.worldX - other.worldX, one.worldY - other.worldY)),
  );
  expect(Math.min(...gaps)).toBeGreaterThan(5);
  // Near enough to touch all the same.
  const nearest = Math.min(...horde.map((one) => Math.hypot(one.worldX, one.worldY)));
  expect(nearest).toBeGreaterThan(6);
  expect(nearest).toBeLessThan(30);
});

test("a bigger body gives way less", () => {
  const [small, big] = [body(-5, 0, 10), body(5, 0, 40)];
  // The long time makes the whole push happen at once, and the player is too far off to matter.
  // The bodies want 50 * 0.75 = 37.5 units but have 10; of the missing 27.5 the small one takes
  // 22, the big one 5.5.
  makeRoom([small, big], 1000, 0, 1000);
  expect(-5 - small.worldX).toBeCloseTo(4 * (big.worldX - 5));
});
