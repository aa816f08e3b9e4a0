/** After the first defeat: the banner has caught the player's soul, and has advice. */
export const defeat = {
  act1: {
    lines: [
      "先著地的是膝蓋。",
      "",
      "喊殺聲遠了，疼也遠了。",
      "天邊只剩一條亮線。",
      "",
      "黑暗漫上來，",
      "連那條線也沒了。",
    ],
  },
  /** In place of the first, when the clock has beaten the player. */
  timeUp: {
    lines: [
      "先走完的是時辰。",
      "",
      "她還站著，你也還站著。",
      "一盞燈籠，朝你轉過來。",
      "",
      "燈火漫上來，",
      "暖得你忘了自己的名字。",
    ],
  },
  act2: {
    lines: [
      "醒來時，你在招魂幡裡。",
      "",
      "四面都是舊布，隱隱發亮。",
      "一縷靈力，正把你縫回去。",
      "",
      "「唉。總算沒散。」",
      "",
      "「上一個，吾縫了三天沒縫好。」",
    ],
  },
  act3: { lines: ["「汝可知，輸在哪裡？」", "", "「不是沒膽。」"] },
  /** What the battle was lost for want of: one of these three goes on from there. */
  guard: { lines: ["「是沒一件像樣的衣裳。」"] },
  blows: {
    lines: ["「是出手太輕，砍不進去。」", "", "「攢夠靈石，就去藏經閣。」", "「那裡有幾招，專治大妖。」"],
  },
  spirit: { lines: ["「是靈力見了底。」", "", "「紫色的靈珠，見了就撿。」", "「見了底才找，就晚了。」"] },
  /** And this ends it. */
  craft: {
    lines: [
      "",
      "「撿來的材料，別抱著死。」",
      "「拿去合成法寶，",
      "　再用庚精強化。」",
      "",
      "「一次一點，不嫌少。」",
      "「吾認得一座山，",
      "　就是這麼堆起來的。」",
    ],
  },
  act4: {
    lines: ["「歇夠了再走，不急。」", "", "「去吧。燈替汝留著。」", "", "「......這次，晚點回來。」"],
  },
} as const;
