/** What is left of the display over what the player has to see. */
const FAINT = 0.45;
/** Of the way that is left, in each frame. */
const PACE = 0.15;

/** Brings a part of the display softly to its strength, and lets a boss or a needed orb behind it shine through. */
export function shineThrough(part: { alpha: number }, strength: number, isOverAim = false): void {
  const goal = isOverAim ? Math.min(FAINT, strength) : strength;
  part.alpha += PACE * (goal - part.alpha);
}
