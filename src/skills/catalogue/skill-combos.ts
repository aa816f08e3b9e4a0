import type { SkillCombo } from "../skill-types";

/** Pairs of skills that become more than two. Checked in this order; what they do besides is `ComboEffect`'s. */
export const SKILL_COMBOS: readonly SkillCombo[] = [
  {
    id: "five_thunder",
    requiredSkills: ["thunder_palm", "fire_rain"],
    bonus: { stat: "damageBonus", value: 15 },
  },
  {
    id: "ice_armor",
    requiredSkills: ["ice_spike", "iron_shirt"],
    bonus: { stat: "damageReduction", value: 10 },
  },
  {
    id: "flying_sword_master",
    requiredSkills: ["sword_control", "lightness_skill"],
    bonus: { stat: "moveSpeed", value: 10 },
  },
  {
    id: "endless_life",
    requiredSkills: ["turtle_breath", "spirit_gathering"],
    bonus: { stat: "spiritRegen", value: 20 },
  },
  {
    id: "poison_master",
    requiredSkills: ["poison_gu", "blood_thirst"],
    bonus: { stat: "damageBonus", value: 15 },
  },
  {
    id: "jianqi_zongheng",
    requiredSkills: ["sword_control", "qin_pokong_jianqi"],
    bonus: { stat: "damageBonus", value: 15 },
  },
  {
    id: "duhuo_liantian",
    requiredSkills: ["fog_bomb", "sky_fire"],
    bonus: { stat: "damageBonus", value: 25 },
  },
  {
    id: "fenghuo_lunzhuan",
    requiredSkills: ["wind_blade", "flame_ring"],
    bonus: { stat: "damageBonus", value: 30 },
  },
  {
    id: "lingtu_huti",
    requiredSkills: ["spirit_chain", "earth_shield"],
    bonus: { stat: "damageReduction", value: 15 },
  },
  {
    id: "leihuo_jiaojia",
    requiredSkills: ["thunder_palm", "sky_fire"],
    bonus: { stat: "damageBonus", value: 15 },
  },
  {
    id: "wuxing_jianzhen",
    requiredSkills: ["wuxing_orb", "sword_control"],
    bonus: { stat: "damageBonus", value: 40 },
  },
  {
    id: "yingdu_wuzong",
    requiredSkills: ["shadow_step", "fog_bomb"],
    bonus: { stat: "moveSpeed", value: 8 },
  },
  {
    id: "lingli_fengbao",
    requiredSkills: ["mana_surge", "wind_blade"],
    bonus: { stat: "damageBonus", value: 20 },
  },
  {
    id: "binghuoliangtian",
    requiredSkills: ["frost_nova", "flame_ring"],
    bonus: { stat: "damageBonus", value: 15 },
  },
  {
    id: "shuanglei_jiaozhi",
    requiredSkills: ["frost_nova", "thunder_palm"],
    bonus: { stat: "damageBonus", value: 30 },
  },
  {
    id: "xixue_yingwu",
    requiredSkills: ["life_steal", "shadow_step"],
    bonus: { stat: "lifeSteal", value: 5 },
  },
  {
    id: "shanbi_fangong",
    requiredSkills: ["swift_dodge", "spirit_chain"],
    bonus: { stat: "damageReduction", value: 8 },
  },
  {
    id: "tiehuo_ronglu",
    requiredSkills: ["zhong_tiebi_ronglu", "flame_ring"],
    bonus: { stat: "damageBonus", value: 30 },
  },
  {
    id: "jianzhen_fengbao",
    requiredSkills: ["lianqi_blade_storm", "wind_blade"],
    bonus: { stat: "damageBonus", value: 25 },
  },
  {
    id: "bingyu_tianlao",
    requiredSkills: ["lianqi_ice_prison", "frost_nova"],
    bonus: { stat: "damageBonus", value: 30 },
  },
  {
    id: "yinli_kunzhen",
    requiredSkills: ["lianqi_gravity_well", "spirit_chain"],
    bonus: { stat: "damageBonus", value: 20 },
  },
  {
    id: "gangji_rongliu",
    requiredSkills: ["lianqi_iron_thorns", "flame_ring"],
    bonus: { stat: "damageBonus", value: 25 },
  },
  {
    id: "huanying_duluo",
    requiredSkills: ["lianqi_phantom_dash", "fog_bomb"],
    bonus: { stat: "damageBonus", value: 20 },
  },
];
