// Battle of the first cultivators: faster, with a limp (three, three, two) that never lets go.
// First round: bars 1-8 the call of the fiddle, 9-16 the wide song over half the drums, 17-24 lute and fiddle take turns.
// Second round: 25-32 the call again, from a flute and hammered strings over a bass that sinks, 33-40 horns sing what the
// song didn't say, 41-48 fiddle and zither chase each other back to the beginning.

const call = "D5e F5e G5e A5q. G5e F5e | G5e F5e D5e F5q. D5e C5e | C5e D5e F5e G5q. F5e G5e";

/**
 * Eight bars in two halves of four, sung once, by the fiddle in bars 9 to 16. The first half
 * climbs to C6 and ends with a quarter rest to breathe in; the second starts on D6, the highest
 * note, and comes down to a long A5. The marks for the rise to f and then to ff are part of the
 * string, so the part only sets the level it starts from. The bass moves in long notes under it,
 * and its last bar is four plain A1 quarters, which lead out of the held note.
 */
const song = `
  /F5h. G5e A5e | G5h. F5e G5e | /A5h /C6h | A5h. rq |
  <f /D6q. C6e A5q G5q | F5q. G5e /D5h | C5q D5q F5q G5q | <ff /A5w`;

/**
 * Silent bars for the parts that wait, with bar lines between them but none at the ends. The
 * sections here are eight bars long, so the counts are multiples of eight: rest(24) keeps flute
 * and hammers out of the whole first round and lets them in on bar 25, while the horns add another
 * rest(8) and start on 33. Keep to those multiples when moving an entry, or the part will come in
 * across the section.
 */
const rest = (bars) => Array(bars).fill("rw").join(" | ");

/**
 * Turns each note into a bar of its own, so the number of notes is the number of bars. The bar is
 * eight eighths on one pitch, with the accent mark on the 1st, 4th and 7th, which splits it into 3
 * + 3 + 2. For D4 that is D4e> D4e D4e D4e> D4e D4e D4e> D4e. Where the lute needs eight bars but
 * wants a rest at the very end, it passes seven notes and writes the eighth bar out by hand. The
 * bass uses it too, for the last eight bars, so both then lean on the same beats.
 */
const limp = (...notes) => notes.map((n) => `${n}e> ${n}e ${n}e ${n}e> ${n}e ${n}e ${n}e> ${n}e`).join(" | ");

/** The bass of the second round: it leaves out the beat that the first one leans on. */
const push = (...pairs) => pairs.map(([a, b]) => `${a}e re ${a}e ${a}e re ${a}e ${b}q`).join(" | ");

/**
 * Two rows of 48 bars, sixteen signs to the bar, that are meant to interlock: in bar 1 the low row
 * strikes on sixteenths 1, 4, 7, 11 and 13, the higher one on 3, 9 and 15, so no stroke covers
 * another. From bar 9 the low row thins out to the 1st and the 15th, to leave room for the song.
 * Bars 16, 32, 40 and 48 end in four low sixteenths while the higher row is silent, and that run
 * announces the next section. Drums and skins share this object, so edit it for both.
 */
