import { play } from "../lib/instruments.mjs";
import { pitch } from "../lib/notation.mjs";
import { BOWL, breath, IRON, JADE, layers, strike, touchOfRoom, WOOD } from "../lib/synth.mjs";

/** Notes [start, name, loudness, seconds] on one instrument. */
const notes = (instrument, ...list) =>
  play(
    instrument,
    list.map(([at, name, loud = 90, length = 1]) => ({ at, length, pitch: pitch(name), loud })),
    { tail: 0.4 },
  );

/** Chips of shell or stone, each at its own moment and pitch. */
const chips = (list, partials) =>
  layers(
    ...list.map(([at, from, gain]) => [
      at,
      strike({ from, to: from * 0.86, glide: 0.006, decay: 0.045, partials }),
      gain,
    ]),
  );

export default {
  // A run up the strings that lands on its highest note. It comes thirty times a battle, so it's quick.
  sfx_level_up: {
    role: "news",
    length: 0.85,
    make: async () =>
      touchOfRoom(
        layers(
          [
            0,
            await notes(
              "koto",
              [0, "D5", 70],
              [0.055, "E5", 74],
              [0.11, "G5", 80],
              [0.165, "A5", 88],
              [0.23, "D6", 108],
            ),
            16,
          ],
          [0.23, strike({ from: pitchHz("D6"), decay: 0.7, partials: JADE }), 0.22],
          [0.05, breath({ from: 1800, to: 6500, q: 1.5, decay: 0.3, attack: 0.12 }), 0.1],
        ),
        0.18,
      ),
  },

  // Two hammer blows, and the finished piece rings.
  sfx_craft_success: {
    role: "news",
    length: 0.95,
    make: async () =>
      touchOfRoom(
        layers(
          [0, strike({ from: 1180, decay: 0.14, partials: IRON }), 0.6],
          [0, breath({ from: 1500, q: 0.9, decay: 0.03 }), 0.5],
          [0.17, strike({ from: 1180, decay: 0.16, partials: IRON }), 0.75],
          [0.17, breath({ from: 1500, q: 0.9, decay: 0.03, seed: 9 }), 0.6],
          [0.36, await notes("dulcimer", [0, "A4", 90], [0.012, "D5", 90], [0.024, "A5", 96]), 16],
          [0.36, strike({ from: pitchHz("D6"), decay: 0.6, partials: BOWL }), 0.3],
        ),
        0.12,
      ),
  },

  // Spirit flows into the blade: a quick glide upwards, and the metal answers with a bright, trembling fifth.
  sfx_enhance_success: {
    role: "news",
    length: 1,
    make: async () =>
      touchOfRoom(
        layers(
          [0, breath({ from: 600, to: 5200, q: 3, decay: 0.5, attack: 0.2, seed: 5 }), 0.7],
          [
            0.22,
            await notes("koto", [0, "G4", 96], [0.035, "D5", 100], [0.07, "G5", 104], [0.105, "D6", 108]),
            14,
          ],
          [0.3, strike({ from: pitchHz("D6"), decay: 0.8, partials: IRON }), 0.16],
          [0.3, strike({ from: pitchHz("G5"), decay: 0.75, partials: BOWL }), 0.22],
          [0.3, strike({ from: pitchHz("G5") * 1.006, decay: 0.7, partials: BOWL }), 0.16],
        ),
        0.15,
      ),
  },

  // The glow goes out: a crack, then two dull notes that sink.
  sfx_enhance_fail: {
    role: "news",
    length: 0.62,
    make: async () =>
      touchOfRoom(
        layers(
          [0, breath({ from: 2600, to: 700, q: 0.9, decay: 0.09, attack: 0.001, seed: 4 }), 0.9],
          [
            0,
            chips(
              [
                [0, 1500, 0.5],
                [0.03, 1120, 0.4],
              ],
              WOOD,
            ),
          ],
          [0.09, await notes("shamisen", [0, "A4", 92, 0.2], [0.17, "E4", 84, 0.4]), 18],
          [0.26, strike({ from: 360, to: 270, glide: 0.08, decay: 0.28, partials: WOOD }), 0.5],
        ),
        0.1,
      ),
  },

  // A latch, a lid of old wood, and a glimpse of what lies inside.
  sfx_chest_open: {
    role: "news",
    length: 1.05,
    make: async () =>
      touchOfRoom(
        layers(
          [
            0,
            chips(
              [
                [0, 900, 0.8],
                [0.05, 640, 0.9],
              ],
              WOOD,
            ),
          ],
          [0, strike({ from: 1900, decay: 0.09, partials: IRON }), 0.3],
          [0.1, creak(), 0.5],
          [0.36, strike({ from: 330, to: 240, glide: 0.02, decay: 0.14, partials: WOOD }), 0.9],
          [
            0.42,
            await notes("harp", [0, "D5", 78], [0.055, "G5", 82], [0.11, "A5", 88], [0.165, "D6", 98]),
            11,
          ],
          [0.585, strike({ from: pitchHz("D6"), decay: 0.5, partials: JADE }), 0.2],
          [0.42, breath({ from: 3500, to: 6800, q: 1.8, decay: 0.4, attack: 0.08 }), 0.1],
        ),
        0.15,
      ),
  },

  // The shell taps, cracks and gives way; somebody small says hello.
  sfx_pet_hatch: {
    role: "news",
    length: 0.95,
    make: () =>
      touchOfRoom(
        layers(
          [
            0,
            chips(
              [
                [0, 2100, 0.5],
                [0.13, 2350, 0.6],
                [0.21, 1900, 0.8],
                [0.235, 2700, 0.6],
                [0.26, 1600, 0.9],
              ],
              WOOD,
            ),
          ],
          [0.2, breath({ from: 3000, to: 1800, q: 1, decay: 0.09, attack: 0.001 }), 0.5],
          [0.42, chirp(1150, 1750, 0.1), 0.7],
          [0.56, chirp(1300, 2250, 0.16), 0.8],
        ),
        0.15,
      ),
  },

  // The creature turns in a spiral of wind and stands there, grown.
  sfx_pet_evolve: {
    role: "news",
    length: 1.35,
    make: async () =>
      touchOfRoom(
        layers(
          [0, breath({ from: 500, to: 4800, q: 2, decay: 0.75, attack: 0.45, seed: 2 }), 0.4],
          [
            0,
            await notes(
              "harp",
              [0, "D4", 60],
              [0.08, "A4", 64],
              [0.16, "D5", 70],
              [0.24, "E5", 76],
              [0.32, "A5", 84],
              [0.4, "D6", 90],
            ),
            9,
          ],
          [
            0.52,
            await notes("koto", [0, "D4", 100], [0.01, "A4", 100], [0.02, "D5", 104], [0.03, "A5", 108]),
            13,
          ],
          [0.52, strike({ from: pitchHz("D5"), decay: 1, partials: BOWL }), 0.5],
          [0.52, strike({ from: 190, to: 120, glide: 0.04, decay: 0.25, partials: WOOD }), 0.7],
        ),
        0.18,
      ),
  },

  // A thought lights up: one quick grace note and a clear bell.
  sfx_inspiration: {
    file: "assets/audio/sfx/inspiration",
    role: "news",
    length: 0.95,
    make: async () =>
      touchOfRoom(
        layers(
          [0, strike({ from: pitchHz("A5"), decay: 0.3, partials: JADE }), 0.4],
          [0.075, strike({ from: pitchHz("E6"), decay: 0.85, partials: BOWL }), 0.8],
          [0.075, await notes("glockenspiel", [0, "E6", 90, 0.8]), 5],
          [0, breath({ from: 4000, to: 7000, q: 2, decay: 0.2, attack: 0.06 }), 0.1],
        ),
        0.15,
      ),
  },
};

function pitchHz(name) {
  return 440 * 2 ** ((pitch(name) - 69) / 12);
}

/** Dry wood that gives way in little jerks. */
function creak() {
  const jerks = [0, 0.032, 0.06, 0.084, 0.105, 0.124, 0.141, 0.157, 0.172, 0.186, 0.2, 0.215, 0.232];
  return layers(
    ...jerks.map((at, i) => [
      at,
      strike({ from: 480 + i * 26, to: 430 + i * 26, glide: 0.01, decay: 0.035, partials: WOOD }),
      0.4 + 0.04 * i,
    ]),
  );
}

function chirp(from, to, decay) {
  return strike({
    from,
    to,
    glide: decay * 0.35,
    decay: decay * 1.8,
    attack: 0.02,
    partials: [
      [1, 1],
      [2, 0.22],
      [3, 0.08],
    ],
  });
}
