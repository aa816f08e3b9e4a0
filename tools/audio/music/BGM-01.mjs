// She nags, an evening like any other. The guitar stirs the pot, the zither has a remark for everything, short and dry.
// In between her call slips out, twice. Nobody answers, and she goes on as if it hadn't been her.

import { FIRST, SECOND } from "../themes/her-call.mjs";

export default {
  file: "assets/audio/story/BGM-01",
  bpm: 82,
  beatsPerBar: 3,
  bars: 22,
  seed: 51,
  room: { length: 1.6, bright: 4200 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.3,
      ring: 0.9,
      loose: 0.012,
      tune: `
        mp rq G4e' A4e' B4q' | rh G4q' | mf ${FIRST} | p rh. | rq B3e' D4e' E4q' | mf ${SECOND} | rh. | p rh re A4e' |
        mp B4e' D5e' B4q' rq | (D5)E5q' D5e' B4e' rq | D5q' B4q' A4e' G4e' | A4h. |
        rh B4e' D5e' | E5q' D5e' G4q' re | rq A4e' B4e' (A4)G4q | E4h. |
        rq B4e' D5e' (D5)E5q | D5e' B4e' G4h | <p rq B4e' A4e' A4q | rh.`,
    },
    guitar: {
      instrument: "guitar",
      level: -5,
      room: 0.25,
      ring: 0.8,
      tune: `
        mp E3q B3q G3q | C3q G3q E3q | G2q D3q B3q | G2q D3q B3q | E3q B3q G3q | E3q B3h |
        C3q G3q E4q | A2q E3q C4q | D3q A3q D4q | D3q A3h |
        E3q B3q G3q | C3q G3q E3q | G2q D3q B3q | D3q A3h | E3q B3q G3q | C3q G3q E4q | A2q E3q C4q | E3q B3h |
        C3q G3q E4q | E3q B3q G3q | <p D3q A3h | rh.`,
    },
    strings: {
      instrument: "slowStrings",
      level: -13,
      room: 0.5,
      to: 2200,
      legato: 1.05,
      tune: `
        rh. | % | p G3+B3+D4h. | _h. | G3+B3+E4h. | _h. | G3+C4+E4h. | A3+C4+E4h. | <pp A3+D4h. | _h. |
        rh. | % | % | % | % | % | % | % | p G3+C4+E4h. | G3+B3+E4h. | <pp A3+D4h. | rh.`,
    },
    // A ladle on the rim of the pot.
    ladle: {
      instrument: "kit",
      level: -20,
      room: 0.3,
      hits: {
        E5: `.... .... .... | .... o... .... | .... .... .... | % | % | .... .... o... | .... .... .... | % | % | % |
          .... .... .... | % | % | .... o... ..o. | .... .... .... | % | % | .... .... o... | .... .... .... | % | % | %`,
      },
    },
  },
};
