import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addLabel, outline } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { breakLines, measureWith } from "../../ui/wrap-text";
import { shineThrough } from "../shine-through";
import { addLine, addShortLine, type LineLook } from "./add-line";
import {
  type Box,
  boxAbout,
  commentPlace,
  isOn,
  isTaken,
  type Size,
  SPEECH,
  takenPlaces,
  talkPlace,
} from "./places";
import { ShownWords } from "./shown-words";
import type { SpeechLook } from "./speech-catalogue";

/** Whoever is seen speaking. */
export interface Speaker {
  readonly name: string;
  readonly color: string;
  /** A picture about its middle, 64 pixels wide. */
  face(): Phaser.GameObjects.GameObject;
}

export interface SpeechWords {
  readonly line: string;
  /** Without one the line stands alone. */
  readonly speaker?: Speaker | undefined;
  /** Of the edge around a speaker, or of the letters of a line that stands alone. */
  readonly color?: number | undefined;
  readonly isLie?: boolean | undefined;
  /** Speaks of a state: nobody says it any more once this doesn't hold. */
  isTrue?(): boolean;
}

/** What is said finds on the screen. */
interface Listeners {
  isHeard(look: SpeechLook): boolean;
  /** A boss stands there: it shines through. */
  isOnBoss(place: Box): boolean;
}

/** A speaker's face beside the line, and what is free around both. */
const TALK = { FACE: 32, GAP: 8, X: 8, CORNER: 8, LARGEST: 16, SMALLEST: 11, ROWS: 2 };
const FACE_SIDE = 64;
const CAPTION = { WIDTH: 330, X: 12, Y: 8, CORNER: 6 };
const COMMENT = { X: 10, Y: 2, SMALLEST: 13 };
const LIE = { WAVER_MS: 400, WAVERS: 9 };

/**
 * Something that is said. Whoever is seen speaking, and whoever comments, stands in a slim line above the field, where
 * neither the thumb nor a boss is; a line that stands alone is read below the hero.
 */
export class Speech extends ShownWords {
  /** The rows of a speaker's words. They are there at once: whoever fights has a glance for them, not more. */
  private rows: readonly { readonly label: Phaser.GameObjects.Text; readonly x: number }[] = [];

  private ground: { alpha: number } | undefined;

  constructor(
    layer: Phaser.GameObjects.Container,
    private readonly look: SpeechLook,
    private readonly words: SpeechWords,
    private readonly surroundings: Listeners,
  ) {
    const { line, isTrue } = words;
    super(layer, look, { text: line, ...(isTrue && { isTrue }) });
  }

  override begin(): boolean {
    return this.surroundings.isHeard(this.look) && super.begin();
  }

  protected fill(root: Phaser.GameObjects.Container): Size {
    const { speaker } = this.words;
    return speaker ? this.fillTalk(root, speaker) : this.fillCaption(root);
  }

