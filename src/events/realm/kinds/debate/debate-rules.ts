import { random } from "../../../../core/random";

export const DEBATE_ROUNDS = [
  { sweetSpotRatio: 0.3, needleSpeed: 200, timeLimit: 4000 },
  { sweetSpotRatio: 0.2, needleSpeed: 280, timeLimit: 4000 },
  { sweetSpotRatio: 0.12, needleSpeed: 360, timeLimit: 4000 },
] as const;
/** The needle's way, in pixels. */
export const GAUGE_WIDTH = 280;
/** Before each round, and after the last. */
const PAUSE_MS = 800;
/** The bright part begins here at the earliest: the needle starts at 0, where a tap must not hit at once. */
const FIRST_SPOT = 0.08;

/** A needle runs to and fro, and three times the player has to stop it at the right place. All places from 0 to 1. */
export class Debate {
  round = 0;
  hits = 0;
  needle = 0;
  isRunning = false;
  sweetSpot = { from: 0, to: 0 };
  private direction = 1;
  private waitedMs = 0;
  private roundMs = 0;

  constructor(private readonly onLocked: (isHit: boolean) => void) {}

  get isOver(): boolean {
    return this.round === DEBATE_ROUNDS.length && this.waitedMs >= PAUSE_MS;
  }

  get remainingMs(): number {
    const limit = DEBATE_ROUNDS[this.round]?.timeLimit ?? 0;
    return this.isRunning ? Math.max(0, limit - this.roundMs) : 0;
  }

  update(ms: number): void {
    if (this.isRunning) this.moveNeedle(ms);
    else if (!this.isOver) {
      this.waitedMs += ms;
      if (this.waitedMs >= PAUSE_MS) this.startRound();
    }
  }

  private startRound(): void {
    const round = DEBATE_ROUNDS[this.round];
    if (!round) return;
    const from = FIRST_SPOT + random() * (1 - round.sweetSpotRatio - FIRST_SPOT);
    this.sweetSpot = { from, to: from + round.sweetSpotRatio };
    this.needle = 0;
    this.direction = 1;
    this.roundMs = 0;
    this.waitedMs = 0;
    this.isRunning = true;
  }

  private moveNeedle(ms: number): void {
    const { needleSpeed, timeLimit } = DEBATE_ROUNDS[this.round]!;
    this.needle += (this.direction * needleSpeed * ms) / 1000 / GAUGE_WIDTH;
    if (this.needle >= 1) this.direction = -1;
    if (this.needle <= 0) this.direction = 1;
    this.needle = Math.min(1, Math.max(0, this.needle));
    this.roundMs += ms;
    // Time that runs out stops the needle too, wherever it is.
    if (this.roundMs >= timeLimit) this.lock();
  }

  lock(): void {
    if (!this.isRunning) return;
    const { needle, sweetSpot } = this;
    const isHit = needle >= sweetSpot.from && needle <= sweetSpot.to;
    if (isHit) this.hits++;
    this.isRunning = false;
    this.round++;
    this.onLocked(isHit);
  }
}
