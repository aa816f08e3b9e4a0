/*
 * Follows one trial by adding up the time and comparing the player's distance from a fixed centre
 * with the current radius. `update` drives it: straying from a safe zone hurts, staying away from
 * a protected place fails the trial, and other types just run out their time. Once `isOver` holds,
 * further updates do nothing.
 */
import type { Point } from "../../combat/field";
import { hurt } from "../../combat/health";
import { gameState } from "../../core/state/game-state";
import type { Trial } from "./question-types";

/** So long at a time whoever protects somebody may stay away. */
const AWAY_MS = 3000;

type OfType<Type extends Trial["type"]> = Extract<Trial, { type: Type }>;

/** One trial from its start to its end. */
export class FieldTrial {
  readonly centre: Point;
  elapsedMs = 0;
  hasFailed = false;
  private awayMs = 0;

  constructor(
    readonly trial: Trial,
    private readonly playerPosition: () => Point,
  ) {
    // A trial without a centre of its own is held where the player stands at the start.
    this.centre = ("centre" in trial && trial.centre) || playerPosition();
  }

  get isOver(): boolean {
    const { duration, type } = this.trial;
    // A survival trial with a duration of 0 doesn't end by time.
    return this.hasFailed || (this.elapsedMs >= duration && !(type === "survival" && duration === 0));
  }

  /** Of the safe ground by now. */
  get radius(): number {
    const { trial } = this;
    if (trial.type === "protection") return trial.radius;
    if (trial.type !== "safe_zone") return Number.POSITIVE_INFINITY;
    // From 300 at a rate of 20, five seconds leave 200, unless `minRadius` is larger.
    return Math.max(trial.minRadius, trial.initialRadius - (trial.shrinkRate * this.elapsedMs) / 1000);
  }

  update(elapsedMs: number): void {
    if (this.isOver) return;
    this.elapsedMs += elapsedMs;
    const { x, y } = this.playerPosition();
    const isOutside = Math.hypot(x - this.centre.x, y - this.centre.y) > this.radius;
    if (this.trial.type === "safe_zone" && isOutside) this.strikeStray(this.trial, elapsedMs);
    if (this.trial.type === "protection") this.protect(this.trial, isOutside ? elapsedMs : undefined);
  }

  private strikeStray({ damagePerSecond }: OfType<"safe_zone">, elapsedMs: number): void {
    hurt((damagePerSecond * elapsedMs) / 1000, "storm", { source: "spirit_storm" });
  }

  private protect({ exp }: OfType<"protection">, outsideMs: number | undefined): void {
    // One update inside wipes the count, so it takes three unbroken seconds away to fail.
    this.awayMs = outsideMs === undefined ? 0 : this.awayMs + outsideMs;
    this.hasFailed = this.awayMs >= AWAY_MS;
    // Paid only once, as the next update returns early.
    if (this.isOver && !this.hasFailed) gameState.addExp(exp);
  }
}
