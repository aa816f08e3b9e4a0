// Battle of mortals: the title's theme at a run. It stays for five minutes, so the drums leave air, the melody
// rests in every third phrase, and nothing screams.
// Bars 1-4 the road, 5-12 the theme twice, 13-20 a long-breathed answer, 21-24 gathering for the next round.

const theme = `
  A5q G5e E5e D5e. E5s C5q | D5e. E5s G5e A5e E5h |
  A5q C6e A5e G5e. A5s E5q | D5e. C5s D5e E5e A4h`;

/** The same an octave lower, for the lute. */
const low = theme.replace(/\d/g, (octave) => octave - 1);

const flute = `
  rw | rw | rw | rw | rw | rw | rw | rw |
  mp rw | rw | rw | rh <mf C5e D5e E5e G5e |
  mf A5h. G5e E5e | G5h. E5e D5e | E5q. G5e D5q. C5e | A4h. C5e D5e |
  mf E5h. D5e E5e | G5q. A5e /C6h | B5q. A5e G5q E5q | mf /A5h. rq |
  rw | rw | rw | rw`;

const pulse = {
  am: "A3e E4e A4e E4e G4e E4e A4e E4e",
  f: "F3e C4e A4e C4e G4e C4e A4e C4e",
  g: "G3e D4e G4e D4e A4e D4e G4e D4e",
  em: "E3e B3e G4e B3e E4e B3e G4e B3e",
  amF: "A3e E4e A4e E4e F3e C4e A4e C4e",
  gEm: "G3e D4e G4e D4e E3e B3e G4e B3e",
  fC: "F3e C4e A4e C4e C4e G4e E4e G4e",
  gAm: "G3e D4e G4e D4e A3e E4e A4q",
};

const beat = {
  C3: `
    X..x ..x. .... .... | X..x ..x. ..x. .... | X..x ..x. .... .... | X..x ..x. ..x. x.x. |
    X... ..x. X... .... | X... ..x. X..x .... | X... ..x. X... .... | X... ..x. X..x ..x. |
    X... ..x. X... .... | X... ..x. X..x .... | X... ..x. X... .... | X... ..x. X..x x.x. |
    X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. ..o. |
    X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. ..x. | X... ..x. X... x.x. |
    X..x ..x. .... .... | X..x ..x. ..x. .... | X..x ..x. X.x. x.x. | X.X. X.X. .... ....`,
  G3: `
    .... .... o... o.o. | .... .... .... o.o. | .... .... o... o.o. | .... .... .... .... |
    .... x... .... x.o. | .... x... .... x.o. | .... x... .... x.o. | .... x... .... x... |
    .... x... .... x.o. | .... x... .... x.o. | .... x... .... x.o. | .... x... .... .... |
    .... x... .... x... | % | % | % | % | % | % | .... x... .... .... |
    .... .... o... o.o. | .... .... .... o.o. | .... .... .... .... | .... .... .... ..oo`,
};

