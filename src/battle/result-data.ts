import type { RealmId } from "../core/config";

export type ResultType = "victory" | "defeat" | "timeout" | "close_defeat" | "breakthrough";

export interface UnbeatenBoss {
  readonly name: string;
  /** Of its HP, in percent. */
  readonly left: number;
  /** The player hardly ever stood where the plain attack reaches it. */
  readonly wasOutOfReach: boolean;
}

/** What a battle hands to the result screen. */
export interface ResultData {
  type: ResultType;
  realm: RealmId;
  /** Battle time in milliseconds. */
  duration: number;
  killCount: number;
  eliteKillCount: number;
  damageDealt: number;
  /** By blows: what chests and wishes ask for. */
  damageTaken: number;
  /** By whatever it was, also by costs and drains. */
  hpLost: number;
  expGained: number;
  lingshiGained: number;
  fragmentsGained: number;
  /** Display names, one entry a pickup. */
  materialsGained: readonly string[];
  specialRewards: readonly string[];
  levelBefore: number;
  levelAfter: number;
  immortalId?: string;
  /** What the player has fallen to, and how much it took. */
  lastBlow?: string;
  /** It was the lack of spirit. */
  hasRunDry?: boolean;
  /** Whom the player couldn't beat. */
  boss?: UnbeatenBoss;
  /** By the lightning that guards the edge of the field. */
  isStruckDown?: boolean;
  /** By the player's own choice, from the pause panel. */
  hasLeft?: boolean;
  /** The chests whose condition was first met in this battle. */
  achievedChests: readonly string[];
}
