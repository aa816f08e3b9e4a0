/** What hurts in every frame counts up as one loss. Each hit has a number of its own: nobody takes a sum for a blow. */
const FLOWS_MS = 150;
const SHOWN_MS = 1500;
/** So many at once can be read beside the hero. */
const ROWS = 2;
/** What a loss came from is said again after this time, and at once if it was at least this share of all HP. */
const EXPLAINED = { AGAIN_MS: 4000, SHARE: 0.12 };

export interface Loss {
  readonly cause: string;
  readonly amount: number;
  /** Of all HP. */
  readonly share: number;
  readonly isExplained: boolean;
  readonly ageMs: number;
  /** Until it goes. */
  readonly leftMs: number;
}

/** The HP that the player has lost a moment ago, and to what. Each loss keeps its row while it stands. */
export class Losses {
  readonly rows: (Loss | undefined)[] = Array.from({ length: ROWS }, () => undefined);
  private ageMs = 0;
  private readonly explainedAt = new Map<string, number>();

  add(cause: string, amount: number, maxHp: number, isDeadly: boolean): void {
    const row = this.rowFor(cause);
    const before = this.rows[row];
    const last = before?.cause === cause ? before : undefined;
    const flow = last && SHOWN_MS - last.leftMs < FLOWS_MS ? last : undefined;
    const sum = amount + (flow?.amount ?? 0);
    const share = sum / maxHp;
    this.rows[row] = {
      cause,
      amount: sum,
      share,
      isExplained: this.isNew(cause) || last?.isExplained || isDeadly || share >= EXPLAINED.SHARE,
      ageMs: flow?.ageMs ?? 0,
      leftMs: SHOWN_MS,
    };
  }

  /** That of the same cause, or a free one, or the one that has been read for the longest time. */
  private rowFor(cause: string): number {
    const { rows } = this;
    const own = rows.findIndex((loss) => loss?.cause === cause);
    if (own >= 0) return own;
    const left = rows.map((loss) => loss?.leftMs ?? 0);
    return left.indexOf(Math.min(...left));
  }

  private isNew(cause: string): boolean {
    const since = this.ageMs - (this.explainedAt.get(cause) ?? Number.NEGATIVE_INFINITY);
    if (since < EXPLAINED.AGAIN_MS) return false;
    this.explainedAt.set(cause, this.ageMs);
    return true;
  }

  update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    this.rows.forEach((loss, row) => {
      if (!loss) return;
      const leftMs = loss.leftMs - elapsedMs;
      this.rows[row] = leftMs > 0 ? { ...loss, leftMs, ageMs: loss.ageMs + elapsedMs } : undefined;
    });
  }
}
