/*
 * Gives each achievement its Traditional Chinese name and the feat that earns it, keyed by
 * achievement id. Nearly all of it is literal text; the last two entries take their names from the
 * interface texts for titles, so a new wording there shows up here as well. Those names are read
 * while this module loads, so `ui/progress` must not come to depend on this module, or the import
 * cycle could leave them unset at that moment.
 */
import { progressTexts } from "../ui/progress";

/** Two feats are titles as well. */
const { achievements: titles } = progressTexts;

/**
 * These texts describe the conditions but don't enforce them, so a changed threshold has to be
 * edited here too. Read the amount from the description and not from the id: reincarnate_1 asks
 * for five temperings. Several figures depend on other content: all_achievements asks for 28 of
 * the other 49 entries, and the 30 reactions of opportunity_all_reactions are the 6 kinds times
 * the 5 classes named in the two entries before it. `as const` keeps the exact strings as types,
 * and a misspelt title key in the last two entries would fail to compile if `progressTexts` is
 * typed by its literal keys.
 */
export const achievements = {
  first_battle: {
    name: "初出茅廬",
    description: "打完第 1 場戰鬥",
  },
  battle_10: {
    name: "漸入佳境",
    description: "打完 10 場戰鬥",
  },
  battle_100: {
    name: "身經百戰",
    description: "打完 100 場戰鬥",
  },
  battle_200: {
    name: "戰無止境",
    description: "打完 200 場戰鬥",
  },
  kill_1000: {
    name: "千妖斬",
    description: "累計擊殺 1000 隻怪物",
  },
  elite_kill_100: {
    name: "精英剋星",
    description: "累計擊敗 100 隻精英怪",
  },
  boss_kill_10: {
    name: "斬將",
    description: "累計擊敗 10 隻 Boss",
  },
  no_death_clear: {
    name: "一命足矣",
    description: "不復活，贏下一場戰鬥",
  },
  collect_immortal_1: {
    name: "初次招魂",
    description: "招來 1 位仙人",
  },
  collect_immortal_5: {
    name: "群仙薈萃",
    description: "招來 5 位不同的仙人",
  },
  collect_immortal_10: {
    name: "仙緣廣結",
    description: "招來 10 位不同的仙人",
  },
  collect_pet_1: {
    name: "初得靈寵",
    description: "擁有 1 隻靈寵",
  },
  collect_pet_10: {
    name: "馭獸大師",
    description: "擁有 10 隻靈寵",
  },
  recipe_15: {
    name: "配方大亨",
    description: "解鎖 15 種配方",
  },
  level_10: {
    name: "小有所成",
    description: "一場戰鬥中升到 10 級",
  },
  level_30: {
    name: "修為精深",
    description: "一場戰鬥中升到 30 級",
  },
  realm_lianqi: {
    name: "煉氣功成",
    description: "通關煉氣期",
  },
  realm_jindan: {
    name: "金丹大道",
    description: "通關結丹期",
  },
  craft_10: {
    name: "煉器大師",
    description: "合成 10 件法寶",
  },
  reincarnate_1: {
    name: "脫胎換骨",
    description: "淬煉靈根 5 次",
  },
  revive_50: {
    name: "不死之身",
    description: "累計復活 50 次",
  },
  secret_find: {
    name: "奇遇",
    description: "遇見一場不尋常的事件",
  },
  sealed_complete: {
    name: "破封之人",
    description: "讀完封印仙尊的故事",
  },
  all_achievements: {
    name: "全知",
    description: "達成 28 項其他成就",
  },
  boundary_death: {
    name: "幡也有脾氣",
    description: "離招魂幡太遠，被天雷劈倒",
  },
  grass_shoes: {
    name: "草鞋也能登仙",
    description: "穿上那雙藏起來的草鞋",
  },
  memorial_lyrics: {
    name: "歌還沒唱完",
    description: "招魂時，聽見一首老歌",
  },
  producer_immortal: {
    name: "企劃親臨",
    description: "遲遲不找遺骨，等來了空想散仙",
  },
  father_spirit: {
    name: "養父的手",
    description: "倒下時，被養父的魂扶了起來",
  },
  easter_hoarder: {
    name: "守財奴",
    description: "靈石存到 9999 顆",
  },
  easter_hundred_deaths: {
    name: "百死不棄",
    description: "敗了一百場，還在這裡",
  },
  easter_konami: {
    name: "八方密令",
    description: "依序走出八個方向",
  },
  easter_one_ring: {
    name: "金戒的低語",
    description: "戴上那枚等人的金戒",
  },
  easter_expelliarmus: {
    name: "兵器，回家去",
    description: "選了一張不屬於此世的符",
  },
  easter_plus_ultra: {
    name: "超越極限",
    description: "與不破金剛一起，再往前一步",
  },
  easter_receipt: {
    name: "對獎時刻",
    description: "對中一張發票",
  },
  easter_seven_eleven: {
    name: "好鄰居",
    description: "靈石剛好 711 顆",
  },
  ice_bloom: {
    name: "冰花綻放",
    description: "戰場上停下腳步，陪冰心法師看花",
  },
  five_immortals: {
    name: "五仙齊聚",
    description: "煉氣期的五位仙人並肩一戰",
  },
  opportunity_first: {
    name: "初遇機緣",
    description: "觸發 1 次機緣",
  },
  opportunity_pickup_50: {
    name: "機緣不斷",
    description: "觸發 50 次機緣",
  },
  opportunity_pickup_200: {
    name: "氣運所鍾",
    description: "觸發 200 次機緣",
  },
  opportunity_all_types: {
    name: "六般機緣",
    description: "觸發 6 種不同的機緣",
  },
  opportunity_all_classes: {
    name: "五道同緣",
    description: "以 5 種修士的身分觸發機緣",
  },
  opportunity_all_reactions: {
    name: "機緣通鑑",
    description: "集齊 30 種機緣反應",
  },
  xuantie_sword: {
    name: "玄鐵之意",
    description: "劍重到一個地步，就不必開鋒",
  },
  vajra_flame: {
    name: "心火不滅",
    description: "心裡有火，就讓它燒",
  },
  reincarnation: {
    name: "輪迴殘念",
    description: "輪迴千年，只為與一人重逢",
  },
  // These two grant titles, which are stored and found again by their interface texts: no `name` here.
  compassion_cultivator: {
    name: titles.compassion_cultivator.name,
    description: "打碎四盞狐火燈籠，記住四個名字",
  },
  wuyin_purified: { name: titles.wuyin_purified.name, description: "賜予霧隱解脫，還山林清淨" },
} as const;
