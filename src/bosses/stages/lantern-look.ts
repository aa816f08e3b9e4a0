/*
 * Paints one lantern shape in the colours it is given and stores it as a texture. The caller gets
 * the key back and looks up the frame with it, so shape and size stay the same for all lanterns.
 */
import { paintTexture } from "../../ui/paint-texture";
import { arc, box, ellipse, line, type Pen, polygon } from "../../ui/shapes";

export const LANTERN = { WIDTH: 64, HEIGHT: 88 };

interface LanternColors {
  readonly paper: number;
  readonly lit: number;
  readonly shade: number;
  readonly rib: number;
  readonly cap: number;
  readonly trim: number;
}

const INK = 0x08060f;

/** A paper lantern with ribs, caps and a tassel, lit from the upper left. */
export function lanternTexture(scene: Phaser.Scene, name: string, colors: LanternColors): string {
  // The colours are no part of the key: each set of colours needs a name of its own.
  const key = `lantern:${name}`;
  paintTexture(scene, key, LANTERN.WIDTH, LANTERN.HEIGHT, (pen) => paintLantern(pen, colors));
  return key;
}

function paintLantern(pen: Pen, { paper, lit, shade, rib, cap, trim }: LanternColors): void {
  const x = LANTERN.WIDTH / 2;
  // Everything but the cord hangs on this height. The tassel ends at 38 + 48 = 86, just inside the
  // picture's 88.
  const y = 38;
  line(pen, [x, 2, x, 14], 2, trim);
  // Ink goes first and is 6 larger each way, which leaves a rim of 3 around the paper.
  ellipse(pen, x, y, 54, 50, INK);
  ellipse(pen, x, y, 48, 44, shade);
  ellipse(pen, x - 2, y - 1, 43, 42, paper);
  ellipse(pen, x - 8, y - 7, 20, 24, lit, 0.6);
  for (const bow of [0.28, 0.72]) {
    ellipse(pen, x, y, 48 * bow, 44, rib, 0.16);
    arc(pen, x, y, 22, -Math.PI / 2 - bow, -Math.PI / 2 + bow, 1, rib, 0.5);
  }
  for (const [top, width] of [
    [y - 25, 28],
    [y + 18, 24],
  ] as const) {
    box(pen, x - width / 2 - 2, top - 2, width + 4, 11, 3, INK);
    box(pen, x - width / 2, top, width, 7, 2, cap);
    box(pen, x - width / 2, top, width, 2, 1, trim);
  }
  line(pen, [x, y + 26, x, y + 32], 3, INK);
  polygon(pen, [x - 5, y + 31, x + 5, y + 31, x + 3, y + 48, x, y + 45, x - 3, y + 48], INK);
  polygon(pen, [x - 3, y + 32, x + 3, y + 32, x + 2, y + 45, x, y + 43, x - 2, y + 45], trim);
}
