/** Takes hits in the player's place until it is used up or lapses. A new one replaces the old. */
export class Shield {
  private value = 0;
  private leftMs = 0;

  raise(value: number, durationMs: number): void {
    this.value = value;
    this.leftMs = durationMs;
  }

  get left(): number {
    return this.value;
  }

  /** What goes through. */
  absorb(amount: number): number {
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
