import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { SPEECH } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { easeOut } from "../core/easing";
import { translate } from "../core/locale";
import { readingMs } from "../core/reading-time";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { wrapAt } from "../ui/wrap-text";
import type { BossEnemy } from "./boss-enemy";
import { type BossFigure, createFigure } from "./boss-figure";

const { GAME_WIDTH: WIDTH } = GameConfig;
const DEPTH = 4700;
const TEXT_WIDTH = 336;
/** Whoever just listens isn't hurried: the words wait for a tap, and go on by themselves only if nobody is there. */
const PATIENCE_MS = 7000;
const COME_MS = 300;
const LEAVE_MS = 600;
/** Above the hero, who looks up to it. */
const FIGURE = { Y: 262, RADIUS: 128, GLOW: 560 };
/** Seen from the words. Nobody reads them now. */
const BARS = { Y: 90 - SPEECH.FACE_Y, HEIGHT: 420 };
/** In so many milliseconds it pales, or comes forth, by about two thirds. */
const PALE_MS = 900;

export interface LastLine {
  readonly speaker: string;
  readonly line: string;
  /** How much of the boss is still to be seen meanwhile, up to 1. */
  readonly presence: number;
}

/**
 * What is still to be said over a fallen boss, by itself and by the immortal who saw it fall. It stands over its words
 * once more, and pales with the last of them.
 */
export class LastWords {
  private readonly words: Phaser.GameObjects.Container;
  private readonly name: Phaser.GameObjects.Text;
  private readonly line: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private readonly figure: BossFigure | undefined;
  private readonly apparition: Phaser.GameObjects.Container;
  private presence = 0;
  private index = -1;
  private lineMs = 0;
  private ageMs = 0;
  private leavingMs = 0;
  /** Whoever still steers lifts a thumb that was never meant for the words. */
  private hasPressed = false;

  constructor(
    private readonly scene: BattleScene,
    private readonly lines: readonly LastLine[],
    boss: BossEnemy | null,
  ) {
    this.name = addLabel(scene, 0, 0, "", {
      size: "MD",
      bold: true,
      color: colorToHex(UI_COLORS.THEME.GOLD),
      ...outline(3),
    });
    this.line = addLabel(scene, 0, 0, "", {
      size: 20,
      color: "#FFFFFF",
      align: "center",
      lineSpacing: 5,
      wordWrap: wrapAt(TEXT_WIDTH),
      ...outline(4),
    });
    this.hint = addLabel(scene, 0, 58, translate("boss.clickToContinue"), {
      size: "XS",
      color: "#BBBBCC",
      ...outline(2),
    });
    const night = [BARS, { Y: 0, HEIGHT: 300 }].map(({ Y, HEIGHT }) =>
      addFieldShape(scene, "glow", 0, Y, 3 * WIDTH, 0x000000, 0.9, HEIGHT),
    );
    this.words = scene.add.container(0, 0, [...night, this.name, this.line, this.hint]).setDepth(DEPTH);
    this.apparition = scene.add
      .container(WIDTH / 2, FIGURE.Y)
      .setDepth(DEPTH)
      .setAlpha(0);
    if (boss) {
      const { config, quality } = boss;
      this.figure = createFigure(scene, { ...config, size: FIGURE.RADIUS }, quality);
      this.figure.calm?.();
      this.apparition.add([
        addFieldShape(scene, "glow", 0, 0, FIGURE.GLOW, config.color, 0.45),
        this.figure.root,
      ]);
    }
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
    if (this.hasPressed) this.next();
    this.hasPressed = false;
  };

  private next(): void {
    this.index += 1;
    this.lineMs = 0;
    const words = this.lines[this.index];
    if (!words) return;
    fitText(this.name.setText(words.speaker), TEXT_WIDTH);
    this.line.setText(words.line);
    this.name.setY(-this.line.height / 2 - 18);
  }

  update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    this.lineMs += elapsedMs;
    if (this.index >= this.lines.length) this.leavingMs += elapsedMs;
    else if (this.lineMs >= readingMs(this.lines[this.index]?.line ?? "") + PATIENCE_MS) this.next();
    this.hint.setAlpha(0.75 + 0.25 * Math.cos((this.ageMs / 500) * Math.PI));
    const wanted = this.lines[this.index]?.presence ?? 0;
    this.presence += (wanted - this.presence) * (1 - Math.exp(-elapsedMs / PALE_MS));
    this.figure?.update(elapsedMs, 0, 1);
    this.place();
  }

  private place(): void {
    const come = easeOut(Math.min(1, this.ageMs / COME_MS));
    const left = Math.min(1, this.leavingMs / LEAVE_MS);
    const y = SPEECH.FACE_Y + 20 * (1 - come);
    this.words.setAlpha(come * (1 - left)).setPosition(WIDTH / 2, y);
    this.apparition.setAlpha(this.presence * (1 - left));
  }

  destroy(): void {
    const { POINTER_DOWN, POINTER_UP } = Phaser.Input.Events;
    this.scene.input.off(POINTER_DOWN, this.onPress).off(POINTER_UP, this.onRelease);
    this.words.destroy();
    this.apparition.destroy();
  }
}
