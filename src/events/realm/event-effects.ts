import type { BattleScene } from "../../battle/battle-scene";
import { type BonusStat, meantBy } from "../../combat/stats";
import { eventBus } from "../../core/bus/event-bus";
import type { EventBonus, EventEffect } from "./event-types";

const STATS: Readonly<Record<EventBonus, BonusStat>> = {
  attack: "damageBonus",
  defense: "damageReduction",
  speed: "moveSpeed",
};

type Hindrance = Exclude<EventEffect, { type: "player_buff" }>["type"];
const HINDER: Readonly<Record<Hindrance, (isOn: boolean, ms?: number) => void>> = {
  control_invert: (isOn, ms) => eventBus.emit("player:control_invert", isOn, ms),
  screen_filter: (enabled) => eventBus.emit("player:screen_filter", { filter_type: "negative", enabled }),
};

/** What events do to the player's hands, eyes and strength, and how it ends. */
export class EventEffects {
  /** What ends with the running event. */
  private readonly bound: (() => void)[] = [];
  private readonly causes: Readonly<Record<Hindrance, Set<symbol>>> = {
    control_invert: new Set(),
    screen_filter: new Set(),
  };

  constructor(private readonly scene: BattleScene) {}

  /** From now until `clear`; a bonus lasts so many milliseconds unless it has a time of its own. */
  apply(effect: EventEffect, eventMs: number): void {
    if (effect.type === "player_buff") this.lend(effect.stat, effect.bonus, effect.duration ?? eventMs);
    else this.bound.push(this.hinder(effect.type));
  }

  /** For just so long, whatever becomes of the event. */
  inflict(effect: EventEffect, ms: number): void {
    if (effect.type === "player_buff") this.lend(effect.stat, effect.bonus, ms);
    else this.scene.time.delayedCall(ms, this.hinder(effect.type, ms));
  }

  /** So many percent more for a while, or less: 25 is a quarter. It stays when the event ends. */
  lend(bonus: EventBonus, percent: number, ms: number): void {
    for (const stat of meantBy(STATS[bonus])) this.scene.skillSystem.lendStat(stat, percent, ms);
  }

  /** What hinders goes with the event. */
  clear(): void {
    for (const end of this.bound.splice(0)) end();
  }

  /** The player has their own hands and eyes again, whoever has taken them. */
  freePlayer(): void {
    for (const type of Object.keys(HINDER) as Hindrance[]) {
      if (this.causes[type].size > 0) HINDER[type](false);
      this.causes[type].clear();
    }
  }

  /** Two may do the same at a time: it ends with the last. */
  private hinder(type: Hindrance, ms?: number): () => void {
    const causes = this.causes[type];
    const cause = Symbol(type);
    causes.add(cause);
    // Told even if it's on already: the storm at the field's edge may have turned the controls back meanwhile.
    HINDER[type](true, ms);
    return () => {
      if (causes.delete(cause) && causes.size === 0) HINDER[type](false);
    };
  }
}
