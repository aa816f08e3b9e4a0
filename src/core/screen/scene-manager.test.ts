/*
 * Checks how SceneManager drives the engine, with a hand-made game in place of a real one. The
 * fake notes starts, launches, pauses, resumes, stops and reorderings in one list, so that a test
 * can compare their whole order. Its fades stay open until the test ends them, which lets the test
 * look at the manager halfway through a change.
 */
import type Phaser from "phaser";
import { expect, it, vi } from "vitest";
import { EventBus } from "../bus/event-bus";
import { GameLogger } from "../logger";
import { SceneManager } from "./scene-manager";

GameLogger.setLevel(0);

/** A game of scenes whose fades last until the test ends them. */
function fakeGame() {
  const fades: (() => void)[] = [];
  const calls: string[] = [];
  const fade = (
    _duration: number,
    _r: number,
    _g: number,
    _b: number,
    step: (c: unknown, p: number) => void,
  ) => {
    // Half the progress comes at once: a transition that took the first callback for its end would
    // show up here.
    step(undefined, 0.5);
    fades.push(() => step(undefined, 1));
  };
  const note =
    (what: string) =>
    (key: string): void =>
      void calls.push(`${what} ${key}`);
  const control = { start: note("start"), launch: note("launch") };
  // `create` fires as soon as it is asked for, or the change would wait forever; `shutdown` never
  // fires.
  const events = { once: (event: string, listener: () => void) => event === "create" && listener() };
  const scene = { cameras: { main: { fadeOut: fade, fadeIn: fade } }, scene: control, sys: { events } };
  let isPaused = false;
  const scenes = {
    ...control,
    getScene: () => scene,
    // After a pause no scene counts as running, so a manager that looked for its host only then
    // would launch nothing.
    getScenes: () => (isPaused ? [] : [scene]),
    pause(key: string) {
      isPaused = true;
      calls.push(`pause ${key}`);
    },
    resume: note("resume"),
    stop: note("stop"),
    bringToTop: note("bringToTop"),
  };
  return { game: { scene: scenes } as unknown as Phaser.Game, fades, calls };
}

it("fades out, changes, fades in, and ignores requests meanwhile", async () => {
  const bus = new EventBus();
  const scenes = new SceneManager(bus);
  const { game, fades, calls } = fakeGame();
  scenes.init(game);
  await scenes.changeScene("A", { transition: "none" });
  const changed = vi.fn();
  bus.on("scene:change", changed);
  const change = scenes.changeScene("B", { data: { realm: "fanren" } });
  // Returns while the old screen is still fading out: the request is dropped, not queued.
  await scenes.changeScene("C");
  expect([calls, scenes.isTransitioning]).toEqual([["start A"], true]);
  fades[0]?.();
  // The second fade brings the new screen in, and is asked for only some promise steps after the
  // first has ended.
  await vi.waitFor(() => expect(fades).toHaveLength(2));
  fades[1]?.();
  await change;
  expect(calls).toEqual(["start A", "start B"]);
  expect(changed.mock.calls).toEqual([["B", { realm: "fanren" }]]);
  expect([scenes.currentSceneKey, scenes.previousSceneKey, scenes.isTransitioning]).toEqual([
    "B",
    "A",
    false,
  ]);
});

it("stacks scenes and returns to them", () => {
  const scenes = new SceneManager(new EventBus());
  const { game, calls } = fakeGame();
  scenes.init(game);
  // With nothing stacked this leaves no trace in the calls.
  scenes.popScene();
  scenes.pushScene("A");
  scenes.pushScene("B");
  scenes.popScene();
  expect(calls).toEqual(["launch A", "pause A", "launch B", "stop B", "resume A"]);
  expect([scenes.currentSceneKey, scenes.getStackDepth()]).toEqual(["A", 0]);
});

it("lays a scene over another, which waits beneath it", async () => {
  const bus = new EventBus();
  const scenes = new SceneManager(bus);
  const { game, calls } = fakeGame();
  scenes.init(game);
  await scenes.changeScene("A", { transition: "none" });
  const told: string[] = [];
  bus.on("ui:open", (key) => told.push(`open ${key}`));
  bus.on("ui:close", (key) => told.push(`close ${key}`));
  scenes.openOverlay("B");
  scenes.closeOverlay("B");
  expect(calls).toEqual(["start A", "pause A", "launch B", "bringToTop B", "stop B", "resume A"]);
  expect(told).toEqual(["open B", "close B"]);
});
