import type { Point } from "../../combat/field";
import type { ItemId } from "../../items/item-registry";
import type { EventBonus } from "../realm/event-types";

interface Items {
  readonly id: ItemId;
  readonly quantity: number;
}

/** What an answer leads to. */
export interface LegacyEventResult {
  readonly description: string;
  readonly immortalDialogue?: string;
  readonly exp?: number;
  readonly hpChange?: number;
  readonly spiritChange?: number;
  readonly materials?: readonly Items[];
  readonly equipment_recipes?: readonly Items[];
  readonly easterEggAchievement?: string;
  /** Nothing comes of these three, so no player is told of them. */
  readonly lingshi?: number;
  /** In percent, for so many milliseconds. */
  readonly buff?: { readonly type: EventBonus; readonly value: number; readonly duration: number };
  readonly specialReward?: string;
}

export interface LegacyEventChoice {
  readonly label: string;
  readonly description: string;
  readonly results: readonly {
    /** Percent. */
    readonly probability: number;
    readonly result: LegacyEventResult;
    readonly nextChoices?: readonly LegacyEventChoice[];
  }[];
}

/** Something to be endured on the field. Times are milliseconds of the battle; without a centre the player is it. */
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
  readonly immortalComment?: string;
}

/** An event that asks, or one that happens on the field. */
export type LegacyRealmEvent = Told &
  ({ readonly choices: readonly LegacyEventChoice[] } | { readonly trial: Trial });
