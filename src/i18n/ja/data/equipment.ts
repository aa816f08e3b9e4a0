/*
 * Japanese names, flavour texts and battle effects of the equipment. The effect lines are kept
 * once in a private table, and each piece that has an effect points to its line there, so pieces
 * with the same ability always read alike. The table has to stand above the exported object, which
 * reads it while it is being built. These lines only describe the effects; the percentages and
 * seconds in them drive nothing, and a change of balance has to be written in here as well.
 */
import type { Translation } from "../../translation";
import type { equipment as base } from "../../zh_TW/data/equipment";

/** What a piece does in battle, in one line. Several pieces share an ability. */
const abilities = {
  tiebi: "敵に触れられると10%の確率で3秒間、30%軽減",
  mingxin: "30秒毎に一度、触れてくる敵を自動で回避",
  qingshen: "撃破後2秒間、移動速度+20%",
  juling: "ドロップ+10%",
  poyao: "通常攻撃が15%の確率で+50%（ボス除く）",
  xuanwu: "HPが30%を切ると、接触ダメージ半減",
  zhanhun: "10体倒す毎に、衝撃波が周りの8体を打つ（ボス除く）",
  fentian: "通常攻撃が敵を2秒燃やす（ボス除く）",
  hanbing: "通常攻撃が10%の確率で1秒凍結させる（ボス除く）",
  jinchan: "一戦に一度、接触による致命傷をHP30%で耐える",
  lingbo: "回避後、次の通常攻撃3回が+30%（ボス除く）",
  tianyan: "ボス登場後、他の敵への通常攻撃+15%、接触軽減15%",
  naling: "回収範囲+50%",
  fumo: "接触ダメージ300毎に、衝撃波を返す",
} as const;

/**
 * `specialEffect` is left out where a piece has no line of its own, as with `weapon_yinling_orb`.
 * Go by the reference and not by the likeness of keys: `armor_juling_cloth` has no effect here,
 * while `abilities.juling` belongs to `accessory1_longwen_amulet`. Editing a shared line changes
 * each piece using it: `zhanhun` serves five weapons, `jinchan` five armours. A misspelt ability
 * fails to compile. Keep ボス除く where it stands, or the text promises the effect against bosses too.
 * As worded, `zhanhun` counts in tens, so 25 kills give two shockwaves, and `fumo` in 300s, so 650
 * contact damage gives two.
 */
