/**
 * Holds the text for chance encounters. Six objects, from ancient_tablet to mysterious_portal,
 * each give a name and a result for the five immortal categories sword, magic, body, craft and
 * array, so a lookup goes by object, then category. hint, feedback, voiceline and tutorial sit at
 * the same level as the objects, so code that loops over the keys must leave them out. Each
 * voiceline category is an object with keys 0 to 2, not an array, so it has no length. Figures in
 * desc are typed text; only feedback has slots: 庚精 and 3 make itemGain "獲得 庚精 x3".
 */
export const opportunityTexts = {
  opportunity: {
    hint: {
      approaching: "機緣降臨...",
    },
    ancient_tablet: {
      sword: {
        name: "劍氣斬碑",
        desc: "劍光掃過全場，40 傷害",
      },
      magic: {
        name: "碑文共鳴",
        desc: "靈力 +20",
      },
      body: {
        name: "擊碎碑身",
        desc: "護盾 30 秒，擋近身傷害 50 點",
      },
      craft: {
        name: "拓印碑文",
        desc: "得煉器材料 3 份",
      },
      array: {
        name: "解讀陣紋",
        desc: "陣中敵人慢一半，5 秒",
      },
    },
    glowing_orb: {
      sword: {
        name: "分裂劍氣",
        desc: "五道劍氣追擊，各 30 傷害",
      },
      magic: {
        name: "爆炸彈幕",
        desc: "靈彈射向八方，各 25 傷害",
      },
      body: {
        name: "吞噬靈珠",
        desc: "傷害 +15%，30 秒",
      },
      craft: {
        name: "靈珠注入",
        desc: "仙人技能傷害 +30%，10 秒",
      },
      array: {
        name: "靈珠化陣",
        desc: "牽引周圍敵人，3 秒",
      },
    },
    mystic_scroll: {
      sword: {
        name: "領悟劍訣",
        desc: "本場劍技範圍 +15%",
      },
      magic: {
        name: "領悟法訣",
        desc: "本場冷卻 -10%",
      },
      body: {
        name: "鍛骨秘訣",
        desc: "本場最大生命 +10%",
      },
      craft: {
        name: "煉器心得",
        desc: "得庚精 3 份",
      },
      array: {
        name: "陣法入門",
        desc: "本場技能範圍 +10%",
      },
    },
    spirit_spring: {
      sword: {
        name: "劍泉暴擊",
        desc: "暴擊率 +50%，30 秒",
      },
      magic: {
        name: "滿靈",
        desc: "靈力全滿，上限 +10",
      },
      body: {
        name: "浴泉減傷",
        desc: "減傷 20%，30 秒",
      },
      craft: {
        name: "淬煉器身",
        desc: "仙人技能傷害 +20%，20 秒",
      },
      array: {
        name: "水鏡陣",
        desc: "無敵 10 秒",
      },
    },
    treasure_chest: {
      sword: {
        name: "劍開寶箱",
        desc: "靈石多得五成",
      },
      magic: {
        name: "咒開寶箱",
        desc: "得靈石，三成機率加倍",
      },
      body: {
        name: "砸開寶箱",
        desc: "得庚精 3 份",
      },
      craft: {
        name: "精巧開箱",
        desc: "得庚精 5 份",
      },
      array: {
        name: "陣法解鎖",
        desc: "拾取範圍大增，30 秒",
      },
    },
    mysterious_portal: {
      sword: {
        name: "劍氣破空",
        desc: "破空前行，沿途 50 傷害",
      },
      magic: {
        name: "空間折躍",
        desc: "躍入敵群中央",
      },
      body: {
        name: "硬闖空間",
        desc: "衝到 Boss 或近敵面前，無敵 5 秒",
      },
      craft: {
        name: "傳送門銘刻",
        desc: "脫離此地，30 秒後回來",
      },
      array: {
        name: "空間陣法",
        desc: "兩端成陣，牽引敵人 10 秒",
      },
    },
    feedback: {
      pickupLabel: "拾得 {name}",
      itemGain: "獲得 {name} x{count}",
      buffDurationSuffix: "{seconds} 秒",
    },
    voiceline: {
      sword: {
        0: "這東西，值得拔劍。",
        1: "劍先到，話後說。",
        2: "聽，它在響。",
      },
      magic: {
        0: "這靈氣，還算入眼。",
        1: "別碰，先看。",
        2: "古人的手筆，收下。",
      },
      body: {
        0: "硬的？正好。",
        1: "用手，比較快。",
        2: "站穩，再拿。",
      },
      craft: {
        0: "好料子，別糟蹋。",
        1: "給我看看接縫。",
        2: "這個能改，能改。",
      },
      array: {
        0: "位置有意思。誰擺的？",
        1: "七步之內，必有所得。",
        2: "陣眼在這裡，錯不了。",
      },
    },
    tutorial: {
      title: "機緣降臨",
      body1: "走近機緣物件會自動觸發",
      body2: "不同類別仙人有不同反應",
      body3: "點擊任意處繼續",
    },
  },
} as const;
