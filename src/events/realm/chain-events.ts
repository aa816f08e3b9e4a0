/*
 * Decides by a throw of the dice whether a finished event is followed by word of another one.
 * Chains are registered by id first; an event then names its chain by id, and a hit tells the
 * callback, announces a hint and may scatter things to collect around the player. All outward
 * effects go through the field's scene or through optional callbacks.
 */
import { placeAround } from "../../combat/field";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { chance } from "../../core/random";
import type { RealmEventManagerCallbacks } from "./event-callbacks";
import type { EventField } from "./event-field";
import type { ChainContent, ChainEventDefinition, RealmEventDefinition } from "./event-types";

const log = GameLogger.create("RealmEvents");
/** In pixels from the player. */
const DISTANCE = [80, 200] as const;

/** Whoever has won an event may hear of what would come next. It never begins. */
export class ChainEvents {
  private readonly chains = new Map<string, ChainEventDefinition>();

  constructor(
    private readonly field: EventField,
    private readonly modifier: number,
    private readonly callbacks: RealmEventManagerCallbacks,
  ) {}

  register(chains: readonly ChainEventDefinition[]): void {
    // A chain with an id already known replaces the earlier one.
    for (const chain of chains) this.chains.set(chain.id, chain);
    log.info("註冊連鎖事件:", chains.length);
  }

  /** True when there was something to hear. */
  checkChainEvent({ chain_event }: RealmEventDefinition): boolean {
    // The modifier scales the event's own probability: 0.4 with a modifier of 0.5 is tried as 0.2.
    // An event without a chain returns before the dice are touched.
    if (!chain_event || !chance(chain_event.probability * this.modifier)) return false;
    const { event_id, chain_content } = chain_event;
    const chain = this.chains.get(event_id);
    if (!chain) {
      log.warn("找不到連鎖事件:", event_id);
      return false;
    }
    log.info("觸發連鎖事件:", this.field.word(chain.id, "name"));
    this.callbacks.onChainEventTrigger?.(chain);
    // A chain without content still counts as heard: the callback has been told, and the result is
    // true.
    if (chain_content) this.handleChainContent(chain_content);
    return true;
  }

  private handleChainContent({ description, ...content }: ChainContent): void {
    const { field, callbacks } = this;
    field.scene.words.announce("eventHint", {
      title: translate("realmEventResult.chainEncounter"),
      text: `【${translate(description)}】`,
    });
    const { spawn_collectibles, collectible_type, collect_count = 0 } = content;
    if (!spawn_collectibles || !collectible_type) return;
    // Each piece gets a place of its own. Without a `spawnCollectible` callback no place is drawn
    // either, since the optional call skips its arguments.
    for (let i = 0; i < collect_count; i++)
      callbacks.spawnCollectible?.(collectible_type, placeAround(field.player, ...DISTANCE));
  }
}
