/*
 * Takes a battle's reports on time, kills, damage and bosses through one shared instance. The
 * methods keep no state, so their order doesn't matter, and the list of chests achieved is empty.
 */
import type { RealmId } from "../core/config";

export class ChestSystem {
  startBattleTracking(_realm: RealmId): void {}
  updateSurvivalTime(_seconds: number): void {}
  updateKillCount(_kills: number): void {}
  updateDamageTaken(_damage: number): void {}
  recordEliteKill(): void {}
  recordBossDefeated(): void {}
  unlockRealmChests(_realm: RealmId): void {}
  checkConditionsAfterUnlock(_realm: RealmId): void {}
  endBattleTracking(): void {}
  /** The chests whose condition was first met in this battle. */
  getCurrentBattleAchieved(): string[] {
    return [];
  }
}

export const chestSystem = new ChestSystem();
