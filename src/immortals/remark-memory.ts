/** A fight brings the same occasions again and again. The same joke each time would soon be none. */
const RESTS_MS = 120_000;

/** What has been remarked in a battle, and when by the battle's own time. */
export class RemarkMemory {
  private readonly saidAt = new Map<string, number>();

  /** Whether a remark may be made now; if so, it then rests. */
  take(line: string, time: number): boolean {
    if (time - (this.saidAt.get(line) ?? Number.NEGATIVE_INFINITY) < RESTS_MS) return false;
    this.saidAt.set(line, time);
    return true;
  }
}
