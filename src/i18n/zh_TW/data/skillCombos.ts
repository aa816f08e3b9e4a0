/*
 * Holds the display text for skill combos: a name, a description and an effect line under each
 * combo id. The first five descriptions are written by hand, while the rest are joined from two
 * names in the skills table, so a renamed skill carries through to them. That joining happens
 * once, when the module loads, so skills must already be initialised by then. It is, as long as
 * skills.ts imports nothing that leads back here.
 */
import { skills } from "./skills";

/**
 * For example, duhuo_liantian joins fog_bomb and sky_fire and reads "毒霧彈 + 天火". Removing or
 * renaming a key in skills that is used here fails type checking, and at run time reading .name of
 * undefined would throw while the module loads. The handwritten lines do not follow a rename:
 * five_thunder spells out 掌心雷 itself, whereas leihuo_jiaojia takes the same word from
 * skills.thunder_palm. The effect strings are plain text with their figures typed in, so a balance
 * change has to be repeated here by hand.
 */
export const skillCombos = {
  five_thunder: {
    name: "五雷正法",
    description: "掌心雷引動火雨",
    effect: "技能傷害 +15%",
  },
  ice_armor: {
    name: "寒冰護體",
    description: "鐵衫結了冰，誰打你誰先凍",
    effect: "減傷 +10%，受擊時 15% 機率射出冰錐",
  },
  flying_sword_master: {
    name: "御劍飛仙",
    description: "身輕劍疾，飛劍追得更遠",
    effect: "移動速度 +10%，飛劍的索敵範圍 +50%",
  },
  endless_life: {
    name: "生生不息",
    description: "一呼一吸，靈力自生",
    effect: "靈力流失變慢，靈力珠的回復 +40%",
  },
  poison_master: {
    name: "萬毒歸宗",
    description: "以毒養血，以血養毒",
    effect: "技能傷害 +15%。中毒的敵人死去時，回復 5 生命與 3 靈力",
  },
  jianqi_zongheng: {
    name: "劍氣縱橫",
    description: `${skills.sword_control.name} + ${skills.qin_pokong_jianqi.name}`,
    effect: "技能傷害 +15%，飛劍命中時 30% 機率斬出劍氣",
  },
  duhuo_liantian: {
    name: "毒火連天",
    description: `${skills.fog_bomb.name} + ${skills.sky_fire.name}`,
    effect: "技能傷害 +25%，天火落地時 50% 機率炸出毒雲",
  },
  fenghuo_lunzhuan: {
    name: "風火輪轉",
    description: `${skills.wind_blade.name} + ${skills.flame_ring.name}`,
    effect: "技能傷害 +30%，風刃帶著火飛回來",
  },
  lingtu_huti: {
    name: "靈土護體",
    description: `${skills.spirit_chain.name} + ${skills.earth_shield.name}`,
    effect: "減傷 +15%",
  },
  leihuo_jiaojia: {
    name: "雷火交加",
    description: `${skills.thunder_palm.name} + ${skills.sky_fire.name}`,
    effect: "技能傷害 +15%，雷電命中時 25% 機率爆炸",
  },
  wuxing_jianzhen: {
    name: "五行劍陣",
    description: `${skills.wuxing_orb.name} + ${skills.sword_control.name}`,
    effect: "技能傷害 +40%",
  },
  yingdu_wuzong: {
    name: "影毒無蹤",
    description: `${skills.shadow_step.name} + ${skills.fog_bomb.name}`,
    effect: "移動速度 +8%，閃避時在原地留下毒霧",
  },
  lingli_fengbao: {
    name: "靈力風暴",
    description: `${skills.mana_surge.name} + ${skills.wind_blade.name}`,
    effect: "技能傷害 +20%",
  },
  binghuoliangtian: {
    name: "冰火兩重天",
    description: `${skills.frost_nova.name} + ${skills.flame_ring.name}`,
    effect: "技能傷害 +15%，火環燒到冰凍的敵人時再傷 50%",
  },
  shuanglei_jiaozhi: {
    name: "霜雷交織",
    description: `${skills.frost_nova.name} + ${skills.thunder_palm.name}`,
    effect: "技能傷害 +30%，雷電擊中冰凍的敵人時，冰凍會蔓延",
  },
  xixue_yingwu: {
    name: "吸血影舞",
    description: `${skills.life_steal.name} + ${skills.shadow_step.name}`,
    effect: "吸血 +5%，擊殺後無敵 0.5 秒",
  },
  shanbi_fangong: {
    name: "閃避反攻",
    description: `${skills.swift_dodge.name} + ${skills.spirit_chain.name}`,
    effect: "減傷 +8%",
  },
  tiehuo_ronglu: {
    name: "鐵火熔爐",
    description: `${skills.zhong_tiebi_ronglu.name} + ${skills.flame_ring.name}`,
    effect: "技能傷害 +30%",
  },
  jianzhen_fengbao: {
    name: "劍陣風暴",
    description: `${skills.lianqi_blade_storm.name} + ${skills.wind_blade.name}`,
    effect: "技能傷害 +25%，風刃飛回時 40% 機率斬出劍氣",
  },
  bingyu_tianlao: {
    name: "冰獄天牢",
    description: `${skills.lianqi_ice_prison.name} + ${skills.frost_nova.name}`,
    effect: "技能傷害 +30%，冰獄碎裂時凍住四周 1.5 秒",
  },
  yinli_kunzhen: {
    name: "引力困陣",
    description: `${skills.lianqi_gravity_well.name} + ${skills.spirit_chain.name}`,
    effect: "技能傷害 +20%",
  },
  gangji_rongliu: {
    name: "鋼棘熔流",
    description: `${skills.lianqi_iron_thorns.name} + ${skills.flame_ring.name}`,
    effect: "技能傷害 +25%",
  },
  huanying_duluo: {
    name: "幻影毒落",
    description: `${skills.lianqi_phantom_dash.name} + ${skills.fog_bomb.name}`,
    effect: "技能傷害 +20%，幻影爆炸時散出劇毒",
  },
} as const;
