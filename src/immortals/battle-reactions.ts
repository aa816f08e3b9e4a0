import { pick } from "../core/random";
import type { ReactionLines } from "../i18n/emotion-lines";
import { reactionLinesOf } from "./emotion-lines";

type Situation = "killStreak" | "closeCall" | "longIdle";

const COOLDOWN_MS = 10_000;
const STREAK = { COUNT: 5, WINDOW_MS: 3000 };
const IDLE_MS = 5000;

/**
 * What the turns of a fight make an immortal say. All times are the battle's own. A reaction that comes while the
 * immortal speaks is dropped: late praise is none.
 */
export class BattleReactions {
  private readonly lines: ReactionLines | undefined;
  private kills: number[] = [];
  private idleMs = 0;
  private lastAt = Number.NEGATIVE_INFINITY;

  constructor(
    immortalId: string,
    private readonly playTime: () => number,
    /** False when somebody speaks already. */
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
    const time = this.playTime();
    this.idleMs = 0;
    this.kills = [...this.kills, time].filter((killedAt) => time - killedAt < STREAK.WINDOW_MS);
    if (this.kills.length < STREAK.COUNT) return;
    this.kills = [];
    this.reactTo("killStreak");
  }

  reactTo(situation: Situation): void {
    const lines = this.lines?.[situation];
    const time = this.playTime();
    if (!lines?.length || time - this.lastAt < COOLDOWN_MS) return;
    if (this.say(pick(lines))) this.lastAt = time;
  }
}
