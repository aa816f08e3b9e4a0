/*
 * Checks that a monitor that is off hands back the very function it was given, and that one that
 * is on keeps the newest samples and times a rejected promise too.
 */
import { expect, it } from "vitest";
import { PerformanceMonitor } from "./performance-monitor";

it("measures only while it's on, failures included", async () => {
  const monitor = new PerformanceMonitor();
  const work = () => 5;
  expect(monitor.measure("idle", work)).toBe(work);
  monitor.enable();
  monitor.setMaxSamples(2);
  const measured = monitor.measure("work", work);
  expect([measured(), measured(), measured()]).toEqual([5, 5, 5]);
  await expect(monitor.measureAsync("load", () => Promise.reject(new Error("gone")))).rejects.toThrow("gone");
  expect(monitor.getReport()).toMatchObject({ work: { count: 2 }, load: { count: 1 } });
  // With -1 as the threshold even a timing of 0 ms counts as too slow.
  expect(monitor.getWarnings(-1)[0]).toMatch(/^work: 平均 \d+\.\d\dms \(超過 -1ms\)$/);
});
