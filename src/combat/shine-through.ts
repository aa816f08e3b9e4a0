/** What is left of the display over a boss. */
const FAINT = 0.45;
/** Of the way that is left, in each frame. */
const PACE = 0.15;

/** Brings a part of the display softly to its strength, and lets a boss shine through that stands behind it. */
export function shineThrough(part: { alpha: number }, strength: number, isOverBoss = false): void {
  const goal = isOverBoss ? Math.min(FAINT, strength) : strength;
  part.alpha += PACE * (goal - part.alpha);
}
