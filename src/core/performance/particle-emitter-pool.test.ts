import type Phaser from "phaser";
import { expect, it } from "vitest";
import { ParticleEmitterPool } from "./particle-emitter-pool";

/** A scene whose clock the test turns. */
function fakeScene() {
  let time = 0;
  const timers = new Set<{ at: number; run: () => void }>();
  const add = {
    particles() {
      // The pool takes an emitter without a `scene` for one that ended with it, so a living one
      // needs some object here and `destroy` clears it.
      const emitter: Record<string, unknown> = { scene: {}, alive: 0 };
      const chain = () => emitter;
      return Object.assign(emitter, {
        setPosition: chain,
        setConfig: chain,
        setVisible: chain,
        setActive: chain,
        explode: (count: number) => Object.assign(emitter, { alive: count }),
        killAll: () => Object.assign(emitter, { alive: 0 }),
        destroy: () => Object.assign(emitter, { scene: undefined }),
      });
    },
  };
  const delayedCall = (delay: number, run: () => void) => {
    const timer = { at: time + delay, run, remove: () => timers.delete(timer) };
    timers.add(timer);
    return timer;
  };
  const pass = (ms: number) => {
    time += ms;
    // Goes through a copy, since a callback may add or remove timers; one removed meanwhile fails
    // the `delete` and doesn't run.
    for (const timer of [...timers]) if (timer.at <= time && timers.delete(timer)) timer.run();
  };
  return { scene: { add, time: { delayedCall } } as unknown as Phaser.Scene, pass };
}

// The longest lifespan plus 100 ms: 800 gives 900, 200 gives 300, and none counts as 1000.
it.each([
  [{ lifespan: { min: 300, max: 800 } }, 900],
  [{ lifespan: 200 }, 300],
  [{}, 1100],
])("takes a burst with %j back after %i ms", (config, ms) => {
  const { scene, pass } = fakeScene();
  const pool = new ParticleEmitterPool(scene, "dot", 0, 1);
  expect(pool.burst(0, 0, config)).not.toBeNull();
  pass(ms - 1);
  expect(pool.burst(0, 0, config)).toBeNull();
  pass(1);
  expect(pool.burst(0, 0, config)).not.toBeNull();
});

// Both bursts use the same emitter. The first timer was due at 600 ms and the second is due at
// 900; at 700 the particles must still live, so the early release has to remove the first timer.
it("doesn't cut a burst short by the timer of the one before", () => {
  const { scene, pass } = fakeScene();
  const pool = new ParticleEmitterPool(scene, "dot", 1, 1);
  pool.burst(0, 0, { lifespan: 500 });
  pass(300);
  pool.releaseAll();
  const second = pool.burst(0, 0, { lifespan: 500, quantity: 7 });
  pass(400);
  expect(second).toMatchObject({ alive: 7 });
  expect([pool.activeCount, pool.availableCount]).toEqual([1, 0]);
});

// The dead emitter leaves the active ones without joining the idle ones, where `destroy` would
// touch it again.
it("forgets an emitter that ended with its scene", () => {
  const pool = new ParticleEmitterPool(fakeScene().scene, "dot", 1);
  const emitter = pool.burst(0, 0, {});
  emitter?.destroy();
  pool.destroy();
  expect([pool.activeCount, pool.availableCount]).toEqual([0, 0]);
});
