// Boss: the theme comes back as something that wears its face. Low horns sing it with one note gone wrong
// (B flat for B), the drum walks, and the reed cries above.
// Bars 1-4 steps, 5-8 the false theme, 9-12 the cry, 13-16 all together, then one breath of nothing.

const face = "E4h D4q B3q | A3q. Bb3e G3h | A3q. Bb3e D4q E4q";
/**
 * One bar of eight eighths, with b on the fourth and seventh and the > marks on the first and
 * fourth, so the even row falls into 3, 3 and 2. steps("E3", "F3") gives "E3e> E3e E3e F3e> E3e
 * E3e F3e E3e". It writes no bar line at either end, so the tune has to put its own | between two
 * calls.
 */
const steps = (a, b) => `${a}e> ${a}e ${a}e ${b}e> ${a}e ${a}e ${b}e ${a}e`;

/**
 * The drums and the skins both play this one object, so a change here reaches both parts. Each row
 * has to fill the sixteen bars, a bar being four groups of four sixteenths and % counting as a
 * whole bar: G2 has 4, then 1 + 10 + 1. The last bar follows the tunes' closing rhythm: their q. e
 * q starts notes on sixteenths 0, 6 and 8, where C3 and G2 have their X. Move one and the other
 * has to move too.
 */
const beat = {
  C3: `
    X... .... ..X. .... | X... .... ..X. ..x. | X... .... ..X. .... | X..X ..X. X... x.x. |
    X... ..x. ..X. .... | X... ..x. ..X. ..x. | X... ..x. ..X. .... | X..X ..X. ..X. x.x. |
    X... ..x. ..X. ..x. | % | % | X..X ..X. X.x. xxxx |
    X..x ..X. ..X. x... | X..x ..X. ..X. ..x. | X..x ..X. ..X. x.x. | X... ..X. X... ....`,
  G2: `
    X... .... .... .... | .... .... .... .... | X... .... .... .... | .... .... .... .... |
    X... .... .... .... | % | % | % | % | % | % | % | % | % | % | X... ..X. X... ....`,
  A3: `
    .... .... .... ..o. | .... .... .... .... | .... .... .... ..o. | .... .... .... .... |
    .... x... .... x... | % | % | .... .... .... .... | .... x... .... x.o. | % | % | .... .... .... .... |
    ..o. x... .... x.o. | % | % | .... .... .... ....`,
};

/**
 * Each tune has to add up to 16 bars of four quarters; at 100 bpm a bar lasts 2.4 seconds and the
 * piece 38.4. The horns follow the three bars of face with a fourth of their own: Bb3 in bar 8,
 * the closing F4, E4, B3 in bar 16. In bars 13 to 15 the zither has the same notes an octave
 * higher, but written out, so a change to face has to be made there as well. The tunes end on a
 * quarter rest and the drum rows are empty there, so nothing is struck on the last beat.
 */
export default {
  bpm: 100,
  bars: 16,
  seed: 31,
  room: { length: 2.4, bright: 4200 },
  parts: {
    horns: {
      instrument: "horns",
      level: 1,
      room: 0.35,
      legato: 1.01,
      loose: 0.01,
      tune: `
        ff E3+B3w> | _h. rq | f E3+C4h.> rq | F3+C4h. rq |
        f ${face} | <ff Bb3w | mf E3+B3w | F3+C4w | E3+B3w | <ff F3+C4h. rq |
        ff ${face} | F4q.> E4e> B3q> rq`,
    },
    trombone: {
      instrument: "trombone",
      level: -9,
      room: 0.3,
      to: 3000,
      tune: `
        f E2w> | _h. rq | mf E2h.> rq | <f F2h. rq |
        f E3w | C3h G2h | D3w | E3w | mf E2w | F2w | E2w | <ff F2h. rq |
        ff E3w | C3h G2h | D3w | F3q.> E3e> B2q> rq`,
    },
    reed: {
      instrument: "shanai",
      level: -4,
      room: 0.45,
      breath: true,
      legato: 1.02,
      from: 300,
      to: 4200,
      tune: `
        mp rw | rw | rw | rw | rw | rw | rw | rh rq <f D5q |
        f /E5h. D5e E5e | /F5q. E5e C5h | B4q. D5e /E5q G5q | <ff /F5h. rq |
        mf rw | rh re Bb4e D5e E5e | /F5h. D5q | F5q. E5e B4q rq`,
    },
    lows: {
      instrument: "strings",
      level: -6,
      room: 0.15,
      legato: 0.7,
      loose: 0.005,
      tune: `
        mf ${steps("E3", "F3")} | ${steps("E3", "G3")} | ${steps("E3", "F3")} | <f F3e> F3e F3e F3e> F3e F3e F3q |
        mf ${steps("E3", "B3")} | ${steps("C3", "G3")} | ${steps("D3", "A3")} | ${steps("E3", "Bb3")} |
        ${steps("E3", "B3")} | ${steps("F3", "C4")} | ${steps("E3", "B3")} | <f F3e> F3e F3e F3e> F3e F3e F3q |
        f ${steps("E3", "B3")} | ${steps("C3", "G3")} | ${steps("D3", "A3")} | F3q.> E3e> B3q> rq`,
    },
    choir: {
      instrument: "choir",
      level: -9,
      room: 0.5,
      legato: 1.02,
      tune: `
        mf E4+B4w | _h. rq | mp E4+C5w | <mf F4+C5h. rq | mf E4+B4w | E4+G4w | D4+A4w | E4+Bb4w |
        mp E4+B4w | F4+C5w | E4+B4w | <f F4+C5h. rq | f E4+B4+E5w | E4+G4+C5w | D4+A4+D5w | F4+C5q. E4+B4e E4+B4q rq`,
    },
    zither: {
      instrument: "koto",
      level: -5,
      room: 0.35,
      ring: 0.9,
      strum: 0.03,
      tune: `
        mf E4+B4+E5h. rq | rh re Bb4e B4q | E4+G4+C5h. rq | rh F5q~ rq |
        rh re E5e D5e B4e | rw | rh re E5e F5e D5e | rh Bb4q~ rq |
        E4+B4h. rq | F4+C5h. rq | E4+B4h. rq | F5h~ rh | E5h D5q B4q | A4q. Bb4e G4h | A4q. Bb4e D5q E5q | F5q.> E5e> B4q> rq`,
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
      room: 0.3,
      from: 300,
      hits: {
        // A low wooden block walks along; a dark cymbal marks the two big entries.
        F5: ".... x... .... x... | % | % | .... x... .... .... | .... x... .... x..o | % | % | % | % | % | % | .... .... .... .... | .... x... .... x..o | % | % | .... .... .... ....",
        E3: "x... .... .... .... | .... .... .... .... | % | % | x... .... .... .... | .... .... .... .... | % | % | % | % | % | % | X... .... .... .... | .... .... .... .... | % | %",
      },
    },
  },
};
