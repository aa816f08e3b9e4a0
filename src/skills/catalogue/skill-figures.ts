import { fillText, getDataText } from "../../core/locale";
import type { SkillId } from "../skill-types";
import { getSkillEvolution } from "./skill-evolutions";
import { getSkillConfig, isImmortalSkillId, isPublicSkillId } from "./skill-lookup";

type Figure = (level: number, isEvolved: boolean) => number;

/**
 * What some skills give at each level, in the unit of their descriptions. Those who give it ask here, and so do the
 * cards; the other passives' figures are their `passiveEffect`.
 */
export const SKILL_FIGURES = {
  /** Percent of harm that is kept away. */
  iron_body: (level) => 3 * level,
  earth_shield: (level, isEvolved) => (isEvolved ? 50 : 30 + 3 * (level - 1)),
  ayuan_budong_mingwang: (level) => 30 + 3 * (level - 1),
  /** Percent of EXP. */
  ling_zhishi_fengyin: (level) => (level > 1 ? 25 : 15),
  /** Percent of speed that enemies lose. */
  ling_bingfeng_lingyu: (level) => 30 + 3 * (level - 1),
  /** Percent of damage. */
  zhuge_tianji_tuiyan: (level) => 25 + 3 * (level - 1),
  ayuan_tongxin_wuwei: (level) => 25 + 2.5 * (level - 1),
  /** Chances in percent. */
  zhuge_jiguan_suanjin: (level, isEvolved) => 30 + 4 * (level - 1) + (isEvolved ? 20 : 0),
  qin_duanjian_zhongzhu: (level, isEvolved) => (isEvolved ? 30 : 15 + 3 * (level - 1)),
  /** So much pain tempers once. */
  zhong_bailian_chenggang: (level) => 100 - 10 * (level - 1),
  /** Seconds that each sword stands. */
  qin_wanjian_guizong: (level) => 4 + level,
} as const satisfies Partial<Record<SkillId, Figure>>;

/** The figure in a skill's description; nothing where no level changes it. */
function figureAt(id: SkillId, level: number): number | undefined {
  const figures: Partial<Record<SkillId, Figure>> = SKILL_FIGURES;
  const evolution = getSkillEvolution(id);
  const figure = figures[id]?.(level, !!evolution && level >= evolution.requiredLevel);
  const { passiveEffect } = getSkillConfig(id);
  return figure ?? (passiveEffect && passiveEffect.value + passiveEffect.valuePerLevel * (level - 1));
}

/** What a skill does at a level. */
export function describeSkill(id: string, level = 1): string {
  const text = getDataText("skills", id, "description");
  if (!isPublicSkillId(id) && !isImmortalSkillId(id)) return text;
  const value = figureAt(id, level);
  return value === undefined ? text : fillText(text, { value });
}
