/*
 * Builds the English text for equipment from two tables: a private one with a line per ability,
 * and the exported one with a name and flavour text per piece. A piece with an ability points its
 * specialEffect at the private table, so the rule is worded once and reads the same wherever it
 * appears. The ability table has to come first, because its values are read while the exported
 * object is being built. Descriptions are flavour and carry no rules; the percentages and
 * durations stand only in the ability lines.
 */
import type { Translation } from "../../translation";
import type { equipment as base } from "../../zh_TW/data/equipment";

/** What a piece does in battle, in one line. Several pieces share an ability. */
const abilities = {
  tiebi: "When touched: 10% chance to take 30% less for 3s",
  mingxin: "Every 30s, you dodge an enemy's touch",
  qingshen: "A kill gives +20% move speed for 2s",
  juling: "Drops +10%",
  poyao: "Normal attacks: 15% chance of +50%, not bosses",
  xuanwu: "Below 30% HP, touches hurt half as much",
  zhanhun: "Every 10 kills a shockwave hits 8 foes, not bosses",
  fentian: "Normal attacks burn enemies for 2s, but not bosses",
  hanbing: "Normal attacks: 10% to freeze for 1s, not bosses",
  jinchan: "Once a battle, a fatal touch leaves you 30% HP",
  lingbo: "After a dodge: next 3 attacks +30%, not on bosses",
  tianyan: "Boss fights: minions take 15% more, touches hurt 15% less",
  naling: "Pickup range +50%",
  fumo: "300 damage from touches sets off a shockwave",
} as const;

/**
 * Editing one ability line changes every piece that uses it: zhanhun serves five weapons and
 * jinchan five armors, so a piece that needs other numbers needs its own ability key. Six pieces,
 * such as armor_juling_cloth, have no specialEffect, so readers must allow for its absence.
 * Similar names don't imply a link: the juling ability belongs to accessory1_longwen_amulet, not
 * to the robe. Nor does a prefix settle the wording, as armor_houtu_zhanjia is described as boots
 * and uses lingbo. Strings that contain double quotes are single-quoted, so an apostrophe inside
 * them is escaped, as in weapon_hanbing_staff.
 */
