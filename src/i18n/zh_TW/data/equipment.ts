/** What a piece does in battle, in one line. Several pieces share an ability. */
const abilities = {
  tiebi: "敵人近身傷你時，10% 機率減傷 30%，持續 3 秒",
  mingxin: "每 30 秒自動閃避一次敵人近身的攻擊",
  qingshen: "擊殺後移速 +20%，持續 2 秒",
  juling: "掉落 +10%",
  poyao: "普通攻擊有 15% 機率傷害 +50%，Boss 除外",
  xuanwu: "生命低於 30% 時，敵人近身的傷害減半",
  zhanhun: "每擊殺 10 敵，震波傷及身邊 8 敵，Boss 除外",
  fentian: "普通攻擊使敵人灼燒 2 秒，Boss 除外",
  hanbing: "普通攻擊有 10% 機率冰凍敵人 1 秒，Boss 除外",
  jinchan: "每場一次，敵人近身一擊致命時，保住 30% 生命",
  lingbo: "閃避後，接下來 3 次普通攻擊 +30%，Boss 除外",
  tianyan: "Boss 登場後，普攻打其他敵人 +15%，近身減傷 15%",
  naling: "拾取範圍 +50%",
  fumo: "敵人近身每傷你 300 點，震波傷及四周",
} as const;

/**
 * Pieces point at a shared string in abilities, so rewording one ability changes every piece that
 * uses it: zhanhun, for instance, appears on five weapons. Six pieces, such as armor_juling_cloth,
 * have no specialEffect, and readers must allow for that. Don't infer an effect or a slot from a
 * key: abilities.juling belongs to accessory1_longwen_amulet, not to armor_juling_cloth, while
 * armor_houtu_zhanjia and accessory2_fengxing_xue are both worded as boots and share lingbo with
 * the shoes_ entries. The recipes table reads the name fields by key, so renaming a key here
 * breaks it, while changing a name renames the matching recipe as well.
 */
