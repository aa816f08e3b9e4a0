export type RerollState = "free" | "extra" | "none";

/** How often the cards of one battle may be drawn anew: five times, and twice more on top. */
export class Rerolls {
  private free = 5;
  private extra = 2;

  get state(): RerollState {
    if (this.free > 0) return "free";
    return this.extra > 0 ? "extra" : "none";
  }

  /** How many are left of the kind that comes next. */
  get left(): number {
    return this.free > 0 ? this.free : this.extra;
  }

  /** False when none was left. */
  spend(): boolean {
    if (this.state === "none") return false;
    if (this.free > 0) this.free -= 1;
    else this.extra -= 1;
    return true;
  }
}
