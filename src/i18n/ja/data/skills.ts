/*
 * Gives the Japanese name, description and level-up note for each skill, keyed by skill id. The
 * table is plain data with no logic: a reader picks an id and takes the texts under it. Its shape
 * comes from the zh_TW table through Translation, so a skill added there without an entry here
 * stops the build. Both imports are type-only and vanish when compiled, so using the Japanese
 * texts doesn't load the Chinese ones.
 */
import type { Translation } from "../../translation";
import type { skills as base } from "../../zh_TW/data/skills";

/**
 * The type check covers keys, not wording: dropping `{value}` or changing a percentage still
 * compiles. `{value}` has to be replaced before display, while every other number is fixed text
 * that must be edited by hand when the skill's rule changes. Some caps follow from the step beside
 * them: rexue_feiteng gives +2% per kill up to +16%, so eight kills fill it; qin_jianyi_changcun
 * gives +5% per hit up to +30%, so six hits do, and ten at the evolved +50%; qin_wanjian_guizong
 * gives +3% per sword with at most ten swords, so +30%. Change step and cap together.
 */
export const skills = {
  wangji_slash: {
    name: "忘機斬",
    description: "最も近い敵へ三連斬。一太刀ごとに重くなる。ボスには効かない。",
    extraEffect: "レベル5で進化：もう一太刀",
  },
  swift_step: {
    name: "疾影歩",
    description: "影が敵を一直線に裂き、2秒間移動速度+50%。ボスには効かない。",
    extraEffect: "レベル毎に再使用-0.3秒",
  },
  sword_dance: {
    name: "剣舞・天青",
    description: "剣光が身を巡って舞い、周りの敵をすべて斬る。",
    extraEffect: "レベル毎に威力上昇",
  },
  qingling_shenfa: {
    name: "軽霊身法",
    description: "移動速度+15%、回避率+10%。",
    extraEffect: "回避後3秒以内の次の一撃+50%",
  },
  samadhi_fire: {
    name: "三昧真火",
    description: "真火が最も近い敵へ飛び、当たって爆ぜる。",
    extraEffect: "レベル毎に威力上昇",
  },
  flame_shield: {
    name: "焔の盾",
    description: "被弾時に炎が周りを焼き、ダメージの30%を返す。5秒に一度。",
    extraEffect: "レベル毎に反射+5%",
  },
  yehuofenshen: {
    name: "業火焚身",
    description: "業火が身の周りに燃え広がり、近くの敵を焼く。",
    extraEffect: "レベル毎に威力上昇",
  },
  lieyan_chongji: {
    name: "烈焔衝撃",
    description: "一筋の烈焔が、直線上の敵をすべて貫く。",
    extraEffect: "レベル毎に威力上昇",
  },
  rexue_feiteng: {
    name: "熱血沸騰",
    description: "敵を倒す毎に技のダメージ+2%、最大+16%。",
    extraEffect: "全レベル共通。戦いの終わりまで続く",
  },
  fentian: {
    name: "焚天",
    description: "天火が戦場すべてを呑む。近い敵ほど激しく焼く。",
    extraEffect: "レベル毎に威力上昇",
  },
  iron_fist: {
    name: "鉄拳",
    description: "一撃で周りの敵を吹き飛ばす。",
    extraEffect: "レベル毎に威力上昇",
  },
  iron_body: {
    name: "鉄身訣",
    description: "被ダメ軽減{value}%。HPが半分を切ると、減るほど硬くなる。",
    extraEffect: "レベル毎に軽減+3%",
  },
  panshi_shouhu: {
    name: "磐石の守り",
    description: "周りの敵を震わせ、3秒間被ダメ軽減50%。ボスには効かない。",
    extraEffect: "レベル毎に威力上昇",
  },
  tieshen_ji: {
    name: "鉄身訣・極",
    description: "HPが20%まで減ると、5秒間無敵になる。",
    extraEffect: "再使用まで120秒、全レベル共通",
  },
  qin_wuyou_yi_jian: {
    name: "無憂の一剣",
    description: "一剣で薙ぎ払い、前方扇形の敵をすべて斬る。",
    extraEffect: "レベル毎に射程延長",
  },
  qin_pokong_jianqi: {
    name: "破空剣気",
    description: "剣気が空を裂いて進み、行く手の敵をすべて貫く。",
    extraEffect: "レベル毎に剣気+1",
  },
  qin_duanjian_zhongzhu: {
    name: "断剣再鋳",
    description: "被弾時、{value}%の確率で反撃し、周りの敵をすべて斬る。",
    extraEffect: "レベル毎に確率+3%",
  },
  qin_jianyi_changcun: {
    name: "剣意長存",
    description: "仙人の技を同じ敵へ当て続けると、一撃毎に+5%、最大+30%。",
    extraEffect: "レベル5で進化：最大+50%",
  },
  ling_bingxin_jue: {
    name: "氷心訣",
    description: "その場に3秒間氷の陣を敷き、傷つけながら速度-30%。",
    extraEffect: "レベル毎に威力上昇",
  },
  ling_shuanghan_huti: {
    name: "霜寒護体",
    description: "触れてきた敵を、20%の確率で1秒凍結させる。",
    extraEffect: "レベル5で進化：確率40%",
  },
  ling_zhishi_fengyin: {
    name: "知識封印",
    description: "得られる経験値+{value}%。",
    extraEffect: "レベル2から+25%、以後同じ",
  },
  zhong_tiebi_ronglu: {
    name: "鉄壁熔炉",
    description: "最大HPの15%の障壁を得て、その場の炉が6秒間敵を焼く。",
    extraEffect: "レベル毎に威力上昇",
  },
  zhong_tiejiang_tipo: {
    name: "鍛冶師の体躯",
    description: "最大HP+{value}。",
    extraEffect: "レベル毎にさらに+6",
  },
  zhong_lingqi_gongming: {
    name: "霊器共鳴",
    description: "仙人の技のダメージ+{value}%。",
    extraEffect: "レベル毎にさらに+5%",
  },
  zhuge_bamen_jinsuo: {
    name: "八門金鎖",
    description: "敵群の中央に4秒間陣を敷き、傷つけながら速度-50%。",
    extraEffect: "レベル毎に威力上昇",
  },
  zhuge_qimen_dunjia: {
    name: "奇門遁甲",
    description: "移動速度+{value}%。",
    extraEffect: "レベル毎にさらに+4%",
  },
  zhuge_jiguan_suanjin: {
    name: "機関算尽",
    description: "回避率+{value}%。回避した後の一撃は+50%。",
    extraEffect: "レベル毎に回避率+4%",
  },
  ayuan_jingang_bian: {
    name: "金剛変",
    description: "5秒間、共通の技+30%、被ダメ軽減30%、移動速度-20%。",
    extraEffect: "レベル5で進化：8秒、+50%",
  },
  ayuan_jingang_buhuai: {
    name: "金剛不壊",
    description: "被ダメ軽減{value}%。",
    extraEffect: "レベル毎にさらに+3%",
  },
  ayuan_tongxin_wuwei: {
    name: "童心無畏",
    description: "精鋭とボスへの通常攻撃+{value}%。",
    extraEffect: "レベル毎にさらに+2.5%",
  },
  lingyun_arrow: {
    name: "凌雲の矢",
    description: "最も近い敵を追う霊の矢。ボスには効かない。",
    extraEffect: "レベル毎に矢+1",
  },
  wuxing_orb: {
    name: "五行珠",
    description: "五つの珠が巡り敵を傷つけ、4秒毎に一つ撃ち出す。",
    extraEffect: "レベル毎に加速",
  },
  soul_bell: {
    name: "摂魂の鈴",
    description: "鈴の音が最も近い敵を撃つ。決して外れない。",
    extraEffect: "レベル毎に標的+1",
  },
  flying_stone: {
    name: "飛石術",
    description: "最も近い敵へ石を飛ばす。次の石もすぐに飛ぶ。",
    extraEffect: "レベル毎に石+1",
  },
  poison_gu: {
    name: "毒蠱",
    description: "蠱虫が最も近い敵を噛み、3秒間毒にする。",
    extraEffect: "レベル毎に蠱+1",
  },
  thunder_palm: {
    name: "掌心雷",
    description: "雷が敵を撃ち、次の敵へと跳ぶ。跳ぶ毎に弱まる。",
    extraEffect: "2レベル毎に跳躍+1",
  },
  fire_rain: {
    name: "火雨術",
    description: "敵群の中央に火の雨が降る。",
    extraEffect: "レベル毎に範囲+10%",
  },
  ice_spike: {
    name: "氷錐術",
    description: "扇状に氷錐を放つ。ボスには効かない。",
    extraEffect: "2レベル毎に氷錐+1",
  },
  earth_slash: {
    name: "裂地斬",
    description: "大地が敵へ向かって裂け、道筋の敵を傷つける。ボスには効かない。",
    extraEffect: "レベル毎にさらに長く",
  },
  protection_talisman: {
    name: "護身符",
    description: "符が身を巡り、触れた敵を傷つける。ボスには効かない。",
    extraEffect: "レベル毎に符+1",
  },
  sword_control: {
    name: "御剣術",
    description: "飛剣が寄り添い、近くの敵を自ら突く。ボスを優先。",
    extraEffect: "レベル毎に飛剣+1",
  },
  soul_banner: {
    name: "聚魂幡",
    description: "亡霊を呼び、10秒間敵を襲わせる。",
    extraEffect: "2レベル毎に亡霊+1",
  },
  iron_shirt: {
    name: "鉄布衫",
    description: "被ダメ軽減{value}%。",
    extraEffect: "レベル毎にさらに+3%",
  },
  lightness_skill: {
    name: "軽功",
    description: "移動速度+{value}%。",
    extraEffect: "レベル毎にさらに+4%",
  },
  spirit_gathering: {
    name: "聚霊訣",
    description: "霊力の上限+{value}。",
    extraEffect: "レベル毎にさらに+5",
  },
  blood_thirst: {
    name: "嗜血",
    description: "共通の技のダメージ+{value}%。2体倒す毎にHP回復。",
    extraEffect: "レベル毎に+5%、回復+1",
  },
  star_absorption: {
    name: "引星訣",
    description: "回収範囲+{value}%。",
    extraEffect: "レベル毎にさらに+15%",
  },
  turtle_breath: {
    name: "亀息功",
    description: "最大HP+{value}。",
    extraEffect: "レベル毎にさらに+6",
  },
  armor_break: {
    name: "破甲",
    description: "仙人の技が傷を残し、3秒間0.5秒毎に{value}%追撃。",
    extraEffect: "レベル毎にさらに+5%",
  },
  skill_mastery: {
    name: "円熟",
    description: "技の再使用時間-{value}%。",
    extraEffect: "レベル毎にさらに-4%",
  },
  wind_blade: {
    name: "風刃",
    description: "風の刃が飛び、戻る。行きも帰りも敵を斬る。",
    extraEffect: "レベル毎に風刃+1",
  },
  fog_bomb: {
    name: "毒霧弾",
    description: "足元で毒が爆ぜ、霧が残って敵を蝕む。",
    extraEffect: "レベル毎に範囲+10%",
  },
  spirit_chain: {
    name: "霊鎖",
    description: "最も近い敵を撃つ鎖。繋ぐ敵が増える毎に威力+20%。",
    extraEffect: "レベル毎に鎖+1",
  },
  earth_shield: {
    name: "厚土の盾",
    description: "大地が周りの敵を打ち、2秒間被ダメ軽減{value}%。",
    extraEffect: "レベル毎に軽減+3%",
  },
  swift_dodge: {
    name: "疾閃",
    description: "回避率+{value}%。",
    extraEffect: "レベル毎にさらに+3%",
  },
  mana_surge: {
    name: "霊湧",
    description: "霊力の減りが遅くなり、霊力珠の回復+{value}%。",
    extraEffect: "レベル毎にさらに+8%",
  },
  flame_ring: {
    name: "焔の輪",
    description: "炎が身を巡り、触れた敵を焼く。ボスには効かない。",
    extraEffect: "レベル毎に炎+1",
  },
  frost_nova: {
    name: "霜華爆",
    description: "霜が身の周りで爆ぜ、近くの敵をすべて傷つける。",
    extraEffect: "レベル毎に範囲+10%",
  },
  life_steal: {
    name: "吸血術",
    description: "通常攻撃と仙人の技のダメージの{value}%だけHP回復。",
    extraEffect: "レベル毎にさらに+2%",
  },
  shadow_step: {
    name: "影渡り",
    description: "移動速度+{value}%。",
    extraEffect: "レベル毎にさらに+5%",
  },
  sky_fire: {
    name: "天火",
    description: "火球が周りのどこかに落ち、爆発する。",
    extraEffect: "レベル毎に火球+1",
  },
  lianqi_blade_storm: {
    name: "飛刃術",
    description: "扇状に刃を放ち、行く手の敵をすべて貫く。",
    extraEffect: "レベル毎に刃+1",
  },
  lianqi_gravity_well: {
    name: "引力の渦",
    description: "敵群の中央に渦が生まれ、引き寄せて傷つける。",
    extraEffect: "レベル毎に0.5秒長く",
  },
  lianqi_iron_thorns: {
    name: "鋼の棘",
    description: "棘が巡って敵を刺し、被ダメの{value}%を返す。ボスには効かない。",
    extraEffect: "レベル毎に棘+1、返し+5%",
  },
  lianqi_phantom_dash: {
    name: "幻影突",
    description: "幻影が敵へ駆け、一拍おいて爆ぜる。",
    extraEffect: "レベル毎に範囲+10%",
  },
  lianqi_ice_prison: {
    name: "氷獄",
    description: "近くの最も強い敵を氷に閉ざし、砕けて周りも傷つける。",
    extraEffect: "レベル毎に0.3秒長く",
  },
  lianqi_sword_control: {
    name: "御剣訣",
    description: "飛剣が寄り添い、近くの敵を自ら突く。ボスを優先。",
    extraEffect: "レベル毎に飛剣+1",
  },
  lianqi_soul_banner: {
    name: "噬魂幡",
    description: "亡霊を呼び、10秒間敵を襲わせる。",
    extraEffect: "2レベル毎に亡霊+1",
  },
  lianqi_thunder_palm: {
    name: "五雷掌",
    description: "雷が敵を撃ち、次の敵へと跳ぶ。跳ぶ毎に弱まる。",
    extraEffect: "2レベル毎に跳躍+1",
  },
  lianqi_wuxing_orb: {
    name: "五行霊珠",
    description: "五つの珠が巡り敵を傷つけ、4秒毎に一つ撃ち出す。",
    extraEffect: "レベル毎に加速",
  },
  qin_canying_jian: {
    name: "残影剣",
    description: "分身が敵の間を駆け抜け、突き刺す。",
    extraEffect: "レベル毎に突き+1",
  },
  qin_wanjian_guizong: {
    name: "万剣帰宗",
    description: "倒した場所に剣が{value}秒立ち、1本毎に技+3%。最大10本。",
    extraEffect: "レベル毎に+1秒",
  },
  ling_bingzhui_zhen: {
    name: "氷錐陣",
    description: "扇状に5本の氷錐を放ち、行く手の敵をすべて貫く。",
    extraEffect: "レベル毎に射程延長",
  },
  ling_bingfeng_lingyu: {
    name: "氷封領域",
    description: "氷の陣が共に動き、踏み込んだ敵の速度-{value}%。",
    extraEffect: "レベル毎に鈍足+3%、範囲拡大",
  },
  zhong_tiejiang_zhongchui: {
    name: "鍛冶の大槌",
    description: "巨大な槌が落ち、当たった敵はほとんど歩けなくなる。",
    extraEffect: "レベル毎に範囲拡大",
  },
  zhong_bailian_chenggang: {
    name: "百錬成鋼",
    description: "{value}ダメージ受ける毎に技のダメージ+1%、最大+12%。",
    extraEffect: "レベル毎に必要量-10",
  },
  zhuge_fuzhou_guolei: {
    name: "符呪轟雷",
    description: "3体の呪符傀儡が敵を追い打つ。ボスには効かない。",
    extraEffect: "レベル毎に1秒長く",
  },
  zhuge_tianji_tuiyan: {
    name: "天機推演",
    description: "ボスか最も強い敵に印を刻む。印がある間、技のダメージ+{value}%。",
    extraEffect: "レベル毎にさらに+3%",
  },
  ayuan_jingang_zhendi: {
    name: "金剛震地",
    description: "大地を打ち、周りの敵を傷つける。金剛変の間は威力2倍。",
    extraEffect: "レベル毎に範囲拡大",
  },
  ayuan_budong_mingwang: {
    name: "不動明王",
    description: "しばし立ち止まると、動くまで被ダメ軽減{value}%、共通の技+20%。",
    extraEffect: "レベル毎に軽減+3%、0.2秒早く",
  },
  revision_slash: {
    name: "仕様変更斬り",
    description: "「仕様変更」を敵へ投げる。半分の確率で、また変わる。",
    extraEffect: "レベル毎に威力上昇",
  },
  balance_collapse: {
    name: "バランス崩壊",
    description: "足元で数値が崩壊する。密着した敵にだけ効く。",
    extraEffect: "レベル毎に威力上昇",
  },
  grand_blueprint: {
    name: "壮大な設計図",
    description: "完璧なら8体、予算不足なら5体、差し戻しなら0体。ボスには効かない。",
    extraEffect: "レベル毎に威力上昇",
  },
  overtime_blessing: {
    name: "残業の祝福",
    description: "睡眠は次の版で。技の再使用時間-{value}%。",
    extraEffect: "レベル毎にさらに-4%",
  },
  hanpaopao_shoes: {
    name: "草鞋",
    description: "移動速度+15%、回収範囲+20%。",
    extraEffect: "駆けた跡に残影が続く",
  },
} as const satisfies Translation<typeof base>;