export const equipment = {
  armor_juling_cloth: { name: "聚靈布衣", description: "養父箱底最好的一塊料子，本來是留給客人的。" },
  armor_huxin_soft: {
    name: "護心軟甲",
    description: "心口縫了兩層。縫的人走到門口，又折回來補了一層。",
    specialEffect: abilities.tiebi,
  },
  hat_yinqi_cloth: { name: "引氣頭巾", description: "綁緊了，聽得見風說話。綁太緊，就只是頭痛。" },
  hat_mingxin_crown: {
    name: "明心冠",
    description: "前主人戴上它，第一次看清了自己，隔天就送人了。",
    specialEffect: abilities.mingxin,
  },
  boots_tayun_cloth: { name: "踏雲布靴", description: "鞋底納了九百針。天上還沒去過，泥裡倒是常客。" },
  boots_jifeng: {
    name: "疾風靴",
    description: "信差的鞋。信都準時到了，追他的東西也是。",
    specialEffect: abilities.qingshen,
  },
  weapon_yinling_orb: { name: "引靈珠", description: "路邊攤買的玻璃珠。攤主要是知道它是真的，會暈過去。" },
  weapon_poyao_sword: {
    name: "破妖劍",
    description: "劍身刻滿了妖怪的名字。最後一行還空著。",
    specialEffect: abilities.poyao,
  },
  accessory1_lingqi_jade: { name: "靈氣玉佩", description: "有道裂痕。那一刀，本來該落在賣它的人身上。" },
  accessory1_longwen_amulet: {
    name: "龍紋護符",
    description: "畫它的人沒見過龍，照著自家公雞畫的。龍倒沒抗議。",
    specialEffect: abilities.juling,
  },
  accessory2_bixie_bell: { name: "避邪鈴", description: "它自己響的時候，別回頭。" },
  accessory2_xuanwu_seal: {
    name: "玄武印",
    description: "蓋在信上，沒人敢改一個字；蓋在門上，沒人敢敲。",
    specialEffect: abilities.xuanwu,
  },
  weapon_duanshui_sword: {
    name: "斷水劍",
    description: "擺渡人拿它殺魚。有一回連河都切開了，他和魚都嚇了一跳。",
    specialEffect: abilities.zhanhun,
  },
  weapon_fentian_lu: {
    name: "焚天爐",
    description: "爐灰三天後還是燙的。沒人敢問燒的是什麼。",
    specialEffect: abilities.fentian,
  },
  weapon_hanbing_staff: {
    name: "寒冰杖",
    description: "杖頭凍著沒說完的半句話：「不是我......」",
    specialEffect: abilities.hanbing,
  },
  weapon_zhenpan_qiankun: {
    name: "陣盤・乾坤",
    description: "轉到第七格會卡住。做它的人說，那也算好了。",
    specialEffect: abilities.zhanhun,
  },
  weapon_jingang_quan: {
    name: "金剛拳套",
    description: "指節上沾著泥，聞起來像蘿蔔田。",
    specialEffect: abilities.zhanhun,
  },
  armor_xuangui_jia: {
    name: "玄龜甲",
    description: "原主還活著，正往回走，要來討。牠走得很慢，你不用急。",
    specialEffect: abilities.jinchan,
  },
  armor_huoyun_pao: {
    name: "火雲袍",
    description: "裁下一塊晚霞做的。那個村子，從此天黑得特別早。",
    specialEffect: abilities.jinchan,
  },
  armor_hanshuang_kai: {
    name: "寒霜鎧",
    description: "穿久了就忘了冷。忘了冷以後，千萬別坐下。",
    specialEffect: abilities.jinchan,
  },
  armor_lingmu_jia: {
    name: "靈木甲",
    description: "春天會發芽。修剪時輕一點，它怕癢。",
    specialEffect: abilities.jinchan,
  },
  armor_houtu_zhanjia: {
    name: "厚土行軍靴",
    description: "一支軍隊穿著這樣的鞋出征。只回來一雙，自己走回來的。",
    specialEffect: abilities.lingbo,
  },
  hat_chiyan_guan: {
    name: "赤焰冠",
    description: "戴過它的王很怕冷。他的王宮，現在一點也不冷了。",
    specialEffect: abilities.tianyan,
  },
  hat_xuanshui_jin: {
    name: "玄水巾",
    description: "怎麼擰都擰不乾。漁家說，是海在想它。",
    specialEffect: abilities.tianyan,
  },
  hat_houtu_kui: {
    name: "厚土盔",
    description: "掘井時挖到的，裡頭住著一窩田鼠。搬家費已經付了。",
    specialEffect: abilities.tianyan,
  },
  shoes_fengxing: {
    name: "御風靴",
    description: "鞋裡縫著一句話：先想好怎麼停。",
    specialEffect: abilities.lingbo,
  },
  accessory1_naling_jie: {
    name: "納靈戒",
    description: "裡頭比外頭大。前主人把家當全放了進去，然後是鑰匙。",
    specialEffect: abilities.naling,
  },
  accessory1_powang_jing: {
    name: "破妄鏡",
    description: "照出來的都是實話。梳頭請用別的。",
    specialEffect: abilities.naling,
  },
  accessory2_fengxing_xue: {
    name: "風行靴",
    description: "左腳比右腳快一點。別低頭，心裡想著直線就好。",
    specialEffect: abilities.lingbo,
  },
  accessory2_dinghun_zhu: {
    name: "定魂珠",
    description: "哭鬧的孩子握著就睡。大人握著，會想起很久沒想的人。",
    specialEffect: abilities.fumo,
  },
  accessory2_wudu_guhuan: {
    name: "五毒蠱環",
    description: "住戶五名，輪流守夜。今晚輪到蠍子。",
    specialEffect: abilities.fumo,
  },
  weapon_jiuyou_jian: {
    name: "九幽劍",
    description: "鑄成那一夜，全村的狗都不叫了。到現在也沒再叫過。",
    specialEffect: abilities.zhanhun,
  },
  armor_tiancan_baojia: {
    name: "天蠶寶甲",
    description: "織了三十年。織的人說不是給誰的，只是停不下來。",
    specialEffect: abilities.jinchan,
  },
  hat_zixiao_guan: {
    name: "紫霄冠",
    description: "打雷時記得摘下來。雷認得它，會想打招呼。",
    specialEffect: abilities.tianyan,
  },
  shoes_tayun: {
    name: "踏雲靴",
    description: "鞋底還沾著雲。拍掉會下雨，請到田裡拍。",
    specialEffect: abilities.lingbo,
  },
  accessory1_qiankun_jing: {
    name: "乾坤鏡",
    description: "鏡子裡的你也拿著鏡子。你們有一個，在等另一個先眨眼。",
    specialEffect: abilities.naling,
  },
  weapon_tianyuan_jian: {
    name: "天淵劍",
    description: "原本塞在天地的裂縫裡，免得再裂開。拔它的人說：應該沒事。",
    specialEffect: abilities.zhanhun,
  },
} as const;
