/*
 * Renders a list of notes to one channel of samples. play turns the notes into timed MIDI events,
 * midiFile sorts and packs them into a single track, fluidsynth plays that file through the
 * soundfont, and the two channels it gives back are averaged. Times stay in seconds until midiFile
 * rounds them to ticks. Each call works in a temporary folder of its own, so several can run side
 * by side.
 */
import { mkdtemp, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { RATE } from "./dsp.mjs";
import { readWav, run } from "./files.mjs";

const SOUNDFONT = process.env.SOUNDFONT ?? "/usr/share/sounds/sf2/FluidR3_GM.sf2";

/** Programs of the soundfont by the names that scores use; drums are notes of a kit. */
const PROGRAMS = {
  celesta: 8,
  glockenspiel: 9,
  musicBox: 10,
  vibraphone: 11,
  marimba: 12,
  xylophone: 13,
  bells: 14,
  dulcimer: 15,
  guitar: 24,
  pluckedBass: 32,
  contrabass: 43,
  tremoloStrings: 44,
  pizzicato: 45,
  harp: 46,
  timpani: 47,
  strings: 48,
  slowStrings: 49,
  choir: 52,
  hum: 53,
  trombone: 57,
  horns: 60,
  flute: 73,
  panFlute: 75,
  shakuhachi: 77,
  ocarina: 79,
  warmPad: 89,
  choirPad: 91,
  bowedPad: 92,
  haloPad: 94,
  sitar: 104,
  banjo: 105,
  shamisen: 106,
  koto: 107,
  kalimba: 108,
  fiddle: 110,
  shanai: 111,
  tinkleBell: 112,
  steelDrum: 114,
  woodblock: 115,
  taiko: 116,
  tom: 117,
  reverseCymbal: 119,
  kit: "kit 0",
  orchestraKit: "kit 48",
};

const TICKS = 1000; // a tick is a millisecond: 1000 a beat at 60 beats a minute

function chunk(name, bytes) {
  const head = Buffer.alloc(8);
  head.write(name, "latin1");
  head.writeUInt32BE(bytes.length, 4);
  return Buffer.concat([head, bytes]);
}

/**
 * Seven bits a byte, highest first, the top bit set on all but the last: 200 becomes 0x81 0x48.
 * The value must not be negative, as shifting would never bring it to zero.
 */
function variable(value) {
  const bytes = [value & 127];
  for (let rest = value >> 7; rest; rest >>= 7) bytes.unshift((rest & 127) | 128);
  return bytes;
}

function midiFile(events) {
  // 0x0f4240 is 1,000,000 microseconds a beat; together with TICKS a beat in the header this makes
  // a tick a millisecond.
  const bytes = [0, 0xff, 0x51, 3, 0x0f, 0x42, 0x40];
  let now = 0;
  // At equal times `order` decides: releases (0) come before bends and controllers (1), and these
  // before strikes (2), so a repeated pitch isn't cut off by the end of the note before.
  for (const event of events.sort((a, b) => a.at - b.at || a.order - b.order)) {
    const at = Math.max(0, Math.round(event.at * TICKS));
    bytes.push(...variable(at - now), ...event.bytes);
    now = at;
  }
  bytes.push(0, 0xff, 0x2f, 0);
  const head = Buffer.from([0, 0, 0, 1, TICKS >> 8, TICKS & 255]);
  return Buffer.concat([chunk("MThd", head), chunk("MTrk", Buffer.from(bytes))]);
}

/**
 * 8192 is the middle and 4096 a semitone, for a bend range of two semitones: -2 gives 0, and +2 is
 * held at 16383.
 */
const bend = (channel, semitones) => {
  const value = Math.max(0, Math.min(16383, Math.round(8192 + semitones * 4096)));
  return [0xe0 | channel, value & 127, value >> 7];
};

/**
 * Plays notes {at, length, pitch, loud} (seconds) on one instrument, dry.
 * `slide` bends a note up from a whole tone below; `breath` lets long notes swell and tremble as a player would.
 */
export async function play(instrument, notes, { breath = false, tail = 3 } = {}) {
  const program = PROGRAMS[instrument];
  if (program === undefined) throw new Error(`no instrument "${instrument}"`);
  const kit = typeof program === "string";
  const events = [];
  const add = (at, order, ...bytes) => events.push({ at, order, bytes });
  // Sliding notes have channels of their own, so that notes still ringing keep their pitch.
  const channels = kit ? [9] : [0, 1, 2, 3, 4];
  for (const channel of channels) {
    add(0, 0, 0xc0 | channel, kit ? Number(program.slice(4)) : program);
    add(0, 0, 0xb0 | channel, 91, 0);
    add(0, 0, 0xb0 | channel, 93, 0);
  }
  let slides = 0;
  for (const note of notes) {
    // Slides take channels 1 to 4 in turn; a fifth returns to channel 1 and bends whatever still
    // rings there.
    const channel = note.slide && !kit ? 1 + (slides++ % 4) : channels[0];
    // A strike of loudness 0 would count as a release, hence at least 1.
    const loud = Math.max(1, Math.min(127, Math.round(note.loud)));
    const end = note.at + note.length;
    if (note.slide) {
      for (let i = 0; i <= 10; i++) add(note.at + i * 0.014, 1, ...bend(channel, -2 * (1 - i / 10) ** 1.5));
    }
    if (breath) {
      for (let t = 0; t < note.length; t += 0.05) {
        const part = t / note.length;
        // A long note starts near 108, reaches 127 about two fifths of the way in and sinks to 92.
        const swell = note.length < 0.4 ? 112 : 92 + 35 * Math.sin(Math.PI * Math.min(1, 0.15 + part * 0.85));
        add(note.at + t, 1, 0xb0 | channel, 11, Math.round(Math.min(127, swell)));
        add(note.at + t, 1, 0xb0 | channel, 1, Math.round(Math.min(34, Math.max(0, (t - 0.35) * 60))));
      }
    }
    add(note.at, 2, 0x90 | channel, note.pitch, loud);
    add(end, 0, 0x80 | channel, note.pitch, 0);
  }
  const last = Math.max(...notes.map((note) => note.at + note.length));
  // Sounds nothing itself: it stretches the track by `tail` seconds so that the last notes can
  // ring out.
  add(last + tail, 3, 0xb0, 7, 100);
  const folder = await mkdtemp(join(tmpdir(), "score-"));
  try {
    const [midi, wav] = [join(folder, "notes.mid"), join(folder, "notes.wav")];
    await writeFile(midi, midiFile(events));
    const settings = ["synth.reverb.active=0", "synth.chorus.active=0", "synth.polyphony=256"];
    const options = settings.flatMap((setting) => ["-o", setting]);
    await run("fluidsynth", [
      "-niq",
      ...options,
      "-g",
      "0.5",
      "-r",
      String(RATE),
      "-O",
      "float",
      "-F",
      wav,
      SOUNDFONT,
      midi,
    ]);
    const channels = await readWav(wav);
    return channels[0].map((sample, i) => (sample + channels[1][i]) / 2);
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
