import Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { CountedLine } from "../../ui/counted-line";
import { DIGITS, Figures } from "../../ui/figures";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import type { EventRun } from "./event-run";
import { EVENT_THEMES } from "./event-themes";

const WIDTH = 300;
const INNER = 276;
const LEFT = -INNER / 2;
/** Of the row in which the panel stands, and its upper edge there. */
const ROW_HEIGHT = 38;
const TOP = -ROW_HEIGHT / 2;
/** How high each line is, and how large its words are. */
const TITLE = { HEIGHT: 19, SIZE: 16 };
const TASK = { HEIGHT: 17, SIZE: 14 };
/** A second line that tells how it's done. */
const ASIDE = { HEIGHT: 14, SIZE: 11 };
const TIME = { HEIGHT: 16, SIZE: 13 };
const PADDING = 5;
/** Right of the time. */
const BAR = { LEFT: LEFT + 122, WIDTH: INNER - 122, HEIGHT: 6 };

/** The running event below the bars: what it is, what to do, how much time there is, and how far it is. */
export class EventPanel extends Phaser.GameObjects.Container {
  private readonly line: CountedLine;
  private readonly aside: CountedLine | undefined;
  private readonly time: Figures;
  private readonly bar: Pill;
  /** How much higher it is than its row. */
  readonly excess: number;

  constructor(scene: Phaser.Scene, run: EventRun) {
    super(scene, GameConfig.GAME_WIDTH / 2, hudRows().eventPanel);
    const { color } = EVENT_THEMES[run.event.theme];
    let bottom = TOP + PADDING;
    const middleOfNext = ({ HEIGHT }: { HEIGHT: number }) => {
      bottom += HEIGHT;
      return bottom - HEIGHT / 2;
    };

    const titleStyle = { size: TITLE.SIZE, bold: true, color: colorToHex(color) };
    const title = fitText(addLabel(scene, 0, middleOfNext(TITLE), run.title, titleStyle), INNER);
    this.line = new CountedLine(scene, 0, middleOfNext(TASK), TASK.SIZE, INNER);
    this.line.setNumberColor(UI_COLORS.THEME.GOLD);
    if (run.task().includes("\n"))
      this.aside = new CountedLine(scene, 0, middleOfNext(ASIDE), ASIDE.SIZE, INNER);
    const timeY = middleOfNext(TIME);
    const alphabet = run.time().text + DIGITS;
    this.time = new Figures(scene, LEFT, timeY, { alphabet, size: TIME.SIZE, bold: true, origin: 0 });
    const track = new Pill(scene, BAR.LEFT, timeY, BAR.HEIGHT, 0x444444).setLength(BAR.WIDTH);
    this.bar = new Pill(scene, BAR.LEFT, timeY, BAR.HEIGHT, color);

    const height = bottom + PADDING - TOP;
    this.excess = height - ROW_HEIGHT;
    const box = RoundedRectTextureCache(scene, WIDTH, height, 8, 0x000000, 0.75, color, 2, 0.8);
    this.add([box.setOrigin(0.5, 0).setY(TOP), title, this.line, this.time, track, this.bar]);
    if (this.aside) this.add(this.aside);
    scene.add.existing(this.setDepth(LAYER.HUD));
  }

  show(run: EventRun): void {
    const [line = "", aside = ""] = run.task().split("\n");
    this.line.setText(line);
    this.aside?.setText(aside);
    const { text, color } = run.time();
    if (text !== this.time.written) this.time.setText(text);
    this.time.setColor(color);
    this.bar.setLength(BAR.WIDTH * Math.min(1, Math.max(0, run.progress)));
  }
}
