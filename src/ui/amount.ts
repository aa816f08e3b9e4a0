import type { IconKey } from "./icons/icon-catalogue";

/** So much of something that a player owns, to be paid or received. */
export interface Amount {
  readonly icon: IconKey;
  readonly color?: number;
  readonly amount: number;
  /** How much of it the player has by now. */
  readonly owned: number;
}

/** A number of things owned or paid: "12,500", the same in every language. */
export const formatAmount = (amount: number): string => Math.round(amount).toLocaleString("en-US");
