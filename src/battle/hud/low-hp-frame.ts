import { LAYER } from "../../combat/layers";
import type { BattleScene } from "../battle-scene";
import { ScreenFrame } from "./screen-frame";

const LOOK = { lines: 10, lineWidth: 6, alpha: 0.35 };
const RED = 0xff0000;
/** Radians of the pulse for each millisecond. */
const PULSE = 0.0048;

/** The screen's edges glow red while the player is close to death. */
export class LowHpFrame {
  private readonly frame: ScreenFrame;
  private isShown = false;

  constructor(private readonly scene: BattleScene) {
    this.frame = new ScreenFrame(scene, LOOK, RED).setDepth(LAYER.LOW_HP).setAlpha(0);
  }

  update(isLow: boolean): void {
    if (isLow) {
      if (!this.isShown) this.scene.visualEffects.shake("LIGHT");
      this.frame.setAlpha(0.55 + 0.4 * Math.sin(this.scene.clock.playTime * PULSE));
    } else if (this.isShown) this.frame.setAlpha(0);
    this.isShown = isLow;
  }

  destroy(): void {
    this.frame.destroy();
  }
}
