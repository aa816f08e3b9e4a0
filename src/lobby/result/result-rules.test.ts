/*
 * Pins down how numbers are shortened and how materials are summed up.
 */
import { expect, test } from "vitest";
import { formatNumber, sumUpMaterials } from "./result-rules";

test("large numbers are shortened to one decimal", () => {
  // 999,999 is still below a million, so it is rounded in thousands.
  expect([999, 1234, 999_999, 1_000_000].map(formatNumber)).toEqual(["999", "1.2K", "1000.0K", "1.0M"]);
});

test("materials are told once each, the first four of them", () => {
  // Eight pickups of six kinds: e and f are the two others.
  expect(sumUpMaterials(["b", "a", "b", "c", "d", "e", "b", "f"])).toEqual({
    shown: ["b ×3", "a", "c", "d"],
    others: 2,
  });
  expect(sumUpMaterials([])).toEqual({ shown: [], others: 0 });
});
