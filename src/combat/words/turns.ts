/** Something that wants to be read, in a place that holds one thing at a time. */
export interface Turn {
  /** The higher one speaks first. */
  readonly rank: number;
  /** Who waits longer than this has nothing to say any more. What has happened waits for ever. */
  readonly patienceMs: number;
  /** What isn't true any more is neither shown nor waits. */
  readonly isTrue: boolean;
  /** A higher one may take its place: it has been read, or needn't be. */
  readonly mayBeCut: boolean;
  /** Long enough on the screen: it doesn't come again. */
  readonly isRead: boolean;
  /** It's known how much room it takes. To find out takes its time. */
  readonly isMeasured: boolean;
  /** False while there is no room for it. */
  begin(): boolean;
  /** False once it is over. */
  update(elapsedMs: number): boolean;
  /** Takes it off the screen. */
  end(): void;
}

/** Whoever has found no room asks for it again so much later: to look for it takes its time. */
const ASK_AGAIN_MS = 100;

/**
 * Who has the word in one place, and who waits for it. Nobody begins while others ask: the moment in which something
 * happens has enough to do, and painting words takes its time.
 */
export class Turns<Kind extends Turn = Turn> {
  private speaking: Kind | undefined;
  private waiting: readonly { turn: Kind; leftMs: number }[] = [];
  private favoured: number | undefined;
  /** Somebody waits who hasn't been called since the place was taken or left. */
  private mayFollow = false;
  private restMs = 0;

  get current(): Kind | undefined {
    return this.speaking;
  }

  /** Somebody speaks, or is about to. Who only waits for room doesn't count. */
  get isTaken(): boolean {
    return this.speaking !== undefined || this.mayFollow;
  }

  /** Those who speak or wait. */
  get all(): readonly Kind[] {
    const waiting = this.waiting.map(({ turn }) => turn);
    return this.speaking ? [this.speaking, ...waiting] : waiting;
  }

  ask(turn: Kind): void {
    this.waiting = [...this.waiting, { turn, leftMs: turn.patienceMs }];
    this.mayFollow = true;
  }

  /** This rank goes before all others, until another or none is favoured. */
  favour(rank: number | undefined): void {
    this.favoured = rank;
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
    this.restMs -= elapsedMs;
    // Nobody loses patience before they were called.
    const waitedMs = this.mayFollow ? 0 : elapsedMs;
    if (this.waiting.length > 0)
      this.waiting = this.waiting
        .map(({ turn, leftMs }) => ({ turn, leftMs: leftMs - waitedMs }))
        .filter(({ turn, leftMs }) => leftMs >= 0 && turn.isTrue);
    if (speaking && !(speaking.isTrue && speaking.update(elapsedMs))) this.withdraw(speaking);
  }

  /**
   * The highest that finds room speaks; of equals the one that has waited longest. False when nobody has begun, or been
   * measured: one of both is enough for a frame.
   */
  callNext(): boolean {
    const { speaking, waiting } = this;
    if (!this.mayFollow && this.restMs > 0) return false;
    this.mayFollow = false;
    if (waiting.length === 0 || (speaking && !speaking.mayBeCut)) return false;
    const rankOf = ({ rank }: Turn) => (rank === this.favoured ? Number.POSITIVE_INFINITY : rank);
    const least = speaking ? rankOf(speaking) : Number.NEGATIVE_INFINITY;
    const asked = waiting
      .filter(({ turn }) => rankOf(turn) > least && turn.isTrue)
      .sort((a, b) => rankOf(b.turn) - rankOf(a.turn));
    for (const entry of asked) {
      const { turn } = entry;
      const { isMeasured } = turn;
      if (turn.begin()) {
        this.follow(entry);
        return true;
      }
      if (isMeasured) continue;
      this.mayFollow = true;
      return true;
    }
    this.restMs = ASK_AGAIN_MS;
    return false;
  }

  private follow(next: { readonly turn: Kind }): void {
    const { speaking } = this;
    this.waiting = this.waiting.filter((entry) => entry !== next);
    this.speaking = next.turn;
    speaking?.end();
    if (speaking && !speaking.isRead)
      this.waiting = [{ turn: speaking, leftMs: speaking.patienceMs }, ...this.waiting];
  }

  clear(): void {
    this.waiting = [];
    this.mayFollow = false;
    if (this.speaking) this.withdraw(this.speaking);
  }
}
