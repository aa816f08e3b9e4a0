import { defend } from "../../combat/health";
import { GameConfig } from "../../core/config";

/**
 * The moment after a hit, in which nothing else hurts. Only a boss's blow that is greater than the hit gets through,
 * without as much as that has taken: otherwise whoever is scratched all the time would have no blow to fear.
 */
export class Recovery {
  private force = 0;
  private until = Number.NEGATIVE_INFINITY;
  /** What the hit before has taken of the one that is just coming through. */
  private spent = 0;

  constructor(private readonly playTime: () => number) {
    defend("recovery", () => this.isActive);
    defend("lastHit", (amount) => this.takeOff(amount));
  }

  get isActive(): boolean {
    return this.playTime() < this.until;
  }

  begin(damage: number): void {
    this.force = damage + this.spent;
    this.spent = 0;
    this.until = this.playTime() + GameConfig.PLAYER.INVULN_DURATION;
  }

  private takeOff(amount: number): number {
    if (!this.isActive) return amount;
    if (amount <= this.force) return 0;
    // It's felt like any other hit, and begins a moment of its own.
    this.spent = this.force;
    this.until = Number.NEGATIVE_INFINITY;
    return amount - this.spent;
  }
}
