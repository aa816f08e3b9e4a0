// Battle of mortals: the title's theme at a run, over a plain of the dead. It stays for five minutes, so the drums
// leave air, the melody rests in every third phrase, and nothing screams.
// First round: bars 1-4 the plain, 5-12 the theme twice, 13-20 a long-breathed lament, 21-24 gathering.
// Second round, by night: 25-28 the plain, 29-36 the fiddle sings the theme low, 37-44 flute and lute answer each other,
// 45-48 gathering for the next round.

const theme = `
  A5q G5e E5e D5e. E5s C5q | D5e. E5s G5e A5e E5h |
  A5q C6e A5e G5e. A5s E5q | D5e. C5s D5e E5e A4h`;

/** The same an octave lower, for the lute and the fiddle. */
const low = theme.replace(/\d/g, (octave) => octave - 1);

/**
 * Joins whole rests with bar lines: rest(3) gives rw | rw | rw, open at both ends. The number has
 * to be the exact count of silent bars. The flute's rest(11) puts its pickup into bar 12, and one
 * bar more or less would move everything behind it.
 */
const rest = (bars) => Array(bars).fill("rw").join(" | ");

/**
 * Bars of broken chords for the hammers. An entry with one chord keeps it for the whole bar, one
 * with two changes at the half: amF goes from A3 E4 A4 E4 to F3 C4 A4 C4. Only gAm isn't eight
 * even eighths; it ends on a quarter, 3 + 1 beats, and so closes the four bars of the day.
 */
const pulse = {
  am: "A3e E4e A4e E4e G4e E4e A4e E4e",
  em: "E3e B3e G4e B3e E4e B3e G4e B3e",
  f: "F3e C4e A4e C4e G4e C4e A4e C4e",
  amF: "A3e E4e A4e E4e F3e C4e A4e C4e",
  gEm: "G3e D4e G4e D4e E3e B3e G4e B3e",
  fC: "F3e C4e A4e C4e C4e G4e E4e G4e",
  gAm: "G3e D4e G4e D4e A3e E4e A4q",
  dmAm: "D3e A3e F4e A3e A3e E4e A4e E4e",
  amEm: "A3e E4e A4e E4e E3e B3e G4e B3e",
};
/**
 * The chords beneath the theme, one to each half bar. Bass and strings make the same changes in
 * bars 5 to 12, so a chord altered here has to be altered there too.
 */
const day = `${pulse.amF} | ${pulse.gEm} | ${pulse.fC} | ${pulse.gAm}`;
/**
 * The roots climb D, E, F and step back to E, together with the bass. The last bar is 2 + 1 beats
 * and a quarter rest, which leaves a gap before the next round.
 */
const gathering = `D3e A3e F4e A3e D4e A3e F4e A3e | ${pulse.em} | ${pulse.f} | E3e B3e E4e B3e E4q rq`;

/** Half a bar of the lute at night. */
const trot = (a, b, c) => `${a}e ${a}s ${a}s ${b}e ${c}e`;
/**
 * The names are matched by position, so the order of the calls counts. A3, C4, E4 become A3e A3s
 * A3s C4e E4e, which is two beats; pulse.am, by contrast, is a full bar.
 */
const [am, dm, em] = [trot("A3", "C4", "E4"), trot("D4", "F4", "A4"), trot("E4", "G4", "B4")];
/**
 * Two halves stand side by side in each bar, with no bar line between them. The lute plays these
 * four bars twice, from bar 29, and the hammers take up the same chords for the second pass, in
 * bars 33 to 36.
 */
const night = `${am} ${am} | ${dm} ${am} | ${am} ${em} | ${dm} ${am}`;

/**
 * Brings its own marks, mp and a rise to f in the third bar, as the zither's and the strings'
 * versions do; the three should swell together. Three bars are grouped 1.5 + 1.5 + 1 like the
 * bass, and the fourth stops after three beats.
 */
const luteGathers = `
  mp D4e D4e F4e D4q. G4e A4e | E4e E4e G4e E4q. A4e B4e |
  <f F4e F4e A4e F4q. C5e D5e | E5e> E5e> D5e> E5q.> rq`;
/**
 * Root, fifth and octave, with no third: D A D, E B E, F C F. The last chord lasts a single beat
 * and leaves three empty.
 */
