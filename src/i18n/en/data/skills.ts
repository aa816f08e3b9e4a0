/*
 * Supplies the English name, description and extraEffect text for the skills, keyed by skill id.
 * It is data with no logic: the numbers in the sentences are typed by hand, apart from {value},
 * which is left in some descriptions for the code that shows them to replace. The zh_TW table is
 * imported as a type, so it adds nothing at run time and serves as the shape the English table is
 * checked against. The skill id ties the two languages together, so a change of id has to be made
 * in both tables, while the wording can be edited here alone.
 */
import type { Translation } from "../../translation";
import type { skills as base } from "../../zh_TW/data/skills";

/**
 * Look skills up by id, not by shown name: swift_step reads "Shadow Step", while shadow_step reads
 * "Shadow Walk". Signs and units stand outside {value}, so it needs a plain positive number: 12
 * turns "Skill cooldowns -{value}%." into "Skill cooldowns -12%.", whereas 0.12 or -12 would read
 * wrongly. The unit varies: a percentage for iron_body, seconds for qin_wanjian_guizong, damage
 * taken for zhong_bailian_chenggang. Steps such as "Per level: +4%" are literal text, so a balance
 * change must be repeated here. Four lianqi_ entries, such as lianqi_thunder_palm, repeat the
 * description and extraEffect of their unprefixed namesakes; reword both together.
 */
