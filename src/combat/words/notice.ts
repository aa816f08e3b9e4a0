import type Phaser from "phaser";
import { colorToHex } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { iconManager } from "../../ui/icons/icon-manager";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { shineThrough } from "../shine-through";
import { addLine, addShortLine, type LineLook } from "./add-line";
import { NOTE_SIZE, type NoticeLook, RANK, TEXT_SIZE } from "./notice-catalogue";
import { type Box, findRoom, HERO, HOMES, type Home, heroSpot, linePlace, type Size } from "./places";
import { ShownWords } from "./shown-words";

export interface NoticeWords {
  readonly title: string;
  readonly text?: string | undefined;
  /** Of the title, where the kind leaves it open. */
  readonly color?: number | undefined;
  /** Of each line of the title, where several speak. */
  readonly voices?: readonly number[] | undefined;
  /** Of what it came from, before the title. */
  readonly picture?: Phaser.Textures.Frame;
  /** What it is about, where the kind belongs to a place on the field. */
  readonly at?: Placed | undefined;
  /** Tells of a state: it's gone as soon as this doesn't hold any more. */
  isTrue?(): boolean;
}

export interface Placed {
  readonly worldX: number;
  readonly worldY: number;
}

/** What the fight itself brings, without anything that is announced. */
export interface Fight {
  /** More than usual is on its way. */
  isDangerous(): boolean;
  /** A boss is there: the field belongs to the fight, and all that is told stands in lines above it. */
  isBossFight(): boolean;
  /** Whether it stands in this part of the screen, by itself the whole width: then it shines through. */
  isBossBehind(top: number, bottom: number, left?: number, right?: number): boolean;
  /** The player still reads who has come. */
  isIntroducing(): boolean;
}

/** What a notice finds on the screen. */
export interface Surroundings extends Fight {
  /** Everything that is to be read in other places. */
  boxesBeside(home: Home): readonly Box[];
  isSpeaking(): boolean;
  /** What a boss does stands in the line that all news of such a fight share. */
  isTellingBlow(): boolean;
  /** The last lesson has sunk in. */
  mayTeach(): boolean;
  onScreen(thing: Placed): { readonly x: number; readonly y: number };
}

const GAP = 6;
const EDGE = 10;
const SMALLEST_TITLE = 16;
const CORNER = 8;
/** From a thing's middle to the words above it. */
const ABOVE_THING = 58;
const PICTURE = 22;
/** A boss's blows have a red ground. */
const ROW = {
  EDGE: 8,
  SHORTEST: 160,
  SMALLEST: 13,
  PAD: 4,
  DARK: 0.88,
  NEWS: [0x12101c, 0x8a7a55],
  BLOW: [0x3a080c, 0xff5544],
} as const;
/**
 * So late what has happened may still be told. After that it would be taken for something new, or for the fight of this
 * moment. What only the words tell, the pause panel or the result tells again.
 */
const LATEST_MS = { NEWS: 3000, OUTCOME: 5000 };

/** Gives each line of a text its own colour. */
function colorLines(text: Phaser.GameObjects.Text, colors: readonly number[]): void {
  const stripes = text.context.createLinearGradient(0, 0, 0, text.height);
  for (const [i, color] of colors.entries())
    for (const edge of [i, i + 1]) stripes.addColorStop(edge / colors.length, colorToHex(color));
  text.setFill(stripes);
}

/** Something that is told over the field, each kind in a place of its own. */
export class Notice extends ShownWords {
  private ground: { alpha: number } | undefined;
  private isOver = false;
  /** At the field's upper edge. */
  private isInLine = false;
  private heroY = heroSpot.y;

  constructor(
    layer: Phaser.GameObjects.Container,
    private readonly look: NoticeLook,
    private readonly words: NoticeWords,
    private readonly surroundings: Surroundings,
  ) {
    const { title, text = "", isTrue } = words;
    // Whoever is told what a blow is called sees by its mark what to do.
    super(layer, look, {
      text: look.rank === RANK.WARNING ? title : title + text,
      ...(isTrue && { isTrue }),
    });
  }

  get home(): Home {
    return this.look.home ?? "news";
  }

  override get patienceMs(): number {
    const { isPassing, look, rank, surroundings } = this;
    const isBossFight = surroundings.isBossFight();
    if (!isPassing || (look.patienceMs !== undefined && !isBossFight)) return super.patienceMs;
    return Math.min(super.patienceMs, rank <= RANK.NEWS ? LATEST_MS.NEWS : LATEST_MS.OUTCOME);
  }

