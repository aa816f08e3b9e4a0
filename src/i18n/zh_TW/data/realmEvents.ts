/**
 * Holds the text of realm events, keyed by event id. Timed events carry a ui_objective, sometimes
 * a ui_progress, and trigger, success and failure lines. FR-022 and FR-024 instead pair a trigger
 * line with choices, whose options and outcomes are arrays without ids, so only position
 * identifies an entry and reordering changes which text an index selects. Tokens such as
 * {countdown} sit in ordinary strings, so they stay literal until a consumer replaces them, and
 * their spelling must be kept. Other figures are fixed, like the 3 in "{current}/3". The -CHAIN
 * entries have a description and a trigger line only.
 */
export const realmEvents = {
  "FR-013": {
    name: "靈石礦脈",
    ui_objective: "開採礦脈 {progress}%",
    dialogue: {
      trigger_line: "腳下有東西在發光。站上去，別讓牠們擠開你。",
      success_line: "滿了。這條脈今晚睡不著了。",
      failure_line: "礦脈合上了。它不等人。",
    },
  },
  "FR-020": {
    name: "劍氣殘留",
    ui_objective: "劍氣 {current}/3",
    dialogue: {
      trigger_line: "三道劍氣還插在地裡。一道一道站進去。",
      success_line: "三道都認得你了。",
      failure_line: "散了。劍氣不等慢的人。",
    },
  },
  "FR-021": {
    name: "毒瘴來襲",
    ui_objective: "前往安全區！剩餘 {countdown}s",
    dialogue: {
      trigger_line: "瘴氣起來了。往白圈裡走，圈會縮。",
      success_line: "吸一口氣。對，乾淨的。",
      failure_line: "毒進了肺裡。慢慢咳。",
    },
  },
  "FR-022": {
    name: "前輩遺府",
    dialogue: { trigger_line: "石門開了。三間亮著燈，只來得及進一間。" },
    choices: {
      scene_description: "塌了半邊的洞府，三間石室還亮著燈。門撐不久，只夠進一間。",
      options: [
        {
          label: "左室・丹房",
          description: "殘留丹藥材料，但有毒氣",
          outcomes: [
            {
              description: "毒囊到手，也吸了一口毒氣。",
              dialogue: [
                "丹爐還溫著，像有人剛走。",
                "你憋住氣，伸手進爐灰裡掏。",
                "還是嗆了一口，眼前發綠。",
                "「下次先開窗，再發財。」",
              ],
            },
            {
              description: "毒氣早散了，藥力還在：出手更重。",
              dialogue: [
                "爐蓋一掀，藥香撲了滿臉。",
                "毒氣早散了，只剩一層好灰。",
                "你的手心一陣一陣發燙。",
                "「三百年的火候，便宜你了。」",
              ],
            },
            {
              description: "踩碎藥瓶，毒霧灌滿了丹房。",
              dialogue: [
                "你踩碎了一只封好的藥瓶。",
                "綠煙貼著地，先咬住腳踝。",
                "門在三步外，三步走了很久。",
                "「活著出來，就不算賠。」",
              ],
            },
          ],
        },
        {
          label: "中室・藏經閣",
          description: "殘留功法心得，可能有所領悟",
          outcomes: [
            {
              description: "一頁殘經，看懂了半頁。",
              dialogue: [
                "書架倒了一地，只有一卷還立著。",
                "字被蟲蛀空，光從洞裡漏下來。",
                "漏下的光，恰好是一招。",
                "「蟲比寫註解的人內行。」",
              ],
            },
            {
              description: "經文太深，只記住幾句註腳。",
              dialogue: [
                "滿架的經書，一碰就成灰。",
                "你只來得及讀幾行註腳。",
                "灰裡還夾著前輩的私房錢。",
                "「讀書人藏錢，都藏第三卷。」",
              ],
            },
            {
              description: "書裡有劍：悟了一招，也挨了一劍。",
              dialogue: [
                "你翻開最薄的那一冊。",
                "字從紙上站起來，向你出了一劍。",
                "你流著血，把那一劍記住了。",
                "「好書都傷人。」",
              ],
            },
          ],
        },
        {
          label: "右室・煉器房",
          description: "殘留法寶材料，但有上古禁制",
          outcomes: [
            {
              description: "材料到手，禁制咬了你一口：左右顛倒。",
              dialogue: [
                "鐵砧上還搭著幾張沒硝完的皮。",
                "你伸手去拿，牆上的符亮了。",
                "左手想動，動的卻是右手。",
                "「別慌，你只是暫時反了。」",
              ],
            },
            {
              description: "禁制早就失靈了，滿載而歸。",
              dialogue: [
                "你等著禁制發作，等了很久。",
                "牆上的符掉了下來，啪的一聲。",
                "你抱走了所有抱得動的東西。",
                "「上古的東西，也會過期。」",
              ],
            },
            {
              description: "禁制炸開，天地顛倒了好一陣。",
              dialogue: [
                "你剛碰到門檻，石室就吼了一聲。",
                "火從地磚縫裡翻上來。",
                "你往外跑，腳卻往裡走。",
                "「反著想。對，就這樣出來。」",
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-023": {
    name: "煉丹急令",
    ui_objective: "收集材料煉丹 剩餘 {countdown}s",
    dialogue: {
      trigger_line: "爐子餓了：火二、水二、土一。快撿。",
      success_line: "開爐了。聞起來像樣。",
      failure_line: "焦了。下次少跑兩步冤枉路。",
    },
  },
  "FR-024": {
    name: "妖獸化形",
    dialogue: { trigger_line: "腳邊有隻兔子。幡在抖，你看著辦。" },
    choices: {
      scene_description: "一隻受傷的白兔倒在你腳邊。招魂幡抖個不停。",
      options: [
        {
          label: "救助牠",
          description: "為牠療傷，看看會發生什麼",
          outcomes: [
            {
              description: "牠留下一顆珠子當謝禮。",
              dialogue: [
                "你撕下袖口，裹住牠的腿。",
                "兔子抬頭，眼睛是狐狸的眼睛。",
                "牠吐出一顆珠子，推到你手邊。",
                "「收下。牠學道謝，學了一百年。」",
              ],
            },
            {
              description: "牠叫來了同伴。",
              dialogue: [
                "你蹲下去，牠就不抖了。",
                "白毛底下，露出一排細牙。",
                "牠仰頭長嘯，四面都有回應。",
                "「看吧，幡抖是有道理的。」",
              ],
            },
            {
              description: "牠認得你身上的仙人，留下一袋靈石。",
              dialogue: [
                "傷口合上了，牠卻沒有走。",
                "牠對著你的影子，拜了三拜。",
                "影子很久沒有說話。",
                "「......故人的孩子。長這麼大了。」",
              ],
            },
          ],
        },
        {
          label: "直接斬殺",
          description: "不冒險，穩拿材料",
          outcomes: [
            {
              description: "白兔現出妖形，皮毛完好。",
              dialogue: ["你抬手，揮下。牠沒有躲。", "落地時，已是一頭灰毛妖獸。", "「俐落。別回頭看。」"],
            },
            {
              description: "牠臨死反咬了一口。",
              dialogue: [
                "你出手慢了半分。",
                "就這半分，牠的牙先到了。",
                "傷的是你，死的是牠。",
                "「心可以軟，手不行。」",
              ],
            },
          ],
        },
        {
          label: "無視走開",
          description: "不理會，繼續前進",
          outcomes: [
            {
              description: "什麼也沒發生。",
              dialogue: ["你繞過牠，繼續走。", "走出很遠，幡才不抖了。", "「沒事最好。真的。」"],
            },
            {
              description: "牠帶著一群回來了。",
              dialogue: [
                "你走了十步，身後有笑聲。",
                "回頭，兔子用兩隻腳站著。",
                "風裡飄來一句「記住你了」，不知是誰說的。",
                "「跑還是打？你挑。」",
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-025": {
    name: "金色妖獸",
    ui_objective: "追擊金色妖獸！剩餘 {countdown}s",
    dialogue: {
      trigger_line: "金的！別讓牠跑掉。",
      success_line: "一身金，全是你的。",
      failure_line: "跑了。牠今晚有故事可說。",
    },
  },
  "FR-026": {
    name: "走火入魔",
    ui_objective: "撐住！{countdown}s",
    dialogue: {
      trigger_line: "別信你的手：左是右，上是下。撐住。",
      success_line: "手是你的了。心也是。",
      failure_line: "你還在，就不算輸。",
    },
  },
  "LQ-001": {
    name: "靈脈爆發",
    ui_objective: "吸收靈脈 {progress}%",
    dialogue: {
      trigger_line: "靈脈破土了。站在上面，別被擠開。",
      success_line: "滿了。腳底還在發燙。",
      failure_line: "脈沉回去了，沉得很快。",
    },
  },
  "LQ-002": {
    name: "劍意殘留",
    ui_objective: "劍意 {current}/3",
    dialogue: {
      trigger_line: "三道劍意，都比你老。站進去，等它點頭。",
      success_line: "三道都點頭了。",
      failure_line: "劍意散了。它見過更快的人。",
    },
  },
  "LQ-003": {
    name: "瘴氣侵蝕",
    ui_objective: "運靈護體！找到靈眼！{countdown}s",
    dialogue: {
      trigger_line: "這瘴會吃人。靈眼在縮，你跟著縮。",
      success_line: "撐過來了。別急著深呼吸。",
      failure_line: "瘴進了骨頭裡。",
    },
  },
  "LQ-004": {
    name: "守護靈樹",
    ui_objective: "守護靈樹！剩餘 {countdown}s",
    ui_progress: "靈樹 {hp}/{maxHp} HP",
    dialogue: {
      trigger_line: "這棵樹在求救。離它近一點，它就撐得住。",
      success_line: "樹還在。它會記得你，記很久。",
      failure_line: "樹被啃掉大半。你離它太遠了。",
    },
  },
  "LQ-005": {
    name: "煉器殘材",
    ui_objective: "收集煉器材料 剩餘 {countdown}s",
    ui_progress: "煉器 {total}/{need} (火{fire} 水{water} 土{earth})",
    dialogue: {
      trigger_line: "滿地好料，沒人收。收齊了再起爐。",
      success_line: "料齊，火正，好爐。",
      failure_line: "湊不齊。爐子涼了。",
    },
  },
  "LQ-006": {
    name: "古陣殘跡",
    ui_objective: "尋找陣眼！剩餘 {countdown}s",
    ui_progress: "圈內站滿 2 秒，離開會重計",
    dialogue: {
      trigger_line: "陣眼只有一個。站滿兩秒，就知道真假。",
      success_line: "陣開了。人早走了，東西沒走。",
      failure_line: "陣合上了。猜錯是要付錢的。",
    },
  },
  "LQ-008": {
    name: "心魔試煉",
    ui_objective: "撐住！{countdown}s",
    dialogue: {
      trigger_line: "對面那個是你，什麼都反著來。撐住。",
      success_line: "心魔低頭了。它也會累。",
      failure_line: "它退了半步。你也是。",
    },
  },
  "LQ-009": {
    name: "散修鬥法",
    ui_objective: "擊敗散修！{countdown}s",
    dialogue: {
      trigger_line: "有人看上你的幡了。躲開劍光，再貼上去。",
      success_line: "他服了。嘴上不說。",
      failure_line: "他還站著。下回再算。",
    },
  },
  "LQ-010": {
    name: "渡劫前兆",
    ui_objective: "躲避天雷！{countdown}s",
    dialogue: {
      trigger_line: "天要打雷，打的就是你。看地上，走開。",
      success_line: "天收手了。它也有劈不準的時候。",
      failure_line: "被劈了。頭髮會長回來的。",
    },
  },
  "LQ-011": {
    name: "仙府遺跡",
    ui_objective: "探索仙府機關！{countdown}s",
    ui_progress: "圈內站滿 2 秒，離開會重計",
    dialogue: {
      trigger_line: "仙府只開這一會兒。機關在腳下，一個一個試。",
      success_line: "機關認輸了。拿吧。",
      failure_line: "門關了。東西留給下一個人。",
    },
  },
  "LQ-012": {
    name: "妖獸獻寶",
    ui_objective: "承受妖氣反噬！{countdown}s",
    dialogue: {
      trigger_line: "牠把寶給你，也把妖氣給你。咬牙收下。",
      success_line: "妖氣退了。寶是你的。",
      failure_line: "太重了。牠又叼了回去。",
    },
  },
  "LQ-013": {
    name: "論道切磋",
    ui_objective: "論道 {progress}%",
    dialogue: {
      trigger_line: "道長想跟你講道理。光到亮處，就按「定！」。",
      success_line: "說得他沒話了。",
      failure_line: "他笑了笑，走了。道理還在原地。",
    },
  },
  "LQ-014": {
    name: "血煞妖修",
    ui_objective: "擊敗血煞妖修！{countdown}s",
    dialogue: {
      trigger_line: "聞到血味了嗎？這個不是來切磋的。",
      success_line: "血乾了，人散了。",
      failure_line: "他走了，帶著你的血。",
    },
  },
  "FR-003-CHAIN": {
    name: "藏寶圖完整",
    description: "碎片拼齊了，圖上多了一個紅點。",
    dialogue: { trigger_line: "兩半圖，合在一起是條路。" },
  },
  "FR-012-CHAIN": {
    name: "遺澤傳承",
    description: "前輩的殘念認可了你。",
    dialogue: { trigger_line: "他走了，東西留給看得懂的人。" },
  },
  "FR-013-CHAIN": {
    name: "礦脈深處",
    description: "更深處，還有一層更亮的礦。",
    dialogue: { trigger_line: "底下還有。比上面的亮。" },
  },
  "FR-015-CHAIN": {
    name: "陣法共鳴",
    description: "殘陣與你的靈力同聲相應。",
    dialogue: { trigger_line: "陣在應你。站穩，別打斷它。" },
  },
  "FR-018-CHAIN": {
    name: "隕石寶藏",
    description: "隕石碎開，碎片散了一地。",
    dialogue: { trigger_line: "天上掉下來的，先到先得。" },
  },
} as const;
