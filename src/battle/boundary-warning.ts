import { STORM_FROM } from "../combat/field";
import { LAYER } from "../combat/layers";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";
import { HomePointer } from "./hud/pointers";
import { ScreenFrame } from "./hud/screen-frame";

const log = GameLogger.create("BoundaryWarning");
const SPEAK_FROM = 2000;
const STRIKE_AT = 2500;
/** So long before the blow it must have been said, however fast the hero runs. */
const NOTICE_MS = 3000;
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
  /** So far out that the player is sent home, and nowhere else. */
  isWarning = false;
  /** Nobody is struck who was beyond the edge before they could know of it. */
  private hasBeenWithin = false;
  private isStriking = false;

  constructor(private readonly scene: BattleScene) {
    this.storm = new ScreenFrame(scene, STORM.look, STORM.color).setDepth(LAYER.STEADY - 1).setVisible(false);
    this.wayBack = new HomePointer(scene);
  }

  get hasStruck(): boolean {
    return this.isStriking;
  }

  /** Lightning strikes in play only, and can't take a victory away. */
  update(playerX: number, playerY: number): void {
    if (this.isStriking) return;
    const { gameStarted, isFightWon } = this.scene;
    const distance = Math.hypot(playerX, playerY);
    this.hasBeenWithin ||= gameStarted && distance < STRIKE_AT;
    if (distance < STORM_FROM || isFightWon) this.clear();
    else if (distance >= STRIKE_AT && this.hasBeenWithin) this.strike();
    else this.warn(playerX, playerY, distance);
  }

  /** Storm and arrow stand for the whole stay. The banner speaks where it gets serious. */
  private warn(x: number, y: number, distance: number): void {
    const closeness = Math.min(1, (distance - STORM_FROM) / (STRIKE_AT - STORM_FROM));
    const beat = Math.sin(PULSE * this.scene.clock.playTime);
    this.storm
      .setVisible(true)
      .setAlpha(0.35 + 0.45 * closeness + 0.12 * beat)
      .leanTo(x / distance, y / distance);
    this.wayBack.show(-x, -y);
    const { player, words, controls } = this.scene;
    const speakFrom = Math.min(SPEAK_FROM, STRIKE_AT - (player.speed * NOTICE_MS) / 1000);
    const hasSpoken = this.isWarning;
    this.isWarning = distance >= speakFrom;
    if (!this.isWarning) return;
    // Whoever steers home must not run to their death, whatever has turned their hands around.
    controls.isInverted = false;
    if (hasSpoken) return;
    words.announce("tooFar", {
      title: translate("battle.bannerWarning"),
      text: translate("battle.bannerDanger"),
      isTrue: () => this.isWarning,
    });
  }

  private clear(): void {
    this.storm.setVisible(false);
    this.wayBack.hide();
    this.isWarning = false;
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
