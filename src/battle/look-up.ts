/** So much lower the hero stands, in pixels; and for a boss that would still be behind the display. */
const LOWER = { BY: 100, AT_MOST: 140 };
/** From so far above the hero the display hides it. */
const HIDDEN = { FROM: 260, TO: 210 };
/** The boss has to be clearly above the hero, or clearly not, before the view moves: it never sways with them. */
const ABOVE = { FROM: 60, TO: -30 };
/** How fast it follows, each second. At its fastest it moves by 90 pixels a second, and it starts and ends softly. */
const HASTE = 1.7;

/**
 * The display at the top hides whoever stands far above the hero, while nothing but the thumb is below. So the view
 * looks up to a boss that is there, and slowly back.
 */
export class LookUp {
  private isUp = false;
  private isHidden = false;
  private shift = 0;
  /** Pixels a second. */
  private speed = 0;

  /** Takes how far the boss is above the hero, if there is one, and tells how much lower the hero stands. */
  update(elapsedMs: number, bossAbove: number | undefined): number {
    if (bossAbove === undefined) this.isUp = false;
    else if (bossAbove > ABOVE.FROM) this.isUp = true;
    else if (bossAbove < ABOVE.TO) this.isUp = false;
    if (bossAbove === undefined || bossAbove < HIDDEN.TO) this.isHidden = false;
    else if (bossAbove > HIDDEN.FROM) this.isHidden = true;
    // A spring that never swings over, exact for any length of a frame.
    const seconds = elapsedMs / 1000;
    const lower = this.isHidden ? LOWER.AT_MOST : LOWER.BY;
    const goal = this.isUp ? lower : 0;
    const left = this.shift - goal;
    const pull = this.speed + HASTE * left;
    const decay = Math.exp(-HASTE * seconds);
    this.shift = goal + (left + pull * seconds) * decay;
    this.speed = (this.speed - HASTE * pull * seconds) * decay;
    return this.shift;
  }
}
