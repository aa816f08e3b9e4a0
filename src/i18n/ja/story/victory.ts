/*
 * Holds the lines shown after a victory, in three acts that lead from the win to the next realm.
 */
import type { Translation } from "../../translation";
import type { victory as base } from "../../zh_TW/story/victory";

/**
 * One quotation can run over two entries, as in act3, where the opening bracket stands in one line
 * and the closing one in the next. The full-width space that starts the second line sets its text
 * under the first, past the bracket, so don't trim it.
 */
export const victory = {
  act1: {
    lines: [
      "妖が倒れた。招魂幡が熱を帯びる。",
      "",
      "中で誰かが、ほっと息をついて、",
      "それを、風のせいにした。",
    ],
  },
  act2: {
    lines: [
      "「勝ったか。……うむ。悪くない」",
      "",
      "「喜ぶのは早い。まだ凡人期だ」",
      "「先の妖は、いい物を食っている」",
    ],
  },
  act3: {
    lines: [
      "「戻ったら、まず宝箱を開けよ」",
      "「卵があれば孵化させ、",
      "　素材があれば法宝を合成せよ」",
      "",
      "「それから練気期だ。付き合え」",
    ],
  },
} as const satisfies Translation<typeof base>;
