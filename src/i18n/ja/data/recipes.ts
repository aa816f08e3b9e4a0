/*
 * Builds the Japanese names and descriptions of recipes, taking most names from the equipment
 * table of the same language so that a recipe and the item it makes cannot drift apart in wording.
 * Unlike the two type imports, the equipment import is a real run-time dependency: its names are
 * read once, while this module loads, and joined with the suffix レシピ. The equipment table must
 * therefore be fully initialised first, and an import cycle back from it to this module could make
 * the read fail at load. Descriptions are independent flavour text written out by hand.
 */
import type { Translation } from "../../translation";
import type { recipes as base } from "../../zh_TW/data/recipes";
import { equipment } from "./equipment";

/**
 * Renaming an item in the equipment table renames its recipe here on the next load; an item called
 * X yields "Xレシピ". The equipment key cannot be worked out from the recipe key, because the slot
 * prefix varies: recipe_jifeng reads boots_jifeng, recipe_fengxing reads shoes_fengxing, and
 * recipe_fengxing_xue reads accessory2_fengxing_xue. Check the pair by hand when adding an entry,
 * since a wrong but existing key still compiles. The last two entries, boss_weapon and
 * perfect_armor, break the pattern: their names are literals, and their descriptions mention the
 * resulting item (断水剣, 天蚕宝甲) as fixed text, so an equipment rename must be repeated there
 * manually.
 */
