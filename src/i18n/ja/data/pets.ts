/*
 * Japanese texts of the pets: for each a name, a title, the names of its three stages, a
 * description and its skills. A few also have an ultimate skill or a fusion name. All of it is
 * literal text with no placeholders, and the numbers in the skill lines only tell the player what
 * to expect, so they have to follow any change of the pet's real values by hand. The skills of one
 * pet are often worded as parts of a single effect, with the last one saying how it grows, so read
 * the three together before changing one.
 */
import type { Translation } from "../../translation";
import type { pets as base } from "../../zh_TW/data/pets";

/**
 * Skill keys belong to their pet and are not unique: `qilin_blessing` is healing under
 * `auspicious_qilin` but skill damage under `qilin`, so never look one up without the pet.
 * `ultimateSkill` and `fusionConfig` are independent: `zhuque` has only the second, `qilin` only
 * the first. Some figures work together. `soul_harvest` gives about one soul per 4 kills, so 3
 * souls take about 12 kills and 10 about 40. A web comes every 8 seconds and stays 15, so two can
 * overlap. The ice cocoon heals 5% a second for 2 seconds, 20 HP of a maximum of 200.
 */
export const pets = {
  shapeshifter_cat: {
    name: "化け猫",
    title: "変化の霊猫",
    evolutionNames: { baby: "小さな化け猫", growth: "化け猫", perfect: "幻化の猫仙" },
    description: "敵に紛れて懐を探り、見つかれば煙とともに消える。",
    skills: {
      disguise: { name: "化けの皮", description: "潜んでいる間、体当たりの被ダメ-20%。成長後は-30%。" },
      smoke_bomb: {
        name: "煙玉",
        description: "そばの敵が打たれると正体がばれ、煙で周りの目を2秒くらます。",
      },
      rare_steal: { name: "早業", description: "長く潜むほど敵の落とし物が増える。最大+50%。" },
    },
  },
  fortune_cat: {
    name: "招き猫",
    title: "福を呼ぶ霊猫",
    evolutionNames: { baby: "小さな招き猫", growth: "招き猫", perfect: "金運の神猫" },
    description: "手招き一つで、遠くの落とし物が飛んでくる。",
    skills: {
      lucky_paw: { name: "招福の手", description: "回収範囲が広がる。" },
      golden_bell: { name: "金の鈴", description: "鈴の音に気を取られ、敵の体当たりが軽くなる。" },
      fortune_aura: { name: "招福の光", description: "レベルが上がるほど遠くまで招く。" },
    },
  },
  pixiu: {
    name: "貔貅",
    title: "呑金の貔貅",
    evolutionNames: { baby: "幼い貔貅", growth: "呑金の貔貅", perfect: "招財の神獣" },
    description: "遠くの落とし物を一息で吸い込む。返す相手はあなただけ。",
    skills: {
      devour_gold: { name: "呑金術", description: "ひと飲みで回収範囲が広がる。" },
      treasure_vault: { name: "宝の腹", description: "分厚い腹が前に出る。敵の体当たりも、枕なみの軽さ。" },
      golden_domain: { name: "招財領域", description: "レベルが上がるほど遠くから吸う。" },
    },
  },
  gold_devourer: {
    name: "呑金獣",
    title: "呑金の神獣",
    evolutionNames: { baby: "幼い呑金獣", growth: "呑金獣", perfect: "金運の神獣" },
    description: "金の光を見れば口を開け、遠くからでも吸い込む。",
    skills: {
      transmute: { name: "石を黄金に", description: "回収範囲が大きく広がる。" },
      golden_vortex: { name: "黄金の渦", description: "まわりで渦を巻き、敵の体当たりの勢いをそらす。" },
      midas_touch: { name: "黄金の手", description: "レベルが上がるほど遠くまで届く。" },
    },
    ultimateSkill: { name: "万物帰一", description: "場の落とし物をひと飲みに集める。" },
  },
  flame_spirit: {
    name: "焔霊",
    title: "薪火の焔霊",
    evolutionNames: { baby: "小さな火霊", growth: "焔霊", perfect: "焚天の焔霊" },
    description: "一体に火をつけると、群れじゅうに燃え広がる。",
    skills: {
      fire_strike: { name: "薪火", description: "2.5秒毎に一番近い敵へ火を吐き、燃え上がらせる。" },
      fire_spread: { name: "飛び火", description: "火は隣の敵へ移り、そのたびに弱まる。" },
      fire_explosion: { name: "爆燃", description: "燃える敵が多いほど攻撃が重くなる。最大+50%。" },
    },
  },
  parasitic_worm: {
    name: "螟蟲",
    title: "寄生の螟蟲",
    evolutionNames: { baby: "幼い螟蟲", growth: "螟蟲", perfect: "螟蟲の母体" },
    description: "敵に卵を産みつける。三秒後、ぽん。",
    skills: {
      parasitic_bite: { name: "寄生の牙", description: "2.5秒毎に噛みつき、20%の確率で卵を残す。" },
      burst_spawn: {
        name: "はじける卵",
        description: "3秒後に卵が破裂。宿主は死に、周りはその最大HPの30%を受ける。",
      },
      chain_parasitism: {
        name: "連鎖寄生",
        description: "小さな蟲が這い出て噛みつき、隣の敵にも卵がうつる。",
      },
    },
  },
  swarm_bug: {
    name: "噬金蟲",
    title: "噬金蟲の群れ",
    evolutionNames: { baby: "小さな金蟲", growth: "噬金蟲", perfect: "噬金蟲の皇" },
    description: "倒すほど、金の蟲が増えていく。",
    skills: {
      swarm_bite: { name: "群れの牙", description: "周りを飛ぶ蟲が、一番近い敵に一斉に噛みつく。" },
      swarm_split: { name: "群れの分裂", description: "50体倒す毎に蟲が1匹増え、30秒飛ぶ。最大8匹。" },
      golden_plague: {
        name: "金蟲の災い",
        description: "精鋭を倒すと、蟲の1匹が毒、火、氷、雷のどれかを帯びる。",
      },
    },
  },
  soul_banner: {
    name: "噬魂の幡霊",
    title: "噬魂の幡霊",
    evolutionNames: { baby: "幽かな幡霊", growth: "噬魂の幡霊", perfect: "万魂の幡王" },
    description: "倒れた敵の魂を集め、骸骨に戦わせる。",
    skills: {
      soul_strike: { name: "幡霊の一撃", description: "近くの敵を打つ。一度に最大5体。" },
      soul_harvest: { name: "魂刈り", description: "およそ4体に一つ魂が残る。3つで骸骨兵が立つ。" },
      soul_explosion: {
        name: "万魂爆裂",
        description: "魂が10揃うと骸骨将が立つ。骸骨は崩れるとき周りの敵を巻き込む。",
      },
    },
    ultimateSkill: { name: "魂魄の嵐", description: "幡の魂が一斉に解き放たれる。" },
    fusionConfig: { name: "噬魂幡王降臨" },
  },
  lingzhi_child: {
    name: "霊芝童子",
    title: "霊芝仙童",
    evolutionNames: { baby: "小さな霊芝", growth: "霊芝童子", perfect: "霊芝仙童" },
    description: "初めは小さな芽。長く生き延びるほど、よく癒やす。",
    skills: {
      growing_heal: {
        name: "霊芝の滋養",
        description: "毎秒HPを回復。一戦のうちに三度育ち、育つほどよく癒やす。",
      },
      spirit_nourish: { name: "霊力の滋養", description: "1分後から霊力の減りが10%、3分後から20%遅くなる。" },
      sacrifice_save: { name: "身代わり", description: "5分後から、致命傷を引き受ける。一戦に一度。" },
    },
  },
  blood_jade_spider: {
    name: "血玉蜘蛛",
    title: "血玉の霊蛛",
    evolutionNames: { baby: "小さな血蜘蛛", growth: "血玉蜘蛛", perfect: "血玉の女王蜘蛛" },
    description: "網で敵を捕らえる。網の中の敵を打てば、HPが戻る。",
    skills: {
      spirit_web: { name: "霊糸の網", description: "8秒毎に網を張る。踏み込んだ敵は半分の速さになる。" },
      blood_drain: { name: "血の還元", description: "網の中の敵への通常攻撃は、ダメージの30%をHPに変える。" },
      web_bleed: { name: "血の糸", description: "網は地面に15秒残る。" },
    },
  },
  auspicious_qilin: {
    name: "祥麟",
    title: "祥瑞の麒麟",
    evolutionNames: { baby: "幼い祥麟", growth: "祥麟", perfect: "祥瑞の神獣" },
    description: "そばにいるだけで、傷がひとりでにふさがる。",
    skills: {
      auspicious_aura: { name: "祥瑞の気", description: "毎秒HPを回復する。" },
      ward_evil: { name: "邪気払い", description: "邪気を寄せつけず、敵の体当たりが軽くなる。" },
      qilin_blessing: { name: "麒麟の祝福", description: "レベルが上がるほど、よく癒やす。" },
    },
  },
  ink_qilin: {
    name: "墨麒麟",
    title: "墨跡の麒麟",
    evolutionNames: { baby: "幼い墨麒麟", growth: "墨麒麟", perfect: "墨跡の神獣" },
    description: "歩いた跡は墨になる。敵は鈍り、あなたの技は速まる。",
    skills: {
      ink_splash: { name: "墨の跡", description: "墨を踏んだ敵は15%遅くなる。" },
      ink_shield: { name: "墨の衣", description: "墨の上に立つと、技の再使用が20%速い。" },
      ink_explosion: { name: "墨竜破", description: "完全体の墨は金色。その上では霊力の減りが半分になる。" },
    },
    ultimateSkill: { name: "墨界降臨", description: "天も地もその墨に浸る。" },
    fusionConfig: { name: "墨麒麟降臨" },
  },
  mystic_turtle: {
    name: "玄亀",
    title: "玄霊の亀",
    evolutionNames: { baby: "幼い玄亀", growth: "玄亀", perfect: "玄霊の神亀" },
    description: "歩みは遅く、守りは固い。",
    skills: {
      shell_shield: { name: "甲羅の盾", description: "15秒毎に甲羅をかぶせ、代わりに打たれてくれる。" },
      turtle_defense: {
        name: "亀甲の守り",
        description: "こつん、と体当たりを受け止める。レベルとともに硬くなる。",
      },
      iron_shell: { name: "鉄壁の甲羅", description: "進化するたび、一枚厚くなる。" },
    },
  },
  ice_silkworm: {
    name: "氷蚕",
    title: "氷霊の蚕",
    evolutionNames: { baby: "幼い氷蚕", growth: "氷蚕", perfect: "氷晶の蚕皇" },
    description: "倒れそうになると、氷の繭で包んでくれる。",
    skills: {
      ice_cocoon: {
        name: "氷繭護体",
        description: "HPが30%を切ると2秒間繭に入る。無敵だが、攻撃もできない。",
      },
      frost_aura: {
        name: "凍える息",
        description: "繭の中では毎秒、最大HPの5%を回復。ふだんも15秒毎に障壁を張ってくれる。",
      },
      ice_burst: { name: "氷繭破裂", description: "繭が砕けて周りの敵を打ち、1秒凍らせる。次は30秒後。" },
    },
  },
  mountain_turtle: {
    name: "鎮山亀",
    title: "鎮山の神亀",
    evolutionNames: { baby: "幼い山亀", growth: "鎮山亀", perfect: "鎮山の神亀" },
    description: "山を背負って、あなたの前に立つ。",
    skills: {
      mountain_shield: {
        name: "鎮山の盾",
        description: "15秒毎に小さな山を前に据え、代わりに打たれてくれる。",
      },
      earth_blessing: {
        name: "大地の庇護",
        description: "体当たりする敵は、まず山にぶつかる。受ける傷はずっと軽い。",
      },
      turtle_fortress: { name: "亀山の砦", description: "進化すれば、体当たりの30%を防ぐ。" },
    },
  },
  xuanwu: {
    name: "玄武",
    title: "玄武神獣",
    evolutionNames: { baby: "幼い玄武", growth: "玄武", perfect: "玄武神獣" },
    description: "亀と蛇がひとつの体に宿る、北の門番。",
    skills: {
      xuanwu_shield: { name: "玄武の盾", description: "15秒毎に厚い障壁を張ってくれる。" },
      turtle_snake: {
        name: "亀蛇合一",
        description: "亀は前を、蛇は後ろを見張り、敵の体当たりを30%軽くする。",
      },
      xuanwu_domain: { name: "玄武領域", description: "立つところが、北の門になる。" },
    },
    ultimateSkill: { name: "金鐘の守り", description: "黄金の鐘があなたを覆う。" },
    fusionConfig: { name: "玄武真身" },
  },
  stone_golem: {
    name: "石傀儡",
    title: "石霊の傀儡",
    evolutionNames: { baby: "小さな石霊", growth: "石傀儡", perfect: "石の巨人" },
    description: "頭に芽の生えた岩。敵を見れば手を振る。",
    skills: {
      stone_taunt: { name: "石の挑発", description: "12秒毎に吠え、近くの敵を3秒間引きつける。" },
      rock_body: { name: "岩の体", description: "敵はまず岩にぶつかるので、あなたの傷は軽い。" },
      stone_fortress: { name: "石壁の砦", description: "レベルとともに岩が硬くなる。" },
    },
  },
  ghost_ape: {
    name: "鬼面猿",
    title: "鬼面の霊猿",
    evolutionNames: { baby: "幼い鬼面猿", growth: "鬼面猿", perfect: "鬼面の猿王" },
    description: "鬼の面で枝にぶら下がり、臆病者を脅かす。",
    skills: {
      terrifying_roar: { name: "鬼の咆哮", description: "12秒毎の奇声に、近くの敵が3秒間つられていく。" },
      ghost_mask: { name: "鬼面の威嚇", description: "体当たりする敵が面に驚き、傷が軽くなる。" },
      ape_fury: { name: "狂猿の怒り", description: "レベルとともに顔が怖くなり、傷はさらに軽くなる。" },
    },
  },
  bronze_ape: {
    name: "銅甲の大猿",
    title: "銅甲の神猿",
    evolutionNames: { baby: "幼い銅甲猿", growth: "銅甲の大猿", perfect: "銅甲の神猿" },
    description: "銅の鎧で隣を歩く。道はほとんど塞がる。",
    skills: {
      bronze_roar: { name: "銅甲の咆哮", description: "12秒毎に胸を叩いて吠え、近くの敵を3秒間引き受ける。" },
      bronze_armor: {
        name: "銅の鎧",
        description: "体当たりする敵は、銅の鐘にぶつかる。受ける傷はずっと軽い。",
      },
      ape_smash: { name: "大猿の足音", description: "進化すれば、厚い鎧が体当たりの30%を防ぐ。" },
    },
  },
  mirror_illusion: {
    name: "鏡花水月",
    title: "鏡花水月",
    evolutionNames: { baby: "小さな幻", growth: "鏡花水月", perfect: "鏡花の仙霊" },
    description: "あなたの幻を映し、敵に見当違いを追わせる。",
    skills: {
      mirror_clone: { name: "鏡の分身", description: "15秒毎に幻が立ち、近くの敵を誘う。最大2体。" },
      phantom_dodge: { name: "幻の身かわし", description: "体当たりの多くは影に当たる。傷は30%軽い。" },
      mirror_shatter: { name: "砕け鏡", description: "幻が砕けると、破片が周りの敵を切る。" },
    },
    ultimateSkill: { name: "万鏡開眼", description: "どの鏡にも、もう一人のあなたが立つ。" },
  },
  spirit_butterfly: {
    name: "霊蝶",
    title: "霊気の蝶",
    evolutionNames: { baby: "小さな霊蝶", growth: "霊蝶", perfect: "鳳蝶の仙女" },
    description: "肩にとまり、羽からかすかな光をこぼす。",
    skills: {
      skill_boost: { name: "技への憧れ", description: "手もとを舞い、技のダメージ+16%、再使用-10%。" },
      spirit_dust: { name: "霊粉", description: "飛んだ跡の空気は、少し甘い。" },
      butterfly_blessing: { name: "蝶の祝福", description: "体当たりする敵が見とれ、傷が少し軽くなる。" },
    },
  },
  mystic_silkworm: {
    name: "玄蚕",
    title: "玄霊の蚕",
    evolutionNames: { baby: "幼い玄蚕", growth: "玄蚕", perfect: "天蚕の神蟲" },
    description: "食べては糸を吐き、袖に巻きつけていく。",
    skills: {
      silk_enhance: { name: "霊糸の加護", description: "糸が手を導き、技のダメージ+21%、再使用-10%。" },
      cocoon_shield: { name: "霊繭の護り", description: "糸で袖が厚くなり、ぶつかられてもあまり痛くない。" },
      golden_silk: { name: "金の糸", description: "進化するたび、一巻き増える。" },
    },
  },
  yinglong: {
    name: "応竜",
    title: "応竜の幼子",
    evolutionNames: { baby: "小さな応竜", growth: "応竜", perfect: "応竜神獣" },
    description: "翼も育ちきらぬ竜。もう雨を降らせたがる。",
    skills: {
      dragon_breath: { name: "竜の息吹", description: "首筋に温かい息。技のダメージ+26%、再使用-10%。" },
      dragon_scales: { name: "竜鱗の庇護", description: "鱗がそばで、体当たりの痛みを少し引き受ける。" },
      dragon_might: { name: "竜威", description: "レベルとともに鱗が硬くなる。" },
    },
  },
  qilin: {
    name: "麒麟",
    title: "麒麟神獣",
    evolutionNames: { baby: "幼い麒麟", growth: "麒麟", perfect: "麒麟神獣" },
    description: "仁ある者のそばしか歩かない。なぜか、あなたを選んだ。",
    skills: {
      qilin_blessing: { name: "麒麟の祝福", description: "静かに頭を垂れ、技のダメージ+33%、再使用-10%。" },
      holy_flame: { name: "聖焔", description: "たてがみは炎。触れても熱くない。" },
      qilin_domain: { name: "麒麟領域", description: "敵も遠慮がちにぶつかる。レベルとともによく守る。" },
    },
    ultimateSkill: { name: "霊韻共鳴", description: "あなたの技すべてに、その響きが応える。" },
  },
  zhuque: {
    name: "朱雀",
    title: "朱雀神鳥",
    evolutionNames: { baby: "火の鳥", growth: "朱雀", perfect: "朱雀神鳥" },
    description: "南の火が、肩に舞い降りた。",
    skills: {
      phoenix_fire: { name: "鳳凰の火", description: "近くの敵を焼く。一度に最大5体。" },
      fire_wings: { name: "焚天の翼", description: "広げた翼の熱風が、敵の体当たりを弱める。" },
      nirvana: { name: "涅槃", description: "進化するたび、火が激しくなる。" },
    },
    fusionConfig: { name: "朱雀涅槃" },
  },
  fire_dragon: {
    name: "火焔の子竜",
    title: "烈焔の幼竜",
    evolutionNames: { baby: "火焔の幼竜", growth: "烈焔竜", perfect: "焚天の火竜" },
    description: "体は小さく気は荒い。群れを見ればすぐ火を吐く。",
    skills: {
      fire_breath: { name: "火焔の息", description: "近くの敵に火を吐く。一度に最大5体。" },
      flame_aura: { name: "烈焔の鱗", description: "触れると熱いので、敵は思いきりぶつかれない。" },
      dragon_fury: { name: "竜の怒り", description: "進化するたび、火が強くなる。" },
    },
  },
  treasure_rat: {
    name: "宝鼠",
    title: "聚宝の霊鼠",
    evolutionNames: { baby: "小さな宝鼠", growth: "聚宝鼠", perfect: "招財の神鼠" },
    description: "鼻がひくりと動けば、落ちた金のありかがわかる。",
    skills: {
      treasure_sense: { name: "宝の嗅覚", description: "遠くの落とし物を引きずってくる。" },
      gold_rush: { name: "黄金の突進", description: "敵の足もとを駆け回り、体当たりの力を抜かせる。" },
      treasure_magnet: { name: "財宝の磁力", description: "レベルが上がるほど遠くまで行く。" },
    },
  },
  spirit_crane: {
    name: "仙鶴",
    title: "霊羽の仙鶴",
    evolutionNames: { baby: "白羽の幼鶴", growth: "霊羽の仙鶴", perfect: "神鶴" },
    description: "傷口を、羽で一枚ずつ覆ってくれる。",
    skills: {
      healing_wind: { name: "癒やしの風", description: "毎秒の羽ばたきがHPを回復する。" },
      protection_feather: { name: "羽の結界", description: "30秒毎に羽の障壁を張ってくれる。" },
      divine_blessing: { name: "鶴の祝福", description: "レベルが上がるほど、よく癒やす。" },
    },
  },
  thunder_fox: {
    name: "雷狐",
    title: "雷電の霊狐",
    evolutionNames: { baby: "紫電の子狐", growth: "雷電の霊狐", perfect: "九霄の雷狐" },
    description: "噛んでは逃げ、戻っては傷をなめてくれる。",
    skills: {
      thunder_bite: { name: "雷の牙", description: "近くの敵に噛みつく。一度に最大5体。" },
      lightning_speed: { name: "雷光疾走", description: "足が速く、2秒毎に攻める。" },
      thunder_domain_old: { name: "雷霆領域", description: "そばにいると、毎秒HPが回復する。" },
    },
  },
  fog_fox: {
    name: "霧狐",
    title: "迷霧の幻狐",
    evolutionNames: { baby: "霧の子狐", growth: "迷霧の幻狐", perfect: "幻霧の妖狐" },
    description: "霧の中から、まず爪が、それから狐が現れる。",
    skills: {
      fog_claw: { name: "霧の爪", description: "近くの敵をひっかく。一度に最大5体。" },
      mist_shroud: { name: "霧の帳", description: "霧で狙いが外れ、敵の体当たりが軽くなる。" },
      phantom_fog: { name: "幻霧", description: "進化するたび、爪あとが深くなる。" },
    },
  },
  spirit_toad: {
    name: "霊蟾",
    title: "呑金の霊蟾",
    evolutionNames: { baby: "小さな霊蟾", growth: "呑金の霊蟾", perfect: "招財の金蟾" },
    description: "足より速い舌で、遠くの金も逃さない。",
    skills: {
      gold_tongue: { name: "金の舌", description: "ひと巻きで、遠くの落とし物を取る。" },
      fortune_belly: { name: "福の腹", description: "弾む腹が、体当たりの勢いを少しはね返す。" },
      golden_rain: { name: "金の雨", description: "レベルとともに舌が伸びる。" },
    },
  },
  vine_sprite: {
    name: "藤の精",
    title: "絡み藤の精",
    evolutionNames: { baby: "藤の苗の精", growth: "絡み藤の精", perfect: "古藤の樹妖" },
    description: "鼻歌まじりに、蔓で傷を巻いてくれる。",
    skills: {
      vine_bind: { name: "蔓の包帯", description: "蔓が傷をふさぎ、毎秒HPを回復する。" },
      nature_heal: { name: "自然の癒やし", description: "レベルが上がるほど、よく癒やす。" },
      thorn_forest: { name: "茨の森", description: "敵は茨が怖くて、そっとぶつかる。" },
    },
  },
  ghost_lantern: {
    name: "鬼灯籠",
    title: "幽冥の鬼火",
    evolutionNames: { baby: "幽火", growth: "幽冥の鬼火", perfect: "冥界の灯神" },
    description: "先に立って道を照らし、邪魔者は焼く。",
    skills: {
      ghost_fire: { name: "幽火", description: "幽かな火が近くの敵へ漂う。一度に最大5体。" },
      soul_burn: { name: "噬魂の焔", description: "灯芯は休まず、約2秒毎に燃え上がる。" },
      netherworld_explosion: { name: "冥界の炎", description: "進化するたび、炎は青く、熱くなる。" },
    },
  },
  jade_butterfly: {
    name: "玉蝶",
    title: "霊玉の蝶",
    evolutionNames: { baby: "玉蝶の幼虫", growth: "霊玉の蝶", perfect: "鳳蝶の仙女" },
    description: "霊粉で傷を癒やし、ついでに宝も運んでくる。",
    skills: {
      spirit_dust_old: { name: "舞い散る霊粉", description: "毎秒HPを回復する。" },
      jade_attraction: { name: "霊玉の引力", description: "遠くの落とし物も飛んでくる。" },
      butterfly_dance: { name: "蝶の舞", description: "レベルが上がるほど、よく癒やし、遠くへ届く。" },
    },
  },
} as const satisfies Translation<typeof base>;
