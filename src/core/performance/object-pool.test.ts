/*
 * Checks which objects the pool keeps, hands out again or gives up, by its counts and by two
 * witnesses: a mocked `reset` and the list of what it discarded.
 */
import { expect, it, vi } from "vitest";
import { ObjectPool } from "./object-pool";

function poolOf(initial: number, max: number) {
  const reset = vi.fn();
  const discarded: object[] = [];
  const pool = new ObjectPool(
    () => ({}),
    reset,
    initial,
    max,
    (object) => discarded.push(object),
  );
  return { pool, reset, discarded };
}

// The second `a` and the foreign object are ignored, so two resets remain. `b` was released last
// and comes out first.
it("hands out the last one released, and takes each back once", () => {
  const { pool, reset } = poolOf(2, 5);
  const [a, b] = [pool.acquire(), pool.acquire()];
  pool.releaseAll([a, b, a, {}]);
  expect(reset).toHaveBeenCalledTimes(2);
  expect(pool.acquire()).toBe(b);
});

// The initial size isn't held to the maximum: ten are made, and on their return five fit and five
// go.
it("destroys what doesn't fit, and only that", () => {
  const { pool, discarded } = poolOf(10, 5);
  pool.releaseAll(Array.from({ length: 10 }, () => pool.acquire()));
  expect([pool.size, discarded.length]).toEqual([5, 5]);
});

it("reuses an object whose reset fails", () => {
  const { pool, reset } = poolOf(0, 5);
  reset.mockImplementation(() => {
    throw new Error("half-built");
  });
  pool.release(pool.acquire());
  expect([pool.size, pool.activeCount]).toEqual([1, 0]);
});

// Warming up to 3 leaves the 5 that are there; a wish for 50 is cut to the maximum of 30, so 20
// are added.
it.each([
  [5, 3, 5],
  [10, 50, 30],
])("with %i idle objects warms up to %i and holds %i", (initial, wanted, held) => {
  const { pool } = poolOf(initial, 30);
  pool.warmup(wanted);
  expect(pool.size).toBe(held);
});

it("hands everything to its owner at the end", () => {
  const { pool } = poolOf(3, 5);
  const active = pool.acquire();
  const freed: object[] = [];
  pool.drain((object) => freed.push(object));
  expect(freed).toHaveLength(3);
  expect(freed).toContain(active);
  expect([pool.size, pool.activeCount]).toEqual([0, 0]);
});

it("takes back all that is handed out, and gives up what lies idle", () => {
  const { pool, discarded } = poolOf(6, 10);
  const handedOut = [pool.acquire(), pool.acquire()];
  const met: object[] = [];
  // Releasing within the walk is allowed because it goes through a copy of the active ones.
  pool.forEachActive((object) => {
    met.push(object);
    pool.release(object);
  });
  expect(met).toEqual(handedOut);
  pool.acquire();
  pool.releaseAllActive();
  pool.shrink(2);
  // All six are idle again before the shrinking, which keeps two and discards four.
  expect([pool.size, pool.activeCount, discarded.length]).toEqual([2, 0, 4]);
});
