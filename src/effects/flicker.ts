/**
 * Dice for what only decorates. They are apart from the game's own, so that a battle takes the same course however
 * many sparks fly in it.
 */
import { seededDice } from "../core/random";

const roll = seededDice(20240917);

/** From `min` up to `max`. */
export const between = (min: number, max: number): number => min + roll() * (max - min);

/** Up to `reach` to either side of 0. */
export const around = (reach: number): number => (roll() * 2 - 1) * reach;

export const anyAngle = (): number => roll() * Math.PI * 2;

export const oneOf = <T>(list: readonly T[]): T => list[Math.floor(roll() * list.length)]!;
