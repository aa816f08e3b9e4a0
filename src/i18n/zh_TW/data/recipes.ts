/*
 * Builds the recipe texts, taking most names from the equipment table so that a recipe always
 * carries the same name as the piece it makes. The names are composed once, when the module loads,
 * which means equipment must be evaluated first; the import ensures that, and equipment must not
 * import this module back. Only the name is borrowed, while each recipe's description is its own
 * text. Every equipment entry has one matching recipe, and two further recipes at the end are
 * written out in full.
 */
import { equipment } from "./equipment";

/**
 * Each derived name is the equipment name followed by 配方, so recipe_juling_cloth becomes 聚靈布衣配方.
 * Recipe keys drop the slot prefix, so the source can't be worked out from the key alone:
 * recipe_tayun_cloth reads boots_tayun_cloth while recipe_tayun reads shoes_tayun, and
 * recipe_fengxing reads shoes_fengxing while recipe_fengxing_xue reads accessory2_fengxing_xue.
 * The last two entries, boss_weapon and perfect_armor, use literal names and mention 斷水劍 and 天蠶寶甲
 * inside their descriptions. Renaming those two pieces in equipment updates their own recipes but
 * not these sentences, which need editing by hand.
 */
export const recipes = {
  recipe_juling_cloth: {
    name: `${equipment.armor_juling_cloth.name}配方`,
    description: "養父的字：「袖子留長一點，這孩子還會長。」",
  },
  recipe_huxin_soft: {
    name: `${equipment.armor_huxin_soft.name}配方`,
    description: "紙上破了個洞，正對著心口。怎麼防，寫在下一頁。",
  },
  recipe_yinqi_cloth: {
    name: `${equipment.hat_yinqi_cloth.name}配方`,
    description: "第一步：洗頭。有人在底下畫了兩條線。",
  },
  recipe_mingxin_crown: {
    name: `${equipment.hat_mingxin_crown.name}配方`,
    description: "寫到一半，忽然誠實起來：「這一步我也不懂。」",
  },
  recipe_tayun_cloth: {
    name: `${equipment.boots_tayun_cloth.name}配方`,
    description: "鞋樣是照著真人的腳描的。看線條就知道，那人很怕癢。",
  },
  recipe_jifeng: {
    name: `${equipment.boots_jifeng.name}配方`,
    description: "字越寫越斜，最後一行已經跑到紙外去了。",
  },
  recipe_yinling_orb: {
    name: `${equipment.weapon_yinling_orb.name}配方`,
    description: "包過糖葫蘆的紙。訣竅在黏黏的那一塊底下。",
  },
  recipe_poyao_sword: {
    name: `${equipment.weapon_poyao_sword.name}配方`,
    description: "附註：淬火時若聽見求饒，別停手。",
  },
  recipe_lingqi_jade: {
    name: `${equipment.accessory1_lingqi_jade.name}配方`,
    description: "「磨到照得見臉為止。」磨好的人，照見了別人的臉。",
  },
  recipe_longwen_amulet: {
    name: `${equipment.accessory1_longwen_amulet.name}配方`,
    description: "圖上的龍有雞冠。旁邊寫著：照畫，別問。",
  },
  recipe_bixie_bell: {
    name: `${equipment.accessory2_bixie_bell.name}配方`,
    description: "鈴舌得用棺材釘。養父留給你一整盒。",
  },
  recipe_xuanwu_seal: {
    name: `${equipment.accessory2_xuanwu_seal.name}配方`,
    description: "刻反了，就不是關進去，而是放出來。請檢查三遍。",
  },
  recipe_duanshui_sword: {
    name: `${equipment.weapon_duanshui_sword.name}配方`,
    description: "封面寫著「殺魚入門」。裡面也是，到第六頁為止。",
  },
  recipe_fentian_lu: {
    name: `${equipment.weapon_fentian_lu.name}配方`,
    description: "紙邊焦了。這已經是第五份抄本，每一份都會焦。",
  },
  recipe_hanbing_staff: {
    name: `${equipment.weapon_hanbing_staff.name}配方`,
    description: "錯字都用朱筆改過。連改錯的地方，也改了。",
  },
  recipe_zhenpan_qiankun: {
    name: `${equipment.weapon_zhenpan_qiankun.name}配方`,
    description: "最後一頁只有一句：「你現在皺著眉。」",
  },
  recipe_jingang_quan: {
    name: `${equipment.weapon_jingang_quan.name}配方`,
    description: "全是圖，沒有字。畫裡的小人都在笑。",
  },
  recipe_xuangui_jia: {
    name: `${equipment.armor_xuangui_jia.name}配方`,
    description: "第一步：徵求本人同意。等牠點頭，約需三年。",
  },
  recipe_huoyun_pao: {
    name: `${equipment.armor_huoyun_pao.name}配方`,
    description: "「日落時下剪，要快。」剪刀附在信封裡，還是燙的。",
  },
  recipe_hanshuang_kai: {
    name: `${equipment.armor_hanshuang_kai.name}配方`,
    description: "呵一口氣，字就會浮出來。別用舌頭。",
  },
  recipe_lingmu_jia: {
    name: `${equipment.armor_lingmu_jia.name}配方`,
    description: "寫在一片葉子上。請在入秋以前抄完。",
  },
  recipe_houtu_zhanjia: {
    name: `${equipment.armor_houtu_zhanjia.name}配方`,
    description: "鞋樣裡縫著一封家書。收信的村子，已經不在了。",
  },
  recipe_naling_jie: {
    name: `${equipment.accessory1_naling_jie.name}配方`,
    description: "這張紙比看起來長。你已經攤開好一會兒了。",
  },
  recipe_powang_jing: {
    name: `${equipment.accessory1_powang_jing.name}配方`,
    description: "末尾有行小字：「看見什麼，概不負責。」",
  },
  recipe_fengxing_xue: {
    name: `${equipment.accessory2_fengxing_xue.name}配方`,
    description: "為了這張紙，你追了三條街。",
  },
  recipe_dinghun_zhu: {
    name: `${equipment.accessory2_dinghun_zhu.name}配方`,
    description: "是一首搖籃曲。唱完，它就成了。",
  },
  recipe_wudu_guhuan: {
    name: `${equipment.accessory2_wudu_guhuan.name}配方`,
    description: "前五頁教怎麼抓，後五頁教怎麼道歉。",
  },
  recipe_chiyan_guan: {
    name: `${equipment.hat_chiyan_guan.name}配方`,
    description: "宮廷金匠的手稿：「陛下，請先讓別人試戴。」",
  },
  recipe_xuanshui_jin: {
    name: `${equipment.hat_xuanshui_jin.name}配方`,
    description: "墨到現在還沒乾。也可能不是墨。",
  },
  recipe_houtu_kui: {
    name: `${equipment.hat_houtu_kui.name}配方`,
    description: "從一塊石頭底下挖出來的。石頭上刻著「別挖」。",
  },
  recipe_fengxing: {
    name: `${equipment.shoes_fengxing.name}配方`,
    description: "「第九步：鬆手。」沒有第十步。",
  },
  recipe_jiuyou_jian: {
    name: `${equipment.weapon_jiuyou_jian.name}配方`,
    description: "唸出聲時，總有誰跟著唸，慢半拍。",
  },
  recipe_tiancan_baojia: {
    name: `${equipment.armor_tiancan_baojia.name}配方`,
    description: "只有一句：「給蟲子講故事，別講結局。」",
  },
  recipe_zixiao_guan: {
    name: `${equipment.hat_zixiao_guan.name}配方`,
    description: "這張紙被雷劈過七次，一次比一次好讀。",
  },
  recipe_tayun: {
    name: `${equipment.shoes_tayun.name}配方`,
    description: "晾在屋頂上忘了收。早上一看，配方多了三行。",
  },
  recipe_qiankun_jing: {
    name: `${equipment.accessory1_qiankun_jing.name}配方`,
    description: "字是反著寫的。拿鏡子照就讀得通，只是內容不一樣。",
  },
  recipe_tianyuan_jian: {
    name: `${equipment.weapon_tianyuan_jian.name}配方`,
    description: "末頁有七個簽名，都寫著「我是最後一個」。",
  },
  boss_weapon: { name: "斬將刀配方", description: "題目寫錯了。照著打，出來的是斷水劍，將軍們都鬆了口氣。" },
  perfect_armor: {
    name: "無瑕靈衣配方",
    description: "照著縫，出來的是天蠶寶甲。裁縫看了半天，說挑不出毛病。",
  },
} as const;
