/*
 * Listens to the bus and translates game events into progress. An event leads to a count, taken
 * from the game state, the bag or the pets, or kept as a counter or list in the achievement
 * record; the count then goes through one place that notices when a target is reached and
 * announces it. Most paths end with a recount for the achievement that counts the others. The
 * tracker itself holds no numbers, so it can be destroyed and built again on the same record
 * without losing any.
 */
import { BusListeners } from "../../core/bus/bus-listeners";
import type { EventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import type { GameState } from "../../core/state/game-state";
import type { InventorySystem } from "../../items/inventory-system";
import type { PetManager } from "../../pets/pet-manager";
import { type AchievementId, getAchievements, SPECIAL_EVENT_IDS } from "./achievement-catalogue";
import { AchievementEvents, type AchievementSystem } from "./achievement-system";

const log = GameLogger.create("AchievementTracker");

/**
 * The events declared here are the ones this module listens to; the two that tell of achievements
 * are declared beside the record.
 */
declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "realmEvent:start": [event: string | { id: string }];
    "achievement:craftComplete": [craft?: unknown];
    "achievement:reincarnate": [];
    "achievement:sealedStoryComplete": [];
    "easterEgg:achievement": [egg: { achievementId: string }];
    "opportunity:resolved": [pickup: { type: string; immortalClass: string; reactionKind?: string }];
  }
}

/**
 * Handed in instead of imported, so that each tracker can work on a bus and a record of its own.
 */
interface Sources {
  bus: EventBus;
  gameState: GameState;
  achievements: AchievementSystem;
  inventory: InventorySystem;
  pets: PetManager;
}

/** Turns what happens in the game into achievements. Its counters live in the achievements' own record. */
export class AchievementTracker {
  private readonly listeners: BusListeners;

  /**
   * Registers all listeners first and only then looks for pets that were missed, so one
   * constructed tracker is ready for use without a further call.
   */
  constructor(private readonly sources: Sources) {
    this.listeners = new BusListeners(sources.bus)
      .on("battle:end", ({ playerLevel }) => this.countBattle(playerLevel))
      .on("player:levelUp", (level) => this.countLevel(level))
      .on("immortal:summonComplete", (id) => this.countImmortal(id))
      .on("hatch:complete", () => this.countPets())
      .on("pet:added", () => this.countPets())
      .on("realmEvent:start", (event) => {
        // The event comes as a bare id or as an object that carries one, and both forms have to
        // work.
        const id = typeof event === "string" ? event : event?.id;
        if (SPECIAL_EVENT_IDS.has(id)) this.complete("secret_find");
      })
      .on("achievement:eliteKill", () => this.countOne("elite_kill_count", "elite_kill_100"))
      .on("achievement:bossKill", () => this.countOne("boss_kill_count", "boss_kill_10"))
      .on("achievement:perfectClear", () => this.complete("no_death_clear"))
      .on("achievement:playerRevive", () => this.countOne("revive_count", "revive_50"))
      .on("achievement:craftComplete", () => this.countOne("craft_count", "craft_10"))
      .on("achievement:recipeUnlock", () => {
        // The bag's list is the truth and its length the count, so hearing the same unlock twice
        // adds nothing.
        const recipes = this.sources.inventory.getUnlockedRecipes();
        this.sources.achievements.setMeta("recipe_ids", recipes);
        this.raise("recipe_15", recipes.length);
        this.recount();
      })
      .on("achievement:reincarnate", () => this.countOne("reincarnate_count", "reincarnate_1"))
      .on("achievement:sealedStoryComplete", () => this.complete("sealed_complete"))
      .on("easterEgg:achievement", ({ achievementId }) => {
        if (!achievementId) return;
        // The id is a plain string here. One that the catalogue doesn't know is still noted as
        // progress but never announced.
        this.complete(achievementId);
        log.info(`彩蛋成就觸發: ${achievementId}`);
      })
      .on("opportunity:resolved", ({ type, immortalClass }) => this.countOpportunity(type, immortalClass));
    this.countMissedPets();
    log.info("已掛載事件");
  }

  /**
   * For counts that must not fall back, even if the source later reports less.
   */
  private raise(id: AchievementId, value: number): void {
    this.advance(id, () => this.sources.achievements.setProgressMax(id, value));
  }

  /**
   * For achievements that happen or don't: the value becomes 1, which completes those with a
   * target of 1.
   */
  private complete(id: string): void {
    this.advance(id, () => this.sources.achievements.setProgress(id, 1));
    this.recount();
  }

  /** Tells when that was the last step. */
  private advance(id: string, step: () => void): void {
    // Compares the state before and after the step, which is why the change comes in as a
    // function. The announcement goes out only on the crossing: from 9 to 10 with a target of 10,
    // but not from 10 to 11. An unknown id is treated as complete beforehand and so stays silent.
    const { achievements, bus } = this.sources;
    const achievement = getAchievements().find((one) => one.id === id);
    const wasComplete = !achievement || achievements.isComplete(achievement);
    step();
    if (!wasComplete && achievements.isComplete(achievement))
      bus.emit(AchievementEvents.ACHIEVEMENT_UNLOCKED, { achievement });
  }

