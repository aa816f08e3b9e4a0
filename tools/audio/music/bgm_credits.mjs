// The credits. Her theme comes home: the zither tells it, the flute takes it up, and the game's own theme looks back on
// the way that lies behind (bars 21 to 36). Then everybody who has ever been called sings it. At the end one voice calls
// once more, and this time somebody answers.
// The song ends shortly before the last line has rolled by, and its end is the credits' end.

import { FIRST, SECOND, THIRD, WHOLE } from "../themes/her-call.mjs";

/**
 * One bar for each chord name: a low note, then the chord twice, three quarters in all to fill the
 * three beats. The names have to be the same as in pads, because the guitar and the strings are
 * built from the same rows of chords.
 */
const waltz = {
  G: "G2q D3+B3q D3+B3q",
  C: "C3q G3+E4q G3+E4q",
  Am: "A2q E3+C4q E3+C4q",
  D: "D3q A3+F#4q A3+F#4q",
  Em: "E3q B3+G4q B3+G4q",
};
/**
 * Turns names into bars: "G D" becomes "G2q D3+B3q D3+B3q | D3q A3+F#4q A3+F#4q". Put exactly one
 * space between names. A name that isn't in the table raises no error here: join writes undefined
 * as nothing, which leaves an empty bar.
 */
const play = (chords) =>
  chords
    .split(" ")
    .map((name) => waltz[name])
    .join(" | ");
/**
 * Eight chords for eight bars, the length of WHOLE, which is sung over them in bars 13 to 20 and
 * 37 to 44. Bars 45 to 52 use a row of their own that ends on C instead of G, since the choir
 * closes there on E5 and not on the G4 of HOME.
 */
const home = "G G C Am C G D G";
const back = "Em Em C C Am D G Em";
/**
 * Ends on D so that bar 36 leads into the G with which home begins again in bar 37.
 */
const onward = "C C G G Am D Em D";

/**
 * The strings' side of the same chords: one sound held for the whole bar, h. being three quarters.
 */
const pads = { G: "G3+B3+D4h.", C: "G3+E4h.", Am: "A3+E4h.", D: "F#3+A3+D4h.", Em: "G3+B3+E4h." };
const hold = (chords) =>
  chords
    .split(" ")
    .map((name) => pads[name])
    .join(" | ");
/**
 * A dotted half rest fills one bar of three beats, so rest(2) gives "rh. | rh." with no bar line
 * at the ends. Ask for at least one bar: rest(0) is empty and would leave two bar lines with
 * nothing between them.
 */
const rest = (bars) => Array(bars).fill("rh.").join(" | ");

/**
 * Every tune has to add up to 64 bars, rests included; the choir counts 35 + 1 + 8 + 2 + 2 + 2 + 2
 * + 12. That makes 192 beats, about 139.6 seconds at 82.5 bpm, so changing bpm or bars moves the
 * end of the credits. The last call is the zither's FIRST in bars 53 and 54, and the fiddle
 * answers with the same notes in 55 and 56, while the zither rests for the first of these bars.
 */
