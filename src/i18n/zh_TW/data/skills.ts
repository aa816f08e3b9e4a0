/**
 * Holds each skill's name, its description and, in extraEffect, usually what a level adds. Some
 * descriptions carry one {value} slot to fill before display; sign and unit are already typed
 * around it, so 12 turns iron_shirt into "減傷 12%。" and skill_mastery into "技能冷卻 -12%。", and a
 * negative number would double the sign. The unit varies: percent, flat life, seconds or damage
 * taken. Other figures, including all in extraEffect, are fixed text to edit by hand.
 * skillCombos.ts reads many names, so renames show there too. sword_control, soul_banner,
 * thunder_palm and wuxing_orb share their wording with their lianqi_ twins, so edit both.
 */
export const skills = {
  wangji_slash: {
    name: "忘機斬",
    description: "向最近的敵人連斬三劍，一劍比一劍重。傷不到 Boss。",
    extraEffect: "5 級進化後，多斬一劍",
  },
  swift_step: {
    name: "疾影步",
    description: "劍影筆直穿過敵群，移速 +50%，持續 2 秒。傷不到 Boss。",
    extraEffect: "每級冷卻 -0.3 秒",
  },
  sword_dance: {
    name: "劍舞・天青",
    description: "劍光繞著你飛舞，斬遍身邊所有敵人。",
    extraEffect: "每級打得更重",
  },
  qingling_shenfa: {
    name: "輕靈身法",
    description: "移動速度 +15%，閃避率 +10%。",
    extraEffect: "閃避後 3 秒內，下一擊 +50%",
  },
  samadhi_fire: {
    name: "三昧真火",
    description: "真火飛向最近的敵人，命中後炸開。",
    extraEffect: "每級打得更重",
  },
  flame_shield: {
    name: "焰盾",
    description: "受擊時火浪震開四周，並反彈 30% 傷害。每 5 秒一次。",
    extraEffect: "每級反彈 +5%",
  },
  yehuofenshen: {
    name: "業火焚身",
    description: "業火從你身邊燒起，燒遍近處的敵人。",
    extraEffect: "每級打得更重",
  },
  lieyan_chongji: {
    name: "烈焰衝擊",
    description: "一道烈焰筆直貫出，燒穿沿路所有敵人。",
    extraEffect: "每級打得更重",
  },
  rexue_feiteng: {
    name: "熱血沸騰",
    description: "每擊殺一敵，技能傷害 +2%，最多 +16%。",
    extraEffect: "各級相同，維持到戰鬥結束",
  },
  fentian: {
    name: "焚天",
    description: "天火席捲全場，離你越近，燒得越重。",
    extraEffect: "每級打得更重",
  },
  iron_fist: {
    name: "鐵拳",
    description: "一拳震開身邊所有敵人。",
    extraEffect: "每級打得更重",
  },
  iron_body: {
    name: "鐵身訣",
    description: "減傷 {value}%。生命不到一半時，傷得越重，減傷越多。",
    extraEffect: "每級減傷 +3%",
  },
  panshi_shouhu: {
    name: "磐石守護",
    description: "震開四周敵人，並減傷 50%，持續 3 秒。傷不到 Boss。",
    extraEffect: "每級打得更重",
  },
  tieshen_ji: {
    name: "鐵身訣・極",
    description: "生命降到 20% 時，無敵 5 秒。",
    extraEffect: "冷卻 120 秒，各級相同",
  },
  qin_wuyou_yi_jian: {
    name: "無憂一劍",
    description: "一劍橫掃，砍中前方扇形內所有敵人。",
    extraEffect: "每級砍得更遠",
  },
  qin_pokong_jianqi: {
    name: "破空劍氣",
    description: "劍氣破空直進，貫穿沿路所有敵人。",
    extraEffect: "每級劍氣 +1",
  },
  qin_duanjian_zhongzhu: {
    name: "斷劍重鑄",
    description: "受擊時有 {value}% 機率反擊，斬傷身邊所有敵人。",
    extraEffect: "每級機率 +3%",
  },
  qin_jianyi_changcun: {
    name: "劍意長存",
    description: "仙人技能連擊同一敵人，每擊傷害 +5%，最多 +30%。",
    extraEffect: "5 級進化後，最多 +50%",
  },
  ling_bingxin_jue: {
    name: "冰心訣",
    description: "原地鋪開冰場 3 秒，不斷傷害敵人，並減速 30%。",
    extraEffect: "每級打得更重",
  },
  ling_shuanghan_huti: {
    name: "霜寒護體",
    description: "近身傷你的敵人，有 20% 機率被冰凍 1 秒。",
    extraEffect: "5 級進化後，機率 40%",
  },
  ling_zhishi_fengyin: {
    name: "知識封印",
    description: "獲得的經驗 +{value}%。",
    extraEffect: "2 級起 +25%，不再提升",
  },
  zhong_tiebi_ronglu: {
    name: "鐵壁熔爐",
    description: "獲得最大生命 15% 的護盾，原地立爐，燒敵人 6 秒。",
    extraEffect: "每級打得更重",
  },
  zhong_tiejiang_tipo: {
    name: "鐵匠體魄",
    description: "最大生命 +{value}。",
    extraEffect: "每級再 +6",
  },
  zhong_lingqi_gongming: {
    name: "靈器共鳴",
    description: "仙人技能的傷害 +{value}%。",
    extraEffect: "每級再 +5%",
  },
  zhuge_bamen_jinsuo: {
    name: "八門金鎖",
    description: "在敵群中央布陣 4 秒，不斷傷害敵人，並減速 50%。",
    extraEffect: "每級打得更重",
  },
  zhuge_qimen_dunjia: {
    name: "奇門遁甲",
    description: "移動速度 +{value}%。",
    extraEffect: "每級再 +4%",
  },
  zhuge_jiguan_suanjin: {
    name: "機關算盡",
    description: "閃避率 +{value}%。閃避後，下一擊傷害 +50%。",
    extraEffect: "每級閃避率 +4%",
  },
  ayuan_jingang_bian: {
    name: "金剛變",
    description: "化身金剛 5 秒：減傷 30%，公共技能傷害 +30%，移速 -20%。",
    extraEffect: "5 級進化後，8 秒，傷害 +50%",
  },
  ayuan_jingang_buhuai: {
    name: "金剛不壞",
    description: "減傷 {value}%。",
    extraEffect: "每級再 +3%",
  },
  ayuan_tongxin_wuwei: {
    name: "童心無畏",
    description: "普通攻擊對精英與 Boss 的傷害 +{value}%。",
    extraEffect: "每級再 +2.5%",
  },
  lingyun_arrow: {
    name: "凌雲箭",
    description: "靈箭會自己追向最近的敵人。傷不到 Boss。",
    extraEffect: "每級多 1 箭",
  },
  wuxing_orb: {
    name: "五行珠",
    description: "五顆靈珠繞著你打敵人，每 4 秒射出一顆。",
    extraEffect: "每級轉得更快",
  },
  soul_bell: {
    name: "攝魂鈴",
    description: "鈴聲直擊最近的敵人，躲也躲不掉。",
    extraEffect: "每級多擊 1 敵",
  },
  flying_stone: {
    name: "飛石術",
    description: "飛石砸向最近的敵人，出手極快。",
    extraEffect: "每級飛石 +1",
  },
  poison_gu: {
    name: "毒蠱",
    description: "放蠱去咬最近的敵人，讓牠中毒 3 秒。",
    extraEffect: "每級多 1 隻蠱",
  },
  thunder_palm: {
    name: "掌心雷",
    description: "雷電擊中一敵，再跳向別的敵人，一次比一次弱。",
    extraEffect: "每 2 級多跳 1 敵",
  },
  fire_rain: {
    name: "火雨術",
    description: "火雨降在敵群中央。",
    extraEffect: "每級範圍 +10%",
  },
  ice_spike: {
    name: "冰錐術",
    description: "扇形射出冰錐。傷不到 Boss。",
    extraEffect: "每 2 級多 1 枚",
  },
  earth_slash: {
    name: "裂地斬",
    description: "地面一路裂向敵人，沿途都會受傷。傷不到 Boss。",
    extraEffect: "每級裂得更長",
  },
  protection_talisman: {
    name: "護身符",
    description: "靈符繞著你飛，碰到敵人就傷。傷不到 Boss。",
    extraEffect: "每級多 1 張符",
  },
  sword_control: {
    name: "御劍術",
    description: "飛劍隨身，自動刺向近處的敵人，Boss 優先。",
    extraEffect: "每級飛劍 +1",
  },
  soul_banner: {
    name: "聚魂幡",
    description: "喚出鬼魂，追咬敵人 10 秒。",
    extraEffect: "每 2 級多 1 隻",
  },
  iron_shirt: {
    name: "鐵布衫",
    description: "減傷 {value}%。",
    extraEffect: "每級再 +3%",
  },
  lightness_skill: {
    name: "輕功",
    description: "移動速度 +{value}%。",
    extraEffect: "每級再 +4%",
  },
  spirit_gathering: {
    name: "聚靈訣",
    description: "靈力上限 +{value}。",
    extraEffect: "每級再 +5",
  },
  blood_thirst: {
    name: "嗜血",
    description: "公共技能傷害 +{value}%。每殺 2 敵，回復生命。",
    extraEffect: "每級傷害再 +5%，回復 +1",
  },
  star_absorption: {
    name: "引星訣",
    description: "拾取範圍 +{value}%。",
    extraEffect: "每級再 +15%",
  },
  turtle_breath: {
    name: "龜息功",
    description: "最大生命 +{value}。",
    extraEffect: "每級再 +6",
  },
  armor_break: {
    name: "破甲",
    description: "仙人技能留下傷口：3 秒內，每 0.5 秒再受 {value}% 傷害。",
    extraEffect: "每級再 +5%",
  },
  skill_mastery: {
    name: "融會貫通",
    description: "技能冷卻 -{value}%。",
    extraEffect: "每級再 -4%",
  },
  wind_blade: {
    name: "風刃",
    description: "風刃飛出再飛回，一去一回各傷一次。",
    extraEffect: "每級風刃 +1",
  },
  fog_bomb: {
    name: "毒霧彈",
    description: "腳下爆開毒霧，不斷傷害敵人。",
    extraEffect: "每級範圍 +10%",
  },
  spirit_chain: {
    name: "靈鎖",
    description: "靈鎖擊中最近的敵人，每多連一敵，傷害 +20%。",
    extraEffect: "每級多連 1 敵",
  },
  earth_shield: {
    name: "厚土盾",
    description: "震傷四周敵人，並減傷 {value}%，持續 2 秒。",
    extraEffect: "每級減傷 +3%",
  },
  swift_dodge: {
    name: "疾閃",
    description: "閃避率 +{value}%。",
    extraEffect: "每級再 +3%",
  },
  mana_surge: {
    name: "靈湧",
    description: "靈力流失變慢，靈力珠的回復 +{value}%。",
    extraEffect: "每級再 +8%",
  },
  flame_ring: {
    name: "烈焰環",
    description: "烈火繞著你轉，碰到敵人就燒。傷不到 Boss。",
    extraEffect: "每級多 1 團",
  },
  frost_nova: {
    name: "霜華爆",
    description: "寒霜從你身邊炸開，近處所有敵人都受傷。",
    extraEffect: "每級範圍 +10%",
  },
  life_steal: {
    name: "吸血術",
    description: "普通攻擊與仙人技能，傷害的 {value}% 化為生命。",
    extraEffect: "每級再 +2%",
  },
  shadow_step: {
    name: "影行術",
    description: "移動速度 +{value}%。",
    extraEffect: "每級再 +5%",
  },
  sky_fire: {
    name: "天火",
    description: "火球墜落在你周圍，落點難料，落地就炸。",
    extraEffect: "每級火球 +1",
  },
  lianqi_blade_storm: {
    name: "飛刃術",
    description: "扇形射出飛刃，貫穿沿路所有敵人。",
    extraEffect: "每級飛刃 +1",
  },
  lianqi_gravity_well: {
    name: "引力渦",
    description: "敵群中央捲起漩渦，吸住敵人並持續傷害。",
    extraEffect: "每級多 0.5 秒",
  },
  lianqi_iron_thorns: {
    name: "鋼棘",
    description: "鋼棘繞著你刺敵人，反傷 {value}%。傷不到 Boss。",
    extraEffect: "每級多 1 根，反傷 +5%",
  },
  lianqi_phantom_dash: {
    name: "幻影衝",
    description: "幻影衝向敵人，片刻後爆炸。",
    extraEffect: "每級範圍 +10%",
  },
  lianqi_ice_prison: {
    name: "冰獄",
    description: "冰封近處最強的敵人，冰碎時再傷四周。",
    extraEffect: "每級多封 0.3 秒",
  },
  lianqi_sword_control: {
    name: "御劍訣",
    description: "飛劍隨身，自動刺向近處的敵人，Boss 優先。",
    extraEffect: "每級飛劍 +1",
  },
  lianqi_soul_banner: {
    name: "噬魂幡",
    description: "喚出鬼魂，追咬敵人 10 秒。",
    extraEffect: "每 2 級多 1 隻",
  },
  lianqi_thunder_palm: {
    name: "五雷掌",
    description: "雷電擊中一敵，再跳向別的敵人，一次比一次弱。",
    extraEffect: "每 2 級多跳 1 敵",
  },
  lianqi_wuxing_orb: {
    name: "五行靈珠",
    description: "五顆靈珠繞著你打敵人，每 4 秒射出一顆。",
    extraEffect: "每級轉得更快",
  },
  qin_canying_jian: {
    name: "殘影劍",
    description: "分身提劍穿過敵群，接連刺擊。",
    extraEffect: "每級多刺 1 次",
  },
  qin_wanjian_guizong: {
    name: "萬劍歸宗",
    description: "擊殺處立起劍影 {value} 秒，每柄讓技能傷害 +3%，最多 10 柄。",
    extraEffect: "每級多立 1 秒",
  },
  ling_bingzhui_zhen: {
    name: "冰錐陣",
    description: "扇形射出 5 根冰錐，貫穿沿路所有敵人。",
    extraEffect: "每級射得更遠",
  },
  ling_bingfeng_lingyu: {
    name: "冰封領域",
    description: "冰場跟著你走，踩進來的敵人減速 {value}%。",
    extraEffect: "每級減速 +3%，範圍更大",
  },
  zhong_tiejiang_zhongchui: {
    name: "鐵匠重錘",
    description: "巨錘從天砸下，震傷一片，敵人幾乎走不動。",
    extraEffect: "每級範圍更大",
  },
  zhong_bailian_chenggang: {
    name: "百煉成鋼",
    description: "每承受 {value} 點傷害，技能傷害 +1%，最多 +12%。",
    extraEffect: "每級門檻 -10 點",
  },
  zhuge_fuzhou_guolei: {
    name: "符咒滾雷",
    description: "放出 3 具符籙傀儡，追打敵人。傷不到 Boss。",
    extraEffect: "每級多 1 秒",
  },
  zhuge_tianji_tuiyan: {
    name: "天機推演",
    description: "標記 Boss 或最強的敵人。標記期間，技能傷害 +{value}%。",
    extraEffect: "每級再 +3%",
  },
  ayuan_jingang_zhendi: {
    name: "金剛震地",
    description: "一掌震地，震傷四周敵人。金剛變期間傷害加倍。",
    extraEffect: "每級範圍更大",
  },
  ayuan_budong_mingwang: {
    name: "不動明王",
    description: "站定片刻後，減傷 {value}%，公共技能傷害 +20%，直到移動。",
    extraEffect: "每級減傷 +3%，早 0.2 秒",
  },
  revision_slash: {
    name: "需求變更斬",
    description: "把「需求變更」砸向敵人，一半機率又改方向。",
    extraEffect: "每級打得更重",
  },
  balance_collapse: {
    name: "數值崩潰",
    description: "數值在腳邊崩潰，只傷得到貼身的敵人。",
    extraEffect: "每級打得更重",
  },
  grand_blueprint: {
    name: "宏偉藍圖",
    description: "完美執行打 8 敵，預算不足打 5 敵，打回重做打 0 敵。傷不到 Boss。",
    extraEffect: "每級打得更重",
  },
  overtime_blessing: {
    name: "加班祝福",
    description: "睡眠以後再補。技能冷卻 -{value}%。",
    extraEffect: "每級再 -4%",
  },
  hanpaopao_shoes: {
    name: "草鞋",
    description: "移動速度 +15%，拾取範圍 +20%。",
    extraEffect: "跑過的地方，留下一路殘影",
  },
} as const;
