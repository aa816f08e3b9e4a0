/*
 * Japanese names and descriptions of the achievements, keyed as in the base locale. Most entries
 * are plain literals, but two names are taken from the title texts of the progress screen, so a
 * feat and its title cannot drift apart. That import is a real one, unlike the two type imports:
 * the progress texts must be evaluated before this object is built. If they came to import this
 * constant in turn, one side would read the other before it was set and loading would fail. The
 * frame names borrow from here in the same way.
 */
import type { Translation } from "../../translation";
import type { achievements as base } from "../../zh_TW/data/achievements";
import { progressTexts } from "../ui/progress";

/** Two feats are titles as well. */
const { achievements: titles } = progressTexts;

/**
 * Counts are typed into the sentences with no placeholder, so a changed goal needs its sentence
 * changed by hand. Some figures hang together: `opportunity_all_types` speaks of 6 kinds,
 * `opportunity_all_classes` of 5 paths, and `opportunity_all_reactions` of 30 combinations, which
 * is 6 × 5; a seventh kind would make it 35. Other descriptions are riddles on purpose of tone,
 * such as `xuantie_sword` or `easter_one_ring`, and hint at the deed without giving a count. Keys
 * are what lookups and the frame names hold on to, so reword the texts freely but leave the keys
 * alone.
 */
export const achievements = {
  first_battle: {
    name: "初陣",
    description: "はじめての戦いを終える",
  },
  battle_10: {
    name: "佳境に入る",
    description: "10回戦う",
  },
  battle_100: {
    name: "百戦錬磨",
    description: "100回戦う",
  },
  battle_200: {
    name: "終わりなき戦い",
    description: "200回戦う",
  },
  kill_1000: {
    name: "千妖斬り",
    description: "妖獣を累計1000体倒す",
  },
  elite_kill_100: {
    name: "精鋭狩り",
    description: "精鋭を累計100体倒す",
  },
  boss_kill_10: {
    name: "将を斬る者",
    description: "ボスを累計10体倒す",
  },
  no_death_clear: {
    name: "一命で足りる",
    description: "復活せずに一戦を勝ち抜く",
  },
  collect_immortal_1: {
    name: "はじめての招魂",
    description: "仙人を1人招く",
  },
  collect_immortal_5: {
    name: "群仙集う",
    description: "異なる仙人を5人招く",
  },
  collect_immortal_10: {
    name: "仙縁広く",
    description: "異なる仙人を10人招く",
  },
  collect_pet_1: {
    name: "はじめての霊獣",
    description: "霊獣を1体迎える",
  },
  collect_pet_10: {
    name: "霊獣使い",
    description: "霊獣を10体迎える",
  },
  recipe_15: {
    name: "レシピ長者",
    description: "レシピを15種解放する",
  },
  level_10: {
    name: "小成",
    description: "一戦のうちにレベル10に達する",
  },
  level_30: {
    name: "修練深し",
    description: "一戦のうちにレベル30に達する",
  },
  realm_lianqi: {
    name: "練気成る",
    description: "練気期を制する",
  },
  realm_jindan: {
    name: "金丹大道",
    description: "結丹期を制する",
  },
  craft_10: {
    name: "錬器の達人",
    description: "法宝を10個合成する",
  },
  reincarnate_1: {
    name: "生まれ変わり",
    description: "霊根を5回淬錬する",
  },
  revive_50: {
    name: "不死身",
    description: "累計50回復活する",
  },
  secret_find: {
    name: "奇遇",
    description: "尋常ならざる出来事に出会う",
  },
  sealed_complete: {
    name: "封を破りし者",
    description: "封印仙尊の物語を読み終える",
  },
  all_achievements: {
    name: "全知",
    description: "ほかの実績を28個達成する",
  },
  boundary_death: {
    name: "幡にも虫の居所",
    description: "招魂幡から離れすぎ、天雷に打たれる",
  },
  grass_shoes: {
    name: "草鞋で仙道を",
    description: "隠された草鞋を履く",
  },
  memorial_lyrics: {
    name: "歌はまだ続く",
    description: "招魂のさなか、懐かしい歌を聴く",
  },
  producer_immortal: {
    name: "企画者、現る",
    description: "遺骨を探さずにいたら、別の誰かが来た",
  },
  father_spirit: {
    name: "養父の手",
    description: "倒れた時、養父の魂に助け起こされる",
  },
  easter_hoarder: {
    name: "守銭奴",
    description: "霊石を9999個ため込む",
  },
  easter_hundred_deaths: {
    name: "百転び百一起き",
    description: "百回敗れても、まだここにいる",
  },
  easter_konami: {
    name: "八方の合図",
    description: "八つの方向を正しい順に踏む",
  },
  easter_one_ring: {
    name: "指輪のささやき",
    description: "指を待つ金の指輪をはめる",
  },
  easter_expelliarmus: {
    name: "刃よ、家へ帰れ",
    description: "この世のものではない符を選ぶ",
  },
  easter_plus_ultra: {
    name: "限界を超えろ",
    description: "不破金剛とともに、もう一歩前へ",
  },
  easter_receipt: {
    name: "当たりのレシート",
    description: "レシートくじに当たる",
  },
  easter_seven_eleven: {
    name: "よき隣人",
    description: "霊石がちょうど711個になる",
  },
  ice_bloom: {
    name: "氷花ひらく",
    description: "戦場で足を止め、氷心法師と花を見る",
  },
  five_immortals: {
    name: "五仙揃い踏み",
    description: "練気期の五仙と肩を並べて戦う",
  },
  opportunity_first: {
    name: "はじめての機縁",
    description: "機縁を1回得る",
  },
  opportunity_pickup_50: {
    name: "機縁絶えず",
    description: "機縁を50回得る",
  },
  opportunity_pickup_200: {
    name: "天運の寵児",
    description: "機縁を200回得る",
  },
  opportunity_all_types: {
    name: "六種の機縁",
    description: "6種類の機縁をすべて得る",
  },
  opportunity_all_classes: {
    name: "五道の縁",
    description: "剣・法・体・器・陣、五道すべてで機縁を得る",
  },
  opportunity_all_reactions: {
    name: "機縁大全",
    description: "30通りの機縁をすべて見る",
  },
  xuantie_sword: {
    name: "玄鉄の意",
    description: "剣は重さを極めれば、刃を要さない",
  },
  vajra_flame: {
    name: "消えぬ心火",
    description: "心の火は、燃えるにまかせよ",
  },
  reincarnation: {
    name: "輪廻の残り火",
    description: "千年の輪廻も、ただ一人にまた会うため",
  },
  compassion_cultivator: {
    name: titles.compassion_cultivator.name,
    description: "四つの狐火の灯籠を砕き、四つの名を覚える",
  },
  wuyin_purified: { name: titles.wuyin_purified.name, description: "霧隠を解き放ち、山林に静けさを返す" },
} as const satisfies Translation<typeof base>;
