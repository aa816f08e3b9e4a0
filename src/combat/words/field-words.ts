import type Phaser from "phaser";
import { hudRows, LAYER } from "../layers";
import { Notice, type NoticeWords } from "./notice";
import { NOTICES, type NoticeKind, type NoticeLook, RANK } from "./notice-catalogue";
import { HERO, isOn, takenPlaces } from "./places";
import { Speech, type SpeechWords } from "./speech";
import { SPEECHES, type SpeechKind } from "./speech-catalogue";
import { Turns } from "./turns";

/**
 * Directs every word over the field: one announcement above the fight, one voice below it, thoughts where nothing
 * else is, and nothing on the hero. What matters less waits, or isn't said at all. While a panel is open all of it
 * stands still, out of sight.
 */
export class FieldWords {
  private readonly notices = new Turns<Notice>();
  private readonly speeches = new Turns<Speech>();
  private readonly layer: Phaser.GameObjects.Container;

  constructor(scene: Phaser.Scene) {
    this.layer = scene.add.container(0, 0).setDepth(LAYER.WORDS);
  }

  /** Tells something above the fight. What stands until it is over is taken back by `withdraw`. */
  announce(kind: NoticeKind, words: string | NoticeWords): Notice {
    const look: NoticeLook = NOTICES[kind];
    const notice = new Notice(this.layer, look, typeof words === "string" ? { title: words } : words);
    this.notices.ask(notice);
    return notice;
  }

  /** Says something below the fight. */
  say(kind: SpeechKind, words: string | SpeechWords): Speech {
    const speech = new Speech(
      this.layer,
      SPEECHES[kind],
      typeof words === "string" ? { line: words } : words,
    );
    this.speeches.ask(speech);
    return speech;
  }

  withdraw(words: Notice | Speech | undefined): void {
    if (words instanceof Notice) this.notices.withdraw(words);
    else if (words) this.speeches.withdraw(words);
  }

  /** Whether it is still on the screen, or waits for its turn. */
  isSaying(speech: Speech): boolean {
    return this.speeches.all.includes(speech);
  }

  /** Nobody says any more what they still wanted to say. */
  silence(): void {
    this.speeches.clear();
  }

  get isWarning(): boolean {
    return this.notices.current?.isWarning ?? false;
  }

  /** The player has achieved something, and hasn't had the time to read it. */
  get isTellingDeed(): boolean {
    return this.notices.all.some(({ rank, isRead }) => rank === RANK.DEED && !isRead);
  }

  /** While the fight waits for them, no warning keeps them back. */
  putDeedsFirst(areFirst: boolean): void {
    this.notices.favour(areFirst ? RANK.DEED : undefined);
  }

  /**
   * Whether something of this size may be written about (x, y): not on the hero, not on what is being read, and not
   * on the display.
   */
  isFree(x: number, y: number, width: number, height: number): boolean {
    if (isOn(HERO, x, y, width, height) || y - height / 2 < hudRows().bandBottom) return false;
    for (const place of takenPlaces()) if (isOn(place, x, y, width, height)) return false;
    const notice = this.notices.current?.box;
    const speech = this.speeches.current?.box;
    return !(notice && isOn(notice, x, y, width, height)) && !(speech && isOn(speech, x, y, width, height));
  }

  /** Something else has the screen. */
  get isCovered(): boolean {
    return !this.layer.visible;
  }

  /** By the player's time: that is what reading takes. */
  update(elapsedMs: number, isCovered: boolean): void {
    this.layer.setVisible(!isCovered);
    if (isCovered) return;
    this.notices.update(elapsedMs);
    this.speeches.update(elapsedMs);
  }

  destroy(): void {
    this.notices.clear();
    this.speeches.clear();
    this.layer.destroy();
  }
}
