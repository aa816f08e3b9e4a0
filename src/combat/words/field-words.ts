import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { addFieldShape } from "../../ui/field-shapes";
import { hudRows, LAYER } from "../layers";
import { Notice, type NoticeWords, type Placed, type Surroundings } from "./notice";
import { NOTICES, type NoticeKind, RANK, type StateNotice, type ThingNotice } from "./notice-catalogue";
import { type Box, boxAbout, HERO, HOMES, type Home, isOn, takenPlaces } from "./places";
import { Speech, type SpeechWords } from "./speech";
import { SPEECHES, type SpeechKind } from "./speech-catalogue";
import { Turns } from "./turns";

/** A kind about a thing names it, a kind about a state tells how long it lasts. The rest needs no more than a line. */
type WordsFor<Kind extends NoticeKind> = Kind extends ThingNotice | StateNotice
  ? NoticeWords &
      (Kind extends ThingNotice ? { at: Placed } : unknown) &
      (Kind extends StateNotice ? { isTrue(): boolean } : unknown)
  : string | NoticeWords;

type Arena = Phaser.Scene & { readonly player: Placed };

/**
 * Directs every word over the field. What is told has a home of its own: news above the fight, a boss's blows in its
 * bar, what happens to a thing at that thing, what happens to the hero beside them, the field's edge below. One voice
 * speaks, to the player beneath all of it, about the fight above it. Thoughts cross where nothing else is, and nothing
 * lies on the hero. While a panel is open all of it stands still, out of sight.
 */
export class FieldWords {
  private readonly notices: Readonly<Record<Home, Turns<Notice>>> = {
    news: new Turns(),
    boss: new Turns(),
    thing: new Turns(),
    hero: new Turns(),
    edge: new Turns(),
  };
  private readonly speeches = new Turns<Speech>();
  private readonly homes: readonly (Turns<Notice> | Turns<Speech>)[] = [
    ...Object.values(this.notices),
    this.speeches,
  ];
  /** Of those in the crowd who have one, as written in this frame. */
  private readonly names: Box[] = [];
  private readonly layer: Phaser.GameObjects.Container;
  private night: Phaser.GameObjects.Image | undefined;
  private readonly surroundings: Surroundings;

  constructor(scene: Arena) {
    this.layer = scene.add.container(0, 0).setDepth(LAYER.WORDS);
    this.surroundings = {
      boxesBeside: (home) => this.boxesBeside(home),
      onScreen: ({ worldX, worldY }) => ({
        x: GameConfig.GAME_WIDTH / 2 + worldX - scene.player.worldX,
        y: GameConfig.GAME_HEIGHT / 2 + worldY - scene.player.worldY,
      }),
    };
  }

  /** Tells something over the field. What stands until it is over is taken back by `withdraw`. */
  announce<Kind extends NoticeKind>(kind: Kind, words: WordsFor<Kind>): Notice {
    const told: NoticeWords = typeof words === "string" ? { title: words } : words;
    const notice = new Notice(this.layer, NOTICES[kind], told, this.surroundings);
    this.notices[notice.home].ask(notice);
    return notice;
  }

  /** Lets somebody speak. */
  say(kind: SpeechKind, words: SpeechWords): Speech {
    const speech = new Speech(this.layer, SPEECHES[kind], words, (...box) => this.isToldAt(...box));
    this.speeches.ask(speech);
    return speech;
  }

  withdraw(words: Notice | Speech | undefined): void {
    if (words instanceof Notice) this.notices[words.home].withdraw(words);
    else if (words) this.speeches.withdraw(words);
  }

  get isSpeaking(): boolean {
    return this.speeches.isTaken;
  }

  /** Nobody says any more what they still wanted to say. */
  silence(): void {
    this.speeches.clear();
  }

  private get told(): readonly Notice[] {
    return Object.values(this.notices).flatMap(({ current }) => current ?? []);
  }

  get isWarning(): boolean {
    return this.told.some(({ isWarning }) => isWarning);
  }

  /** A boss's bar tells what it does, and not who it is. */
  get isBossTold(): boolean {
    return this.notices.boss.current !== undefined;
  }

  /** Something has happened that the player hasn't had the time to read. What never finds room keeps nobody. */
  get hasUnread(): boolean {
    const { homes } = this;
    return (
      homes.some(({ isTaken }) => isTaken) &&
      homes.some(({ all }) => all.some(({ isTrue, mayBeCut }) => isTrue && !mayBeCut))
    );
  }

  /** The player has achieved something, and hasn't had the time to read it. */
  get isTellingDeed(): boolean {
    return this.notices.news.all.some(({ rank, isRead }) => rank === RANK.DEED && !isRead);
  }

  /** While the fight waits for them, no alarm keeps them back. */
  putDeedsFirst(areFirst: boolean): void {
    this.notices.news.favour(areFirst ? RANK.DEED : undefined);
    this.night?.destroy();
    this.night = areFirst ? this.addNight() : undefined;
  }

  /** The cards that follow bring their own: nobody takes the standstill for a fault. */
  private addNight(): Phaser.GameObjects.Image {
    const { scene } = this.layer;
    const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
    const night = addFieldShape(scene, "pixel", width / 2, height / 2, width, 0x05040c, 0, height);
    scene.tweens.add({ targets: night.setDepth(LAYER.WORDS - 1), alpha: 0.55, duration: 200 });
    return night;
  }

  /** What a word of this home has to leave free. Most of the display's own signs make room for news. */
  private boxesBeside(home: Home): readonly Box[] {
    const others = [...this.told.filter((notice) => notice.home !== home), this.speeches.current].flatMap(
      (words) => words?.box ?? [],
    );
    const taken = [...takenPlaces()];
    if (HOMES[home] === HOMES.news) return [...others, ...taken.filter(({ isForemost }) => isForemost)];
    return [HERO, ...others, ...taken];
  }

  /**
   * Whether something of this size may be written about (x, y): not on the hero, not on what is being read, and not
   * on the display.
   */
  isFree(x: number, y: number, width: number, height: number): boolean {
    if (isOn(HERO, x, y, width, height) || y - height / 2 < hudRows().wordsTop) return false;
    for (const place of takenPlaces()) if (isOn(place, x, y, width, height)) return false;
    for (const { current } of this.homes)
      if (current?.box && isOn(current.box, x, y, width, height)) return false;
    return true;
  }

  /** Whether something is told about there: what is said and the display's own words make room for it. */
  isToldAt(x: number, y: number, width: number, height: number): boolean {
    return this.told.some(({ box }) => box && isOn(box, x, y, width, height));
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
    for (const turns of this.homes) turns.update(elapsedMs);
    // What has gone may have left room for a word of another home. Of those who come, each frame paints one.
    this.homes.some((turns) => turns.callNext());
  }

  destroy(): void {
    for (const turns of this.homes) turns.clear();
    this.layer.destroy();
  }
}
