import type { BossPhase } from "./boss-types";

/** Of whoever has none of its own. */
export const DEFAULT_THRESHOLDS: readonly number[] = [0.6, 0.3];

/** The phase at this share of HP. Above all thresholds the present one stays: the first never returns. */
export function phaseAt(
  ratio: number,
  current: BossPhase,
  thresholds: readonly number[] = DEFAULT_THRESHOLDS,
): BossPhase {
  const [second, third] = thresholds.length > 0 ? thresholds : DEFAULT_THRESHOLDS;
  if (third !== undefined && ratio <= third) return 3;
  if (second !== undefined && ratio <= second) return 2;
  return current;
}

/** A hard shell takes every hit until it breaks; what a hit has too much is lost on it. */
export class BossShell {
  private hp = 0;

  constructor(
    readonly maxHp: number,
    private readonly regenerationHp: number,
  ) {
    this.hp = maxHp;
  }

  get isUp(): boolean {
    return this.hp > 0;
  }
  get left(): number {
    return this.hp;
  }
  get ratio(): number {
    return this.hp / this.maxHp;
  }

  /** True when this hit broke it. */
  hit(amount: number): boolean {
    const wasUp = this.isUp;
    this.hp = Math.max(0, this.hp - amount);
    return wasUp && !this.isUp;
  }

  regenerate(): void {
    this.hp = this.regenerationHp;
  }
}
