/** The only dice of the game. */
let dice: () => number = Math.random;

/** Replaces the dice; without an argument the system's own return. */
export function setRandom(next: () => number = Math.random): void {
  dice = next;
}

/** At least 0 and below 1. */
export const random = (): number => dice();

/** A whole number from `min` to `max`, both included. */
export const randomInt = (min: number, max: number): number => min + Math.floor(dice() * (max - min + 1));

/** A number from `min` up to `max`. */
export const randomBetween = (min: number, max: number): number => min + dice() * (max - min);

/** True with the given probability (0 to 1). */
export const chance = (probability: number): boolean => dice() < probability;

/** One entry, each as likely as the others. The list must not be empty. */
export function pick<T>(list: readonly T[]): T {
  return list[Math.floor(dice() * list.length)]!;
}

/** One entry by weight; nothing when no weight is positive. */
export function pickWeighted<T>(list: readonly T[], weightOf: (entry: T) => number): T | undefined {
  const total = list.reduce((sum, entry) => sum + Math.max(0, weightOf(entry)), 0);
  let rest = dice() * total;
  for (const entry of list) {
    rest -= Math.max(0, weightOf(entry));
    if (rest < 0) return entry;
  }
  return undefined;
}

/** Repeatable dice from a whole number, for tests and replays. */
export function seededDice(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}
