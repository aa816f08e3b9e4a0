import { beginFirst, type Turn } from "./turns";

/** Words that stand beside each other, each at its moment: none waits for another, at most for room of its own. */
export class SideBySide<Kind extends Turn = Turn> {
  private standing: readonly Kind[] = [];
  private waiting: readonly Kind[] = [];
  /** Somebody has asked and not been called yet. */
  private mayFollow = false;

  get shown(): readonly Kind[] {
    return this.standing;
  }

  get isTaken(): boolean {
    return this.standing.length > 0 || this.mayFollow;
  }

  get all(): readonly Kind[] {
    return [...this.standing, ...this.waiting];
  }

  ask(turn: Kind): void {
    this.waiting = [...this.waiting, turn];
    this.mayFollow = true;
  }

  withdraw(turn: Kind): void {
    this.waiting = this.waiting.filter((other) => other !== turn);
    if (!this.standing.includes(turn)) return;
    this.standing = this.standing.filter((other) => other !== turn);
    turn.end();
  }

  update(elapsedMs: number): void {
    this.waiting = this.waiting.filter(({ isTrue }) => isTrue);
    for (const turn of this.standing) if (!turn.isTrue || !turn.update(elapsedMs)) this.withdraw(turn);
  }

  /** One after the other within a few frames: painting takes its time. False when none has begun. */
  callNext(): boolean {
    const next = beginFirst(this.waiting);
    this.mayFollow = next !== undefined;
    if (!next) return false;
    this.waiting = this.waiting.filter((turn) => turn !== next);
    this.standing = [...this.standing, next];
    return true;
  }

  clear(): void {
    for (const turn of this.all) this.withdraw(turn);
  }
}
