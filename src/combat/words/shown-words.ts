import type Phaser from "phaser";
import { type Motion, poseAt } from "./motion-rules";
import { announcementPlace, type Box } from "./places";
import type { Turn } from "./turns";

export interface Size {
  readonly width: number;
  readonly height: number;
}

export interface WordsLook {
  /** The higher one is read first, and cuts a lower one short. */
  readonly rank: number;
  /** So long it may wait for its turn. */
  readonly patienceMs: number;
  readonly motion: Motion;
}

/** So long on the screen, and most have read it. */
const READ_MS = 1500;

/** Words on the screen, made when their turn comes and gone after it. */
export abstract class ShownWords implements Turn {
  protected ageMs = 0;
  private root: Phaser.GameObjects.Container | undefined;
  private place: Box | undefined;
  private covered: Box | undefined;
  private fit = 1;

  constructor(
    private readonly layer: Phaser.GameObjects.Container,
    private readonly shown: WordsLook,
  ) {}

  protected get scene(): Phaser.Scene {
    return this.layer.scene;
  }
  get rank(): number {
    return this.shown.rank;
  }
  get patienceMs(): number {
    return this.shown.patienceMs;
  }
  /** How long it has been on the screen. */
  get shownMs(): number {
    return this.ageMs;
  }
  /** What stands until it is over is never read before. */
  get isRead(): boolean {
    const { comesMs, staysMs } = this.shown.motion;
    return Number.isFinite(staysMs) && this.ageMs >= Math.min(READ_MS, comesMs + staysMs);
  }
  /** What it covers of the screen until it has gone. */
  get box(): Box | undefined {
    return this.covered;
  }

  /** Puts everything about the middle and tells how much room it takes. */
  protected abstract fill(root: Phaser.GameObjects.Container): Size;
  /** Where words of this size stand. */
  protected abstract placeOf(size: Size): Box;

  begin(): void {
    this.ageMs = 0;
    this.root = this.scene.add.container(0, 0);
    this.layer.add(this.root);
    const size = this.fill(this.root);
    this.place = this.placeOf(size);
    const { top } = this.place;
    this.covered = {
      ...this.place,
      top: Math.max(announcementPlace().top, top - (this.shown.motion.rises ?? 0)),
    };
    this.fit = (this.place.right - this.place.left) / size.width;
    this.pose();
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    return this.pose();
  }

  private pose(): boolean {
    const { root, place, fit } = this;
    const pose = poseAt(this.shown.motion, this.ageMs);
    if (!pose || !root || !place) return false;
    // What rises stops at the bars.
    const y = Math.max(pose.y, announcementPlace().top - place.top);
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
