/*
 * Keeps the words and colours of each battle outcome in one table. The record covers the whole
 * outcome type, so a new outcome doesn't compile until it has a look, and a lookup needs no
 * fallback. Victory and breakthrough share their sky and dots and differ in words and title
 * colour.
 */
import type { ResultType } from "../../battle/result-data";
import type { UiKey } from "../../core/locale";

/** How each outcome looks, and what it's called. */
interface ResultLook {
  /**
   * A key, not the text itself: it has to be translated before it is shown.
   */
  readonly title: UiKey;
  readonly subtitle: UiKey;
  /**
   * A string as text styles take it, while sky and dots are numbers.
   */
  readonly color: string;
  readonly sky: readonly [top: number, bottom: number];
  readonly dots: number;
}

export const RESULT_LOOKS: Readonly<Record<ResultType, ResultLook>> = {
  victory: {
    title: "result.victoryTitle",
    subtitle: "result.victorySubtitle",
    color: "#FFD700",
    sky: [0x1a3a1a, 0x0a1a0a],
    dots: 0x88ff88,
  },
  breakthrough: {
    title: "result.breakthroughTitle",
    subtitle: "result.breakthroughSubtitle",
    color: "#88FFFF",
    sky: [0x1a3a1a, 0x0a1a0a],
    dots: 0x88ff88,
  },
  defeat: {
    title: "result.defeatTitle",
    subtitle: "result.defeatSubtitle",
    color: "#FF6666",
    sky: [0x3a1a1a, 0x1a0a0a],
    dots: 0xff8888,
  },
  close_defeat: {
    title: "result.closeDefeatTitle",
    subtitle: "result.closeDefeatSubtitle",
    color: "#FF9944",
    sky: [0x3a2a0a, 0x1a1000],
    dots: 0xffaa44,
  },
  timeout: {
    title: "result.timeoutTitle",
    subtitle: "result.timeoutSubtitle",
    color: "#AAAAAA",
    sky: [0x1a1a3a, 0x0a0a1a],
    dots: 0x8888ff,
  },
};
