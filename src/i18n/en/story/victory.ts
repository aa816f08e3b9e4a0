/*
 * Provides the English scene that follows a victory, in three acts of ordered lines: a quiet
 * moment, a grudging compliment, then advice on what to do next.
 */
import type { Translation } from "../../translation";
import type { victory as base } from "../../zh_TW/story/victory";

/**
 * The text names the Mortal realm as the one just won and Qi Refining as the next, so it fits only
 * that step. In act3 the quote about the egg runs over two elements; keep them together, or a
 * quotation mark is left open.
 */
export const victory = {
  act1: {
    lines: [
      "A demon falls. The banner warms.",
      "",
      "Someone in it lets out a breath",
      "and pretends it was the wind.",
    ],
  },
  act2: {
    lines: [
      '"You won? ... Ahem. Not bad."',
      "",
      '"It was only the Mortal realm."',
      '"The next demons are better fed."',
    ],
  },
  act3: {
    lines: [
      '"Go home. Open your chests."',
      '"Hatch the egg, if there is one;',
      ' craft Artifacts from the rest."',
      "",
      '"Then come with me to Qi Refining."',
    ],
  },
} as const satisfies Translation<typeof base>;
