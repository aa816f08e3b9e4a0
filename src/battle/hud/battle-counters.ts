/*
 * Turns the battle state into two pieces of text, the kill count at the left and the clock in the
 * middle. Each update works out seconds, colour and count, and passes them through onChange
 * wrappers so that the texts are touched when a value differs. Both objects are offered in a list
 * for the HUD to place in its own layer, and they go when that layer is destroyed.
 */
import type Phaser from "phaser";
import { hudRows } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import type { BattleState } from "../../core/state/battle-state";
import { DIGITS, Figures } from "../../ui/figures";
import { onChange } from "../../ui/on-change";
import type { BattleScene } from "../battle-scene";
import { CLOCK_COLOR, clockSeconds, countdownColor, formatClock } from "./clock-rules";

/** A new hundred of kills is worth a nod. */
const MILESTONE = 100;

/** The battle's clock, and how many have fallen. */
export class BattleCounters {
  readonly parts: Phaser.GameObjects.GameObject[];
  private readonly kills: Figures;
  private readonly clock: Figures;
  private readonly showKills;
  private readonly showSeconds;
  private readonly showColor;
  /**
   * Full hundreds at the last written count, against which writeKills tells a new one.
   */
  private hundreds = 0;

  constructor(private readonly scene: BattleScene) {
    const y = hudRows().counters;
    // The alphabet is the translated phrase with the digits in place of the count, so it covers
    // the words around the number too.
    this.kills = new Figures(scene, 15, y, {
      alphabet: translate("battle.killCount", { count: DIGITS }),
      size: 13,
      bold: true,
      color: UI_COLORS.THEME.GOLD,
      origin: 0,
    });
    this.clock = new Figures(scene, GameConfig.GAME_WIDTH / 2, y, { alphabet: `${DIGITS}:`, size: 14 });
    this.parts = [this.kills, this.clock];
    this.showKills = onChange((count: number) => this.writeKills(count));
    this.showSeconds = onChange((seconds: number) => this.clock.setText(formatClock(seconds)));
    this.showColor = onChange((color: number) => this.clock.setColor(color));
  }

  update({ elapsedTime, killCount, realm }: BattleState): void {
    // Only a boss fight can have a limit; without one the clock keeps its plain colour.
    const limit = this.scene.bossManager.isBossFight ? GameConfig.REALMS[realm].timeLimit : undefined;
    const seconds = clockSeconds(elapsedTime, limit);
    this.showSeconds(seconds);
    this.showColor(limit === undefined ? CLOCK_COLOR : countdownColor(seconds, elapsedTime));
    this.showKills(killCount);
  }

  private writeKills(count: number): void {
    this.kills.setText(translate("battle.killCount", { count }));
    const hundreds = Math.floor(count / MILESTONE);
    // 199 kills make 1 and 200 make 2, so the text jumps to 1.4 and settles back. A leap from 99
    // to 205 still gives a single nod.
    if (hundreds > this.hundreds) {
      const targets = this.kills.setScale(1.4);
      this.scene.tweens.add({ targets, scale: 1, duration: 400, ease: "Back.easeOut" });
    }
    // Stored even when the count has dropped, so that the hundreds can be celebrated again from
    // there.
    this.hundreds = hundreds;
  }
}
