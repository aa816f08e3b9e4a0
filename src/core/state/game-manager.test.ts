/*
 * Checks on fake scenes that resume wakes just the scenes that pause stopped and that are still
 * paused.
 */
import type Phaser from "phaser";
import { expect, test } from "vitest";
import { EventBus } from "../bus/event-bus";
import { SceneManager } from "../screen/scene-manager";
import { KeptRecords } from "../storage/kept-records";
import { GameManager } from "./game-manager";

function fakeScene(state: "running" | "paused" | "ended") {
  const scene = {
    state,
    sys: {
      isActive: () => scene.state === "running",
      isPaused: () => scene.state === "paused",
      pause() {
        scene.state = "paused";
      },
      resume() {
        scene.state = "running";
      },
    },
  };
  return scene;
}

test("only what was paused, and hasn't ended since, is woken", () => {
  const all = (["ended", "running", "running", "paused"] as const).map(fakeScene);
  const scenes = new SceneManager(new EventBus());
  // A paused scene drops out of this list, so the second pause finds the other running one.
  const getScenes = () => all.filter(({ sys }) => sys.isActive());
  scenes.init({ scene: { getScenes } } as unknown as Phaser.Game);
  const manager = new GameManager(new EventBus(), new KeptRecords(), scenes);
  manager.pause();
  manager.pause();
  expect(all.map(({ state }) => state)).toEqual(["ended", "paused", "paused", "paused"]);
  // This scene is in the manager's list but no longer paused, so resume passes over it. The last
  // one was paused from the start and never entered the list.
  all[2]!.state = "ended";
  manager.resume();
  expect(all.map(({ state }) => state)).toEqual(["ended", "running", "ended", "paused"]);
});
