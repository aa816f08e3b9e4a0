/*
 * Holds every Japanese text of the chance encounters: the notice that one is near, the reactions,
 * the pickup messages, the spoken lines and the tutorial. The reactions form a grid, with six
 * kinds of encounter on the outside and five cultivator classes inside each, so a kind and a class
 * together pick one name and description. The spoken lines depend on the class alone. Everything
 * sits under one `opportunity` key beside the six kinds, so a kind must not share a name with
 * hint, feedback, voiceline or tutorial.
 */
import type { Translation } from "../../translation";
import type { opportunityTexts as base } from "../../zh_TW/ui/opportunity";

/**
 * Six kinds times five classes make 30 reactions, the figure that the achievement for collecting
 * them all quotes; a new kind or class changes that number too. The effect sizes are written out,
 * not filled in, so they need editing whenever a reward changes. Some use Japanese counting words:
 * 五割増し in treasure_chest is +50%, and 三割で倍に is a 30% chance to double. この戦い marks an effect that
 * lasts the whole battle, where others state seconds. Each class has three voice lines under 0 to
 * 2, and feedback keeps its slots `{name}`, `{count}` and `{seconds}`.
 */
export const opportunityTexts = {
  opportunity: {
    hint: {
      approaching: "機縁が訪れる……",
    },
    ancient_tablet: {
      sword: {
        name: "剣気斬碑",
        desc: "剣光が全ての敵に40ダメージ",
      },
      magic: {
        name: "碑文共鳴",
        desc: "霊力 +20",
      },
      body: {
        name: "碑砕き",
        desc: "障壁が接触ダメージ50を防ぐ、30秒",
      },
      craft: {
        name: "碑文の拓本",
        desc: "錬器の素材を3個入手",
      },
      array: {
        name: "陣紋解読",
        desc: "陣の中の敵の速度が半減、5秒",
      },
    },
    glowing_orb: {
      sword: {
        name: "分裂剣気",
        desc: "五筋の剣気が追う、各30ダメージ",
      },
      magic: {
        name: "炸裂弾幕",
        desc: "八方へ弾、各25ダメージ",
      },
      body: {
        name: "霊珠を呑む",
        desc: "ダメージ +15%、30秒",
      },
      craft: {
        name: "霊珠注入",
        desc: "仙人の技のダメージ +30%、10秒",
      },
      array: {
        name: "霊珠の陣",
        desc: "周りの敵を引き寄せる、3秒",
      },
    },
    mystic_scroll: {
      sword: {
        name: "剣訣の悟り",
        desc: "この戦い、剣技の範囲 +15%",
      },
      magic: {
        name: "法訣の悟り",
        desc: "この戦い、再使用 -10%",
      },
      body: {
        name: "鍛骨の秘訣",
        desc: "この戦い、最大HP +10%",
      },
      craft: {
        name: "錬器の心得",
        desc: "庚精を3個入手",
      },
      array: {
        name: "陣法入門",
        desc: "この戦い、技の範囲 +10%",
      },
    },
    spirit_spring: {
      sword: {
        name: "剣泉の会心",
        desc: "会心率 +50%、30秒",
      },
      magic: {
        name: "満霊",
        desc: "霊力全回復、上限 +10",
      },
      body: {
        name: "泉浴の守り",
        desc: "被ダメ軽減 20%、30秒",
      },
      craft: {
        name: "器の焼き入れ",
        desc: "仙人の技のダメージ +20%、20秒",
      },
      array: {
        name: "水鏡陣",
        desc: "10秒間無敵",
      },
    },
    treasure_chest: {
      sword: {
        name: "剣で開ける",
        desc: "霊石が五割増し",
      },
      magic: {
        name: "呪で開ける",
        desc: "霊石入手、三割で倍に",
      },
      body: {
        name: "叩き割る",
        desc: "庚精を3個入手",
      },
      craft: {
        name: "巧みに開ける",
        desc: "庚精を5個入手",
      },
      array: {
        name: "陣法の解錠",
        desc: "回収範囲大幅増、30秒",
      },
    },
    mysterious_portal: {
      sword: {
        name: "剣気破空",
        desc: "前方へ跳び、道中の敵に50ダメージ",
      },
      magic: {
        name: "空間跳躍",
        desc: "敵の群れの只中へ",
      },
      body: {
        name: "力ずくの突破",
        desc: "ボスか近くの敵の前へ、5秒間無敵",
      },
      craft: {
        name: "門に刻む",
        desc: "この場を離れ、30秒後に戻る",
      },
      array: {
        name: "空間の陣",
        desc: "両端の陣が敵を引く、10秒",
      },
    },
    feedback: {
      pickupLabel: "{name}を手にした",
      itemGain: "{name}×{count}を入手",
      buffDurationSuffix: "{seconds}秒",
    },
    voiceline: {
      sword: {
        0: "これは抜く値打ちがある。",
        1: "剣が先、話は後だ。",
        2: "聞け、鳴っているぞ。",
      },
      magic: {
        0: "この霊気、悪くない。",
        1: "触れるな、まず見よ。",
        2: "古人の手跡だ、貰っておけ。",
      },
      body: {
        0: "硬い？　ちょうどいい。",
        1: "手のほうが早い。",
        2: "腰を据えて、取れ。",
      },
      craft: {
        0: "いい材だ、無駄にするな。",
        1: "継ぎ目を見せてくれ。",
        2: "こいつは直せる、直せるぞ。",
      },
      array: {
        0: "面白い置き方だ。誰の仕業かな。",
        1: "七歩のうちに、得るものあり。",
        2: "陣眼はここだ、間違いない。",
      },
    },
    tutorial: {
      title: "機縁",
      body1: "光るものを見つけたら、近づきましょう",
      body2: "授かる恵みは、宿る仙人で変わります",
      body3: "タップで続ける",
    },
  },
} as const satisfies Translation<typeof base>;
