const CHARACTER_MS = 35;
export const LINE_GAP_MS = 200;
export const BLANK_LINE_MS = 400;

const PAUSES: Readonly<Record<string, number>> = {
  "，": 120,
  "、": 120,
  "—": 120,
  "。": 200,
  "！": 200,
  "？": 200,
};

/** How long the story breathes after a character; `rest` is what the line still has to say. */
export function pauseAfter(character: string, rest: string): number {
  if (character === "…" || character === ".")
    return rest.startsWith("…") || rest.startsWith("..") ? 300 : CHARACTER_MS;
  return PAUSES[character] ?? CHARACTER_MS;
}

export interface Row {
  readonly text: string;
  /** The line of the act to which it belongs. */
  readonly line: number;
}

export interface Layout {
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
