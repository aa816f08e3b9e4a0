// What she tells over a bowl of soup. Three calls now, one above the other, and the fourth time the tune turns away
// from home: she isn't done yet. An old fiddle thinks it over and comes no further.

import { FIRST, SECOND, THIRD } from "../themes/her-call.mjs";

/**
 * The zither's fourth phrase, two bars of three beats: 1.5 + 0.5 + 1, then a dotted half that
 * stays up on E5. No bar line stands at either end, so the tune that takes it in has to supply
 * them.
 */
const away = "A4q. B4e D5q | E5h.";
/**
 * The fiddle opens with the same A4 and B4, but falls back to A4 and lands on E4, an octave below
 * the zither's last note.
 */
const short = "A4q. B4e A4q | E4h.";

/**
 * Nothing but the bar count keeps the parts together, 20 in each, so a lost bar shifts whatever
 * follows it. The zither has the calls in bars 3 to 10, the fiddle in 11 to 18. By bar 20 the
 * others rest and the harp closes alone.
 */
export default {
  file: "assets/audio/story/BGM-04",
  bpm: 74,
  beatsPerBar: 3,
  bars: 20,
  seed: 54,
  room: { length: 2.4, bright: 3800 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.45,
      ring: 1.6,
      loose: 0.014,
      strum: 0.04,
      tune: `
        rh. | % | mf ${FIRST} | ${SECOND} | ${THIRD} | <mp ${away} |
        p rh. | rq G4q E4q | rh. | rq D4q F#4q | rh. | rq B4q D5q | rh. | rh. | rq G4q E4q | rh.`,
    },
    harp: {
      instrument: "harp",
      level: -5,
      room: 0.4,
      ring: 1.8,
      tune: `
        mp E3e B3e E4e G4e E4e B3e | C3e G3e C4e E4e C4e G3e |
        G2e D3e B3e D4e B3e D3e | E3e B3e E4e G4e E4e B3e | C3e G3e C4e E4e C4e G3e | A2e E3e A3e C4e A3e E3e |
        C3e G3e C4e E4e C4e G3e | G2e D3e B3e D4e B3e D3e | A2e E3e A3e C4e A3e E3e | C3e G3e C4e E4e C4e G3e |
        G2e D3e B3e D4e B3e D3e | E3e B3e E4e G4e E4e B3e | C3e G3e C4e E4e C4e G3e | D3e A3e D4e F#4e D4e A3e |
        C3e G3e C4e E4e C4e G3e | G2e D3e B3e D4e B3e D3e | A2e E3e A3e C4e A3e E3e | E3e B3e E4q rq |
        p C3e G3e C4e E4q. | D3e A3e D4h`,
    },
    fiddle: {
      instrument: "fiddle",
      level: -6,
      room: 0.6,
      breath: true,
      legato: 1.03,
      loose: 0.02,
      from: 200,
      to: 3400,
      tune: `
        rh. | % | % | % | % | % | % | % | % | % |
        p ${FIRST} | ${SECOND} | <mp ${THIRD} | <p ${short} | rh. | rh.`,
    },
    strings: {
      instrument: "slowStrings",
      level: -13,
      room: 0.5,
      to: 2200,
      legato: 1.06,
      tune: `
        rh. | % | pp G3+B3+D4h. | G3+B3+E4h. | G3+C4+E4h. | A3+C4+E4h. | G3+C4+E4h. | G3+B3+D4h. | A3+C4+E4h. | G3+C4+E4h. |
        p G3+B3+D4h. | G3+B3+E4h. | G3+C4+E4h. | F#3+A3+D4h. | G3+C4+E4h. | G3+B3+D4h. | A3+C4+E4h. | <pp G3+B3+E4h. | rh. | rh.`,
    },
  },
};
