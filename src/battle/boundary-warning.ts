import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { buildTextStyle, FONT_SIZES, type TextStyle } from "../core/screen/theme";
import { box, frame, polygon } from "../ui/shapes";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";

const log = GameLogger.create("BoundaryWarning");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GLOW_FROM = 1500;
const SPEECH_FROM = 2000;
const STRIKE_AT = 2500;
const BUBBLE_Y = 100;
const BANDS = 5;

/** The field has no walls, but the banner lets nobody stray too far from it. */
export class BoundaryWarning {
  private striking = false;
  private glow: Phaser.GameObjects.Graphics | undefined;
  private bubble: Phaser.GameObjects.Container | undefined;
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
    if (distance < SPEECH_FROM) this.removeBubble();
    else this.bubble ??= this.addBubble();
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

  private addBubble(): Phaser.GameObjects.Container {
    const { scene } = this;
    const style: TextStyle = { fontSize: FONT_SIZES.SM, fontStyle: "bold", color: "#FF6666" };
    const label = scene.add
      .text(0, 0, translate("battle.bannerWarning"), buildTextStyle(style))
      .setOrigin(0.5);
    const width = Math.min(280, label.width + 40);
    const shape = scene.add.graphics();
    box(shape, -width / 2, -25, width, 50, 8, 0x1a0033, 0.9);
    polygon(shape, [-8, 25, 8, 25, 0, 35], 0x1a0033, 0.9);
    frame(shape, -width / 2, -25, width, 50, 8, 2, 0xa855f7);
    const bubble = scene.add
      .container(WIDTH / 2, 60, [shape, label])
      .setDepth(4000)
      .setAlpha(0);
    scene.tweens.add({
      targets: bubble,
      y: BUBBLE_Y,
      alpha: 1,
      duration: 300,
      ease: "Back.easeOut",
    });
    scene.tweens.add({
      targets: bubble,
      x: { from: WIDTH / 2 - 3, to: WIDTH / 2 + 3 },
      delay: 300,
      duration: 80,
      yoyo: true,
      repeat: -1,
    });
    return bubble;
  }

  private removeBubble(): void {
    if (!this.bubble) return;
    this.scene.tweens.killTweensOf(this.bubble);
    this.bubble.destroy();
    this.bubble = undefined;
  }

  private strike(): void {
    this.striking = true;
    log.info("觸發天雷邊界擊殺！");
    this.clearGlow();
    this.removeBubble();
    this.scene.clock.hold("boundary");
    playBoundaryStrike(this.scene);
  }

  destroy(): void {
    this.removeBubble();
    this.glow?.destroy();
    this.glow = undefined;
    this.striking = false;
  }
}
