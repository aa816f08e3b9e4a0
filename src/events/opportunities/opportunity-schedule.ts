/** Milliseconds of running battle, and pixels from the player. */
export interface OpportunitySpawnerConfig {
  readonly spawnIntervalMs: number;
  readonly firstSpawnDelayMs: number;
  readonly maxConcurrent: number;
  /** Near enough for a detour, too far to stumble over. */
  readonly minDistance: number;
  readonly maxDistance: number;
}

export const OPPORTUNITY_SPAWNER_CONFIG: OpportunitySpawnerConfig = {
  spawnIntervalMs: 45_000,
  firstSpawnDelayMs: 20_000,
  maxConcurrent: 2,
  minDistance: 250,
  maxDistance: 450,
};
const BOSS_DELAY_MS = 5000;

/** When the next thing may appear. While a boss lives, none does. */
export class OpportunitySchedule {
  isBossThere = false;
  private leftMs: number;

  constructor(private readonly config = OPPORTUNITY_SPAWNER_CONFIG) {
    this.leftMs = config.firstSpawnDelayMs;
  }

  /** True when something may appear now. What isn't laid then comes an interval later. */
  advance(elapsedMs: number): boolean {
    this.leftMs -= elapsedMs;
    if (this.leftMs > 0) return false;
    this.leftMs = this.isBossThere ? BOSS_DELAY_MS : this.config.spawnIntervalMs;
    return !this.isBossThere;
  }

  /** Leaves only so large a share of the wait. */
  hasten(share: number): void {
    this.leftMs = Math.floor(this.leftMs * share);
  }
}
