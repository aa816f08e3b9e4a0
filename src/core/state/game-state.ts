/*
 * Keeps one mutable record of the current battle beside the progress that outlives it, and a phase
 * that says where the game stands. startBattle makes a new record, the update and record methods
 * change it in place, and settleBattle adds it to the progress, either before the end or through
 * endBattle. Without a battle those methods do nothing. An event goes out after the fields it
 * tells of have changed, so listeners read the new values. Chests, achievements and the talent
 * bonus come from services that register here.
 */
import { type EventBus, eventBus } from "../bus/event-bus";
import type { BattleSummary } from "../bus/event-payloads";
import { GameEvents } from "../bus/game-events";
import { GameConfig, nextRealm, REALM_IDS, type RealmId } from "../config";
import { GameLogger } from "../logger";
import { keepRecord } from "../storage/kept-records";
import { type BattleState, createBattleState } from "./battle-state";
import {
  type AchievementMeta,
  type AchievementProgressEntry,
  completeProgress,
  createInitialProgress,
  type ExportedProgress,
  type ProgressState,
  type StoredProgress,
} from "./progress";

const log = GameLogger.create("GameState");

/**
 * startBattle and resumeBattle set "battle", pauseBattle sets "paused" or "upgrade", endBattle
 * sets "result". The others come in through setPhase or exchangeBattle.
 */
type GamePhase = "boot" | "loading" | "title" | "lobby" | "battle" | "paused" | "upgrade" | "result";
/** While play stands still. */
export type StandstillPhase = Extract<GamePhase, "paused" | "upgrade">;
export type PlayerFxIntensity = "strong" | "light" | "off";

/** Of all spirit: from here down the body slips from the player's hands. */
const LOW_SPIRIT = 0.2;
const FX_ALPHA: Readonly<Record<PlayerFxIntensity, number>> = { strong: 1, light: 0.4, off: 0 };

/** A battle, or none, and what the game was at then. */
export interface GameMoment {
  readonly battle: BattleState | null;
  readonly phase: GamePhase;
}

/** Merit for each deed. */
export const MERIT_VALUES = {
  NORMAL_ENEMY: 1,
  ELITE_ENEMY: 10,
  BOSS: 50,
  BREAKTHROUGH: 100,
  MINIGAME_SUCCESS: 20,
} as const;

/** What the state asks of services that know it: they register themselves when they are created. */
interface GameStateNeighbours {
  /** What the survival talent adds to the first HP, as a fraction. */
  survivalBonus: () => number;
  /**
   * The state passes chest progress on without looking inside, so its shape is the chests' own
   * affair.
   */
  chests: { exportProgress(): unknown; importProgress(progress: unknown): void; reset(): void };
  achievements: {
    exportProgress(): Record<string, AchievementProgressEntry>;
    exportMeta(): Record<string, AchievementMeta>;
    importProgress(progress: Record<string, AchievementProgressEntry> | undefined): void;
    importMeta(meta: Record<string, AchievementMeta> | undefined): void;
    clear(): void;
  };
  /**
   * Called only when the highest realm rises, after the new one is in the progress.
   */
  realmAdvance: (step: { fromRealm: RealmId; toRealm: RealmId }) => void;
}

/** Where the game is and how the running battle stands. Battle systems report through it, and it tells the bus. */
export class GameState {
  private currentPhase: GamePhase = "boot";
  private battle: BattleState | null = null;
  private progress: ExportedProgress = createInitialProgress();
  private fxIntensity: PlayerFxIntensity = "strong";
  /**
   * Any of them may be absent, so each use has to allow for that; the state also works with none.
   */
  private readonly neighbours: Partial<GameStateNeighbours> = {};

  constructor(private readonly bus: EventBus) {}

  /**
   * Adds to what is registered already; the same key given again replaces the earlier service.
   */
  register(neighbours: Partial<GameStateNeighbours>): void {
    Object.assign(this.neighbours, neighbours);
  }

  get phase(): GamePhase {
    return this.currentPhase;
  }

  get battleState(): BattleState | null {
    return this.battle;
  }

  get progressState(): ProgressState {
    return this.progress;
  }

  get playerFxIntensity(): PlayerFxIntensity {
    return this.fxIntensity;
  }

  /**
   * Also true during an upgrade choice, because pauseBattle sets the battle's own flag for both
   * phases.
   */
  get isPaused(): boolean {
    return this.currentPhase === "paused" || this.battle?.isPaused === true;
  }

