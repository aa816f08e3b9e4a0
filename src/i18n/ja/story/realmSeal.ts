/*
 * Tells in three short acts how the way upward is closed for now, as lists of lines to be shown in
 * order.
 */
import type { Translation } from "../../translation";
import type { realmSeal as base } from "../../zh_TW/story/realmSeal";

/**
 * List length is part of the checked shape, so splitting one sentence over two entries, or joining
 * two, can break the build even when the text reads well. Reflow within the existing entries
 * instead.
 */
export const realmSeal = {
  act1: {
    lines: ["", "先へ進もうとすると、空が陰った。", "", "紫の雷光が、雲を裂く。", "天劫が、降りてきた。"],
  },
  act2: {
    lines: [
      "雷は幡に落ちた。体は無傷だ。",
      "封印仙尊が、代わりに受けたのだ。",
      "",
      "「……天劫封印か」",
      "",
      "「上への道は、しばらく閉じる」",
      "「睨むな。閉じたのは我ではない」",
    ],
  },
  act3: {
    lines: [
      "「ここで次の雷を待つことはない」",
      "",
      "「法宝は、まだ強くなる」",
      "「霊獣も、まだ育つ」",
      "「死者どもの話も、まだ途中だ」",
      "",
      "「封印は、いつか必ず解ける」",
      "",
      "「我は、もっと長く待った」",
      "「今度は、連れがいるしな」",
    ],
  },
} as const satisfies Translation<typeof base>;
