import { convolve, dice, filter, hall, RATE, seconds } from "../lib/dsp.mjs";
import { play } from "../lib/instruments.mjs";
import { pitch, readTune } from "../lib/notation.mjs";
import { air, BOWL, breath, IRON, JADE, layers, strike, touchOfRoom, WOOD } from "../lib/synth.mjs";
import { FIRST, HOME, SECOND, THIRD } from "../themes/her-call.mjs";

// What one hears in the sealed immortal's story, by the tags of its script.

const hz = (name) => 440 * 2 ** ((pitch(name) - 69) / 12);
const recipe = (role) => (tag, length, make) => ({ file: `assets/audio/story/${tag}`, role, length, make });
const story = recipe("story");
const place = recipe("place");
const hush = recipe("hush");

/** A sound and its echo from the mountains. */
const farAway = (sound, amount, length = 3) =>
  layers([0, sound], [0, convolve(sound, hall(length, { bright: 2600, delay: 0.04 })), amount]);

/** Wind: it comes and goes, never twice in the same way, and sings higher when it blows harder. */
function wind({ length, pace, from, to, start = 0, seed }) {
  const force = (t) =>
    0.55 + 0.3 * Math.sin(pace * t + start) + 0.15 * Math.sin(2.7 * pace * t + 1) * Math.sin(0.9 * t);
  return air({
    length,
    seed,
    q: 2.5,
    tone: (t) => from + (to - from) * force(t),
    course: (t) => Math.min(1, t / 0.8) * force(t) ** 1.5,
  });
}

/** Some of a kind, each at its own moment: `make(random)` makes one. */
function scatter(seed, count, length, make) {
  const random = dice(seed);
  return layers(
    ...Array.from({ length: count }, () => [random() * length, make(random), 0.4 + 0.6 * random()]),
  );
}

const flap = (random) =>
  breath({
    from: 420 + 300 * random(),
    to: 260,
    q: 0.9,
    decay: 0.16 + 0.1 * random(),
    attack: 0.02,
    seed: Math.ceil(1000 * random()),
  });

const pluck = (instrument, list, tail = 2) =>
  play(
    instrument,
    list.map(([at, name, loud = 80, length = 2]) => ({ at, length, pitch: pitch(name), loud })),
    { tail },
  );

/** A tune without its waits, so that it fits into one silence. */
async function tell(tune, beat) {
  const { notes } = readTune(tune, 3);
  const plucked = notes.map((note) => ({ ...note, at: note.at * beat, length: note.length * beat + 1.4 }));
  return play("koto", plucked, { tail: 2 });
}

/** Thunder rolls in lumps, and each comes from further off. */
function thunder(length, seed) {
  const lump = (t) => 0.55 + 0.45 * Math.sin(9 * t + 2 * Math.sin(5.3 * t + seed));
  return air({
    length,
    seed,
    q: 0.7,
    tone: (t) => 420 - (270 * t) / length,
    course: (t) => Math.min(1, t / 0.05) * Math.exp((-2.4 * t) / length) * lump(t),
  });
}

/** A throat of stone: rough pulses through two hollows. */
function growl(length, seed) {
  const random = dice(seed);
  const out = new Float32Array(seconds(length));
  let phase = 0;
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    const rise = Math.sin((Math.PI * t) / length);
    phase += (62 + 34 * rise + 10 * (random() - 0.5)) / RATE;
    const rough = 0.65 + 0.35 * Math.sin(2 * Math.PI * 23 * t);
    out[i] = ((phase % 1) ** 3 - 0.25 + 0.25 * (random() - 0.5)) * rise * rough;
  }
  return layers(
    [0, filter(out, "bandpass", 430, { q: 2.5 }), 1],
    [0, filter(out, "bandpass", 980, { q: 3 }), 0.7],
    [0, filter(out, "lowpass", 260), 0.5],
  );
}

const sparrow = (random) => {
  const from = 2700 + 900 * random();
  const peep = strike({ from, to: from * 1.25, glide: 0.02, decay: 0.09, attack: 0.008 });
  return layers([0, peep], [0.1, peep, 0.8], ...(random() < 0.5 ? [[0.19, peep, 0.6]] : []));
};

const cluck = (from, decay) =>
  strike({
    from,
    to: from * 0.72,
    glide: 0.03,
    decay,
    attack: 0.008,
    partials: [
      [1, 1],
      [2, 0.6, 0.8],
      [3, 0.45, 0.6],
      [4, 0.2, 0.5],
    ],
  });

