/*
 * Checks one or two names in each of the three preset lookups; the tint of 1 must come last in the
 * colour list, and stand alone for an element without a preset.
 */
import { expect, test } from "vitest";
import {
  getImmortalBurst,
  getParticleConfigFromElement,
  getParticleConfigFromParticleType,
} from "./particle-presets";

test("a burst by element or by particle, the skill's own colour among the others", () => {
  expect(getParticleConfigFromElement("ice", 1)).toMatchObject({
    quantity: 10,
    color: [0x88ddff, 0xaaeeff, 1],
  });
  // Immortals' skills burst a little differently.
  expect(getParticleConfigFromParticleType("blood", 1)).toMatchObject({ quantity: 10, gravityY: 50 });
  expect(getImmortalBurst("blood", 1)).toMatchObject({ quantity: 8, gravityY: 100 });
  expect(getParticleConfigFromElement("water", 1)).toMatchObject({ quantity: 10, color: [1] });
});