export default {
  file: "sound/end",
  once: true,
  bpm: 82.5,
  beatsPerBar: 3,
  bars: 64,
  seed: 58,
  even: true,
  room: { length: 2.6, bright: 4600 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.35,
      ring: 1.3,
      loose: 0.012,
      strum: 0.035,
      tune: `
        ${rest(4)} |
        mf ${WHOLE} |
        mp rh. | rq G4q D5q | rh. | rq C5q E5q | rh. | rq D5q G5q | rh. | rq B4q D5q |
        mf E5h D5q | B4h. | A4q. B4e G4q | E4h. | A4q. B4e D5q | E5h. | B4h. | _h. |
        mp C4e G4e E5e G4e C5e G4e | C4e G4e E5q rq | B3e G4e D5e G4e B4e G4e | B3e G4e D5q rq |
        <f A3e E4e C5e E4e A4e E4e | D4e A4e D5e A4e E5e D5e | E4e B4e E5e B4e G5q | D4e A4e D5e A4e D5e E5e |
        f D4e G4e B4e G4e D5e B4e | D4e G4e B4e G4e B4q | E4e G4e E5e G4e E5q | E4e A4e E5e A4e E5q |
        E4e G4e E5e G4e E5q | D4e G4e B4e G4e D5q | D4e A4e D5e A4e D5q | G4+B4+D5h. |
        D4e G4e B4e G4e D5e B4e | D4e G4e B4e D5e G5q | E4e G4e E5e G4e E5q | E4e A4e E5e A4e E5q |
        E4e G4e D5e E5e G5q | D4e G4e B4e D5e G5q | <mp D4e A4e D5q E5q | rh. |
        mp ${FIRST} | rh. | rq rq D5q | G5q. E5e D5q | B4h. | p A4q. B4e A4q | G4h. |
        rh. | p G3+D4+B4+G5h. | rh. | rh.`,
    },
    flute: {
      instrument: "flute",
      level: 0,
      room: 0.45,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: `
        ${rest(12)} |
        mp ${WHOLE} |
        ${rest(8)} |
        mf /E5h G5q | E5h. | D5q. E5e B4q | _h. | A4q. G4e A4q | B4h. | <f E5h. | D5h. |
        f ${WHOLE} |
        ${FIRST} | ${SECOND} | G5q. A5e B5q | /G5h. | <mp A5q. G5e D5q | E5h. |
        rh. | p rq D5q B4q | ${rest(5)} | rq rq <pp D5q |
        ${rest(4)}`,
    },
    fiddle: {
      instrument: "fiddle",
      level: -5,
      room: 0.5,
      breath: true,
      legato: 1.03,
      loose: 0.015,
      from: 220,
      to: 4000,
      tune: `
        ${rest(20)} |
        mp B4h G4q | E4h. | E4q. G4e E4q | C4h. | E4q. E4e G4q | A4h. | G4h. | _h. |
        ${rest(8)} |
        mf B4q G4h | _h. | G4q. G4e E4q | E4h. | E5q. G4e G4q | G4h. | F#4q. D4e F#4q | D4h. |
        f E5h D5q | B4h. | G4q. B4e G4q | E4h. | E5h. | D5h. | <p D5h. | B4h. |
        rh. | rh. | p ${FIRST} | rh. | rh. | rh. | rh. |
        ${rest(4)}`,
    },
    guitar: {
      instrument: "guitar",
      level: -4,
      room: 0.25,
      ring: 0.9,
      strum: 0.02,
      tune: `
        mp G2q D3q B3q | G2q D3q B3q | C3q G3q E4q | D3q A3q D4q |
        G2q D3q B3q | G2q D3q B3q | C3q G3q E4q | A2q E3q C4q | C3q G3q E4q | G2q D3q B3q | D3q A3q F#4q | G2q D3q B3q |
        ${play(home)} | ${play(back)} | mf ${play(onward)} | ${play(home)} | ${play("G G C Am C G D C")} |
        mp G2q D3q B3q | G2q D3h | E3q B3q G3q | E3q B3h | C3q G3q E4q | G2q D3q B3q | p D3q A3h | G2q D3h |
        rh. | G2+D3+B3+G4h. | rh. | rh.`,
    },
    strings: {
      instrument: "slowStrings",
      level: -8,
      room: 0.5,
      to: 3000,
      legato: 1.06,
      tune: `
        ${rest(12)} |
        pp ${hold(home)} | p ${hold(back)} | <f ${hold(onward)} | f ${hold(home)} | ${hold("G G C Am C G D C")} |
        <pp G3+B3+D4h. | _h. | G3+B3+E4h. | _h. | G3+E4h. | G3+B3+D4h. | F#3+A3+D4h. | G3+B3+D4h. |
        _h. | G3+B3+D4h. | rh. | rh.`,
    },
    choir: {
      instrument: "choir",
      level: -9,
      room: 0.6,
      legato: 1.04,
      tune: `
        ${rest(35)} | <mf A4+D5h. |
        mf ${WHOLE} | f ${FIRST} | ${SECOND} | ${THIRD} | <p D5h. | E5h. |
        ${rest(12)}`,
    },
    hiccup: {
      instrument: "pizzicato",
      level: -4,
      room: 0.3,
      tune: `${rest(60)} | mf rq G5s' D6s' re rq | ${rest(3)}`,
    },
    drum: {
      instrument: "taiko",
      level: -13,
      room: 0.4,
      hits: {
        C3: `${Array(28).fill(".... .... ....").join(" | ")} |
          x... .... .... | .... .... ..o. | x... .... .... | .... .... ..o. | x... .... .... | .... .... ..o. | x... .... o... | x... o... o.o. |
          ${Array(7).fill("X... .... o... | x... .... o.o.").join(" | ")} | x... .... .... | .... .... .... |
          ${Array(12).fill(".... .... ....").join(" | ")}`,
      },
    },
  },
};
