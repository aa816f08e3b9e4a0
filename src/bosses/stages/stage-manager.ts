import { BusListeners } from "../../core/bus/bus-listeners";
import type { BossEnemy } from "../boss-enemy";
import type { BossArena } from "../boss-types";

/**
 * What the field itself does during one boss's fight. It opens around the boss soon after its coming. What stands and
 * burns on it is the boss's own: it goes with the boss, at once and without a sound.
 */
export abstract class BossStageManager {
  protected readonly scene: BossArena;
  protected readonly listeners = new BusListeners();

  constructor(protected readonly boss: BossEnemy) {
    this.scene = boss.scene;
  }

  /** The first to hear of it. */
  onBossDeath(): void {}

  /** Once a frame, after everybody has moved. */
  update(): void {}

  destroy(): void {
    this.listeners.removeAll();
  }
}
