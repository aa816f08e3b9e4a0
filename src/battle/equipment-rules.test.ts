/*
 * Pins that a heavy attack penalty leaves 1, and that 162 is 120 + 30 + 10% of the old 120.
 */
import { expect, test } from "vitest";
import { attackOf, raisedMaximum } from "./equipment-rules";

test("equipment builds on the realm's attack and on the maximum as it was", () => {
  expect(attackOf("fanren", {})).toBe(12);
  expect(attackOf("lianqi", { attack: 10, attack_percent: 50 })).toBe(46);
  expect(attackOf("fanren", { attack: -50 })).toBe(1);
  expect(raisedMaximum(120, 30, 10)).toBe(162);
});
