/** To notice a text while something else needs the eye. */
const GLANCE_MS = 250;
/** To take in one sign. */
const SIGN_MS = { HAN: 110, KANA: 75, OTHER: 45 };

const HAN = /\p{Script=Han}/gu;
const KANA = /[\p{Script=Hiragana}\p{Script=Katakana}]/gu;
/** Full-width marks and what merely parts the words cost nobody time. */
const SILENT = /[\s\u3000-\u303f\uff00-\uffef*·•★✦…—「」『』【】]/gu;

/** So long a text must stand before somebody who fights has read it, in any language of the game. */
export function readingMs(text: string): number {
  const count = (signs: RegExp) => text.match(signs)?.length ?? 0;
  const [han, kana] = [count(HAN), count(KANA)];
  const others = [...text.replace(SILENT, "")].length - han - kana;
  return GLANCE_MS + SIGN_MS.HAN * han + SIGN_MS.KANA * kana + SIGN_MS.OTHER * others;
}