const zitherGathers = "mp D4+A4+D5h. rq | E4+B4+E5h. rq | <f F4+C5+F5h. rq | mf E4+B4+E5q> rq rh";
/**
 * Dotted quarters, two to a bar and then a plain one: 1.5 + 1.5 + 1 beats. It carries no mark of
 * its own, unlike the three parts that swell above it.
 */
const bassGathers = "D2q. D2q. A2q | E2q. E2q. B2q | F2q. F2q. C3q | E2e E2e E2e E2q. rq";
/**
 * Supplies the thirds that the zither leaves out: F over D, G over E, A over F. The closing E gets
 * only its fifth, and no other part adds a third there either.
 */
const stringsGather = "mp D4+F4w | E4+G4w | <f F4+A4w | E4+B4h rh";

/**
 * Sixteen signs make a bar, one for each sixteenth, and a dot is silence: X..x ..x. strikes on the
 * 1st, 4th and 7th. The rows break into lines differently, but both must come to 48 bars. In bars
 * 24 and 48 the low row stops halfway, and two last sixteenths in the high row lead into the next
 * round. Taiko and tom both read this object, so a stroke changed here changes in both.
 */
const beat = {
  C3: `
    X..x ..x. .... .... | X..x ..x. ..x. .... | X..x ..x. .... .... | X..x ..x. ..x. x.x. |
    X... ..x. X... .... | X... ..x. X..x .... | X... ..x. X... .... | X... ..x. X..x ..x. |
    X... ..x. X... .... | X... ..x. X..x .... | X... ..x. X... .... | X... ..x. X..x x.x. |
    X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. ..o. |
    X... .... ..x. .... | X... .... ..x. .... | X... .... ..x. ..x. | X... ..x. X... x.x. |
    X..x ..x. .... .... | X..x ..x. ..x. .... | X..x ..x. X.x. x.x. | X.X. X.X. .... .... |
    x..x .... .... .... | % | % | x..x .... x.x. xxxx |
    X..x ..x. ..x. .... | X..x ..x. ..x. ..o. | X..x ..x. ..x. .... | X..x ..x. X.x. x.x. |
    X..x ..x. ..x. .... | X..x ..x. ..x. ..o. | X..x ..x. ..x. .... | X..x ..x. X.x. xxxx |
    X... .... .... ..x. | X... .... .... .... | X..x ..X. ..x. .... | X... ..x. x.x. .... |
    X... .... .... ..x. | X... .... .... .... | X..x ..X. ..x. .... | X..x ..X. X... x.x. |
    X..x ..x. .... .... | X..x ..x. ..x. .... | X..x ..x. X.x. x.x. | X.X. X.X. .... ....`,
  G3: `
    .... .... o... o.o. | .... .... .... o.o. | .... .... o... o.o. | .... .... .... .... |
    .... x... .... x.o. | .... x... .... x.o. | .... x... .... x.o. | .... x... .... x... |
    .... x... .... x.o. | .... x... .... x.o. | .... x... .... x.o. | .... x... .... .... |
    .... x... .... x... | % | % | % | % | % | % | .... x... .... .... |
    .... .... o... o.o. | .... .... .... o.o. | .... .... .... .... | .... .... .... ..oo |
    .... .... .... .... | .... .... .... o.o. | .... .... .... .... | .... .... .... .... |
    ..o. .... x... ..o. | % | % | ..o. .... .... .... | ..o. .... x... ..o. | % | % | ..o. .... .... .... |
    .... .... x... .... | % | ..o. .... x... o.o. | .... x... .... .... |
    .... .... x... .... | % | ..o. .... x... o.o. | .... .... .... .... |
    .... .... o... o.o. | .... .... .... o.o. | .... .... .... .... | .... .... .... ..oo`,
};

/**
 * 48 bars of four beats at 118 take about 98 seconds, so five minutes mean roughly three passes,
 * and bar 48 has to lead back into bar 1. The hum keeps out of the theme, bars 5 to 12 and 29 to
 * 36, and out of both gatherings. From bar 37 the flute and the lute take two bars each in turn;
 * the rests in one are the room for the other, so they have to be moved together.
 */
