// Night, and the roll is called. One bowl for each name, and then a bar in which they could answer:
// whoever is called grows warm for a moment. Her own call stands among them like one name more.

import { FIRST, SECOND } from "../themes/her-call.mjs";

export default {
  file: "assets/audio/story/BGM-03",
  bpm: 63,
  beatsPerBar: 3,
  bars: 16,
  seed: 53,
  room: { length: 4.2, bright: 3200, delay: 0.03 },
  parts: {
    bowls: {
      instrument: "vibraphone",
      level: 0,
      room: 0.6,
      ring: 3,
      loose: 0.02,
      tune: `
        mp B4h. | rh. | G4h. | rh. | p rh. | rq rq E4q | rh. | A4h. |
        mp D5h. | rh. | E4h. | rh. | A4h. | G4h. | B4h. | rh.`,
    },
    low: {
      instrument: "harp",
      level: -5,
      room: 0.6,
      ring: 3,
      strum: 0.12,
      tune: `
        mp E3+B3h. | rh. | C3+G3h. | rh. | G2+D3+B3h. | rh. | C3+G3+E4h. | A2+E3h. |
        G2+D3+B3h. | rh. | A2+E3+C4h. | rh. | D3+A3h. | C3+G3h. | E3+B3h. | rh.`,
    },
    warmth: {
      instrument: "slowStrings",
      level: -9,
      room: 0.6,
      to: 2400,
      legato: 1,
      tune: `
        rh. | pp G3+B3+E4h. | rh. | G3+C4+E4h. | G3+B3+D4h. | _h. | G3+C4+E4h. | A3+C4+E4h. |
        rh. | G3+B3+D4h. | rh. | A3+C4+E4h. | F#3+A3+D4h. | G3+C4+E4h. | G3+B3+E4h. | rh.`,
    },
    flute: {
      instrument: "shakuhachi",
      level: -3,
      room: 0.7,
      breath: true,
      legato: 1.02,
      loose: 0.025,
      tune: `
        rh. | % | % | % | p ${FIRST} | ${SECOND} |
        rh. | % | % | % | % | % | % | %`,
    },
  },
};
