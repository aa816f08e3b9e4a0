/** Something that wants to be read, in a place that holds one thing at a time. */
export interface Turn {
  /** The higher one speaks first, and cuts a lower one short. */
  readonly rank: number;
  /** Who waits longer than this has nothing to say any more. */
  readonly patienceMs: number;
  /** Long enough on the screen: being cut short takes nothing away. */
  readonly isRead: boolean;
  begin(): void;
  /** False once it is over. */
  update(elapsedMs: number): boolean;
  /** Takes it off the screen. */
  end(): void;
}

/** Who has the word in one place, and who waits for it. */
export class Turns<Kind extends Turn = Turn> {
  private speaking: Kind | undefined;
  private readonly waiting: { turn: Kind; leftMs: number }[] = [];
  private favoured: number | undefined;

  get current(): Kind | undefined {
    return this.speaking;
  }

  /** Those who speak or wait. */
  get all(): readonly Kind[] {
    const waiting = this.waiting.map(({ turn }) => turn);
    return this.speaking ? [this.speaking, ...waiting] : waiting;
  }

  ask(turn: Kind): void {
    this.waiting.push({ turn, leftMs: turn.patienceMs });
    this.callNext();
  }

  /** This rank goes before all others, until another or none is favoured. */
  favour(rank: number | undefined): void {
    this.favoured = rank;
    this.callNext();
  }

  /** It is over, or isn't wanted any more. */
  withdraw(turn: Kind): void {
    const index = this.waiting.findIndex((waiting) => waiting.turn === turn);
    if (index >= 0) this.waiting.splice(index, 1);
    if (this.speaking !== turn) return;
    this.speaking = undefined;
    turn.end();
    this.callNext();
  }

  update(elapsedMs: number): void {
    const { speaking, waiting } = this;
    for (const entry of waiting) entry.leftMs -= elapsedMs;
    for (const { turn } of waiting.filter(({ leftMs }) => leftMs < 0)) this.withdraw(turn);
    if (speaking && !speaking.update(elapsedMs)) this.withdraw(speaking);
  }

  private callNext(): void {
    const { speaking, waiting } = this;
    const [first, ...others] = waiting;
    if (!first) return;
    const rankOf = ({ rank }: Turn) => (rank === this.favoured ? Number.POSITIVE_INFINITY : rank);
    const next = others.reduce(
      (best, entry) => (rankOf(entry.turn) > rankOf(best.turn) ? entry : best),
      first,
    );
    if (speaking && rankOf(speaking) >= rankOf(next.turn)) return;
    waiting.splice(waiting.indexOf(next), 1);
    if (speaking) {
      speaking.end();
      if (!speaking.isRead) waiting.unshift({ turn: speaking, leftMs: speaking.patienceMs });
    }
    this.speaking = next.turn;
    next.turn.begin();
  }

  clear(): void {
    this.waiting.length = 0;
    if (this.speaking) this.withdraw(this.speaking);
  }
}