  /** It asks for nothing, and may be missed. The fight waits for deeds, but a boss doesn't. */
  private get isPassing(): boolean {
    const { look, rank, surroundings } = this;
    const most = surroundings.isBossFight() ? RANK.DEED : RANK.OUTCOME;
    return rank <= most && !look.isAdvice && !look.isLesson;
  }

  /** What happens in a boss's fight has been seen: of all that had to give way there, only advice comes again. */
  override get isMissed(): boolean {
    const { look, surroundings } = this;
    const isAdvice = look.isAdvice === true || look.isLesson === true;
    return super.isMissed && (isAdvice || !surroundings.isBossFight());
  }

  /** A blow is on its way. Once it has fallen only its name is still read. */
  get isBlow(): boolean {
    return this.home === "boss" && !this.isOver;
  }

  /** The blow has fallen: its name may still be read to the end. */
  close(): void {
    this.isOver = true;
  }

  override get mayBeCut(): boolean {
    return this.isOver ? this.isRead : super.mayBeCut;
  }

  override update(elapsedMs: number): boolean {
    const { box, ground, surroundings } = this;
    // Whoever looks up to a boss stands lower, and what is told of them with them.
    if (this.home === "hero" && box) this.lower(heroSpot.y - this.heroY);
    this.heroY = heroSpot.y;
    if (ground && box) shineThrough(ground, 1, surroundings.isBossBehind(box.top, box.bottom));
    return super.update(elapsedMs) && !(this.isOver && this.isRead);
  }

  /** Danger is near: nobody's thoughts matter now. */
  get isWarning(): boolean {
    return this.rank >= RANK.ALARM && !this.look.isHeardWithThoughts;
  }

  protected fill(root: Phaser.GameObjects.Container): Size {
    return this.isInLine ? this.fillRow(root) : this.fillColumn(root);
  }

