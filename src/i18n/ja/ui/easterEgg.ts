/*
 * Holds the Japanese texts of the hidden events, one block per event under a single `easterEgg`
 * key. That outer key keeps the block from mixing with other interface tables if they are spread
 * into one object. The blocks differ in shape, since each follows its own scene: some are a few
 * captions, some a sequence of spoken lines, and idleUrge is a table by speaker. The base table
 * fixes every one of those shapes.
 */
import type { Translation } from "../../translation";
import type { easterEggTexts as base } from "../../zh_TW/ui/easterEgg";

/**
 * Each speaker keeps one voice across the blocks, and the Japanese pronouns carry it: qin says オレ,
 * zhong おら, zhuge 老夫, while ayuan calls himself by name. In idleUrge the keys 1 to 3 form a rising
 * sequence, and in every set the third line has the speaker go ahead alone; `default` there holds
 * lines tied to no speaker. Number keys take part in text paths as well, for instance
 * `easterEgg.idleUrge.ayuan.1`. In hoarder, `{address}` is a slot for how the player is addressed,
 * and it must survive any rewording because the type accepts any string.
 */
export const easterEggTexts = {
  easterEgg: {
    expelliarmus: {
      skillName: "刃よ、家へ帰れ",
      subtitle: "この世のものではない符",
      skillDesc: "最も近い敵を4秒気絶。この戦いのドロップ +30%",
      immortalReact: "「それはどこの門派の呪だ？」",
    },
    fiveImmortals: {
      qin: "揃ったか？　で、酒は？",
      ling: "私は左に立ちます。近寄りすぎないで。",
      zhong: "火はおらに任せろ！",
      zhuge: "五人揃うとは。老夫の読みになかった、妙なり。",
      ayuan: "阿元、かぞえたよ。五人！",
      title: "五仙揃い踏み",
      ending: "この戦い、誰も独りではない。",
    },
    hoarder: {
      defaultAddress: "守銭奴",
      line1: "……{address}も驚く、霊石の山だ。",
      line2: "しまっておけ。誰にも渡すな。",
    },
    hundredDeaths: {
      title: "百転び百一起き",
      default: "倒れたままの修仙者はいない。まだ立っていないだけだ。",
      finalLine: "百回死んだからどうした。何度でも立ち上がる。",
    },
    iceBloom: {
      trigger: "氷花ひらく",
      bloom: "立ち止まったのですね。では、少し眺めましょう。",
      emotion1: "師門の裏山にも、この花が咲きました。",
      emotion2: "あの日から、見に行っていません。",
      emotion3: "私が取ったのかと、訊きませんでしたね。ありがとう。",
      ending: "散りました。もう手は冷たくありません。行きましょう。",
    },
    idleUrge: {
      shi_gang: {
        1: "疲れたか。",
        2: "立て。門はまだある。",
        3: "先に行く。ついて来い。",
      },
      qin_wuyou: {
        1: "ぼんやりか？　オレも混ぜろ。",
        2: "戦わないと、妖獣のほうが寝ちまうぞ。",
        3: "よし、座ってろ。格好つけてくる。",
      },
      ling_shuangyue: {
        1: "考え事ですか、それとも休息ですか。",
        2: "敵は待ちません。動いてください。",
        3: "では、私が先に参ります。",
      },
      zhong_daniu: {
        1: "どうした、腹減ったか？",
        2: "鉄は熱いうちだ、ほれ！",
        3: "おらが打ってくる、炉を見てろ！",
      },
      zhuge_yunzhou: {
        1: "動かぬまま、六十息か。",
        2: "一息休むごとに、敵の勝ち目が増えておるぞ。",
        3: "やれやれ、この一手は老夫が指そう。",
      },
      ayuan: {
        1: "ねちゃった？",
        2: "おきて、みんな待ってるよ！",
        3: "阿元、さきに行くね。ゆっくりでいいよ。",
      },
      default: {
        1: "何を待っている？",
        2: "戦いは終わっていない。動け。",
        3: "なら、一人で行くぞ。",
      },
    },
    oneRing: {
      name: "金の指輪",
      pickup: "血の中に金の指輪が一つ。血は少しもついていない。指を待っている。",
      choiceWear: "はめる",
      choiceDiscard: "捨てる",
      immortalWarn: "よせ！",
      immortalWarn2: "「そいつは喋る。聞くな」",
      immortalRelief: "「よし。昔の私より賢い」",
      consequence: "世界が裏返り、手足が言うことをきかない",
      autoDiscarded: "指輪の支配を振りほどき、烈火へ投げ込んだ",
    },
    plusUltra: {
      line1: "門がもたん。",
      line2: "わしがもつ！",
    },
    reincarnation: {
      su1: "若いの、この風、覚えがある。",
      su2: "道を塞いでたのは、俺だったか。",
      su3: "どいてくれ、約束があるんだ。",
      lian1: "凡夫、この姿を見るな。",
      lian2: "この火は、一度、相手を誤った。",
      lian3: "此度は、本座だけを焼けばよい。",
      shi1: "後ろの者。見えているぞ。",
      shi2: "この体、向きを間違えた。",
      shi3: "打て。手は出さん。",
      common1: "最初にその手を取り、最後に放す。",
      common2: "この世は、ここまででいい。",
      common3: "次の世は、こちらが遺骨を探しに行く。",
      epilogue: "幡がそっと揺れた。誰かが振り返ったように。",
    },
    sevenEleven: {
      line1: "良き隣人の心づくしで、気血が満ちた。",
      line2: "711、開いててよかった。",
      itemName: "おにぎり",
    },
    vajraFlame: {
      trigger: "金剛焔、目覚める",
      awakening1: "いたい。でも、うしろに人がいる。",
      awakening2: "阿元は、どかない。",
      dialogue1: "あったかい、かまどみたい！",
      dialogue2: "こっち来ないで、あちちだよ！",
      dialogue3: "師父、みて！　阿元、とめたよ！",
      ending: "火はねちゃった。阿元はおきてるよ。",
    },
    xuanTieSword: {
      trigger: "玄鉄の意",
      motto: "抜くまでもない重さ",
      dialogue1: "折れた剣にも、重みはある。",
      dialogue2: "おい、死ぬなよ。冗談の途中だ。",
      dialogue3: "今度は、誰ひとり置いていかない。",
      ending: "……今のは、聞かなかったことにしてくれ。",
    },
  },
} as const satisfies Translation<typeof base>;
