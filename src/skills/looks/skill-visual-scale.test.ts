/*
 * Pins the growth by level, the rounding and clamping, and the blend of colours with exact values.
 */
import { expect, test } from "vitest";
import { SkillVisualScale } from "./skill-visual-scale";

test("what is seen of a skill grows with its level, and by half once it has evolved", () => {
  const grown = [1, 3, 5].map((level) => SkillVisualScale.scaleFloat(10, level, false));
  expect(grown).toEqual([10, 14, 18]);
  // 3 * 1.8 * 1.5 is 8.1, cut to 8; the alpha below reaches 1.62 and is held at 1.
  expect(SkillVisualScale.scaleInt(3, 5, true)).toBe(8);
  expect(SkillVisualScale.scaleAlpha(0.6, 5, true)).toBe(1);
  const colorAt = (level: number, maxLevel = 5, isEvolved = false) =>
    SkillVisualScale.getColor(0x102030, 0x50ff30, 0xffffff, level, maxLevel, isEvolved);
  // Level 3 of 5 is halfway: green goes from 32 to 143.5, cut to 0x8f. A top level of 1 keeps the
  // base colour and avoids dividing by zero.
  expect([colorAt(1), colorAt(3), colorAt(5), colorAt(3, 1), colorAt(2, 5, true)]).toEqual([
    0x102030, 0x308f30, 0x50ff30, 0x102030, 0xffffff,
  ]);
});
