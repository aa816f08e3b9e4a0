import type Phaser from "phaser";
import { hudRows, LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { buildTextStyle, FONT_SIZES } from "../core/screen/theme";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { wrapAt } from "../ui/wrap-text";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";
import { HomePointer } from "./hud/pointers";
import { ScreenFrame } from "./hud/screen-frame";

const log = GameLogger.create("BoundaryWarning");
const MIDDLE = GameConfig.GAME_WIDTH / 2;
const WARN_FROM = 1500;
const STRIKE_AT = 2500;
/** Pale as lightning: red is for wounds, purple for spirit. */
const STORM = { look: { lines: 24, lineWidth: 4, alpha: 1 }, color: 0x8fd8ff };
/** Radians of the pulse for each millisecond. */
const PULSE = 0.003;

/**
 * The field has no walls, but the banner lets nobody stray too far from where the battle began. A storm shows on the
 * side where it strikes, and an arrow the way back.
 */
export class BoundaryWarning {
  private readonly storm: ScreenFrame;
  private readonly wayBack: HomePointer;
  private bubble: Phaser.GameObjects.Container | undefined;
  private isStriking = false;

  constructor(private readonly scene: BattleScene) {
    this.storm = new ScreenFrame(scene, STORM.look, STORM.color).setDepth(LAYER.LOW_HP).setVisible(false);
    this.wayBack = new HomePointer(scene);
  }

  /** The player is farther out than anybody should send them. */
  get isWarning(): boolean {
    return this.storm.visible;
  }

  get hasStruck(): boolean {
    return this.isStriking;
  }

  /** Lightning strikes in play only, and can't take a victory away. */
  update(playerX: number, playerY: number): void {
    if (this.isStriking) return;
    const { gameStarted, isFightWon } = this.scene;
    const distance = Math.hypot(playerX, playerY);
    if (distance < WARN_FROM || isFightWon) this.clear();
    else if (distance >= STRIKE_AT && gameStarted) this.strike();
    else this.warn(playerX, playerY, distance);
  }

  private warn(x: number, y: number, distance: number): void {
    const closeness = Math.min(1, (distance - WARN_FROM) / (STRIKE_AT - WARN_FROM));
    const beat = Math.sin(PULSE * this.scene.clock.playTime);
    this.storm
      .setVisible(true)
      .setAlpha(0.35 + 0.45 * closeness + 0.12 * beat)
      .leanTo(x / distance, y / distance);
    this.wayBack.show(-x, -y);
    this.bubble ??= this.addBubble();
  }

  private clear(): void {
    if (!this.isWarning) return;
    this.storm.setVisible(false);
    this.wayBack.hide();
    this.removeBubble();
  }

  private addBubble(): Phaser.GameObjects.Container {
    const { scene } = this;
    const words = `${translate("battle.bannerWarning")}\n${translate("battle.bannerDanger")}`;
    const style = buildTextStyle({
      fontSize: FONT_SIZES.SM,
      fontStyle: "bold",
      color: "#BFE8FF",
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(280),
    });
    const label = scene.add.text(0, 0, words, style).setOrigin(0.5);
    const [width, height] = [Math.ceil(label.width) + 40, Math.ceil(label.height) + 20];
    const board = RoundedRectTextureCache(scene, width, height, 8, 0x0a1420, 0.9, STORM.color);
    const y = hudRows().warning;
    const bubble = scene.add
      .container(MIDDLE, y - 40, [board.setOrigin(0.5), label])
      .setDepth(LAYER.INSPIRATION)
      .setAlpha(0);
    scene.tweens.add({ targets: bubble, y, alpha: 1, duration: 300, ease: "Back.easeOut" });
    return bubble;
  }

  private removeBubble(): void {
    if (!this.bubble) return;
    this.scene.tweens.killTweensOf(this.bubble);
    this.bubble.destroy();
    this.bubble = undefined;
  }

  private strike(): void {
    this.clear();
    this.isStriking = true;
    log.info("觸發天雷邊界擊殺！");
    this.scene.clock.hold("boundary");
    playBoundaryStrike(this.scene);
  }

  destroy(): void {
    this.removeBubble();
    this.wayBack.destroy();
    this.storm.destroy();
  }
}
