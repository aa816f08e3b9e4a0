import { msSince, now } from "../../core/time";

/** A power on loan. It runs out by the clock on the wall, whatever the battle does, and speaks now and then. */
export class TimedPower {
  private readonly since = now();
  private told = 0;

  constructor(
    private readonly lastsMs: number,
    private readonly speaksEveryMs: number,
    private readonly lines: readonly (() => void)[],
  ) {}

  /** False once it is over. */
  update(): boolean {
    const passed = msSince(this.since);
    if (passed >= this.lastsMs) return false;
    if (passed >= this.speaksEveryMs * (this.told + 1)) this.lines[this.told++]?.();
    return true;
  }
}
