/*
 * Pins the edges of `formatDuration`: 59,999 ms still gives "0:59", and 24 hours don't wrap to
 * zero.
 */
import { expect, test } from "vitest";
import { formatDuration } from "./time";

test("a length of time has hours only if there are any", () => {
  const lengths = [0, 59_999, 83_400, 3_600_000, 3_661_000, 86_400_000];
  expect(lengths.map(formatDuration)).toEqual(["0:00", "0:59", "1:23", "1:00:00", "1:01:01", "24:00:00"]);
});
