import type { FieldWords } from "../../src/combat/words/field-words";
import type { Notice } from "../../src/combat/words/notice";
import type { Speech } from "../../src/combat/words/speech";

/** What became of everything of one kind that was to be read. */
interface Reading {
  asked: number;
  read: number;
  /** On the screen, but not long enough. */
  cut: number;
  /** Never on the screen, though it was still true or had happened. */
  unseen: number;
  /** Over before its turn came. */
  over: number;
  /** On the screen although it wasn't true any more. */
  late: number;
  /** Seconds from the asking to the screen, by the player's time: of the middle one, and at worst. */
  waited?: readonly [number, number];
}

interface Followed {
  readonly kind: string;
  readonly words: Notice | Speech;
  readonly askedAt: number;
  shownAt?: number;
  overAt?: number;
  isLate: boolean;
}

const FRAME_MS = 34;

/** Follows each word over a battle's field, and tells for each kind whether a player could read it. */
export class ReadingRecord {
  private readonly followed: Followed[] = [];
  /** How long the field could be read so far. */
  private readMs = 0;

  constructor(private readonly field: FieldWords) {
    const follow = <Kind extends string, Rest extends unknown[], Words extends Notice | Speech>(
      tell: (kind: Kind, ...rest: Rest) => Words,
    ) => {
      return (kind: Kind, ...rest: Rest): Words => {
        const told = tell.call(field, kind, ...rest);
        this.followed.push({ kind, words: told, askedAt: this.readMs, isLate: false });
        return told;
      };
    };
    field.announce = follow(field.announce) as FieldWords["announce"];
    field.say = follow(field.say);
    const update = field.update;
    field.update = (elapsedMs, isCovered) => {
      update.call(field, elapsedMs, isCovered);
      if (!isCovered) this.readMs += elapsedMs;
      for (const one of this.followed) if (one.words.box) one.shownAt ??= this.readMs;
    };
  }

  /** Once a frame, or now and then. */
  look(): void {
    if (this.field.isCovered) return;
    for (const one of this.followed) {
      const { box, isTrue, shownMs } = one.words;
      if (!box || isTrue) continue;
      one.overAt ??= shownMs;
      // What ended in this very frame goes with the next one.
      one.isLate ||= shownMs > one.overAt + FRAME_MS;
    }
  }

  get byKind(): Record<string, Reading> {
    const readings: Record<string, Reading> = {};
    for (const { kind, words, isLate } of this.followed) {
      readings[kind] ??= { asked: 0, read: 0, cut: 0, unseen: 0, over: 0, late: 0 };
      const reading = readings[kind];
      reading.asked += 1;
      if (words.isRead) reading.read += 1;
      else if (!words.isTrue) reading.over += 1;
      else if (words.shownMs > 0) reading.cut += 1;
      else reading.unseen += 1;
      if (isLate) reading.late += 1;
    }
    for (const [kind, reading] of Object.entries(readings)) {
      const waits = this.waitsOf(kind);
      if (waits.length > 0) reading.waited = [waits[waits.length >> 1]!, waits.at(-1)!];
    }
    return readings;
  }

  private waitsOf(kind: string): readonly number[] {
    return this.followed
      .flatMap((one) => (one.kind === kind && one.shownAt !== undefined ? one.shownAt - one.askedAt : []))
      .map((ms) => Math.round(ms / 100) / 10)
      .sort((a, b) => a - b);
  }
}
