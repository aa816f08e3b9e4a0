/** Something that wants to be read. */
export interface Turn {
  /** The higher one comes first. */
  readonly rank: number;
  /** Who waits longer than this has nothing to say any more. What has happened waits for ever. */
  readonly patienceMs: number;
  /** What isn't true any more is neither shown nor waits. */
  readonly isTrue: boolean;
  /** A higher one may take its place: it has been read, or needn't be. */
  readonly mayBeCut: boolean;
  /** Long enough on the screen: it doesn't come again. */
  readonly isRead: boolean;
  /** Those of one kind need about the same room. */
  readonly kind: unknown;
  /** False while there is no room for it. */
  begin(): boolean;
  /** False once it is over. */
  update(elapsedMs: number): boolean;
  /** Takes it off the screen. */
  end(): void;
}

/** Lets the highest begin that finds room; of equals the one that has waited longest. */
export function beginFirst<Kind extends Turn>(waiting: readonly Kind[]): Kind | undefined {
  const tooLarge = new Set<unknown>();
  return [...waiting]
    .sort((a, b) => b.rank - a.rank)
    .find((turn) => {
      if (!turn.isTrue || tooLarge.has(turn.kind)) return false;
      if (turn.begin()) return true;
      // To write it takes its time: the others of its kind aren't even tried.
      tooLarge.add(turn.kind);
      return false;
    });
}

/**
 * Who has the word in a place that holds one thing at a time, and who waits for it. Nobody begins while others ask: the
 * moment in which something happens has enough to do, and painting words takes its time.
 */
export class Turns<Kind extends Turn = Turn> {
  private speaking: Kind | undefined;
  private waiting: readonly { turn: Kind; leftMs: number }[] = [];
  /** Somebody waits who hasn't been called since the place was taken or left. */
  private mayFollow = false;

  get shown(): readonly Kind[] {
    return this.speaking ? [this.speaking] : [];
  }

  /** Somebody speaks, or is about to. Who only waits for room doesn't count. */
  get isTaken(): boolean {
    return this.speaking !== undefined || this.mayFollow;
  }

  /** Those who speak or wait. */
  get all(): readonly Kind[] {
    return [...this.shown, ...this.waiting.map(({ turn }) => turn)];
  }

  ask(turn: Kind): void {
    this.waiting = [...this.waiting, { turn, leftMs: turn.patienceMs }];
    this.mayFollow = true;
  }

  /** It is over, or isn't wanted any more. */
  withdraw(turn: Kind): void {
    this.waiting = this.waiting.filter((entry) => entry.turn !== turn);
    if (this.speaking !== turn) return;
    this.speaking = undefined;
    this.mayFollow = this.waiting.length > 0;
    turn.end();
  }

  update(elapsedMs: number): void {
    const { speaking } = this;
    // Nobody loses patience before they were called.
    const waitedMs = this.mayFollow ? 0 : elapsedMs;
    if (this.waiting.length > 0)
      this.waiting = this.waiting
        .map(({ turn, leftMs }) => ({ turn, leftMs: leftMs - waitedMs }))
        .filter(({ turn, leftMs }) => leftMs >= 0 && turn.isTrue);
    if (speaking && !(speaking.isTrue && speaking.update(elapsedMs))) this.withdraw(speaking);
  }

  /** False when nobody has begun. */
  callNext(): boolean {
    const { speaking } = this;
    this.mayFollow = false;
    if (speaking && !speaking.mayBeCut) return false;
    const least = speaking?.rank ?? Number.NEGATIVE_INFINITY;
    const higher = this.waiting.map(({ turn }) => turn).filter(({ rank }) => rank > least);
    const next = beginFirst(higher);
    if (!next) return false;
    this.waiting = this.waiting.filter(({ turn }) => turn !== next);
    this.speaking = next;
    speaking?.end();
    if (speaking && !speaking.isRead)
      this.waiting = [{ turn: speaking, leftMs: speaking.patienceMs }, ...this.waiting];
    return true;
  }

  clear(): void {
    this.waiting = [];
    this.mayFollow = false;
    if (this.speaking) this.withdraw(this.speaking);
  }
}
