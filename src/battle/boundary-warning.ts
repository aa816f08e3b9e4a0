/*
 * Measures each frame how far the player is from the world's origin and answers in three stages: a
 * pulsing red glow, a spoken warning from 2000 pixels and a deadly strike at 2500. Coming back
 * near enough clears the glow and readies the warning again. The strike is final: it stops play
 * and hands over to the scene of lightning, which ends the battle.
 */
import { GLOW_FROM } from "../combat/field";
import { LAYER } from "../combat/layers";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import type { BattleScene } from "./battle-scene";
import { playBoundaryStrike } from "./boundary-strike";
import { ScreenFrame } from "./hud/screen-frame";

const log = GameLogger.create("BoundaryWarning");
const SPEAK_FROM = 2000;
const STRIKE_AT = 2500;
const GLOW = { look: { lines: 30, lineWidth: 2, alpha: 1 }, color: 0xff0000 };
/** Radians of the pulse for each millisecond. */
const PULSE = 0.003;

/** The field has no walls, but the banner lets nobody stray too far from where the battle began. */
export class BoundaryWarning {
  private readonly glow: ScreenFrame;
  private pulse = 0;
  private isWarning = false;
  private isStriking = false;

  constructor(private readonly scene: BattleScene) {
    this.glow = new ScreenFrame(scene, GLOW.look, GLOW.color).setDepth(LAYER.FIELD_EDGE).setVisible(false);
  }

  /** In play only, and lightning can't take a victory away. */
  update(elapsedMs: number, playerX: number, playerY: number): void {
    // Nothing resets isStriking, so the strike can't start twice.
    if (this.isStriking) return;
    const distance = Math.hypot(playerX, playerY);
    if (distance < GLOW_FROM || this.scene.isFightWon) this.clear();
    else if (distance >= STRIKE_AT) this.strike();
    else this.warn(elapsedMs, distance);
  }

  private warn(elapsedMs: number, distance: number): void {
    // 0 where the glow begins; each 100 pixels further add 0.035 to its alpha and 4 to its reach.
    const closeness = (distance - GLOW_FROM) / 1000;
    this.pulse += PULSE * elapsedMs;
    this.glow
      .setVisible(true)
      .setAlpha(0.15 + 0.35 * closeness + 0.08 * Math.sin(this.pulse))
      .reachIn(60 + 40 * closeness);
    // Read before it's overwritten: at 1990, 2010 and 2020 in turn only the second frame speaks.
    const hasSpoken = this.isWarning;
    this.isWarning = distance >= SPEAK_FROM;
    if (!this.isWarning || hasSpoken) return;
    const title = translate("battle.bannerWarning");
    this.scene.words.announce("tooFar", { title, isTrue: () => this.isWarning });
  }

  private clear(): void {
    this.glow.setVisible(false);
    this.pulse = 0;
    this.isWarning = false;
  }

  private strike(): void {
    // The glow has to go now, as update returns early from here on.
    this.clear();
    this.isStriking = true;
    log.info("觸發天雷邊界擊殺！");
    this.scene.deathManager.stopPlay();
    playBoundaryStrike(this.scene);
  }

  destroy(): void {
    this.glow.destroy();
  }
}
