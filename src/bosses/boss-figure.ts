import type Phaser from "phaser";
import type { QualityTier } from "../core/performance/quality-tiers";
import type { BossArena, BossConfig, BossPhase } from "./boss-types";
import { DrawnFigure } from "./drawn-figure";
import { PaintedFigure } from "./painted-figure";

/** A boss's body, painted or drawn. */
export interface BossFigure {
  readonly root: Phaser.GameObjects.Container;
  /** Looks along (x, y), which has the length 1. */
  update(elapsedMs: number, x: number, y: number): void;
  /** Lit up by so much light, until `endTint`: white leaves only its outline. */
  tint(color: number): void;
  endTint(): void;
  /** Starts back for a moment, until `endTint`. */
  jolt?(): void;
  setGoldEyes(areGold: boolean): void;
  showPhase(phase: BossPhase): void;
  /** Stands larger than in a fight: painted anew for that, a moment later. */
  sharpen?(): void;
  /** The fury has left its eyes. */
  calm?(): void;
}

export const createFigure = (scene: BossArena, config: BossConfig, quality: QualityTier): BossFigure =>
  PaintedFigure.tryCreate(scene, config, quality) ?? new DrawnFigure(scene, config, quality);