export const skills = {
  wangji_slash: {
    name: "Wangji Slash",
    description: "Three cuts at the nearest enemy, each heavier. Can't hurt bosses.",
    extraEffect: "Evolved at Lv.5: a fourth cut",
  },
  swift_step: {
    name: "Shadow Step",
    description: "Your shade cuts a straight line. +50% speed for 2s. Can't hurt bosses.",
    extraEffect: "Per level: cooldown -0.3s",
  },
  sword_dance: {
    name: "Azure Sword Dance",
    description: "Blades dance around you and cut everyone close by.",
    extraEffect: "Per level: hits harder",
  },
  qingling_shenfa: {
    name: "Featherlight Form",
    description: "Move speed +15%, dodge +10%.",
    extraEffect: "After a dodge, your next hit deals +50%",
  },
  samadhi_fire: {
    name: "Samadhi Fire",
    description: "True fire flies at the nearest enemy and bursts.",
    extraEffect: "Per level: hits harder",
  },
  flame_shield: {
    name: "Flame Shield",
    description: "When hit, fire bursts around you and 30% goes back. Every 5s.",
    extraEffect: "Per level: reflect +5%",
  },
  yehuofenshen: {
    name: "Karmic Fire",
    description: "Karmic fire burns everyone near you.",
    extraEffect: "Per level: hits harder",
  },
  lieyan_chongji: {
    name: "Flame Blast",
    description: "A lance of flame burns through everyone in a line.",
    extraEffect: "Per level: hits harder",
  },
  rexue_feiteng: {
    name: "Boiling Blood",
    description: "Each kill: skill damage +2%, up to +16%.",
    extraEffect: "The same at every level. Lasts all battle",
  },
  fentian: {
    name: "Burn the Heavens",
    description: "Fire sweeps the whole field. The closer, the hotter.",
    extraEffect: "Per level: hits harder",
  },
  iron_fist: {
    name: "Iron Fist",
    description: "One punch throws back everyone around you.",
    extraEffect: "Per level: hits harder",
  },
  iron_body: {
    name: "Iron Body",
    description: "Take {value}% less damage, and still less below half HP.",
    extraEffect: "Per level: another 3%",
  },
  panshi_shouhu: {
    name: "Bedrock Guard",
    description: "Shakes off enemies; damage taken -50% for 3s. Can't hurt bosses.",
    extraEffect: "Per level: hits harder",
  },
  tieshen_ji: {
    name: "Iron Body Extreme",
    description: "When HP falls to 20%, nothing can hurt you for 5s.",
    extraEffect: "Cooldown: 120s at every level",
  },
  qin_wuyou_yi_jian: {
    name: "Carefree Stroke",
    description: "One wide stroke cuts down everyone before you.",
    extraEffect: "Per level: longer reach",
  },
  qin_pokong_jianqi: {
    name: "Sky-Rending Qi",
    description: "A wave of sword qi cuts through everyone in its way.",
    extraEffect: "Per level: +1 wave",
  },
  qin_duanjian_zhongzhu: {
    name: "Blade Reforged",
    description: "When hit, {value}% chance to strike back at everyone near you.",
    extraEffect: "Per level: +3% chance",
  },
  qin_jianyi_changcun: {
    name: "Lasting Sword Intent",
    description: "Immortal Skills hit one enemy harder each time: +5%, up to +30%.",
    extraEffect: "Evolved at Lv.5: up to +50%",
  },
  ling_bingxin_jue: {
    name: "Iceheart Art",
    description: "Ice spreads where you stand for 3s: it hurts, and slows by 30%.",
    extraEffect: "Per level: hits harder",
  },
  ling_shuanghan_huti: {
    name: "Frost Guard",
    description: "Enemies that touch you have a 20% chance to freeze for 1s.",
    extraEffect: "Evolved at Lv.5: 40% chance",
  },
  ling_zhishi_fengyin: {
    name: "Sealed Lore",
    description: "EXP gained +{value}%.",
    extraEffect: "+25% from Lv.2 on, and no more",
  },
  zhong_tiebi_ronglu: {
    name: "Ironwall Furnace",
    description: "A shield worth 15% of max HP, and a furnace that burns for 6s.",
    extraEffect: "Per level: hits harder",
  },
  zhong_tiejiang_tipo: {
    name: "Smith's Build",
    description: "Max HP +{value}.",
    extraEffect: "Per level: +6",
  },
  zhong_lingqi_gongming: {
    name: "Artifact Resonance",
    description: "Immortal Skills deal +{value}% damage.",
    extraEffect: "Per level: +5%",
  },
  zhuge_bamen_jinsuo: {
    name: "Eight-Gate Lock",
    description: "An array opens amid the enemies for 4s: it hurts, and slows by 50%.",
    extraEffect: "Per level: hits harder",
  },
  zhuge_qimen_dunjia: {
    name: "Mystic Gates",
    description: "Move speed +{value}%.",
    extraEffect: "Per level: +4%",
  },
  zhuge_jiguan_suanjin: {
    name: "Every Gear Counted",
    description: "Dodge +{value}%. After a dodge, your next hit deals +50%.",
    extraEffect: "Per level: dodge +4%",
  },
  ayuan_jingang_bian: {
    name: "Vajra Form",
    description: "For 5s: Shared Skills +30%, damage taken -30%, speed -20%.",
    extraEffect: "Evolved at Lv.5: 8s, and +50% damage",
  },
  ayuan_jingang_buhuai: {
    name: "Vajra Body",
    description: "Take {value}% less damage.",
    extraEffect: "Per level: another 3%",
  },
  ayuan_tongxin_wuwei: {
    name: "Fearless Heart",
    description: "Normal attacks deal +{value}% to elites and bosses.",
    extraEffect: "Per level: +2.5%",
  },
  lingyun_arrow: {
    name: "Skyward Arrow",
    description: "An arrow that hunts the nearest enemy. Can't hurt bosses.",
    extraEffect: "Per level: +1 arrow",
  },
  wuxing_orb: {
    name: "Five-Element Orb",
    description: "Five orbs circle you and hit enemies. Every 4s, one shoots out.",
    extraEffect: "Per level: faster",
  },
  soul_bell: {
    name: "Soul Bell",
    description: "One toll, and the nearest enemy is struck. It never misses.",
    extraEffect: "Per level: +1 target",
  },
  flying_stone: {
    name: "Flying Stone",
    description: "A quick stone to the nearest enemy. Then another.",
    extraEffect: "Per level: +1 stone",
  },
  poison_gu: {
    name: "Venom Gu",
    description: "A gu beetle bites the nearest enemy and poisons it for 3s.",
    extraEffect: "Per level: +1 beetle",
  },
  thunder_palm: {
    name: "Thunder Palm",
    description: "Lightning strikes, then leaps to others, weaker each time.",
    extraEffect: "Every 2 levels: +1 leap",
  },
  fire_rain: {
    name: "Fire Rain",
    description: "Fire pours down in the midst of the enemies.",
    extraEffect: "Per level: radius +10%",
  },
  ice_spike: {
    name: "Ice Spikes",
    description: "Icicles fly out in a fan. Can't hurt bosses.",
    extraEffect: "Every 2 levels: +1 icicle",
  },
  earth_slash: {
    name: "Earth Slash",
    description: "The ground splits open toward the enemy. Can't hurt bosses.",
    extraEffect: "Per level: longer",
  },
  protection_talisman: {
    name: "Guardian Ward",
    description: "Talismans circle you and hit enemies. Can't hurt bosses.",
    extraEffect: "Per level: +1 talisman",
  },
  sword_control: {
    name: "Flying Sword",
    description: "A sword flies at your side and strikes on its own, bosses first.",
    extraEffect: "Per level: +1 sword",
  },
  soul_banner: {
    name: "Ghost Banner",
    description: "Calls ghosts that hunt your enemies for 10s.",
    extraEffect: "Every 2 levels: +1 ghost",
  },
  iron_shirt: {
    name: "Iron Shirt",
    description: "Take {value}% less damage.",
    extraEffect: "Per level: another 3%",
  },
  lightness_skill: {
    name: "Light Step",
    description: "Move speed +{value}%.",
    extraEffect: "Per level: +4%",
  },
  spirit_gathering: {
    name: "Spirit Gathering",
    description: "Max Spirit +{value}.",
    extraEffect: "Per level: +5",
  },
  blood_thirst: {
    name: "Blood Thirst",
    description: "Shared Skills deal +{value}%. Every 2nd kill heals you.",
    extraEffect: "Per level: +5% damage, +1 HP",
  },
  star_absorption: {
    name: "Star Draw",
    description: "Pickup range +{value}%.",
    extraEffect: "Per level: +15%",
  },
  turtle_breath: {
    name: "Turtle Breath",
    description: "Max HP +{value}.",
    extraEffect: "Per level: +6",
  },
  armor_break: {
    name: "Armor Break",
    description: "Immortal Skills leave wounds: {value}% of the hit every 0.5s, for 3s.",
    extraEffect: "Per level: +5%",
  },
  skill_mastery: {
    name: "Mastery",
    description: "Skill cooldowns -{value}%.",
    extraEffect: "Per level: -4%",
  },
  wind_blade: {
    name: "Wind Blade",
    description: "A blade of wind flies out and back, and cuts both ways.",
    extraEffect: "Per level: +1 blade",
  },
  fog_bomb: {
    name: "Poison Fog",
    description: "Poison bursts at your feet, and the fog goes on hurting.",
    extraEffect: "Per level: radius +10%",
  },
  spirit_chain: {
    name: "Spirit Chain",
    description: "Strikes the nearest enemy. Each further link hits 20% harder.",
    extraEffect: "Per level: +1 link",
  },
  earth_shield: {
    name: "Earth Shield",
    description: "The ground strikes all around; take {value}% less damage for 2s.",
    extraEffect: "Per level: another 3%",
  },
  swift_dodge: {
    name: "Swift Dodge",
    description: "Dodge +{value}%.",
    extraEffect: "Per level: +3%",
  },
  mana_surge: {
    name: "Spirit Surge",
    description: "Spirit drains slower, and Spirit orbs restore +{value}%.",
    extraEffect: "Per level: +8%",
  },
  flame_ring: {
    name: "Flame Ring",
    description: "Flames circle you and burn enemies. Can't hurt bosses.",
    extraEffect: "Per level: +1 flame",
  },
  frost_nova: {
    name: "Frost Nova",
    description: "Frost bursts out of you and hits everyone close by.",
    extraEffect: "Per level: radius +10%",
  },
  life_steal: {
    name: "Life Steal",
    description: "Normal attacks and Immortal Skills heal you for {value}% of their damage.",
    extraEffect: "Per level: +2%",
  },
  shadow_step: {
    name: "Shadow Walk",
    description: "Move speed +{value}%.",
    extraEffect: "Per level: +5%",
  },
  sky_fire: {
    name: "Sky Fire",
    description: "A fireball falls somewhere near you and explodes.",
    extraEffect: "Per level: +1 fireball",
  },
  lianqi_blade_storm: {
    name: "Blade Storm",
    description: "Blades fan out and pass through everyone.",
    extraEffect: "Per level: +1 blade",
  },
  lianqi_gravity_well: {
    name: "Gravity Well",
    description: "A vortex pulls the enemies together and hurts them.",
    extraEffect: "Per level: lasts 0.5s longer",
  },
  lianqi_iron_thorns: {
    name: "Iron Thorns",
    description: "Thorns circle you. Attackers take back {value}%. Can't hurt bosses.",
    extraEffect: "Per level: +1 thorn, +5%",
  },
  lianqi_phantom_dash: {
    name: "Phantom Rush",
    description: "A phantom rushes at the enemy, then explodes.",
    extraEffect: "Per level: radius +10%",
  },
  lianqi_ice_prison: {
    name: "Ice Prison",
    description: "Locks the strongest enemy near you in ice, then shatters.",
    extraEffect: "Per level: holds 0.3s longer",
  },
  lianqi_sword_control: {
    name: "Sword Command",
    description: "A sword flies at your side and strikes on its own, bosses first.",
    extraEffect: "Per level: +1 sword",
  },
  lianqi_soul_banner: {
    name: "Hungry Banner",
    description: "Calls ghosts that hunt your enemies for 10s.",
    extraEffect: "Every 2 levels: +1 ghost",
  },
  lianqi_thunder_palm: {
    name: "Five-Thunder Palm",
    description: "Lightning strikes, then leaps to others, weaker each time.",
    extraEffect: "Every 2 levels: +1 leap",
  },
  lianqi_wuxing_orb: {
    name: "Five-Element Pearl",
    description: "Five orbs circle you and hit enemies. Every 4s, one shoots out.",
    extraEffect: "Per level: faster",
  },
  qin_canying_jian: {
    name: "Afterimage Sword",
    description: "Your afterimage darts from enemy to enemy and strikes.",
    extraEffect: "Per level: +1 strike",
  },
  qin_wanjian_guizong: {
    name: "Ten Thousand Swords",
    description: "Each kill leaves a sword for {value}s: skill damage +3% each, up to 10.",
    extraEffect: "Per level: +1s",
  },
  ling_bingzhui_zhen: {
    name: "Icicle Array",
    description: "Five icicles fan out and pass through everyone.",
    extraEffect: "Per level: longer reach",
  },
  ling_bingfeng_lingyu: {
    name: "Frozen Domain",
    description: "Ice goes where you go. Enemies that step on it slow by {value}%.",
    extraEffect: "Per level: slow +3%, wider",
  },
  zhong_tiejiang_zhongchui: {
    name: "Smith's Hammer",
    description: "A great hammer falls. Whoever it hits can hardly walk.",
    extraEffect: "Per level: wider",
  },
  zhong_bailian_chenggang: {
    name: "Tempered Steel",
    description: "Every {value} damage you take: skill damage +1%, up to +12%.",
    extraEffect: "Per level: 10 less damage needed",
  },
  zhuge_fuzhou_guolei: {
    name: "Talisman Thunder",
    description: "Three talisman puppets hunt enemies. Can't hurt bosses.",
    extraEffect: "Per level: stay 1s longer",
  },
  zhuge_tianji_tuiyan: {
    name: "Heaven's Reckoning",
    description: "Marks the boss or strongest enemy. While it lasts, skills deal +{value}%.",
    extraEffect: "Per level: +3%",
  },
  ayuan_jingang_zhendi: {
    name: "Vajra Quake",
    description: "Slams the ground around you. Double damage in Vajra Form.",
    extraEffect: "Per level: wider",
  },
  ayuan_budong_mingwang: {
    name: "Immovable King",
    description: "While you stand still: take {value}% less damage, Shared Skills +20%.",
    extraEffect: "Per level: another 3%, 0.2s sooner",
  },
  revision_slash: {
    name: "Spec Change",
    description: "Throws a spec change at an enemy. Half the time, it changes again.",
    extraEffect: "Per level: hits harder",
  },
  balance_collapse: {
    name: "Balance Broken",
    description: "The numbers blow up at your feet, and on whoever stands there.",
    extraEffect: "Per level: hits harder",
  },
  grand_blueprint: {
    name: "Grand Blueprint",
    description: "Shipped: hits 8. Over budget: 5. Start over: 0. Can't hurt bosses.",
    extraEffect: "Per level: hits harder",
  },
  overtime_blessing: {
    name: "Overtime Blessing",
    description: "Sleep ships next version. Skill cooldowns -{value}%.",
    extraEffect: "Per level: -4%",
  },
  hanpaopao_shoes: {
    name: "Straw Shoes",
    description: "Move speed +15%, pickup range +20%.",
    extraEffect: "You leave afterimages as you run",
  },
} as const satisfies Translation<typeof base>;
