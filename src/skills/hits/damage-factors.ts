import type { BonusStat } from "../../combat/stats";

export const EVOLVED_DAMAGE = 1.5;

/** The stats that grow while fighting, in percent of every skill's damage. */
const GROWING: readonly BonusStat[] = [
  "wanjianAttack",
  "rexueFeitengAttack",
  "bailianAttack",
  "tianjiDamageBonus",
];

/** What the fight itself has added to every skill's damage so far. They are added up before they count. */
export function grownDamage(stats: ReadonlyMap<BonusStat, number>): number {
  const percent = GROWING.reduce((sum, key) => sum + (stats.get(key) ?? 0), 0);
  return 1 + Math.max(0, percent) / 100;
}
