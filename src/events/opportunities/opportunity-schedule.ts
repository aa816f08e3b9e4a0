/** Milliseconds of running battle. */
const FIRST_MS = 20_000;
const INTERVAL_MS = 45_000;
const BOSS_DELAY_MS = 5000;

/** When the next thing may appear. While a boss lives, none does. */
export class OpportunitySchedule {
  isBossThere = false;
  private leftMs = FIRST_MS;

  /** True when something may appear now. What isn't laid then comes an interval later. */
  advance(elapsedMs: number): boolean {
    this.leftMs -= elapsedMs;
    if (this.leftMs > 0) return false;
    this.leftMs = this.isBossThere ? BOSS_DELAY_MS : INTERVAL_MS;
    return !this.isBossThere;
  }

  /** Leaves only so large a share of the wait. */
  hasten(share: number): void {
    this.leftMs = Math.floor(this.leftMs * share);
  }
}
