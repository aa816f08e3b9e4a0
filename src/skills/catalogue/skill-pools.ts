import type { RealmId } from "../../core/config";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import type { PublicSkillId, SkillId } from "../skill-types";
import { IMMORTAL_EXCLUSIVE_SKILLS } from "./immortal-skills";

export const FANREN_SKILL_POOL: readonly PublicSkillId[] = [
  "lingyun_arrow",
  "wuxing_orb",
  "soul_bell",
  "flying_stone",
  "poison_gu",
  "thunder_palm",
  "fire_rain",
  "ice_spike",
  "earth_slash",
  "protection_talisman",
  "sword_control",
  "soul_banner",
  "iron_shirt",
  "lightness_skill",
  "spirit_gathering",
  "blood_thirst",
  "star_absorption",
  "turtle_breath",
  "armor_break",
  "skill_mastery",
];

export const LIANQI_SKILL_POOL: readonly PublicSkillId[] = [
  "wind_blade",
  "fog_bomb",
  "spirit_chain",
  "earth_shield",
  "swift_dodge",
  "mana_surge",
  "flame_ring",
  "frost_nova",
  "life_steal",
  "shadow_step",
  "sword_control",
  "soul_banner",
  "thunder_palm",
  "wuxing_orb",
  "sky_fire",
  "lianqi_blade_storm",
  "lianqi_gravity_well",
  "lianqi_iron_thorns",
  "lianqi_phantom_dash",
  "lianqi_ice_prison",
];

/** What the library asks for a skill, in spirit stones. All others of the pools are free. */
const SKILL_UNLOCK_PRICES: Readonly<Partial<Record<SkillId, number>>> = {
  poison_gu: 500,
  sword_control: 500,
  spirit_gathering: 500,
  soul_banner: 1000,
  wuxing_orb: 1500,
  lianqi_gravity_well: 1500,
  life_steal: 1000,
  mana_surge: 800,
};

/** How many skills a player of each realm may seal. */
export const SKILL_SEAL_LIMITS: Readonly<Record<RealmId, number>> = {
  fanren: 3,
  lianqi: 5,
  zhuji: 8,
  jiedan: 8,
  yuanying: 8,
  huashen: 8,
};

export interface SkillPoolConfig {
  /** The immortal's own skills, and the public ones that suit them. */
  readonly corePool: readonly SkillId[];
  readonly extendedPool: readonly SkillId[];
  /** How often a card comes from the core pool. */
  readonly coreProbability: number;
}

/** An immortal's own skills and a few that suit them; then the rest of a realm's pool, without what doesn't. */
function createPool(
  immortal: ImmortalId,
  coreProbability: number,
  realmPool: readonly PublicSkillId[],
  suited: readonly PublicSkillId[] = [],
  unsuited: readonly PublicSkillId[] = [],
): SkillPoolConfig {
  return {
    corePool: [...IMMORTAL_EXCLUSIVE_SKILLS[immortal], ...suited],
    extendedPool: realmPool.filter((id) => !suited.includes(id) && !unsuited.includes(id)),
    coreProbability,
  };
}

/** What a level-up offers at each immortal's side. The battle's realm plays no part. */
export const IMMORTAL_SKILL_POOLS: Readonly<Record<ImmortalId, SkillPoolConfig>> = {
  su_wangji: createPool(
    "su_wangji",
    0.65,
    FANREN_SKILL_POOL,
    ["sword_control", "lightness_skill", "armor_break"],
    ["iron_shirt", "turtle_breath"],
  ),
  lian_wujin: createPool(
    "lian_wujin",
    0.7,
    FANREN_SKILL_POOL,
    ["thunder_palm", "fire_rain", "spirit_gathering"],
    ["iron_shirt", "turtle_breath", "blood_thirst", "sword_control"],
  ),
  shi_gang: createPool(
    "shi_gang",
    0.85,
    FANREN_SKILL_POOL,
    ["iron_shirt", "turtle_breath", "blood_thirst"],
    ["lightness_skill", "armor_break"],
  ),
  qin_wuyou: createPool(
    "qin_wuyou",
    0.65,
    LIANQI_SKILL_POOL,
    ["lianqi_blade_storm", "lianqi_phantom_dash", "swift_dodge"],
    ["earth_shield", "lianqi_iron_thorns", "lianqi_gravity_well"],
  ),
  ling_shuangyue: createPool(
    "ling_shuangyue",
    0.72,
    LIANQI_SKILL_POOL,
    ["frost_nova", "thunder_palm", "mana_surge"],
    ["sword_control", "lianqi_iron_thorns", "life_steal"],
  ),
  zhong_daniu: createPool(
    "zhong_daniu",
    0.8,
    LIANQI_SKILL_POOL,
    ["earth_shield", "lianqi_iron_thorns", "flame_ring"],
    ["swift_dodge", "shadow_step", "lianqi_phantom_dash"],
  ),
  zhuge_yunzhou: createPool(
    "zhuge_yunzhou",
    0.68,
    LIANQI_SKILL_POOL,
    ["lianqi_gravity_well", "fog_bomb", "soul_banner"],
    ["lianqi_blade_storm", "flame_ring"],
  ),
  ayuan: createPool(
    "ayuan",
    0.82,
    LIANQI_SKILL_POOL,
    ["life_steal", "lianqi_ice_prison", "earth_shield"],
    ["mana_surge", "lianqi_gravity_well", "lianqi_blade_storm"],
  ),
  ce_xuzi: createPool("ce_xuzi", 0.5, FANREN_SKILL_POOL),
};

/** Nobody has to unlock these: an immortal teaches them, or a pool has them free of charge. */
const FREE = new Set<string>([
  ...Object.values(IMMORTAL_EXCLUSIVE_SKILLS).flat(),
  ...[...FANREN_SKILL_POOL, ...LIANQI_SKILL_POOL].filter((id) => !(id in SKILL_UNLOCK_PRICES)),
]);

export const isExclusiveOrFreeSkill = (id: string): boolean => FREE.has(id);

export const getSkillUnlockPrice = (id: SkillId): number => SKILL_UNLOCK_PRICES[id] ?? 0;