export default {
  // The banner stirs, though there is no wind: cloth, and something old that hums in it.
  "SFX-01": story("SFX-01", 2.4, () =>
    farAway(
      layers(
        [0, breath({ from: 380, to: 1500, q: 0.9, decay: 0.5, attack: 0.13, seed: 31 }), 0.9],
        [0.2, breath({ from: 900, to: 300, q: 0.8, decay: 0.35, attack: 0.02, seed: 32 }), 0.8],
        [0.22, strike({ from: hz("E3"), decay: 2.2, attack: 0.25, partials: BOWL }), 0.18],
        [0.22, strike({ from: hz("B4"), decay: 1.9, attack: 0.4, partials: BOWL }), 0.2],
      ),
      0.25,
      1.6,
    ),
  ),

  // Wind in a bed sheet on its pole.
  "SFX-03": place("SFX-03", 6, () =>
    layers(
      [0, wind({ length: 6, pace: 1.5, from: 260, to: 760, seed: 33 }), 0.5],
      [0.3, scatter(34, 7, 1.1, flap), 0.5],
      [2.9, scatter(35, 9, 1.3, flap), 0.6],
    ),
  ),

  // Night on the mountain: a hollow of air, and a temple bell that somebody strikes far below.
  "SFX-04": place("SFX-04", 6.5, () =>
    layers(
      [0, wind({ length: 6.5, pace: 0.8, from: 240, to: 560, start: 2, seed: 36 }), 0.12],
      [
        0.7,
        filter(
          farAway(strike({ from: hz("G4"), decay: 5, attack: 0.03, partials: BOWL }), 0.5),
          "lowpass",
          1600,
        ),
        0.5,
      ],
    ),
  ),

  // Something is wrong: a blow on a skin, and the air that it drives before it.
  "SFX-06": story("SFX-06", 0.9, () =>
    touchOfRoom(
      layers(
        [0, strike({ from: 390, to: 150, glide: 0.04, decay: 0.5, partials: WOOD }), 0.9],
        [0, breath({ from: 1500, to: 320, q: 0.7, decay: 0.5, attack: 0.003, seed: 37 }), 0.9],
        [0.13, strike({ from: 300, to: 130, glide: 0.04, decay: 0.5, partials: WOOD }), 0.5],
      ),
      0.25,
    ),
  ),

  // She holds her breath. One string, and then nothing.
  "SFX-07": hush("SFX-07", 3, async () =>
    farAway(
      layers(
        [0, breath({ from: 1300, to: 600, q: 0.8, decay: 0.9, attack: 0.3, seed: 38 }), 0.12],
        [0.35, await pluck("koto", [[0, "E4", 62, 2.4]]), 9],
      ),
      0.35,
      2.4,
    ),
  ),

  // The stove: soup that is about to catch, and wood that takes its time.
  "SFX-08": place("SFX-08", 6.5, () =>
    layers(
      [0, wind({ length: 6.5, pace: 2.3, from: 400, to: 900, seed: 39 }), 0.05],
      [
        0.2,
        scatter(40, 75, 6, (random) => {
          const from = 330 + 420 * random();
          return strike({ from, to: from * 1.5, glide: 0.05, decay: 0.08 + 0.06 * random(), attack: 0.008 });
        }),
        0.28,
      ],
      [
        0.1,
        scatter(41, 22, 6, (random) =>
          breath({
            from: 2200 + 2500 * random(),
            q: 1.2,
            decay: 0.02 + 0.02 * random(),
            attack: 0.0005,
            seed: Math.ceil(1000 * random()),
          }),
        ),
        0.3,
      ],
    ),
  ),

  // Her call the other way up: a question, and nobody helps with the answer.
  "SFX-09": story("SFX-09", 2.2, async () =>
    farAway(
      await pluck("koto", [
        [0, "B4", 74],
        [0.42, "D5", 84],
      ]),
      0.25,
      1.8,
    ),
  ),

  // What lives in the hills doesn't talk.
  "SFX-10": story("SFX-10", 1.4, () =>
    touchOfRoom(
      layers(
        [0, growl(1.05, 42), 1],
        [1, breath({ from: 1100, to: 500, q: 0.9, decay: 0.3, attack: 0.03, seed: 43 }), 0.35],
      ),
      0.25,
    ),
  ),

  // The chain pulls tight: iron, a crack, and the thunder that it's made of.
  "SFX-12": story("SFX-12", 4, () =>
    farAway(
      layers(
        [0, strike({ from: 830, decay: 0.5, partials: IRON }), 0.22],
        [0.09, strike({ from: 640, decay: 0.7, partials: IRON }), 0.26],
        [0.12, breath({ from: 3600, to: 500, q: 0.7, decay: 0.35, attack: 0.001, seed: 44 }), 0.9],
        [0.16, thunder(3.6, 45), 1.1],
      ),
      0.3,
    ),
  ),

  // She gives her name, and for the first time the theme is whole.
  "SFX-13": story("SFX-13", 9.5, async () => {
    const bar = (part) => part.split(" | ")[0];
    const low = await pluck(
      "harp",
      [
        ["G3", 0],
        ["C4", 3],
        ["C4", 6],
        ["D4", 9],
        ["G3", 12],
        ["D4", 12.1],
      ].map(([name, beat]) => [0.58 * beat, name, 58, 2.5]),
    );
    const tune = await tell(`mf ${[FIRST, SECOND, THIRD].map(bar).join(" | ")} | <mp ${HOME}`, 0.58);
    return farAway(layers([0, tune, 1], [0, low, 0.8]), 0.3, 2.6);
  }),

  // A nail goes into old wood, and what it holds stays.
  "SFX-14": story("SFX-14", 1.5, () => {
    const blow = layers(
      [0, strike({ from: 1650, decay: 0.09, partials: IRON }), 0.3],
      [0, strike({ from: 540, to: 430, glide: 0.01, decay: 0.22, partials: WOOD }), 0.8],
      [0, strike({ from: 205, to: 180, glide: 0.02, decay: 0.5, partials: WOOD }), 0.7],
    );
    return touchOfRoom(layers([0, blow, 0.8], [0.5, blow, 1]), 0.35);
  }),

  // The last thread gives way, and she scatters into light.
  "SFX-15": story("SFX-15", 3.4, async () =>
    farAway(
      layers(
        [0, await pluck("koto", [[0, "E6", 110, 0.1]], 0.2), 8],
        [0.02, strike({ from: 2600, to: 700, glide: 0.05, decay: 0.14 }), 0.2],
        [0.1, breath({ from: 900, to: 6000, q: 1.4, decay: 2.4, attack: 0.7, seed: 46 }), 0.16],
        [
          0.15,
          scatter(47, 34, 2.2, (random) => {
            const name = ["G5", "A5", "B5", "D6", "E6", "G6"][Math.floor(6 * random())];
            return strike({ from: hz(name), decay: 0.5 + 0.5 * random(), attack: 0.01, partials: JADE });
          }),
          0.12,
        ],
      ),
      0.35,
      2.4,
    ),
  ),

  // The lock breaks: three hundred years of iron fall, and it grows light.
  "SFX-16": story("SFX-16", 3.6, () =>
    farAway(
      layers(
        [0, strike({ from: 260, to: 90, glide: 0.06, decay: 0.6, partials: WOOD }), 0.9],
        [0, breath({ from: 3000, to: 600, q: 0.7, decay: 0.4, attack: 0.001, seed: 48 }), 0.8],
        [0, strike({ from: 520, decay: 0.9, partials: IRON }), 0.4],
        [
          0.12,
          scatter(49, 14, 0.9, (random) =>
            strike({ from: 700 + 1100 * random(), decay: 0.2 + 0.2 * random(), partials: IRON }),
          ),
          0.22,
        ],
        ...["G4", "D5", "G5", "B5"].map((name, i) => [
          0.5 + 0.12 * i,
          strike({ from: hz(name), decay: 2.8, attack: 0.35, partials: BOWL }),
          0.2,
        ]),
      ),
      0.3,
    ),
  ),

  // Morning: sparrows, a little wind, and somebody's hen.
  "SFX-17": place("SFX-17", 6, () =>
    layers(
      [0, wind({ length: 6, pace: 1.2, from: 500, to: 1100, start: 1, seed: 50 }), 0.06],
      [0.3, scatter(51, 9, 5, sparrow), 0.16],
      [1.7, cluck(560, 0.13), 0.3],
      [1.95, cluck(600, 0.12), 0.26],
      [2.45, cluck(540, 0.14), 0.3],
      [2.68, cluck(700, 0.3), 0.3],
    ),
  ),
};
