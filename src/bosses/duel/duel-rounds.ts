import type { Point } from "../../combat/field";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import type { BossEnemy, DuelRoundState } from "../boss-enemy";
import type { DuelConfig } from "../boss-types";
import type { BossWeaknessSystem, RoundResult } from "./boss-weakness-system";

const ROUND_START_DURATION = 2000;
const ROUND_EVALUATE_DURATION = 2000;
const ULTIMATE = { ROUNDS: [3, 5], DELAY_MS: 1000 } as const;

/** A stick of incense, unless a duel has one of its own. */
export const INCENSE_DEFAULTS = { totalTime: 100_000, roundCount: 5 } as const;

export type DuelGrade = "S" | "A" | "B" | "C";

/** The least share of rounds whose weakness was hit. */
const GRADES: readonly (readonly [DuelGrade, number])[] = [
  ["S", 1],
  ["A", 0.8],
  ["B", 0.6],
];

function gradeOf(results: readonly RoundResult[]): DuelGrade {
  const share = results.filter((result) => result === "hit").length / results.length;
  return GRADES.find(([, least]) => share >= least)?.[0] ?? "C";
}

/** The round by the incense, from 1 on. The demon's own may lag behind: it takes its time between two of them. */
export const incenseRoundAt = (burntMs: number, { totalTime, roundCount }: DuelConfig): number =>
  Math.min(roundCount, Math.floor((burntMs * roundCount) / totalTime) + 1);

type Duelist = Pick<
  BossEnemy,
  | "isAlive"
  | "worldX"
  | "worldY"
  | "setRoundState"
  | "setWeaknessDamageMult"
  | "healBoss"
  | "executeDuelUltimate"
>;

/** Shows what happens in a duel. */
export interface DuelShow {
  /** The incense has burnt down to the next mark. */
  turnIncense(round: number): void;
  beginRound(action: string): void;
  endRound(result: RoundResult, hitStreak: number): void;
  endDuel(results: readonly RoundResult[], grade: DuelGrade): void;
}

/** The rounds of a duel: they go by the incense, and each ends with the demon open, or healed, or neither. */
export class DuelRounds {
  burntMs = 0;
  /** From 1 on; 0 before the first. */
  round = 0;
  private isIncensePaused = false;
  private state: DuelRoundState = "idle";
  private stateMs = 0;
  private hasUnleashed = false;
  private hitStreak = 0;
  private readonly results: RoundResult[] = [];

  constructor(
    private readonly boss: Duelist,
    private readonly config: DuelConfig,
    private readonly weaknesses: BossWeaknessSystem,
    private readonly show: DuelShow,
    private readonly firstRoundAfterMs: number,
  ) {}

  private get incenseRound(): number {
    return incenseRoundAt(this.burntMs, this.config);
  }

  update(elapsedMs: number, player: Point): void {
    const { boss } = this;
    if (!boss.isAlive) return;
    this.stateMs += elapsedMs;
    this.burn(elapsedMs);
    const { state, stateMs, round } = this;
    if (state === "round_start") {
      if (stateMs >= ROUND_START_DURATION) this.enterRoundActive();
    } else if (state === "round_active") {
      this.weaknesses.update(elapsedMs, player, { x: boss.worldX, y: boss.worldY });
      if (stateMs >= ULTIMATE.DELAY_MS) this.tryUltimate();
    } else if (state === "round_evaluate") {
      if (stateMs >= ROUND_EVALUATE_DURATION) this.onRoundEvaluateComplete();
    } else if (round === 0 && stateMs >= this.firstRoundAfterMs) this.startDuelRound(1);
  }

  /** The incense alone stands still: whatever the round is at goes on. */
  pauseIncense(): void {
    this.isIncensePaused = true;
  }
  resumeIncense(): void {
    this.isIncensePaused = false;
  }

  private burn(elapsedMs: number): void {
    if (this.isIncensePaused) return;
    const { totalTime } = this.config;
    const before = this.incenseRound;
    const wasBurning = this.burntMs < totalTime;
    this.burntMs = Math.min(totalTime, this.burntMs + elapsedMs);
    const { incenseRound } = this;
    if (incenseRound !== before) this.show.turnIncense(incenseRound);
    // The last round ends when nothing is left to burn.
    const isRoundOver = incenseRound !== before || (wasBurning && this.burntMs === totalTime);
    if (isRoundOver && this.state === "round_active") this.evaluateCurrentRound();
  }

  private enter(state: DuelRoundState): void {
    this.state = state;
    this.stateMs = 0;
    this.boss.setRoundState(state, this.round);
  }

  private startDuelRound(round: number): void {
    this.round = round;
    this.hasUnleashed = false;
    this.enter("round_start");
    const weakness = this.weaknesses.getRoundWeakness(round);
    if (!weakness) return;
    const { type, isTruth } = weakness;
    eventBus.emit(GameEvents.BOSS_DIALOGUE, {
      text: this.weaknesses.getHintText(weakness),
      isLie: !isTruth,
    });
    eventBus.emit(GameEvents.BOSS_ROUND_START, { round, weaknessType: type, isTruth });
  }

  private enterRoundActive(): void {
    const { weaknesses, round } = this;
    this.enter("round_active");
    weaknesses.startRound(round);
    const weakness = weaknesses.getRoundWeakness(round);
    if (weakness) this.show.beginRound(weaknesses.getActionText(weakness));
  }

  private tryUltimate(): void {
    if (this.hasUnleashed) return;
    this.hasUnleashed = true;
    if (ULTIMATE.ROUNDS.some((round) => round === this.round)) this.boss.executeDuelUltimate();
  }

  private evaluateCurrentRound(): void {
    const { boss, config, round, results } = this;
    this.enter("round_evaluate");
    const result = this.weaknesses.evaluateRound();
    this.hitStreak = result === "hit" ? this.hitStreak + 1 : 0;
    results.push(result);
    if (result === "hit") {
      boss.setWeaknessDamageMult(config.rewardMult);
      eventBus.emit(GameEvents.BOSS_WEAKNESS_HIT, { round });
    } else if (result === "trapped") {
      boss.healBoss(config.trapHealPercent);
      eventBus.emit(GameEvents.BOSS_WEAKNESS_TRAP, { round });
    }
    this.show.endRound(result, this.hitStreak);
    eventBus.emit(GameEvents.BOSS_ROUND_END, { round, result });
  }

  private onRoundEvaluateComplete(): void {
    const { boss, config, results, round } = this;
    boss.setWeaknessDamageMult(1);
    if (round < config.roundCount) {
      this.startDuelRound(round + 1);
      return;
    }
    // The incense is ash, and the demon fights on.
    this.enter("idle");
    this.show.endDuel(results, gradeOf(results));
  }
}
