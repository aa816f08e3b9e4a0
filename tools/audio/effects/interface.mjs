import { play } from "../lib/instruments.mjs";
import { pitch } from "../lib/notation.mjs";
import { breath, IRON, JADE, layers, strike, touchOfRoom, WOOD } from "../lib/synth.mjs";

const pluck = (instrument, ...notes) =>
  play(
    instrument,
    notes.map(([at, name, loud = 90, length = 0.5]) => ({ at, length, pitch: pitch(name), loud })),
    { tail: 0.3 },
  );

export default {
  // A fingertip on a small wooden fish: heard on every press, so it is over at once.
  sfx_button_click: {
    role: "interface",
    length: 0.07,
    make: () =>
      layers(
        [0, strike({ from: 1250, to: 1060, glide: 0.008, decay: 0.075, partials: WOOD })],
        [0, breath({ from: 3200, q: 1.5, decay: 0.012, attack: 0.0005 }), 0.25],
      ),
  },

  // Two jade slips touch: a fifth upwards, the choice is made.
  sfx_skill_select: {
    role: "interface",
    length: 0.42,
    make: async () =>
      touchOfRoom(
        layers(
          [0, await pluck("koto", [0, "D5", 80], [0.07, "A5", 100]), 14],
          [0.07, strike({ from: 1760, decay: 0.35, partials: JADE }), 0.22],
          [0, breath({ from: 2500, to: 6000, q: 1.2, decay: 0.16, attack: 0.05 }), 0.12],
        ),
        0.15,
      ),
  },

  // A buckle closes: leather, then a clasp.
  sfx_equip: {
    role: "interface",
    length: 0.3,
    make: () =>
      layers(
        [0, breath({ from: 900, to: 1500, q: 1.1, decay: 0.08, attack: 0.012, seed: 3 }), 0.7],
        [0.055, strike({ from: 620, to: 480, glide: 0.01, decay: 0.06, partials: WOOD }), 0.7],
        [0.06, strike({ from: 2350, decay: 0.26, partials: IRON }), 0.22],
        [0.085, strike({ from: 1560, decay: 0.05, partials: IRON }), 0.3],
      ),
  },
};
