import type Phaser from "phaser";
import { hudRows } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import type { BattleState } from "../../core/state/battle-state";
import { DIGITS, Figures } from "../../ui/figures";
import { iconManager } from "../../ui/icons/icon-manager";
import { onChange } from "../../ui/on-change";
import type { BattleScene } from "../battle-scene";
import { CLOCK_COLOR, clockSeconds, countdownColor, formatClock, LAST_SECONDS } from "./clock-rules";
import { LastSeconds } from "./last-seconds";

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
  /** Beside a clock that runs backwards. */
  private readonly showSign;
  private readonly lastSeconds: LastSeconds;
  private hundreds = 0;

  constructor(private readonly scene: BattleScene) {
    const y = hudRows().counters;
    this.kills = new Figures(scene, 15, y, {
      alphabet: translate("battle.killCount", { count: DIGITS }),
      size: 13,
      bold: true,
      color: UI_COLORS.THEME.GOLD,
      origin: 0,
    });
    this.clock = new Figures(scene, GameConfig.GAME_WIDTH / 2, y, { alphabet: `${DIGITS}:`, size: 14 });
    const sign = iconManager.createIcon(scene, "clock", GameConfig.GAME_WIDTH / 2 - 36, y, 14, 0xffaa44);
    this.showSign = onChange((isCounting: boolean) => sign.setVisible(isCounting));
    this.lastSeconds = new LastSeconds(scene);
    this.parts = [this.kills, this.clock, sign, this.lastSeconds.root];
    this.showKills = onChange((count: number) => this.writeKills(count));
    this.showSeconds = onChange((seconds: number) => this.writeSeconds(seconds));
    this.showColor = onChange((color: number) => this.clock.setColor(color));
  }

  update({ elapsedTime, killCount, realm }: BattleState): void {
    const { bossManager, isFightWon } = this.scene;
    const limit = bossManager.isBossFight ? GameConfig.REALMS[realm].timeLimit : undefined;
    const seconds = clockSeconds(elapsedTime, limit);
    this.lastSeconds.update(limit === undefined || isFightWon ? undefined : seconds);
    this.showSign(limit !== undefined);
    this.showSeconds(seconds);
    this.showColor(limit === undefined ? CLOCK_COLOR : countdownColor(seconds, elapsedTime));
    this.showKills(killCount);
  }

  /** The last seconds before a boss gets away are larger and beat like a heart. */
  private writeSeconds(seconds: number): void {
    this.clock.setText(formatClock(seconds));
    if (this.scene.bossManager.isBossFight && seconds <= LAST_SECONDS) this.nod(this.clock, 1.2);
  }

  private nod(figures: Figures, scale = 1): void {
    this.scene.tweens.add({
      targets: figures.setScale(1.4 * scale),
      scale,
      duration: 400,
      ease: "Back.easeOut",
    });
  }

  private writeKills(count: number): void {
    this.kills.setText(translate("battle.killCount", { count }));
    const hundreds = Math.floor(count / MILESTONE);
    if (hundreds > this.hundreds) this.nod(this.kills);
    this.hundreds = hundreds;
  }

  destroy(): void {
    this.lastSeconds.destroy();
  }
}
