import type { Point } from "../../combat/field";
import { getDataText } from "../../core/locale";
import { pick, random } from "../../core/random";
import type { ImmortalClass } from "../../immortals/immortal-catalogue";
import { DUEL_CLASSES, WEAKNESS_POOLS, type WeaknessType } from "./weakness-catalogue";
import { WeaknessTrial } from "./weakness-trial";

const MOST_LIES = 2;

export type RoundResult = "hit" | "trapped" | "dodged" | "missed";

export interface RoundWeakness {
  readonly type: WeaknessType;
  /** Whether the demon has let slip what hurts it, or would like the player to do it. */
  readonly isTruth: boolean;
}

/** Which weakness the demon has in each round of a duel, whether it lies about it, and what the player makes of it. */
export class BossWeaknessSystem {
  readonly roundWeaknesses: readonly RoundWeakness[];
  private current: RoundWeakness | undefined;
  /** From the round's first moment on. */
  private running: WeaknessTrial | undefined;

  constructor(
    private readonly immortalClass: ImmortalClass,
    roundCount: number,
  ) {
    this.roundWeaknesses = drawRounds(immortalClass, roundCount);
  }

  get trial(): WeaknessTrial | undefined {
    return this.running;
  }
  get progress(): number {
    return this.running?.progress ?? 0;
  }

  /** Rounds count from 1. */
  getRoundWeakness(round: number): RoundWeakness | undefined {
    return this.roundWeaknesses[round - 1];
  }

  startRound(round: number): void {
    this.current = this.getRoundWeakness(round);
    this.running = undefined;
  }

  update(elapsedMs: number, player: Point, boss: Point): void {
    if (!this.current) return;
    this.running ??= new WeaknessTrial(this.current.type, player, boss);
    this.running.update(elapsedMs, player, boss);
  }

  evaluateRound(): RoundResult {
    const isDone = this.running?.isDone ?? false;
    this.running = undefined;
    if (this.current?.isTruth === false) return isDone ? "trapped" : "dodged";
    return isDone ? "hit" : "missed";
  }

  /** What the demon says of it. */
  getHintText({ type, isTruth }: RoundWeakness): string {
    return this.textOf(type, isTruth ? "truthHint" : "lieHint");
  }
  /** The deed itself, in a few words. */
  getActionText({ type }: RoundWeakness): string {
    return this.textOf(type, "actionText");
  }

  private textOf(type: WeaknessType, field: string): string {
    return getDataText("weakness", `${DUEL_CLASSES[this.immortalClass].family}_${type}`, field);
  }
}

/** No weakness returns before all others were there. The demon begins with the truth, and never lies three times running. */
function drawRounds(immortalClass: ImmortalClass, roundCount: number): readonly RoundWeakness[] {
  const { family, lieChance } = DUEL_CLASSES[immortalClass];
  const pool: readonly WeaknessType[] = WEAKNESS_POOLS[family];
  let left = pool;
  let lies = 0;
  return Array.from({ length: roundCount }, (_, index) => {
    if (left.length === 0) left = pool;
    const type = pick(left);
    left = left.filter((other) => other !== type);
    const isTruth = index === 0 || lies >= MOST_LIES || random() > lieChance;
    lies = isTruth ? 0 : lies + 1;
    return { type, isTruth };
  });
}
