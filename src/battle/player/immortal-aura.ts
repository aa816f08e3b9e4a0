import type Phaser from "phaser";
import { ShapeLayer } from "../../effects/shape-layer";

const DEGREE = Math.PI / 180;

type Painter = (sheet: ShapeLayer, color: number) => void;

/** Lines from one radius to another, at the given angles in radians. */
function rays(
  sheet: ShapeLayer,
  angles: readonly number[],
  from: number,
  to: number,
  width: number,
  color: number,
  alpha: number,
): void {
  for (const angle of angles) {
    const x = Math.cos(angle);
    const y = Math.sin(angle);
    sheet.line(x * from, y * from, x * to, y * to, width, color, alpha);
  }
}

const turns = (count: number, offset = 0): number[] =>
  Array.from({ length: count }, (_, k) => offset + (k * Math.PI * 2) / count);

const disc = (sheet: ShapeLayer, radius: number, color: number, alpha: number) =>
  sheet.stamp("disc", 0, 0, 2 * radius, color, alpha);

/** How each class of immortal shows around the body that it rides in. */
const AURAS: Readonly<Record<string, Painter>> = {
  sword: (sheet, color) => {
    disc(sheet, 26, color, 0.08);
    rays(sheet, turns(4, 22.5 * DEGREE), 10, 28, 1, color, 0.3);
  },
  magic: (sheet, color) => {
    for (const angle of turns(6, -90 * DEGREE)) {
      const next = angle + 60 * DEGREE;
      const [x1, y1, x2, y2] = [Math.cos(angle), Math.sin(angle), Math.cos(next), Math.sin(next)];
      sheet.line(24 * x1, 24 * y1, 24 * x2, 24 * y2, 1.5, color, 0.3);
    }
    for (const angle of turns(3)) {
      const x = 16 * Math.cos(angle);
      const y = 16 * Math.sin(angle);
      sheet.stamp("pixel", x, y, 3, 0xffffff, 0.35, 0, 1);
      sheet.stamp("pixel", x, y, 1, 0xffffff, 0.35, 0, 3);
    }
  },
  craft: (sheet, color) => {
    disc(sheet, 30, color, 0.1);
    rays(sheet, turns(3, 0.2), 5, 28, 1.5, 0xff6347, 0.25);
  },
  array: (sheet, color) => {
    sheet.ring(0, 0, 20, 1, color, 0.25);
    sheet.ring(0, 0, 28, 1, color, 0.15);
    for (const angle of turns(8))
      sheet.stamp("disc", 24 * Math.cos(angle), 24 * Math.sin(angle), 3, color, 0.4);
  },
  body: (sheet, color) => {
    disc(sheet, 28, color, 0.05);
    disc(sheet, 20, color, 0.1);
    disc(sheet, 12, color, 0.15);
  },
};

export function drawImmortalAura(scene: Phaser.Scene, immortalClass: string, color: number): ShapeLayer {
  const sheet = new ShapeLayer(scene, 0);
  const paint = AURAS[immortalClass] ?? ((plain) => disc(plain, 26, color, 0.1));
  paint(sheet, color);
  return sheet;
}
