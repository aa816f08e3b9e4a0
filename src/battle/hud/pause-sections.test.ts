/*
 * Tries the layout at its exact limit. Section "a" takes 94 and a gap of 8, so "b" starts at 202
 * and ends at 260: it is shown with a bottom of 260, and at 259 only the five lines of "a" are
 * left.
 */
import { expect, test } from "vitest";
import { layOutSections } from "./pause-sections";

const section = (title: string, count: number) => ({
  title,
  color: "#FFFFFF",
  items: Array.from({ length: count }, (_, i) => `${title}${i + 1}`),
});

test("three lines of each section, and from the first that doesn't fit on none at all", () => {
  const lines = layOutSections([section("a", 5), section("b", 2), section("c", 1)], 100, 260);
  expect(lines.map(({ text, y }) => [text, y])).toEqual([
    ["a", 100],
    ["a1", 122],
    ["a2", 140],
    ["a3", 158],
    ["...還有 2 個", 176],
    ["b", 202],
    ["b1", 224],
    ["b2", 242],
  ]);
  expect(layOutSections([section("a", 5), section("b", 2), section("c", 1)], 100, 259)).toHaveLength(5);
});
