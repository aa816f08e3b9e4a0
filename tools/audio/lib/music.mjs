import { addTo, convolve, dice, fadeOut, filter, fromDb, gain, hall, limit, RATE, seconds } from "./dsp.mjs";
import { encode, encodeLoop, writeWav } from "./files.mjs";
import { play } from "./instruments.mjs";
import { course, loudness, onPhone } from "./loudness.mjs";
import { readDrum, readTune } from "./notation.mjs";
import { CEILING, ROLES } from "./roles.mjs";

const LEAD = 0.5; // seconds before the first beat, for grace notes and players who come early
const SEAM = 0.035; // the loop begins this much before its first beat, where nothing is struck

/** Turns written notes into played ones: a pulse, small errors, strummed chords, grace notes, tremolo. */
function perform(notes, part, bpm, beatsPerBar, random) {
  const { loose = 0.007, strum = 0.016, ring = 0 } = part;
  const wander = () => (random() + random() + random() - 1.5) / 1.5;
  const played = [];
  for (const note of notes) {
    const beat = note.at % beatsPerBar;
    const pulse = beat === 0 ? 6 : Number.isInteger(beat) ? 1 : -4;
    const at = LEAD + (note.at * 60) / bpm + wander() * loose + (note.strum ?? 0) * strum;
    const length = (note.length * 60) / bpm;
    const loud = note.loud + pulse + wander() * 6 + (note.accent ? 16 : 0);
    const base = { pitch: note.pitch, slide: note.slide };
    if (note.grace) {
      played.push({ at: at - 0.075, length: 0.08 + ring * 0.3, pitch: note.grace, loud: loud - 14 });
    }
    if (note.tremolo) {
      const strokes = Math.max(2, Math.round(length / 0.088));
      for (let i = 0; i < strokes; i++) {
        const swell = 9 * Math.sin((Math.PI * i) / strokes) - (i % 2 ? 27 : 21);
        const start = at + (i * length) / strokes + wander() * 0.004;
        played.push({ ...base, at: start, length: 0.11, loud: i ? loud + swell : loud });
      }
    } else {
      played.push({
        ...base,
        at,
        length: note.short ? length * 0.45 : length * (part.legato ?? 0.98) + ring,
        loud,
      });
    }
  }
  return played;
}

function read(part, beatsPerBar) {
  if (part.hits) {
    const lines = Object.entries(part.hits).map(([note, line]) => readDrum(line, beatsPerBar, note));
    return { notes: lines.flatMap((line) => line.notes), beats: lines.map((line) => line.beats) };
  }
  const tunes = [part.tune].flat().map((tune) => readTune(tune, beatsPerBar));
  return { notes: tunes.flatMap((tune) => tune.notes), beats: tunes.map((tune) => tune.beats) };
}

/** All notes of a score by part, checked to be of one length. */
function readScore(score) {
  const { beatsPerBar = 4, bars } = score;
  return Object.entries(score.parts).map(([name, part]) => {
    const { notes, beats } = read(part, beatsPerBar);
    for (const length of beats) {
      if (length !== bars * beatsPerBar)
        throw new Error(`${name} has ${length / beatsPerBar} bars, not ${bars}`);
    }
    return { name, part, notes };
  });
}

/**
 * A slow hand on the fader: brings what is soft or loud half the way to the mean, as a phone plays it. It hears the
 * loop's end before its beginning, so that the seam stays even; silence isn't lifted.
 */
function ride(sound) {
  const [step, around] = [0.5, 3];
  const reach = seconds(around / 2);
  const joined = new Float32Array(sound.length + 2 * reach);
  joined.set(sound.subarray(-reach));
  joined.set(sound, reach);
  joined.set(sound.subarray(0, reach), reach + sound.length);
  const loud = course(onPhone([joined]), step, around);
  const mean = loudness(onPhone([sound]));
  const moves = loud.map((level) => Math.min(8, (mean - level) / 2));
  return sound.map((sample, i) => {
    const place = i / seconds(step);
    const [before, after] = [Math.floor(place), Math.ceil(place)].map((at) => moves[at % moves.length]);
    return sample * fromDb(before + (after - before) * (place % 1));
  });
}

/**
 * Plays a score and mixes it as a loop: whatever still rings at the end rings on in the beginning.
 * `level` of a part is its loudness in the mix in dB, `room` how much of it the hall gives back, `from` and `to`
 * the band that is left to it. `treble` brightens the whole by so many dB, `even` rides the fader.
 * One channel serves: a phone held upright plays one, and sound is held unpacked.
 */
export async function mix(score) {
  const { bpm, beatsPerBar = 4, bars, seed = 1, room = {} } = score;
  const length = seconds((bars * beatsPerBar * 60) / bpm);
  const random = dice(seed);
  const performed = readScore(score).map(({ name, part, notes }) => ({
    name,
    part,
    played: perform(notes, part, bpm, beatsPerBar, random),
  }));
  const mixed = new Float32Array(length);
  const sent = new Float32Array(length);
  await Promise.all(
    performed.map(async ({ part, played }) => {
      const raw = await play(part.instrument, played, { breath: part.breath });
      let stem = new Float32Array(length);
      addTo(stem, raw, -seconds(LEAD - SEAM), 1, true);
      if (part.from) stem = filter(stem, "highpass", part.from, { loop: true });
      if (part.to) stem = filter(stem, "lowpass", part.to, { loop: true });
      stem = gain(stem, fromDb(part.level - 30 - loudness([stem])));
      addTo(mixed, stem);
      addTo(sent, stem, 0, part.room ?? 0.2);
    }),
  );
  addTo(mixed, convolve(sent, hall(room.length ?? 2, room), true));
  const open = filter(mixed, "highpass", 45, { loop: true });
  const bright = score.treble ? filter(open, "highshelf", 4500, { db: score.treble, loop: true }) : open;
  const clean = score.even ? ride(bright) : bright;
  const [finished] = limit([gain(clean, fromDb(ROLES.music - loudness([clean])))], CEILING - 1, true);
  return finished;
}

/** Makes the file of a score: a loop, unless the piece is heard `once` and ends in its own silence. */
export async function makeMusic(score, wav, mp3) {
  const sound = await mix(score);
  if (sound.length < RATE) throw new Error(`${mp3} came out empty`);
  if (!score.once) {
    await encodeLoop(sound, wav, mp3, 5);
    return;
  }
  await writeWav(wav, [fadeOut(sound, 2)]);
  await encode(wav, mp3, 5);
}
