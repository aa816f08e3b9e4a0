/*
 * Finds a skill's config, pool, starting skills and name from its id. Public and immortal skills
 * live in two catalogues, and the two guards tell which one an id belongs to. The lookups by
 * immortal accept any string and answer an unknown one with an empty list or undefined.
 */
import { entryOf } from "../../core/entry-of";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { isImmortalId } from "../../immortals/immortal-catalogue";
import { PET_CATALOGUE, PET_IDS } from "../../pets/pet-catalogue";
import type { ImmortalSkillId, PublicSkillId, SkillConfig, SkillId } from "../skill-types";
import { IMMORTAL_SKILLS, IMMORTAL_START_SKILLS } from "./immortal-skills";
import { PUBLIC_SKILLS } from "./public-skills";
import { IMMORTAL_SKILL_POOLS, type SkillPoolConfig } from "./skill-pools";

export const isPublicSkillId = (id: string): id is PublicSkillId => Object.hasOwn(PUBLIC_SKILLS, id);
export const isImmortalSkillId = (id: string): id is ImmortalSkillId => Object.hasOwn(IMMORTAL_SKILLS, id);

/**
 * The type leaves only the two catalogues, so whatever isn't public must be an immortal's. A plain
 * string has to pass one of the guards first, as `describeSkill` does.
 */
export const getSkillConfig = (id: SkillId): SkillConfig =>
  isPublicSkillId(id) ? PUBLIC_SKILLS[id] : IMMORTAL_SKILLS[id];

/** The skills that an immortal brings to the start of play. */
export const startSkillsOf = (immortalId: string): readonly ImmortalSkillId[] =>
  isImmortalId(immortalId) ? IMMORTAL_START_SKILLS[immortalId] : [];

export const skillPoolOf = (immortalId: string | null | undefined): SkillPoolConfig | undefined =>
  immortalId && isImmortalId(immortalId) ? IMMORTAL_SKILL_POOLS[immortalId] : undefined;

/** What every pet can do. */
const BASIC_SKILLS: Readonly<Partial<Record<string, UiKey>>> = {
  basic_attack: "stat.basicAttack",
  basic_attract: "stat.basicAttract",
  basic_heal: "stat.basicHeal",
  basic_shield: "pet.funcShield",
  basic_taunt: "pet.funcTaunt",
  basic_enhance: "pet.funcEnhance",
};

/** The name to show for a skill of heroes, immortals or pets; an unknown id gives itself. */
export function getSkillDisplayName(id: string): string {
  const basic = entryOf(BASIC_SKILLS, id);
  // The dictionary comes first, then the basic skills, then the pets. `||` rather than `??`,
  // because an empty name must also fall through to the next.
  return getDataText("skills", id, "name") || (basic ? translate(basic) : petSkillName(id)) || id;
}

function petSkillName(id: string): string {
  // If several pets share the skill, the first in PET_IDS gives the name.
  const owner = PET_IDS.find((pet) => PET_CATALOGUE[pet].skills.some((skill) => skill.id === id));
  return owner ? getDataText("pets", owner, `skills.${id}.name`) : "";
}
