// How scores are written.
//
// A tune is a string of notes, bars parted by "|":  "mf E5q. D5e B4h | A4q rq (G4)A4h~"
//   E5 F#4     pitch and octave          w h q e s   whole, half, quarter, eighth, sixteenth; "." dotted
//   r          rest                      _           hold the note before, also over a bar line
//   E3+B3q     notes struck together     (D5)E5q     a quick grace note before
//   /E5h       slide up into the note    E5h~        tremolo        E5q>  accent      E5e'  short
//   pp p mp mf f ff                      loudness from here on;  "<f" gets there gradually
//   %          the bar before once more
//
// A drum line is a string of sixteenths:  "X..o x..." with X hard, x normal, o soft; bars parted by "|".

const LENGTHS = { w: 4, h: 2, q: 1, e: 0.5, s: 0.25 };
const MARKS = { pp: 38, p: 50, mp: 63, mf: 76, f: 92, ff: 108 };
const HITS = { X: 112, x: 86, o: 56 };
const STEPS = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
const TOKEN = /^(\/)?(?:\(([^)]+)\))?(r|_|[A-G][#b]?\d(?:\+[A-G][#b]?\d)*)([whqes])(\.)?([~>']*)$/;

export function pitch(name) {
  const [, step, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!step) throw new Error(`"${name}" is no note`);
  return 12 * (Number(octave) + 1) + STEPS[step] + (sign === "#" ? 1 : sign === "b" ? -1 : 0);
}

function bars(text) {
  const list = text
    .split("|")
    .map((bar) => bar.trim())
    .filter(Boolean);
  list.forEach((bar, i) => {
    if (bar === "%") list[i] = list[i - 1];
  });
  return list;
}

/** Reads a tune into notes {at, length, pitch, loud, …}, times in beats. A bar that doesn't add up is an error. */
export function readTune(text, beatsPerBar) {
  const notes = [];
  const marks = [{ at: 0, loud: MARKS.mf, grow: false }];
  let held = [];
  const list = bars(text);
  list.forEach((bar, index) => {
    let at = index * beatsPerBar;
    for (const token of bar.split(/\s+/)) {
      const grow = token.startsWith("<");
      const mark = MARKS[grow ? token.slice(1) : token];
      if (mark) {
        marks.push({ at, loud: mark, grow });
        continue;
      }
      const match = TOKEN.exec(token);
      if (!match) throw new Error(`bar ${index + 1}: "${token}" can't be read`);
      const [, slide, grace, names, unit, dot, signs] = match;
      const length = LENGTHS[unit] * (dot ? 1.5 : 1);
      if (names === "_") for (const note of held) note.length += length;
      else {
        held = names === "r" ? [] : names.split("+").map((name) => ({ pitch: pitch(name) }));
        held.forEach((note, i) => {
          Object.assign(note, { at, length, strum: i, slide: Boolean(slide) });
          note.grace = grace && i === 0 ? pitch(grace) : undefined;
          note.tremolo = signs.includes("~");
          note.accent = signs.includes(">");
          note.short = signs.includes("'");
          notes.push(note);
        });
      }
      at += length;
    }
    const sum = at - index * beatsPerBar;
    if (Math.abs(sum - beatsPerBar) > 1e-6) throw new Error(`bar ${index + 1} has ${sum} beats: ${bar}`);
  });
  for (const note of notes) note.loud = loudAt(marks, note.at);
  return { notes, beats: list.length * beatsPerBar };
}

function loudAt(marks, at) {
  const next = marks.findIndex((mark) => mark.at > at);
  const last = marks[next < 0 ? marks.length - 1 : next - 1];
  const target = marks[next];
  if (!target?.grow) return last.loud;
  return last.loud + ((target.loud - last.loud) * (at - last.at)) / (target.at - last.at);
}

export function readDrum(text, beatsPerBar, note) {
  const notes = [];
  const list = bars(text);
  list.forEach((bar, index) => {
    const steps = bar.replaceAll(" ", "");
    if (steps.length !== beatsPerBar * 4) throw new Error(`drum bar ${index + 1} has ${steps.length} steps`);
    [...steps].forEach((step, i) => {
      if (step === ".") return;
      if (!HITS[step]) throw new Error(`drum bar ${index + 1}: "${step}" can't be read`);
      notes.push({ at: index * beatsPerBar + i / 4, length: 0.25, pitch: pitch(note), loud: HITS[step] });
    });
  });
  return { notes, beats: list.length * beatsPerBar };
}
