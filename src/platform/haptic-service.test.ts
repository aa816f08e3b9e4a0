/*
 * Checks when HapticService vibrates and by which way, with a mock in place of the page's
 * vibration and made-up bridges in place of a phone. Fake timers let the tests set the time
 * between triggers exactly.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { GameLogger } from "../core/logger";
import type { PlayerSettings } from "../core/settings";
import { HapticService } from "./haptic-service";
import type { NativeBridge } from "./native-bridge";

const settings = { current: { vibration: true } as PlayerSettings };

beforeEach(() => {
  vi.useFakeTimers();
  GameLogger.setLevel(0);
});
afterEach(() => {
  vi.useRealTimers();
});

it("vibrates at most once in 50 ms, and a dropped trigger doesn't count", () => {
  const vibrate = vi.fn();
  const haptics = new HapticService(settings, undefined, vibrate);
  haptics.trigger();
  vi.advanceTimersByTime(30);
  // At 30 ms this one is dropped. The next comes at 60 ms, 60 after the first; had the dropped one
  // counted, only 30 would have passed and it would be dropped too.
  haptics.trigger("heavy");
  vi.advanceTimersByTime(30);
  haptics.trigger("success");
  // Each entry is a call's list of arguments: 30 for the default "medium", then one list for
  // "success".
  expect(vibrate.mock.calls).toEqual([[30], [[20, 50, 40]]]);
});

it("vibrates on after the clock was set back", () => {
  const vibrate = vi.fn();
  const haptics = new HapticService(settings, undefined, vibrate);
  haptics.trigger();
  // One hour back: a plain difference would be negative, thus below 50 ms, and would silence the
  // service for an hour.
  vi.setSystemTime(Date.now() - 3_600_000);
  haptics.trigger();
  expect(vibrate).toHaveBeenCalledTimes(2);
});

it("is still when the player wants no vibration", () => {
  const vibrate = vi.fn();
  new HapticService({ current: { ...settings.current, vibration: false } }, undefined, vibrate).trigger();
  expect(vibrate).not.toHaveBeenCalled();
});

it("uses the phone's own feedback, and the page's where that can't be had", async () => {
  const plugin = { impact: vi.fn(async () => {}), notification: vi.fn(async () => {}) };
  const vibrate = vi.fn();
  const phone = (loadHaptics: NativeBridge["loadHaptics"]) =>
    new HapticService(settings, { isNative: true, loadHaptics } as NativeBridge, vibrate);

  const native = phone(async () => plugin);
  await native.init();
  native.trigger("warning");
  expect(plugin.notification).toHaveBeenCalledWith("warning");
  // Has to be checked before the second service runs, as both share this mock.
  expect(vibrate).not.toHaveBeenCalled();

  const broken = phone(async () => Promise.reject(new Error("missing")));
  // init swallows the failed load, so the wait ends normally and the plugin stays unset.
  await broken.init();
  broken.trigger("light");
  expect(vibrate).toHaveBeenCalledWith(10);
});
