import type Phaser from "phaser";
import { hudRows, LAYER } from "../layers";
import { Notice, type NoticeWords } from "./notice";
import { NOTICES, type NoticeKind, type StateNotice, type ThingNotice } from "./notice-catalogue";
import { type Box, boxAbout, foremostPlaces, HERO, isOn, isReserved, keptFree, takenPlaces } from "./places";
import type { Placed, Surroundings } from "./shown-words";
import { SideBySide } from "./side-by-side";
import { Speech, type SpeechWords } from "./speech";
import { SPEECHES, type SpeechKind } from "./speech-catalogue";
import { Turns } from "./turns";

/** A kind about a thing names it, a kind about a state tells how long it lasts. The rest needs no more than a line. */
type WordsFor<Kind extends NoticeKind> = Kind extends ThingNotice | StateNotice
  ? NoticeWords &
      (Kind extends ThingNotice ? { at: Placed } : unknown) &
      (Kind extends StateNotice ? { isTrue(): boolean } : unknown)
  : string | NoticeWords;

/** With the world's point in its upper left corner. */
type Arena = Phaser.Scene & { readonly cameraX: number; readonly cameraY: number };

/**
 * Directs every word over the field. Whatever is told stands there at its moment, each kind in its place and beside all
 * that is told already; only those who speak to the player do so one after the other. Nothing lies on the hero, and
 * nobody waits for words to go on with the fight. While a panel is open all of it stands still, out of sight.
 */
export class FieldWords {
  private readonly told = new SideBySide<Notice | Speech>();
  private readonly talk = new Turns<Speech>();
  private readonly groups = [this.told, this.talk] as const;
  private readonly comments: Partial<Record<SpeechKind, Speech>> = {};
  /** Of those in the crowd who have one, as written in this frame. */
  private readonly names: Box[] = [];
  private readonly layer: Phaser.GameObjects.Container;
  private readonly surroundings: Surroundings;

  constructor(scene: Arena) {
    this.layer = scene.add.container(0, 0).setDepth(LAYER.WORDS);
    this.surroundings = {
      boxesBeside: (words) => this.boxesBeside(words as Notice | Speech),
      onScreen: ({ worldX, worldY }) => ({
        x: worldX - scene.cameraX,
        y: worldY - scene.cameraY,
      }),
    };
  }

  /** Tells something over the field. What stands until it is over is taken back by `withdraw`. */
  announce<Kind extends NoticeKind>(kind: Kind, words: WordsFor<Kind>): Notice {
    const told: NoticeWords = typeof words === "string" ? { title: words } : words;
    const notice = new Notice(this.layer, NOTICES[kind], told, this.surroundings);
    this.told.ask(notice);
    return notice;
  }

  /** Lets somebody speak. A comment takes the place of the one before at once. */
  say(kind: SpeechKind, words: SpeechWords): Speech {
    const speech = new Speech(this.layer, SPEECHES[kind], words, this.surroundings);
    if (!speech.isComment) {
      this.talk.ask(speech);
      return speech;
    }
    this.withdraw(this.comments[kind]);
    this.comments[kind] = speech;
    this.told.ask(speech);
    return speech;
  }

  withdraw(words: Notice | Speech | undefined): void {
    if (words) this.told.withdraw(words);
    if (words instanceof Speech) this.talk.withdraw(words);
  }

  /** The immortal comments on the fight. */
  get isCommenting(): boolean {
    const { comment } = this.comments;
    return comment !== undefined && this.told.all.includes(comment);
  }

  /** Nobody says any more what they still wanted to say. */
  silence(): void {
    this.talk.clear();
    for (const comment of Object.values(this.comments)) this.withdraw(comment);
  }

  /** Something has happened that the player hasn't had the time to read. What never finds room keeps nobody. */
  get hasUnread(): boolean {
    const { groups } = this;
    return (
      groups.some(({ isTaken }) => isTaken) &&
      groups.some(({ all }) => all.some(({ isTrue, mayBeCut }) => isTrue && !mayBeCut))
    );
  }

  /** Most of the display's own signs make room for news and comments. */
  private boxesBeside(words: Notice | Speech): readonly Box[] {
    const told = this.told.shown.filter((other) => other !== words);
    if (words instanceof Notice && isReserved(words.home))
      return boxesOf(told.filter((other) => other instanceof Notice && other.home === words.home));
    if (words instanceof Speech && !words.isComment) return [...boxesOf(told), ...takenPlaces()];
    const boxes = boxesOf([...told, ...this.talk.shown]);
    const isAtFight = words instanceof Notice && words.home !== "news";
    return isAtFight ? [...keptFree(), ...boxes, ...takenPlaces()] : [...boxes, ...foremostPlaces()];
  }

  /**
   * Whether something of this size may be written about (x, y): not on the hero, not on what is being read, and not
   * on the display.
   */
  isFree(x: number, y: number, width: number, height: number): boolean {
    if (isOn(HERO, x, y, width, height) || y - height / 2 < hudRows().wordsTop) return false;
    for (const place of takenPlaces()) if (isOn(place, x, y, width, height)) return false;
    for (const { shown } of this.groups)
      for (const { box } of shown) if (box && isOn(box, x, y, width, height)) return false;
    return true;
  }

  /** Whether something is told there: the display's own words make room for it. What is only said needs none. */
  isToldAt(x: number, y: number, width: number, height: number): boolean {
    const notices = this.told.shown.filter((words) => words instanceof Notice);
    return boxesOf(notices).some((box) => isOn(box, x, y, width, height));
  }

  /** Whether a name may be written there in this frame: names don't lie on each other, either. */
  takeName(x: number, y: number, width: number, height: number): boolean {
    const { names } = this;
    if (!this.isFree(x, y, width, height) || names.some((name) => isOn(name, x, y, width, height)))
      return false;
    names.push(boxAbout(x, y, width, height));
    return true;
  }

  /** Something else has the screen. */
  get isCovered(): boolean {
    return !this.layer.visible;
  }

  /** By the player's time: that is what reading takes. */
  update(elapsedMs: number, isCovered: boolean): void {
    this.layer.setVisible(!isCovered);
    this.names.length = 0;
    if (isCovered) return;
    for (const group of this.groups) group.update(elapsedMs);
    // Of those who come, each frame paints one.
    this.groups.some((group) => group.callNext());
  }

  destroy(): void {
    for (const group of this.groups) group.clear();
    this.layer.destroy();
  }
}

const boxesOf = (words: readonly (Notice | Speech)[]): readonly Box[] =>
  words.flatMap(({ box }) => box ?? []);