  /**
   * Reads the totals instead of adding one, so the game state has to be up to date before
   * battle:end is sent. Each goal is capped at its target: after 37 battles first_battle stands at
   * 1, battle_10 at 10 and battle_100 at 37. Without a level in the event, level 1 is assumed.
   */
  private countBattle(playerLevel = 1): void {
    const { totalGamesPlayed, totalKills, bestRecords } = this.sources.gameState.progressState;
    this.raise("first_battle", Math.min(totalGamesPlayed, 1));
    this.raise("battle_10", Math.min(totalGamesPlayed, 10));
    this.raise("battle_100", Math.min(totalGamesPlayed, 100));
    this.raise("battle_200", Math.min(totalGamesPlayed, 200));
    this.raise("kill_1000", totalKills);
    this.countLevel(playerLevel);
    if (bestRecords.lianqi.cleared) this.raise("realm_lianqi", 1);
    if (bestRecords.jiedan.cleared) this.raise("realm_jindan", 1);
    this.recount();
  }

  /**
   * Both goals get the same level and keep the highest one ever reached, not that of the latest
   * battle.
   */
  private countLevel(level: number): void {
    this.raise("level_10", level);
    this.raise("level_30", level);
  }

  /**
   * The number of different ones met is written to all three goals; someone met before leaves it
   * unchanged.
   */
  private countImmortal(id: string): void {
    const met = this.see("collect_immortal_ids", id);
    for (const goal of ["collect_immortal_1", "collect_immortal_5", "collect_immortal_10"])
      this.advance(goal, () => this.sources.achievements.setProgress(goal, met));
    this.recount();
  }

  /** What hatched while the game was closed may have come before anybody listened. The lobby loads what is saved. */
  private countMissedPets(): void {
    // The stored count tells how many pets were known when they were last counted. Only a higher
    // number leads to a new count, so a start without new pets writes nothing.
    const { achievements, pets } = this.sources;
    const counted = Number(achievements.getMeta("collect_pet_count") ?? 0);
    if (pets.getAllPets().length > counted) saveSystem.together(() => this.countPets());
  }

  /**
   * Counts those owned now. If 10 pets shrink to 8, the stored count becomes 8, while the progress
   * stays at 10.
   */
  private countPets(): void {
    const owned = this.sources.pets.getAllPets().length;
    this.sources.achievements.setMeta("collect_pet_count", owned);
    this.raise("collect_pet_1", owned);
    this.raise("collect_pet_10", owned);
    this.recount();
  }

  /**
   * Without a type or a class nothing is counted at all. Otherwise one pickup feeds five goals:
   * three on the running count, and the rest on different types, classes and pairs of both. The
   * pairs are keyed as class_type, so the same type met with two classes counts twice there but
   * once among the types.
   */
  private countOpportunity(type: string, immortalClass: string): void {
    if (!type || !immortalClass) return;
    const count = this.increase("opportunity_count");
    this.raise("opportunity_first", Math.min(count, 1));
    this.raise("opportunity_pickup_50", Math.min(count, 50));
    this.raise("opportunity_pickup_200", Math.min(count, 200));
    this.raise("opportunity_all_types", this.see("opportunity_types_seen", type));
    this.raise("opportunity_all_classes", this.see("opportunity_classes_seen", immortalClass));
    this.raise(
      "opportunity_all_reactions",
      this.see("opportunity_reactions_seen", `${immortalClass}_${type}`),
    );
    this.recount();
  }

  /**
   * Adds one for each event, so an event sent twice counts twice, unlike the goals that work with
   * lists.
   */
  private countOne(counter: string, id: AchievementId): void {
    this.raise(id, this.increase(counter));
    this.recount();
  }

  /**
   * A missing counter, or one that isn't a number, starts at 0, so the first call returns 1.
   */
  private increase(counter: string): number {
    const stored = this.sources.achievements.getMeta(counter);
    const count = (typeof stored === "number" ? stored : 0) + 1;
    this.sources.achievements.setMeta(counter, count);
    return count;
  }

  /** Notes a thing that was seen; returns how many different ones there are. */
  private see(list: string, thing: string): number {
    // The list is an array because it has to survive the save as JSON. It is copied when something
    // new comes, since getMeta hands out the stored one; the length before the copy plus one is
    // the new count.
    const stored = this.sources.achievements.getMeta(list);
    const seen = Array.isArray(stored) ? stored : [];
    if (seen.includes(thing)) return seen.length;
    this.sources.achievements.setMeta(list, [...seen, thing]);
    return seen.length + 1;
  }

  /**
   * Leaves out all_achievements itself, which would otherwise count as one of its own steps once
   * complete. It goes through raise, which doesn't recount, so there is no endless loop. It has to
   * run after the other changes of an event, or the latest one would be missing from the sum.
   */
  private recount(): void {
    const { achievements } = this.sources;
    const others = getAchievements().filter(({ id }) => id !== "all_achievements");
    this.raise("all_achievements", others.filter((definition) => achievements.isComplete(definition)).length);
  }

  /**
   * Ends the listening only; the counters stay in the record, and a later tracker goes on from
   * there.
   */
  destroy(): void {
    this.listeners.removeAll();
    log.info("已卸載事件");
  }
}
