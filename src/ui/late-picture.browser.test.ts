/*
 * Asks for the same picture twice in each of three scene runs while its file never arrives, then
 * adds the texture by hand to play the late arrival.
 */
import Phaser from "phaser";
import { expect, test } from "vitest";
import { startStage } from "../../test/stage";
import { addLatePicture } from "./late-picture";

test("a picture that never comes is awaited once, however often it's asked for, and isn't kept if it comes too late", async () => {
  const stage = await startStage(2);
  const { scene } = stage;
  const { textures } = scene;
  const ask = () => addLatePicture(scene, "nowhere", 0, 0, 40);
  // Adding a texture under this key fires the event that `showLate` waits for; 80 texels at a
  // density of 2 make 40 logical pixels.
  const arrive = () => textures.addCanvas("nowhere_40", new OffscreenCanvas(80, 80) as never);
  const awaited = () => textures.listenerCount(`${Phaser.Textures.Events.ADD_KEY}nowhere_40`);
  for (let visit = 0; visit < 3; visit++) {
    ask();
    ask();
    scene.scene.restart();
    stage.run();
  }
  expect(awaited()).toBe(1);
  arrive();
  expect([textures.exists("nowhere_40"), awaited()]).toEqual([false, 0]);

  // Whoever still looks sees it as large as asked for.
  ask();
  arrive();
  expect(ask().displayWidth).toBe(40);
  stage.destroy();
});
