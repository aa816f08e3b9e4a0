import type Phaser from "phaser";

/** What the engine itself measures, so that labels stand where they would. */
const TALLEST = "|MÃ‰qgy";

let pen: CanvasRenderingContext2D | null | undefined;
const known = new Map<string, Phaser.Types.GameObjects.Text.TextMetrics>();

/** How high and deep a font reaches. The engine would measure it anew for each label. */
export function fontMetrics(font: string): Phaser.Types.GameObjects.Text.TextMetrics | undefined {
  const found = known.get(font);
  if (found) return found;
  pen ??= globalThis.document?.createElement("canvas").getContext("2d");
  if (!pen) return undefined;
  pen.font = font;
  const { actualBoundingBoxAscent: ascent, actualBoundingBoxDescent: descent } = pen.measureText(TALLEST);
  const metrics = { ascent, descent, fontSize: ascent + descent };
  known.set(font, metrics);
  return metrics;
}