export default {
  bpm: 118,
  bars: 48,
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
        mf A3e A3e C4e A3q. D4e E4e | D4e D4e F4e D4q. E4e F4e | A3e A3e C4e A3q. D4e E4e | <mf F4e E4e C4e A3e E4e> E4e> B3q |
        mf ${low} | <f ${low} |
        p rh re E4e A4e E4e | rw | rh re C5e B4e A4e | rw | rh re E4e A4e E4e | rw | rh re C5e A4e F4e | rw |
        ${luteGathers} |
        p rw | rh re D4e F4e A4e | rw | <mf re E4e F4e E4e B3q E4q |
        mp ${night} | <mf ${night} |
        rw | rw | f D5e D5s D5s F5e D5e A4e D5e F5e A5e | G#4e B4e E5e B4e G#4e B4e E4q |
        rw | rw | E5e E5s E5s F5e E5e D5e C5e B4e G#4e | A4e A4s A4s C5e B4e A4h |
        ${luteGathers}`,
    },
    zither: {
      instrument: "koto",
      level: 0,
      room: 0.2,
      ring: 0.7,
      strum: 0.02,
      tune: `
        f A3+E4+A4w | rh F4e A4e D5e F5e | A3+E4+A4w | F4+C5h E4+B4+E5h |
        f ${theme} | ${theme} |
        p E4+A4+E5h. rq | F4+A4+D5h. rq | E4+A4+C5h. rq | F4+C5h E4+B4h | E4+A4+E5h. rq | F4+A4+D5h. rq | F4+A4+C5h. rq | E4+G#4+B4h. rq |
        ${zitherGathers} |
        mf A3+E4+A4w | D4+F4+A4w | A3+E4+A4w | F4+C5h E4+G#4+B4h |
        mp rw | rh rq A5e E5e | rw | rh rq C5e E5e | f ${theme} |
        p F4+A4+D5h. rq | E4+A4+C5h. rq | F4+A4+D5h. rq | E4+G#4+B4h. rq | F4+A4+C5h. rq | F4+A4+D5h. rq | E4+G#4+B4h. rq | E4+A4+C5h. rq |
        ${zitherGathers}`,
    },
    hammers: {
      instrument: "dulcimer",
      level: -7,
      room: 0.15,
      ring: 0.2,
      from: 200,
      tune: `
        ${rest(4)} | mp ${day} | ${day} | ${rest(8)} | ${gathering} |
        ${rest(8)} | mp ${pulse.am} | ${pulse.dmAm} | ${pulse.amEm} | ${pulse.dmAm} | ${rest(8)} | ${gathering}`,
    },
    // Nobody stands there.
    hum: {
      instrument: "hum",
      level: -3,
      room: 0.5,
      legato: 1.03,
      to: 3000,
      tune: `
        mf A3+E4w | A3+D4w | A3+E4w | A3+C4h G#3+B3h | ${rest(8)} |
        A3+E4w | A3+D4w | A3+E4w | A3+C4h G#3+B3h | A3+E4w | A3+D4w | A3+C4w | G#3+B3w | ${rest(4)} |
        A3+E4w | A3+D4w | A3+E4w | A3+C4h G#3+B3h | ${rest(8)} |
        A3+D4w | A3+E4w | A3+D4w | G#3+E4w | A3+C4w | A3+D4w | G#3+E4w | A3+E4w | ${rest(4)}`,
    },
    flute: {
      instrument: "shakuhachi",
      level: -2,
      room: 0.35,
      breath: true,
      legato: 1.02,
      loose: 0.01,
      tune: `
        ${rest(11)} | rh <mf A4e B4e C5e D5e |
        mf E5h. D5e C5e | /D5h. F5e E5e | C5q. D5e /E5h | F5q E5q D5q. B4e |
        <f /A5h. G5e E5e | F5q. E5e /D5h | C5q. D5e F5q A5q | mf /G#5h. rq |
        ${rest(12)} | ${rest(4)} |
        f /D5h. E5e F5e | E5q. C5e A4h | rw | rw | /A5h. G5e F5e | F5q. E5e /D5h | rw | rw |
        ${rest(4)}`,
    },
    fiddle: {
      instrument: "fiddle",
      level: -2,
      room: 0.3,
      breath: true,
      legato: 1.02,
      loose: 0.01,
      from: 250,
      to: 5000,
      tune: `
        ${rest(26)} | rh mp E4e D4e E4q | F4h E4q G#4q |
        f ${low} |
        mf /C5q. B4e A4q G4q | F4q. G4e A4h | /C5h B4q. G4e | F4q A4q /A4h |
        ${rest(12)}`,
    },
    bass: {
      instrument: "guitar",
      level: -5,
      room: 0.05,
      loose: 0.004,
      tune: `
        mf A2q. A2q. E2q | D2q. D2q. A2q | A2q. A2q. E2q | F2q. F2e E2q. E2e |
        A2q. A2e F2q. F2e | G2q. G2e E2q. E2e | F2q. F2e C3q. C3e | G2q. G2e A2q. A2e |
        A2q. A2e F2q. F2e | G2q. G2e E2q. E2e | F2q. F2e C3q. C3e | G2q. G2e A2q. A2e |
        A2q. A2q. E2q | D2q. D2q. A2q | A2q. A2q. E2q | F2h E2h | A2q. A2q. E2q | D2q. D2q. A2q | F2q. F2q. C3q | E2q. E2q. B2q |
        ${bassGathers} |
        A2w | D2w | A2w | F2h E2h |
        A2q C3q E3q C3q | D3q F2q A2q C3q | A2q G2q E2q G2q | D2q F2q A2q E2q |
        A2q C3q E3q C3q | D3q F2q A2q C3q | A2q G2q E2q G2q | D2q F2q A2q E2q |
        D2h D2q A2q | A2h A2q E2q | D2h D2q F2q | E2h E2q B2q | F2h F2q C3q | D2h D2q A2q | E2h E2q G#2q | A2h A2q E2q |
        ${bassGathers}`,
    },
    strings: {
      instrument: "strings",
      level: -13,
      room: 0.3,
      to: 3500,
      legato: 1.03,
      tune: `
        p rw | rw | E4+A4w | F4+A4h E4+G#4h |
        mp E4+A4h F4+A4h | D4+G4h E4+G4h | F4+A4h E4+G4h | D4+G4h E4+A4h | E4+A4h F4+A4h | D4+G4h E4+G4h | F4+A4h E4+G4h | D4+G4h E4+A4h |
        E4+A4w | F4+A4w | E4+A4w | F4+A4h E4+G#4h | E4+A4w | F4+A4w | F4+C5w | E4+G#4+B4w |
        ${stringsGather} |
        p rw | rw | E4+A4w | F4+A4h E4+G#4h |
        A3+E4w | D4+F4h C4+E4h | C4+E4h B3+E4h | D4+F4h C4+E4h | <mf E4+A4w | F4+A4h E4+A4h | E4+A4h E4+G4h | F4+A4h E4+A4h |
        D4+F4w | C4+E4w | D4+F4w | D4+G#4w | F4+A4w | D4+F4w | D4+G#4w | C4+A4w |
        ${stringsGather}`,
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
        E5: `
          .... .... x... .... | % | % | .... .... x... x... | .... x..o .... x... | % | % | % | % | % | % | % |
          .... .... .... x... | % | % | % | % | % | % | .... x..o .... x... | .... .... x... .... | % | % | x.x. x.x. .... .... |
          .... .... .... .... | % | % | % | x..x ..x. .... .... | % | % | % | % | % | % | % |
          .... .... x... .... | % | % | % | % | % | % | .... x..o .... x... | .... .... x... .... | % | % | x.x. x.x. .... ....`,
        A4: `
          o.x. o.x. o.x. o.x. | % | % | % | % | % | % | % | % | % | % | % |
          ..x. ..x. ..x. ..x. | % | % | % | % | % | % | o.x. o.x. o.x. o.x. | % | % | % | .... .... ..x. o.x. |
          .... .... .... .... | % | % | .... .... x.x. x.x. | o.xo o.xo o.xo o.xo | % | % | % | % | % | % | % |
          ..x. ..x. ..x. ..x. | % | % | % | % | % | % | o.x. o.x. o.x. o.x. | % | % | % | .... .... ..x. o.x.`,
      },
    },
  },
};
