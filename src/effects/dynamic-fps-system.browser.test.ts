/*
 * Checks in a real browser that changing the frame limit during a scene's update doesn't leave two
 * engine loops running.
 */
import Phaser from "phaser";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { frameLimit } from "../core/performance/frame-rate";
import { DynamicFPSSystem } from "./dynamic-fps-system";

let stage: Stage;
beforeAll(async () => {
  stage = await startStage();
});
afterAll(() => stage.destroy());

const nextFrame = () => new Promise((done) => requestAnimationFrame(done));

test("a rate that changes within a frame leaves the engine with a single loop", async () => {
  const { game, scene } = stage;
  const { loop } = game;
  for (let change = 0; change < 4; change++) {
    await new Promise<void>((done) =>
      scene.events.once(Phaser.Scenes.Events.UPDATE, () => {
        Object.assign(loop, { fpsLimit: 30 });
        new DynamicFPSSystem(scene).destroy();
        done();
      }),
    );
    // The system sets its limit in a microtask, so a frame is awaited before the next change.
    await nextFrame();
  }
  expect(loop.fpsLimit).toBe(frameLimit(60));
  const start = loop.frame;
  for (let i = 0; i < 10; i++) await nextFrame();
  // Ten awaited frames advance a single loop by about ten, with one to spare; a second loop would
  // roughly double that.
  expect(loop.frame - start).toBeLessThanOrEqual(11);
});
