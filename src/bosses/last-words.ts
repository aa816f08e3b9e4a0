import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { SPEECH } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { easeOut } from "../core/easing";
import { translate } from "../core/locale";
import { calmReadingMs } from "../core/reading-time";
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
/** Seen from the words: the hint below them, and where the last row of a full page ends. */
const HINT_Y = 58;
const BOTTOM = 42;
/** So many lines of one speaker leave the hero above them in sight. */
const LINES = 3;
const COME_MS = 300;
const LEAVE_MS = 600;
/** Above the hero, who looks up to it. */
const FIGURE = { Y: 262, RADIUS: 128, GLOW: 560 };
/** Seen from the words. Nobody reads them now. */
const BARS = { Y: 90 - SPEECH.FACE_Y, HEIGHT: 420 };
/** In so many milliseconds it pales, or comes forth, by about two thirds. */
const PALE_MS = 900;

interface LastLine {
  readonly speaker: string;
  readonly line: string;
  /** How much of the boss is still to be seen meanwhile, up to 1. */
  readonly presence: number;
}

/**
 * What is still to be said over a fallen boss, by itself and by the immortal who saw it fall. It stands over its words
 * once more, and pales with the last of them. On a speaker's page one line joins the other when that has been
 * read; a tap brings all of them, and the next one the next page. Nothing goes on under a finger.
 */
export class LastWords {
  private readonly words: Phaser.GameObjects.Container;
  private readonly name: Phaser.GameObjects.Text;
  private readonly line: Phaser.GameObjects.Text;
  private readonly hint: Phaser.GameObjects.Text;
  private readonly figure: BossFigure | undefined;
  private readonly apparition: Phaser.GameObjects.Container;
  private presence = 0;
  /** The line that came last, and the first one of its page. */
  private index = -1;
  private pageStart = 0;
  private unreadMs = 0;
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
    }).setOrigin(0.5, 0);
    this.hint = addLabel(scene, 0, HINT_Y, translate("boss.clickToContinue"), {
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
      this.figure.sharpen?.();
      this.apparition.add([
        addFieldShape(scene, "glow", 0, 0, FIGURE.GLOW, config.color, 0.45),
        this.figure.root,
      ]);
    }
    const { POINTER_DOWN, POINTER_UP } = Phaser.Input.Events;
    scene.input.on(POINTER_DOWN, this.onPress).on(POINTER_UP, this.onRelease);
    this.tell(0);
    this.place();
  }

  get isOver(): boolean {
    return this.leavingMs >= LEAVE_MS;
  }

  private readonly onPress = (): void => {
    this.hasPressed = true;
  };

  private readonly onRelease = (): void => {
    if (this.hasPressed) this.tell(this.index < this.pageEnd ? this.pageEnd : this.index + 1);
    this.hasPressed = false;
  };

  private get pageEnd(): number {
    const { pageStart } = this;
    const page = this.lines.slice(pageStart, pageStart + LINES);
    const next = page.findIndex(({ speaker }) => speaker !== page[0]?.speaker);
    return pageStart + (next < 0 ? page.length : next) - 1;
  }

  /** All up to this line, as far as it stands on one page with it. */
  private tell(index: number): void {
    const { line, lines, name } = this;
    const isTurned = index > this.pageEnd || this.index < 0;
    const told = lines.slice(this.index + 1, index + 1);
    this.index = index;
    this.unreadMs = calmReadingMs(told.map((words) => words.line).join(" "));
    if (!lines[index]) return;
    if (isTurned) this.pageStart = index;
    const write = (last: number) =>
      line.setText(lines.slice(this.pageStart, last + 1).map((words) => words.line));
    if (isTurned) {
      const { height } = write(this.pageEnd);
      line.setY(Math.min(-height / 2, BOTTOM - height));
      fitText(name.setText(lines[index].speaker), TEXT_WIDTH).setY(line.y - 18);
    }
    write(index);
  }

  update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    if (this.index >= this.lines.length) this.leavingMs += elapsedMs;
    else if (!this.hasPressed) this.unreadMs -= elapsedMs;
    if (this.index < this.lines.length && this.unreadMs <= 0) this.tell(this.index + 1);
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
