import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import type { RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { pick } from "../core/random";
import { saveSystem } from "../core/save/save-system";
import { gameState } from "../core/state/game-state";
import { keepRecord } from "../core/storage/kept-records";
import { SURROUNDING_ENEMIES, type WishTriggerType } from "./wish-catalogue";
import {
  getStageBaseValue,
  nextStage,
  rewardsName,
  stageProgress,
  tellsName,
  type WishStageProgress,
} from "./wish-progress";
import { type LastWishStats, takeBaseline } from "./wish-record";
import { WISHES_KEY, WishRecords } from "./wish-records";
import {
  findLongLines,
  getLocalizedWishDefinitions,
  type WishDefinition,
  type WishReward,
  type WishStage,
} from "./wish-texts";

export { wrapWishLine } from "./wish-texts";
export type { LastWishStats, WishDefinition, WishReward, WishStage };

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "lastwish:unlocked": [
      wish: {
        immortalId: string;
        immortalName: string;
        stage: number;
        title: string;
        rewards: readonly WishReward[];
      },
    ];
    "lastwish:reward": [given: { immortalId: string; stage: number; reward: WishReward }];
  }
}

export interface PendingWish {
  immortalId: string;
  stage: number;
}

/** Who hands out what a wish brings. */
interface WishNeighbours {
  addTitle: (title: string) => unknown;
  /** False for a recipe that doesn't exist, or is known already. */
  unlockRecipe: (recipeId: string) => boolean;
}

const log = GameLogger.create("LastWishSystem");

/**
 * What the immortals still want from the living, and how far it has come. Battles report, chapters unlock one after
 * the other and at most one a battle, the result screen tells them and claims their rewards.
 */
export class LastWishSystem {
  private readonly records = new WishRecords();
  private readonly neighbours: WishNeighbours = { addTitle: () => {}, unlockRecipe: () => false };
  private hasUnlockedInBattle = false;
  /** Chapters that the result screen has taken to tell. */
  private readonly taken = new Set<string>();

  constructor() {
    this.loadStats();
  }

  register(neighbours: Partial<WishNeighbours>): void {
    Object.assign(this.neighbours, neighbours);
  }

  // ---- The record