export default {
  bpm: 118,
  bars: 24,
  seed: 11,
  room: { length: 1.2, bright: 5000 },
  parts: {
    lute: {
      instrument: "shamisen",
      level: -3,
      room: 0.15,
      ring: 0.25,
      loose: 0.005,
      tune: `
        mf A3e A3e C4e A3q. D4e E4e | A3e A3e C4e A3q. G3q | A3e A3e C4e A3q. D4e E4e | <mf G4e E4e D4e E4q. A4q |
        mf ${low} | <f ${low} |
        p rh re A4e C5e A4e | rw | rh re G4e B4e G4e | rw | rh re A4e C5e A4e | rw | rh re G4e B4e G4e | rw |
        mp D4e D4e F4e D4q. G4e A4e | E4e E4e G4e E4q. A4e B4e | <f F4e F4e A4e F4q. C5e D5e | E5e> E5e> D5e> E5q.> rq`,
    },
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.2,
      ring: 0.7,
      strum: 0.02,
      tune: `
        f A3+E4+A4w | rh A4e C5e D5e E5e | A3+E4+A4w | rh re D5e E5e G5e |
        f ${theme} | ${theme} |
        p F4+C5h. rq | G4+D5h. rq | E4+B4h. rq | A4+E5h. rq | F4+C5h. rq | G4+C5h. rq | E4+B4h. rq | A4+E5h. rq |
        mp D4+A4+D5h. rq | E4+B4+E5h. rq | <f F4+C5+F5h. rq | mf E4+B4+E5q> rq rh`,
    },
    hammers: {
      instrument: "dulcimer",
      level: -7,
      room: 0.15,
      ring: 0.2,
      from: 200,
      tune: `
        p ${pulse.am} | % | % | <mp ${pulse.g} |
        mp ${pulse.amF} | ${pulse.gEm} | ${pulse.fC} | ${pulse.gAm} | ${pulse.amF} | ${pulse.gEm} | ${pulse.fC} | ${pulse.gAm} |
        ${pulse.f} | ${pulse.g} | ${pulse.em} | ${pulse.am} | ${pulse.f} | ${pulse.g} | ${pulse.em} | ${pulse.am} |
        D3e A3e F4e A3e D4e A3e F4e A3e | ${pulse.em} | ${pulse.f} | E3e B3e E4e B3e E4q rq`,
    },
    flute: {
      instrument: "panFlute",
      level: -2,
      room: 0.3,
      breath: true,
      legato: 1.02,
      loose: 0.01,
      tune: flute,
    },
    bass: {
      instrument: "guitar",
      level: -5,
      room: 0.05,
      loose: 0.004,
      tune: `
        mf A2q. A2q. E2q | % | % | G2q. G2q. G2q |
        A2q. A2e F2q. F2e | G2q. G2e E2q. E2e | F2q. F2e C3q. C3e | G2q. G2e A2q. A2e |
        A2q. A2e F2q. F2e | G2q. G2e E2q. E2e | F2q. F2e C3q. C3e | G2q. G2e A2q. A2e |
        F2q. F2q. C3q | G2q. G2q. D3q | E2q. E2q. B2q | A2q. A2q. E2q | F2q. F2q. C3q | G2q. G2q. D3q | E2q. E2q. B2q | A2q. A2q. E2q |
        D2q. D2q. A2q | E2q. E2q. B2q | F2q. F2q. C3q | E2e E2e E2e E2q. rq`,
    },
    strings: {
      instrument: "strings",
      level: -13,
      room: 0.3,
      to: 3500,
      legato: 1.03,
      tune: `
        p rw | rw | E4+A4w | D4+G4w |
        mp E4+A4h F4+A4h | D4+G4h E4+G4h | F4+A4h E4+G4h | D4+G4h E4+A4h | E4+A4h F4+A4h | D4+G4h E4+G4h | F4+A4h E4+G4h | D4+G4h E4+A4h |
        F4+A4w | D4+G4w | E4+G4w | E4+A4w | F4+A4w | E4+G4w | E4+G4w | E4+A4w | D4+F4w | E4+G4w | <f F4+A4w | E4+B4h rh`,
    },
    // The big drum is for headphones, the skins above it are what a phone's speaker can play.
    drums: {
      instrument: "taiko",
      level: -5,
      room: 0.2,
      loose: 0.004,
      hits: beat,
    },
    skins: {
      instrument: "tom",
      level: -1,
      room: 0.15,
      loose: 0.004,
      from: 120,
      hits: beat,
    },
    sticks: {
      instrument: "kit",
      level: -13,
      room: 0.15,
      loose: 0.004,
      from: 300,
      hits: {
        // A high and a low wooden block, and a shaker.
        E5: ".... .... x... .... | % | % | .... .... x... x... | .... x..o .... x... | % | % | % | % | % | % | % | .... .... .... x... | % | % | % | % | % | % | .... x..o .... x... | .... .... x... .... | % | % | x.x. x.x. .... ....",
        A4: "o.x. o.x. o.x. o.x. | % | % | % | % | % | % | % | % | % | % | % | ..x. ..x. ..x. ..x. | % | % | % | % | % | % | o.x. o.x. o.x. o.x. | % | % | % | .... .... ..x. o.x.",
      },
    },
  },
};
