/*
 * Checks how a device is judged, how the quality of a battle falls with the frame rate, and what
 * the sampler measures. The battles run on a wall clock that moves with the frames they are given.
 * Clock and device are shared by the whole module, so they are set again after each test.
 */
import { afterEach, beforeEach, describe, expect, it } from "vitest";
import { EventBus } from "../bus/event-bus";
import { type DeviceFacts, setDevice, tierOf } from "../screen/device";
import { setWallClock } from "../time";
import { FpsSampler } from "./fps-sampler";
import { PerformanceManager } from "./performance-manager";
import type { QualityTier } from "./quality-tiers";

const phone = (memory?: number, cores?: number): DeviceFacts => ({ memory, cores, userAgent: "Android" });

// Little memory or few cores is enough for "low", whatever the other says. Unknown facts don't
// count against a phone, and a desktop isn't judged by them.
it.each([
  ["a phone of 4 GB", phone(4, 8), "low"],
  ["a phone of 4 cores", phone(8, 4), "low"],
  ["a phone of 6 GB", phone(6, 8), "medium"],
  ["a phone of 8 GB", phone(8, 8), "high"],
  ["a phone that tells nothing", phone(), "high"],
  ["a weak desktop", { memory: 2, cores: 2, userAgent: "X11; Linux" }, "high"],
] as const)("judges %s", (_, facts, tier) => expect(tierOf(facts)).toBe(tier));

describe("the quality of a battle", () => {
  let time = 0;
  beforeEach(() => {
    time = 1e12;
    setWallClock({ now: () => time, after: () => () => {}, every: () => () => {} });
  });
  afterEach(() => {
    setWallClock();
    setDevice({ userAgent: "" });
  });

  function battleAt(tier: QualityTier) {
    setDevice(phone(), tier);
    const bus = new EventBus();
    const changes: string[] = [];
    const manager = new PerformanceManager(bus);
    manager.init();
    // Listens after `init`, so `changes` holds what play brings and not the start.
    bus.on("performance:qualityChanged", (quality) => changes.push(quality));
    const playAt = (fps: number, seconds = 5) => {
      for (let frame = 0; frame < fps * seconds; frame++) {
        time += 1000 / fps;
        manager.update(1000 / fps);
      }
      // Steps such as 1000 / 60 leave small errors in the sum; rounding brings the clock back to
      // whole milliseconds.
      time = Math.round(time);
    };
    return { manager, changes, playAt };
  }

  // 50 frames a second cost "high" one tier but leave "medium" as it is, while 40 lead down to
  // "low". 16 seconds leave time for both steps.
  it.each([
    ["high", 50, ["medium"], "warm"],
    ["high", 40, ["medium", "low"], "critical"],
    ["medium", 40, ["low"], "critical"],
    ["medium", 50, [], "warm"],
    ["high", 60, [], "normal"],
  ] as const)("from %s at %i frames a second falls to %j and is %s", (tier, fps, expected, state) => {
    const { manager, changes, playAt } = battleAt(tier);
    playAt(fps, 16);
    expect(changes).toEqual(expected);
    expect(manager.getThermalState()).toBe(state);
  });

  // The second `init` announces "high" again. The frame of 700 ms, under two frames a second, must
  // not lower it at once.
  it("starts anew at the device's tier, whatever one long first frame says", () => {
    const { manager, changes, playAt } = battleAt("high");
    playAt(50, 6);
    expect(manager.getQuality()).toBe("medium");
    manager.init();
    manager.update(700);
    expect(changes).toEqual(["medium", "high"]);
  });
});

// The first frame, 10 a second, is pushed out by the 60 that follow; otherwise `min` would be 10.
// A frame of 0 ms would count as an infinite rate.
it("measures the last 60 frames and skips those of 0 ms", () => {
  const meter = new FpsSampler();
  meter.start();
  expect([meter.current, meter.average, meter.max]).toEqual([60, 60, 0]);
  meter.update(100);
  for (let frame = 0; frame < 60; frame++) {
    meter.update(20);
    meter.update(0);
  }
  expect([meter.average, meter.min, meter.max]).toEqual([50, 50, 50]);
});
