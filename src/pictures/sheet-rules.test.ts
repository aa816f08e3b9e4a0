/*
 * Lays out forty small pictures and one larger than a sheet's usual side, then checks sizes,
 * number and spacing.
 */
import { expect, test } from "vitest";
import { layOutSheets } from "./sheet-rules";

const picture = (key: string, width: number, height = width) => ({
  key,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 9 9"><path/></svg>`,
});

test("pictures share sheets that a graphics chip takes, and none touches another", () => {
  const small = Array.from({ length: 40 }, (_, i) => picture(`pet_${i}`, 60 + (i % 5)));
  const sheets = layOutSheets([...small, picture("hill", 390, 744)], 3);
  const [hill, ...others] = sheets;
  // The tallest comes first and, at three texels a pixel, measures 390 × 3 by 744 × 3; it gets a
  // sheet to itself.
  expect(hill).toMatchObject({ width: 1170, height: 2232 });
  expect(others.length).toBeLessThan(4);
  expect(sheets.flatMap(({ places }) => places)).toHaveLength(41);
  for (const { places, width, height } of others) {
    expect(Math.max(width, height)).toBeLessThanOrEqual(1024);
    for (const a of places) {
      const near = places.filter(
        (b) => a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height,
      );
      // With `<=` even a shared edge counts as near, so each picture may find only itself.
      expect(near).toEqual([a]);
    }
  }
});
