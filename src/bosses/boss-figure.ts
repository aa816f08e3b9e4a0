import type Phaser from "phaser";
import type { BossPhase } from "./boss-types";

/** A boss's body, painted or drawn. */
export interface BossFigure {
  readonly root: Phaser.GameObjects.Container;
  /** Looks along (x, y), which has the length 1. */
  update(elapsedMs: number, x: number, y: number): void;
  /** All of it in one colour, until `endTint`. */
  tint(color: number): void;
  endTint(): void;
  /** Starts back for a moment, until `endTint`. */
  jolt?(): void;
  setGoldEyes(areGold: boolean): void;
  showPhase(phase: BossPhase): void;
}
