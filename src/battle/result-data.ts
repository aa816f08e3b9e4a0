import type { RealmId } from "../core/config";

export type ResultType = "victory" | "defeat" | "timeout" | "close_defeat" | "breakthrough";

/** What a battle hands to the result screen. */
export interface ResultData {
  type: ResultType;
  realm: RealmId;
  /** Battle time in milliseconds. */
  duration: number;
  killCount: number;
  eliteKillCount: number;
  damageDealt: number;
  expGained: number;
  lingshiGained: number;
  fragmentsGained: number;
  /** Display names, one entry a pickup. */
  materialsGained: readonly string[];
  specialRewards: readonly string[];
  levelBefore: number;
  levelAfter: number;
  immortalId?: string;
  /** The chests whose condition was first met in this battle. */
  achievedChests: readonly string[];
}
