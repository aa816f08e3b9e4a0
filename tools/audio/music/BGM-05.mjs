// A night in the snow, and somebody is burning his chairs. The theme as a lullaby, hummed low by the one who keeps the
// fire; flakes fall above it. It comes home, and then the fire is all there is.

import { HOME, octaves, THIRD, WHOLE } from "../themes/her-call.mjs";

const low = (tune) => octaves(tune, -1);

export default {
  file: "assets/audio/story/BGM-05",
  bpm: 72,
  beatsPerBar: 3,
  bars: 19,
  seed: 55,
  treble: 5,
  room: { length: 2.6, bright: 3600 },
  parts: {
    hum: {
      instrument: "hum",
      level: 0,
      room: 0.45,
      breath: true,
      legato: 1.02,
      loose: 0.02,
      to: 2600,
      tune: `
        rh. | mp ${low(WHOLE)} |
        rh. | % | % | % | % | % | <mf ${low(THIRD)} | <p ${low("A4q. B4e A4q | G4h rq")}`,
    },
    // A zither finds the same notes an octave higher, for small speakers that can't hum.
    zither: {
      instrument: "koto",
      level: -3,
      room: 0.5,
      ring: 1.6,
      loose: 0.02,
      tune: `rh. | mp ${WHOLE} | rh. | % | % | % | % | % | ${THIRD} | <p ${HOME}`,
    },
    guitar: {
      instrument: "guitar",
      level: -3,
      room: 0.3,
      ring: 1.2,
      tune: `
        mp C3q G3q E4q | G2q D3q B3q | G2q D3q G3q | C3q G3q E4q | A2q E3q C4q |
        C3q G3q E4q | G2q D3q B3q | D3q A3q C4q | G2q D3q B3q |
        E3q B3q G4q | E3q B3q E4q | C3q G3q E4q | C3q G3q E4q | A2q E3q C4q | D3q A3q D4q |
        C3q G3q E4q | G2q D3q B3q | <p D3q A3q C4q | G2q D3h`,
    },
    snow: {
      instrument: "celesta",
      level: -7,
      room: 0.7,
      ring: 1.5,
      loose: 0.03,
      tune: `
        p rq E6q D6q | rh. | rq B5q rq | rh. | rq rq E6q | rh. | rq D6q rq | rh. | rq B5e D6e G5q |
        mp rq E6q D6q | B5h. | rq D6q B5q | G5h. | rq E5q A5q | <p B5q A5h | rh. | rq rq D6q | rh. | rh.`,
    },
    strings: {
      instrument: "slowStrings",
      level: -11,
      room: 0.5,
      to: 2400,
      legato: 1.06,
      tune: `
        rh. | pp G3+B3+D4h. | _h. | E3+G3h. | A3+E4h. | E3+G3h. | G3+D4h. | F#3+A3+D4h. | G3+B3+D4h. |
        p G3+B3+E4h. | _h. | G3+C4+E4h. | _h. | A3+C4+E4h. | F#3+A3+D4h. |
        E3+G3h. | G3+D4h. | <pp F#3+A3+D4h. | G3+B3h rq`,
    },
  },
};
