import type { RealmId } from "../core/config";

export interface LastWishStats {
  firstSummoned: boolean;
  claimedStages?: readonly number[];
}

export interface WishStage {
  stage: number;
  title: string;
  rewards?: readonly { type: string; value: string | number }[];
  chapterIntro?: string;
}

export interface WishDefinition {
  stages: readonly WishStage[];
}

/** What the immortals still want from the living, and how far it has come. */
export class LastWishSystem {
  getStats(_immortalId: string): LastWishStats | null {
    return null;
  }
  getConfig(_immortalId: string): WishDefinition | null {
    return null;
  }
  getWishContent(_immortalId: string, _stage: number): WishStage | null {
    return null;
  }
  /** Whether the player has learned this immortal's name. */
  isNameRevealed(_immortalId: string): boolean {
    return false;
  }
  resetBattleUnlockFlag(): void {}
  /** The new count of meetings; 0 for an immortal without a record. */
  incrementMeetCount(_immortalId: string): number {
    return 0;
  }
  recordFirstSummon(_immortalId: string): void {}
  markIntroSeen(_immortalId: string): void {}
  recordKill(_immortalId: string): void {}
  recordEliteKill(_immortalId: string): void {}
  recordSurroundedKill(_immortalId: string): void {}
  recordDamageTaken(_immortalId: string, _amount: number): void {}
  recordBattleEnd(_immortalId: string): void {}
  recordClear(_immortalId: string, _realm: RealmId): void {}
  recordBossKill(_immortalId: string, _realm: RealmId): void {}
  recordHitStreak(_immortalId: string, _count: number): void {}
  flushHitStreakSave(): void {}
}

export const lastWishSystem = new LastWishSystem();
