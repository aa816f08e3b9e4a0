import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { addLine } from "./add-line";
import { type NoticeLook, RANK } from "./notice-catalogue";
import { announcementPlace, type Box } from "./places";
import { ShownWords, type Size } from "./shown-words";

export interface NoticeWords {
  readonly title: string;
  readonly text?: string | undefined;
  /** Of the title, where the kind leaves it open. */
  readonly color?: number | undefined;
  /** Of each line of the title, where several speak. */
  readonly voices?: readonly number[] | undefined;
  /** A row of signs below the words. */
  readonly marks?: readonly { readonly sign: string; readonly color: string }[] | undefined;
}

const GAP = 6;
const BOARD_PADDING = 10;
const CORNER = 8;
const MARKS = { SIZE: 18, STEP: 32, HEIGHT: 28 };

/** Gives each line of a text its own colour. */
function colorLines(text: Phaser.GameObjects.Text, colors: readonly number[]): void {
  const stripes = text.context.createLinearGradient(0, 0, 0, text.height);
  for (const [i, color] of colors.entries())
    for (const edge of [i, i + 1]) stripes.addColorStop(edge / colors.length, colorToHex(color));
  text.setFill(stripes);
}

/** An announcement above the fight. */
export class Notice extends ShownWords {
  constructor(
    layer: Phaser.GameObjects.Container,
    private readonly look: NoticeLook,
    private readonly words: NoticeWords,
  ) {
    super(layer, look);
  }

  /** Danger is near: nobody's thoughts matter now. */
  get isWarning(): boolean {
    return this.rank >= RANK.ALARM && !this.look.isHeardWithThoughts;
  }

  protected fill(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words } = this;
    const { board, icon } = look;
    const room = announcementPlace();
    const most = (board?.width ?? room.right - room.left) - 2 * BOARD_PADDING;
    const iconRoom = icon ? 2 * (icon.size + GAP) : 0;
    const color = words.color === undefined ? look.title.color : colorToHex(words.color);
    const title = addLine(scene, words.title, { ...look.title, color }, most - iconRoom);
    if (words.voices) colorLines(title, words.voices);
    const text = words.text && look.text ? addLine(scene, words.text, look.text, most) : undefined;
    const marks = words.marks ?? [];
    const inner = title.height + (text ? text.height : 0) + (marks.length > 0 ? MARKS.HEIGHT : 0);
    const height = Math.ceil(inner) + (board ? 2 * BOARD_PADDING : 0);
    const width = board?.width ?? Math.max(title.width + iconRoom, text?.width ?? 0);

    const { GOLD } = UI_COLORS.THEME;
    root.add(
      board
        ? RoundedRectTextureCache(scene, width, height, CORNER, 0, board.fill, GOLD, 2, board.edge)
        : // Parts the words from the crowd behind them.
          addFieldShape(scene, "glow", 0, 0, 1.5 * width + 40, 0x000000, 0.65, 1.7 * height + 30),
    );
    (root.first as Phaser.GameObjects.Image).setOrigin(0.5);
    root.add(title.setY((title.height - inner) / 2));
    if (text) root.add(text.setY(title.y + (title.height + text.height) / 2));
    marks.forEach(({ sign, color }, i) => {
      const x = MARKS.STEP * (i - (marks.length - 1) / 2);
      root.add(addLabel(scene, x, (inner - MARKS.HEIGHT) / 2, sign, { size: MARKS.SIZE, bold: true, color }));
    });
    for (const side of icon ? [-1, 1] : []) {
      const x = side * (title.width / 2 + GAP + icon!.size / 2);
      root.add(iconManager.createIcon(scene, icon!.key, x, title.y, icon!.size, icon!.color));
    }
    return { width, height };
  }

  /** In the middle of its place. What is too large for it is shown smaller. */
  protected placeOf({ width, height }: Size): Box {
    const { left, right, top, bottom } = announcementPlace();
    const fit = Math.min(1, (right - left) / width, (bottom - top) / height);
    const [x, y] = [(left + right) / 2, (top + bottom) / 2];
    const [halfWidth, halfHeight] = [(fit * width) / 2, (fit * height) / 2];
    return { left: x - halfWidth, right: x + halfWidth, top: y - halfHeight, bottom: y + halfHeight };
  }
}
