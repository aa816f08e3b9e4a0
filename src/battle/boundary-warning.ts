import { FIELD_RADIUS } from "../combat/field";
import { LAYER } from "../combat/layers";
import type { Notice } from "../combat/words/notice";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";
import { HomePointer } from "./hud/pointers";
import { ScreenFrame } from "./hud/screen-frame";

const log = GameLogger.create("BoundaryWarning");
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
  private call: Notice | undefined;
  private isBeyondField = false;
  private isStriking = false;

  constructor(private readonly scene: BattleScene) {
    this.storm = new ScreenFrame(scene, STORM.look, STORM.color).setDepth(LAYER.STEADY - 1).setVisible(false);
    this.wayBack = new HomePointer(scene);
  }

  /** The player is sent home, and nowhere else. */
  get isWarning(): boolean {
    return this.call !== undefined;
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
    const { newEventManager, bossManager } = this.scene;
    // No event has its place beyond the field, and no boss its stage: whoever follows one so far may.
    if (distance < FIELD_RADIUS && (newEventManager.place || bossManager.isBossFight)) {
      this.stopCalling();
      return;
    }
    this.wayBack.show(-x, -y);
    // Whoever steers home must not run to their death, whatever has turned their hands around.
    this.scene.controls.isInverted = false;
    const isBeyondField = distance >= FIELD_RADIUS;
    // Who goes on all the same is told once more.
    if (isBeyondField && !this.isBeyondField) this.stopCalling();
    this.isBeyondField = isBeyondField;
    this.call ??= this.scene.words.announce("tooFar", {
      title: translate("battle.bannerWarning"),
      text: translate("battle.bannerDanger"),
    });
  }

  private clear(): void {
    this.storm.setVisible(false);
    this.stopCalling();
  }

  private stopCalling(): void {
    this.wayBack.hide();
    this.scene.words.withdraw(this.call);
    this.call = undefined;
  }

  private strike(): void {
    this.clear();
    this.isStriking = true;
    log.info("觸發天雷邊界擊殺！");
    this.scene.clock.hold("boundary");
    playBoundaryStrike(this.scene);
  }

  destroy(): void {
    this.wayBack.destroy();
    this.storm.destroy();
  }
}
