import { pick } from "../core/random";
import { msSince, now } from "../core/time";
import type { ReactionLines } from "../i18n/emotion-lines";
import { reactionLinesOf } from "./emotion-lines";

type Situation = "killStreak" | "closeCall" | "longIdle";

const COOLDOWN_MS = 10_000;
const STREAK = { COUNT: 5, WINDOW_MS: 3000 };
const IDLE_MS = 5000;

/**
 * What the turns of a fight make an immortal say. A reaction that comes while the immortal speaks is dropped: late
 * praise is none.
 */
export class BattleReactions {
  private readonly lines: ReactionLines | undefined;
  private kills: number[] = [];
  private idleMs = 0;
  private lastAt = Number.NEGATIVE_INFINITY;

  constructor(
    immortalId: string,
    /** False while the immortal speaks. */
    private readonly say: (line: string) => boolean,
  ) {
    this.lines = reactionLinesOf(immortalId);
  }

  update(elapsedMs: number): void {
    this.idleMs += elapsedMs;
    if (this.idleMs < IDLE_MS) return;
    this.idleMs = 0;
    this.reactTo("longIdle");
  }

  recordKill(): void {
    this.idleMs = 0;
    this.kills = [...this.kills, now()].filter((killedAt) => msSince(killedAt) < STREAK.WINDOW_MS);
    if (this.kills.length < STREAK.COUNT) return;
    this.kills = [];
    this.reactTo("killStreak");
  }

  reactTo(situation: Situation): void {
    const lines = this.lines?.[situation];
    if (!lines?.length || msSince(this.lastAt) < COOLDOWN_MS) return;
    if (this.say(pick(lines))) this.lastAt = now();
  }
}
