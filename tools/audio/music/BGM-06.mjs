// Before dawn, on the mountain. One voice calls, then another, and a third can't wait; then all of them sing the theme
// together, and it comes home. She has feet after that: one long, one short, and she dances on them.

import { FIRST, WHOLE } from "../themes/her-call.mjs";

/**
 * One bar of the dance from three pitches, given with their octave but without a length: 1.5
 * beats, half a beat and one beat make the three that a bar needs. So limp("D5", "B4", "G4") gives
 * D5q. B4e' G4q'. The second note comes late, in the middle of beat two, and the third falls on
 * beat three. Under these bars the harp strikes on all three beats, which keeps the count clear
 * where the zither steps over beat two.
 */
const limp = (a, b, c) => `${a}q. ${b}e' ${c}q'`;

/**
 * Four stretches make up the 26 bars, and each part has to fill them exactly: 6 of calling, 8 of
 * the whole theme, 8 of dancing, 4 to close. The calls overlap nowhere: flute in bars 1 and 2,
 * fiddle in 3 and 4, flute again in 5 and 6, with short answers from the zither in 2, 4 and 6. The
 * choir enters in bar 6 to lift into the theme and leaves after 14. Bar 26 is a rest in every
 * part, so the last chord can fade.
 */
export default {
  file: "assets/audio/story/BGM-06",
  bpm: 84,
  beatsPerBar: 3,
  bars: 26,
  seed: 56,
  even: true,
  treble: 5,
  room: { length: 3, bright: 4600 },
  parts: {
    zither: {
      instrument: "koto",
      level: -1,
      room: 0.4,
      ring: 1.4,
      strum: 0.035,
      tune: `
        mp rh. | rq rq D4q | rh. | mf D5q B4h | rh. | <f rq A4q D5q |
        f D4e G4e B4e G4e D5e B4e | D4e G4e B4e G4e B4q | E4e G4e E5e G4e E5e G4e | E4e A4e E5e A4e E5q |
        E4e G4e E5e G4e E5e G4e | D4e G4e B4e G4e D5q | D4e A4e D5e A4e E5e D5e | G4+B4+D5h. |
        mf ${limp("D5", "B4", "G4")} | ${limp("E5", "D5", "B4")} | ${limp("G5", "E5", "D5")} | E5e' D5e' B4h |
        ${limp("D5", "B4", "G4")} | ${limp("E5", "D5", "B4")} | A4q. B4e A4q | G4h. |
        p rh. | rq G4q B4q | rh. | rh.`,
    },
    flute: {
      instrument: "flute",
      level: 0,
      room: 0.5,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: `
        mp ${FIRST} | rh. | % | <mf G4q. A4e B4q | D5h. |
        f ${WHOLE} |
        rh. | % | % | % | mp rh. | rq rq E5q | D5h. | B4h. |
        rh. | % | % | %`,
    },
    fiddle: {
      instrument: "fiddle",
      level: -5,
      room: 0.5,
      breath: true,
      legato: 1.03,
      loose: 0.015,
      from: 250,
      to: 4200,
      tune: `
        rh. | % | mp ${FIRST} | rh. | % |
        mf B4q G4h | _h. | G4q. G4e E4q | E4h. | E5q. G4e G4q | G4h. | <mp F#4q. D4e F#4q | D4h. |
        rh. | % | % | % | % | % | % | % | % | % | % | %`,
    },
    harp: {
      instrument: "harp",
      level: -6,
      room: 0.5,
      ring: 2,
      strum: 0.08,
      tune: `
        mp G2+D3+B3h. | rh. | E3+B3+G4h. | C3+G3+E4h. | A2+E3+C4h. | D3+A3+D4h. |
        mf G2+D3+B3h. | G2+D3+G3h. | C3+G3+E4h. | A2+E3+C4h. | C3+G3+E4h. | G2+D3+B3h. | D3+A3+F#4h. | G2+D3+B3h. |
        mp G2q B3+D4q' B3+D4q' | C3q G3+E4q' G3+E4q' | C3q G3+E4q' G3+E4q' | G2q B3+D4q' B3+D4q' |
        G2q B3+D4q' B3+D4q' | C3q G3+E4q' G3+E4q' | D3q A3+F#4q' A3+F#4q' | G2+D3+B3h. |
        p C3+G3+E4h. | G2+D3+B3h. | <pp D3+A3+D4h. | rh.`,
    },
    strings: {
      instrument: "slowStrings",
      level: -7,
      room: 0.5,
      to: 3000,
      legato: 1.06,
      tune: `
        rh. | % | pp G3+B3+E4h. | p G3+C4+E4h. | A3+C4+E4h. | <mf F#3+A3+D4h. |
        f G3+B3+D4h. | _h. | G3+C4+E4h. | A3+C4+E4h. | G3+C4+E4h. | G3+B3+D4h. | F#3+A3+D4h. | <mp G3+B3+D4h. |
        rh. | % | % | % | p G3+B3+D4h. | G3+C4+E4h. | F#3+A3+D4h. | G3+B3+D4h. |
        G3+C4+E4h. | G3+B3+D4h. | <pp F#3+A3+D4h. | rh.`,
    },
    choir: {
      instrument: "choir",
      level: -12,
      room: 0.6,
      legato: 1.04,
      tune: `
        rh. | % | % | % | % | <mp A4+D5h. |
        mf G4+B4+D5h. | _h. | G4+E5h. | A4+E5h. | G4+E5h. | G4+B4+D5h. | A4+D5h. | <p G4+B4+D5h. |
        rh. | % | % | % | % | % | % | % | % | % | % | %`,
    },
    drum: {
      instrument: "taiko",
      level: -14,
      room: 0.5,
      hits: {
        C3: `.... .... .... | % | % | % | .... .... ..o. | .... o... o.o. |
          x... .... .... | .... .... ..o. | x... .... .... | .... .... ..o. | x... .... .... | .... .... ..o. | x... .... o... | .... .... .... |
          .... .... .... | % | % | % | % | % | % | % | % | % | % | %`,
      },
    },
  },
};
