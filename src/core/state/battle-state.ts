import { GameConfig, type RealmId } from "../config";
import { now } from "../time";

/** The record of one battle. It stays readable after the battle, until the next one or a reset. */
export interface BattleState {
  isActive: boolean;
  /** Its outcome counts already: nothing that follows can change it. */
  isSettled: boolean;
  isPaused: boolean;
  startTime: number;
  /** Battle time in milliseconds: stands still during a pause, a choice and the like. */
  elapsedTime: number;
  realm: RealmId;
  /** Milliseconds until the boss. */
  realmDuration: number;
  playerHp: number;
  playerMaxHp: number;
  playerSpirit: number;
  playerMaxSpirit: number;
  playerLevel: number;
  playerExp: number;
  playerExpToNext: number;
  playerX: number;
  playerY: number;
  currentImmortal: string | null;
  immortalActive: boolean;
  immortalSummonUsed: boolean;
  killCount: number;
  eliteKillCount: number;
  bossKillCount: number;
  damageDealt: number;
  damageTaken: number;
  expGained: number;
  itemsCollected: number;
  skillsUsed: number;
  lingshiGained: number;
  fragmentsGained: number;
  gongdeGained: number;
  /** Display names, one entry a pickup. */
  materialsGainedLog: string[];
  specialRewardsLog: string[];
  /** The immortal's skills in the order in which they were learned. */
  upgradeHistory: string[];
  hasRevived: boolean;
}

export function createBattleState(realm: RealmId, immortal: string | null, hp: number): BattleState {
  return {
    isActive: true,
    isSettled: false,
    isPaused: false,
    startTime: now(),
    elapsedTime: 0,
    realm,
    realmDuration: GameConfig.REALMS[realm].duration * 1000,
    playerHp: hp,
    playerMaxHp: hp,
    playerSpirit: GameConfig.SPIRIT.MAX,
    playerMaxSpirit: GameConfig.SPIRIT.MAX,
    playerLevel: 1,
    playerExp: 0,
    playerExpToNext: GameConfig.REALM_EXP[realm].initialExpToLevel,
    playerX: 0,
    playerY: 0,
    currentImmortal: immortal,
    immortalActive: false,
    immortalSummonUsed: false,
    killCount: 0,
    eliteKillCount: 0,
    bossKillCount: 0,
    damageDealt: 0,
    damageTaken: 0,
    expGained: 0,
    itemsCollected: 0,
    skillsUsed: 0,
    lingshiGained: 0,
    fragmentsGained: 0,
    gongdeGained: 0,
    materialsGainedLog: [],
    specialRewardsLog: [],
    upgradeHistory: [],
    hasRevived: false,
  };
}
