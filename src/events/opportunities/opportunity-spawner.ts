/*
 * An update asks the schedule whether the wait is over, lays at most one new thing in a ring
 * around the player, and lets the things on the field age, be touched and fade. A touch goes out
 * on the event bus with the thing's type and place, and what follows from it is up to the
 * listeners. Bus events also steer the schedule: a boss coming or dying sets its flag, and a pet's
 * gift shortens the wait. `destroy` takes those listeners off the shared bus again.
 */
import type { BattleScene } from "../../battle/battle-scene";
import { placeAround } from "../../combat/field";
import { BusListeners } from "../../core/bus/bus-listeners";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { OPPORTUNITY_TYPES, type OpportunityType } from "./opportunity-catalogue";
import { OpportunityObject } from "./opportunity-object";
import {
  OPPORTUNITY_SPAWNER_CONFIG,
  OpportunitySchedule,
  type OpportunitySpawnerConfig,
} from "./opportunity-schedule";
import { OpportunityView } from "./opportunity-view";

const log = GameLogger.create("OpportunitySpawner");

export interface OpportunityInteractPayload {
  readonly type: OpportunityType;
  readonly worldX: number;
  readonly worldY: number;
}

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "opportunity:interact": [touched: OpportunityInteractPayload];
    /** The wait for the next one shrinks to this share. */
    "petSynergy:reduceSpawnInterval": [change: { mul?: number }];
  }
}

/** Lays things on the field, one after the other, and tells when the player touches them. */
export class OpportunitySpawner {
  private readonly config: OpportunitySpawnerConfig;
  private readonly schedule: OpportunitySchedule;
  private readonly listeners = new BusListeners();
  private readonly view: OpportunityView;
  private objects: OpportunityObject[] = [];
  private isEnabled = true;

  constructor(
    private readonly scene: BattleScene,
    config: Partial<OpportunitySpawnerConfig> = {},
  ) {
    this.config = { ...OPPORTUNITY_SPAWNER_CONFIG, ...config };
    this.schedule = new OpportunitySchedule(this.config);
    this.view = new OpportunityView(scene);
    const setBoss = (isThere: boolean) => () => {
      this.schedule.isBossThere = isThere;
    };
    this.listeners
      .on(GameEvents.BOSS_SPAWN, setBoss(true))
      .on(GameEvents.BOSS_DEATH, setBoss(false))
      .on(GameEvents.BOSS_DEATH_COMPLETE, setBoss(false))
      .on("petSynergy:reduceSpawnInterval", ({ mul = 1 }) => this.schedule.hasten(mul));
  }

  /** Those that nobody has touched yet. */
  get waiting(): readonly OpportunityObject[] {
    return this.objects.filter(({ isActive }) => isActive);
  }

  /** While it's switched off nothing comes, and what lies there is neither seen nor touched. */
  setEnabled(isEnabled: boolean): void {
    // The list and the wait are kept: both go on from where they stopped once it's switched on
    // again.
    this.isEnabled = isEnabled;
    if (!isEnabled) this.view.draw([]);
  }

  update(elapsedMs: number): void {
    if (!this.isEnabled) return;
    const { scene, config } = this;
    const player = scene.hooks.getPlayerWorldPosition();
    if (!player) return;
    // `advance` has to stand first, since calling it is what runs the wait down. If it says yes
    // while the limit is reached or the fight is won, that turn is lost and the next comes a whole
    // interval later, 45 s by default.
    if (this.schedule.advance(elapsedMs) && !scene.isFightWon && this.waiting.length < config.maxConcurrent) {
      const { x, y } = placeAround(player, config.minDistance, config.maxDistance);
      this.place(pick(OPPORTUNITY_TYPES), x, y);
      scene.hooks.opportunityTryShowTutorial();
    }
    for (const object of this.objects)
      if (object.update(elapsedMs, player)) {
        const { type, worldX, worldY } = object;
        eventBus.emit(GameEvents.OPPORTUNITY_INTERACT, { type, worldX, worldY });
      }
    // A touched thing stays in the list while it fades, though it no longer counts towards the
    // limit, and leaves once `vanished` reaches 1.
    this.objects = this.objects.filter(({ vanished }) => vanished < 1);
    this.view.draw(this.objects);
  }

  /**
   * Doesn't look at the limit itself, so a direct call can go beyond `maxConcurrent`.
   */
  place(type: OpportunityType, x: number, y: number): void {
    this.objects.push(new OpportunityObject(type, x, y));
    log.info("機緣出現:", type, Math.round(x), Math.round(y));
  }

  /**
   * Showing needs no work here, as the next `update` that draws brings marks and label back.
   */
  setVisible(isVisible: boolean): void {
    if (!isVisible) this.view.hideWords();
  }

  destroy(): void {
    this.listeners.removeAll();
    this.objects = [];
    this.view.destroy();
  }
}
