// Story: somebody reads by one candle. The theme at half its pace, with room for words between the notes.

const flute = `
  rw | rw | pp /E5w | D5h B4h | <mp A4h. B4q | <pp G4w | rw | p A4h. B4q | <mp D5h E5h | <pp B4w | rw | rw`;

/**
 * The part called flute plays the shakuhachi and body plays the flute; both take the same tune, so
 * an edit reaches both. Zither and flute make room for each other: the zither is silent in bars 3,
 * 5 and 9, where the flute begins a phrase, and plays alone above the chords in 1, 2, 7, 11 and
 * 12. Harp and strings hold one chord a bar, so they have to change together.
 */
export default {
  bpm: 66,
  bars: 12,
  seed: 8,
  treble: 5,
  room: { length: 3.6, bright: 3600 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.5,
      ring: 2.5,
      loose: 0.014,
      strum: 0.05,
      tune: `
        mp rq E4q B4h | rh (A4)G4h | rw | rh E4e G4e B4q | rw | rh C4e G4e E4q |
        rq A3q E4q. G4e | /D4h. rq | rw | rh D4e G4e B4q | p rq E5q D5q B4q | A4q. B4e E4h`,
    },
    harp: {
      instrument: "harp",
      level: -5,
      room: 0.6,
      ring: 3,
      strum: 0.09,
      tune: `
        mp E2+B2+G3w | C3+G3+E4w | A2+E3+C4w | G2+D3+B3w | D3+A3+F#4w | C3+G3+E4w |
        A2+E3+C4w | D3+A3+F#4w | B2+F#3+D4w | G2+D3+B3w | C3+G3+E4w | A2+E3+B3w`,
    },
    flute: {
      instrument: "shakuhachi",
      level: -10,
      room: 0.7,
      breath: true,
      legato: 1.02,
      loose: 0.02,
      tune: flute,
    },
    body: { instrument: "flute", level: -8, room: 0.7, breath: true, legato: 1.02, loose: 0.02, tune: flute },
    strings: {
      instrument: "slowStrings",
      level: -12,
      room: 0.5,
      to: 2000,
      legato: 1.08,
      tune: `
        p E3+G3+B3w | E3+G3+C4w | E3+A3+C4w | D3+G3+B3w | D3+F#3+A3w | E3+G3+C4w |
        E3+A3+C4w | D3+F#3+A3w | D3+F#3+B3w | D3+G3+B3w | E3+G3+C4w | E3+A3+B3w`,
    },
  },
};