export const equipment = {
  armor_juling_cloth: {
    name: "聚霊の布衣",
    description: "養父の長持でいちばん上等な布。もとは「お客」のためのものだった。",
  },
  armor_huxin_soft: {
    name: "護心軟甲",
    description: "胸の当て布は二重。縫った人は戸口から引き返し、もう一枚足した。",
    specialEffect: abilities.tiebi,
  },
  hat_yinqi_cloth: {
    name: "引気の頭巾",
    description: "きつく締めると風の声が聞こえる。締めすぎると、ただの頭痛。",
  },
  hat_mingxin_crown: {
    name: "明心冠",
    description: "前の持ち主はこれをかぶって己を知り、翌日、人に譲った。",
    specialEffect: abilities.mingxin,
  },
  boots_tayun_cloth: { name: "踏雲の布靴", description: "靴底に九百針。雲はまだだが、泥なら何度も踏んだ。" },
  boots_jifeng: {
    name: "疾風靴",
    description: "飛脚の靴。文はみな間に合った。追ってきたものも。",
    specialEffect: abilities.qingshen,
  },
  weapon_yinling_orb: { name: "引霊珠", description: "露店のガラス玉。本物だと知ったら、売り手は気を失う。" },
  weapon_poyao_sword: {
    name: "破妖剣",
    description: "刀身は妖の名で埋まっている。最後の一行だけが空いている。",
    specialEffect: abilities.poyao,
  },
  accessory1_lingqi_jade: {
    name: "霊気の玉佩",
    description: "ひびが一本。本当なら、売り手が受けるはずの一撃だった。",
  },
  accessory1_longwen_amulet: {
    name: "竜紋護符",
    description: "描いた者は竜を見たことがなく、家の雄鶏を手本にした。竜からの苦情はまだない。",
    specialEffect: abilities.juling,
  },
  accessory2_bixie_bell: { name: "避邪の鈴", description: "ひとりでに鳴ったら、振り返らないこと。" },
  accessory2_xuanwu_seal: {
    name: "玄武印",
    description: "書状に押せば誰も書き換えず、戸に押せば誰も叩かない。",
    specialEffect: abilities.xuanwu,
  },
  weapon_duanshui_sword: {
    name: "断水剣",
    description: "渡し守の魚包丁だった。一度だけ川まで切れて、魚ともども驚いたという。",
    specialEffect: abilities.zhanhun,
  },
  weapon_fentian_lu: {
    name: "焚天炉",
    description: "灰は三日たっても熱かった。何を焼いたのか、誰も訊けなかった。",
    specialEffect: abilities.fentian,
  },
  weapon_hanbing_staff: {
    name: "寒氷の杖",
    description: "先端に、言いかけの言葉が凍っている。「私では……」",
    specialEffect: abilities.hanbing,
  },
  weapon_zhenpan_qiankun: {
    name: "陣盤・乾坤",
    description: "七つ目の目盛りで引っかかる。作り手いわく、それも計算のうち。",
    specialEffect: abilities.zhanhun,
  },
  weapon_jingang_quan: {
    name: "金剛拳套",
    description: "指の節に土がついている。大根畑のにおいがする。",
    specialEffect: abilities.zhanhun,
  },
  armor_xuangui_jia: {
    name: "玄亀甲",
    description: "元の持ち主は存命で、取り返しに向かっている。足は遅いので、急がなくていい。",
    specialEffect: abilities.jinchan,
  },
  armor_huoyun_pao: {
    name: "火雲袍",
    description: "夕焼け空を裁って仕立てた。その村では、それから日暮れが早い。",
    specialEffect: abilities.jinchan,
  },
  armor_hanshuang_kai: {
    name: "寒霜鎧",
    description: "着ているうちに寒さを忘れる。忘れたら、決して座ってはいけない。",
    specialEffect: abilities.jinchan,
  },
  armor_lingmu_jia: {
    name: "霊木甲",
    description: "春になると芽が出る。くすぐったがるので、刈り込みはやさしく。",
    specialEffect: abilities.jinchan,
  },
  armor_houtu_zhanjia: {
    name: "厚土の行軍靴",
    description: "一軍がこの靴で出征した。戻ったのは一足だけ、ひとりでに歩いて。",
    specialEffect: abilities.lingbo,
  },
  hat_chiyan_guan: {
    name: "赤焔冠",
    description: "かぶっていた王は寒がりだった。王宮は、もう寒くない。",
    specialEffect: abilities.tianyan,
  },
  hat_xuanshui_jin: {
    name: "玄水巾",
    description: "いくら絞っても乾かない。海が恋しがっているのだと、漁師は言う。",
    specialEffect: abilities.tianyan,
  },
  hat_houtu_kui: {
    name: "厚土の兜",
    description: "井戸掘りで出てきた。住んでいた野ネズミ一家には、立ち退き料を払ってある。",
    specialEffect: abilities.tianyan,
  },
  shoes_fengxing: {
    name: "御風靴",
    description: "内側に一行縫い取りがある。「止まり方を先に考えよ」",
    specialEffect: abilities.lingbo,
  },
  accessory1_naling_jie: {
    name: "納霊の指輪",
    description: "中は外より広い。前の持ち主は全財産を入れ、それから鍵も入れた。",
    specialEffect: abilities.naling,
  },
  accessory1_powang_jing: {
    name: "破妄鏡",
    description: "ありのままを映す。髪を直すなら別の鏡で。",
    specialEffect: abilities.naling,
  },
  accessory2_fengxing_xue: {
    name: "風行靴",
    description: "左のほうが少し速い。足もとは見ず、まっすぐな線を思い浮かべること。",
    specialEffect: abilities.lingbo,
  },
  accessory2_dinghun_zhu: {
    name: "定魂珠",
    description: "泣く子に握らせると眠る。大人が握ると、久しく忘れていた人を思い出す。",
    specialEffect: abilities.fumo,
  },
  accessory2_wudu_guhuan: {
    name: "五毒の指輪",
    description: "住人が交代で夜番をする。今夜はサソリ。",
    specialEffect: abilities.fumo,
  },
  weapon_jiuyou_jian: {
    name: "九幽剣",
    description: "鍛え上がった夜、村じゅうの犬が鳴きやんだ。いまも鳴かない。",
    specialEffect: abilities.zhanhun,
  },
  armor_tiancan_baojia: {
    name: "天蚕宝甲",
    description: "織るのに三十年。誰のためでもない、やめられなかっただけだと織り手は言う。",
    specialEffect: abilities.jinchan,
  },
  hat_zixiao_guan: {
    name: "紫霄冠",
    description: "雷の日は脱ぐこと。雷のほうが覚えていて、挨拶したがる。",
    specialEffect: abilities.tianyan,
  },
  shoes_tayun: {
    name: "踏雲靴",
    description: "靴底に雲がついている。払うと雨になるので、畑の上で。",
    specialEffect: abilities.lingbo,
  },
  accessory1_qiankun_jing: {
    name: "乾坤鏡",
    description: "鏡の中の自分も鏡を持っている。どちらかが、相手のまばたきを待っている。",
    specialEffect: abilities.naling,
  },
  weapon_tianyuan_jian: {
    name: "天淵剣",
    description: "天地の裂け目をふさぐ栓だった。抜いた者いわく「たぶん大丈夫」。",
    specialEffect: abilities.zhanhun,
  },
} as const satisfies Translation<typeof base>;
