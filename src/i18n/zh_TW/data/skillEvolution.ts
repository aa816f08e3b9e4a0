/**
 * Supplies the name and description a skill shows once evolved, keyed by evolution id. The figures
 * are typed out and there are no placeholders, so the text can be shown as it stands. A line with
 * 共 gives the total after evolving, such as 移動速度共 +24%, while a bare 傷害 +50% is a gain. Some
 * figures also appear in skills.ts and must change together: ayuan_jingang_bian there already
 * promises 8 秒 and +50%. Look entries up by id and keep this table apart from skills, because
 * yehuofenshen is a key in both, and names such as 金剛不壞 recur.
 */
export const skillEvolution = {
  chuanyun_arrow: {
    name: "穿雲箭",
    description: "箭矢獲得穿透效果，可穿透 3 個敵人",
  },
  wuxing_rotation: {
    name: "五行輪轉",
    description: "五行相生，傷害 +50%",
  },
  duohun_bell: {
    name: "奪魂鈴",
    description: "傷害 +50%，有 10% 機率震暈敵人 1 秒",
  },
  luoshi_array: {
    name: "落石陣",
    description: "亂石齊落，傷害 +50%",
  },
  wangu_shixin: {
    name: "萬蠱噬心",
    description: "一口咬進心裡，傷害 +50%",
  },
  tianlei_gungun: {
    name: "天雷滾滾",
    description: "所到之處天雷齊落，傷害 +50%",
  },
  tianhuo_fenyuan: {
    name: "天火焚原",
    description: "火雨成海，傷害 +50%",
  },
  bingfeng_wanli: {
    name: "冰封萬里",
    description: "冰錐更利，傷害 +50%",
  },
  kaishan_lieshi: {
    name: "開山裂石",
    description: "裂縫更寬，傷害 +50%",
  },
  wanfu_hushen: {
    name: "萬符護身",
    description: "靈符結成三層符陣，傷害 +50%",
  },
  jianzhen: {
    name: "劍陣",
    description: "飛劍變為 9 把，形成三層劍陣，外層旋轉更快",
  },
  wanhun_guifan: {
    name: "萬魂歸幡",
    description: "鬼魂更兇，傷害 +50%",
  },
  jingang_buhuai: {
    name: "金剛不壞",
    description: "敵人近身一擊致命時，有 20% 機率留住 1 點生命",
  },
  lingbo_weibu: {
    name: "凌波微步",
    description: "步步生漣漪，移動速度共 +24%",
  },
  tiandi_tongxi: {
    name: "天地同息",
    description: "靈力低於 20% 時，每秒回復 2 點",
  },
  xueji: {
    name: "血祭",
    description: "公共技能傷害共 +30%，每殺 2 敵回復 5 點生命",
  },
  wanwu_guixin: {
    name: "萬物歸心",
    description: "萬物自來，拾取範圍共 +80%",
  },
  busi_guishen: {
    name: "不死龜身",
    description: "每 30 秒回復 10% 生命",
  },
  wujian_bucui: {
    name: "無堅不摧",
    description: "傷口從 3 秒延長到 4 秒",
  },
  yiqi_hecheng: {
    name: "一氣呵成",
    description: "出招如呼吸，技能冷卻共 -24%",
  },
  storm_rotation: {
    name: "風暴迴旋",
    description: "八道風刃同時射向八方，傷害不只加倍",
  },
  poison_cloud: {
    name: "毒雲蔽日",
    description: "傷害 +50%，毒霧的傷害再加倍",
  },
  spirit_net: {
    name: "天羅靈網",
    description: "傷害 +50%，第 5 道靈鎖會留下傷敵的漩渦",
  },
  rock_armor: {
    name: "磐岩甲",
    description: "大地連震兩次，減傷升至 50%",
  },
  heaven_wheel: {
    name: "天火輪",
    description: "火勢更旺，傷害 +50%",
  },
  frozen_domain: {
    name: "千里凍土",
    description: "範圍 +60%，凍土留 3 秒，困住敵人",
  },
  sword_tempest: {
    name: "劍刃風暴",
    description: "飛刃增至 10 道，傷害 +50%",
  },
  void_devour: {
    name: "虛空吞噬",
    description: "傷害 +50%，漩渦消失時爆炸",
  },
  thorn_burst: {
    name: "萬棘叢生",
    description: "棘上添棘，傷害 +50%",
  },
  phantom_storm: {
    name: "幻影風暴",
    description: "三道幻影接連爆炸，傷害 +50%",
  },
  frozen_coffin: {
    name: "玄冰棺",
    description: "冰棺封得更死，傷害 +50%",
  },
  afterimage: {
    name: "身後殘影",
    description: "敵人只打得到殘影，閃避率共 +22%",
  },
  spirit_spring: {
    name: "靈泉",
    description: "靈力珠的回復共 +47%",
  },
  soul_devour: {
    name: "噬魂",
    description: "普通攻擊與仙人技能，傷害的 13% 化為生命",
  },
  shadow_escape: {
    name: "影遁",
    description: "來去無蹤，移動速度共 +32%",
  },
  wangji_slash_evolved: {
    name: "忘機・第四劍",
    description: "三劍之後再添一劍，最重的一劍",
  },
  yehuofenshen: {
    name: "業火焚身",
    description: "真火從你身邊炸開，地面續燒 5 秒",
  },
  lianhuan_tequan: {
    name: "連環鐵拳",
    description: "連出三拳，擊暈敵人 0.5 秒",
  },
  sword_dance_evolved: {
    name: "劍舞・雲開",
    description: "劍光盪開雲霧，傷害 +50%",
  },
  qin_wuyou_yi_jian_evolved: {
    name: "無悔一劍",
    description: "劍勢更遠更廣，傷害 +50%",
  },
  ling_bingxin_jue_evolved: {
    name: "冰心無塵",
    description: "冰場延長到 5 秒，結束時凍暈敵人 1 秒",
  },
  zhong_tiebi_ronglu_evolved: {
    name: "爐火不熄",
    description: "護盾升至最大生命 30%，爐子最後會爆炸",
  },
  zhuge_bamen_jinsuo_evolved: {
    name: "八門俱閉",
    description: "陣更大，減速 70%，收陣時困住敵人 1 秒",
  },
  ayuan_jingang_bian_evolved: {
    name: "大大金剛",
    description: "金剛變延長到 8 秒，公共技能傷害 +50%",
  },
  lianqi_sword_control_evolved: {
    name: "萬劍歸宗",
    description: "飛劍增至 9 把，飛得快一倍",
  },
  lianqi_soul_banner_evolved: {
    name: "百鬼夜行",
    description: "百鬼出幡，傷害 +50%",
  },
  lianqi_thunder_palm_evolved: {
    name: "五雷正法",
    description: "五雷聽令，傷害 +50%",
  },
  lianqi_wuxing_orb_evolved: {
    name: "五行歸元",
    description: "五色合成一色，傷害 +50%",
  },
  sky_fire_evolved: {
    name: "九天隕火",
    description: "火球更大，爆炸範圍與傷害 +50%",
  },
  swift_step_evolved: {
    name: "無影步",
    description: "影子也追不上，傷害 +50%",
  },
  qingling_shenfa_evolved: {
    name: "身輕如燕",
    description: "落地無聲，閃避後的一擊傷害 +50%",
  },
  lieyan_chongji_evolved: {
    name: "烈焰焚路",
    description: "烈焰過處寸草不留，傷害 +50%",
  },
  flame_shield_evolved: {
    name: "焰盾・不滅",
    description: "反彈升至所受傷害的 50%",
  },
  rexue_feiteng_evolved: {
    name: "熱血難涼",
    description: "血都滾了，停不下來",
  },
  fentian_evolved: {
    name: "焚天・無燼",
    description: "連灰燼也不留，傷害 +50%",
  },
  panshi_shouhu_evolved: {
    name: "磐石不移",
    description: "震擊的範圍與傷害 +50%",
  },
  iron_body_evolved: {
    name: "銅皮鐵骨",
    description: "減傷共 15%，瀕死時接近 30%",
  },
  tieshen_ji_evolved: {
    name: "鐵身訣・不滅",
    description: "關在，人就在",
  },
  qin_pokong_jianqi_evolved: {
    name: "劍氣裂空",
    description: "劍氣更長更寬，傷害 +80%",
  },
  qin_jianyi_changcun_evolved: {
    name: "劍意不絕",
    description: "最多 +50%，換了對手也留住一半",
  },
  qin_duanjian_zhongzhu_evolved: {
    name: "斷劍重生",
    description: "反擊機率升至 30%，並回復 5% 生命",
  },
  qin_canying_jian_evolved: {
    name: "七彩殘影",
    description: "分身連刺 8 次，傷害 +50%",
  },
  qin_wanjian_guizong_evolved: {
    name: "萬劍成林",
    description: "劍影立到 9 秒，一柄柄站成了林",
  },
  ling_shuanghan_huti_evolved: {
    name: "霜寒入骨",
    description: "冰凍機率升至 40%，凍住 1.5 秒",
  },
  ling_zhishi_fengyin_evolved: {
    name: "過目不忘",
    description: "所見皆成所學，經驗 +25%",
  },
  ling_bingzhui_zhen_evolved: {
    name: "冰錐成林",
    description: "冰錐增至 7 根，總傷害 +50%",
  },
  ling_bingfeng_lingyu_evolved: {
    name: "冰封千里",
    description: "冰場擴大一半，減速共 42%",
  },
  zhong_tiejiang_tipo_evolved: {
    name: "千錘之軀",
    description: "打了一輩子鐵的身板，最大生命共 +34",
  },
  zhong_lingqi_gongming_evolved: {
    name: "萬器齊鳴",
    description: "仙人技能的傷害共 +30%",
  },
  zhong_tiejiang_zhongchui_evolved: {
    name: "開山巨錘",
    description: "一錘震開三處，傷害 +50%",
  },
  zhong_bailian_chenggang_evolved: {
    name: "千錘百煉",
    description: "每承受 60 點傷害，技能傷害 +1%",
  },
  zhuge_qimen_dunjia_evolved: {
    name: "遁甲無形",
    description: "八門任你進出，移動速度共 +24%",
  },
  zhuge_jiguan_suanjin_evolved: {
    name: "算無遺策",
    description: "閃避率升至 66%，閃避後的一擊傷害加倍",
  },
  zhuge_fuzhou_guolei_evolved: {
    name: "符兵天降",
    description: "傀儡增至 4 具，傷害 +50%，散去時自爆",
  },
  zhuge_tianji_tuiyan_evolved: {
    name: "天機已定",
    description: "標記期間，技能傷害共 +37%",
  },
  ayuan_jingang_buhuai_evolved: {
    name: "不痛不痛",
    description: "說不痛就不痛，減傷共 17%",
  },
  ayuan_tongxin_wuwei_evolved: {
    name: "什麼都不怕",
    description: "普通攻擊對精英與 Boss 的傷害共 +35%",
  },
  ayuan_jingang_zhendi_evolved: {
    name: "地動山搖",
    description: "震得更遠，傷害 +50%",
  },
  ayuan_budong_mingwang_evolved: {
    name: "如山不動",
    description: "站定 1.2 秒，就減傷 42%，公共技能傷害 +20%",
  },
} as const;