  /**
   * False during a pause or a choice, although the battle's isActive stays true there.
   */
  get isInBattle(): boolean {
    return this.currentPhase === "battle" && this.battle?.isActive === true;
  }

  setPhase(phase: GamePhase): void {
    this.currentPhase = phase;
  }

  startBattle(realm: RealmId = "fanren", immortal: string | null = null): void {
    // A bonus of 0.1 gives 1.1, and no registered service gives 1. It is read only here, so a
    // change during the battle doesn't touch the HP.
    const talent = 1 + (this.neighbours.survivalBonus?.() ?? 0);
    const hp = Math.floor(GameConfig.PLAYER.INITIAL_HP * talent * GameConfig.REALMS[realm].playerHpMul);
    // Drops the earlier battle as it stands: if that one was never settled, its kills and time
    // don't reach the progress.
    this.battle = createBattleState(realm, immortal, hp);
    this.setPhase("battle");
    // Counted at the start, so a battle that is left before its end counts as played too.
    this.progress.totalGamesPlayed += 1;
    this.bus.emit(GameEvents.BATTLE_START, { realm, immortal });
  }

  /**
   * Adds the battle to all that the player has done, once. A victory counts as soon as the boss has fallen, and the
   * battle goes on until its end.
   */
  settleBattle(victory: boolean): void {
    const { battle, progress } = this;
    // The first outcome stands: after settleBattle(true) at the boss's fall, endBattle(false) adds
    // no death and sends no second BATTLE_END.
    if (!battle || battle.isSettled) return;
    const { realm, elapsedTime, killCount } = battle;
    // Copies the numbers as they are now. Kills made after an early victory still raise the
    // battle's own count, but reach neither this summary nor the totals.
    const summary: BattleSummary = {
      victory,
      realm,
      elapsedTime,
      killCount,
      eliteKillCount: battle.eliteKillCount,
      bossKillCount: battle.bossKillCount,
      damageDealt: battle.damageDealt,
      playerLevel: battle.playerLevel,
      expGained: battle.expGained,
      itemsCollected: battle.itemsCollected,
    };
    progress.totalKills += killCount;
    progress.totalPlayTime += elapsedTime;
    if (!victory) progress.totalDeaths += 1;

    const best = progress.bestRecords[realm];
    if (victory && !best.cleared) {
      best.cleared = true;
      this.advanceFrom(realm);
      // Goes to the battle's merit, not to the progress, and only at the first victory in this
      // realm.
      this.recordGongdeGained(MERIT_VALUES.BREAKTHROUGH);
    }
    // A bestTime of 0 means no victory yet. Without that check no time could be below it, and the
    // first would never be kept.
    if (victory && (best.bestTime === 0 || elapsedTime < best.bestTime)) best.bestTime = elapsedTime;
    best.highestKills = Math.max(best.highestKills, killCount);

    // Set before the event, so that a listener which ends the battle can't have it counted twice.
    battle.isSettled = true;
    this.bus.emit(GameEvents.BATTLE_END, summary);
  }

  endBattle(victory: boolean): void {
    if (!this.battle) return;
    // Ended and in its new phase before settling, so that listeners to BATTLE_END already see the
    // result phase. The record itself stays for reading.
    this.battle.isActive = false;
    this.setPhase("result");
    this.settleBattle(victory);
  }

  private advanceFrom(realm: RealmId): void {
    const next = nextRealm(realm);
    // A first victory in a realm below the highest opens nothing: with zhuji reached, winning
    // fanren must not pull the highest realm back.
    if (!next || REALM_IDS.indexOf(realm) < REALM_IDS.indexOf(this.progress.highestRealm)) return;
    this.progress.highestRealm = next;
    log.info(`最高境界: ${next}`);
    this.neighbours.realmAdvance?.({ fromRealm: realm, toRealm: next });
  }

  /** Only the battle's clock calls these four: whoever stops play holds the clock, and this follows. */
  pauseBattle(phase: StandstillPhase = "paused"): void {
    const { battle } = this;
    // A battle that has ended can't be paused, or the "result" phase would be overwritten.
    if (!battle?.isActive) return;
    battle.isPaused = true;
    this.setPhase(phase);
    if (phase === "upgrade") this.bus.emit(GameEvents.UPGRADE_SHOW);
    this.bus.emit(GameEvents.GAME_PAUSE);
  }

