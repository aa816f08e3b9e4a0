/** What packed texts are written with: each character carries six bits. */
const ALPHABET = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+-$";
const BITS = 6;
const VALUES = new Map([...ALPHABET].map((character, value) => [character, value]));

/** The tokens that aren't the number of a known piece. */
const SHORT_CHARACTER = 0;
const LONG_CHARACTER = 1;
const END = 2;
const FIRST_PIECE = 3;

export class TooLongError extends Error {}

/**
 * Reads what `compressToEncodedURIComponent` has written; nothing when it's damaged. A few thousand characters can
 * hold hundreds of millions, so it stops as soon as the text grows longer than `limit`.
 */
export function unpack(packed: string, limit: number): string | undefined {
  const sixes = Uint8Array.from(packed, (character) => VALUES.get(character) ?? 0);
  const end = sixes.length * BITS;
  let position = 0;
  const read = (bits: number): number => {
    let value = 0;
    for (let i = 0; i < bits; i++, position++) {
      const six = sixes[Math.floor(position / BITS)] ?? 0;
      value |= ((six >> (BITS - 1 - (position % BITS))) & 1) << i;
    }
    return value;
  };

  // Whatever has been written is known from then on, with the character after it.
  const pieces: string[] = [];
  const written: string[] = [];
  let length = 0;
  let last = "";
  while (position < end) {
    const next = FIRST_PIECE + pieces.length;
    const token = read(32 - Math.clz32(next));
    if (token === END) return written.join("");
    let piece = pieces[token - FIRST_PIECE];
    if (token === SHORT_CHARACTER || token === LONG_CHARACTER) {
      piece = String.fromCharCode(read(token === SHORT_CHARACTER ? 8 : 16));
      pieces.push(piece);
    } else if (token === next && last) piece = last + last.charAt(0);
    if (!piece) return undefined;
    length += piece.length;
    if (length > limit) throw new TooLongError(`More than ${limit} characters`);
    written.push(piece);
    if (last) pieces.push(last + piece.charAt(0));
    last = piece;
  }
  return undefined;
}
