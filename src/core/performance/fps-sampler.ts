const KEPT = 60;

/** The frame rate over the last second of play. */
export class FpsSampler {
  private samples: number[] = [];
  private started = false;

  /** Goes on with the samples it has. */
  start(): void {
    this.started = true;
  }

  stop(): void {
    this.started = false;
    this.reset();
  }

  update(elapsedMs: number): void {
    // Two frames within one tick of the clock say nothing about the rate.
    if (!this.started || elapsedMs <= 0) return;
    this.samples.push(1000 / elapsedMs);
    if (this.samples.length > KEPT) this.samples.shift();
  }

  /** 60 until something was measured, like the average. */
  get current(): number {
    return this.samples.at(-1) ?? 60;
  }

  get average(): number {
    if (this.samples.length === 0) return 60;
    return this.samples.reduce((sum, sample) => sum + sample, 0) / this.samples.length;
  }

  get min(): number {
    return this.samples.length ? Math.min(...this.samples) : 0;
  }

  get max(): number {
    return this.samples.length ? Math.max(...this.samples) : 0;
  }

  reset(): void {
    this.samples = [];
  }
}
