/**
 * Keeps no state: the trigger question is answered with false, and the other two calls do nothing.
 */
export class DefeatTracker {
  shouldTrigger(): boolean {
    return false;
  }
  startCooldown(): void {}
  setBuffPending(): void {}
}

export const defeatTracker = new DefeatTracker();
