import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { isOnScreen } from "../hero-arrow";
import { addLine, addShortLine } from "./add-line";
import { type Flash, flashAt } from "./motion-rules";
import type { NoticeLook } from "./notice-catalogue";
import {
  areOn,
  type Box,
  findRoom,
  findRoomBelowFight,
  findRoomByFight,
  HERO,
  HOMES,
  type Home,
  isReserved,
  keptFree,
  type Size,
} from "./places";
import { type Placed, ShownWords, type Surroundings } from "./shown-words";

export interface NoticeWords {
  readonly title: string;
  readonly text?: string | undefined;
  /** Of the title, where the kind leaves it open. */
  readonly color?: number | undefined;
  /** A row of signs below the words. */
  readonly marks?: readonly { readonly sign: string; readonly color: string }[] | undefined;
  /** What it is about, where the kind belongs to a thing on the field. */
  readonly at?: Placed | undefined;
  /** Tells of a state: it's gone as soon as this doesn't hold any more. */
  isTrue?(): boolean;
}

const GAP = 6;
const BOARD_PADDING = 10;
const SMALLEST_TITLE = 16;
/** Rather than in smaller letters, news are written below the fight. */
const SMALL_LETTERS = 12;
/** Nobody reads smaller letters in the middle of a fight. */
const SMALLEST_LETTERS = 10;
const CORNER = 8;
/** From a thing's middle to the words above it. */
const ABOVE_THING = 58;
const MARKS = { SIZE: 18, STEP: 32, HEIGHT: 28 };

/** Something that is told over the field, each kind in a place of its own. */
export class Notice extends ShownWords {
  private flashing: readonly { readonly line: Phaser.GameObjects.Text; readonly flash: Flash }[] = [];

  constructor(
    layer: Phaser.GameObjects.Container,
    private readonly look: NoticeLook,
    private readonly words: NoticeWords,
    private readonly surroundings: Surroundings,
  ) {
    const { title, text = "", isTrue } = words;
    super(layer, look, { text: title + text, ...(isTrue && { isTrue }) });
  }

  get home(): Home {
    return this.look.home ?? "news";
  }

  override update(elapsedMs: number): boolean {
    const isThere = super.update(elapsedMs);
    for (const { line, flash } of this.flashing) {
      const { alpha, scale } = flashAt(flash, this.ageMs);
      line.setAlpha(alpha).setScale(scale);
    }
    return isThere;
  }

  /** A boss has come, and what it's about to do needs the place. What follows a thing needs a new one all the time. */
  protected override isInTheWay(box: Box): boolean {
    if (isReserved(this.home)) return false;
    return this.look.follows || super.isInTheWay(box) || keptFree().some((place) => areOn(place, box));
  }

  protected fill(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words, area: room } = this;
    const { board, icon } = look;
    const most = (board?.width ?? room.right - room.left) - 2 * BOARD_PADDING;
    const iconRoom = icon ? 2 * (icon.size + GAP) : 0;
    const color = words.color === undefined ? look.title.color : colorToHex(words.color);
    // The fight goes on behind it.
    const swell = look.title.flash?.scales?.[1] ?? 1;
    const titleRoom = (most - iconRoom) / swell;
    const title = addShortLine(scene, words.title, { ...look.title, color }, titleRoom, SMALLEST_TITLE);
    const text = words.text && look.text ? addLine(scene, words.text, look.text, most) : undefined;
    const marks = words.marks ?? [];
    const inner = title.height + (text ? text.height : 0) + (marks.length > 0 ? MARKS.HEIGHT : 0);
    const height = Math.ceil(inner) + (board ? 2 * BOARD_PADDING : 0);
    const width = board?.width ?? Math.max(swell * title.width + iconRoom, text?.width ?? 0);
    this.flashing = [
      { line: title, flash: look.title.flash },
      { line: text, flash: look.text?.flash },
    ].flatMap(({ line, flash }) => (line && flash ? { line, flash } : []));

    const [ground, edge] = board?.colors ?? [0, UI_COLORS.THEME.GOLD];
    root.add(
      board
        ? RoundedRectTextureCache(scene, width, height, CORNER, ground, board.fill, edge, 2, board.edge)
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

  private get area(): Box {
    return HOMES[this.home].area();
  }
  protected get ceiling(): number {
    return this.area.top;
  }

  /** It has gone there with the thing that it follows. */
  private get isOffScreen(): boolean {
    const { look, words, surroundings } = this;
    if (!look.follows || !words.at) return false;
    const { x, y } = surroundings.onScreen(words.at);
    return !isOnScreen(x - GameConfig.GAME_WIDTH / 2, y - GameConfig.GAME_HEIGHT / 2);
  }

  private get smallestLetters(): number {
    const { title, text } = this.look;
    return this.words.text && text ? Math.min(title.size, text.size) : title.size;
  }

  /**
   * What is too large for its home is shown smaller. News rather stand below the fight, or wait, than too small to be
   * read.
   */
  protected placeOf(size: Size, rises: number): Box | undefined {
    const room = this.findPlace(size, rises);
    if (!room || this.home !== "news") return room;
    const fit = (room.right - room.left) / size.width;
    return fit * this.smallestLetters < SMALLEST_LETTERS ? undefined : room;
  }

  private findPlace({ width, height }: Size, rises: number): Box | undefined {
    const { area, home } = this;
    if (this.isOffScreen) return undefined;
    const { left, right, top, bottom } = area;
    const fit = Math.min(1, (right - left) / width, (bottom - top) / height);
    const isTiny = home === "news" && fit * this.smallestLetters < SMALL_LETTERS;
    // Nor is there room to rise.
    if (isTiny && rises > 0) return undefined;
    // It rises as far as its home has the room.
    const rise = Math.min(rises, bottom - top - fit * height);
    const size = { width: fit * width, height: fit * height + rise };
    const wish = this.wishFor(size);
    const taken = this.surroundings.boxesBeside(this);
    if (isTiny) {
      const below = findRoomBelowFight({ width, height }, wish, taken, true);
      if (!below || below.bottom - below.top > size.height) return below;
    }
    const room =
      home === "news"
        ? findRoomByFight(size, area, wish, taken, rises === 0)
        : findRoom(size, area, wish, taken);
    return room && { ...room, top: room.top + rise };
  }

  /** At its height, above the hero's head, or at what it is about. */
  private wishFor({ height }: Size): { x: number; y: number } {
    const { area, home, look, words, surroundings } = this;
    const middle = (area.left + area.right) / 2;
    if (look.height !== undefined) return { x: middle, y: look.height * GameConfig.GAME_HEIGHT };
    if (home === "gains") return { x: middle, y: area.bottom };
    if (home === "hero" || home === "blow") return { x: middle, y: HERO.top - height / 2 };
    if (home !== "thing" || !words.at) return { x: middle, y: (area.top + area.bottom) / 2 };
    const { x, y } = surroundings.onScreen(words.at);
    return { x, y: look.below === undefined ? y - ABOVE_THING - height / 2 : y + look.below };
  }
}
