import type { BonusStat } from "../../../combat/stats";
import { EVOLVED_DAMAGE, grownDamage } from "../../hits/damage-factors";
import { wholeDamage } from "../../hits/whole-damage";
import type { PublicSkillConfig, PublicSkillInstance } from "../../skill-types";
import type { CasterKit } from "../cast";

/** What else goes into the damage of a public skill. */
interface DamageBonuses {
  /** Bonus stats in percent, without equipment. */
  readonly stats: ReadonlyMap<BonusStat, number>;
  /** What the summoned immortal's talent multiplies. */
  readonly talent: number;
  /** What worn pieces add, in percent. */
  readonly worn?: number;
}

/** One hit, in whole points. The catalogue's numbers are ten times as large as what public skills deal. */
export function publicSkillDamage(
  { config, level, isEvolved }: PublicSkillInstance,
  { stats, talent, worn = 0 }: DamageBonuses,
): number {
  const percent = (key: BonusStat) => stats.get(key) ?? 0;
  const base = (config.baseDamage + config.stackEffect.damagePerLevel * (level - 1)) / 10;
  const damage =
    base *
    (1 + percent("attack") / 100) *
    (1 + (percent("damageBonus") + worn) / 100) *
    (isEvolved ? EVOLVED_DAMAGE : 1) *
    talent *
    grownDamage(stats);
  return Math.max(1, wholeDamage(damage));
}

/** The same by the battle's bonuses as they are now, if not told otherwise. */
export const publicDamageOf = (
  { core, bonus }: CasterKit,
  skill: PublicSkillInstance,
  stats: DamageBonuses["stats"] = core.bonusStats,
  talent = bonus.getImmortalDamageMultiplier(),
): number => publicSkillDamage(skill, { stats, talent, worn: bonus.getWornStat("skillDamage") });

/** One hit of a skill, which may strike many times for a share of its damage. */
export const hitOf = (damage: number, share = 1): number => Math.max(1, Math.floor(share * damage));

/** Those that also fly out take less of the damage by a mere touch. */
const LAUNCHED_TOUCH_SHARE = 0.3;

/** What each touch of an orb takes, at every step. */
export const touchDamage = (damage: number, { hitShare = LAUNCHED_TOUCH_SHARE }: PublicSkillConfig): number =>
  hitOf(damage, hitShare);
