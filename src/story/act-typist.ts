/*
 * Types the lines of one act on the screen, letter by letter. The constructor breaks the lines
 * into rows, finds the font size that layOutAct gives for the room, adds hidden labels and starts
 * the first row. From then on typeOn(), startRow() and nextRow() call each other through a single
 * Waiting, whose time moves on only when the owner calls update(). An act ends once, by its last
 * row or by complete(), and onDone tells the owner.
 */
import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { buildTextStyle } from "../core/screen/theme";
import { breakLines, measureWith } from "../ui/wrap-text";
import type { StoryAct } from "./story-act";
import {
  BLANK_LINE_MS,
  INTRODUCTION_PACE,
  LINE_GAP_MS,
  layOutAct,
  pauseAfter,
  rowHeight,
} from "./typing-rules";
import { uncover } from "./uncover";
import { Waiting } from "./waiting";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DEPTH = 100;
const ROW_WIDTH = 0.88 * WIDTH;
/** Where the hint to go on stands. */
export const HINT_Y = 0.82 * HEIGHT;

const styleOf = (fontSize: number) =>
  buildTextStyle({ fontSize: `${fontSize}px`, color: "#ffffff", stroke: "#000000", strokeThickness: 1 });

interface TypistEvents {
  /** A line of the act begins. */
  onLine: (line: number) => void;
  onDone: () => void;
}

interface TypedRow {
  readonly text: string;
  readonly line: number;
  readonly label: Phaser.GameObjects.Text | undefined;
}

/** Writes one act, row by row. */
export class ActTypist {
  private readonly rows: readonly TypedRow[];
  private row = 0;
  /**
   * How many characters of the current row are uncovered.
   */
  private typed = 0;
  private readonly waiting = new Waiting();
  private isTyping = false;
  private isDone = false;

  constructor(
    private readonly scene: Phaser.Scene,
    act: StoryAct,
    private readonly events: TypistEvents,
  ) {
    const { SAFE_AREA } = GameConfig;
    const top = SAFE_AREA.TOP + 60;
    // The rows have to end 30 px above the hint.
    const room = HINT_Y - 30 - top;
    const ruler = scene.add.text(0, 0, "", styleOf(20)).setVisible(false);
    const widthOf = measureWith(ruler.context);
    const { rows, fontSize } = layOutAct(act.lines, room, (line, size) => {
      // Widths are measured once at 20 px and scaled: a part 100 px wide there counts as 120 px at
      // size 24.
      const measure = (part: string) => (widthOf(part) * size) / 20;
      return breakLines(line, ROW_WIDTH, measure, true);
    });
    ruler.destroy();
    const height = rowHeight(fontSize);
    // Centres the rows in the room: 5 rows of 40 px in 400 px start 100 px below the top. Rows
    // taller than the room start at the top instead of above it.
    const first = top + Math.max(0, (room - rows.length * height) / 2);
    this.rows = rows.map(({ text, line }, index) => ({
      text,
      line,
      label: text ? this.addRow(text, first + index * height, fontSize) : undefined,
    }));
    // onLine for the first line is called before the constructor returns, and for an act without
    // rows onDone is too. The callbacks can't count on having the typist yet.
    this.startRow();
  }

  private addRow(text: string, y: number, fontSize: number): Phaser.GameObjects.Text {
    return this.scene.add
      .text(WIDTH / 2, y, text, styleOf(fontSize))
      .setOrigin(0.5, 0)
      .setDepth(DEPTH)
      .setVisible(false);
  }

  /** Letters appear right now; between two lines they don't. */
  get isWriting(): boolean {
    return this.isTyping;
  }

  get isComplete(): boolean {
    return this.isDone;
  }

  update(ms: number): void {
    this.waiting.update(ms);
  }

  private startRow(): void {
    const row = this.rows[this.row];
    if (!row) {
      this.finish();
      return;
    }
    // Before the first row there is none to compare with, so it always counts as a new line. A
    // line broken into three rows is reported once.
    const isNewLine = row.line !== this.rows[this.row - 1]?.line;
    if (isNewLine) this.events.onLine(row.line);
    this.typed = 0;
    // A blank row has no label; it is only a pause, and isWriting stays false during it.
    if (!row.label) this.waiting.wait(BLANK_LINE_MS, () => this.nextRow());
    else this.typeOn();
  }

  private typeOn(): void {
    const row = this.rows[this.row];
    if (!row?.label) return;
    this.isTyping = true;
    this.typed += 1;
    uncover(row.label, row.text.slice(0, this.typed));
    // The pause depends on the character just uncovered, which is at typed - 1.
    const pause = pauseAfter(row.text, this.typed - 1, INTRODUCTION_PACE);
    if (this.typed < row.text.length) {
      this.waiting.wait(pause, () => this.typeOn());
      return;
    }
    const isLineDone = this.rows[this.row + 1]?.line !== row.line;
    // Between rows of the same line isTyping stays true, so a broken line counts as one stretch of
    // writing.
    this.waiting.wait(pause, () => {
      if (!isLineDone) {
        this.nextRow();
        return;
      }
      this.isTyping = false;
      // After the last row there is no gap to wait for: the act is done right after the last
      // letter's pause.
      if (this.row === this.rows.length - 1) this.finish();
      else this.waiting.wait(LINE_GAP_MS, () => this.nextRow());
    });
  }

  private nextRow(): void {
    this.row += 1;
    this.startRow();
  }

  private finish(): void {
    // complete() may be called when the act is already done; onDone must not be called twice.
    if (this.isDone) return;
    this.isDone = true;
    this.isTyping = false;
    this.events.onDone();
  }

  /** Shows the whole act at once. */
  complete(): void {
    this.waiting.cancel();
    // setCrop() without arguments takes the crop away, so half-typed rows show in full.
    for (const { label } of this.rows) label?.setVisible(true).setCrop();
    this.finish();
  }

  fadeOut(ms: number): void {
    this.waiting.cancel();
    // Blank rows have no label to fade. The labels are only made transparent here, not destroyed.
    const labels = this.rows.flatMap(({ label }) => (label ? [label] : []));
    this.scene.tweens.add({ targets: labels, alpha: 0, duration: ms });
  }

  destroy(): void {
    this.waiting.cancel();
    for (const { label } of this.rows) label?.destroy();
  }
}
