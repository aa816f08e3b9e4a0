import { STORM_FROM } from "../combat/field";
import { LAYER } from "../combat/layers";
import type { Notice } from "../combat/words/notice";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";
import { HOME_SIGN, HomePointer } from "./hud/pointers";
import { ScreenFrame } from "./hud/screen-frame";

const log = GameLogger.create("BoundaryWarning");
const SPEAK_FROM = 2000;
const STRIKE_AT = 2500;
/** So long before the blow it must have been said, however fast the hero runs. */
const NOTICE_MS = 3000;
/** Who stays in the storm and runs out again isn't told the same again at once. */
const SILENCE_MS = 15_000;
/** So many pixels the other way and the player has turned around: a swerve is less. */
const TURN = 25;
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
  private hasSpoken = false;
  private spokeAt = Number.NEGATIVE_INFINITY;
  /** Nobody is struck who was beyond the edge before they could know of it. */
  private hasBeenWithin = false;
  private isStriking = false;
  private notice: Notice | undefined;
  /** What the arrow's sign means: read once a battle. */
  private lesson: Notice | undefined;
  private isHomeward = false;
  /** The farthest that the player has come on their way, out or home. */
  private reached = 0;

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
    this.explainArrow();
    this.noteWay(distance);
    const { player, words, controls } = this.scene;
    const speakFrom = Math.min(SPEAK_FROM, STRIKE_AT - (player.speed * NOTICE_MS) / 1000);
    this.isWarning = distance >= speakFrom;
    this.hasSpoken &&= this.isWarning;
    if (!this.isWarning) return;
    // Whoever steers home must not run to their death, whatever has turned their hands around.
    if (controls.isInverted) player.setInvertControls(false);
    const { playTime } = this.scene.clock;
    if (this.isHomeward || this.hasSpoken || playTime - this.spokeAt < SILENCE_MS) return;
    this.hasSpoken = true;
    this.spokeAt = playTime;
    this.notice = words.announce("tooFar", {
      title: translate("battle.bannerWarning"),
      text: translate("battle.bannerDanger"),
      // Where the storm leans in, however large the screen.
      at: { worldX: 2 * x, worldY: 2 * y },
      isTrue: () => this.storm.visible && !this.isHomeward,
    });
  }

  private explainArrow(): void {
    const { words, textures } = this.scene;
    this.lesson ??= words.announce("wayBack", {
      title: translate("battle.wayBack"),
      picture: textures.getFrame(HOME_SIGN)!,
      isTrue: () => this.storm.visible,
    });
  }

  /** Whoever has turned around needn't be told any more. If they couldn't read it, it's told again on the way out. */
  private noteWay(distance: number): void {
    this.reached = (this.isHomeward ? Math.min : Math.max)(this.reached, distance);
    if (Math.abs(distance - this.reached) <= TURN) return;
    this.reached = distance;
    this.isHomeward = !this.isHomeward;
    if (this.notice?.isRead === false) this.forgetWords();
  }

  private forgetWords(): void {
    this.hasSpoken = false;
    this.spokeAt = Number.NEGATIVE_INFINITY;
  }

  private clear(): void {
    this.storm.setVisible(false);
    this.wayBack.hide();
    if (this.lesson?.isRead === false) this.lesson = undefined;
    this.isWarning = this.isHomeward = false;
    this.reached = 0;
    this.forgetWords();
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