export const recipes = {
  recipe_juling_cloth: {
    name: `${equipment.armor_juling_cloth.name}レシピ`,
    description: "養父の字で「袖は長めに。まだ背が伸びる」とある。",
  },
  recipe_huxin_soft: {
    name: `${equipment.armor_huxin_soft.name}レシピ`,
    description: "紙の胸のあたりに穴が開いている。防ぎ方は次の頁から。",
  },
  recipe_yinqi_cloth: {
    name: `${equipment.hat_yinqi_cloth.name}レシピ`,
    description: "手順その一、髪を洗う。誰かが二重線を引いている。",
  },
  recipe_mingxin_crown: {
    name: `${equipment.hat_mingxin_crown.name}レシピ`,
    description: "半ばで急に正直になる。「ここは私にもわからない」",
  },
  recipe_tayun_cloth: {
    name: `${equipment.boots_tayun_cloth.name}レシピ`,
    description: "型紙は本物の足をなぞったもの。線を見るに、くすぐったかったらしい。",
  },
  recipe_jifeng: {
    name: `${equipment.boots_jifeng.name}レシピ`,
    description: "字はしだいに傾き、最後の行は紙の外へ走り去っている。",
  },
  recipe_yinling_orb: {
    name: `${equipment.weapon_yinling_orb.name}レシピ`,
    description: "飴を包んでいた紙。肝心なところは、べたつきの下にある。",
  },
  recipe_poyao_sword: {
    name: `${equipment.weapon_poyao_sword.name}レシピ`,
    description: "注：焼き入れの最中に命乞いが聞こえても、手を止めないこと。",
  },
  recipe_lingqi_jade: {
    name: `${equipment.accessory1_lingqi_jade.name}レシピ`,
    description: "「顔が映るまで磨け」。磨いた者には、別人の顔が映った。",
  },
  recipe_longwen_amulet: {
    name: `${equipment.accessory1_longwen_amulet.name}レシピ`,
    description: "手本の竜にはとさかがある。脇書きに「このとおり写せ」。",
  },
  recipe_bixie_bell: {
    name: `${equipment.accessory2_bixie_bell.name}レシピ`,
    description: "舌には棺の釘を使う。養父が、箱いっぱい残してくれた。",
  },
  recipe_xuanwu_seal: {
    name: `${equipment.accessory2_xuanwu_seal.name}レシピ`,
    description: "逆に彫ると、封じるどころか出てくる。三度確かめること。",
  },
  recipe_duanshui_sword: {
    name: `${equipment.weapon_duanshui_sword.name}レシピ`,
    description: "表紙は「魚のさばき方」。六頁目までは、中身もそう。",
  },
  recipe_fentian_lu: {
    name: `${equipment.weapon_fentian_lu.name}レシピ`,
    description: "縁が焦げている。これで五枚目の写しだが、どれも必ず焦げる。",
  },
  recipe_hanbing_staff: {
    name: `${equipment.weapon_hanbing_staff.name}レシピ`,
    description: "誤字はすべて朱で直してある。直した人の誤りまで。",
  },
  recipe_zhenpan_qiankun: {
    name: `${equipment.weapon_zhenpan_qiankun.name}レシピ`,
    description: "最後の頁に一行だけ。「いま、眉をひそめている」",
  },
  recipe_jingang_quan: {
    name: `${equipment.weapon_jingang_quan.name}レシピ`,
    description: "字はなく、絵ばかり。描かれた人は、みんな笑っている。",
  },
  recipe_xuangui_jia: {
    name: `${equipment.armor_xuangui_jia.name}レシピ`,
    description: "手順その一、本人の承諾を得る。うなずくまで約三年。",
  },
  recipe_huoyun_pao: {
    name: `${equipment.armor_huoyun_pao.name}レシピ`,
    description: "「日暮れに素早く裁て」。同封のはさみは、まだ熱い。",
  },
  recipe_hanshuang_kai: {
    name: `${equipment.armor_hanshuang_kai.name}レシピ`,
    description: "息を吹きかけると字が浮かぶ。舌は使わないこと。",
  },
  recipe_lingmu_jia: {
    name: `${equipment.armor_lingmu_jia.name}レシピ`,
    description: "木の葉に書いてある。秋までに写し終えること。",
  },
  recipe_houtu_zhanjia: {
    name: `${equipment.armor_houtu_zhanjia.name}レシピ`,
    description: "型紙に家への手紙が縫い込んである。宛先の村は、もうない。",
  },
  recipe_naling_jie: {
    name: `${equipment.accessory1_naling_jie.name}レシピ`,
    description: "見た目より長い紙で、さっきから広げつづけている。",
  },
  recipe_powang_jing: {
    name: `${equipment.accessory1_powang_jing.name}レシピ`,
    description: "末尾に小さく「何が見えても責任は負いかねます」。",
  },
  recipe_fengxing_xue: {
    name: `${equipment.accessory2_fengxing_xue.name}レシピ`,
    description: "この紙一枚を、通り三本ぶん追いかけた。",
  },
  recipe_dinghun_zhu: {
    name: `${equipment.accessory2_dinghun_zhu.name}レシピ`,
    description: "これは子守歌。歌い終わるころには、できている。",
  },
  recipe_wudu_guhuan: {
    name: `${equipment.accessory2_wudu_guhuan.name}レシピ`,
    description: "前の五頁は捕まえ方、あとの五頁は謝り方。",
  },
  recipe_chiyan_guan: {
    name: `${equipment.hat_chiyan_guan.name}レシピ`,
    description: "宮廷細工師の控え。「陛下、まずはどなたか別の方に」",
  },
  recipe_xuanshui_jin: {
    name: `${equipment.hat_xuanshui_jin.name}レシピ`,
    description: "墨がまだ乾かない。墨ではないのかもしれない。",
  },
  recipe_houtu_kui: {
    name: `${equipment.hat_houtu_kui.name}レシピ`,
    description: "「掘るな」と刻まれた石の下から掘り出した。",
  },
  recipe_fengxing: {
    name: `${equipment.shoes_fengxing.name}レシピ`,
    description: "「手順その九、手を放す」。その十はない。",
  },
  recipe_jiuyou_jian: {
    name: `${equipment.weapon_jiuyou_jian.name}レシピ`,
    description: "声に出して読むと、誰かが半拍遅れてついてくる。",
  },
  recipe_tiancan_baojia: {
    name: `${equipment.armor_tiancan_baojia.name}レシピ`,
    description: "一行だけ。「虫に物語を聞かせよ。結末は話すな」",
  },
  recipe_zixiao_guan: {
    name: `${equipment.hat_zixiao_guan.name}レシピ`,
    description: "この紙は雷に七度打たれ、そのたび読みやすくなった。",
  },
  recipe_tayun: {
    name: `${equipment.shoes_tayun.name}レシピ`,
    description: "屋根に干したまま忘れたら、朝にはレシピが三行増えていた。",
  },
  recipe_qiankun_jing: {
    name: `${equipment.accessory1_qiankun_jing.name}レシピ`,
    description: "裏返しの字で書いてある。鏡に映すと読めるが、中身が違う。",
  },
  recipe_tianyuan_jian: {
    name: `${equipment.weapon_tianyuan_jian.name}レシピ`,
    description: "末尾に七人の署名。どれにも「私で最後にする」とある。",
  },
  boss_weapon: {
    name: "斬将刀レシピ",
    description: "題が間違っている。できるのは断水剣で、将軍たちは胸をなでおろした。",
  },
  perfect_armor: {
    name: "無瑕の霊衣レシピ",
    description: "そのとおり縫うと天蚕宝甲になる。仕立屋は眺めまわして、非の打ちどころがないと言う。",
  },
} as const satisfies Translation<typeof base>;
