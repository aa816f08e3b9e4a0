// Something is at the door. A pulse that won't settle, strings that hold their breath, and her call with one note gone
// wrong (B flat for B): the mother who asks so politely who she might be.

import { FIRST, octaves, SECOND } from "../themes/her-call.mjs";

/**
 * Works on the written text before readTune parses it, so chords and grace notes change too, while
 * B in other octaves stays. Pitch 71 becomes 70 and lengths are untouched, so the bars still add
 * up.
 */
const wrong = (tune) => tune.replaceAll("B4", "Bb4");
/**
 * Writes one bar of three beats: two short eighths, a quarter rest and a short quarter (0.5 + 0.5
 * + 1 + 1). In another metre readTune would refuse it. Both arguments are bare note names, since
 * the lengths are added here.
 */
const pulse = (low, high) => {
  const step = `${low}+${octaves(low, 1)}e'`;
  return `${step} ${step} rq ${high}q'`;
};

/**
 * Every part has to fill 24 bars of 3 beats, 72 in all, or readScore throws; "%" counts as a bar,
 * and a drum bar takes 12 steps. The loop lasts 72 * 60 / 104, about 41.5 seconds. A mark such as
 * "<mf" is the goal of a change that starts at the mark before: in the pulse, mp (63) at beat 24
 * grows to mf (76) at beat 36, so a note at beat 30 gets 69.5.
 */
export default {
  file: "assets/audio/story/BGM-02",
  bpm: 104,
  beatsPerBar: 3,
  bars: 24,
  seed: 52,
  room: { length: 2.2, bright: 3800 },
  parts: {
    pulse: {
      instrument: "pizzicato",
      level: -2,
      room: 0.25,
      ring: 0.2,
      loose: 0.005,
      tune: `
        mp ${pulse("E3", "B3")} | % | ${pulse("E3", "C4")} | ${pulse("E3", "B3")} |
        p ${pulse("E3", "G3")} | % | ${pulse("E3", "F3")} | % |
        mp ${pulse("E3", "B3")} | % | ${pulse("F3", "C4")} | ${pulse("E3", "B3")} |
        <mf ${pulse("E3", "B3")} | ${pulse("F3", "C4")} | ${pulse("E3", "B3")} | ${pulse("F3", "C4")} |
        mf ${pulse("C3", "G3")} | ${pulse("D3", "A3")} | ${pulse("F3", "C4")} | % |
        mp ${pulse("E3", "B3")} | ${pulse("E3", "F3")} | <p ${pulse("E3", "E3")} | E3q' rh`,
    },
    zither: {
      instrument: "koto",
      level: -1,
      room: 0.4,
      ring: 0.9,
      strum: 0.03,
      tune: `
        mp rh. | rh B4e C5e | B4h. | rh. | rh. | % | % | rh E4e F4e |
        (E4)F4h. | E4h. | rh. | rh. |
        mf rq B4e C5e B4e A4e | C5h. | rq E5e F5e E5e C5e | F5h~ rq |
        E5q C5q G4q | D5q A4q F4q | C5h. | F4+C5h. | mp E4+B4h. | rh. | % | %`,
    },
    fiddle: {
      instrument: "fiddle",
      level: -5,
      room: 0.6,
      breath: true,
      legato: 1.02,
      loose: 0.015,
      from: 250,
      to: 3600,
      tune: `
        rh. | % | % | % |
        mp ${wrong(FIRST)} | rh. | % |
        rh. | % | % | % | % | % | % | % |
        mf ${wrong(SECOND)} | <p F4h. | _h. | rh. | % | % | %`,
    },
    strings: {
      instrument: "tremoloStrings",
      level: -10,
      room: 0.5,
      to: 3000,
      legato: 1.03,
      tune: `
        rh. | % | pp E4+B4h. | _h. | E4+G4h. | _h. | rh. | % |
        pp E4+B4h. | _h. | <p F4+C5h. | E4+B4h. |
        p E4+B4h. | F4+C5h. | <mp E4+B4h. | F4+C5h. |
        mp E4+G4h. | D4+A4h. | <p F4+C5h. | _h. | pp E4+B4h. | _h. | rh. | rh.`,
    },
    skin: {
      instrument: "tom",
      level: -8,
      room: 0.35,
      from: 110,
      hits: {
        C3: `x... .... .... | .... .... .... | x... .... .... | .... .... ..o. |
          x... .... .... | .... .... .... | % | .... .... o.o. |
          x... .... .... | .... .... .... | x... .... .... | .... .... ..o. |
          x... .... ..o. | x... .... .... | x... .... ..o. | x... ..o. o.o. |
          X... .... .... | x... .... .... | X... .... .... | .... .... .... | x... .... .... | .... .... .... | % | %`,
      },
    },
  },
};
