/*
 * Provides the English text for skill combos: a title, a short description and a summary of the
 * effect. The first five descriptions are written as verse-like phrases, while the later ones are
 * assembled at load time from the names of the two skills involved, read from the English skills
 * table. Renaming a skill there therefore carries through to its combos here, with no second edit.
 * Effects are plain strings, so the numbers in them are only words to the program: nothing here
 * calculates or applies a bonus.
 */
import type { Translation } from "../../translation";
import type { skillCombos as base } from "../../zh_TW/data/skillCombos";
import { skills } from "./skills";

/**
 * From jianqi_zongheng on, a description is two skill names joined by " + ", so binghuoliangtian
 * shows the frost_nova name, then the flame_ring name. One rename can reach several rows:
 * flame_ring appears in fenghuo_lunzhuan, binghuoliangtian, tiehuo_ronglu and gangji_rongliu. A
 * percentage in an effect must be changed by hand together with the rule it describes, including
 * those put in words, such as "Half of all sky fires" for 50%. The title "Five-Thunder Law" is
 * also used by lianqi_thunder_palm_evolved in the skill evolution table, so tell the two apart by
 * key, not by display name.
 */
export const skillCombos = {
  five_thunder: {
    name: "Five-Thunder Law",
    description: "The palm's lightning wakes the rain of fire",
    effect: "Skill damage +15%",
  },
  ice_armor: {
    name: "Ice Armor",
    description: "Ice on iron: whoever hits you feels the cold",
    effect: "Take 10% less. When hit, 15% chance to throw an icicle",
  },
  flying_sword_master: {
    name: "Sword Rider",
    description: "Light feet, swift swords, longer reach",
    effect: "Move speed +10%. Flying swords reach 50% farther",
  },
  endless_life: {
    name: "Endless Life",
    description: "Breathe in, breathe out, and Spirit grows",
    effect: "Spirit drains slower, and Spirit orbs restore +40%",
  },
  poison_master: {
    name: "Lord of Venoms",
    description: "Venom feeds blood, and blood feeds venom",
    effect: "Skill damage +15%. When a poisoned enemy dies: +5 HP, +3 Spirit",
  },
  jianqi_zongheng: {
    name: "Crossing Blades",
    description: `${skills.sword_control.name} + ${skills.qin_pokong_jianqi.name}`,
    effect: "Skill damage +15%. 30% of flying sword hits cut all around",
  },
  duhuo_liantian: {
    name: "Burning Venom",
    description: `${skills.fog_bomb.name} + ${skills.sky_fire.name}`,
    effect: "Skill damage +25%. Half of all sky fires burst into poison",
  },
  fenghuo_lunzhuan: {
    name: "Wind and Fire Wheels",
    description: `${skills.wind_blade.name} + ${skills.flame_ring.name}`,
    effect: "Skill damage +30%. Wind blades come back burning",
  },
  lingtu_huti: {
    name: "Spirit Earth Guard",
    description: `${skills.spirit_chain.name} + ${skills.earth_shield.name}`,
    effect: "Take 15% less damage",
  },
  leihuo_jiaojia: {
    name: "Thunder and Flame",
    description: `${skills.thunder_palm.name} + ${skills.sky_fire.name}`,
    effect: "Skill damage +15%. Lightning has a 25% chance to explode",
  },
  wuxing_jianzhen: {
    name: "Five-Element Swords",
    description: `${skills.wuxing_orb.name} + ${skills.sword_control.name}`,
    effect: "Skill damage +40%",
  },
  yingdu_wuzong: {
    name: "Venom in the Shadow",
    description: `${skills.shadow_step.name} + ${skills.fog_bomb.name}`,
    effect: "Move speed +8%. Each dodge leaves poison behind",
  },
  lingli_fengbao: {
    name: "Spirit Storm",
    description: `${skills.mana_surge.name} + ${skills.wind_blade.name}`,
    effect: "Skill damage +20%",
  },
  binghuoliangtian: {
    name: "Frostfire",
    description: `${skills.frost_nova.name} + ${skills.flame_ring.name}`,
    effect: "Skill damage +15%. Flames hit frozen enemies for another 50%",
  },
  shuanglei_jiaozhi: {
    name: "Frost and Thunder",
    description: `${skills.frost_nova.name} + ${skills.thunder_palm.name}`,
    effect: "Skill damage +30%. Lightning spreads the ice from frozen enemies",
  },
  xixue_yingwu: {
    name: "Crimson Shadow Dance",
    description: `${skills.life_steal.name} + ${skills.shadow_step.name}`,
    effect: "Life steal +5%. After each kill, nothing can hurt you for 0.5s",
  },
  shanbi_fangong: {
    name: "Slip and Strike",
    description: `${skills.swift_dodge.name} + ${skills.spirit_chain.name}`,
    effect: "Take 8% less damage",
  },
  tiehuo_ronglu: {
    name: "Iron and Fire",
    description: `${skills.zhong_tiebi_ronglu.name} + ${skills.flame_ring.name}`,
    effect: "Skill damage +30%",
  },
  jianzhen_fengbao: {
    name: "Storm of Swords",
    description: `${skills.lianqi_blade_storm.name} + ${skills.wind_blade.name}`,
    effect: "Skill damage +25%. 40% of returning wind blades cut all around",
  },
  bingyu_tianlao: {
    name: "Prison of Heaven",
    description: `${skills.lianqi_ice_prison.name} + ${skills.frost_nova.name}`,
    effect: "Skill damage +30%. A breaking prison freezes all around it for 1.5s",
  },
  yinli_kunzhen: {
    name: "Binding Vortex",
    description: `${skills.lianqi_gravity_well.name} + ${skills.spirit_chain.name}`,
    effect: "Skill damage +20%",
  },
  gangji_rongliu: {
    name: "Molten Thorns",
    description: `${skills.lianqi_iron_thorns.name} + ${skills.flame_ring.name}`,
    effect: "Skill damage +25%",
  },
  huanying_duluo: {
    name: "Phantom Venom",
    description: `${skills.lianqi_phantom_dash.name} + ${skills.fog_bomb.name}`,
    effect: "Skill damage +20%. Phantoms burst into poison",
  },
} as const satisfies Translation<typeof base>;
