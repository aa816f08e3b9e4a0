import type { Point } from "../../combat/field";

/** What an answer leads to. */
export interface QuestionOutcome {
  readonly description: string;
  readonly exp?: number;
  readonly hpChange?: number;
  readonly spiritChange?: number;
  readonly items?: readonly { readonly id: string; readonly quantity: number }[];
  readonly easterEggAchievement?: string;
}

export interface QuestionChoice {
  readonly label: string;
  readonly description: string;
  readonly results: readonly {
    /** Percent. */
    readonly probability: number;
    readonly result: QuestionOutcome;
    readonly nextChoices?: readonly QuestionChoice[];
  }[];
}

/** Something that is to be endured on the field. Times are milliseconds of the battle; without a centre the player is it. */
export type Trial = { readonly duration: number } & (
  | { readonly type: "madness" }
  /** Without a duration it has no end. */
  | { readonly type: "survival" }
  | {
      readonly type: "safe_zone";
      readonly centre?: Point;
      readonly initialRadius: number;
      readonly minRadius: number;
      /** Pixels a second. */
      readonly shrinkRate: number;
      readonly damagePerSecond: number;
    }
  | {
      readonly type: "protection";
      readonly centre?: Point;
      readonly radius: number;
      readonly exp: number;
    }
);

interface Told {
  readonly id: string;
  readonly name: string;
  readonly description: readonly string[];
}

/** An event that asks, or one that happens on the field. */
export type QuestionEvent = Told &
  ({ readonly choices: readonly QuestionChoice[] } | { readonly trial: Trial });
