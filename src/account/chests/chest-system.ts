/*
 * Keeps the state of the chests, from being earned in a battle to being opened, and the milestones
 * that opened chests lead to. Battle news flows through note into the running record, and each
 * piece of news checks the realm's chests at once. Claiming marks a chest and pays its rewards in
 * one saved step, then tells the bus. A battle has to be started before news counts, and a win has
 * to be reported before the battle is ended.
 */
import * as v from "valibot";
import { type EventBus, eventBus } from "../../core/bus/event-bus";
import type { RealmId } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { keepRecord } from "../../core/storage/kept-records";
import { count, onlyDefined, storedCount, storedList, storedMap } from "../../core/storage/stored-values";
import {
  CHEST_CATALOGUE,
  CHEST_MILESTONES,
  CHEST_TYPES,
  CHESTS_BY_REALM,
  type ChestConfig,
  type ChestId,
  type ChestMilestone,
  type ChestReward,
  type ChestType,
  getChestConfig,
} from "./chest-catalogue";
import { doubled, grantRewards, rollRewards } from "./chest-rewards";

const log = GameLogger.create("ChestSystem");

/** Closed with its realm, still to be earned, earned and waiting, opened. */
const CHEST_STATES = ["locked", "not_achieved", "unlocked", "claimed"] as const;
export type ChestState = (typeof CHEST_STATES)[number];

/**
 * This is what goes into a save, except that exportProgress empties currentBattleAchieved.
 * milestonesClaimed holds the counts of the milestones, not their positions in the catalogue.
 */
interface ChestProgress {
  chests: Record<ChestId, ChestState>;
  claimedCount: number;
  milestonesClaimed: number[];
  currentBattleAchieved: ChestId[];
}

/** What the running battle has brought so far. */
interface ChestBattleTracking {
  realm: RealmId;
  survivalTime: number;
  eliteKills: number;
  bossDefeated: boolean;
  killCount: number;
  damageTaken: number;
  /** The boss fell and the battle was won: what had to hold until the end has held. */
  isWon: boolean;
}

/**
 * The values have to match the keys declared for EventPayloads below, which give each event its
 * payload type.
 */
const ChestEvents = {
  CHEST_UNLOCKED: "chest:unlocked",
  CHEST_CLAIMED: "chest:claimed",
  MILESTONE_UNLOCKED: "chest:milestone",
  MILESTONE_CLAIMED: "chest:milestoneClaimed",
} as const;

interface MilestoneNews {
  count: number;
  name: string;
  rewards: readonly ChestReward[];
  title?: string;
}

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "chest:unlocked": [chest: { chestId: ChestId; chestType: ChestType; chestName: string }];
    "chest:claimed": [
      claim: {
        chestId: ChestId;
        rewards: readonly ChestReward[];
        doubleReward: boolean;
        totalClaimed: number;
      },
    ];
    "chest:milestone": [milestone: MilestoneNews];
    "chest:milestoneClaimed": [milestone: MilestoneNews];
    "pet:egg_obtained": [egg: { quality: string }];
  }
}

/**
 * Further fields in a save don't make it fail; importProgress copies just the three named here.
 */
const StoredChests = v.looseObject({
  chests: storedMap(v.picklist(CHEST_STATES)),
  claimedCount: storedCount,
  milestonesClaimed: storedList(count),
});

/**
 * Builds new objects on each call, so a reset never shares state with earlier progress. Only
 * fanren starts open; the other realms wait for unlockRealmChests.
 */
function freshProgress(): ChestProgress {
  return {
    chests: Object.fromEntries(
      CHEST_CATALOGUE.map(({ id, realm }) => [id, realm === "fanren" ? "not_achieved" : "locked"]),
    ) as Record<ChestId, ChestState>,
    claimedCount: 0,
    milestonesClaimed: [],
    currentBattleAchieved: [],
  };
}

/**
 * The thresholds are inclusive: with a value of 180, a chest for survival is met at 180 seconds.
 */
function isMet({ conditionType, conditionValue }: ChestConfig, battle: ChestBattleTracking): boolean {
  switch (conditionType) {
    case "survival":
      return battle.survivalTime >= conditionValue;
    case "elite":
      return battle.eliteKills >= conditionValue;
    case "kill_count":
      return battle.killCount >= conditionValue;
    case "boss":
      return battle.bossDefeated;
    // Holds from the first moment on, so it counts only when nothing more can happen.
    case "low_damage":
      return battle.isWon && battle.damageTaken <= conditionValue;
  }
}

/** Three chests a realm, each earned by what happens in a single battle there. */
export class ChestSystem {
  private progress = freshProgress();
  /**
   * Undefined between battles, and news that arrives then is dropped.
   */
  private battle: ChestBattleTracking | undefined;

  constructor(private readonly bus: EventBus) {}

