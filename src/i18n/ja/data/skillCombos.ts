/*
 * Provides the Japanese name, description and effect summary for skill combinations. Where a
 * description is just the two skills involved, it is assembled from the skill table of the same
 * language, so renaming a skill there updates the combo text as well. That makes the skills import
 * a run-time dependency, read once while this module loads, whereas the other two imports exist
 * for type checking alone.
 */
import type { Translation } from "../../translation";
import type { skillCombos as base } from "../../zh_TW/data/skillCombos";
import { skills } from "./skills";

/**
 * The first five entries, five_thunder to poison_master, have hand-written descriptions that do
 * not name their skills; from jianqi_zongheng on, each description joins two skill names with " +
 * ". Which skills form a combo is repeated here as text, so a changed pairing needs its template
 * edited too. Effects are plain strings: percentages and durations such as "+15%" or 0.5秒 are not
 * computed from anything and must be kept in step with the game values by hand. Some effects hold
 * two separate figures: binghuoliangtian promises +15% skill damage, plus a further 50% for the
 * flame ring against frozen enemies alone.
 */
export const skillCombos = {
  five_thunder: {
    name: "五雷正法",
    description: "掌の雷が火の雨を呼ぶ",
    effect: "技のダメージ+15%",
  },
  ice_armor: {
    name: "寒氷護体",
    description: "鉄に氷を纏い、打つ者を凍えさせる",
    effect: "被ダメ軽減+10%。被弾時、15%の確率で氷錐を放つ",
  },
  flying_sword_master: {
    name: "御剣飛仙",
    description: "身は軽く、剣は疾く、より遠くへ",
    effect: "移動速度+10%、飛剣の索敵範囲+50%",
  },
  endless_life: {
    name: "無尽の霊気",
    description: "一呼吸ごとに霊力が生まれる",
    effect: "霊力の減りが遅くなり、霊力珠の回復+40%",
  },
  poison_master: {
    name: "万毒帰宗",
    description: "毒で血を養い、血で毒を養う",
    effect: "技のダメージ+15%。毒の敵が死ぬとHP5、霊力3回復",
  },
  jianqi_zongheng: {
    name: "剣気縦横",
    description: `${skills.sword_control.name} + ${skills.qin_pokong_jianqi.name}`,
    effect: "技のダメージ+15%。飛剣が30%の確率で剣気を放つ",
  },
  duhuo_liantian: {
    name: "毒火連天",
    description: `${skills.fog_bomb.name} + ${skills.sky_fire.name}`,
    effect: "技のダメージ+25%。天火が50%の確率で毒を撒く",
  },
  fenghuo_lunzhuan: {
    name: "風火輪転",
    description: `${skills.wind_blade.name} + ${skills.flame_ring.name}`,
    effect: "技のダメージ+30%。風刃が炎を纏って戻る",
  },
  lingtu_huti: {
    name: "霊土護体",
    description: `${skills.spirit_chain.name} + ${skills.earth_shield.name}`,
    effect: "被ダメ軽減+15%",
  },
  leihuo_jiaojia: {
    name: "雷火交わる",
    description: `${skills.thunder_palm.name} + ${skills.sky_fire.name}`,
    effect: "技のダメージ+15%。雷が25%の確率で爆発する",
  },
  wuxing_jianzhen: {
    name: "五行剣陣",
    description: `${skills.wuxing_orb.name} + ${skills.sword_control.name}`,
    effect: "技のダメージ+40%",
  },
  yingdu_wuzong: {
    name: "影毒無跡",
    description: `${skills.shadow_step.name} + ${skills.fog_bomb.name}`,
    effect: "移動速度+8%。回避した場所に毒霧を残す",
  },
  lingli_fengbao: {
    name: "霊力の嵐",
    description: `${skills.mana_surge.name} + ${skills.wind_blade.name}`,
    effect: "技のダメージ+20%",
  },
  binghuoliangtian: {
    name: "氷火二重天",
    description: `${skills.frost_nova.name} + ${skills.flame_ring.name}`,
    effect: "技のダメージ+15%。焔の輪は凍結した敵にさらに50%",
  },
  shuanglei_jiaozhi: {
    name: "霜雷交錯",
    description: `${skills.frost_nova.name} + ${skills.thunder_palm.name}`,
    effect: "技のダメージ+30%。雷が凍結した敵から氷を広げる",
  },
  xixue_yingwu: {
    name: "吸血影舞",
    description: `${skills.life_steal.name} + ${skills.shadow_step.name}`,
    effect: "吸血+5%。倒した後0.5秒間無敵",
  },
  shanbi_fangong: {
    name: "回避反撃",
    description: `${skills.swift_dodge.name} + ${skills.spirit_chain.name}`,
    effect: "被ダメ軽減+8%",
  },
  tiehuo_ronglu: {
    name: "鉄火熔炉",
    description: `${skills.zhong_tiebi_ronglu.name} + ${skills.flame_ring.name}`,
    effect: "技のダメージ+30%",
  },
  jianzhen_fengbao: {
    name: "剣陣の嵐",
    description: `${skills.lianqi_blade_storm.name} + ${skills.wind_blade.name}`,
    effect: "技のダメージ+25%。戻る風刃が40%の確率で剣気を放つ",
  },
  bingyu_tianlao: {
    name: "氷獄天牢",
    description: `${skills.lianqi_ice_prison.name} + ${skills.frost_nova.name}`,
    effect: "技のダメージ+30%。氷獄が砕けると周りを1.5秒凍結",
  },
  yinli_kunzhen: {
    name: "引力の縛陣",
    description: `${skills.lianqi_gravity_well.name} + ${skills.spirit_chain.name}`,
    effect: "技のダメージ+20%",
  },
  gangji_rongliu: {
    name: "鋼棘熔流",
    description: `${skills.lianqi_iron_thorns.name} + ${skills.flame_ring.name}`,
    effect: "技のダメージ+25%",
  },
  huanying_duluo: {
    name: "幻影毒落",
    description: `${skills.lianqi_phantom_dash.name} + ${skills.fog_bomb.name}`,
    effect: "技のダメージ+20%。幻影が爆ぜて毒を撒く",
  },
} as const satisfies Translation<typeof base>;