const beat = {
  C3: `
    X..x ..X. ..x. x... | X..x ..X. ..x. .... | X..x ..X. ..x. x... | X..x ..X. X... x.x. |
    X..x ..X. ..x. x... | X..x ..X. ..x. .... | X..x ..X. ..x. x... | X..x ..X. X.x. x.x. |
    X... .... .... ..x. | X... .... .... ..x. | X... .... .... ..x. | X... .... ..x. ..x. |
    X... .... .... ..x. | X... .... ..x. ..x. | X... ..x. ..x. ..x. | X... x... X.x. xxxx |
    X..x ..X. ..x. x... | X... .... X..x ..x. | X..x ..X. ..x. x... | X... .... X..x ..x. |
    X..x ..X. ..x. x... | X... .... X..x ..x. | X..X ..X. X..X ..X. | X..X ..X. X... .... |
    X... ..x. .... ..x. | X... ..x. ..x. .... | X... ..x. .... ..x. | X... ..x. ..X. x.x. |
    X... ..x. .... ..x. | X... ..x. ..x. .... | X... ..x. .... ..x. | X... x... X.x. xxxx |
    X... .... X... .... | X... .... X... ..x. | X... .... X... .... | X... .... X..x ..x. |
    X... .... X... .... | X... .... X... ..x. | X... ..x. X... ..x. | X... x... X.x. xxxx |
    X..x ..X. X... .... | X..x ..X. ..x. x... | X..x ..X. X... .... | X..x ..X. ..x. x... |
    X..x ..X. X... .... | X..x ..X. ..x. x... | X..X ..X. X..X ..X. | X..X ..X. X.x. xxxx`,
  A3: `
    ..o. .... o... ..o. | % | % | ..o. .... ..oo .o.o | ..o. .... o... ..o. | % | % | ..o. .... .... .... |
    .... .... x... .... | % | % | % | % | % | % | .... .... .... .... |
    ..o. .... o... ..o. | .... x.oo .... .... | ..o. .... o... ..o. | .... x.oo .... .... | ..o. .... o... ..o. | .... x.oo .... .... | .oo. oo.o .oo. oo.o | .oo. oo.o .... .... |
    .... x... .... x... | % | % | .... x... .... .... | .... x... .... x.o. | % | % | .... .... .... .... |
    .... .... x... .... | % | % | % | .... x... .... x... | % | % | .... .... .... .... |
    ..o. .... .o.o ..o. | .... x.oo .... x... | ..o. .... .o.o ..o. | .... x.oo .... x... | ..o. .... .o.o ..o. | .... x.oo .... x... | .oo. oo.o .oo. oo.o | .... .... .... ....`,
};

/**
 * Six sections of eight bars, about 87 seconds at this tempo. In bars 17 to 22 the zither has the
 * odd bars and holds a half note in the even ones; the fiddle waits for that half to pass before
 * it answers. From 41 to 46 they trade places: the fiddle runs in the odd bars, the zither in the
 * even ones. Both times they join for the last two bars. Bars 24 and 48 stand on A, with C sharp
 * in the strings, which pulls back to the D that bars 25 and 1 begin on.
 */
