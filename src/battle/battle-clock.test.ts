import { expect, test } from "vitest";
import { BattleClock } from "./battle-clock";

const makeClock = () => {
  const scene = { time: { timeScale: 1 }, worldTweens: { paused: false, timeScale: 1 } };
  return { scene, clock: new BattleClock(scene) };
};

test("the slowest request rules, and the speed returns when the last is given back", () => {
  const { scene, clock } = makeClock();
  clock.slow("hit-stop", 0.3, 100);
  clock.slow("celebration", 0.05);
  expect(scene.time.timeScale).toBe(0.05);
  clock.update(150);
  expect(scene.time.timeScale).toBe(0.05);
  clock.release("celebration");
  expect(scene.time.timeScale).toBe(1);
});

test("a hold stops the field and play time, and a hit-stop that ends meanwhile doesn't wake it", () => {
  const { scene, clock } = makeClock();
  clock.slow("hit-stop", 0.3, 100);
  clock.hold("pause");
  clock.update(5000);
  expect(scene).toEqual({ time: { timeScale: 0 }, worldTweens: { paused: true, timeScale: 0 } });
  expect(clock.playTime).toBe(0);
  clock.release("pause");
  clock.update(16);
  expect(scene).toEqual({ time: { timeScale: 1 }, worldTweens: { paused: false, timeScale: 1 } });
  expect(clock.playTime).toBe(16);
});