  /** Title and text beside each other, or in two rows where one is too short for both. */
  private fillRow(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words, area, home } = this;
    const most = area.right - area.left - 2 * ROW.EDGE;
    const write = (line: string, lineLook: LineLook, largest: number) => {
      const style = { ...lineLook, size: Math.min(largest, lineLook.size), outline: 2 };
      return addShortLine(scene, line, style, most, ROW.SMALLEST, { ...style, size: ROW.SMALLEST });
    };
    const color = words.color === undefined ? look.title.color : colorToHex(words.color);
    const title = write(words.title, { ...look.title, color }, NOTE_SIZE);
    const sideways = words.picture ? (PICTURE + GAP) / 2 : 0;
    // Nobody studies before a boss what a new skill can do: the list of the pause tells it, too.
    const isStudied = this.rank === RANK.DEED && this.surroundings.isBossFight();
    const text = words.text && look.text && !isStudied ? write(words.text, look.text, TEXT_SIZE) : undefined;
    const measure = () => title.width + 2 * sideways + (text ? 2 * GAP + text.width : 0);
    // A blow needs its one line, however long its name is.
    const fit = home === "boss" ? Math.min(1, most / measure()) : 1;
    if (fit < 1)
      for (const label of [title, text])
        label?.setFontSize(Math.floor(fit * Number.parseInt(`${label.style.fontSize}`, 10)));
    const first = title.width + 2 * sideways;
    const together = measure();
    const isOneRow = text && (home === "boss" || (together <= most && text.getWrappedText().length === 1));
    title.setX(sideways);
    if (isOneRow) {
      title.setX((first - together + 2 * sideways) / 2);
      text.setX((together - text.width) / 2);
    } else if (text) {
      title.setY(-text.height / 2);
      text.setY(title.height / 2);
    }
    const rows = isOneRow || !text ? title.height : title.height + text.height;
    const height = Math.ceil(rows) + 2 * ROW.PAD;
    const row = isOneRow ? together : Math.max(first, text?.width ?? 0);
    const width = Math.max(ROW.SHORTEST, Math.ceil(row) + 2 * ROW.EDGE);
    const [ground, edge] = home === "boss" ? ROW.BLOW : ROW.NEWS;
    const box = RoundedRectTextureCache(scene, width, height, CORNER, ground, ROW.DARK, edge, 1, 0.9);
    root.add(box.setOrigin(0.5));
    this.ground = box;
    root.add(text ? [title, text] : title);
    this.addPicture(root, title);
    return { width, height };
  }

  /** Of what it came from, before the title. */
  private addPicture(root: Phaser.GameObjects.Container, title: Phaser.GameObjects.Text): void {
    const { picture } = this.words;
    if (!picture) return;
    const x = title.x - (title.width + PICTURE) / 2 - GAP;
    root.add(
      this.scene.add.image(x, title.y, picture.texture.key, picture.name).setDisplaySize(PICTURE, PICTURE),
    );
  }

  private fillColumn(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words, area: room } = this;
    const { icon } = look;
    const most = (look.width ?? room.right - room.left) - 2 * EDGE;
    const iconRoom = icon ? 2 * (icon.size + GAP) : 0;
    const color = words.color === undefined ? look.title.color : colorToHex(words.color);
    // The fight goes on behind it.
    const title = addShortLine(scene, words.title, { ...look.title, color }, most - iconRoom, SMALLEST_TITLE);
    if (words.voices) colorLines(title, words.voices);
    const text = words.text && look.text ? addLine(scene, words.text, look.text, most) : undefined;
    const height = Math.ceil(title.height + (text ? text.height : 0));
    const width = Math.max(title.width + iconRoom, text?.width ?? 0);

    // Parts the words from the crowd behind them.
    root.add(addFieldShape(scene, "glow", 0, 0, 1.5 * width + 40, 0x000000, 0.65, 1.7 * height + 30));
    root.add(title.setY((title.height - height) / 2));
    if (text) root.add(text.setY(title.y + (title.height + text.height) / 2));
    for (const side of icon ? [-1, 1] : []) {
      const x = side * (title.width / 2 + GAP + icon!.size / 2);
      root.add(iconManager.createIcon(scene, icon!.key, x, title.y, icon!.size, icon!.color));
    }
    return { width, height };
  }

  get isPressing(): boolean {
    return this.rank === RANK.TURN;
  }
  get isAdvice(): boolean {
    return this.look.isAdvice === true;
  }
  get isLesson(): boolean {
    return this.look.isLesson === true;
  }

  override begin(): boolean {
    const { look, surroundings } = this;
    if (look.isAdvice && (surroundings.isDangerous() || surroundings.isSpeaking())) return false;
    const isNewsOfFight = this.home === "news" && surroundings.isBossFight();
    if (isNewsOfFight && (surroundings.isIntroducing() || surroundings.isTellingBlow())) return false;
    // Whoever fights a boss has an eye for one line more, if that.
    if (isNewsOfFight && this.isPassing && surroundings.isSpeaking()) return false;
    this.isInLine = look.isLine === true || isNewsOfFight;
    this.heroY = heroSpot.y;
    return (!look.isLesson || surroundings.mayTeach()) && super.begin();
  }

  private get area(): Box {
    const { home, isInLine, look, surroundings } = this;
    if (!isInLine || home !== "news") return HOMES[home]();
    return linePlace(look.isForPanel && !surroundings.isBossFight());
  }
  protected get ceiling(): number {
    return this.area.top;
  }

  /** What is too large for its home is shown smaller. */
  protected placeOf({ width, height }: Size): Box | undefined {
    const { area, home, look, surroundings, words } = this;
    const { left, right, top, bottom } = area;
    const fit = Math.min(1, (right - left) / width, (bottom - top) / height);
    // It rises as far as its home has the room.
    const rise = this.isInLine ? 0 : Math.min(look.motion.rises ?? 0, bottom - top - fit * height);
    const size = { width: fit * width, height: fit * height + rise };
    const room = findRoom(
      size,
      words.at ? area : middleOf(area, size),
      this.wishFor(size),
      surroundings.boxesBeside(home),
    );
    return room && { ...room, top: room.top + rise };
  }

  /**
   * In the middle, above the hero's head, or above what it is about, as near as its home reaches. A line keeps away
   * from the fight.
   */
  private wishFor({ height }: Size): { x: number; y: number } {
    const { area, home, words, surroundings } = this;
    const middle = (area.left + area.right) / 2;
    if (this.isInLine) return { x: middle, y: area.top };
    if (home === "hero") return { x: middle, y: HERO.top - height / 2 };
    if (!words.at) return { x: middle, y: (area.top + area.bottom) / 2 };
    const { x, y } = surroundings.onScreen(words.at);
    return { x, y: y - ABOVE_THING - height / 2 };
  }
}

/** Only what belongs to a place on the field stands beside the middle. */
function middleOf(area: Box, { width }: Size): Box {
  const middle = (area.left + area.right) / 2;
  return { ...area, left: middle - width / 2, right: middle + width / 2 };
}