  /**
   * Replaces a battle that is still running and clears the list of earned chests. The chests
   * themselves keep their states.
   */
  startBattleTracking(realm: RealmId): void {
    this.battle = {
      realm,
      survivalTime: 0,
      eliteKills: 0,
      bossDefeated: false,
      killCount: 0,
      damageTaken: 0,
      isWon: false,
    };
    this.progress.currentBattleAchieved = [];
  }

  updateSurvivalTime(seconds: number): void {
    // The caller passes the total so far, which replaces the old one. Kills and damage work the
    // same way; only elite kills are added up here.
    this.note({ survivalTime: seconds });
  }
  updateKillCount(kills: number): void {
    this.note({ killCount: kills });
  }
  updateDamageTaken(damage: number): void {
    this.note({ damageTaken: damage });
  }
  recordEliteKill(): void {
    this.note({ eliteKills: (this.battle?.eliteKills ?? 0) + 1 });
  }
  recordBossDefeated(): void {
    this.note({ bossDefeated: true });
  }

  /**
   * Every change to a running battle goes through here, so a chest unlocks in the middle of the
   * battle, as soon as its condition is met.
   */
  private note(news: Partial<ChestBattleTracking>): void {
    if (!this.battle) return;
    Object.assign(this.battle, news);
    this.checkConditions(this.battle);
  }

  private checkConditions(battle: ChestBattleTracking): void {
    // Only "not_achieved" passes: a locked chest stays closed however good the battle was, and an
    // earned or claimed one isn't announced again.
    for (const chest of CHESTS_BY_REALM[battle.realm])
      if (this.progress.chests[chest.id] === "not_achieved" && isMet(chest, battle)) this.unlock(chest);
  }

  private unlock({ id, type, realm }: ChestConfig): void {
    // The state changes before the event goes out, so a listener that asks for it already sees
    // "unlocked".
    this.progress.chests[id] = "unlocked";
    this.progress.currentBattleAchieved.push(id);
    const chestName = getDataText("chests", id, "name");
    this.bus.emit(ChestEvents.CHEST_UNLOCKED, { chestId: id, chestType: type, chestName });
    log.info(`寶箱達成: ${chestName}`, realm);
  }

  /** The realm's chests can be earned from now on. */
  unlockRealmChests(realm: RealmId): void {
    // Touches locked chests only, so it can be called again without taking back what was earned.
    // It checks no conditions itself.
    for (const { id } of CHESTS_BY_REALM[realm])
      if (this.progress.chests[id] === "locked") this.progress.chests[id] = "not_achieved";
  }

  /** After a won boss fight: the battle just won counts for the chests that it opened, too. */
  checkConditionsAfterUnlock(realm: RealmId): void {
    // Goes through note so that the check runs with isWon set. If the limit is 200, a battle with
    // 200 damage earns its low-damage chest here and not earlier. Chests opened by
    // unlockRealmChests just before are checked too.
    if (this.battle?.realm === realm) this.note({ isWon: true });
  }

  /** The record of the battle that has ended, with the chests that it was the first to earn. */
  endBattleTracking(): (ChestBattleTracking & { achievedChests: ChestId[] }) | undefined {
    const { battle } = this;
    if (!battle) return undefined;
    // A last check before the record goes, for chests of this realm that were opened after the
    // last news.
    this.checkConditions(battle);
    this.battle = undefined;
    return { ...battle, achievedChests: this.getCurrentBattleAchieved() };
  }

  getBattleTracking(): ChestBattleTracking | undefined {
    // A copy, so that callers can't change the running battle without a check.
    return this.battle && { ...this.battle };
  }

  /** The chests first earned in the running or the last battle, in that order. */
  getCurrentBattleAchieved(): ChestId[] {
    return [...this.progress.currentBattleAchieved];
  }

  getChestStatus(id: ChestId): ChestState {
    return this.progress.chests[id] ?? "locked";
  }

  getRealmChestStatus(realm: RealmId): Record<ChestType, ChestState> {
    // Relies on chest ids being built as realm and type: "fanren" and "copper" give
    // "fanren_copper".
    const states = CHEST_TYPES.map((type) => [type, this.getChestStatus(`${realm}_${type}`)]);
    return Object.fromEntries(states) as Record<ChestType, ChestState>;
  }

  canClaimChest(id: ChestId): boolean {
    return this.getChestStatus(id) === "unlocked";
  }

  hasClaimableChest(): boolean {
    return this.getClaimableChests().length > 0;
  }

  getClaimableChests(): ChestConfig[] {
    return CHEST_CATALOGUE.filter(({ id }) => this.canClaimChest(id));
  }

  canClaimMilestone(count: number): boolean {
    // A milestone's count is both its threshold and the key under which it is remembered as
    // claimed, so changing a count in the catalogue makes it a new milestone for existing saves.
    return this.progress.claimedCount >= count && !this.progress.milestonesClaimed.includes(count);
  }

