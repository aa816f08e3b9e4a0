import type Phaser from "phaser";
import { readingMs } from "../../core/reading-time";
import { type Motion, poseAt } from "./motion-rules";
import { areOn, type Box, foremostPlaces, type Size } from "./places";
import type { Turn } from "./turns";

export interface WordsLook {
  /** The higher one comes first where there isn't room for all. */
  readonly rank?: number;
  /** Needn't be read: it waits so long for its turn, and gives way to whatever matters more. */
  readonly patienceMs?: number;
  readonly motion: Motion;
}

/** What is said or told, as far as its time goes. */
export interface Told {
  /** All of it that has to be read. */
  readonly text: string;
  /** For as long as this holds. What has happened stays true. */
  isTrue?(): boolean;
}

export interface Placed {
  readonly worldX: number;
  readonly worldY: number;
}

/** What words find on the screen. */
export interface Surroundings {
  /** What they have to leave free. */
  boxesBeside(words: ShownWords): readonly Box[];
  onScreen(thing: Placed): { readonly x: number; readonly y: number };
}

/** Words on the screen, made when their turn comes and gone after it. */
export abstract class ShownWords implements Turn {
  protected ageMs = 0;
  private motion: Motion;
  /** So long it must stand in its place. */
  private readonly readingMs: number;
  private root: Phaser.GameObjects.Container | undefined;
  private size: Size | undefined;
  private place: Box | undefined;
  private covered: Box | undefined;
  private fit = 1;
  /** The display has grown over its place, and there is no other. */
  private isHidden = false;

  constructor(
    protected readonly layer: Phaser.GameObjects.Container,
    private readonly shown: WordsLook,
    private readonly told: Told,
  ) {
    const { motion } = shown;
    this.readingMs = motion.comesMs + readingMs(told.text);
    this.motion = { ...motion, staysMs: Math.max(motion.staysMs, this.readingMs - motion.comesMs) };
  }

  protected get scene(): Phaser.Scene {
    return this.layer.scene;
  }
  get rank(): number {
    return this.shown.rank ?? 0;
  }
  get patienceMs(): number {
    return this.shown.patienceMs ?? Number.POSITIVE_INFINITY;
  }
  get isTrue(): boolean {
    return this.told.isTrue?.() ?? true;
  }
  get isRead(): boolean {
    return this.ageMs >= this.readingMs;
  }
  /** Only what has happened is heard to its end. */
  get mayBeCut(): boolean {
    return this.isRead || this.shown.patienceMs !== undefined || this.told.isTrue !== undefined;
  }
  get kind(): WordsLook {
    return this.shown;
  }
  /** How long it has been on the screen. */
  get shownMs(): number {
    return this.ageMs;
  }
  /** What it covers of the screen until it has gone. */
  get box(): Box | undefined {
    return this.isHidden ? undefined : this.covered;
  }

  /** Puts everything about the middle and tells how much room it takes. */
  protected abstract fill(root: Phaser.GameObjects.Container): Size;
  /** Where words of this size stand, if there is room for them and for the way that they rise. */
  protected abstract placeOf(size: Size, rises: number): Box | undefined;
  /** So high they may rise. */
  protected abstract get ceiling(): number;

  begin(): boolean {
    // Without room nothing is painted, once it's known how much it takes.
    if (this.size && !this.settle()) return false;
    this.root = this.scene.add.container(0, 0);
    this.layer.add(this.root);
    this.size = this.fill(this.root);
    this.ageMs = 0;
    if (!this.settle()) {
      this.end();
      return false;
    }
    this.pose();
    return true;
  }

  /** Finds its place, or a new one when the display has grown over it. Where it's narrow it doesn't rise as it goes. */
  private settle(): boolean {
    const { size, motion } = this;
    if (!size) return false;
    for (const rises of new Set([motion.rises ?? 0, 0])) {
      const place = this.placeOf(size, rises);
      if (!place) continue;
      this.motion = { ...motion, rises };
      this.place = place;
      this.covered = { ...place, top: Math.max(this.ceiling, place.top - rises) };
      this.fit = (place.right - place.left) / size.width;
      return true;
    }
    return false;
  }

  update(elapsedMs: number): boolean {
    this.isHidden = this.covered !== undefined && this.isInTheWay(this.covered) && !this.settle();
    this.root?.setVisible(!this.isHidden);
    if (!this.isHidden) this.ageMs += elapsedMs;
    return this.pose();
  }

  /** Something of the display has come to where it stands. */
  protected isInTheWay(box: Box): boolean {
    return box.top < this.ceiling || foremostPlaces().some((place) => areOn(place, box));
  }

  /** Fades after so much more time at the latest, however long it was to stay. */
  leaveIn(ms: number): void {
    const { motion, ageMs } = this;
    const staysMs = Math.min(motion.staysMs, Math.max(0, ageMs - motion.comesMs) + ms);
    this.motion = { ...motion, staysMs };
  }

  private pose(): boolean {
    const { root, place, fit } = this;
    const pose = poseAt(this.motion, this.ageMs);
    if (!pose || !root || !place) return false;
    // What rises stops at the bars.
    const y = Math.max(pose.y, this.ceiling - place.top);
    root
      .setPosition((place.left + place.right) / 2 + pose.x, (place.top + place.bottom) / 2 + y)
      .setAlpha(pose.alpha)
      .setScale(fit * pose.scale);
    return true;
  }

  end(): void {
    this.root?.destroy();
    this.root = this.place = this.covered = undefined;
  }
}
