/** What has hurt the hero for so long before the end counts, in play time. */
const REMEMBERED_MS = 10_000;

interface Wound {
  readonly cause: string;
  /** All that the blow had. */
  readonly amount: number;
  /** What there was left to take. */
  readonly taken: number;
  readonly time: number;
  readonly isDeadly: boolean;
}

/** What the hero has fallen to: not the last scratch, but whatever took the most of their last seconds. */
export class Downfall {
  private wounds: readonly Wound[] = [];

  add(wound: Wound): void {
    // Whoever has got up again begins anew.
    const before = this.wounds.at(-1)?.isDeadly ? [] : this.wounds;
    this.wounds = [...before.filter(({ time }) => wound.time - time <= REMEMBERED_MS), wound];
  }

  get worst(): { readonly cause: string; readonly amount: number } | undefined {
    const sums = new Map<string, { cause: string; amount: number; taken: number }>();
    for (const { cause, amount, taken } of this.wounds) {
      const sum = sums.get(cause) ?? { cause, amount: 0, taken: 0 };
      sums.set(cause, { cause, amount: sum.amount + amount, taken: sum.taken + taken });
    }
    return [...sums.values()].sort((a, b) => b.taken - a.taken)[0];
  }
}
