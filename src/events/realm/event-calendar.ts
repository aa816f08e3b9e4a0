import { chance, pickWeighted, randomInt } from "../../core/random";
import type { BattleState } from "../../core/state/battle-state";
import type { RealmEventCondition, RealmEventDefinition } from "./event-types";

export interface EventManagerConfig {
  readonly maxEventsPerBattle: number;
  readonly firstEventDelay: number;
  readonly eventInterval: number;
  readonly bossPhaseThreshold: number;
  readonly enableChainEvents: boolean;
  /** Makes what may follow an event more or less likely. */
  readonly chainEventProbabilityModifier: number;
  /** Draws by `pool_weight`, else by the clock's own `slot_weight`. */
  readonly useNewPoolTrigger: boolean;
  readonly poolSkipChance: number;
}

export const DEFAULT_EVENT_MANAGER_CONFIG: EventManagerConfig = {
  maxEventsPerBattle: 4,
  /** Milliseconds of battle without an event, first and from one try to the next. */
  firstEventDelay: 25_000,
  eventInterval: 35_000,
  /** The share of the battle after which nothing begins: the boss is near. */
  bossPhaseThreshold: 0.9,
  enableChainEvents: true,
  chainEventProbabilityModifier: 1,
  useNewPoolTrigger: true,
  poolSkipChance: 0.2,
};
/** While fewer events than these have come, nothing is skipped in the first draws. */
const SURE = { EVENTS: 2, TRIES: 3 };
/** How many events the clock draws in a battle. */
const SLOTS = [2, 4] as const;

const HOLDS: {
  readonly [Type in RealmEventCondition["type"]]: (
    condition: Extract<RealmEventCondition, { type: Type }>,
    battle: BattleState,
  ) => boolean;
} = {
  spirit_below: ({ threshold }, battle) => battle.playerSpirit / battle.playerMaxSpirit < threshold,
  hp_below: ({ threshold }, battle) => battle.playerHp / battle.playerMaxHp < threshold,
  kill_count: ({ count }, battle) => battle.killCount >= count,
  random: ({ probability }) => chance(probability),
  time_elapsed: ({ seconds }, battle) => battle.elapsedTime >= 1000 * seconds,
};

const holds = (condition: RealmEventCondition, battle: BattleState): boolean =>
  (HOLDS[condition.type] as (condition: RealmEventCondition, battle: BattleState) => boolean)(
    condition,
    battle,
  );

/** When an event begins in a battle, and which. */
export class EventCalendar {
  private readonly begun = new Set<string>();
  private waitedMs = 0;
  private nextTryMs: number;
  private tries = 0;
  private slots = randomInt(...SLOTS);

  constructor(
    private readonly pool: readonly RealmEventDefinition[],
    private readonly config: EventManagerConfig = DEFAULT_EVENT_MANAGER_CONFIG,
  ) {
    this.nextTryMs = config.firstEventDelay;
  }

  /** In each frame of battle without an event: what begins now. */
  next(ms: number, battle: BattleState): RealmEventDefinition | undefined {
    const { config } = this;
    if (this.begun.size >= config.maxEventsPerBattle) return undefined;
    if (battle.elapsedTime / battle.realmDuration >= config.bossPhaseThreshold) return undefined;
    this.waitedMs += ms;
    const called = this.pool.find(
      ({ id, conditions }) =>
        conditions && !this.begun.has(id) && conditions.every((one) => holds(one, battle)),
    );
    if (this.waitedMs < this.nextTryMs) return called;
    this.nextTryMs = this.waitedMs + config.eventInterval;
    return called ?? (config.useNewPoolTrigger ? this.draw() : this.drawBySlot());
  }

  private drawBySlot(): RealmEventDefinition | undefined {
    const left = this.pool.filter(
      ({ id, conditions, slot_chance = 1 }) => !conditions && !this.begun.has(id) && chance(slot_chance),
    );
    if (left.length === 0 || this.slots <= 0) return undefined;
    this.slots -= 1;
    return pickWeighted(left, ({ slot_weight, slot_chance }) =>
      slot_chance === undefined ? slot_weight || 1 : Math.ceil(10 * slot_chance),
    );
  }

  private draw(): RealmEventDefinition | undefined {
    const left = this.pool.filter(({ id, pool_weight }) => pool_weight > 0 && !this.begun.has(id));
    if (left.length === 0) return undefined;
    const isSure = this.begun.size < SURE.EVENTS && ++this.tries <= SURE.TRIES;
    if (!isSure && chance(this.config.poolSkipChance)) return undefined;
    return pickWeighted(left, ({ pool_weight }) => pool_weight);
  }

  /** It has begun, and doesn't come again. */
  crossOff(event: RealmEventDefinition): void {
    this.begun.add(event.id);
  }

  /** As before the battle, but the clock's slots aren't drawn again. */
  reset(): void {
    this.begun.clear();
    this.waitedMs = this.tries = 0;
    this.nextTryMs = this.config.firstEventDelay;
  }
}
