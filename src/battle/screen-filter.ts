import type Phaser from "phaser";
import type { EventArgs } from "../core/bus/event-bus";
import { GameLogger } from "../core/logger";

const log = GameLogger.create("BattleScene");

/** The colours as an inner demon shows them: all turned to their opposites. */
export class ScreenFilter {
  private negative: Phaser.Filters.ColorMatrix | undefined;

  constructor(private readonly scene: Phaser.Scene) {}

  set({ filter_type, enabled }: EventArgs<"player:screen_filter">[0]): void {
    if (enabled && filter_type === "negative") this.applyNegative();
    else if (enabled === false || filter_type === "negative") this.clear();
  }

  private applyNegative(): void {
    this.clear();
    this.negative = this.scene.cameras.main.filters.internal.addColorMatrix();
    this.negative.colorMatrix.negative();
    this.negative.colorMatrix.hue(180, true);
    log.info("走火入魔：負片效果已啟用");
  }

  /** Hides the turned colours for a while, or shows them again. */
  setVisible(isVisible: boolean): void {
    this.negative?.setActive(isVisible);
  }

  /** Also when the battle ends: its last screens are seen as they are. */
  clear(): void {
    if (!this.negative) return;
    this.scene.cameras.main.filters.internal.remove(this.negative);
    this.negative = undefined;
    log.info("走火入魔：負片效果已移除");
  }
}
