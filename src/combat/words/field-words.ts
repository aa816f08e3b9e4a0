import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { addFieldShape } from "../../ui/field-shapes";
import { hudRows, LAYER } from "../layers";
import { type Fight, Notice, type NoticeWords, type Placed, type Surroundings } from "./notice";
import {
  NOTICES,
  type NoticeKind,
  type NoticeLook,
  RANK,
  type StateNotice,
  type ThingNotice,
} from "./notice-catalogue";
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

/** From the end of one lesson to the next. */
const LESSON_PAUSE_MS = 12_000;

const QUIET: Fight = { danger: () => "usual", bossBox: () => undefined, isIntroducing: () => false };

type Arena = Phaser.Scene & { readonly player: Placed };

/**
 * Directs every word over the field. What is told has a home of its own: news above the fight, a boss's blows in its
 * bar, a short note at the thing or the hero that it's about, the field's end on the side where it kills. One voice
 * speaks, above the field. Thoughts cross below the fight, and nothing lies on the hero. While a panel is open all of it
 * stands still, out of sight.
 */
export class FieldWords {
  /** One short note stands beside the large word of the moment, wherever it belongs. */
  private readonly notes = new Turns<Notice>();
  private readonly notices: Readonly<Record<Home, Turns<Notice>>> = {
    news: new Turns(),
    boss: new Turns(),
    thing: this.notes,
    hero: this.notes,
    edge: new Turns(),
  };
  private readonly speeches = new Turns<Speech>();
  private readonly boards: readonly Turns<Notice>[] = [...new Set(Object.values(this.notices))];
  private readonly homes: readonly (Turns<Notice> | Turns<Speech>)[] = [...this.boards, this.speeches];
  /** How often the second line of a kind has explained it. */
  private readonly explained = new Map<NoticeKind, number>();
  /** Since somebody was taught something. */
  private sinceLessonMs = LESSON_PAUSE_MS;
  /** Of those in the crowd who have one, as written in this frame. */
  private readonly names: Box[] = [];
  private readonly layer: Phaser.GameObjects.Container;
  private night: Phaser.GameObjects.Image | undefined;
  private readonly surroundings: Surroundings;

  constructor(scene: Arena, fight: Fight = QUIET) {
    this.layer = scene.add.container(0, 0).setDepth(LAYER.WORDS);
    this.surroundings = {
      danger: () => {
        // The fight waits for what is told.
        if (this.night) return "usual";
        const { boss, edge } = this.notices;
        return boss.current || edge.current ? "blow" : fight.danger();
      },
      bossBox: fight.bossBox,
      isIntroducing: fight.isIntroducing,
      isSpeaking: () => this.speeches.current !== undefined,
      mayTeach: () => this.sinceLessonMs >= LESSON_PAUSE_MS,
      boxesBeside: (home) => this.boxesBeside(home),
      onScreen: ({ worldX, worldY }) => ({
        x: GameConfig.GAME_WIDTH / 2 + worldX - scene.player.worldX,
        y: GameConfig.GAME_HEIGHT / 2 + worldY - scene.player.worldY,
      }),
    };
  }

  /** Tells something over the field. What stands until it is over is taken back by `withdraw`. */
  announce<Kind extends NoticeKind>(kind: Kind, words: WordsFor<Kind>): Notice {
    const told = this.shorten(kind, typeof words === "string" ? { title: words } : words);
    const notice = new Notice(this.layer, NOTICES[kind], told, this.surroundings);
    this.notices[notice.home].ask(notice);
    return notice;
  }

  /** Nobody reads the same explanation again and again. */
  private shorten(kind: NoticeKind, words: NoticeWords): NoticeWords {
    const { explains = Number.POSITIVE_INFINITY }: NoticeLook = NOTICES[kind];
    const times = this.explained.get(kind) ?? 0;
    this.explained.set(kind, times + 1);
    return times < explains ? words : { ...words, text: undefined };
  }

  /** Lets somebody speak. */
  say(kind: SpeechKind, words: SpeechWords): Speech {
    const speech = new Speech(this.layer, SPEECHES[kind], words, this.isPlayerReading);
    this.speeches.ask(speech);
    return speech;
  }

  /** What to do, or who has come: nobody talks over it, or before it when its moment is there. */
  private readonly isPlayerReading = (): boolean =>
    this.surroundings.isIntroducing() ||
    this.told.some(({ isAdvice }) => isAdvice) ||
    (this.surroundings.danger() !== "blow" &&
      this.boards.some(({ all }) =>
        all.some(({ isAdvice, isRead, isTrue }) => isAdvice && !isRead && isTrue),
      ));

  /** A lesson is being given, here or on a card of its own: the next one waits. */
  noteLesson(): void {
    this.sinceLessonMs = 0;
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
    return this.boards.flatMap(({ current }) => current ?? []);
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

  /** What a word of this home has to leave free. The display's own signs make room for news. */
  private boxesBeside(home: Home): readonly Box[] {
    const others = this.told.filter((notice) => notice.home !== home).flatMap(({ box }) => box ?? []);
    return HOMES[home] === HOMES.news ? others : [HERO, ...others, ...takenPlaces()];
  }

  /**
   * Whether something of this size may be written about (x, y): not on the hero, not on what is being read, and not
   * on the display.
   */
  isFree(x: number, y: number, width: number, height: number): boolean {
    if (isOn(HERO, x, y, width, height) || y - height / 2 < hudRows().bandBottom) return false;
    for (const place of takenPlaces()) if (isOn(place, x, y, width, height)) return false;
    return !this.isWritten(x, y, width, height);
  }

  /** Whether something is being read about there: the display's own signs make room for it. */
  isWritten(x: number, y: number, width: number, height: number): boolean {
    return this.homes.some(({ current }) => current?.box && isOn(current.box, x, y, width, height));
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
    if (isCovered) {
      // What was read before a panel came doesn't keep the next word waiting after it.
      for (const turns of this.homes) if (turns.current?.isSpent) turns.endCurrent();
      return;
    }
    for (const turns of this.homes) turns.update(elapsedMs);
    this.sinceLessonMs += elapsedMs;
    if (this.notices.news.current?.isLesson) this.noteLesson();
    // What has gone may have left room for a word of another home. Of those who come, each frame paints one.
    this.homes.some((turns) => turns.callNext());
  }

  destroy(): void {
    for (const turns of this.homes) turns.clear();
    this.layer.destroy();
  }
}
