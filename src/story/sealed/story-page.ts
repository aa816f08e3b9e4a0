import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { randomInt } from "../../core/random";
import { buildTextStyle } from "../../core/screen/theme";
import { wrapAt } from "../../ui/wrap-text";
import { uncover } from "../uncover";
import type { LineCues } from "./script";

const LEFT = 24;
const WIDTH = GameConfig.GAME_WIDTH - 2 * LEFT;
/** What the speaker's sign takes from the line beside it. */
const SIGN_ROOM = 32;
const ROW_GAP = 14;
const LINE_GAP = 26;
const MOST_LINES = 10;
/** As tall as a line gets, but for a few. */
const TWO_ROWS = 64;
const TURN_MS = 300;
/** A calm reader's pace, in any writing. */
const READ_MS_A_PIXEL = 6;

interface LineLook {
  readonly color: string;
  readonly fontSize: number;
  /** Who speaks, before her first line. */
  readonly sign?: { readonly text: string; readonly color: string };
}

interface Row {
  readonly label: Phaser.GameObjects.Text;
  /** Its first character's place in the line. */
  readonly start: number;
}

/** One line of the story. It is painted whole, and uncovered letter by letter. */
class PageLine {
  readonly container: Phaser.GameObjects.Container;
  readonly height: number;
  /** Milliseconds that a calm reader needs for it, and how many of them are still to come. */
  private readonly readMs: number;
  unread: number;
  /** What moves, grows and fades by itself, wherever the page carries the line. */
  private readonly ink: Phaser.GameObjects.Container;
  private readonly rows: readonly Row[];

  constructor(
    readonly scene: Phaser.Scene,
    /** Where the page wants it; it may still be on its way there. */
    public y: number,
    readonly text: string,
    { color, fontSize, sign }: LineLook,
  ) {
    const indent = sign ? SIGN_ROOM : 0;
    const style = buildTextStyle({ fontSize: `${fontSize}px`, color, wordWrap: wrapAt(WIDTH - indent) });
    this.ink = scene.add.container(0, 0);
    this.container = scene.add.container(LEFT, y, this.ink);
    // Wrapped like centred text, which breaks between clauses into rows of similar length.
    const ruler = scene.add.text(0, 0, "", { ...style, align: "center" });
    const step = ruler.height + ROW_GAP;
    let end = 0;
    this.rows = ruler.getWrappedText(text).map((row, k) => {
      const start = text.indexOf(row, end);
      end = start + row.length;
      const label = scene.add.text(indent, k * step, row, { ...style, wordWrap: {} }).setVisible(false);
      this.ink.add(label);
      return { label, start };
    });
    this.height = this.rows.length * step - ROW_GAP;
    this.readMs = READ_MS_A_PIXEL * this.rows.reduce((width, { label }) => width + label.width, 0);
    this.unread = this.readMs;
    ruler.destroy();
    if (sign) this.ink.add(scene.add.text(0, -6, sign.text, buildTextStyle({ ...sign, fontSize: "24px" })));
  }

  get bottom(): number {
    return this.y + this.height;
  }

  /** How far it reaches to the right. */
  get right(): number {
    return LEFT + Math.max(...this.rows.map(({ label }) => label.x + label.width));
  }

  write(count: number): void {
    for (const { label, start } of this.rows) uncover(label, label.text.slice(0, Math.max(0, count - start)));
  }

  begin(effect: LineCues["effect"]): void {
    const { scene, ink } = this;
    if (effect === "grow") {
      scene.tweens.add({ targets: ink.setScale(0.5), scale: 1, duration: 300, ease: "Back.easeOut" });
    } else if (effect === "fadein") {
      scene.tweens.add({ targets: ink.setAlpha(0), alpha: 1, duration: 800, ease: "Sine.easeOut" });
    } else if (effect === "shake") {
      const tremble = () => ink.setPosition(randomInt(-2, 2), randomInt(-2, 2));
      scene.tweens.addCounter({
        duration: 50,
        repeat: 9,
        onRepeat: tremble,
        onComplete: () => ink.active && ink.setPosition(0, 0),
      });
      tremble();
    }
  }

  /** A line that fades stays long enough to be read, at whatever pace it was written. */
  end(effect: LineCues["effect"]): void {
    if (effect !== "fade") return;
    const delay = 500 + this.readMs;
    this.scene.tweens.add({ targets: this.ink, alpha: 0, delay, duration: 1500, ease: "Sine.easeIn" });
  }

  moveTo(y: number): void {
    this.y = y;
    const { container, scene } = this;
    scene.tweens.killTweensOf(container);
    scene.tweens.add({ targets: container, y, duration: TURN_MS, ease: "Sine.easeOut" });
  }

  /** Rises with the lines that stay, so that none runs into it. */
  leave(rise: number): void {
    const { container, ink, scene } = this;
    this.moveTo(this.y - rise);
    scene.tweens.killTweensOf(ink);
    scene.tweens.add({
      targets: ink,
      alpha: 0,
      duration: TURN_MS / 2,
      onComplete: () => container.destroy(),
    });
  }
}

/** The lines that can be read, one below the other. The oldest leave before a new one would end below the page. */
export class StoryPage {
  lines: readonly PageLine[] = [];

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly layer: Phaser.GameObjects.Container,
    readonly top: number,
    readonly bottom: number,
  ) {}

  get last(): PageLine | undefined {
    return this.lines.at(-1);
  }

  /** Lends the reader time. */
  read(ms: number): void {
    let left = ms;
    for (const line of this.lines) {
      const spent = Math.min(left, line.unread);
      line.unread -= spent;
      left -= spent;
    }
  }

  /** Whether one more line would push out some that are still being read. */
  get isHeld(): boolean {
    const { lines, last, top, bottom } = this;
    const end = (last?.bottom ?? 0) + LINE_GAP + TWO_ROWS;
    return lines.some(
      ({ unread, y }, k) => unread > 0 && (lines.length - k >= MOST_LINES || end - (y - top) > bottom),
    );
  }

  add(text: string, look: LineLook): PageLine {
    const { last } = this;
    const line = new PageLine(this.scene, last ? last.bottom + LINE_GAP : this.top, text, look);
    this.layer.add(line.container);
    this.lines = [...this.lines, line];
    this.makeRoom();
    return line;
  }

  /** Lets old lines go until the last one ends above. It itself always stays. */
  makeRoom(bottom = this.bottom): void {
    const { last } = this;
    if (!last) return;
    const leaving: PageLine[] = [];
    let rise = 0;
    while (this.lines.length > 1 && (this.lines.length > MOST_LINES || last.bottom - rise > bottom)) {
      const [oldest, next] = this.lines;
      rise = next!.y - this.top;
      leaving.push(oldest!);
      this.lines = this.lines.slice(1);
    }
    if (rise === 0) return;
    for (const line of leaving) line.leave(rise);
    for (const line of this.lines) line.moveTo(line.y - rise);
  }
}
