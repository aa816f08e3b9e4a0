export const STEPS_PER_SECOND = 60;
const STEP_MS = 1000 / STEPS_PER_SECOND;
/** After a hitch the field doesn't leap. */
const MOST = 8;

/** Turns elapsed time into whole sixtieths of a second, so that slow and fast phones play the same game. */
export class FrameSteps {
  private left = 0;

  /** How many steps are due. */
  take(elapsedMs: number): number {
    this.left += elapsedMs / STEP_MS;
    // Frames of an even 60 a second are never quite even: each still gets its one step.
    const due = Math.max(0, Math.floor(this.left + 0.3));
    this.left -= due;
    return Math.min(due, MOST);
  }
}