export const equipment = {
  armor_juling_cloth: {
    name: "Spirit-Gathering Robe",
    description: "Cut from the best cloth in your foster father's trunk. He was saving it for a customer.",
  },
  armor_huxin_soft: {
    name: "Heartguard Vest",
    description:
      "Two layers over the heart. Then whoever sewed it came back from the door and added a third.",
    specialEffect: abilities.tiebi,
  },
  hat_yinqi_cloth: {
    name: "Qi-Drawing Headband",
    description: "Tie it tight, and the wind speaks to you. Tie it tighter, and it's just a headache.",
  },
  hat_mingxin_crown: {
    name: "Clear-Mind Crown",
    description: "Its last owner put it on, saw himself clearly, and gave it away the next day.",
    specialEffect: abilities.mingxin,
  },
  boots_tayun_cloth: {
    name: "Cloth Cloudwalkers",
    description: "Nine hundred stitches in each sole. No sky so far, but plenty of mud.",
  },
  boots_jifeng: {
    name: "Gale Boots",
    description: "A courier's. Every letter came on time. So did whatever was after him.",
    specialEffect: abilities.qingshen,
  },
  weapon_yinling_orb: {
    name: "Spirit-Calling Orb",
    description: "A glass bead from a roadside stall. The seller would faint if he knew it was real.",
  },
  weapon_poyao_sword: {
    name: "Demonbane Sword",
    description: "Its blade is covered with the names of demons. The last line is blank.",
    specialEffect: abilities.poyao,
  },
  accessory1_lingqi_jade: {
    name: "Spirit Jade Pendant",
    description: "There's a crack in it. The blow was meant for the man who sold it.",
  },
  accessory1_longwen_amulet: {
    name: "Dragon Amulet",
    description:
      "Whoever drew it had never seen a dragon, so his rooster sat for it. No dragon has complained.",
    specialEffect: abilities.juling,
  },
  accessory2_bixie_bell: { name: "Warding Bell", description: "When it rings by itself, don't turn around." },
  accessory2_xuanwu_seal: {
    name: "Xuanwu Seal",
    description: "Stamp a letter with it, and nobody changes a word. Stamp a door, and nobody knocks.",
    specialEffect: abilities.xuanwu,
  },
  weapon_duanshui_sword: {
    name: "Water-Cleaver",
    description: "A ferryman gutted fish with it. One day it gutted the river, too.",
    specialEffect: abilities.zhanhun,
  },
  weapon_fentian_lu: {
    name: "Skyfire Censer",
    description: "The ashes were still hot after three days. Nobody dared to ask what had burned.",
    specialEffect: abilities.fentian,
  },
  weapon_hanbing_staff: {
    name: "Ice Staff",
    description: 'Half a sentence is frozen into its tip: "It wasn\'t me, I..."',
    specialEffect: abilities.hanbing,
  },
  weapon_zhenpan_qiankun: {
    name: "Array Disc Qiankun",
    description: "It jams at the seventh notch. Its maker says that was the plan.",
    specialEffect: abilities.zhanhun,
  },
  weapon_jingang_quan: {
    name: "Vajra Gauntlets",
    description: "There's dirt on the knuckles. It smells of a radish field.",
    specialEffect: abilities.zhanhun,
  },
  armor_xuangui_jia: {
    name: "Dark Tortoise Mail",
    description: "Its first owner is alive, and on his way back for it. He's a tortoise. You have time.",
    specialEffect: abilities.jinchan,
  },
  armor_huoyun_pao: {
    name: "Firecloud Robe",
    description: "Cut from an evening sky. It gets dark early in that village now.",
    specialEffect: abilities.jinchan,
  },
  armor_hanshuang_kai: {
    name: "Frost Plate",
    description: "Wear it long enough, and you forget the cold. When that happens, don't sit down.",
    specialEffect: abilities.jinchan,
  },
  armor_lingmu_jia: {
    name: "Spiritwood Armor",
    description: "It sprouts in spring. Trim it gently. It's ticklish.",
    specialEffect: abilities.jinchan,
  },
  armor_houtu_zhanjia: {
    name: "Earthen March Boots",
    description: "An army marched off in boots like these. One pair came back, by itself.",
    specialEffect: abilities.lingbo,
  },
  hat_chiyan_guan: {
    name: "Redflame Crown",
    description: "The king who wore it was always cold. His palace isn't anymore.",
    specialEffect: abilities.tianyan,
  },
  hat_xuanshui_jin: {
    name: "Darkwater Band",
    description: "Wring it all you like, it never dries. The fishermen say the sea misses it.",
    specialEffect: abilities.tianyan,
  },
  hat_houtu_kui: {
    name: "Earthen Helm",
    description: "Found while digging a well, with a family of mice in it. They've been paid to move.",
    specialEffect: abilities.tianyan,
  },
  shoes_fengxing: {
    name: "Wind-Riding Boots",
    description: 'A line is sewn inside: "First think how you will stop."',
    specialEffect: abilities.lingbo,
  },
  accessory1_naling_jie: {
    name: "Spirit-Holding Ring",
    description: "Bigger inside than out. Its last owner put in all he had, and then the key.",
    specialEffect: abilities.naling,
  },
  accessory1_powang_jing: {
    name: "Truth Mirror",
    description: "It shows things as they are. For your hair, use another one.",
    specialEffect: abilities.naling,
  },
  accessory2_fengxing_xue: {
    name: "Windrunners",
    description: "The left one is a little faster. Don't look down. Think in straight lines.",
    specialEffect: abilities.lingbo,
  },
  accessory2_dinghun_zhu: {
    name: "Soul-Calming Pearl",
    description:
      "Crying children fall asleep with it. Grown-ups remember somebody they hadn't thought of in years.",
    specialEffect: abilities.fumo,
  },
  accessory2_wudu_guhuan: {
    name: "Five-Venom Ring",
    description: "The five tenants take turns standing watch. Tonight it's the scorpion.",
    specialEffect: abilities.fumo,
  },
  weapon_jiuyou_jian: {
    name: "Netherworld Sword",
    description: "The night it was forged, every dog in the village fell silent. They still are.",
    specialEffect: abilities.zhanhun,
  },
  armor_tiancan_baojia: {
    name: "Sky Silk Armor",
    description: "Thirty years on the loom. Not for anybody, the weaver said. She just couldn't stop.",
    specialEffect: abilities.jinchan,
  },
  hat_zixiao_guan: {
    name: "Violet Sky Crown",
    description: "Take it off in a storm. The lightning knows it, and likes to say hello.",
    specialEffect: abilities.tianyan,
  },
  shoes_tayun: {
    name: "Cloudwalkers",
    description: "There's still cloud on the soles. Brush it off over a field. It rains.",
    specialEffect: abilities.lingbo,
  },
  accessory1_qiankun_jing: {
    name: "Qiankun Mirror",
    description: "The you in there holds a mirror, too. One of you is waiting for the other to blink.",
    specialEffect: abilities.naling,
  },
  weapon_tianyuan_jian: {
    name: "Abyss of Heaven",
    description: 'It used to plug a crack in the world. "Should be fine," said whoever pulled it out.',
    specialEffect: abilities.zhanhun,
  },
} as const satisfies Translation<typeof base>;
