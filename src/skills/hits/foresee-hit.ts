import type { BonusStat } from "../../combat/stats";
import { gameState } from "../../core/state/game-state";
import type { CasterKit } from "../casters/cast";
import { icicleDamage } from "../casters/immortals/ling-shuangyue";
import { waveDamage } from "../casters/immortals/parallel-waves";
import { cloneDamage, cloneStrikes, counterDamage } from "../casters/immortals/qin-wuyou";
import { cutDamage } from "../casters/immortals/su-wangji";
import { touchedShare } from "../casters/public/orbit-rings";
import { hitOf, publicDamageOf, touchDamage } from "../casters/public/public-skill-damage";
import { bladeDamage } from "../casters/public/wind-blades";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { getSkillEvolution } from "../catalogue/skill-evolutions";
import { getSkillConfig, isImmortalSkillId, isPublicSkillId } from "../catalogue/skill-lookup";
import { flameShieldDamage } from "../passives/reactive-effects";
import type {
  ImmortalSkillId,
  ImmortalSkillInstance,
  PublicSkillInstance,
  SkillId,
  SkillInstance,
} from "../skill-types";
import { STEPS_PER_SECOND } from "./frame-steps";

/** What a card tells of a skill's blows. */
export interface ForeseenHit {
  /** Of one blow; of unequal ones the heaviest. */
  readonly damage: number;
  /** How many of them a cast lands one after the other, where levels change that. */
  readonly strikes?: number;
  /** What comes together in a second for whoever stands in their way, where they are too quick to be told one by one. */
  readonly perSecond?: number;
}

/** Whose blows are neither all of the skill's damage nor always the same share of it: those who strike ask here too. */
const BLOWS: Readonly<
  Partial<
    Record<
      SkillId,
      (damage: number, skill: SkillInstance, stats: ReadonlyMap<BonusStat, number>) => number | ForeseenHit
    >
  >
> = {
  wind_blade: bladeDamage,
  wangji_slash: (damage, { isEvolved }) => cutDamage(damage, isEvolved ? 3 : 2),
  ling_bingzhui_zhen: icicleDamage,
  qin_pokong_jianqi: waveDamage,
  qin_canying_jian: (damage, skill) => ({ damage: cloneDamage(damage, skill), strikes: cloneStrikes(skill) }),
  qin_duanjian_zhongzhu: (_, skill, stats) => counterDamage(skill, stats),
  flame_shield: (_, skill) => flameShieldDamage(skill),
};

function blowOf(whole: number, skill: SkillInstance, stats: ReadonlyMap<BonusStat, number>): ForeseenHit {
  const { id, hitShare } = skill.config;
  if ("behavior" in skill.config && skill.config.behavior === "orbit") {
    const damage = touchDamage(whole, skill.config);
    const share = touchedShare(skill as PublicSkillInstance);
    return { damage, perSecond: Math.round(STEPS_PER_SECOND * damage * share) };
  }
  const blow = BLOWS[id]?.(whole, skill, stats) ?? whole;
  const hit = typeof blow === "number" ? { damage: blow } : blow;
  return { ...hit, damage: hitOf(hit.damage, hitShare) };
}

/** What an immortal's skill takes at level 1 from whoever has nothing else yet; 0 for what doesn't strike. */
export function bareHit(id: ImmortalSkillId): number {
  const config = IMMORTAL_SKILLS[id];
  const skill = { config, level: 1, currentCooldown: 0, isEvolved: false };
  return config.baseDamage > 0 ? blowOf(config.baseDamage, skill, new Map()).damage : 0;
}

/**
 * How hard a skill would hit at a level, as strong as the player is by now, but for what will be taken back; nothing
 * for what doesn't strike.
 */
export function foreseeHit(kit: CasterKit, id: string, level: number): ForeseenHit | undefined {
  if (!isPublicSkillId(id) && !isImmortalSkillId(id)) return undefined;
  const config = getSkillConfig(id);
  if (config.baseDamage <= 0) return undefined;
  const evolution = getSkillEvolution(id, gameState.battleState?.realm);
  const isEvolved = !!evolution && level >= evolution.requiredLevel;
  const skill: SkillInstance = { config, level, currentCooldown: 0, isEvolved };

  const { core, bonus, damage: engine } = kit;
  const stats = bonus.lastingStats();
  const isOwned = isPublicSkillId(id) ? core.publicSkills.has(id) : core.learnedSkills.has(id);
  const talent = bonus.getImmortalDamageMultiplier(!isOwned && config.element === "sword" ? 1 : 0);
  const whole = isPublicSkillId(id)
    ? publicDamageOf(kit, skill as PublicSkillInstance, stats, talent)
    : engine.calculateDamage(skill as ImmortalSkillInstance, stats, talent);
  return blowOf(whole, skill, stats);
}
