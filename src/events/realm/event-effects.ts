import type { BattleScene } from "../../battle/battle-scene";
import type { BonusStat } from "../../combat/stats";
import { eventBus } from "../../core/bus/event-bus";
import type { EventBonus, RealmEventEffect } from "./event-types";

const STATS: Readonly<Record<EventBonus, BonusStat>> = {
  attack: "damageBonus",
  defense: "damageReduction",
  speed: "moveSpeed",
};

type Hindrance = Exclude<RealmEventEffect, { type: "player_buff" }>["type"];
const HINDER: Readonly<Record<Hindrance, (isOn: boolean) => void>> = {
  control_invert: (isOn) => eventBus.emit("player:control_invert", isOn),
  screen_filter: (enabled) => eventBus.emit("player:screen_filter", { filter_type: "negative", enabled }),
};

/** What events do to the player's hands, eyes and strength, and how it ends. */
export class EventEffects {
  /** What ends with the running event. */
  private readonly bound: (() => void)[] = [];
  private readonly causes: Record<Hindrance, number> = { control_invert: 0, screen_filter: 0 };

  constructor(private readonly scene: BattleScene) {}

  /** From now until `clear`; a bonus lasts so many milliseconds unless it has a time of its own. */
  apply(effect: RealmEventEffect, eventMs: number): void {
    if (effect.type === "player_buff") this.lend(effect.stat, effect.bonus, effect.duration ?? eventMs);
    else this.bound.push(this.hinder(effect.type));
  }

  /** For just so long, whatever becomes of the event. */
  inflict(effect: RealmEventEffect, ms: number): void {
    if (effect.type === "player_buff") this.lend(effect.stat, effect.bonus, ms);
    else this.scene.time.delayedCall(ms, this.hinder(effect.type));
  }

  /** So many percent more for a while, or less: 25 is a quarter. It stays when the event ends. */
  lend(bonus: EventBonus, percent: number, ms: number): void {
    const { combatSystem, skillSystem, time } = this.scene;
    skillSystem.lendStat(STATS[bonus], percent, ms);
    if (bonus !== "attack") return;
    // The player's own attack doesn't ask for skill stats: its damage is raised by points.
    const points = (combatSystem.attackDamage * percent) / 100;
    combatSystem.addPlayerDamage(points);
    time.delayedCall(ms, () => combatSystem.addPlayerDamage(-points));
  }

  /** What hinders goes with the event. */
  clear(): void {
    for (const end of this.bound.splice(0)) end();
  }

  /** Two may do the same at a time: it ends with the last. */
  private hinder(type: Hindrance): () => void {
    if (this.causes[type]++ === 0) HINDER[type](true);
    return () => {
      if (--this.causes[type] === 0) HINDER[type](false);
    };
  }
}
