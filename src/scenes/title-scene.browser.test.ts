/*
 * Plays the way from the title to the lobby in a real stage, with two sets of pictures that stay
 * pending for good. The stepped clock alone decides how long the wait lasts, so ten seconds pass
 * without real waiting.
 */
import Phaser from "phaser";
import { expect, onTestFinished, test, vi } from "vitest";
import { seenTexts } from "../../test/driver/engine";
import { SteppedClock } from "../../test/driver/stepped-clock";
import { startStage } from "../../test/stage";
import { translate } from "../core/locale";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { memoryStore, setStore } from "../core/storage/storage";
import { nextTurn, setWallClock } from "../core/time";
import { PICTURE_SETS } from "../pictures/picture-catalogue";
import { TitleScene } from "./title-scene";

test("whoever goes home waits on the title for the lobby's pictures, but not for good", async () => {
  const clock = new SteppedClock(0);
  // Set before the stage starts, so that timers begun there already hang on this clock.
  setWallClock(clock);
  setStore(memoryStore([["intro_completed", "true"]]));
  for (const set of ["lobby", "pets"] as const)
    vi.spyOn(PICTURE_SETS, set).mockReturnValue(new Promise(() => {}));
  const stage = await startStage();
  onTestFinished(() => {
    setWallClock();
    stage.destroy();
  });
  const { scene, sound } = stage.game;
  // A game without sound lacks this.
  Object.assign(sound, { getAllPlaying: () => [] });
  // An empty scene under the lobby's key is enough, as the test only asks whether it is active.
  scene.add(SCENE_KEYS.LOBBY, new Phaser.Scene(SCENE_KEYS.LOBBY));
  scene.add(SCENE_KEYS.TITLE, new TitleScene(), true);
  stage.run();
  stage.tap(195, 549);
  // The first turn lets waiting code set its timers, the second lets fired ones go on. The 500 ms
  // outlast the title's fade of 300.
  const isHomeAfter = async (ms: number) => {
    await nextTurn();
    clock.advance(ms);
    await nextTurn();
    stage.run(500);
    return scene.isActive(SCENE_KEYS.LOBBY);
  };
  expect(await isHomeAfter(9900)).toBe(false);
  expect(seenTexts(stage.game).map(({ text }) => text)).toContain(translate("preload.loading"));
  // 9900 and 200 make 10100 ms, so the wait ends between these two checks.
  expect(await isHomeAfter(200)).toBe(true);
});
