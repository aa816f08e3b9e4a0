/*
 * Tells a segment as a chain of waits: each line sends its cues, keeps its silence, types its
 * letters and hands over to the next, until none is left and the answers are shown or the segment
 * is complete. No clock runs here, so time passes only through update. One Waiting holds the next
 * step, and the state decides what a tap or an answer may do. Callbacks run in the midst of a step
 * and may stop the engine, so the state is looked at again after them.
 */
import type { StoryMusicTag, StorySoundTag } from "../../core/audio/audio-assets";
import { pauseAfter, SEALED_PACE } from "../typing-rules";
import { Waiting } from "../waiting";
import type { StoryBackgroundKey } from "./backgrounds";
import type { LineCues, TypingSpeed } from "./script";
import type { StoryChoice, StoryLine, StorySegment } from "./segments";

/** Milliseconds a character. */
const TYPING_SPEEDS: Readonly<Record<TypingSpeed, number>> = { normal: 18, slow: 45, fast: 8, instant: 0 };
/**
 * Holds when a line gives no pauseAfter. A 0 counts as given and lets the next line begin at once.
 */
const LINE_GAP_MS = 300;
/** After a double tap the line is seen whole for so long, before the next one begins. */
const HASTY_GAP_MS = 50;

/**
 * Lines go back and forth between pausing and typing. In choosing no time is waited for: it takes
 * an answer to go on with the reply.
 */
type StoryEngineState = "idle" | "typing" | "pausing" | "choosing" | "complete";

export interface StoryPlaybackCallbacks {
  readonly onPlayBgm: (tag: StoryMusicTag | "stop") => void;
  readonly onPlayAmb: (tag: StorySoundTag) => void;
  readonly onPlaySfx: (tag: StorySoundTag) => void;
  readonly onPlayFx: (fx: NonNullable<LineCues["fxTag"]>) => void;
  readonly onBgChange: (background: StoryBackgroundKey) => void;
  readonly onScreenShake: () => void;
  readonly onLineStart: (line: StoryLine) => void;
  /** So many characters of the line can be read now. */
  readonly onCharTyped: (count: number) => void;
  readonly onLineComplete: (line: StoryLine) => void;
  readonly onChoicesShow: (choices: readonly StoryChoice[]) => void;
  readonly onSegmentComplete: () => void;
}

/** Tells one segment line by line. It shows nothing itself: whoever owns it lends it time and is told what happens. */
export class StoryPlaybackEngine {
  private current: StoryEngineState = "idle";
  private readonly waiting = new Waiting();
  private choices: readonly StoryChoice[] = [];
  /** The segment's, or those of a reply. */
  private lines: readonly StoryLine[] = [];
  private index = 0;
  private typed = 0;
  private isOver = false;

  constructor(private readonly tell: StoryPlaybackCallbacks) {}

  get state(): StoryEngineState {
    return this.current;
  }

  playSegment({ bgm, ambience = [], lines, choices }: StorySegment): void {
    if (this.isOver) return;
    this.choices = choices;
    if (bgm) this.tell.onPlayBgm(bgm);
    for (const tag of ambience) this.tell.onPlayAmb(tag);
    this.play(lines);
  }

  /** Not any more once whoever was told something has stopped it meanwhile. */
  private get isTelling(): boolean {
    return this.current === "typing" || this.current === "pausing";
  }

  update(ms: number): void {
    this.waiting.update(ms);
  }

  /** Shows the line whole, or goes on to the next. */
  handleTap(): void {
    if (this.current === "typing") this.completeLine();
    else if (this.current === "pausing") this.waiting.end();
  }

  /** For a quick second tap. */
  hurry(): void {
    if (this.current !== "typing") {
      this.handleTap();
      return;
    }
    this.completeLine();
    this.waiting.wait(HASTY_GAP_MS, () => this.playLine());
  }

  selectChoice(index: number): void {
    const choice = this.choices[index];
    if (this.current !== "choosing" || !choice) return;
    // Emptied before the reply begins, or the reply's last line would lead back to the same
    // question instead of to the end.
    this.choices = [];
    this.play(choice.reply);
  }

  /** Forgets what it was telling. */
  stop(): void {
    this.waiting.cancel();
    this.lines = this.choices = [];
    this.index = this.typed = 0;
    this.current = "idle";
  }

  /** Nothing is told any more, whoever asks. */
  destroy(): void {
    this.stop();
    this.isOver = true;
  }

  skipSegment(): void {
    if (this.isOver) return;
    this.waiting.cancel();
    this.complete();
  }

  private play(lines: readonly StoryLine[]): void {
    this.lines = lines;
    this.index = 0;
    // Must come before playLine, since pause goes no further unless the engine is typing or
    // pausing. From idle or choosing the first line would never start.
    this.current = "pausing";
    this.playLine();
  }

  private playLine(): void {
    const line = this.lines[this.index];
    if (!line) {
      this.endLines();
      return;
    }
    const { tell } = this;
    // All cues go out before the silence, so a tap that cuts it short neither loses nor repeats
    // them.
    if (line.bgChange) tell.onBgChange(line.bgChange);
    if (line.bgmChange) tell.onPlayBgm(line.bgmChange);
    if (line.screenShake) tell.onScreenShake();
    for (const tag of line.sfx ?? []) tell.onPlaySfx(tag);
    if (line.fxTag) tell.onPlayFx(line.fxTag);
    this.pause(line.pauseBefore ?? 0, () => this.startLine(line));
  }

  private pause(ms: number, next: () => void): void {
    // A callback may just have called stop, and the next step would then belong to a telling
    // already forgotten.
    if (!this.isTelling) return;
    this.current = "pausing";
    if (ms > 0) this.waiting.wait(ms, next);
    else next();
  }

  private startLine(line: StoryLine): void {
    this.current = "typing";
    this.typed = 0;
    this.tell.onLineStart(line);
    if (!this.isTelling) return;
    // No letters are typed here: completeLine finds typed at 0 and tells the full length in one
    // go.
    if (line.speed === "instant") this.completeLine();
    else this.typeOn(line);
  }

  private typeOn(line: StoryLine): void {
    this.typed += 1;
    this.tell.onCharTyped(this.typed);
    if (!this.isTelling) return;
    const character = TYPING_SPEEDS[line.speed ?? "normal"];
    // typed counts from 1 and the text from 0, so this is the letter just shown. The last letter
    // has its pause too: ten plain letters at 18 ms take 180, though the first shows at 0.
    const pause = pauseAfter(line.text, this.typed - 1, { ...SEALED_PACE, character });
    this.waiting.wait(pause, () => {
      if (this.typed < line.text.length) this.typeOn(line);
      else this.completeLine();
    });
  }

  private completeLine(): void {
    const line = this.lines[this.index]!;
    if (this.typed < line.text.length) this.tell.onCharTyped(line.text.length);
    if (this.isTelling) this.tell.onLineComplete(line);
    this.index += 1;
    // A tap in mid-line leaves the wait for a letter behind, and this one takes its place.
    this.pause(line.pauseAfter ?? LINE_GAP_MS, () => this.playLine());
  }

  private endLines(): void {
    // With a question in the segment the lines run out twice: first the answers are shown, then,
    // after the reply, there are none left and it's complete.
    if (this.choices.length === 0) {
      this.complete();
      return;
    }
    this.current = "choosing";
    this.tell.onChoicesShow(this.choices);
  }

  private complete(): void {
    this.current = "complete";
    this.tell.onSegmentComplete();
  }
}
