/*
 * Holds the Japanese name and description shown for evolved skills, as a flat table keyed by
 * evolution id. Every string is a plain literal: nothing is drawn from the skill table, so a
 * wording change to a base skill does not reach this text. The type imports tie the table to the
 * shape of its zh_TW counterpart at compile time and leave no trace at run time. Numbers inside
 * the descriptions are prose as well, and have to be updated by hand whenever the effect they
 * describe changes.
 */
import type { Translation } from "../../translation";
import type { skillEvolution as base } from "../../zh_TW/data/skillEvolution";

/**
 * Mind the word 計, which marks a total rather than an amount added by the evolution. For
 * yiqi_hecheng, "計-24%" describes the whole cooldown cut, so a 10 second cooldown would become 7.6
 * seconds; dropping 計 would make it read as an extra cut. Other texts give the new value itself,
 * as in wujian_bucui, where a wound goes from 3 to 4 seconds, or a rate: 180 damage taken under
 * zhong_bailian_chenggang_evolved reads as +3%. Look entries up by exact key, since some ids end
 * in _evolved and others do not, and names are not unique across tables: 五雷正法 is also a combo
 * name.
 */
export const skillEvolution = {
  chuanyun_arrow: {
    name: "穿雲の矢",
    description: "矢が敵3体を貫通する",
  },
  wuxing_rotation: {
    name: "五行輪転",
    description: "五行が相生じ、ダメージ+50%",
  },
  duohun_bell: {
    name: "奪魂の鈴",
    description: "ダメージ+50%、10%の確率で1秒気絶",
  },
  luoshi_array: {
    name: "落石陣",
    description: "岩が降り注ぎ、ダメージ+50%",
  },
  wangu_shixin: {
    name: "万蠱噬心",
    description: "心まで噛み破る。ダメージ+50%",
  },
  tianlei_gungun: {
    name: "天雷轟々",
    description: "跳ぶ先々に天雷が落ち、ダメージ+50%",
  },
  tianhuo_fenyuan: {
    name: "天火焚原",
    description: "火の雨が火の海となり、ダメージ+50%",
  },
  bingfeng_wanli: {
    name: "氷封万里",
    description: "氷錐が鋭さを増し、ダメージ+50%",
  },
  kaishan_lieshi: {
    name: "開山裂石",
    description: "裂け目が広がり、ダメージ+50%",
  },
  wanfu_hushen: {
    name: "万符護身",
    description: "符が三重の陣を組み、ダメージ+50%",
  },
  jianzhen: {
    name: "剣陣",
    description: "飛剣が9本となり、三重の剣陣を組む。外の輪が最も速い",
  },
  wanhun_guifan: {
    name: "万魂帰幡",
    description: "亡霊が猛り、ダメージ+50%",
  },
  jingang_buhuai: {
    name: "金剛不壊",
    description: "接触による致命傷を、20%の確率でHP1で耐える",
  },
  lingbo_weibu: {
    name: "凌波微歩",
    description: "足元に波紋が咲く。移動速度は計+24%",
  },
  tiandi_tongxi: {
    name: "天地同息",
    description: "霊力が20%を切ると、毎秒2回復",
  },
  xueji: {
    name: "血祭",
    description: "共通の技は計+30%、2体倒す毎にHP5回復",
  },
  wanwu_guixin: {
    name: "万物帰心",
    description: "万物が寄ってくる。回収範囲は計+80%",
  },
  busi_guishen: {
    name: "不死の亀身",
    description: "30秒毎にHPの10%を回復",
  },
  wujian_bucui: {
    name: "砕けぬものなし",
    description: "傷が3秒から4秒に延びる",
  },
  yiqi_hecheng: {
    name: "一気呵成",
    description: "技は呼吸のごとく。再使用は計-24%",
  },
  storm_rotation: {
    name: "旋風乱刃",
    description: "八本の刃が八方へ。ダメージは2倍を超える",
  },
  poison_cloud: {
    name: "毒雲蔽日",
    description: "ダメージ+50%、霧のダメージはさらに2倍",
  },
  spirit_net: {
    name: "天羅霊網",
    description: "ダメージ+50%。5本目の鎖が霊の渦を残す",
  },
  rock_armor: {
    name: "岩の鎧",
    description: "大地が2度打ち、被ダメ軽減は50%に",
  },
  heaven_wheel: {
    name: "天火輪",
    description: "炎が燃え盛り、ダメージ+50%",
  },
  frozen_domain: {
    name: "千里凍土",
    description: "範囲+60%。凍土が3秒残り、敵を捕らえる",
  },
  sword_tempest: {
    name: "剣刃の嵐",
    description: "刃が10本となり、ダメージ+50%",
  },
  void_devour: {
    name: "虚空呑噬",
    description: "ダメージ+50%、渦は最後に爆ぜる",
  },
  thorn_burst: {
    name: "万棘叢生",
    description: "棘に棘が生え、ダメージ+50%",
  },
  phantom_storm: {
    name: "幻影の嵐",
    description: "三つの幻影が続けて爆ぜ、ダメージ+50%",
  },
  frozen_coffin: {
    name: "玄氷の棺",
    description: "逃げ場なき氷の棺。ダメージ+50%",
  },
  afterimage: {
    name: "残像",
    description: "敵が打つのは残像だけ。回避率は計+22%",
  },
  spirit_spring: {
    name: "霊泉",
    description: "霊力珠の回復は計+47%",
  },
  soul_devour: {
    name: "噬魂",
    description: "通常攻撃と仙人の技のダメージの13%だけHP回復",
  },
  shadow_escape: {
    name: "影遁",
    description: "来るも去るも影の中。移動速度は計+32%",
  },
  wangji_slash_evolved: {
    name: "忘機・四の太刀",
    description: "三連斬に四の太刀が続く。最も重い一太刀",
  },
  yehuofenshen: {
    name: "業火焚身",
    description: "真火が身の周りで爆ぜ、地面が5秒燃え続ける",
  },
  lianhuan_tequan: {
    name: "連環鉄拳",
    description: "三連の拳が、敵を0.5秒気絶させる",
  },
  sword_dance_evolved: {
    name: "剣舞・雲晴",
    description: "剣光が雲を払い、ダメージ+50%",
  },
  qin_wuyou_yi_jian_evolved: {
    name: "悔いなき一剣",
    description: "剣はより遠く、より広く。ダメージ+50%",
  },
  ling_bingxin_jue_evolved: {
    name: "氷心無塵",
    description: "氷の陣が5秒に延び、終わりに敵を1秒気絶させる",
  },
  zhong_tiebi_ronglu_evolved: {
    name: "消えぬ炉火",
    description: "障壁が最大HPの30%に。炉は最後に爆ぜる",
  },
  zhuge_bamen_jinsuo_evolved: {
    name: "八門閉ざさる",
    description: "陣が広がり、敵の速度-70%。閉じる時に1秒気絶",
  },
  ayuan_jingang_bian_evolved: {
    name: "でっかい金剛",
    description: "金剛変が8秒に延び、共通の技+50%",
  },
  lianqi_sword_control_evolved: {
    name: "万剣帰宗",
    description: "飛剣が9本となり、速さは2倍",
  },
  lianqi_soul_banner_evolved: {
    name: "百鬼夜行",
    description: "百鬼が幡を出て、ダメージ+50%",
  },
  lianqi_thunder_palm_evolved: {
    name: "五雷正法",
    description: "五雷が命に従い、ダメージ+50%",
  },
  lianqi_wuxing_orb_evolved: {
    name: "五行帰元",
    description: "五行が一つに帰り、ダメージ+50%",
  },
  sky_fire_evolved: {
    name: "九天隕火",
    description: "火球が大きくなり、範囲もダメージも+50%",
  },
  swift_step_evolved: {
    name: "無影歩",
    description: "影すら追いつけない。ダメージ+50%",
  },
  qingling_shenfa_evolved: {
    name: "燕の身",
    description: "燕のごとく躱し、次の一撃は+50%",
  },
  lieyan_chongji_evolved: {
    name: "焼け野の道",
    description: "過ぎた跡には草も残らず、ダメージ+50%",
  },
  flame_shield_evolved: {
    name: "焔の盾・不滅",
    description: "受けたダメージの50%を返す",
  },
  rexue_feiteng_evolved: {
    name: "冷めぬ熱血",
    description: "沸いた血は、もう冷めない",
  },
  fentian_evolved: {
    name: "焚天・無燼",
    description: "灰すら残さず、ダメージ+50%",
  },
  panshi_shouhu_evolved: {
    name: "不動の磐石",
    description: "震撃の範囲もダメージも+50%",
  },
  iron_body_evolved: {
    name: "銅皮鉄骨",
    description: "被ダメ軽減は計15%、瀕死では30%近く",
  },
  tieshen_ji_evolved: {
    name: "鉄身訣・不滅",
    description: "関がある限り、倒れない",
  },
  qin_pokong_jianqi_evolved: {
    name: "剣気裂空",
    description: "剣気が長く広くなり、ダメージ+80%",
  },
  qin_jianyi_changcun_evolved: {
    name: "剣意不絶",
    description: "最大+50%。相手が変わっても半分は残る",
  },
  qin_duanjian_zhongzhu_evolved: {
    name: "断剣再生",
    description: "反撃の確率が30%となり、HPを5%回復",
  },
  qin_canying_jian_evolved: {
    name: "七彩残影",
    description: "分身が8度突き、ダメージ+50%",
  },
  qin_wanjian_guizong_evolved: {
    name: "万剣成林",
    description: "剣は9秒立ち続け、やがて林となる",
  },
  ling_shuanghan_huti_evolved: {
    name: "骨まで霜寒",
    description: "凍結の確率が40%、時間は1.5秒に",
  },
  ling_zhishi_fengyin_evolved: {
    name: "博覧強記",
    description: "見たものすべてが学びとなる。経験値+25%",
  },
  ling_bingzhui_zhen_evolved: {
    name: "氷錐成林",
    description: "氷錐が7本となり、合計ダメージ+50%",
  },
  ling_bingfeng_lingyu_evolved: {
    name: "氷封千里",
    description: "氷の陣は1.5倍に広がり、速度-42%",
  },
  zhong_tiejiang_tipo_evolved: {
    name: "千槌の体",
    description: "鉄を打ち続けた体。最大HPは計+34",
  },
  zhong_lingqi_gongming_evolved: {
    name: "万器共鳴",
    description: "仙人の技のダメージは計+30%",
  },
  zhong_tiejiang_zhongchui_evolved: {
    name: "開山の大槌",
    description: "一槌で三箇所を砕き、ダメージ+50%",
  },
  zhong_bailian_chenggang_evolved: {
    name: "千錘百錬",
    description: "60ダメージ受ける毎に、技のダメージ+1%",
  },
  zhuge_qimen_dunjia_evolved: {
    name: "遁甲無形",
    description: "八門を自在に抜ける。移動速度は計+24%",
  },
  zhuge_jiguan_suanjin_evolved: {
    name: "算無遺策",
    description: "回避率が66%に。回避した後の一撃は2倍",
  },
  zhuge_fuzhou_guolei_evolved: {
    name: "符兵降臨",
    description: "傀儡が4体となり、ダメージ+50%。最後に自爆する",
  },
  zhuge_tianji_tuiyan_evolved: {
    name: "天機定まる",
    description: "印がある間、技のダメージは計+37%",
  },
  ayuan_jingang_buhuai_evolved: {
    name: "いたくない",
    description: "いたくないと言い張る。被ダメ軽減は計17%",
  },
  ayuan_tongxin_wuwei_evolved: {
    name: "なんにもこわくない",
    description: "精鋭とボスへの通常攻撃は計+35%",
  },
  ayuan_jingang_zhendi_evolved: {
    name: "大地鳴動",
    description: "敵をより遠くへ飛ばし、ダメージ+50%",
  },
  ayuan_budong_mingwang_evolved: {
    name: "山のごとく",
    description: "1.2秒立ち止まれば、被ダメ軽減42%、共通の技+20%",
  },
} as const satisfies Translation<typeof base>;
