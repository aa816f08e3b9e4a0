// Title: an empty mountain at dawn. This is the game's theme; every other piece remembers it.
// Question in bars 1 to 4 (zither alone), answer in 5 to 8 (flute), a look back from higher up in 9 to 12.

const flute = `
  p rw | rw | rw | rh rq B4q |
  <mf /E5h G5q E5q | D5q. E5e B4h | A4q. G4e A4q B4q | <p E4h. rq |
  mp /G5h. E5q | <mf D5q. E5e /B5h | A5q. G5e D5q E5q | <p B4h. rq`;

/**
 * Flute and air take the same tune, so an edit reaches both. It starts with a single B4 on the
 * last beat of bar 4, which the zither leaves free, and rises to E5 in bar 5. From there the
 * zither turns to broken chords. Harp and strings change chord mid-bar in 3, 7 and 11, and the
 * zither's broken chords follow them in 7 and 11, so these have to be edited together. The drum
 * opens each group of four bars, in 1, 5 and 9. Twelve bars of four beats at 72 bpm last 40
 * seconds.
 */
export default {
  bpm: 72,
  bars: 12,
  treble: 5,
  room: { length: 3.4, bright: 4200 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.4,
      ring: 1.6,
      strum: 0.035,
      tune: `
        mf /E5h D5q B4q | A4q. B4e (A4)G4h | A4q. B4e D5q <f E5q | <mp B4h. rq |
        p C4e G4e E5e G4e C4e G4e C5q | B3e G4e D5e G4e B3e G4e B4q | A3e E4e C5e E4e D4e A4e D5q | E3e B3e E4e G4e B4q rq |
        C4e G4e E5e G4e C4e G4e E5q | B3e G4e D5e G4e B3e G4e D5q | A3e E4e C5e E4e D4e A4e F#4q | mp E4e B4e E5e F#5e B5q B4q`,
    },
    harp: {
      instrument: "harp",
      level: -8,
      room: 0.5,
      ring: 2.5,
      strum: 0.07,
      tune: `
        mp E2+B2+E3+G3w | C3+G3+E4w | A2+E3+C4h D3+A3+F#4h | G2+D3+B3+D4w |
        C3+G3+E4w | B2+D3+G3+D4w | A2+E3+C4h D3+A3+F#4h | E2+B2+E3+G3w |
        C3+G3+E4w | B2+D3+G3+D4w | A2+E3+C4h D3+A3+F#4h | E3+B3+F#4w`,
    },
    flute: {
      instrument: "flute",
      level: -2,
      room: 0.5,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: flute,
    },
    air: {
      instrument: "shakuhachi",
      level: -9,
      room: 0.6,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: flute,
    },
    strings: {
      instrument: "slowStrings",
      level: -11,
      room: 0.5,
      to: 2600,
      legato: 1.06,
      tune: `
        p E3+B3w | E3+C4w | E3+C4h F#3+A3h | G3+B3w |
        mp G3+C4+E4w | G3+B3+D4w | G3+C4+E4h F#3+A3+D4h | E3+G3+B3w |
        mf G3+C4+E4w | G3+B3+D4w | G3+C4+E4h F#3+A3+D4h | <p E3+F#3+B3w`,
    },
    drum: {
      instrument: "taiko",
      level: -13,
      room: 0.6,
      hits: {
        C3: "x... .... .... .... | .... .... .... .... | .... .... .... .... | .... .... .... o.o. | x... .... .... .... | .... .... .... .... | .... .... .... .... | .... .... o... .... | x... .... .... .... | .... .... .... .... | .... .... .... .... | .... .... .... ....",
      },
    },
  },
};
