import { filter } from "../lib/dsp.mjs";
import { play } from "../lib/instruments.mjs";
import { pitch } from "../lib/notation.mjs";
import { BOWL, breath, layers, STONE, strike, touchOfRoom, WOOD } from "../lib/synth.mjs";

/**
 * An enemy bursts into ink: a drop and a puff of air. Thousands of them are heard, so they have no bite and no
 * tone that sticks, and the four differ only as drops differ.
 */
const inkDrop = (from, to, air, seed) => () =>
  filter(
    layers(
      [0, strike({ from, to, glide: 0.055, decay: 0.24, attack: 0.009 }), 0.6],
      [0.004, breath({ from: air, to: air * 0.45, q: 0.8, decay: 0.24, attack: 0.01, seed }), 0.8],
    ),
    "lowpass",
    3200,
  );

export default {
  sfx_enemy_death: { role: "crowd", length: 0.14, make: inkDrop(780, 330, 1500, 11) },
  sfx_enemy_death2: { role: "crowd", length: 0.14, make: inkDrop(680, 290, 1250, 12) },
  sfx_enemy_death3: { role: "crowd", length: 0.15, make: inkDrop(600, 260, 1700, 13) },
  sfx_enemy_death4: { role: "crowd", length: 0.13, make: inkDrop(880, 380, 1350, 14) },

  // A blow on the body: short and dull, with enough knuckle to be heard on a small speaker.
  sfx_player_hit: {
    role: "wound",
    length: 0.2,
    make: () =>
      layers(
        [
          0,
          strike({
            from: 440,
            to: 190,
            glide: 0.025,
            decay: 0.2,
            partials: [
              [1, 1],
              [1.52, 0.5, 0.6],
              [2.4, 0.3, 0.4],
            ],
          }),
          0.4,
        ],
        [0, strike({ from: 980, to: 560, glide: 0.015, decay: 0.16, partials: WOOD }), 1.1],
        [0, breath({ from: 2100, to: 800, q: 0.9, decay: 0.13, attack: 0.001 }), 2],
      ),
  },

  // A blow that only a shell of stone has felt: a dry clack and a little grit.
  sfx_stone_hit: {
    role: "crowd",
    length: 0.13,
    make: () =>
      layers(
        [0, strike({ from: 1500, to: 1150, glide: 0.01, decay: 0.09, partials: STONE }), 1],
        [0, strike({ from: 420, to: 300, glide: 0.02, decay: 0.12, partials: STONE }), 0.8],
        [0.004, breath({ from: 4200, to: 2200, q: 0.8, decay: 0.12, attack: 0.001, seed: 31 }), 0.9],
      ),
  },

  // Thunder in a jar: a crack, a deep push and falling dust.
  sfx_explosion: {
    role: "news",
    length: 0.95,
    make: () =>
      layers(
        [0, breath({ from: 2800, to: 500, q: 0.7, decay: 0.3, attack: 0.001, seed: 21 }), 1.6],
        [
          0,
          strike({
            from: 280,
            to: 62,
            glide: 0.08,
            decay: 0.6,
            partials: [
              [1, 1],
              [2, 0.5, 0.6],
              [3, 0.3, 0.4],
            ],
          }),
          0.9,
        ],
        [0.01, breath({ from: 1100, to: 260, q: 0.7, decay: 1.1, attack: 0.01, seed: 22 }), 1.6],
        [0.14, breath({ from: 2600, to: 1400, q: 0.8, decay: 0.6, attack: 0.12, seed: 23 }), 0.25],
      ),
  },

  // The world holds its breath: a struck bowl, and a flute far off that asks something.
  sfx_realm_event: {
    role: "news",
    length: 1.6,
    make: async () =>
      touchOfRoom(
        layers(
          [0, strike({ from: 293.7, decay: 1.5, attack: 0.004, partials: BOWL }), 0.55],
          [0, strike({ from: 587.3, decay: 1.3, attack: 0.004, partials: BOWL }), 0.55],
          [0, breath({ from: 600, to: 300, q: 0.8, decay: 0.12 }), 0.4],
          [
            0.28,
            await play(
              "shakuhachi",
              [
                { at: 0, length: 0.28, pitch: pitch("A4"), loud: 80 },
                { at: 0.26, length: 0.75, pitch: pitch("D5"), loud: 92, slide: true },
              ],
              { tail: 0.3 },
            ),
            5,
          ],
        ),
        0.25,
      ),
  },
};
