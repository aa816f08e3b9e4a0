import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { hudRows, LAYER } from "../layers";
import { type Fight, Notice, type NoticeWords, type Placed, type Surroundings } from "./notice";
import {
  NOTICES,
  type NoticeKind,
  type NoticeLook,
  type PlacedNotice,
  RANK,
  type StateNotice,
} from "./notice-catalogue";
import {
  aroundHero,
  type Box,
  boxAbout,
  findRoom,
  HERO,
  type Home,
  heroSpot,
  isOn,
  isTaken,
  type Size,
  SPEECH,
  takenPlaces,
} from "./places";
import { Speech, type SpeechWords } from "./speech";
import { SPEECHES, type SpeechKind, type SpeechLook } from "./speech-catalogue";
import { Turns } from "./turns";

/** A kind about a place names it, a kind about a state tells how long it lasts. The rest needs no more than a line. */
type WordsFor<Kind extends NoticeKind> = Kind extends PlacedNotice | StateNotice
  ? NoticeWords &
      (Kind extends PlacedNotice ? { at: Placed } : unknown) &
      (Kind extends StateNotice ? { isTrue(): boolean } : unknown)
  : string | NoticeWords;

/** From the end of one lesson to the next. */
const LESSON_PAUSE_MS = 12_000;
const ALWAYS = Number.POSITIVE_INFINITY;

const QUIET: Fight = {
  isDangerous: () => false,
  isBossFight: () => false,
  isBossBehind: () => false,
  isIntroducing: () => false,
};

type Arena = Phaser.Scene & { readonly player: Placed };

/**
 * Directs every word over the field. What is told has a home of its own: news above the fight, a short note beside the
 * hero, the field's end on the side where it kills. While a boss is there, its blows and all news share a line below
 * its bar. One voice speaks, above the field. Thoughts cross below the fight, and nothing lies on the hero. While a
 * panel is open all of it stands still, out of sight.
 */
export class FieldWords {
  private readonly notices: Readonly<Record<Home, Turns<Notice>>> = {
    news: new Turns(),
    boss: new Turns(),
    hero: new Turns(),
    edge: new Turns(),
  };
  private readonly speeches = new Turns<Speech>();
  private readonly boards: readonly Turns<Notice>[] = Object.values(this.notices);
  private readonly homes: readonly (Turns<Notice> | Turns<Speech>)[] = [...this.boards, this.speeches];
  private readonly told = new Map<NoticeKind, readonly Notice[]>();
  /** Somebody, since advice could last be read. */
  private hasSpoken = false;
  /** Since somebody was taught something. */
  private sinceLessonMs = LESSON_PAUSE_MS;
  /** Of those in the crowd who have one, as written in this frame. */
  private readonly names: Box[] = [];
  private readonly layer: Phaser.GameObjects.Container;
  private night: Phaser.GameObjects.Container | undefined;
  private readonly surroundings: Surroundings;

  constructor(scene: Arena, fight: Fight = QUIET) {
    this.layer = scene.add.container(0, 0).setDepth(LAYER.WORDS);
    this.surroundings = {
      // The fight waits for what is told.
      isDangerous: () => {
        const { boss, edge } = this.notices;
        const isStruckAt = boss.current?.isBlow === true || edge.current !== undefined;
        return !this.night && (isStruckAt || fight.isDangerous());
      },
      isBossFight: fight.isBossFight,
      isBossBehind: fight.isBossBehind,
      isIntroducing: fight.isIntroducing,
      isSpeaking: () => this.speeches.current !== undefined,
      isTellingBlow: () => this.isTellingBlow,
      mayTeach: () => this.sinceLessonMs >= LESSON_PAUSE_MS,
      boxesBeside: (home) => this.boxesBeside(home),
      onScreen: ({ worldX, worldY }) => ({
        x: heroSpot.x + worldX - scene.player.worldX,
        y: heroSpot.y + worldY - scene.player.worldY,
      }),
    };
  }

  /** Tells something over the field. What stands until it is over is taken back by `withdraw`. */
  announce<Kind extends NoticeKind>(kind: Kind, words: WordsFor<Kind>): Notice {
    const look: NoticeLook = NOTICES[kind];
    const { explains = ALWAYS, times = ALWAYS } = look;
    const isAsked = (notice: Notice) => this.notices[notice.home].all.includes(notice);
    // What nobody could read doesn't count.
    const told = (this.told.get(kind) ?? []).filter((notice) => notice.isUnderstood || isAsked(notice));
    const all: NoticeWords = typeof words === "string" ? { title: words } : words;
    // Nobody reads the same explanation again and again.
    const rest = told.length < explains ? all : { ...all, text: undefined };
    const notice = new Notice(this.layer, look, rest, this.surroundings);
    const isKnown = told.length >= times || (times < ALWAYS && told.some(isAsked));
    if (!isKnown) this.notices[notice.home].ask(notice);
    this.told.set(kind, isKnown ? told : [...told, notice]);
    return notice;
  }

  /** Lets somebody speak. */
  say(kind: SpeechKind, words: SpeechWords): Speech {
    const speech = new Speech(this.layer, SPEECHES[kind], words, this);
    this.speeches.ask(speech);
    return speech;
  }

  /** Whether anybody would listen to a remark now. */
  get mayChat(): boolean {
    return !this.isSpeaking && this.isHeard(SPEECHES.remark);
  }

