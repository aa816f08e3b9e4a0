/*
 * Runs `ToastManager` in a started scene and checks where its messages stand, how long they stay
 * and which requests it leaves out. Each test gets a fresh stage and a manager that already
 * listens on the bus. `stage.run` moves time on, and `shown` reads the scene's own children, so a
 * toast that has gone must also have left the scene.
 */
import type Phaser from "phaser";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { eventBus } from "../core/bus/event-bus";
import { ToastManager, type ToastPlace } from "./toast-manager";

let stage: Stage;
let toasts: ToastManager;

beforeEach(async () => {
  stage = await startStage();
  toasts = new ToastManager(stage.scene).listen();
});
afterEach(() => stage.destroy());

/** From the oldest to the newest. */
const shown = () => stage.scene.children.list as Phaser.GameObjects.Container[];

test("three quick toasts stand one above the other, and go by themselves", () => {
  toasts.info("1");
  toasts.success("2");
  eventBus.emit("toast:show", { message: "3", type: "error" });
  stage.run(300);
  // Single lines get the least height of 40, and with a gap of 10 their centres stand 50 apart.
  expect(shown().map(({ y }) => y)).toEqual([594, 644, 694]);
  stage.run(2000);
  expect(shown()).toEqual([]);
});

test.each<[ToastPlace, number, number]>([
  ["screen", 694, 2000],
  ["foot", 677, 2000],
  ["upper", 227, 1000],
])("an open panel chooses their place: %s", (toasts, y, stayMs) => {
  const said = new ToastManager(stage.scene, () => ({ toasts, y: 427, height: 600 }));
  said.info("1");
  said.info("2");
  stage.run(300);
  expect(shown().map((toast) => toast.y)).toEqual([y - 50, y]);
  // With the 300 ms before, this ends 50 ms short of the toast's stay; the next 100 ms lead 50 ms
  // into its fading.
  stage.run(stayMs - 350);
  expect(shown()[1]).toMatchObject({ y, alpha: 1 });
  stage.run(100);
  expect(shown()[1]?.alpha).toBeLessThan(1);
});

test("long Chinese text stays in its box, and boxes don't overlap", () => {
  for (let i = 0; i < 3; i++) toasts.warning("背包空間不足請先整理法寶與材料再領取獎勵".repeat(3));
  stage.run(300);
  const boxes = shown().map((toast) => (toast.list[1] as Phaser.GameObjects.Text).getBounds());
  expect(boxes[0]!.height).toBeGreaterThan(40);
  for (const box of boxes) expect(box.width).toBeLessThanOrEqual(310);
  // `i` counts within the slice, so `boxes[i]` is the neighbour above. A box reaches 8 beyond its
  // text, so texts more than 16 apart mean boxes that don't touch.
  for (const [i, box] of boxes.slice(1).entries()) expect(box.top - boxes[i]!.bottom).toBeGreaterThan(16);
});

test("what is asked for while the scene sleeps or has ended isn't shown", () => {
  stage.scene.scene.pause();
  stage.run();
  eventBus.emit("toast:show", { message: "1" });
  expect(shown()).toEqual([]);
  stage.scene.scene.stop();
  stage.run();
  expect(eventBus.listenerCount("toast:show")).toBe(0);
});
