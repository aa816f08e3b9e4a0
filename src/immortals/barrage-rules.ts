import { hudRows } from "../combat/layers";
import { HERO } from "../combat/words/places";
import { pick, random } from "../core/random";
import type { BarrageMood } from "./immortal-words";

/** How the lines come while spirit stands at a level. */
export interface BarragePhase {
  /** Milliseconds between two lines. */
  readonly interval: number;
  readonly fontSize: number;
  readonly color: string;
  readonly alpha: number;
  readonly shake: boolean;
  readonly phaseKey: BarrageMood | "positive";
}

/** Phase 0 has no entry: nobody speaks. */
const BARRAGE_PHASES: Readonly<Record<number, BarragePhase>> = {
  [-1]: {
    interval: 18_000,
    fontSize: 13,
    color: "#aaddff",
    alpha: 0.4,
    shake: false,
    phaseKey: "positive",
  },
  1: { interval: 8000, fontSize: 14, color: "#ffffff", alpha: 0.45, shake: false, phaseKey: "murmur" },
  2: { interval: 4000, fontSize: 16, color: "#ffffff", alpha: 0.6, shake: false, phaseKey: "nag" },
  3: { interval: 2000, fontSize: 18, color: "#ffffff", alpha: 0.8, shake: false, phaseKey: "bombard" },
  4: { interval: 1000, fontSize: 20, color: "#ffffff", alpha: 1, shake: true, phaseKey: "dying" },
};

/** So long has spirit to stay high before the immortal approves. */
const APPROVAL_MS = 30_000;

/** Follows the player's spirit and says when the next line is due, and which kind. */
export class BarragePace {
  private phase = 0;
  private sinceLine = 0;
  private highMs = 0;

  /** While `canSpeak` is false a line waits, and comes as soon as it can. */
  update(spirit: number, elapsedMs: number, approves: boolean, canSpeak: boolean): BarragePhase | undefined {
    this.highMs = spirit > 0.8 ? this.highMs + elapsedMs : 0;
    const phase = this.phaseOf(spirit, approves);
    if (phase !== this.phase) {
      this.phase = phase;
      this.sinceLine = 0;
    }
    const look = BARRAGE_PHASES[phase];
    if (!look) return undefined;
    this.sinceLine += elapsedMs;
    if (this.sinceLine < look.interval || !canSpeak) return undefined;
    this.sinceLine = 0;
    return look;
  }

  private phaseOf(spirit: number, approves: boolean): number {
    if (spirit > 0.8) return approves && this.highMs >= APPROVAL_MS ? -1 : 0;
    if (spirit > 0.55) return 1;
    if (spirit > 0.3) return 2;
    return spirit > 0.1 ? 3 : 4;
  }
}

/** Draws lines so that none comes again before all have been heard. */
export class LineDeck {
  private left: string[] = [];

  constructor(private readonly lines: readonly string[]) {}

  draw(): string | undefined {
    if (this.lines.length === 0) return undefined;
    if (this.left.length === 0) this.left = [...this.lines];
    const line = pick(this.left);
    this.left.splice(this.left.indexOf(line), 1);
    return line;
  }
}

const FIELD = { TOP: 130, BOTTOM: 640 };
const TRIES = 12;

/** A place for a line of this height: any below the display, but not over the hero, and clear of the others while one can be had. */
export function findRow(height: number, taken: readonly { y: number; height: number }[]): number {
  const gapTo = (y: number, row: { y: number; height: number }) =>
    Math.max(row.y - (y + height), y - (row.y + row.height));
  const top = Math.max(FIELD.TOP, hudRows().fieldTop);
  const covered = HERO.bottom - HERO.top + height;
  let best = { y: top, gap: Number.NEGATIVE_INFINITY };
  for (let i = 0; i < TRIES && best.gap < 0; i++) {
    let y = top + (FIELD.BOTTOM - top - covered) * random();
    if (y + height > HERO.top) y += covered;
    const gap = Math.min(Number.POSITIVE_INFINITY, ...taken.map((row) => gapTo(y, row)));
    if (gap > best.gap) best = { y, gap };
  }
  return best.y;
}
