/*
 * Opens two scenes in turn on a stepped clock, both waiting for one promise that never settles.
 */
import Phaser from "phaser";
import { expect, onTestFinished, test } from "vitest";
import { SteppedClock } from "../../../test/driver/stepped-clock";
import { startStage } from "../../../test/stage";
import { setWallClock } from "../time";
import { awaitArrival } from "./await-arrival";

test("a screen opens without a file that never comes, and the next one doesn't wait for it again", async () => {
  const clock = new SteppedClock(0);
  setWallClock(clock);
  const stage = await startStage();
  onTestFinished(() => {
    setWallClock();
    stage.destroy();
  });
  // Shared by both scenes, since `overdue` remembers the promise itself, not the key.
  const never = new Promise(() => {});
  const open = (key: string) => {
    const screen = new Phaser.Scene(key);
    Object.assign(screen, { preload: () => awaitArrival(screen, "silent", never) });
    stage.game.scene.add(key, screen, true);
    stage.run();
    return () => screen.scene.isActive();
  };
  const isFirstOpen = open("first");
  // 9,900 ms falls short of the 10,000 ms of patience; 200 more make 10,100.
  clock.advance(9_900);
  stage.run();
  expect(isFirstOpen()).toBe(false);
  clock.advance(200);
  stage.run();
  expect(isFirstOpen()).toBe(true);
  // The promise is overdue by now, so no file is added and the run inside `open` is enough.
  expect(open("second")()).toBe(true);
});
