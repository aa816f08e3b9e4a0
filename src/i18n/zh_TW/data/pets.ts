/**
 * Holds each pet's name, description and three skills, keyed by pet id and then skill id. Skill
 * ids are unique only within a pet: qilin_blessing describes stronger healing under
 * auspicious_qilin but a skill damage bonus under qilin, so a lookup needs both ids. The
 * ultimateSkill and fusionConfig fields are optional and independent; zhuque has only the latter,
 * which carries a name and no description. Figures are written into the sentences, and some depend
 * on a sibling skill: ice_silkworm's cocoon lasts 2 seconds and frost_aura heals 5% per second
 * inside it, about 10% in total, so change such texts together.
 */
export const pets = {
  shapeshifter_cat: {
    name: "化形狸貓",
    description: "混進敵群順手牽羊，被抓到就撒煙開溜。",
    skills: {
      disguise: { name: "偽裝潛行", description: "躲著的時候，碰撞傷害 -20%，長大後 -30%。" },
      smoke_bomb: { name: "煙霧彈", description: "你打中牠身旁的敵人，牠就露餡撒煙：四周敵人 2 秒看不見。" },
      rare_steal: { name: "妙手空空", description: "躲得越久，敵人越常掉東西，最多 +50%。" },
    },
  },
  fortune_cat: {
    name: "招財貓",
    description: "招招手，遠處的掉落物就飛過來。",
    skills: {
      lucky_paw: { name: "招財爪", description: "拾取範圍變大。" },
      golden_bell: { name: "黃金鈴", description: "鈴聲讓敵人分神，撞上來沒那麼痛。" },
      fortune_aura: { name: "招財光環", description: "等級越高，招得越遠。" },
    },
  },
  pixiu: {
    name: "貔貅",
    description: "一口吸來遠處的掉落物。只進不出，對你例外。",
    skills: {
      devour_gold: { name: "吞金術", description: "張口一吸，拾取範圍變大。" },
      treasure_vault: { name: "藏寶腹", description: "肚子擋在前頭，敵人像撞上枕頭，沒那麼痛。" },
      golden_domain: { name: "招財領域", description: "等級越高，吸得越遠。" },
    },
  },
  gold_devourer: {
    name: "吞金獸",
    description: "見了金光就張嘴，老遠也吸得到。",
    skills: {
      transmute: { name: "點石成金", description: "拾取範圍大增。" },
      golden_vortex: { name: "黃金漩渦", description: "打著轉護在你身旁，把撞上來的力道轉掉一些。" },
      midas_touch: { name: "點金術", description: "等級越高，吸得越遠。" },
    },
    ultimateSkill: { name: "萬物歸一", description: "全場的掉落物，一口吞回來。" },
  },
  flame_spirit: {
    name: "焰靈",
    description: "點燃一個敵人，火就在敵群裡傳開。",
    skills: {
      fire_strike: { name: "薪火攻擊", description: "每 2.5 秒朝最近的敵人吐火，把牠點著。" },
      fire_spread: { name: "薪火相傳", description: "火會跳到旁邊的敵人，一次比一次弱。" },
      fire_explosion: { name: "爆燃", description: "燒著的敵人越多，牠打得越重，最多 +50%。" },
    },
  },
  parasitic_worm: {
    name: "螟蟲",
    description: "在敵人身上產卵。三秒後，啵。",
    skills: {
      parasitic_bite: { name: "寄生撕咬", description: "每 2.5 秒咬一口，兩成機會產卵。" },
      burst_spawn: {
        name: "爆體噴蟲",
        description: "卵 3 秒後爆開：宿主必死，旁邊的敵人受到宿主最大生命三成的傷害。",
      },
      chain_parasitism: { name: "連鎖寄生", description: "爆開後鑽出小蟲繼續咬，旁邊的敵人也可能染上蟲卵。" },
    },
  },
  swarm_bug: {
    name: "噬金蟲",
    description: "殺得越多，身邊的金蟲越多。",
    skills: {
      swarm_bite: { name: "蟲群噬咬", description: "小蟲繞著牠飛，一起咬最近的敵人。" },
      swarm_split: { name: "蟲群分裂", description: "每擊殺 50 個敵人多一隻蟲，能飛 30 秒，最多 8 隻。" },
      golden_plague: { name: "金蟲天災", description: "擊殺精英後，一隻蟲會染上毒、火、冰或雷。" },
    },
  },
  soul_banner: {
    name: "噬魂幡靈",
    description: "收走敵人的魂，再讓骷髏替你打。",
    skills: {
      soul_strike: { name: "幡靈擊", description: "撲向近處的敵人，一次最多五個。" },
      soul_harvest: { name: "噬魂收割", description: "大約每四次擊殺收一縷魂，三縷換一名骷髏兵。" },
      soul_explosion: { name: "萬魂齊爆", description: "十縷魂召來骷髏將。骷髏散架時會炸傷四周敵人。" },
    },
    ultimateSkill: { name: "魂魄風暴", description: "幡中萬魂傾巢而出。" },
    fusionConfig: { name: "噬魂幡王降世" },
  },
  lingzhi_child: {
    name: "靈芝童子",
    description: "起初只是小苗；你撐得越久，牠回復越多。",
    skills: {
      growing_heal: { name: "靈芝滋養", description: "每秒回復生命。一場戰鬥裡長大三次，越大回得越多。" },
      spirit_nourish: { name: "靈力滋補", description: "1 分鐘後，靈力流失慢一成；3 分鐘後慢兩成。" },
      sacrifice_save: { name: "捨身救主", description: "5 分鐘後，替你扛下一次致命傷。每場一次。" },
    },
  },
  blood_jade_spider: {
    name: "血玉蜘蛛",
    description: "結網絆住敵人。你打中網裡的，生命就回來。",
    skills: {
      spirit_web: { name: "靈絲結網", description: "每 8 秒結一張網，踩進去的敵人慢一半。" },
      blood_drain: { name: "吸血回饋", description: "普通攻擊打中網裡的敵人，傷害的三成化為你的生命。" },
      web_bleed: { name: "血絲侵蝕", description: "每張網留在地上 15 秒。" },
    },
  },
  auspicious_qilin: {
    name: "祥麟",
    description: "牠在身旁，傷口自己會好。",
    skills: {
      auspicious_aura: { name: "祥瑞之氣", description: "每秒回復生命。" },
      ward_evil: { name: "驅邪護體", description: "邪氣近不了身，敵人撞上來沒那麼痛。" },
      qilin_blessing: { name: "麒麟祝福", description: "等級越高，回復越多。" },
    },
  },
  ink_qilin: {
    name: "墨麒麟",
    description: "走過之處都是墨：敵人慢下來，你的技能快起來。",
    skills: {
      ink_splash: { name: "墨跡潑灑", description: "踩上墨跡的敵人慢 15%。" },
      ink_shield: { name: "墨甲護體", description: "你站在墨上，技能冷卻快 20%。" },
      ink_explosion: { name: "墨龍破", description: "完全體的墨泛著金光：站在上面，靈力流失減半。" },
    },
    ultimateSkill: { name: "墨界降臨", description: "天地都浸在牠的墨裡。" },
    fusionConfig: { name: "墨麒麟降世" },
  },
  mystic_turtle: {
    name: "玄龜",
    description: "走得慢，擋得穩。",
    skills: {
      shell_shield: { name: "龜殼護盾", description: "每 15 秒給你罩上一層殼，替你挨打。" },
      turtle_defense: { name: "龜甲防禦", description: "叩的一聲，撞上來就沒那麼痛。等級越高，殼越硬。" },
      iron_shell: { name: "鐵壁龜甲", description: "每進化一次，殼就厚一層。" },
    },
  },
  ice_silkworm: {
    name: "冰蠶",
    description: "你快撐不住時，牠吐絲把你包進冰繭。",
    skills: {
      ice_cocoon: {
        name: "冰繭護體",
        description: "生命低於三成，冰繭護你 2 秒：誰也傷不到你，你也出不了手。",
      },
      frost_aura: { name: "寒氣逼人", description: "在繭裡每秒回復 5% 生命。平時每 15 秒給你一層護盾。" },
      ice_burst: { name: "冰繭爆破", description: "繭破時打傷身旁的敵人，凍住 1 秒。30 秒後才能再結。" },
    },
  },
  mountain_turtle: {
    name: "鎮山龜",
    description: "背著一座山，站到你前面。",
    skills: {
      mountain_shield: { name: "鎮山之盾", description: "每 15 秒搬座小山擋在你身前，替你挨打。" },
      earth_blessing: { name: "大地庇護", description: "敵人得先撞上山，才撞得到你。傷害少很多。" },
      turtle_fortress: { name: "龜山堡壘", description: "進化之後，替你擋下三成。" },
    },
  },
  xuanwu: {
    name: "玄武",
    description: "龜蛇同身，北方的守門者。",
    skills: {
      xuanwu_shield: { name: "玄武護盾", description: "每 15 秒給你一層厚盾，替你挨打。" },
      turtle_snake: { name: "龜蛇合一", description: "龜守前面，蛇看後面：敵人撞上來，傷害少三成。" },
      xuanwu_domain: { name: "玄武領域", description: "牠立在哪裡，哪裡就是北門。" },
    },
    ultimateSkill: { name: "金鐘罩", description: "一口金鐘把你罩在裡面。" },
    fusionConfig: { name: "玄武真身" },
  },
  stone_golem: {
    name: "石傀儡",
    description: "頭上長了草的石頭，見了敵人就招手。",
    skills: {
      stone_taunt: { name: "石靈嘲諷", description: "每 12 秒吼一聲，近處的敵人改去找牠，3 秒。" },
      rock_body: { name: "岩石身軀", description: "石頭先挨，你後挨，就沒那麼痛。" },
      stone_fortress: { name: "石壁堡壘", description: "等級越高，石頭越硬。" },
    },
  },
  ghost_ape: {
    name: "鬼面猿",
    description: "戴著鬼臉倒掛枝頭，專嚇膽小的。",
    skills: {
      terrifying_roar: { name: "鬼吼", description: "每 12 秒怪叫一聲，近處的敵人循聲而去，3 秒。" },
      ghost_mask: { name: "鬼面威嚇", description: "敵人先嚇一跳，撞上來就沒那麼痛。" },
      ape_fury: { name: "狂猿之怒", description: "等級越高，臉越兇，你傷得越輕。" },
    },
  },
  bronze_ape: {
    name: "銅甲巨猿",
    description: "一身銅甲走在你身旁，路都被牠佔了。",
    skills: {
      bronze_roar: { name: "銅甲怒吼", description: "每 12 秒捶胸大吼，近處的敵人找牠理論 3 秒。" },
      bronze_armor: { name: "銅甲護體", description: "敵人撞上來，像撞在銅鐘上。傷害少很多。" },
      ape_smash: { name: "巨猿踐踏", description: "進化之後，一身厚甲替你擋下三成。" },
    },
  },
  mirror_illusion: {
    name: "鏡花水月",
    description: "照出你的幻影，讓敵人追錯人。",
    skills: {
      mirror_clone: { name: "鏡像分身", description: "每 15 秒立起一道幻影，引走近處的敵人。最多兩道。" },
      phantom_dodge: { name: "幻影閃避", description: "撞過來的多半撞上影子，傷害少三成。" },
      mirror_shatter: { name: "碎鏡術", description: "幻影破碎時，碎片劃傷四周的敵人。" },
    },
    ultimateSkill: { name: "萬鏡齊開", description: "每面鏡子裡都站著一個你。" },
  },
  spirit_butterfly: {
    name: "靈蝶",
    description: "停在你肩上，翅膀抖落微光。",
    skills: {
      skill_boost: { name: "技能增幅", description: "繞著你的手飛：技能傷害 +16%，冷卻 -10%。" },
      spirit_dust: { name: "靈粉", description: "牠飛過的地方，空氣有點甜。" },
      butterfly_blessing: { name: "蝶舞祝福", description: "敵人看牠看呆了，撞上來軟綿綿的。" },
    },
  },
  mystic_silkworm: {
    name: "玄蠶",
    description: "吃飽就吐絲，一圈一圈纏在你的袖口。",
    skills: {
      silk_enhance: { name: "靈絲加持", description: "絲線牽著你的手：技能傷害 +21%，冷卻 -10%。" },
      cocoon_shield: { name: "靈繭護體", description: "絲把衣袖纏得厚厚的，被撞也沒那麼痛。" },
      golden_silk: { name: "金絲纏繞", description: "每進化一次，多纏一圈。" },
    },
  },
  yinglong: {
    name: "應龍",
    description: "翅膀還沒長全的龍，已經想下雨了。",
    skills: {
      dragon_breath: { name: "龍息加持", description: "對著你的後頸呼氣：技能傷害 +26%，冷卻 -10%。" },
      dragon_scales: { name: "龍鱗庇護", description: "鱗片擋在身旁，替你挨掉一部分撞擊。" },
      dragon_might: { name: "龍威", description: "等級越高，鱗越硬。" },
    },
  },
  qilin: {
    name: "麒麟",
    description: "只走在仁者身旁。牠選了你，別問。",
    skills: {
      qilin_blessing: { name: "麒麟祝福", description: "牠低一低頭：技能傷害 +33%，冷卻 -10%。" },
      holy_flame: { name: "聖焰", description: "鬃毛是火，摸起來不燙。" },
      qilin_domain: { name: "麒麟領域", description: "敵人見了牠，撞得客氣些。等級越高，護得越周全。" },
    },
    ultimateSkill: { name: "靈韻共鳴", description: "你的每一招都聽見牠的回聲。" },
  },
  zhuque: {
    name: "朱雀",
    description: "南方的火，落在你肩頭。",
    skills: {
      phoenix_fire: { name: "鳳凰火", description: "燒向近處的敵人，一次最多五個。" },
      fire_wings: { name: "焚天之翼", description: "翅膀一展，熱風頂著，敵人撞上來沒那麼痛。" },
      nirvana: { name: "涅槃重生", description: "每進化一次，火就更猛。" },
    },
    fusionConfig: { name: "朱雀涅槃" },
  },
  fire_dragon: {
    name: "火焰小龍",
    description: "個子小，火氣大，見了敵群就噴。",
    skills: {
      fire_breath: { name: "火焰吐息", description: "對近處的敵人噴火，一次最多五個。" },
      flame_aura: { name: "烈焰光環", description: "渾身發燙，敵人一碰就縮，撞不出全力。" },
      dragon_fury: { name: "龍之怒火", description: "每進化一次，火就更猛。" },
    },
  },
  treasure_rat: {
    name: "寶鼠",
    description: "鼻子一動，就知道哪裡掉了錢。",
    skills: {
      treasure_sense: { name: "尋寶嗅覺", description: "遠處的掉落物，牠替你拖過來。" },
      gold_rush: { name: "黃金衝刺", description: "在敵人腳下亂竄，牠們撞你都使不上力。" },
      treasure_magnet: { name: "財寶磁場", description: "等級越高，拖得越遠。" },
    },
  },
  spirit_crane: {
    name: "仙鶴",
    description: "替你把傷口一羽一羽蓋好。",
    skills: {
      healing_wind: { name: "療癒之風", description: "每秒搧一陣風，回復生命。" },
      protection_feather: { name: "護羽結界", description: "每 30 秒蓋上一層羽盾，替你挨打。" },
      divine_blessing: { name: "神聖祝福", description: "等級越高，回復越多。" },
    },
  },
  thunder_fox: {
    name: "雷狐",
    description: "咬了就跑，跑回來還替你舔傷口。",
    skills: {
      thunder_bite: { name: "雷電撕咬", description: "咬近處的敵人，一次最多五個。" },
      lightning_speed: { name: "雷光疾走", description: "跑得快，每 2 秒就出手一次。" },
      thunder_domain_old: { name: "雷霆領域", description: "牠在身旁，每秒回復你的生命。" },
    },
  },
  fog_fox: {
    name: "霧狐",
    description: "霧裡先伸出爪子，才看見狐狸。",
    skills: {
      fog_claw: { name: "霧爪", description: "抓傷近處的敵人，一次最多五個。" },
      mist_shroud: { name: "霧障", description: "霧裹著你，敵人撞不準，也就沒那麼痛。" },
      phantom_fog: { name: "幻霧吞噬", description: "每進化一次，爪痕更深。" },
    },
  },
  spirit_toad: {
    name: "靈蟾",
    description: "舌頭比腿快，遠處的錢也跑不掉。",
    skills: {
      gold_tongue: { name: "吞金舌", description: "舌頭一捲，遠處的掉落物就到手。" },
      fortune_belly: { name: "招財肚", description: "肚皮軟彈，撞上來的力道先彈掉一些。" },
      golden_rain: { name: "金雨術", description: "等級越高，舌頭越長。" },
    },
  },
  vine_sprite: {
    name: "藤精",
    description: "一邊哼歌，一邊用藤蔓替你包紮。",
    skills: {
      vine_bind: { name: "藤蔓纏繞", description: "藤蔓纏住傷口，每秒回復生命。" },
      nature_heal: { name: "自然恢復", description: "等級越高，回復越多。" },
      thorn_forest: { name: "荊棘森林", description: "荊棘圍在身旁，敵人怕刺，撞得比較輕。" },
    },
  },
  ghost_lantern: {
    name: "鬼燈",
    description: "飄在前頭照路，順便燒掉擋路的。",
    skills: {
      ghost_fire: { name: "幽火", description: "幽火飄向近處的敵人，一次最多五個。" },
      soul_burn: { name: "噬魂焰", description: "燈芯不歇，約每 2 秒燒一次。" },
      netherworld_explosion: { name: "冥界爆發", description: "每進化一次，火色更青，燒得更痛。" },
    },
  },
  jade_butterfly: {
    name: "玉蝶",
    description: "灑下靈粉治傷，順路把寶物帶回來。",
    skills: {
      spirit_dust_old: { name: "靈粉灑落", description: "每秒回復生命。" },
      jade_attraction: { name: "靈玉吸引", description: "遠處的掉落物也會飛來。" },
      butterfly_dance: { name: "蝶舞靈泉", description: "等級越高，治得越多，吸得越遠。" },
    },
  },
} as const;
