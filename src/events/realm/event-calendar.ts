import { chance, pickWeighted } from "../../core/random";
import type { BattleState } from "../../core/state/battle-state";
import type { EventCondition, RealmEvent } from "./event-types";

const EVENT_CALENDAR = {
  maxEventsPerBattle: 4,
  /** Milliseconds of battle without an event, first and from one try to the next. */
  firstEventDelay: 25_000,
  eventInterval: 35_000,
  /** The share of the battle after which nothing begins: the boss is near. */
  bossPhaseThreshold: 0.9,
  poolSkipChance: 0.2,
  /** While fewer than `sureEvents` have come, `poolSkipChance` doesn't apply to the first `sureTries` draws. */
  sureTries: 3,
  sureEvents: 2,
} as const;

const HOLDS: {
  readonly [Type in EventCondition["type"]]: (
    condition: Extract<EventCondition, { type: Type }>,
    battle: BattleState,
  ) => boolean;
} = {
  spirit_below: ({ threshold }, battle) => battle.playerSpirit / battle.playerMaxSpirit < threshold,
  hp_below: ({ threshold }, battle) => battle.playerHp / battle.playerMaxHp < threshold,
  kill_count: ({ count }, battle) => battle.killCount >= count,
  random: ({ probability }) => chance(probability),
  time_elapsed: ({ seconds }, battle) => battle.elapsedTime >= 1000 * seconds,
};

const holds = (condition: EventCondition, battle: BattleState): boolean =>
  (HOLDS[condition.type] as (condition: EventCondition, battle: BattleState) => boolean)(condition, battle);

/** When an event begins in a battle, and which. */
export class EventCalendar {
  private readonly begun = new Set<string>();
  private waitedMs = 0;
  private nextTryMs: number = EVENT_CALENDAR.firstEventDelay;
  private tries = 0;

  constructor(private readonly pool: readonly RealmEvent[]) {}

  /** In each frame of battle without an event: what begins now. */
  next(ms: number, battle: BattleState): RealmEvent | undefined {
    if (this.begun.size >= EVENT_CALENDAR.maxEventsPerBattle) return undefined;
    if (battle.elapsedTime / battle.realmDuration >= EVENT_CALENDAR.bossPhaseThreshold) return undefined;
    this.waitedMs += ms;
    const called = this.pool.find(
      ({ id, conditions }) =>
        conditions && !this.begun.has(id) && conditions.every((one) => holds(one, battle)),
    );
    if (this.waitedMs < this.nextTryMs) return called;
    this.nextTryMs = this.waitedMs + EVENT_CALENDAR.eventInterval;
    return called ?? this.draw();
  }

  private draw(): RealmEvent | undefined {
    const left = this.pool.filter(({ id, pool_weight }) => pool_weight > 0 && !this.begun.has(id));
    if (left.length === 0) return undefined;
    const { sureEvents, sureTries, poolSkipChance } = EVENT_CALENDAR;
    const isSure = this.begun.size < sureEvents && ++this.tries <= sureTries;
    if (!isSure && chance(poolSkipChance)) return undefined;
    return pickWeighted(left, ({ pool_weight }) => pool_weight);
  }

  /** It has begun, and doesn't come again. */
  crossOff(event: RealmEvent): void {
    this.begun.add(event.id);
  }
}
