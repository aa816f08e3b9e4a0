/*
 * Supplies the English name and flavour text for crafting recipes, keyed by recipe id. Most names
 * are built while the module loads, by reading an item's name out of the equipment table and
 * adding " Recipe", so the item name is kept in one place. The finished object is measured against
 * a type derived from the zh_TW table, which is imported for its type alone and adds nothing at
 * run time. The equipment import is a real one: that table has to be initialised before this one
 * is evaluated, so an import cycle leading back here would fail on the first name.
 */
import type { Translation } from "../../translation";
import type { recipes as base } from "../../zh_TW/data/recipes";
import { equipment } from "./equipment";

/**
 * Dropping the recipe_ prefix gives the tail of the equipment key, and the slot prefix tells
 * near-twins apart: recipe_tayun_cloth reads boots_tayun_cloth while recipe_tayun reads
 * shoes_tayun, and recipe_fengxing reads shoes_fengxing while recipe_fengxing_xue reads
 * accessory2_fengxing_xue. An item named "X" yields "X Recipe", so its own name must not already
 * end in that word. The last two entries, boss_weapon and perfect_armor, take nothing from
 * equipment: their titles, and the products their descriptions mention, are plain text that has to
 * be edited by hand when an item is renamed.
 */
export const recipes = {
  recipe_juling_cloth: {
    name: `${equipment.armor_juling_cloth.name} Recipe`,
    description: 'In your foster father\'s hand: "Leave the sleeves long. The kid will grow."',
  },
  recipe_huxin_soft: {
    name: `${equipment.armor_huxin_soft.name} Recipe`,
    description:
      "There's a hole through the page, right at the heart. How to prevent that is on the next one.",
  },
  recipe_yinqi_cloth: {
    name: `${equipment.hat_yinqi_cloth.name} Recipe`,
    description: "Step one: wash your hair. Somebody has underlined that twice.",
  },
  recipe_mingxin_crown: {
    name: `${equipment.hat_mingxin_crown.name} Recipe`,
    description: 'Halfway down its author turns honest: "I don\'t understand this step either."',
  },
  recipe_tayun_cloth: {
    name: `${equipment.boots_tayun_cloth.name} Recipe`,
    description: "The pattern was traced around a real foot. A ticklish one, by the look of the line.",
  },
  recipe_jifeng: {
    name: `${equipment.boots_jifeng.name} Recipe`,
    description: "The writing leans more and more, and the last line has run off the page.",
  },
  recipe_yinling_orb: {
    name: `${equipment.weapon_yinling_orb.name} Recipe`,
    description: "It was wrapped around candied fruit. The secret is under the sticky part.",
  },
  recipe_poyao_sword: {
    name: `${equipment.weapon_poyao_sword.name} Recipe`,
    description: "Note: if it begs for mercy while you quench it, don't stop.",
  },
  recipe_lingqi_jade: {
    name: `${equipment.accessory1_lingqi_jade.name} Recipe`,
    description: '"Polish it until you see a face." Whoever did saw somebody else\'s.',
  },
  recipe_longwen_amulet: {
    name: `${equipment.accessory1_longwen_amulet.name} Recipe`,
    description: 'The dragon on the drawing has a comb. "Copy it as it is," says the margin.',
  },
  recipe_bixie_bell: {
    name: `${equipment.accessory2_bixie_bell.name} Recipe`,
    description: "The clapper has to be a coffin nail. Your foster father left you a boxful.",
  },
  recipe_xuanwu_seal: {
    name: `${equipment.accessory2_xuanwu_seal.name} Recipe`,
    description:
      "Carved the wrong way around, it doesn't lock things in, it lets them out. Check three times.",
  },
  recipe_duanshui_sword: {
    name: `${equipment.weapon_duanshui_sword.name} Recipe`,
    description: 'The cover says "How to Gut a Fish." The first six pages agree.',
  },
  recipe_fentian_lu: {
    name: `${equipment.weapon_fentian_lu.name} Recipe`,
    description: "The edges are charred. This is the fifth copy, and they always are.",
  },
  recipe_hanbing_staff: {
    name: `${equipment.weapon_hanbing_staff.name} Recipe`,
    description: "Every mistake is corrected in red. So are the corrections.",
  },
  recipe_zhenpan_qiankun: {
    name: `${equipment.weapon_zhenpan_qiankun.name} Recipe`,
    description: 'The last page holds one line: "You are frowning."',
  },
  recipe_jingang_quan: {
    name: `${equipment.weapon_jingang_quan.name} Recipe`,
    description: "All pictures, no words. Everybody in them is smiling.",
  },
  recipe_xuangui_jia: {
    name: `${equipment.armor_xuangui_jia.name} Recipe`,
    description: "Step one: ask its permission. The nod takes about three years.",
  },
  recipe_huoyun_pao: {
    name: `${equipment.armor_huoyun_pao.name} Recipe`,
    description: '"Cut at sunset, and be quick." The scissors are enclosed, and still hot.',
  },
  recipe_hanshuang_kai: {
    name: `${equipment.armor_hanshuang_kai.name} Recipe`,
    description: "Breathe on it, and the words appear. Don't use your tongue.",
  },
  recipe_lingmu_jia: {
    name: `${equipment.armor_lingmu_jia.name} Recipe`,
    description: "It's written on a leaf. Copy it before autumn.",
  },
  recipe_houtu_zhanjia: {
    name: `${equipment.armor_houtu_zhanjia.name} Recipe`,
    description: "A letter home is sewn into the pattern. The village it was meant for is gone.",
  },
  recipe_naling_jie: {
    name: `${equipment.accessory1_naling_jie.name} Recipe`,
    description: "There's more to this page than it seems. You've been unfolding it for a while.",
  },
  recipe_powang_jing: {
    name: `${equipment.accessory1_powang_jing.name} Recipe`,
    description: 'In small print: "Not responsible for anything you see."',
  },
  recipe_fengxing_xue: {
    name: `${equipment.accessory2_fengxing_xue.name} Recipe`,
    description: "You had to chase this sheet down three streets.",
  },
  recipe_dinghun_zhu: {
    name: `${equipment.accessory2_dinghun_zhu.name} Recipe`,
    description: "It's a lullaby. Sing it to the end, and the thing is done.",
  },
  recipe_wudu_guhuan: {
    name: `${equipment.accessory2_wudu_guhuan.name} Recipe`,
    description: "Five pages on how to catch them, and five on how to say sorry.",
  },
  recipe_chiyan_guan: {
    name: `${equipment.hat_chiyan_guan.name} Recipe`,
    description: 'From the royal goldsmith\'s notes: "Majesty, let somebody else try it on first."',
  },
  recipe_xuanshui_jin: {
    name: `${equipment.hat_xuanshui_jin.name} Recipe`,
    description: "The ink is still wet. It may not be ink.",
  },
  recipe_houtu_kui: {
    name: `${equipment.hat_houtu_kui.name} Recipe`,
    description: 'Dug up from under a stone that said "Don\'t dig."',
  },
  recipe_fengxing: {
    name: `${equipment.shoes_fengxing.name} Recipe`,
    description: '"Step nine: let go." There is no step ten.',
  },
  recipe_jiuyou_jian: {
    name: `${equipment.weapon_jiuyou_jian.name} Recipe`,
    description: "Read it aloud, and somebody reads along, half a beat behind.",
  },
  recipe_tiancan_baojia: {
    name: `${equipment.armor_tiancan_baojia.name} Recipe`,
    description: 'One line in all: "Tell the worms a story, but never how it ends."',
  },
  recipe_zixiao_guan: {
    name: `${equipment.hat_zixiao_guan.name} Recipe`,
    description: "Lightning has struck this page seven times. It gets easier to read.",
  },
  recipe_tayun: {
    name: `${equipment.shoes_tayun.name} Recipe`,
    description: "Somebody left this recipe on the roof overnight. By morning it was three lines longer.",
  },
  recipe_qiankun_jing: {
    name: `${equipment.accessory1_qiankun_jing.name} Recipe`,
    description: "It's written backward. A mirror makes it readable, but then it says something else.",
  },
  recipe_tianyuan_jian: {
    name: `${equipment.weapon_tianyuan_jian.name} Recipe`,
    description: 'Seven people have signed it, each with "I shall be the last."',
  },
  boss_weapon: {
    name: "General-Slayer Recipe",
    description: "The title is wrong: out comes a Water-Cleaver. The generals are relieved.",
  },
  perfect_armor: {
    name: "Flawless Robe Recipe",
    description: "Follow it, and you get Sky Silk Armor. The tailor can find no fault with that.",
  },
} as const satisfies Translation<typeof base>;
