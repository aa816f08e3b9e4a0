/*
 * Runs `AdSystem` on its built-in mock platform with a faked clock, a store in memory and a fixed
 * random roll, so that days, waits and failures come on demand. A restart is played by building a
 * second `AdSystem` over the same store. Unforced ads need no timer and can simply be awaited, but
 * a forced one needs the clock moved before its promise is awaited, or the test hangs.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { EventBus } from "../../core/bus/event-bus";
import { setRandom } from "../../core/random";
import { memoryStore, setStore } from "../../core/storage/storage";
import { AdSystem } from "./ad-system";

beforeEach(() => {
  // An hour before midnight, so that a small step of the clock leads into the next day.
  vi.useFakeTimers({ now: new Date("2026-03-09T23:00:00") });
  setStore(memoryStore());
  setRandom(() => 0);
});
afterEach(() => {
  vi.useRealTimers();
  setRandom();
});

it("grants three faster hatchings a day, over a restart, and again on the next day", async () => {
  const ads = new AdSystem(new EventBus());
  for (let i = 0; i < 3; i++) expect(await ads.showAd("hatch_speed")).toMatchObject({ success: true });
  const restarted = new AdSystem(new EventBus());
  expect(await restarted.showAd("hatch_speed")).toMatchObject({ success: false, error: "今日次數已用完" });
  expect(restarted.getAllRemainingCounts()).toEqual({
    stamina_recovery: 5,
    lingshi: 5,
    free_gacha: 3,
    hatch_speed: 0,
    revive: Infinity,
    double_reward: Infinity,
  });
  // Two hours from 23:00 lead to 01:00 of the next day, which the running instance must notice
  // without being rebuilt.
  vi.advanceTimersByTime(2 * 3_600_000);
  expect(await restarted.showAd("hatch_speed")).toMatchObject({ success: true });
  expect(new AdSystem(new EventBus()).getRemainingCount("hatch_speed")).toBe(2);
});

it("neither asks nor counts where the limit is bypassed", async () => {
  const ads = new AdSystem(new EventBus());
  for (let i = 0; i < 5; i++)
    expect(await ads.showAd("free_gacha", false, true)).toMatchObject({ success: true });
  expect(ads.getRemainingCount("free_gacha")).toBe(3);
});

it("loads and shows a video only when it's forced, and counts it when it was watched", async () => {
  const bus = new EventBus();
  const ads = new AdSystem(bus);
  const granted = vi.fn();
  bus.on("ad:rewardGranted", granted);
  const forced = ads.showAd("lingshi", true);
  // The mock loads for 500 ms and shows for 1000, so at 1400 the reward is still 100 ms away.
  await vi.advanceTimersByTimeAsync(1400);
  expect(granted).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(await forced).toEqual({ success: true, adType: "lingshi", status: "completed" });
  expect(ads.getRemainingCount("lingshi")).toBe(4);

  // The first video was used up, so the next call has to load again, and a roll of 0.99 misses the
  // mock's 0.9.
  setRandom(() => 0.99);
  const failed = ads.showAd("lingshi", true);
  await vi.advanceTimersByTimeAsync(500);
  expect(await failed).toMatchObject({ success: false, error: "廣告載入失敗" });
  expect(ads.getRemainingCount("lingshi")).toBe(4);
});

it("counts a video that runs past midnight for the new day alone", async () => {
  const ads = new AdSystem(new EventBus());
  for (let i = 0; i < 3; i++) await ads.showAd("lingshi");
  // Half a second before midnight: loading ends on the stroke of it, the video one second into the
  // new day. The three old uses are dropped, so 5 - 1 leaves 4.
  vi.advanceTimersByTime(3_599_500);
  const watched = ads.showAd("lingshi", true);
  await vi.advanceTimersByTimeAsync(1500);
  expect(await watched).toMatchObject({ success: true });
  expect(ads.getRemainingCount("lingshi")).toBe(4);
});

it("tells what each kind brings", async () => {
  const ads = new AdSystem(new EventBus());
  const shown = [
    await ads.showStaminaRecoveryAd(),
    await ads.showFreeLingshiAd(),
    await ads.showHatchSpeedAd(),
  ];
  expect(shown.map(({ reward }) => reward)).toEqual([
    { type: "stamina", amount: 15 },
    { type: "lingshi", amount: 200 },
    { type: "hatch", speedUp: 7_200_000 },
  ]);
  const ready = ads.preloadAd("lingshi");
  await vi.advanceTimersByTimeAsync(2000);
  expect(await ready).toBe(true);
});
