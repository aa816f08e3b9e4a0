import { Ordeal } from "./ordeal";

/** Something that simply happens for a while, and asks nothing of the player. */
export class Passive extends Ordeal {
  override task(): string {
    return this.taskWith("realmEventResult.passiveRemaining", {
      seconds: this.secondsLeft,
      progress: Math.floor(100 * this.progress),
    });
  }
}
