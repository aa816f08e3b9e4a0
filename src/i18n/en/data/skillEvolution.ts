/*
 * Lists the English title and one-line description of each skill evolution, keyed by evolution id.
 * Everything is a literal string: unlike the combo table, it reads no names from the skills table,
 * so a skill renamed there changes nothing here. The descriptions mix flavour with figures, and
 * those figures are copies of rules applied elsewhere. The type check at the end deals with the
 * structure of the table and can't notice a percentage or duration that has gone out of date.
 */
import type { Translation } from "../../translation";
import type { skillEvolution as base } from "../../zh_TW/data/skillEvolution";

/**
 * Wording decides how a figure is read. "In all" marks a total: "Move speed +24% in all" means 24%
 * altogether, not 24% on top of an earlier bonus. "Half as wide again" means 1.5 times, so a width
 * of 10 becomes 15, and "4s instead of 3s" gives new and old values. Keep "Shared Skills",
 * "Immortal Skills" and "Normal attacks" distinct, since they say what a bonus covers. Not every
 * key ends in _evolved, and some nearly match: jingang_buhuai is the 20% chance to survive at 1
 * HP, while ayuan_jingang_buhuai_evolved is the 17% damage reduction.
 */
export const skillEvolution = {
  chuanyun_arrow: {
    name: "Cloud-Piercer",
    description: "Arrows pass through 3 enemies",
  },
  wuxing_rotation: {
    name: "Wheel of Five",
    description: "Each element feeds the next: damage +50%",
  },
  duohun_bell: {
    name: "Soul-Taker Bell",
    description: "Damage +50%, and a 10% chance to stun for 1s",
  },
  luoshi_array: {
    name: "Rockfall",
    description: "Stones fall in heaps: damage +50%",
  },
  wangu_shixin: {
    name: "Myriad Gu",
    description: "The bite goes to the heart: damage +50%",
  },
  tianlei_gungun: {
    name: "Rolling Thunder",
    description: "The sky answers every leap: damage +50%",
  },
  tianhuo_fenyuan: {
    name: "Prairie Fire",
    description: "The rain becomes a sea of fire: damage +50%",
  },
  bingfeng_wanli: {
    name: "Endless Frost",
    description: "Sharper icicles: damage +50%",
  },
  kaishan_lieshi: {
    name: "Mountain Cleaver",
    description: "A wider crack, and damage +50%",
  },
  wanfu_hushen: {
    name: "Myriad Wards",
    description: "The talismans form three rings: damage +50%",
  },
  jianzhen: {
    name: "Sword Array",
    description: "Nine swords in three rings, the outermost fastest",
  },
  wanhun_guifan: {
    name: "All Souls Return",
    description: "Fiercer ghosts: damage +50%",
  },
  jingang_buhuai: {
    name: "Unbreakable",
    description: "An enemy's fatal touch has a 20% chance to leave you 1 HP",
  },
  lingbo_weibu: {
    name: "Steps on Water",
    description: "Every step leaves a ripple. Move speed +24% in all",
  },
  tiandi_tongxi: {
    name: "Breath of the World",
    description: "Below 20% Spirit, you regain 2 a second",
  },
  xueji: {
    name: "Blood Rite",
    description: "Shared Skills +30% in all. Every 2nd kill heals 5 HP",
  },
  wanwu_guixin: {
    name: "All Comes Home",
    description: "Everything comes to you. Pickup range +80% in all",
  },
  busi_guishen: {
    name: "Undying Turtle",
    description: "Every 30s, 10% of your HP comes back",
  },
  wujian_bucui: {
    name: "Nothing Holds",
    description: "Wounds last 4s instead of 3s",
  },
  yiqi_hecheng: {
    name: "In One Breath",
    description: "Casting is like breathing. Cooldowns -24% in all",
  },
  storm_rotation: {
    name: "Cyclone",
    description: "Eight blades, eight directions, more than double damage",
  },
  poison_cloud: {
    name: "Blotted Sun",
    description: "Damage +50%, and the fog itself hurts twice as much",
  },
  spirit_net: {
    name: "Spirit Net",
    description: "Damage +50%. The 5th link leaves a pool that hurts",
  },
  rock_armor: {
    name: "Rock Armor",
    description: "The ground strikes twice, and you take 50% less",
  },
  heaven_wheel: {
    name: "Heaven's Wheel",
    description: "Hotter flames: damage +50%",
  },
  frozen_domain: {
    name: "Frozen Ground",
    description: "Radius +60%. The ground stays frozen for 3s and holds enemies",
  },
  sword_tempest: {
    name: "Sword Tempest",
    description: "Ten blades, and damage +50%",
  },
  void_devour: {
    name: "Void Maw",
    description: "Damage +50%, and the vortex ends in an explosion",
  },
  thorn_burst: {
    name: "Thicket of Iron",
    description: "Thorns on thorns: damage +50%",
  },
  phantom_storm: {
    name: "Phantom Storm",
    description: "Three phantoms, one after another: damage +50%",
  },
  frozen_coffin: {
    name: "Frozen Coffin",
    description: "Ice with no way out: damage +50%",
  },
  afterimage: {
    name: "Afterimage",
    description: "They hit where you were. Dodge +22% in all",
  },
  spirit_spring: {
    name: "Spirit Spring",
    description: "Spirit orbs restore +47% in all",
  },
  soul_devour: {
    name: "Soul Eater",
    description: "Normal attacks and Immortal Skills heal you for 13%",
  },
  shadow_escape: {
    name: "Into the Shadow",
    description: "Here, then gone. Move speed +32% in all",
  },
  wangji_slash_evolved: {
    name: "The Fourth Cut",
    description: "A fourth cut follows, the heaviest of all",
  },
  yehuofenshen: {
    name: "Blaze of Karma",
    description: "Fire bursts all around you and the ground burns for 5s",
  },
  lianhuan_tequan: {
    name: "Chained Fists",
    description: "Three punches in a row, and each stuns for 0.5s",
  },
  sword_dance_evolved: {
    name: "Clear-Sky Dance",
    description: "The clouds part before the blades: damage +50%",
  },
  qin_wuyou_yi_jian_evolved: {
    name: "No Regrets",
    description: "Farther, wider, and damage +50%",
  },
  ling_bingxin_jue_evolved: {
    name: "Dustless Ice",
    description: "The ice lasts 5s and stuns for 1s as it ends",
  },
  zhong_tiebi_ronglu_evolved: {
    name: "The Fire Stays Lit",
    description: "The shield grows to 30% of max HP. The furnace ends with a bang",
  },
  zhuge_bamen_jinsuo_evolved: {
    name: "All Gates Closed",
    description: "A wider array, 70% slow, and a 1s stun as it closes",
  },
  ayuan_jingang_bian_evolved: {
    name: "Very Big Vajra",
    description: "Vajra Form lasts 8s, and Shared Skills deal +50%",
  },
  lianqi_sword_control_evolved: {
    name: "All Swords Return",
    description: "Nine swords, twice as fast",
  },
  lianqi_soul_banner_evolved: {
    name: "Night Parade",
    description: "The banner lets them all out: damage +50%",
  },
  lianqi_thunder_palm_evolved: {
    name: "Five-Thunder Law",
    description: "Five thunders obey you: damage +50%",
  },
  lianqi_wuxing_orb_evolved: {
    name: "Five Made One",
    description: "Five elements, one origin: damage +50%",
  },
  sky_fire_evolved: {
    name: "Ninth Heaven Falls",
    description: "Larger fireballs: radius and damage +50%",
  },
  swift_step_evolved: {
    name: "No Shadow",
    description: "Not even your shadow keeps up: damage +50%",
  },
  qingling_shenfa_evolved: {
    name: "Light as a Swallow",
    description: "After each dodge, your next hit deals +50%",
  },
  lieyan_chongji_evolved: {
    name: "Scorched Road",
    description: "Nothing grows where it passed: damage +50%",
  },
  flame_shield_evolved: {
    name: "Undying Flame",
    description: "Half of what hits you goes back",
  },
  rexue_feiteng_evolved: {
    name: "Never Cools",
    description: "The blood is up, and stays up",
  },
  fentian_evolved: {
    name: "Not Even Ash",
    description: "Not even ash is left: damage +50%",
  },
  panshi_shouhu_evolved: {
    name: "Unmoved Rock",
    description: "The quake's radius and damage +50%",
  },
  iron_body_evolved: {
    name: "Bronze and Iron",
    description: "15% less damage in all, near death almost 30%",
  },
  tieshen_ji_evolved: {
    name: "Iron Undying",
    description: "The gate stands. So do you",
  },
  qin_pokong_jianqi_evolved: {
    name: "The Sky in Two",
    description: "Longer, wider, and damage +80%",
  },
  qin_jianyi_changcun_evolved: {
    name: "Unbroken Intent",
    description: "Up to +50%, and half stays when you change targets",
  },
  qin_duanjian_zhongzhu_evolved: {
    name: "Blade Reborn",
    description: "30% chance to strike back, and it heals 5% of your HP",
  },
  qin_canying_jian_evolved: {
    name: "Rainbow Shade",
    description: "Eight strikes in a row, and damage +50%",
  },
  qin_wanjian_guizong_evolved: {
    name: "Forest of Swords",
    description: "Each sword stands for 9s. Together they're a forest",
  },
  ling_shuanghan_huti_evolved: {
    name: "Frost to the Bone",
    description: "40% chance to freeze, for 1.5s",
  },
  ling_zhishi_fengyin_evolved: {
    name: "Nothing Forgotten",
    description: "All you see, you learn: EXP +25%",
  },
  ling_bingzhui_zhen_evolved: {
    name: "Forest of Ice",
    description: "Seven icicles, and +50% damage between them",
  },
  ling_bingfeng_lingyu_evolved: {
    name: "A Thousand Miles of Ice",
    description: "The field is half as wide again, and slows by 42%",
  },
  zhong_tiejiang_tipo_evolved: {
    name: "Hammered Body",
    description: "A lifetime at the anvil. Max HP +34 in all",
  },
  zhong_lingqi_gongming_evolved: {
    name: "Chorus of Iron",
    description: "Immortal Skills deal +30% in all",
  },
  zhong_tiejiang_zhongchui_evolved: {
    name: "Mountain-Splitter",
    description: "One blow lands in three places: damage +50%",
  },
  zhong_bailian_chenggang_evolved: {
    name: "A Thousand Blows",
    description: "Every 60 damage tempers you once more",
  },
  zhuge_qimen_dunjia_evolved: {
    name: "Formless Gates",
    description: "All eight gates know you. Move speed +24% in all",
  },
  zhuge_jiguan_suanjin_evolved: {
    name: "Never Wrong",
    description: "Dodge 66%. After a dodge, your next hit deals double",
  },
  zhuge_fuzhou_guolei_evolved: {
    name: "Paper Army",
    description: "Four puppets, damage +50%, and they go out with a bang",
  },
  zhuge_tianji_tuiyan_evolved: {
    name: "Already Decided",
    description: "While the mark is on, skills deal +37%",
  },
  ayuan_jingang_buhuai_evolved: {
    name: "Doesn't Hurt",
    description: "Says it doesn't hurt. Take 17% less in all",
  },
  ayuan_tongxin_wuwei_evolved: {
    name: "Scared of Nothing",
    description: "Normal attacks deal +35% to elites and bosses",
  },
  ayuan_jingang_zhendi_evolved: {
    name: "The Earth Jumps",
    description: "Enemies fly farther, and damage +50%",
  },
  ayuan_budong_mingwang_evolved: {
    name: "Like a Mountain",
    description: "Stand still for 1.2s: take 42% less, Shared Skills +20%",
  },
} as const satisfies Translation<typeof base>;
