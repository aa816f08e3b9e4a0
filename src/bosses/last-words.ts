/*
 * Shows a box near the bottom of the screen that goes through a list of spoken lines and then
 * fades away. Time and taps both lead to the same step forward, which resets the time of the line;
 * once the step goes past the last line, the updates count the fade instead. The box doesn't
 * remove itself: whoever made it must keep updating it, watch for its end and then destroy it.
 */
import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { easeOut } from "../core/easing";
import { translate } from "../core/locale";
import { readingMs } from "../core/reading-time";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { wrapAt } from "../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT } = GameConfig;
/**
 * Y is the middle of the box, so its lower edge lies 70 pixels above the bottom of the screen: 120
 * less half its height.
 */
const BOX = { WIDTH: 340, HEIGHT: 100, Y: GAME_HEIGHT - 120 };
const LINE_MS = 1500;
const COME_MS = 300;
const LEAVE_MS = 300;

interface LastLine {
  readonly speaker: string;
  readonly line: string;
}

/** What is still to be said over a fallen boss, by itself and by the immortal who saw it fall. Each line goes on by itself, or with a tap. */
export class LastWords {
  private readonly box: Phaser.GameObjects.Container;
  private readonly name: Phaser.GameObjects.Text;
  private readonly line: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  /**
   * Before the first line; the constructor's call of next() makes it 0.
   */
  private index = -1;
  private lineMs = 0;
  private ageMs = 0;
  private leavingMs = 0;
  /** Whoever still steers lifts a thumb that was never meant for the words. */
  private hasPressed = false;

  constructor(
    private readonly scene: BattleScene,
    private readonly lines: readonly LastLine[],
  ) {
    this.name = addLabel(scene, 0, -38, "", {
      size: "BASE",
      bold: true,
      color: colorToHex(UI_COLORS.THEME.GOLD),
      ...outline(0),
    });
    this.line = addLabel(scene, 0, 0, "", {
      size: "SM",
      color: "#FFFFFF",
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(BOX.WIDTH - 30),
    });
    this.hint = addLabel(scene, 0, 38, translate("boss.clickToContinue"), { size: "XXXS", color: "#888888" });
    const back = RoundedRectTextureCache(scene, BOX.WIDTH, BOX.HEIGHT, 12, 0x1a1a2e, 0.95, 0xeeddee, 2, 0.8);
    this.box = scene.add
      .container(0, 0, [back.setOrigin(0.5), this.name, this.line, this.hint])
      .setDepth(LAYER.LAST_WORDS);
    const { POINTER_DOWN, POINTER_UP } = Phaser.Input.Events;
    scene.input.on(POINTER_DOWN, this.onPress).on(POINTER_UP, this.onRelease);
    this.next();
    this.place();
  }

  get isOver(): boolean {
    return this.leavingMs >= LEAVE_MS;
  }

  private readonly onPress = (): void => {
    this.hasPressed = true;
  };

  private readonly onRelease = (): void => {
    // A finger may also come off while nobody looks.
    if (this.hasPressed && !this.scene.clock.isHeld) this.next();
    // Each release uses up its press, also when the clock was held, so that it can't turn a line
    // later.
    this.hasPressed = false;
  };

  private next(): void {
    this.index += 1;
    this.lineMs = 0;
    const words = this.lines[this.index];
    // Past the end the last words stay in the box while it fades.
    if (!words) return;
    fitText(this.name.setText(words.speaker), BOX.WIDTH - 30);
    this.line.setText(words.line);
  }

  update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    this.lineMs += elapsedMs;
    // With no lines at all the index is at the end from the start, and the box leaves with the
    // first update.
    if (this.index >= this.lines.length) this.leavingMs += elapsedMs;
    else if (this.lineMs >= Math.max(LINE_MS, readingMs(this.lines[this.index]?.line ?? ""))) this.next();
    // Swings between 0.5 and 1, once a second.
    this.hint.setAlpha(0.75 + 0.25 * Math.cos((this.ageMs / 500) * Math.PI));
    this.place();
  }

  private place(): void {
    // Comes up from 40 pixels below and sinks by 30 as it leaves. Halfway out, at 150 ms, it's 15
    // pixels lower and half transparent.
    const come = easeOut(Math.min(1, this.ageMs / COME_MS));
    const left = Math.min(1, this.leavingMs / LEAVE_MS);
    const y = BOX.Y + 40 * (1 - come) + 30 * left;
    this.box.setAlpha(come * (1 - left)).setPosition(WIDTH / 2, y);
  }

  /**
   * The scene's input outlives the box, and handlers left on it would go on calling next() on
   * destroyed texts. They're arrow fields so that off() is given the very functions that on() was.
   */
  destroy(): void {
    const { POINTER_DOWN, POINTER_UP } = Phaser.Input.Events;
    this.scene.input.off(POINTER_DOWN, this.onPress).off(POINTER_UP, this.onRelease);
    this.box.destroy();
  }
}
