/*
 * Holds the Japanese text for in-game events, keyed by event codes that stay the same whatever the
 * language. Most entries pair a name and an objective line with spoken lines for the start,
 * success and failure of the event, while FR-022 and FR-024 instead offer a choice whose options
 * lead to several written outcomes. The CHAIN entries carry a description and a single trigger
 * line. Both imports are type-only, so they vanish at run time: the zh_TW table acts as a
 * compile-time model for the shape of this one, and loading the Japanese text does not pull in the
 * Chinese text through this module.
 */
import type { Translation } from "../../translation";
import type { realmEvents as base } from "../../zh_TW/data/realmEvents";

/**
 * Braced words such as {countdown} are plain characters in ordinary strings, not interpolation, so
 * they must survive translation letter for letter: with current at 2, "剣気 {current}/3" is meant to
 * read "剣気 2/3". The 3 there, and the two seconds in the LQ-006 and LQ-011 progress lines, are
 * fixed text and will not follow a change in game values. Options and outcomes have no id, so
 * position alone tells them apart; keep their order aligned with the base table. Outcome counts
 * vary: each FR-022 option has three, while those of FR-024 have three, two and two.
 */
export const realmEvents = {
  "FR-013": {
    name: "霊石の鉱脈",
    ui_objective: "鉱脈を採掘 {progress}%",
    dialogue: {
      trigger_line: "足元で何か光っている。乗れ。押し出されるな。",
      success_line: "満ちた。あの脈、今夜は眠れまい。",
      failure_line: "脈が閉じた。待ってはくれん。",
    },
  },
  "FR-020": {
    name: "残る剣気",
    ui_objective: "剣気 {current}/3",
    dialogue: {
      trigger_line: "剣気が三つ、まだ地に刺さっている。順に輪へ入れ。",
      success_line: "三つとも、もう顔見知りだ。",
      failure_line: "散った。剣気は遅い者を待たん。",
    },
  },
  "FR-021": {
    name: "毒瘴襲来",
    ui_objective: "輪の中にいろ！残り {countdown}秒",
    dialogue: {
      trigger_line: "瘴気だ。白い輪から出るな。輪は縮むぞ。",
      success_line: "息を吸え。そう、きれいな空気だ。",
      failure_line: "肺に入ったな。ゆっくり咳をしろ。",
    },
  },
  "FR-022": {
    name: "先人の洞府",
    dialogue: { trigger_line: "石の扉が開いた。明かりは三つ、入れるのは一つだけだ。" },
    choices: {
      scene_description:
        "半ば崩れた洞府。三つの石室にまだ明かりがある。扉は長くもたない。入れるのは一つだけ。",
      options: [
        {
          label: "左室・丹房",
          description: "丹薬の素材が残る。ただし毒気あり",
          outcomes: [
            {
              description: "猛毒嚢を手に入れ、毒気も一口吸った。",
              dialogue: [
                "丹炉はまだ温かい。誰かが出たばかりのようだ。",
                "息を止め、灰の中を探る。",
                "それでもむせて、目の前が緑になった。",
                "「次は窓を開けてから儲けろ」",
              ],
            },
            {
              description: "毒気は消え、薬効は残っていた。一撃が重くなる。",
              dialogue: [
                "炉の蓋を開けると、薬の香りが顔を包んだ。",
                "毒気はとうになく、上等の灰だけがある。",
                "手のひらが、波のように熱くなる。",
                "「三百年の火加減だ。安く済んだな」",
              ],
            },
            {
              description: "薬瓶が割れ、丹房は毒の霧に沈んだ。",
              dialogue: [
                "封をした薬瓶を踏み割った。",
                "緑の煙が床を這い、まず足首を噛む。",
                "扉まで三歩。長い三歩だった。",
                "「生きて出た。損はしていない」",
              ],
            },
          ],
        },
        {
          label: "中室・蔵経閣",
          description: "功法の覚え書き。何か掴めるかもしれない",
          outcomes: [
            {
              description: "破れた一頁、わかったのは半分。",
              dialogue: [
                "書棚は倒れ、一巻だけが立っている。",
                "文字は虫に食われ、穴から光が落ちる。",
                "床の光が、ちょうど一つの技になっていた。",
                "「注釈を書いた奴より、虫のほうがわかっている」",
              ],
            },
            {
              description: "経文は深すぎた。脚注だけ覚えた。",
              dialogue: [
                "棚いっぱいの経書が、触れると灰になる。",
                "読めたのは脚注が数行だけ。",
                "灰の中に、先人のへそくりがあった。",
                "「学者の金は第三巻にある。決まってな」",
              ],
            },
            {
              description: "書の中に剣がいた。一手を悟り、一太刀もらった。",
              dialogue: [
                "いちばん薄い一冊を開く。",
                "文字が紙から立ち、突いてきた。",
                "血を流しながら、その突きを覚えた。",
                "「良い本は人を傷つける」",
              ],
            },
          ],
        },
        {
          label: "右室・錬器房",
          description: "法宝の素材が残る。ただし古い禁制あり",
          outcomes: [
            {
              description: "素材は取った。禁制にも取られた。左右が逆だ。",
              dialogue: [
                "金床に、なめしかけの皮がかかっている。",
                "手を伸ばすと、壁の符が光った。",
                "左手を動かすと、右手が動いた。",
                "「慌てるな。しばらく左右が逆なだけだ」",
              ],
            },
            {
              description: "禁制はとうに切れていた。両手いっぱいだ。",
              dialogue: [
                "禁制が動くのを待つ。ずいぶん待った。",
                "壁の符が落ちた。ぱたり。",
                "持てるだけ持って出た。",
                "「古代の品にも期限はある」",
              ],
            },
            {
              description: "禁制が弾け、天地がしばらく逆さになった。",
              dialogue: [
                "敷居に触れた途端、石室が吼えた。",
                "床石の隙間から火がめくれ上がる。",
                "外へ走るのに、足は奥へ進む。",
                "「逆に考えろ。そうだ、そのまま出てこい」",
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-023": {
    name: "急ぎの錬丹",
    ui_objective: "錬丹の材料を集める 残り {countdown}秒",
    dialogue: {
      trigger_line: "炉が腹をすかせている。火二つ、水二つ、土一つ。急げ。",
      success_line: "炉が開いた。匂いは悪くない。",
      failure_line: "焦げた。次は寄り道を減らせ。",
    },
  },
  "FR-024": {
    name: "妖獣の化身",
    dialogue: { trigger_line: "足元に兎、幡は震えている。おまえが決めろ。" },
    choices: {
      scene_description: "傷ついた白兎が足元に倒れている。招魂幡の震えが止まらない。",
      options: [
        {
          label: "助ける",
          description: "手当てをして、様子を見る",
          outcomes: [
            {
              description: "礼に珠を一つ置いていった。",
              dialogue: [
                "袖を裂き、足に巻いてやる。",
                "兎が顔を上げた。目は狐の目だ。",
                "珠を吐き、こちらの手元へ押してよこす。",
                "「もらっておけ。礼を覚えるのに百年かかったのだ」",
              ],
            },
            {
              description: "仲間を呼ばれた。",
              dialogue: [
                "しゃがむと、震えが止まった。",
                "白い毛の下に、細い歯が並んでいる。",
                "遠吠えに、四方から答えがあった。",
                "「ほらな。幡の震えには訳がある」",
              ],
            },
            {
              description: "憑いている仙人を知っていた。霊石を一袋置いていった。",
              dialogue: [
                "傷はふさがったのに、去らない。",
                "足元の影に、三度頭を下げた。",
                "影は長いこと黙っていた。",
                "「……旧友の子か。大きくなったな」",
              ],
            },
          ],
        },
        {
          label: "斬る",
          description: "危ない橋は渡らず、素材を取る",
          outcomes: [
            {
              description: "兎は妖獣だった。皮に傷はない。",
              dialogue: [
                "振り上げ、下ろす。よけもしなかった。",
                "地に落ちたのは、灰色の大きな獣だ。",
                "「見事だ。振り返るな」",
              ],
            },
            {
              description: "死に際に噛まれた。",
              dialogue: [
                "半呼吸、遅れた。",
                "その半呼吸で、牙が先に届いた。",
                "傷を負ったのはこちら、死んだのは向こうだ。",
                "「心は甘くていい。手は甘くするな」",
              ],
            },
          ],
        },
        {
          label: "立ち去る",
          description: "かまわず先へ進む",
          outcomes: [
            {
              description: "何も起きなかった。",
              dialogue: [
                "よけて通り、先へ進む。",
                "ずいぶん離れて、幡の震えが止まった。",
                "「何もないのが一番だ。本当にな」",
              ],
            },
            {
              description: "群れを連れて戻ってきた。",
              dialogue: [
                "十歩進むと、後ろで笑い声がした。",
                "振り向くと、兎が二本足で立っている。",
                "風に「覚えたぞ」と聞こえた。誰の声かはわからない。",
                "「逃げるか、戦うか。選べ」",
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-025": {
    name: "金色の妖獣",
    ui_objective: "金色の妖獣を追え！残り {countdown}秒",
    dialogue: {
      trigger_line: "金だ！　逃がすな。",
      success_line: "あの金、ぜんぶおまえのものだ。",
      failure_line: "逃げた。今夜の語り草にされるな。",
    },
  },
  "FR-026": {
    name: "走火入魔",
    ui_objective: "耐えろ！{countdown}秒",
    dialogue: {
      trigger_line: "手を信じるな。左は右、上は下。耐えろ。",
      success_line: "手が戻った。心もな。",
      failure_line: "まだ立っている。負けではない。",
    },
  },
  "LQ-001": {
    name: "霊脈の噴出",
    ui_objective: "霊脈を吸収 {progress}%",
    dialogue: {
      trigger_line: "霊脈が土を破った。上に立て。どくな。",
      success_line: "満ちた。足の裏がまだ熱い。",
      failure_line: "沈んだ。出てきた時より速かった。",
    },
  },
  "LQ-002": {
    name: "残る剣意",
    ui_objective: "剣意 {current}/3",
    dialogue: {
      trigger_line: "剣意が三つ、どれもおまえより年上だ。入って、頷くのを待て。",
      success_line: "三つとも頷いた。",
      failure_line: "散った。もっと速い者を知っている顔だ。",
    },
  },
  "LQ-003": {
    name: "瘴気の侵食",
    ui_objective: "霊力で身を守れ！霊眼へ！{countdown}秒",
    dialogue: {
      trigger_line: "この瘴気は人を食う。霊眼が縮む。おまえも縮め。",
      success_line: "抜けた。深呼吸はまだ早い。",
      failure_line: "骨まで来たな。",
    },
  },
  "LQ-004": {
    name: "霊樹を守る",
    ui_objective: "霊樹を守れ！残り {countdown}秒",
    ui_progress: "霊樹 {hp}/{maxHp} HP",
    dialogue: {
      trigger_line: "あの木が呼んでいる。そばにいれば、木は持ちこたえる。",
      success_line: "木は立っている。長く覚えていてくれるぞ。",
      failure_line: "半分食われた。離れすぎていたな。",
    },
  },
  "LQ-005": {
    name: "錬器の残材",
    ui_objective: "錬器の材料を集める 残り {countdown}秒",
    ui_progress: "錬器 {total}/{need}（火{fire} 水{water} 土{earth}）",
    dialogue: {
      trigger_line: "いい材料が落ち放題だ。集めてから火を入れろ。",
      success_line: "材料よし、火よし。",
      failure_line: "足りない。炉が冷えた。",
    },
  },
  "LQ-006": {
    name: "古陣の跡",
    ui_objective: "陣眼を探せ！残り {countdown}秒",
    ui_progress: "輪に2秒立つ。離れるとやり直し",
    dialogue: {
      trigger_line: "陣眼は一つだけ。二秒立てば、本物かわかる。",
      success_line: "開いた。人は去り、品は残った。",
      failure_line: "閉じた。外れにはお代が要る。",
    },
  },
  "LQ-008": {
    name: "心魔の試練",
    ui_objective: "耐えろ！{countdown}秒",
    dialogue: {
      trigger_line: "向かいにいるのはおまえだ。何もかも逆に動く。耐えろ。",
      success_line: "心魔が頭を垂れた。あれも疲れるらしい。",
      failure_line: "半歩退いた。おまえもな。",
    },
  },
  "LQ-009": {
    name: "散修との闘法",
    ui_objective: "散修を倒せ！{countdown}秒",
    dialogue: {
      trigger_line: "おまえの幡に目をつけた奴がいる。剣をかわして、懐へ飛び込め。",
      success_line: "参ったようだ。口では言わんが。",
      failure_line: "まだ立っている。続きは今度だ。",
    },
  },
  "LQ-010": {
    name: "天劫の兆し",
    ui_objective: "天雷を避けろ！{countdown}秒",
    dialogue: {
      trigger_line: "雷が来る。狙いはおまえだ。地面を見て、動け。",
      success_line: "天が手を引いた。外すこともあるらしい。",
      failure_line: "当たったな。髪はまた生える。",
    },
  },
  "LQ-011": {
    name: "仙府の遺跡",
    ui_objective: "仙府の仕掛けを探れ！{countdown}秒",
    ui_progress: "輪に2秒立つ。離れるとやり直し",
    dialogue: {
      trigger_line: "仙府が開くのは今だけだ。仕掛けは足元、一つずつ試せ。",
      success_line: "仕掛けが降参した。持っていけ。",
      failure_line: "閉じた。残りは次の誰かのものだ。",
    },
  },
  "LQ-012": {
    name: "妖獣の贈り物",
    ui_objective: "妖気の反動に耐えろ！{countdown}秒",
    dialogue: {
      trigger_line: "宝をくれるそうだ。妖気もおまけにな。歯を食いしばれ。",
      success_line: "妖気が引いた。宝は残った。",
      failure_line: "重すぎたか。くわえて帰っていった。",
    },
  },
  "LQ-013": {
    name: "論道の手合わせ",
    ui_objective: "論道 {progress}%",
    dialogue: {
      trigger_line: "道士が話をしたいそうだ。光が明るい所へ来たら「喝！」を押せ。",
      success_line: "相手が黙った。",
      failure_line: "笑って帰った。道理はまだそこに立っている。",
    },
  },
  "LQ-014": {
    name: "血染めの妖修",
    ui_objective: "血染めの妖修を倒せ！{countdown}秒",
    dialogue: {
      trigger_line: "血の匂いがするだろう。手合わせに来た顔ではない。",
      success_line: "血は乾き、奴は散った。",
      failure_line: "去った。おまえの血を少し持ってな。",
    },
  },
  "FR-003-CHAIN": {
    name: "揃った宝の地図",
    description: "欠片が揃い、地図に赤い点がひとつ増えた。",
    dialogue: { trigger_line: "半分ずつの地図も、合わせれば道になる。" },
  },
  "FR-012-CHAIN": {
    name: "先達の遺産",
    description: "先達の残した想いに、認められた。",
    dialogue: { trigger_line: "主は去った。残した物は、読める者のものだ。" },
  },
  "FR-013-CHAIN": {
    name: "鉱脈の奥",
    description: "さらに奥に、もっと明るい層がある。",
    dialogue: { trigger_line: "下にまだある。上より明るいぞ。" },
  },
  "FR-015-CHAIN": {
    name: "陣法の共鳴",
    description: "壊れた陣が、霊力に応えて光る。",
    dialogue: { trigger_line: "陣が応えている。動くな、邪魔をするな。" },
  },
  "FR-018-CHAIN": {
    name: "隕石の宝",
    description: "隕石が砕け、欠片が散らばった。",
    dialogue: { trigger_line: "天からの落とし物だ。早い者勝ちだぞ。" },
  },
} as const satisfies Translation<typeof base>;
