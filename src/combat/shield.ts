import type { BattleState } from "../core/state/battle-state";
import { gameState } from "../core/state/game-state";
import { defend } from "./health";

export const SHIELD_COLOR = 0x55bbff;

/** Who holds one before the player, battle by battle. */
const held = new WeakMap<BattleState, readonly Shield[]>();

/** Takes hits in the player's place until it is used up or lapses. A new one replaces the old. */
export class Shield {
  private value = 0;
  private full = 0;
  private leftMs = 0;

  constructor() {
    defend("shield", (amount) => this.absorb(amount));
    const battle = gameState.battleState;
    if (battle) held.set(battle, [...(held.get(battle) ?? []), this]);
  }

  /** What all of them can still take, and the share that this is of what they could. */
  static get all(): { left: number; share: number } {
    const battle = gameState.battleState;
    const raised = ((battle && held.get(battle)) ?? []).filter(({ value }) => value > 0);
    const left = raised.reduce((sum, { value }) => sum + value, 0);
    return { left, share: left > 0 ? left / raised.reduce((sum, shield) => sum + shield.full, 0) : 0 };
  }

  raise(value: number, durationMs: number): void {
    this.value = value;
    this.full = value;
    this.leftMs = durationMs;
  }

  /** What goes through. */
  private absorb(amount: number): number {
    const taken = Math.min(this.value, amount);
    this.value -= taken;
    return amount - taken;
  }

  update(elapsedMs: number): void {
    if (this.leftMs <= 0) return;
    this.leftMs -= elapsedMs;
    if (this.leftMs <= 0) this.value = 0;
  }
}