export default {
  bpm: 132,
  bars: 48,
  seed: 23,
  room: { length: 1.3, bright: 5200 },
  parts: {
    fiddle: {
      instrument: "fiddle",
      level: -2,
      room: 0.3,
      breath: true,
      legato: 1.02,
      loose: 0.009,
      from: 250,
      to: 6000,
      tune: `
        f ${call} | /A5h. rq | D5e F5e G5e A5q. C6e A5e | G5e A5e F5e D5q. F5e G5e | G5e F5e D5e C5q. D5e C5e | D5h. rq |
        f ${song} |
        rw | mf rh re A5e G5e F5e | rw | rh re G5e F5e D5e | rw | rh re A5e C6e A5e | <f /D6h. C6q | /A5h. rq |
        ${rest(8)} | ${rest(8)} |
        f D5e D5s D5s F5e D5e G5e F5e D5e C5e | rw | C5e C5s C5s E5e C5e F5e E5e C5e A4e | rw |
        Bb4e Bb4s Bb4s D5e Bb4e F5e D5e Bb4e A4e | rw | <ff G5e F5e D5e G5e F5e D5e G5e F5e | /A5h. rq`,
    },
    zither: {
      instrument: "koto",
      level: -2,
      room: 0.2,
      ring: 0.4,
      strum: 0.014,
      tune: `
        mp ${call} | <mf A4+D5+A5q A5e G5e F5e G5e A5e C6e | mp D5e F5e G5e A5q. C6e A5e | G5e A5e F5e D5q. F5e G5e | G5e F5e D5e C5q. D5e C5e | D4+A4+D5q D5e C5e A4e C5e D5q |
        p D5e F5e Bb4e D5e F5e D5e Bb4e D5e | C5e E5e G4e C5e E5e C5e G4e C5e | C5e E5e A4e C5e E5e C5e A4e C5e | D5e F5e A4e D5e F5e D5e A4e D5e |
        D5e G5e Bb4e D5e G5e D5e Bb4e D5e | D5e F5e Bb4e D5e F5e D5e Bb4e D5e | C5e E5e G4e C5e E5e C5e G4e C5e | <mf D5e A5e E5e A5e D5e A5e E5e A5e |
        f D5e D5s D5s F5e D5q. A4e C5e | D5h rh | C5e C5s C5s E5e C5q. G4e A4e | C5h rh | D5e D5s D5s F5e D5q. F5e G5e | A5h rh | G5e F5e D5e G5e F5e D5e G5e F5e | <ff A5h~ A5q> rq |
        p D4+A4+F5h. rq | rw | E4+G4+C5h. rq | rh E5q C5q | F4+Bb4+D5h. rq | rw | E4+G4+C5h. rq | D4+A4+D5h. rq |
        mp G4e Bb4e D5e Bb4e G4e Bb4e D5e Bb4e | F4e Bb4e D5e Bb4e F4e Bb4e D5e Bb4e | G4e C5e E5e C5e G4e C5e E5e C5e | A4e D5e F5e D5e A4e D5e F5e D5e |
        <mf G4e Bb4e D5e Bb4e G4e Bb4e D5e Bb4e | G4e Bb4e Eb5e Bb4e G4e Bb4e Eb5e Bb4e | A4e C#5e E5e C#5e A4e C#5e E5e C#5e | A4e C#5e E5e A5e E5e C#5e A4q |
        f D4+A4+D5h rh | D5e F5e A5e F5e D5e A4e D5q | C4+G4+C5h rh | C5e E5e G5e E5e C5e G4e C5q |
        Bb3+F4+Bb4h rh | G4e Bb4e D5e G5e D5e Bb4e G4q | G5e F5e D5e G5e F5e D5e G5e F5e | <ff A5h~ A5q> rq`,
    },
    lute: {
      instrument: "shamisen",
      level: -6,
      room: 0.1,
      ring: 0.12,
      loose: 0.004,
      tune: `
        mf ${limp("D4", "Bb3", "C4", "A3", "D4", "Bb3", "C4", "D4")} |
        rw | rw | rw | p D4e D4e D4e D4e D4e D4e D4e D4e | <f ${limp("G3", "Bb3", "C4", "A3")} |
        f ${limp("D4", "D4", "C4", "C4", "Bb3", "Bb3", "G3")} | A3e> A3e A3e A3e> A3e A3e A3e> re |
        ${rest(8)} | mf D4q rq D4e D4e rq | Bb3q rq Bb3e Bb3e rq | C4q rq C4e C4e rq | D4q rq D4e D4e rq |
        <f G3q rq G3e G3e Bb3q | Eb4q rq Eb4e Eb4e rq | E4q rq E4e E4e rq | A3e> A3e A3e A3e> A3e A3e A3e> re |
        f ${limp("D4", "D4", "C4", "C4", "Bb3", "G3", "G3")} | A3e> A3e A3e A3e> A3e A3e A3e> re`,
    },
    hammers: {
      instrument: "dulcimer",
      level: -4,
      room: 0.15,
      ring: 0.25,
      from: 200,
      tune: `
        ${rest(24)} |
        mf ${call} | A5e E5e C5e A4e C5e E5e A5q | <f D5e F5e G5e A5q. C6e A5e | G5e A5e F5e D5q. F5e G5e | G5e F5e D5e C5q. D5e C5e | D5h. rq |
        ${rest(8)} | ${rest(8)}`,
    },
    flute: {
      instrument: "shakuhachi",
      level: -2,
      room: 0.3,
      breath: true,
      legato: 1.02,
      loose: 0.01,
      tune: `
        ${rest(24)} |
        mf ${call} | /A5h. rq | <f F5h. G5e A5e | /D5h. F5e G5e | E5h. D5e C5e | D5h. rq |
        ${rest(8)} | ${rest(8)}`,
    },
    horns: {
      instrument: "horns",
      level: -1,
      room: 0.35,
      legato: 1.01,
      loose: 0.01,
      tune: `
        ${rest(24)} | ${rest(8)} |
        f Bb4h. A4e G4e | F4h. G4e A4e | G4q. A4e C5h | A4h. rq |
        <ff D5q. C5e Bb4q G4q | Bb4q. G4e Eb5h | E5q C#5q A4q G4q | A4h. rq |
        ${rest(8)}`,
    },
    strings: {
      instrument: "strings",
      level: -8,
      room: 0.25,
      to: 4500,
      tune: `
        mf D4+A4h. A4q | D4+F4h. F4q | E4+G4h. G4q | E4+A4w | D4+A4h. A4q | D4+F4h. F4q | E4+G4w | D4+A4w |
        mp D4+F4+Bb4w | E4+G4+C5w | E4+A4+C5w | F4+A4w | <f D4+G4+Bb4w | F4+Bb4w | E4+G4+C5w | <ff D4+E4+A4w |
        mf F4+A4e' rq F4+A4e' rq F4+A4e' re | F4+A4w | E4+G4e' rq E4+G4e' rq E4+G4e' re | E4+G4w | D4+F4e' rq D4+F4e' rq D4+F4e' re | D4+F4w | <f D4+G4w | C#4+E4+A4h. rq |
        p D4+F4w | D4+A4w | E4+G4w | E4+A4w | D4+F4w | D4+G4w | E4+G4w | D4+A4w |
        mp D4+G4w | D4+F4w | E4+G4w | F4+A4w | <f D4+G4w | Eb4+G4w | E4+A4w | C#4+E4+A4w |
        mf F4+A4e' rq F4+A4e' rq F4+A4e' re | F4+A4w | E4+G4e' rq E4+G4e' rq E4+G4e' re | E4+G4w | D4+F4e' rq D4+F4e' rq D4+F4e' re | D4+G4w | <f D4+G4w | C#4+E4+A4h. rq`,
    },
    bass: {
      instrument: "guitar",
      level: -5,
      room: 0.05,
      loose: 0.004,
      tune: `
        f D2q. D2q. D2q | Bb1q. Bb1q. Bb1q | C2q. C2q. C2q | A1q. A1q. A1q | D2q. D2q. D2q | Bb1q. Bb1q. Bb1q | C2q. C2q. C2q | D2q. D2q. A1q |
        mf Bb1h. Bb1q | C2h. C2q | A1h. A1q | D2h. D2q | G2h. G2q | Bb1h. Bb1q | C2h. C2q | A1q A1q A1q A1q |
        f D2q. D2q. D2q | D2q. D2q. A1q | C2q. C2q. C2q | C2q. C2q. G2q | Bb1q. Bb1q. Bb1q | Bb1q. Bb1q. F2q | G2q. G2q. G2q | A1q. A1q. A1q |
        f ${push(["D2", "A1"], ["D2", "D2"], ["C2", "G2"], ["C2", "C2"], ["Bb1", "F2"], ["G2", "D2"], ["C2", "G2"], ["D2", "A1"])} |
        mf G2h D2h | Bb1h F2h | C2h G2h | D2h A2h | G2h D2h | Eb2h Bb1h | A1h E2h | A1q A1q A1q A1q |
        f ${limp("D2", "D2", "C2", "C2", "Bb1", "G2", "G2", "A1")}`,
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
      room: 0.12,
      loose: 0.004,
      from: 300,
      hits: {
        E5: "X..x ..x. .... .... | % | % | % | % | % | % | % | .... .... x... .... | % | % | % | % | % | % | x... x... x... x... | X..x ..x. .... .... | % | % | % | % | % | x..x ..x. x..x ..x. | x..x ..x. x... .... | .... x... .... x... | % | % | % | % | % | % | .... x... x.x. .... | .... .... x... .... | % | % | % | % | % | % | x... x... x... x... | X..x ..x. .... .... | % | % | % | % | % | x..x ..x. x..x ..x. | x..x ..x. x... ....",
        A4: "o.xo o.xo o.xo o.xo | % | % | % | % | % | % | % | o.x. o.x. o.x. o.x. | % | % | % | % | % | % | oooo xxxx xxxx XXXX | o.xo o.xo o.xo o.xo | % | % | % | % | % | % | o.xo o.xo o... .... | ..x. ..x. ..x. ..x. | % | % | % | o.x. o.x. o.x. o.x. | % | % | % | x... x... x... x... | % | % | % | o.x. o.x. o.x. o.x. | % | % | oooo xxxx xxxx XXXX | o.xo o.xo o.xo o.xo | % | % | % | % | % | % | o.xo o.xo oooo xxxx",
      },
    },
  },
};