  loadStats(): void {
    this.taken.clear();
    this.records.load();
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  reload(): void {
    this.records.clear();
    this.loadStats();
  }

  saveStats(): void {
    this.records.save();
  }

  /** Kills and hits come by the dozen: all records of wishes are written, at most once a second. */
  scheduleHitStreakSave(): void {
    this.records.saveSoon();
  }

  /** Writes what still waits: at the battle's end, and before the page may go. */
  flushHitStreakSave(): void {
    this.records.flush();
  }

  resetAllProgress(): void {
    this.records.reset();
  }

  /** The live record; none for an immortal without wishes. */
  getStats(id: string): LastWishStats | null {
    return this.records.stats.get(id) ?? null;
  }

  /** The wishes in the current language. */
  getConfig(id: string): WishDefinition | null {
    return getLocalizedWishDefinitions().find(({ immortalId }) => immortalId === id) ?? null;
  }

  getWishContent(id: string, stage: number): WishStage | null {
    return this.getConfig(id)?.stages.find((one) => one.stage === stage) ?? null;
  }

  // ---- Meetings

  getMeetCount(id: string): number {
    return this.getStats(id)?.meetCount ?? 0;
  }

  /** The new count of meetings; 0 for an immortal without a record. */
  incrementMeetCount(id: string): number {
    const stats = this.getStats(id);
    if (!stats) return 0;
    stats.meetCount += 1;
    this.saveStats();
    return stats.meetCount;
  }

  markIntroSeen(id: string): void {
    const stats = this.getStats(id);
    if (!stats) return;
    stats.hasSeenIntro = true;
    this.saveStats();
  }

  hasSeenIntro(id: string): boolean {
    return this.getStats(id)?.hasSeenIntro ?? false;
  }

  getSummonedImmortalIds(): string[] {
    return [...this.records.stats.values()].filter((one) => one.firstSummoned).map((one) => one.immortalId);
  }

  // ---- What battles report

  recordFirstSummon(id: string): void {
    const stats = this.getStats(id);
    if (!stats || stats.firstSummoned) return;
    stats.firstSummoned = true;
    this.scheduleHitStreakSave();
    this.checkUnlock(id, "first_summon", 1);
    this.flushHitStreakSave();
  }

  /** The battle has counted this kill already. */
  recordKill(id: string): void {
    const stats = this.getStats(id);
    if (!stats) return;
    stats.totalKills += 1;
    this.scheduleHitStreakSave();
    const kills = gameState.battleState?.killCount ?? 0;
    stats.maxSingleKills = Math.max(stats.maxSingleKills, kills);
    // What's left of the battle that opened a chapter doesn't count for the next.
    if (!this.hasUnlockedInBattle)
      stats.maxSingleKillsOfChapter = Math.max(stats.maxSingleKillsOfChapter, kills);
    this.checkUnlock(id, "single_kill", stats.maxSingleKillsOfChapter);
    this.checkUnlock(id, "kill_count", stats.totalKills);
  }

  recordEliteKill(id: string): void {
    this.count(id, "eliteKills", "elite_kill");
  }
  /** Killed with enemies all around. */
  recordSurroundedKill(id: string): void {
    this.count(id, "surroundedKills", "surrounded_kill");
  }
  recordLowHpKill(id: string): void {
    this.count(id, "lowHpKills", "low_hp_kill");
  }
  recordLevelUp(id: string): void {
    this.count(id, "totalLevelUps", "level_up");
  }
  recordDamageTaken(id: string, amount: number): void {
    this.count(id, "totalDamageTaken", "damage_taken", amount);
  }
  recordClear(id: string, realm: RealmId): void {
    this.count(id, "clearCount", "clear_count", 1, realm);
  }
  recordBossKill(id: string, realm: RealmId): void {
    this.count(id, "bossKills", "boss_kill", 1, realm);
  }

  private count(
    id: string,
    counter:
      | "eliteKills"
      | "surroundedKills"
      | "lowHpKills"
      | "totalLevelUps"
      | "totalDamageTaken"
      | "clearCount"
      | "bossKills",
    trigger: WishTriggerType,
    amount = 1,
    realm?: RealmId,
  ): void {
    const stats = this.getStats(id);
    if (!stats) return;
    stats[counter] += amount;
    this.scheduleHitStreakSave();
    this.checkUnlock(id, trigger, stats[counter], realm);
  }

  recordHitStreak(id: string, streak: number): void {
    this.reach(id, "maxHitStreak", "hit_streak", streak);
  }
  recordSurviveTime(id: string, time: number): void {
    this.reach(id, "maxSurviveTime", "survive_time", time);
  }

  /** The best ever counts, also one from before its chapter was next: what the codex shows as full unlocks. */
  private reach(
    id: string,
    record: "maxHitStreak" | "maxSurviveTime",
    trigger: WishTriggerType,
    value: number,
  ): void {
    const stats = this.getStats(id);
    if (!stats) return;
    if (value > stats[record]) {
      stats[record] = value;
      this.scheduleHitStreakSave();
    }
    this.checkUnlock(id, trigger, stats[record]);
  }

  /** By the realm's place in the order of realms. */
  recordRealmReach(id: string, value: number): void {
    this.checkUnlock(id, "realm_reach", value);
  }

  resetBattleUnlockFlag(): void {
    this.hasUnlockedInBattle = false;
    this.taken.clear();
  }

  /** A chapter that unlocked before anything had happened counts from the end of that battle. */
  recordBattleEnd(id: string): void {
    const stats = this.getStats(id);
    if (!stats) return;
    for (const [stage, base] of Object.entries(stats.stageBaseValues)) {
      if (base.totalKills || base.clearCount || base.totalDamageTaken || base.bossKills) continue;
      stats.stageBaseValues[stage] = takeBaseline(stats);
      this.scheduleHitStreakSave();
    }
  }

  // ---- Chapters

  private checkUnlock(id: string, trigger: WishTriggerType, value: number, realm?: RealmId): void {
    if (this.hasUnlockedInBattle) return;
    const stats = this.getStats(id);
    const stage = stats && nextStage(this.getConfig(id)?.stages ?? [], stats);
    if (!stage || stage.triggerType !== trigger) return;
    if (stage.triggerRealm && stage.triggerRealm !== realm) return;
    if (value - getStageBaseValue(stats, stage.stage, trigger) >= stage.triggerValue)
      this.unlockWish(id, stage.stage);
  }

  unlockWish(id: string, stage: number): void {
    const stats = this.getStats(id);
    const config = this.getConfig(id);
    if (!stats || !config) return;
    this.hasUnlockedInBattle = true;
    saveSystem.together(() => {
      stats.unlockedStages.push(stage);
      stats.stageBaseValues[stage] = takeBaseline(stats);
      stats.maxSingleKillsOfChapter = 0;
      stats.nameRevealed ||= this.checkNameInDialogue(id, stage) || this.checkLoreReward(id, stage);
      this.saveStats();
      const content = this.getWishContent(id, stage);
      if (!content) return;
      const { title, rewards } = content;
      const { immortalName } = config;
      eventBus.emit(GameEvents.WISH_UNLOCKED, { immortalId: id, immortalName, stage, title, rewards });
      if (title) this.neighbours.addTitle(title);
    });
  }

  checkNameInDialogue(id: string, stage: number): boolean {
    const config = this.getConfig(id);
    return config !== null && tellsName(config, stage);
  }

  checkLoreReward(id: string, stage: number): boolean {
    const config = this.getConfig(id);
    return config !== null && rewardsName(config, stage);
  }

  /** The next chapter that is unlocked and not yet told to its end. Each comes once between two battles. */
  getPendingWish(): PendingWish | null {
    for (const { immortalId, unlockedStages, claimedStages } of this.records.stats.values())
      for (const stage of unlockedStages) {
        const key = `${immortalId} ${stage}`;
        if (claimedStages.includes(stage) || this.taken.has(key)) continue;
        this.taken.add(key);
        return { immortalId, stage };
      }
    return null;
  }

  /** The chapter has been told: it won't come again, and leaves its rewards. */
  endChapter(id: string, stage: number): void {
    if (this.isStageRewardsClaimed(id, stage)) return;
    saveSystem.together(() => {
      this.giveRewards(id, stage);
      this.claimStageRewards(id, stage);
    });
  }

  giveRewards(id: string, stage: number): void {
    const rewards = this.getWishContent(id, stage)?.rewards ?? [];
    for (const { type, value } of rewards)
      if (type === "recipe" && value && !this.neighbours.unlockRecipe(value))
        log.warn("配方無法解鎖:", value);
    for (const reward of rewards)
      eventBus.emit(GameEvents.WISH_REWARD_GIVEN, { immortalId: id, stage, reward });
  }

  claimStageRewards(id: string, stage: number): void {
    const stats = this.getStats(id);
    if (!stats || stats.claimedStages.includes(stage)) return;
    stats.claimedStages.push(stage);
    this.saveStats();
  }

  isStageRewardsClaimed(id: string, stage: number): boolean {
    return this.getStats(id)?.claimedStages.includes(stage) ?? false;
  }

  // ---- Views

  isNameRevealed(id: string): boolean {
    return this.getStats(id)?.nameRevealed ?? false;
  }

  /** The last wish has been told to its end, or somebody has said so. */
  isAscended(id: string): boolean {
    const last = this.getConfig(id)?.stages.at(-1);
    const isTold = last !== undefined && this.isStageRewardsClaimed(id, last.stage);
    return isTold || this.getStats(id)?.isAscended === true;
  }

  markAscended(id: string, name?: string): void {
    const stats = this.getStats(id);
    if (!stats) return;
    stats.isAscended = true;
    if (name) stats.ascendedName = name;
    this.saveStats();
  }

  /** Unlocked chapters, in percent of all. */
  getCompletionPercent(id: string): number {
    const { current = 0, total = 1 } = this.getProgressSummary(id) ?? {};
    return (100 * current) / total;
  }

  /** So many enemies have to be about the player for a kill among them to count. */
  getEnemiesAround(id: string): number {
    const stats = this.getStats(id);
    const next = stats && nextStage(this.getConfig(id)?.stages ?? [], stats);
    return next?.triggerCondition?.minEnemies ?? SURROUNDING_ENEMIES;
  }

  /** For whoever writes: the lines that are longer than one row of the result screen. */
  validateDialogueLengths(limit?: number) {
    const violations = findLongLines(limit);
    return { valid: violations.length === 0, violations };
  }

  getStageProgress(id: string, stage: number): WishStageProgress | null {
    const stats = this.getStats(id);
    return stats && stageProgress(this.getConfig(id)?.stages ?? [], stats, stage);
  }

  getProgressSummary(id: string): { current: number; total: number; nextTitle: string | null } | null {
    const stats = this.getStats(id);
    const stages = this.getConfig(id)?.stages;
    if (!stats || !stages) return null;
    return {
      current: stats.unlockedStages.length,
      total: stages.length,
      nextTitle: nextStage(stages, stats)?.title ?? null,
    };
  }

  isStageUnlocked(id: string, stage: number): boolean {
    return this.getStats(id)?.unlockedStages.includes(stage) ?? false;
  }

  getUnlockedCount(id: string): number {
    return this.getStats(id)?.unlockedStages.length ?? 0;
  }

  getAllProgress(): { immortalId: string; name: string; unlocked: number; total: number }[] {
    return getLocalizedWishDefinitions().map(({ immortalId, immortalName, stages }) => ({
      immortalId,
      name: immortalName,
      unlocked: this.getUnlockedCount(immortalId),
      total: stages.length,
    }));
  }

  /** What the immortal adds to its speech for each chapter that is known. */
  getPostUnlockDialogues(id: string, kind: "summon" | "battle"): readonly string[] {
    const stages = this.getStats(id)?.unlockedStages ?? [];
    return stages.flatMap((stage) => {
      const lines = this.getWishContent(id, stage)?.postUnlock;
      return (kind === "battle" ? lines?.battleDialogues : lines?.summonDialogues) ?? [];
    });
  }

  /** A line that points to the next chapter. */
  getNextMissionHint(id: string): string | null {
    const stats = this.getStats(id);
    const hints = stats && nextStage(this.getConfig(id)?.stages ?? [], stats)?.missionHint;
    return hints?.length ? pick(hints) : null;
  }
}

export const lastWishSystem = new LastWishSystem();
keepRecord({
  service: "LastWishSystem",
  key: WISHES_KEY,
  read: () => lastWishSystem.reload(),
  forget: () => lastWishSystem.resetAllProgress(),
});
