import type Phaser from "phaser";

const DEGREE = Math.PI / 180;

type Painter = (graphics: Phaser.GameObjects.Graphics, color: number) => void;

/** Lines from one radius to another, at the given angles in radians. */
function rays(
  graphics: Phaser.GameObjects.Graphics,
  angles: readonly number[],
  from: number,
  to: number,
): void {
  for (const angle of angles) {
    const x = Math.cos(angle);
    const y = Math.sin(angle);
    graphics.lineBetween(x * from, y * from, x * to, y * to);
  }
}

const turns = (count: number, offset = 0): number[] =>
  Array.from({ length: count }, (_, k) => offset + (k * Math.PI * 2) / count);

/** How each class of immortal shows around the body that it rides in. */
const AURAS: Readonly<Record<string, Painter>> = {
  sword: (g, color) => {
    g.fillStyle(color, 0.08).fillCircle(0, 0, 26);
    g.lineStyle(1, color, 0.3);
    rays(g, turns(4, 22.5 * DEGREE), 10, 28);
  },
  magic: (g, color) => {
    g.lineStyle(1.5, color, 0.3);
    g.strokePoints(
      turns(6, -90 * DEGREE).map((a) => ({
        x: 24 * Math.cos(a),
        y: 24 * Math.sin(a),
      })) as Phaser.Math.Vector2[],
      true,
    );
    g.fillStyle(0xffffff, 0.35);
    for (const angle of turns(3)) {
      const x = 16 * Math.cos(angle);
      const y = 16 * Math.sin(angle);
      g.fillRect(x - 1.5, y - 0.5, 3, 1).fillRect(x - 0.5, y - 1.5, 1, 3);
    }
  },
  craft: (g, color) => {
    g.fillStyle(color, 0.1).fillCircle(0, 0, 30);
    g.lineStyle(1.5, 0xff6347, 0.25);
    rays(g, turns(3, 0.2), 5, 28);
  },
  array: (g, color) => {
    g.lineStyle(1, color, 0.25).strokeCircle(0, 0, 20);
    g.lineStyle(1, color, 0.15).strokeCircle(0, 0, 28);
    g.fillStyle(color, 0.4);
    for (const angle of turns(8)) g.fillCircle(24 * Math.cos(angle), 24 * Math.sin(angle), 1.5);
  },
  body: (g, color) => {
    g.fillStyle(color, 0.05).fillCircle(0, 0, 28);
    g.fillStyle(color, 0.1).fillCircle(0, 0, 20);
    g.fillStyle(color, 0.15).fillCircle(0, 0, 12);
  },
};

export function drawImmortalAura(
  scene: Phaser.Scene,
  immortalClass: string,
  color: number,
): Phaser.GameObjects.Graphics {
  const graphics = scene.add.graphics();
  const paint = AURAS[immortalClass] ?? ((g) => g.fillStyle(color, 0.1).fillCircle(0, 0, 26));
  paint(graphics, color);
  return graphics;
}
