/*
 * Shows the state of a simulated fight: health bar, phase, clock and the last skill used. The
 * constructor places everything once, with empty texts, and `update` must then run for each frame
 * to fill them from the boss it is given. Nothing of the boss is kept here. The one thing
 * remembered is how long the skill's name still stands, which `setLastSkillName` sets and `update`
 * counts down.
 */
import type Phaser from "phaser";
import type { BossPhase } from "../../bosses/boss-types";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { onClick } from "../../ui/press";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const BAR = { X: 0.15 * WIDTH, Y: 59, LENGTH: 0.7 * WIDTH };
const PHASE_COLORS: Readonly<Record<BossPhase, string>> = { 1: "#88FF88", 2: "#FFDD44", 3: "#FF4444" };
const SKILL_NAME_MS = 3000;

/**
 * Rounds down before it pads: 7.9 becomes "07". From 100 on, all digits are shown.
 */
const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, "0");

/**
 * The part of a boss that is read here, so that any object with these three fields will do.
 */
interface SeenBoss {
  readonly hp: number;
  readonly maxHp: number;
  readonly phase: BossPhase;
}

/** How the simulated fight stands. */
export class SimulatorHud {
  private readonly bar: Pill;
  private readonly hp: Phaser.GameObjects.Text;
  private readonly phase: Phaser.GameObjects.Text;
  private readonly timer: Phaser.GameObjects.Text;
  private readonly lastSkill: Phaser.GameObjects.Text;
  /**
   * Time left for the skill's name, in milliseconds. At zero or below there is nothing to clear.
   */
  private skillNameMs = 0;

  constructor(scene: Phaser.Scene, bossName: string, onBack: () => void) {
    const label = (
      x: number,
      y: number,
      text: string,
      size: number,
      color: string,
      style: { bold?: boolean; fontStyle?: string } = {},
    ) => addLabel(scene, x, y, text, { size, color, ...style }).setDepth(LAYER.HUD + 2);
    const middle = WIDTH / 2;
    // Between the way back and the clock.
    fitText(label(middle, 20, bossName, 22, "#FFD700", { bold: true }), WIDTH - 206);
    // The dark trough begins 2 before the bar and is 4 longer, so a rim stays visible at both ends
    // even when the bar is full.
    new Pill(scene, BAR.X - 2, BAR.Y, 22, 0x000000)
      .setLength(BAR.LENGTH + 4)
      .setAlpha(0.6)
      .setDepth(LAYER.HUD);
    this.bar = new Pill(scene, BAR.X, BAR.Y, 18, 0xff4444).setAlpha(0.9).setDepth(LAYER.HUD + 1);
    this.hp = label(middle, BAR.Y, "", 12, "#FFFFFF", { bold: true });
    this.phase = label(middle, 80, "", 14, PHASE_COLORS[1], { bold: true });
    this.timer = label(WIDTH - 20, 20, "", 18, "#FFFFFF", { bold: true }).setOrigin(1, 0.5);
    this.lastSkill = label(middle, 106, "", 14, "#FFAA44", { fontStyle: "italic" });
    label(middle, HEIGHT - 20, "WASD 移動  |  ESC 返回選單", 12, "#888888");
    const back = label(20, 20, "← 返回", 14, "#FFFFFF")
      .setOrigin(0)
      .setPadding(10, 6)
      .setBackgroundColor("#333344")
      .setInteractive({ useHandCursor: true });
    onClick(back, onBack);
  }

  setLastSkillName(name: string): void {
    this.lastSkill.setText(`▶ ${name}`);
    // A new skill starts the three seconds over, even while the name before it still stands.
    this.skillNameMs = SKILL_NAME_MS;
  }

  update(elapsedMs: number, { hp, maxHp, phase }: SeenBoss, fightMs: number): void {
    // Health below zero would give the bar a negative length.
    const share = Math.max(0, hp / maxHp);
    // Both limits belong to the lower colour: of 18000, exactly 10800 is already orange and
    // exactly 5400 already the deep red.
    this.bar
      .setLength(BAR.LENGTH * share)
      .setColor(share > 0.6 ? 0xff4444 : share > 0.3 ? 0xffaa44 : 0xff0000);
    this.hp.setText(`${Math.floor(hp)} / ${maxHp}`);
    this.phase.setText(`Phase ${phase}`).setColor(PHASE_COLORS[phase]);
    // The minutes aren't wrapped into hours, the seconds are wrapped at 60: 83500 ms give 01:23.
    this.timer.setText(`${twoDigits(fightMs / 60_000)}:${twoDigits((fightMs / 1000) % 60)}`);
    if (this.skillNameMs <= 0) return;
    // Counted by the time passed in the frame, so the name stays equally long at any frame rate.
    this.skillNameMs -= elapsedMs;
    if (this.skillNameMs <= 0) this.lastSkill.setText("");
  }
}
