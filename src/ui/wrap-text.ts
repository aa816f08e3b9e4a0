import type Phaser from "phaser";

/**
 * Line breaks for three languages: at spaces, and between Chinese and Japanese characters, but never so that a line
 * starts with a closing mark or ends with an opening one. A word too long for a line is cut, and a dot between two
 * things goes where a new line parts them.
 */

const WIDE = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\u3000-\u303f\uff01-\uff60]/u;
const STAYS_WITH_LAST =
  /[,.!?:;)\]}%’”、。，．！？：；）」』】》〉〕］｝…‥—～〜・ー々％\u3000ぁぃぅぇぉっゃゅょァィゥェォッャュョ]/u;
const STAYS_WITH_NEXT = /[([{‘“（「『【《〈〔［｛]/u;
/** The pause that opens a sentence ends nothing. Six dots are the Chinese pause. */
const CLAUSE_END =
  /(?:(?:[、。，！？；：]|[^…。！？「『（]…+|[^!-~。！？「『（]\.{3,})[」』）]?|】)\u3000?$/u;
/** A pause after a whole sentence opens the next one. */
const PAUSE = /[.…]/;
const FULL_STOP = /[。！？]/;
/** Between words a sentence ends with its mark, and the next begins with a capital: "Lv. 3" is all one. */
const SENTENCE_END = /[.!?…]["'”’)]?$/u;
const SENTENCE_START = /^["'“‘(]?(?:\p{Lu}|\.{3}|…)/u;
export const NO_BREAK = "\u00a0";
const HIRAGANA = /\p{Script=Hiragana}/u;
/** A Japanese phrase ends in hiragana, but not with the お or ご that opens a word. */
const PHRASE_END = /(?![おご])\p{Script=Hiragana}$/u;
/** How much longer than need be a line may become for the sake of whole clauses. */
const MOST_UNEVEN = 1.5;

interface Piece {
  text: string;
  width: number;
  /** The width of the space before it, which a new line swallows. */
  gap: number;
}

interface Word {
  text: string;
  spaced: boolean;
}

type Measure = (text: string) => number;

function cut(paragraph: string): Word[] {
  const pieces: Word[] = [];
  let last = " ";
  for (const character of paragraph) {
    const piece = pieces.at(-1);
    if (character !== " ") {
      const mayBreak =
        (WIDE.test(character) || WIDE.test(last)) &&
        (!STAYS_WITH_LAST.test(character) || (PAUSE.test(character) && FULL_STOP.test(last))) &&
        !STAYS_WITH_NEXT.test(last);
      if (!piece || last === " " || mayBreak)
        pieces.push({ text: character, spaced: last === " " && !!piece });
      else piece.text += character;
    }
    last = character;
  }
  return pieces;
}

/** What no-break spaces hold together comes apart only where it's longer than a line. */
function loosen(piece: Word, isTooLong: boolean): Word[] {
  if (!isTooLong || !piece.text.includes(NO_BREAK)) return [piece];
  const [first, ...others] = cut(piece.text.replaceAll(NO_BREAK, " "));
  return [{ ...first!, spaced: piece.spaced }, ...others];
}

function shorten(piece: Piece, limit: number, measure: Measure): Piece[] {
  if (piece.width <= limit) return [piece];
  const parts: Piece[] = [];
  let text = "";
  for (const character of piece.text) {
    if (text && measure(text + character) > limit) {
      parts.push({ text, width: measure(text), gap: parts.length ? 0 : piece.gap });
      text = "";
    }
    text += character;
  }
  parts.push({ text, width: measure(text), gap: parts.length ? 0 : piece.gap });
  return parts;
}

function fill(pieces: readonly Piece[], limit: number): string[] {
  const lines: string[] = [];
  let line = "";
  let width = 0;
  for (const piece of pieces) {
    if (line && width + piece.gap + piece.width > limit) {
      lines.push(line.replace(/ ·$/, "").trimEnd());
      line = "";
      width = 0;
      if (piece.text === "·") continue;
    }
    if (line && piece.gap) line += " ";
    width += (line ? piece.gap : 0) + piece.width;
    line += piece.text;
  }
  lines.push(line);
  return lines;
}

type Parts = (last: string, next: Piece) => boolean;

const clauseEnds: Parts = (last, { text, gap }) =>
  CLAUSE_END.test(last) || (gap > 0 && SENTENCE_END.test(last) && SENTENCE_START.test(text));
const phraseEnds: Parts = (last, { text, gap }) =>
  gap > 0 || CLAUSE_END.test(last) || (PHRASE_END.test(last) && !HIRAGANA.test(text.charAt(0)));

/** Whole clauses or phrases, so that no word is torn where none are spaced. Nothing if one is too long for a line. */
function join(pieces: readonly Piece[], limit: number, parts: Parts): Piece[] {
  const joined: Piece[] = [];
  for (const piece of pieces) {
    const last = joined.at(-1);
    if (!last || parts(last.text, piece)) {
      joined.push({ ...piece });
      continue;
    }
    last.text += (piece.gap ? " " : "") + piece.text;
    last.width += piece.gap + piece.width;
    if (last.width > limit) return [];
  }
  return joined;
}

/** The least width that still gives so many lines. */
function narrowest(pieces: readonly Piece[], count: number, limit: number): number {
  let low = limit / count;
  let high = limit;
  while (high - low > 1) {
    const middle = (low + high) / 2;
    if (pieces.some(({ width }) => width > middle) || fill(pieces, middle).length > count) low = middle;
    else high = middle;
  }
  return high;
}

/** `balanced` makes the lines about equally long, so that no single character is left on the last one. */
export function breakLines(text: string, limit: number, measure: Measure, balanced = false): string[] {
  const space = measure(" ");
  return text.split("\n").flatMap((paragraph) => {
    // Most are short: measured once instead of word by word.
    if (measure(paragraph) <= limit) return [paragraph.trim()];
    const pieces = cut(paragraph)
      .flatMap((word) => loosen(word, measure(word.text) > limit))
      .flatMap(({ text, spaced }) =>
        shorten({ text, width: measure(text), gap: spaced ? space : 0 }, limit, measure),
      );
    const lines = fill(pieces, limit);
    if (lines.length < 2) return lines;
    const fits = (joined: readonly Piece[]) =>
      joined.length > 0 && fill(joined, limit).length === lines.length;
    const phrases = HIRAGANA.test(paragraph) ? join(pieces, limit, phraseEnds) : [];
    if (!balanced) return fits(phrases) ? fill(phrases, limit) : lines;
    const width = narrowest(pieces, lines.length, limit);
    for (const joined of [join(pieces, limit, clauseEnds), phrases]) {
      if (!fits(joined)) continue;
      const joinedWidth = narrowest(joined, lines.length, limit);
      if (joinedWidth <= MOST_UNEVEN * width) return fill(joined, joinedWidth);
    }
    return fill(pieces, width);
  });
}

/** Fonts, each with the widths of what has been measured in it. */
const known = new Map<string, Map<string, number>>();
const MOST_KNOWN = 2000;

/** A line is broken whenever it's written or painted, and its words come again in others: each is measured once. */
export function measureWith(context: CanvasRenderingContext2D): Measure {
  const { font } = context;
  const widths = known.get(font) ?? new Map<string, number>();
  if (widths.size > MOST_KNOWN) widths.clear();
  known.set(font, widths);
  return (text) => {
    const width = widths.get(text) ?? context.measureText(text).width;
    widths.set(text, width);
    return width;
  };
}

/**
 * For a text style: `buildTextStyle({ …, wordWrap: wrapAt(280) })`. Centred texts get lines of equal length, and so do
 * others that ask for it.
 */
export const wrapAt = (width: number, balanced = false) => ({
  width,
  /** Tells styles apart that differ in nothing else: equal ones share an object. */
  balanced,
  callback: (text: string, { context, style }: Phaser.GameObjects.Text): string[] => {
    const limit = style.wordWrapWidth ?? Number.POSITIVE_INFINITY;
    return breakLines(text, limit, measureWith(context), balanced || style.align === "center");
  },
});
