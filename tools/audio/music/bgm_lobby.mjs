// Lobby: the courtyard between two battles, tea on the stove. The theme's falling close in a major light.
// Zither sings bars 1 to 8, the flute answers in 9 to 16 while the zither adds small remarks.

const flute = `
  rw | rw | rw | rw | rw | rw | rw | rh p D5q B4q |
  mp /E5h G5q. E5e | D5h B4q D5q | E5q. D5e B4q A4q | <mf A4h B4q D5q |
  f G5q. E5e D5q E5q | D5q. B4e A4q B4q | A4e B4e D5q (E5)D5q A4q | <mp G4h. rq`;

/**
 * The flute and air parts share one tune, so an edit to it changes both; air only lies lower in
 * level. It starts with two quarters at the end of bar 8, over the zither's last note. Notes in
 * brackets take no time: (E5)D5q counts as one quarter, or its bar would be too long. Guitar, bass
 * and strings each spell out the harmony, so a new chord has to be changed in all three, also
 * where it turns mid-bar, as from A to D in bar 7. In bar 16 the zither runs on through the fourth
 * beat, where the flute rests.
 */
export default {
  bpm: 84,
  bars: 16,
  seed: 4,
  treble: 5,
  room: { length: 1.7, bright: 4800 },
  parts: {
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.25,
      ring: 1.1,
      strum: 0.03,
      tune: `
        mf D5q. E5e D5q B4q | A4q. B4e (A4)G4h | A4q. B4e G4q E4q | A4h. D4e E4e |
        D5q. E5e /G5q E5q | D5q. E5e B4h | A4q. B4e D5q A4q | G4h. rq |
        p rh re E5e G5e E5e | rh G4e B4e D5q | rw | rh F#4e A4e D5e A4e |
        rh re G4e C5e E5e | rw | p rh F#4e A4e D5q | <mp G4e B4e D5e G5e B5q D5q`,
    },
    guitar: {
      instrument: "guitar",
      level: -6,
      room: 0.2,
      ring: 0.9,
      tune: `
        mp G3e D4e G4e D4e B3e D4e G4e D4e | E3e B3e G4e B3e E4e B3e G4e B3e |
        C3e G3e E4e G3e C4e G3e E4e G3e | D3e A3e F#4e A3e D4e A3e F#4q |
        G3e D4e G4e D4e B3e D4e G4e D4e | E3e B3e G4e B3e E4e B3e G4e B3e |
        A3e E4e C4e E4e D3e A3e F#4e A3e | G3e D4e B3e D4e G4q rq |
        C3e G3e E4e G3e C4e G3e E4e G3e | B2e G3e D4e G3e B3e G3e D4e G3e |
        A2e E3e C4e E3e G3e E3e C4e E3e | D3e A3e F#4e A3e D4e A3e F#4e A3e |
        C3e G3e E4e G3e C4e G3e E4e G3e | B2e G3e D4e G3e E3e B3e G4e B3e |
        A2e E3e C4e E3e D3e A3e F#4e A3e | G3e D4e B3e D4e G4q rq`,
    },
    bass: {
      instrument: "pluckedBass",
      level: -8,
      room: 0.1,
      tune: `
        mp G2h. D2q | E2h. B2q | C2h. G2q | D2h A2q D2q | G2h. D2q | E2h. B2q | A2h D2h | G2h. rq |
        C2h. G2q | B1h. G2q | A1h. E2q | D2h A2h | C2h. G2q | B1h E2h | A1h D2h | G2h. rq`,
    },
    flute: {
      instrument: "flute",
      level: -2,
      room: 0.35,
      breath: true,
      legato: 1.03,
      loose: 0.012,
      tune: flute,
    },
    air: {
      instrument: "panFlute",
      level: -8,
      room: 0.4,
      breath: true,
      legato: 1.02,
      loose: 0.012,
      tune: flute,
    },
    strings: {
      instrument: "slowStrings",
      level: -13,
      room: 0.4,
      to: 2800,
      legato: 1.05,
      tune: `
        p G3+B3+D4w | G3+B3+E4w | G3+C4+E4w | F#3+A3+D4w | G3+B3+D4w | G3+B3+E4w | G3+C4+E4h F#3+A3+D4h | G3+B3+D4w |
        mp G3+C4+E4w | G3+B3+D4w | G3+C4+E4w | F#3+A3+D4w | G3+C4+E4w | G3+B3+D4h G3+B3+E4h | G3+C4+E4h F#3+A3+D4h | G3+B3+D4w`,
    },
    wood: {
      instrument: "kit",
      level: -20,
      room: 0.25,
      hits: {
        E5: ".... .... .... .... | % | % | % | .... o... .... o... | % | % | .... o... .... .... | .... o... .... o.o. | .... o... .... o... | .... o... .... o.o. | .... o... .... o... | .... o... .... o.o. | .... o... .... o... | .... o... .... o.o. | .... o... .... ....",
      },
    },
  },
};
