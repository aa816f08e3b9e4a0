import type { LineLook } from "./add-line";
import type { WordsLook } from "./shown-words";

export interface SpeechLook extends WordsLook {
  readonly line: LineLook;
  /** How dense the ground behind the words is. */
  readonly ground: number;
  /** The immortal's own, above the fight that it speaks of: the next one takes its place at once. */
  readonly isComment?: true;
}

const WHITE = "#FFFFFF";

/** Everything that is said. */
export const SPEECHES = {
  /** A word that the next moments hang on. */
  riddle: {
    rank: 4,
    patienceMs: 4000,
    line: { size: 13, color: WHITE },
    ground: 0.95,
    motion: { comesMs: 150, staysMs: 2750, goesMs: 100 },
  },
  /** Part of a conversation: every line is heard. */
  talk: {
    rank: 3,
    line: { size: 13, color: WHITE },
    ground: 0.95,
    motion: { comesMs: 150, staysMs: 2750, goesMs: 100 },
  },
  /** Of a surprise. */
  secret: {
    rank: 3,
    line: { size: 14, color: WHITE, italic: true },
    ground: 0.5,
    motion: { comesMs: 400, staysMs: 2000, goesMs: 400 },
  },
  /** What the immortal says of the fight. */
  comment: {
    isComment: true,
    line: { size: 16, color: WHITE },
    ground: 0.67,
    motion: { comesMs: 100, staysMs: 2900, goesMs: 500 },
  },
  /** At the next chapter of a last wish. There's another one a minute later. */
  hint: {
    isComment: true,
    line: { size: 13, color: WHITE, italic: true },
    ground: 0.4,
    motion: { comesMs: 400, staysMs: 3600, goesMs: 400 },
  },
} as const satisfies Record<string, SpeechLook>;

export type SpeechKind = keyof typeof SPEECHES;