  /**
   * Pauses don't nest: one call ends them, however many came before.
   */
  resumeBattle(): void {
    if (!this.battle?.isActive) return;
    this.battle.isPaused = false;
    this.setPhase("battle");
    this.bus.emit(GameEvents.GAME_RESUME);
  }

  showUpgradeSelection(): void {
    this.pauseBattle("upgrade");
  }

  completeUpgradeSelection(): void {
    this.resumeBattle();
  }

  updateBattleTime(deltaMs: number): void {
    // Time stops at the end of the battle as well, so the record keeps the time at which it ended.
    if (this.battle?.isActive && !this.battle.isPaused) this.battle.elapsedTime += deltaMs;
  }

  /** A new maximum counts first. Tells of the player's death on every call that leaves no HP. */
  updatePlayerHp(hp: number, maxHp?: number): void {
    const { battle } = this;
    if (!battle) return;
    if (maxHp !== undefined) battle.playerMaxHp = maxHp;
    // With a maximum of 150, 200 becomes 150 and -5 becomes 0. A lowered maximum cuts the HP in
    // the same call.
    battle.playerHp = Math.min(Math.max(hp, 0), battle.playerMaxHp);
    if (battle.playerHp <= 0) this.bus.emit(GameEvents.PLAYER_DEATH);
  }

  get isSpiritLow(): boolean {
    const { battle } = this;
    // The limit itself counts: of 100, 20 is low and 21 isn't. Empty spirit is low here too,
    // though updatePlayerSpirit then sends only the empty event.
    return battle !== null && battle.playerSpirit <= LOW_SPIRIT * battle.playerMaxSpirit;
  }

  /** A new maximum counts first. Low and empty spirit are told on every call, not only on crossing. */
  updatePlayerSpirit(spirit: number, maxSpirit?: number): void {
    const { battle } = this;
    if (!battle) return;
    const before = battle.playerSpirit;
    if (maxSpirit !== undefined) battle.playerMaxSpirit = maxSpirit;
    battle.playerSpirit = Math.min(Math.max(spirit, 0), battle.playerMaxSpirit);
    this.bus.emit(GameEvents.SPIRIT_CHANGE, battle.playerSpirit, before);
    if (battle.playerSpirit <= 0) this.bus.emit(GameEvents.SPIRIT_EMPTY);
    else if (this.isSpiritLow) this.bus.emit(GameEvents.SPIRIT_LOW);
  }

  /** One gain can raise several levels: each has its own event, in order. */
  addExp(amount: number): void {
    const { battle } = this;
    if (!battle) return;
    // playerExp is what is left towards the next level and shrinks with each one; expGained keeps
    // the whole sum.
    battle.playerExp += amount;
    battle.expGained += amount;
    this.bus.emit(GameEvents.EXP_GAIN, amount);
    const { expGrowthRate } = GameConfig.REALM_EXP[battle.realm];
    // An exact hit raises the level and leaves 0. The cost must stay above 0, since each round has
    // to take something away for the loop to end.
    while (battle.playerExp >= battle.playerExpToNext) {
      battle.playerExp -= battle.playerExpToNext;
      battle.playerLevel += 1;
      // Rounded down at each level, and the next cost builds on the rounded one: 90 at a rate of
      // 1.25 gives 112, not 112.5.
      battle.playerExpToNext = Math.floor(battle.playerExpToNext * expGrowthRate);
      this.bus.emit(GameEvents.PLAYER_LEVEL_UP, battle.playerLevel);
    }
  }

  recordKill(isElite = false, isBoss = false): void {
    const { battle } = this;
    if (!battle) return;
    battle.killCount += 1;
    // A kill flagged as both counts as a boss, here and for the merit below. killCount includes
    // every kind.
    if (isBoss) battle.bossKillCount += 1;
    else if (isElite) battle.eliteKillCount += 1;
    this.recordGongdeGained(
      isBoss ? MERIT_VALUES.BOSS : isElite ? MERIT_VALUES.ELITE_ENEMY : MERIT_VALUES.NORMAL_ENEMY,
    );
  }

  recordDamage(dealt: number, taken = 0): void {
    if (!this.battle) return;
    this.battle.damageDealt += dealt;
    this.battle.damageTaken += taken;
  }

