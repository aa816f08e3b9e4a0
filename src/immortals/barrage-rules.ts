import { thoughtsPlace } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { easeOut } from "../core/easing";
import type { BarrageMood } from "./immortal-words";

/** How the lines come while spirit stands at a level. */
export interface BarragePhase {
  /** Milliseconds between two lines. */
  readonly interval: number;
  readonly fontSize: number;
  readonly alpha: number;
  readonly shake: boolean;
  readonly phaseKey: BarrageMood | "positive";
  /** Too small to be read over a crowd: it waits until that has thinned out. */
  readonly isShy?: true;
}

/** Phase 0 has no entry: nobody speaks. */
const BARRAGE_PHASES: Readonly<Record<number, BarragePhase>> = {
  [-1]: {
    interval: 18_000,
    fontSize: 14,
    alpha: 0.9,
    shake: false,
    phaseKey: "positive",
    isShy: true,
  },
  1: { interval: 8000, fontSize: 15, alpha: 0.9, shake: false, phaseKey: "murmur", isShy: true },
  2: { interval: 4000, fontSize: 16, alpha: 0.9, shake: false, phaseKey: "nag" },
  3: { interval: 2000, fontSize: 18, alpha: 0.95, shake: false, phaseKey: "bombard" },
  4: { interval: 1000, fontSize: 20, alpha: 1, shake: true, phaseKey: "dying" },
};

/** So long has spirit to stay high before the immortal approves. */
const APPROVAL_MS = 30_000;

/** Follows the player's spirit and says when the next line is due, and which kind. */
export class BarragePace {
  private phase = 0;
  private sinceLine = 0;
  private highMs = 0;

  /** While `canSpeak` is false a line waits, and comes as soon as it can. */
  update(
    spirit: number,
    elapsedMs: number,
    { approves, canSpeak, isCrowded }: { approves: boolean; canSpeak: boolean; isCrowded: boolean },
  ): BarragePhase | undefined {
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
    if (isCrowded && look.isShy) return undefined;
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

/** As wide as a line may be. A longer one has two rows. */
export const WIDEST = 320;
/**
 * How a line passes: it comes up and sinks within a moment, and between them it drifts slowly, so that no letter of it is
 * ever cut off by the edge of the screen.
 */
export const CROSSING = { COMES_MS: 300, GOES_MS: 300, RIM: 10, SPEED: 22 };

interface Crossing {
  /** Of its left edge. */
  readonly x: number;
  readonly clarity: number;
}

/** Where a line is at an age, and how clearly it's seen, if it stands for so long; nothing once it has gone. */
export function crossingAt(ageMs: number, width: number, staysMs: number): Crossing | undefined {
  const { GAME_WIDTH: screen } = GameConfig;
  const { COMES_MS, GOES_MS, RIM, SPEED } = CROSSING;
  const way = Math.min((SPEED * staysMs) / 1000, Math.max(0, screen - 4 * RIM - width));
  const first = (screen - width + way) / 2;
  const come = Math.min(1, ageMs / COMES_MS);
  const stood = Math.min(1, Math.max(0, ageMs - COMES_MS) / staysMs);
  const gone = Math.max(0, ageMs - COMES_MS - staysMs) / GOES_MS;
  if (gone >= 1) return undefined;
  return { x: first + RIM * (1 - easeOut(come)) - way * stood - RIM * gone ** 2, clarity: come * (1 - gone) };
}

/** From an enemy's middle to its head or feet. */
const BODY = 20;

/** Of the free rows in which thoughts cross the one where the fewest fight, by their heights on the screen. */
export function findRow(
  height: number,
  taken: readonly { y: number; height: number }[],
  fighters: readonly number[],
): number | undefined {
  const { top, bottom } = thoughtsPlace();
  const rows = Array.from({ length: Math.floor((bottom - top) / height) }, (_, i) => top + i * height);
  const isFree = (y: number) => taken.every((other) => other.y + other.height <= y || y + height <= other.y);
  const crowdAt = (y: number) => fighters.filter((at) => at > y - BODY && at < y + height + BODY).length;
  return rows.filter(isFree).sort((a, b) => crowdAt(a) - crowdAt(b))[0];
}
