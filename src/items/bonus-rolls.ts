/*
 * Rolls the extra stats of a new piece. Each quality has a pool of rows with a weight and a range;
 * a draw picks a row by weight, takes it out of the pool and rolls a value from its range. This
 * goes on until the count is reached or the pool is empty, so a count above the pool's size gives
 * one stat for each row.
 */
import type { WornStat } from "../combat/stats";
import { random, randomInt } from "../core/random";
import type { ItemQuality, StatBonus } from "./item-types";

interface BonusStatRange {
  readonly stat: WornStat;
  readonly min: number;
  readonly max: number;
  /**
   * Belongs to the row, not to the stat: gray pieces roll defense as a plain number, the others in
   * percent.
   */
  readonly isPercent: boolean;
  readonly weight: number;
}

const row = (
  stat: WornStat,
  min: number,
  max: number,
  weight: number,
  isPercent = false,
): BonusStatRange => ({
  stat,
  min,
  max,
  weight,
  isPercent,
});
const percentRow = (stat: WornStat, min: number, max: number, weight: number) =>
  row(stat, min, max, weight, true);

const FINEST: readonly BonusStatRange[] = [
  row("hp", 20, 40, 15),
  percentRow("defense", 8, 12, 12),
  row("spirit", 12, 20, 15),
  row("attack", 8, 15, 15),
  percentRow("critRate", 5, 8, 12),
  percentRow("critDamage", 10, 20, 10),
  percentRow("moveSpeed", 5, 8, 8),
  percentRow("cooldownReduction", 3, 6, 8),
  percentRow("spiritRegen", 5, 10, 5),
];

/** What a piece of each quality can roll beside its own stats. */
const BONUS_STAT_POOLS: Readonly<Record<ItemQuality, readonly BonusStatRange[]>> = {
  gray: [
    row("attack", 2, 5, 25),
    row("defense", 1, 3, 20),
    row("hp", 5, 15, 25),
    percentRow("moveSpeed", 1, 3, 15),
    row("spirit", 3, 8, 15),
  ],
  green: [
    row("hp", 10, 20, 30),
    percentRow("defense", 3, 5, 20),
    row("spirit", 5, 10, 25),
    row("attack", 5, 10, 25),
  ],
  blue: [
    row("hp", 15, 30, 20),
    percentRow("defense", 5, 8, 15),
    row("spirit", 8, 15, 20),
    row("attack", 8, 15, 20),
    percentRow("critRate", 3, 5, 15),
    percentRow("moveSpeed", 3, 5, 10),
  ],
  purple: FINEST,
  orange: FINEST,
};

/** The further stats of a new copy; no stat comes twice. */
export function rollBonusStats(quality: ItemQuality, count: number): StatBonus[] {
  const pool = BONUS_STAT_POOLS[quality];
  // Later draws keep the weight of what is gone: it falls in equal shares to what is left.
  const total = pool.reduce((sum, { weight }) => sum + weight, 0);
  let left = [...pool];
  const rolled: StatBonus[] = [];
  while (rolled.length < count && left.length > 0) {
    let rest = random() * total;
    const drawn =
      left.find(({ weight }) => {
        // The gray pool weighs 100. A draw of 99.9 passes 25, 20, 25 and 15 and lands on spirit.
        // With spirit gone, the same draw passes all four rows and has 14.9 over; nothing is
        // found, and the pick by index takes one.
        rest -= weight;
        return rest <= 0;
      }) ?? left[randomInt(0, left.length - 1)]!;
    left = left.filter((candidate) => candidate !== drawn);
    rolled.push({
      stat: drawn.stat,
      value: randomInt(drawn.min, drawn.max),
      isPercent: drawn.isPercent,
    });
  }
  return rolled;
}