  /** Nobody talks to pass the time over news or a boss; and nobody at all over advice. */
  isHeard({ isPastime, isPressing }: SpeechLook): boolean {
    return (
      !(isPastime && (this.surroundings.isBossFight() || this.notices.news.current)) &&
      (isPressing === true || !this.isPlayerReading)
    );
  }

  /**
   * What to do, or who has come: nobody talks over it. Where advice waits for the end of a blow, one line is said
   * meanwhile; a whole conversation would keep it for half a minute.
   */
  private get isPlayerReading(): boolean {
    const { surroundings } = this;
    if (surroundings.isIntroducing() || this.shown.some(({ isAdvice }) => isAdvice)) return true;
    const isDue = ({ isAdvice, isRead, isTrue }: Notice) => isAdvice && !isRead && isTrue;
    return (this.hasSpoken || !surroundings.isDangerous()) && this.boards.some(({ all }) => all.some(isDue));
  }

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

  private get shown(): readonly Notice[] {
    return this.boards.flatMap(({ current }) => current ?? []);
  }

  /** Nobody has an eye for anything else now. */
  get isDangerous(): boolean {
    return this.shown.some(({ isWarning }) => isWarning) || this.surroundings.isDangerous();
  }

  /** A boss's blow is on its way, or has just fallen. */
  get isTellingBlow(): boolean {
    return this.notices.boss.isTaken;
  }

  /** Something has happened that the player hasn't had the time to read. What never finds room keeps nobody. */
  get hasUnread(): boolean {
    const { homes } = this;
    return (
      homes.some(({ isTaken }) => isTaken) &&
      homes.some(({ all }) => all.some(({ isTrue, mayBeCut }) => isTrue && !mayBeCut))
    );
  }

  /** The player has achieved something, and hasn't had the time to read it. No boss's fight waits for that. */
  get isTellingDeed(): boolean {
    return this.isTelling(RANK.DEED);
  }

  /** How an event has ended, and what it has brought. */
  get isTellingOutcome(): boolean {
    return this.isTelling(RANK.OUTCOME);
  }

  private isTelling(what: number): boolean {
    return (
      !this.surroundings.isBossFight() &&
      this.notices.news.all.some(({ rank, isRead }) => rank === what && !isRead)
    );
  }

  /** While the fight waits for them, no alarm keeps them back. */
  putDeedsFirst(areFirst: boolean): void {
    this.notices.news.favour(areFirst ? RANK.DEED : undefined);
    this.night?.destroy();
    this.night = areFirst ? this.addNight() : undefined;
  }

  /** The cards that follow bring their own: nobody takes the standstill for a fault. Whoever has read enough taps. */
  private addNight(): Phaser.GameObjects.Container {
    const { scene } = this.layer;
    const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
    const dark = addFieldShape(scene, "pixel", width / 2, height / 2, width, 0x05040c, 0.55, height);
    const sign = addLabel(scene, width / 2, SPEECH.FACE_Y, `▸ ${translate("tutorial.tapContinue")}`, {
      size: "SM",
    });
    const night = scene.add
      .container(0, 0, [dark, sign])
      .setDepth(LAYER.WORDS - 1)
      .setAlpha(0);
    scene.tweens.add({ targets: night, alpha: 1, duration: 200 });
    onClick(dark.setInteractive(), () => this.notices.news.endCurrent());
    return night;
  }

  /** What a word of this home has to leave free. The display's own signs make room for news. */
  private boxesBeside(home: Home): readonly Box[] {
    // Nothing keeps a blow's warning waiting.
    if (home === "boss") return [];
    const others = this.shown.filter((notice) => notice.home !== home).flatMap(({ box }) => box ?? []);
    return home === "news" ? others : [HERO, ...others, ...takenPlaces()];
  }

  /**
   * Whether something of this size may be written about (x, y): not on the hero, not on what is being read, and not
   * on the display.
   */
  isFree(x: number, y: number, width: number, height: number): boolean {
    if (isOn(HERO, x, y, width, height) || y - height / 2 < hudRows().bandBottom) return false;
    return !isTaken(x, y, width, height) && !this.isWritten(x, y, width, height);
  }

  /** The free place above the skills that is nearest to where something of this size would like to stand. */
  findPlace(size: Size, wish: { x: number; y: number }, beside: readonly Box[]): Box | undefined {
    const read = this.homes.flatMap(({ current }) => current?.box ?? []);
    const area = { ...aroundHero(), bottom: SPEECH.FACE_Y };
    return findRoom(size, area, wish, [HERO, ...beside, ...read, ...takenPlaces()]);
  }

  /** Whether something is being read about there: the display's own signs make room for it. */
  isWritten(x: number, y: number, width: number, height: number): boolean {
    return this.homes.some(({ current }) => current?.box && isOn(current.box, x, y, width, height));
  }

  /** Whether a boss stands there: the display's own signs make room for it, too. */
  isOnBoss({ top, bottom, left, right }: Box): boolean {
    return this.surroundings.isBossBehind(top, bottom, left, right);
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
    if (this.speeches.current) this.hasSpoken = true;
    if (this.shown.some(({ isAdvice }) => isAdvice)) this.hasSpoken = false;
    this.sinceLessonMs += elapsedMs;
    if (this.notices.news.current?.isLesson) this.noteLesson();
    // What has gone may have left room for a word of another home. Of those who come, each frame paints one.
    this.homes.some((turns) => turns.callNext());
    if (this.surroundings.isBossFight() && this.notices.boss.current) this.notices.news.giveWay();
  }

  destroy(): void {
    for (const turns of this.homes) turns.clear();
    this.layer.destroy();
  }
}
