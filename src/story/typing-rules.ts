/** How long a story pauses after its characters, in milliseconds. */
interface Pace {
  /** After any other character. */
  readonly character: number;
  readonly marks: Readonly<Record<string, number>>;
  /** In "……", which Chinese writes as "......" and English as "...": at each mark on the way, or only at its end. */
  readonly ellipsis: { readonly ms: number; readonly at: "way" | "end" };
}

export const INTRODUCTION_PACE: Pace = {
  character: 35,
  marks: { "，": 120, "、": 120, "—": 120, "。": 200, "！": 200, "？": 200 },
  ellipsis: { ms: 300, at: "way" },
};

/** The sealed immortal's: quick letters, and a long pause after an ellipsis. */
export const SEALED_PACE: Pace = {
  character: 18,
  marks: {
    "，": 80,
    "、": 80,
    "。": 150,
    "！": 150,
    "？": 150,
    "；": 100,
    "：": 100,
    "—": 80,
  },
  ellipsis: { ms: 800, at: "end" },
};

export const LINE_GAP_MS = 200;
export const BLANK_LINE_MS = 400;

/** How long the story pauses after a character of a line. */
export function pauseAfter(line: string, at: number, { character, marks, ellipsis }: Pace): number {
  const [before, mark, after] = [line[at - 1], line[at] ?? "", line[at + 1]];
  if (mark === "…" || (mark === "." && (before === "." || after === "."))) {
    const isPause = ellipsis.at === "way" ? /^(…|\.\.)/.test(line.slice(at + 1)) : after !== mark;
    return isPause ? ellipsis.ms : character;
  }
  return marks[mark] ?? character;
}
interface Row {
  readonly text: string;
  /** The line of the act to which it belongs. */
  readonly line: number;
}

interface Layout {
  readonly rows: readonly Row[];
  readonly fontSize: number;
}

/**
 * Breaks an act into rows at the largest letters with which all of it fits the height. `breakLine` gives the rows of
 * one line at a size.
 */
export function layOutAct(
  lines: readonly string[],
  height: number,
  breakLine: (line: string, fontSize: number) => string[],
): Layout {
  const layOut = (fontSize: number): Layout => ({
    fontSize,
    rows: lines.flatMap((text, line) =>
      text ? breakLine(text, fontSize).map((row) => ({ text: row, line })) : [{ text: "", line }],
    ),
  });
  let layout = layOut(20);
  while (layout.rows.length * rowHeight(layout.fontSize) > height && layout.fontSize > 13)
    layout = layOut(layout.fontSize - 1);
  return layout;
}

export const rowHeight = (fontSize: number): number => 1.6 * fontSize;