  /**
   * Like the other record methods, this asks for a battle but not for an active one, so a reward
   * given after the end still enters the record.
   */
  recordLingshiGained(amount: number): void {
    if (this.battle) this.battle.lingshiGained += amount;
  }

  recordFragmentsGained(amount: number): void {
    if (this.battle) this.battle.fragmentsGained += amount;
  }

  recordItemPickup(): void {
    if (!this.battle) return;
    this.battle.itemsCollected += 1;
    this.bus.emit(GameEvents.ITEM_PICKUP);
  }

  recordUpgradeChoice(choice: string): void {
    if (!this.battle) return;
    this.battle.upgradeHistory.push(choice);
    this.bus.emit(GameEvents.UPGRADE_SELECT, choice);
  }

  recordSkillUse(): void {
    if (this.battle) this.battle.skillsUsed += 1;
  }

  recordGongdeGained(amount: number): void {
    if (this.battle) this.battle.gongdeGained += amount;
  }

  recordMaterialGained(name: string): void {
    this.battle?.materialsGainedLog.push(name);
  }

  recordSpecialReward(text: string): void {
    this.battle?.specialRewardsLog.push(text);
  }

  /** Once a battle. */
  summonImmortal(id: string): boolean {
    // The flag is cleared by nothing but a new battle's record, so a second summon returns false
    // and leaves the first immortal in place.
    if (!this.battle || this.battle.immortalSummonUsed) return false;
    this.battle.currentImmortal = id;
    this.battle.immortalActive = true;
    this.battle.immortalSummonUsed = true;
    this.bus.emit(GameEvents.IMMORTAL_SUMMON, id);
    return true;
  }

  setPlayerFxIntensity(intensity: PlayerFxIntensity): void {
    if (intensity === this.fxIntensity) return;
    this.fxIntensity = intensity;
    this.bus.emit(GameEvents.PLAYER_FX_INTENSITY_CHANGED, intensity);
  }

  getPlayerFxAlpha(): number {
    return FX_ALPHA[this.fxIntensity];
  }

  /**
   * Sends no event, unlike setPlayerFxIntensity, so whoever only listens doesn't hear of it.
   */
  resetPlayerFxIntensity(): void {
    this.fxIntensity = "strong";
  }

  exportProgress(): ExportedProgress {
    const { chests, achievements } = this.neighbours;
    // The services' current progress replaces the copy held since the last import. While a service
    // isn't registered, that copy is exported unchanged, so a save doesn't lose it. The spread is
    // shallow: bestRecords is still the live object.
    return {
      ...this.progress,
      ...(chests && { chestProgress: chests.exportProgress() }),
      ...(achievements && {
        achievementProgress: achievements.exportProgress(),
        achievementMeta: achievements.exportMeta(),
      }),
    };
  }

  importProgress(stored: StoredProgress): void {
    this.progress = completeProgress(stored);
    const { chests, achievements } = this.neighbours;
    // Without stored chest progress the chests keep what they have; replaceProgress resets them
    // for that case.
    if (this.progress.chestProgress !== undefined) chests?.importProgress(this.progress.chestProgress);
    achievements?.importProgress(this.progress.achievementProgress);
    achievements?.importMeta(this.progress.achievementMeta);
  }

  /** Takes over a progress whole: nothing of the one before stays. */
  replaceProgress(stored: StoredProgress): void {
    const { chests, achievements } = this.neighbours;
    if (stored.chestProgress === undefined) chests?.reset();
    // Has to come before the import, or it would wipe what was just brought in.
    achievements?.clear();
    this.importProgress(stored);
  }

  /** Puts another battle in the place of the running one, and returns what stood there. Nobody is told. */
  exchangeBattle(next: GameMoment): GameMoment {
    // Holds the battle itself, not a copy. Passing this moment back in later restores it as it was
    // left.
    const before = { battle: this.battle, phase: this.currentPhase };
    this.battle = next.battle;
    this.currentPhase = next.phase;
    return before;
  }

  /**
   * Leaves the phase and the progress alone.
   */
  resetBattle(): void {
    this.battle = null;
  }

  /**
   * Chests and achievements aren't reset from here, and the effect intensity stays as chosen.
   */
  resetAll(): void {
    this.currentPhase = "boot";
    this.battle = null;
    this.progress = createInitialProgress();
  }
}

export const gameState = new GameState(eventBus);
keepRecord({ service: "GameState", forget: () => gameState.resetAll() });