  hasClaimableMilestone(): boolean {
    return this.getClaimableMilestones().length > 0;
  }

  getClaimableMilestones(): ChestMilestone[] {
    return CHEST_MILESTONES.filter(({ count }) => this.canClaimMilestone(count));
  }

  getClaimedCount(): number {
    return this.progress.claimedCount;
  }

  getMilestonesClaimed(): number[] {
    return [...this.progress.milestonesClaimed];
  }

  /** What the chest would give. Nothing is granted until exactly this list is confirmed. */
  rollChestRewards(id: ChestId): ChestReward[] | undefined {
    const chest = getChestConfig(id);
    if (chest && this.canClaimChest(id)) return rollRewards(chest);
    log.warn(`條件未達成，無法擲獎: ${id}`);
    return undefined;
  }

  /** Opens a chest in one step. Nothing when it can't be opened. */
  claimChest(id: ChestId, isDoubled = false): ChestReward[] | undefined {
    if (!getChestConfig(id)) {
      log.error(`找不到寶箱: ${id}`);
      return undefined;
    }
    if (!this.canClaimChest(id)) {
      log.error(`寶箱無法領取: ${id}, 狀態: ${this.getChestStatus(id)}`);
      return undefined;
    }
    const rolled = this.rollChestRewards(id) ?? [];
    const rewards = isDoubled ? doubled(rolled) : rolled;
    // The list is doubled already. The flag changes no amount and only travels with the event.
    this.confirmChestClaim(id, rewards, isDoubled);
    return rewards;
  }

  confirmChestClaim(id: ChestId, rewards: readonly ChestReward[], doubleReward = false): boolean {
    if (!this.canClaimChest(id)) {
      log.warn(`條件未達成或已領取，無法確認: ${id}`);
      return false;
    }
    // Mark, count and gift belong in one step: if they were saved apart, an interruption could
    // leave a gift without its mark or a mark without its gift.
    saveSystem.together(() => {
      this.progress.chests[id] = "claimed";
      this.progress.claimedCount += 1;
      grantRewards(rewards);
    });
    const { claimedCount: totalClaimed } = this.progress;
    this.bus.emit(ChestEvents.CHEST_CLAIMED, { chestId: id, rewards, doubleReward, totalClaimed });
    // Runs after the count has risen, so the chest just opened can complete a milestone. One that
    // stays unclaimed is announced again after each later chest.
    for (const milestone of CHEST_MILESTONES)
      if (this.canClaimMilestone(milestone.count))
        this.bus.emit(ChestEvents.MILESTONE_UNLOCKED, this.newsOf(milestone));
    return true;
  }

  claimMilestone(count: number): readonly ChestReward[] | undefined {
    // A count that isn't in the catalogue is refused like one that hasn't been reached.
    const milestone = CHEST_MILESTONES.find((candidate) => candidate.count === count);
    if (!milestone || !this.canClaimMilestone(count)) {
      log.warn(`未達成或已領取階段獎勵: ${count}`);
      return undefined;
    }
    saveSystem.together(() => {
      this.progress.milestonesClaimed.push(count);
      grantRewards(milestone.rewards);
    });
    this.bus.emit(ChestEvents.MILESTONE_CLAIMED, this.newsOf(milestone));
    return milestone.rewards;
  }

  private newsOf({ count, nameKey, titleKey, rewards }: ChestMilestone): MilestoneNews {
    // The title is left out altogether where the milestone has no titleKey.
    return { count, name: translate(nameKey), rewards, ...(titleKey && { title: translate(titleKey) }) };
  }

  exportProgress(): ChestProgress {
    // A deep copy, so later changes to the progress don't reach what was exported.
    return structuredClone({ ...this.progress, currentBattleAchieved: [] });
  }

  /** Chests that a save doesn't know start fresh. */
  importProgress(stored: unknown): void {
    const result = v.safeParse(StoredChests, stored);
    // Data that doesn't fit leaves the current progress as it is.
    if (!result.success) return;
    const { chests, ...counts } = onlyDefined(result.output);
    // The stored states are spread over the fresh ones, so they win wherever both exist. A missing
    // count becomes 0 and a missing list empty. The running battle and its earned chests aren't
    // touched.
    Object.assign(this.progress, {
      claimedCount: counts.claimedCount ?? 0,
      milestonesClaimed: [...(counts.milestonesClaimed ?? [])],
      chests: { ...freshProgress().chests, ...chests },
    });
  }

  reset(): void {
    this.progress = freshProgress();
    this.battle = undefined;
  }
}

export const chestSystem = new ChestSystem(eventBus);
keepRecord({ service: "ChestSystem", forget: () => chestSystem.reset() });
