/*
 * Collects durations by name and turns them into averages, extremes and warnings. Timings come
 * from startMeasure, directly or through the two wrappers, and end in record, which keeps a
 * sliding window of the latest samples. The statistics are computed from that window each time
 * they are asked for. An instance begins switched off, and loading the module in a browser puts
 * one on `window`.
 */
import { GameLogger } from "../logger";

const log = GameLogger.create("PerformanceMonitor");

/** A frame at 60 a second. */
const FRAME_MS = 16.67;

interface MetricStats {
  avg: number;
  min: number;
  max: number;
  count: number;
}

type AnyFunction = (...args: never[]) => unknown;

/** Times named pieces of work while a developer has switched it on from the page's console. */
export class PerformanceMonitor {
  private readonly metrics = new Map<string, number[]>();
  private enabled = false;
  private maxSamples = 100;

  get isEnabled(): boolean {
    return this.enabled;
  }

  enable(): void {
    this.enabled = true;
    log.info("已啟用");
  }

  disable(): void {
    this.enabled = false;
    log.info("已停用");
  }

  setMaxSamples(count: number): void {
    this.maxSamples = count;
  }

  /** Returns what ends the measurement. */
  startMeasure(name: string): () => void {
    // The switch is read when a measurement starts, not when it ends: one begun before disable()
    // is still recorded.
    if (!this.enabled) return () => {};
    const start = performance.now();
    return () => this.record(name, performance.now() - start);
  }

  /** Wraps a function so that each call is measured. */
  measure<Work extends AnyFunction>(name: string, work: Work): Work {
    // A function wrapped while the monitor is off stays untimed even after enable(). One wrapped
    // while it's on asks startMeasure at each call and so follows the switch.
    if (!this.enabled) return work;
    const measured = (...args: never[]): unknown => {
      const end = this.startMeasure(name);
      try {
        // The time ends when `work` returns. For a function that returns a promise that is before
        // its result is there; measureAsync waits for it.
        return work(...args);
      } finally {
        end();
      }
    };
    return measured as Work;
  }

  async measureAsync<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
    const end = this.startMeasure(name);
    try {
      // Without this await the finally block would run as soon as the promise was made, not when
      // it settles.
      return await work();
    } finally {
      end();
    }
  }

  getStats(name: string): MetricStats | undefined {
    const samples = this.metrics.get(name);
    // With a limit of 0 samples a name stays known while its list is empty. Without this test the
    // average would be 0 / 0 and the minimum Infinity.
    if (!samples?.length) return undefined;
    const sum = samples.reduce((total, sample) => total + sample, 0);
    return {
      avg: sum / samples.length,
      min: Math.min(...samples),
      max: Math.max(...samples),
      count: samples.length,
    };
  }

  getReport(): Record<string, MetricStats> {
    const report: Record<string, MetricStats> = {};
    for (const name of this.getMetricNames()) {
      const stats = this.getStats(name);
      if (stats) report[name] = stats;
    }
    return report;
  }

  logReport(): void {
    log.info("=== 效能報告 ===");
    console.table(
      Object.entries(this.getReport()).map(([name, { avg, min, max, count }]) => ({
        指標: name,
        "平均 (ms)": avg.toFixed(2),
        "最小 (ms)": min.toFixed(2),
        "最大 (ms)": max.toFixed(2),
        樣本數: count,
      })),
    );
  }

  checkThreshold(name: string, ms: number): boolean {
    // A name without samples counts as 0 ms, and an average exactly on the limit isn't over it.
    return (this.getStats(name)?.avg ?? 0) > ms;
  }

  getWarnings(threshold = FRAME_MS): string[] {
    return Object.entries(this.getReport())
      .filter(([, { avg }]) => avg > threshold)
      .map(([name, { avg }]) => `${name}: 平均 ${avg.toFixed(2)}ms (超過 ${threshold}ms)`);
  }

  clearMetric(name: string): void {
    this.metrics.delete(name);
  }

  clear(): void {
    this.metrics.clear();
  }

  getMetricNames(): string[] {
    return [...this.metrics.keys()];
  }

  private record(name: string, ms: number): void {
    const samples = this.metrics.get(name) ?? [];
    this.metrics.set(name, samples);
    samples.push(ms);
    // With a limit of 2, the third sample pushes out the first.
    if (samples.length > this.maxSamples) samples.shift();
  }
}

/** For the browser's console. */
if (typeof window !== "undefined") Object.assign(window, { __performanceMonitor: new PerformanceMonitor() });
