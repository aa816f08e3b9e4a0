// She walks in through the door. Her theme begins with its end, the way home, and a hiccup follows, as befits a soul
// that has found its place. Only then comes the rest: water on the stove, an egg to be beaten, no hurry.

import { FIRST, HOME, SECOND, THIRD } from "../themes/her-call.mjs";

const hiccup = "rq G5s' D6s' re rq";

export default {
  file: "assets/audio/story/BGM-07",
  bpm: 92,
  beatsPerBar: 3,
  bars: 22,
  seed: 57,
  treble: 5,
  room: { length: 1.5, bright: 5000 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.3,
      ring: 1.2,
      strum: 0.03,
      tune: `
        mf ${HOME} | rh. | ${FIRST} | ${SECOND} | ${THIRD} | ${HOME} |
        rh. | rq G4e B4e D5q | rh. | rq A4e C5e E5q | rh. | rq B4e D5e G5q | rh. | rq B4e D5e G5q |
        p rh. | rh. | rh.`,
    },
    hiccup: {
      instrument: "pizzicato",
      level: -4,
      room: 0.3,
      tune: `
        rh. | % | mf ${hiccup} | rh. | % | % | % | % | % | % | % |
        rh. | % | % | % | % | % | % | % | mp ${hiccup} | rh. | %`,
    },
    flute: {
      instrument: "flute",
      level: -1,
      room: 0.4,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: `
        mf ${HOME} | rh. | p rh. | % | % | rq rq <mp D5q | E5h. | D5h. | D5h. | B4h. |
        mf ${FIRST} | ${SECOND} | ${THIRD} | <mp ${HOME} |
        rh. | % | %`,
    },
    guitar: {
      instrument: "guitar",
      level: -4,
      room: 0.2,
      ring: 0.9,
      strum: 0.02,
      tune: `
        mf D3q A3+F#4q A3+C4q | G2q D3+B3q D3+B3q | G2q D3h | G2q D3+B3q D3+B3q | G2q D3+G3+B3q D3q | C3q G3+E4q G3+E4q | A2q E3+C4q E3+C4q | C3q G3+E4q G3+E4q | G2q D3+B3q D3+B3q | D3q A3+F#4q A3+C4q | G2q D3+B3q D3+B3q |
        G2q D3+B3q D3+B3q | G2q D3+G3+B3q D3q | C3q G3+E4q G3+E4q | A2q E3+C4q E3+C4q | C3q G3+E4q G3+E4q | G2q D3+B3q D3+B3q | D3q A3+F#4q A3+C4q | G2q D3+B3q D3+B3q |
        mp C3q G3+E4q G3+E4q | <p D3q A3+F#4q A3+C4q | D3h rq`,
    },
    strings: {
      instrument: "slowStrings",
      level: -11,
      room: 0.4,
      to: 2800,
      legato: 1.05,
      tune: `
        p F#3+A3+D4h. | G3+B3+D4h. | _h. | G3+B3+D4h. | _h. | G3+C4+E4h. | A3+C4+E4h. | G3+C4+E4h. | G3+B3+D4h. | F#3+A3+D4h. | G3+B3+D4h. |
        mp G3+B3+D4h. | _h. | G3+C4+E4h. | A3+C4+E4h. | G3+C4+E4h. | G3+B3+D4h. | F#3+A3+D4h. | <p G3+B3+D4h. |
        G3+C4+E4h. | F#3+A3+D4h. | rh.`,
    },
  },
};