  private fillCaption(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words } = this;
    const color = words.color === undefined ? look.line.color : colorToHex(words.color);
    const line = { ...look.line, color };
    const { X, Y } = look.isComment ? COMMENT : CAPTION;
    const text = look.isComment
      ? this.addComment(line)
      : addLine(scene, words.line, line, CAPTION.WIDTH - 2 * X);
    const [width, height] = [Math.ceil(text.width) + 2 * X, Math.ceil(text.height) + 2 * Y];
    const ground = RoundedRectTextureCache(scene, width, height, CAPTION.CORNER, 0x000000, look.ground);
    this.ground = ground;
    root.add([ground.setOrigin(0.5), text]);
    return { width, height };
  }

  private addComment(line: LineLook): Phaser.GameObjects.Text {
    const { left, right } = commentPlace();
    const { X, SMALLEST: size } = COMMENT;
    return addShortLine(this.scene, this.words.line, line, right - left - 2 * X, size, { ...line, size });
  }

  /** Face, name and words in one row, or in two. */
  private fillTalk(root: Phaser.GameObjects.Container, speaker: Speaker): Size {
    const { scene, look, words } = this;
    const { left, right } = talkPlace();
    const { FACE, GAP, X, CORNER } = TALK;
    const name = addLabel(scene, 0, 0, speaker.name && `${speaker.name}  `, {
      size: TALK.LARGEST,
      color: speaker.color,
      ...outline(0),
    });
    const rows = breakTalk(name, words.line, right - left - FACE - GAP - X);
    const { size, color } = { ...look.line, size: Number.parseInt(`${name.style.fontSize}`, 10) };
    const labels = rows.map((row) => addLabel(scene, 0, 0, row, { size, color }).setOrigin(0));
    const widths = labels.map(({ width }, i) => width + (i === 0 ? name.width : 0));
    const width = FACE + GAP + Math.ceil(Math.max(...widths)) + X;
    const height = Math.max(FACE, rows.length * name.height);
    const [textLeft, textTop] = [FACE + GAP - width / 2, (-rows.length * name.height) / 2];
    for (const [i, label] of labels.entries())
      label.setPosition(textLeft + (i === 0 ? name.width : 0), textTop + i * name.height);
    const edge = words.color ?? UI_COLORS.THEME.PURPLE;
    const ground = RoundedRectTextureCache(scene, width, height, CORNER, 0x1a1a2a, look.ground, edge, 2, 0.8);
    const face = scene.add.container((FACE - width) / 2, 0, [speaker.face()]).setScale(FACE / FACE_SIDE);
    this.ground = ground;
    root.add([ground.setOrigin(0.5), face, name.setOrigin(0).setPosition(textLeft, textTop), ...labels]);
    this.rows = labels.map((label) => ({ label, x: label.x }));
    return { width, height };
  }

  /** Above the field, where the fight is commented on. */
  private get isAbove(): boolean {
    return this.look.isComment === true || this.words.speaker !== undefined;
  }

  protected get ceiling(): number {
    return this.isAbove ? talkPlace().top : SPEECH.TOP;
  }

  protected placeOf({ width, height }: Size): Box {
    const x = GameConfig.GAME_WIDTH / 2;
    if (this.isAbove) {
      const { top, bottom } = this.words.speaker ? talkPlace() : commentPlace();
      const fit = Math.min(1, (bottom - top) / height);
      const y = this.words.speaker ? bottom - (fit * height) / 2 : top + (fit * height) / 2;
      return boxAbout(x, y, fit * width, fit * height);
    }
    let y = SPEECH.TOP + height / 2;
    for (const place of takenPlaces())
      if (isOn(place, x, y, width, height)) y = Math.max(y, place.bottom + height / 2);
    return boxAbout(x, y, width, height);
  }

  /** Something of the display has come to where it stands. */
  private get isInTheWay(): boolean {
    const { box } = this;
    if (!box || this.isAbove) return false;
    const { left, right, top, bottom } = box;
    return isTaken((left + right) / 2, (top + bottom) / 2, right - left, bottom - top);
  }

  override update(elapsedMs: number): boolean {
    if (this.isInTheWay) this.settle();
    const { box, ground, surroundings } = this;
    if (ground && box) shineThrough(ground, 1, surroundings.isOnBoss(box));
    const isThere = super.update(elapsedMs);
    if (isThere && this.words.isLie) this.waver();
    return isThere;
  }

  /** Half a pixel: whoever looks closely sees the lie. */
  private waver(): void {
    const { ageMs } = this;
    const shift =
      ageMs < LIE.WAVERS * LIE.WAVER_MS ? (1 - Math.cos((ageMs / LIE.WAVER_MS) * 2 * Math.PI)) / 4 : 0;
    for (const { label, x } of this.rows) label.setX(x + shift);
  }

  override end(): void {
    super.end();
    this.rows = [];
  }
}

/**
 * The rows of what follows a name, which is made as large as both fit. They are broken at whole clauses.
 */
function breakTalk(name: Phaser.GameObjects.Text, words: string, width: number): string[] {
  const { LARGEST, SMALLEST, ROWS } = TALK;
  let rows: string[] = [];
  for (let size = LARGEST; size >= SMALLEST; size--) {
    rows = breakLines(name.setFontSize(size).text + words, width, measureWith(name.context), true);
    if (rows.length <= ROWS) break;
  }
  const { length } = name.text.trim();
  return rows.map((row, i) => (i === 0 ? row.slice(length).trim() : row));
}
