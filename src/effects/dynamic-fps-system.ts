import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { frameLimit } from "../core/performance/frame-rate";
import { FrameRateRules } from "./frame-rate-rules";

/** Gives a battle that runs slowly a lower, steady frame rate, and takes it back when the device keeps up. */
export class DynamicFPSSystem {
  private readonly rules = new FrameRateRules();
  private limit = 0;

  constructor(private readonly scene: Phaser.Scene) {
    this.setLimit(GameConfig.PERFORMANCE.FPS_MAX);
  }

  update(_time: number, elapsedMs: number): void {
    this.setLimit(this.rules.update(elapsedMs, this.scene.game.loop.actualFps));
  }

  /** Gives the screens after the battle their full rate back. */
  destroy(): void {
    this.setLimit(GameConfig.PERFORMANCE.FPS_MAX);
  }

  private setLimit(limit: number): void {
    if (limit === this.limit) return;
    this.limit = limit;
    const { loop } = this.scene.game;
    // Only once the frame is over: the engine starts its loop anew, and within a frame it would then run twice.
    queueMicrotask(() => loop.setFPSLimit(frameLimit(limit)));
  }
}
