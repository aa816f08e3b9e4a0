import type Phaser from "phaser";
import type { Notice } from "../combat/words/notice";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";

const log = GameLogger.create("BoundaryWarning");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GLOW_FROM = 1500;
const SPEECH_FROM = 2000;
const STRIKE_AT = 2500;
const BANDS = 5;

/** The field has no walls, but the banner lets nobody stray too far from it. */
export class BoundaryWarning {
  private striking = false;
  private glow: Phaser.GameObjects.Graphics | undefined;
  private call: Notice | undefined;
  private pulse = 0;
  private lastUpdate = 0;

  constructor(private readonly scene: BattleScene) {}

  update(playerX: number, playerY: number): void {
    if (this.striking) return;
    const distance = Math.hypot(playerX, playerY);
    if (distance >= STRIKE_AT) {
      this.strike();
      return;
    }
    if (distance >= GLOW_FROM) this.drawGlow(distance);
    else this.clearGlow();
    if (distance < SPEECH_FROM) this.fallSilent();
    else this.call ??= this.scene.words.announce("tooFar", translate("battle.bannerWarning"));
  }

  private drawGlow(distance: number): void {
    const { playTime } = this.scene.clock;
    const frames = Math.min(6, ((playTime - this.lastUpdate) * 60) / 1000);
    this.lastUpdate = playTime;
    this.pulse += 0.05 * frames;
    const strength = Math.min(1, (distance - GLOW_FROM) / 1000);
    const alpha = Math.min(1, Math.max(0, 0.15 + 0.35 * strength + 0.08 * Math.sin(this.pulse)));
    const thickness = (60 + 40 * strength) / BANDS;
    this.glow ??= this.scene.add.graphics().setDepth(3500);
    this.glow.clear();
    for (let k = 0; k < BANDS; k++) {
      const offset = k * thickness;
      this.glow
        .fillStyle(0xff0000, alpha * (1 - k / BANDS))
        .fillRect(0, offset, WIDTH, thickness)
        .fillRect(0, HEIGHT - offset - thickness, WIDTH, thickness)
        .fillRect(offset, 0, thickness, HEIGHT)
        .fillRect(WIDTH - offset - thickness, 0, thickness, HEIGHT);
    }
  }

  private clearGlow(): void {
    this.glow?.clear();
    this.pulse = 0;
  }

  private fallSilent(): void {
    this.scene.words.withdraw(this.call);
    this.call = undefined;
  }

  private strike(): void {
    this.striking = true;
    log.info("觸發天雷邊界擊殺！");
    this.clearGlow();
    this.fallSilent();
    this.scene.clock.hold("boundary");
    playBoundaryStrike(this.scene);
  }

  destroy(): void {
    this.fallSilent();
    this.glow?.destroy();
    this.glow = undefined;
    this.striking = false;
  }
}
