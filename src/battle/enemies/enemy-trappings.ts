/** What circles around an enemy that isn't like the others. */
import type Phaser from "phaser";
import { addFieldShape } from "../../ui/field-shapes";
import { paintTexture } from "../../ui/paint-texture";
import { line, type Pen } from "../../ui/shapes";

type Root = Phaser.GameObjects.Container;

const ARRAY = { KEY: "duelArray", SIDE: 120, AIR: 16, TURN_MS: 4000 };

const corners = (radius: number, turn: number): readonly (readonly [number, number])[] =>
  Array.from({ length: 6 }, (_, k) => {
    const angle = turn - Math.PI / 2 + (k * Math.PI) / 3;
    const middle = ARRAY.SIDE / 2;
    return [middle + radius * Math.cos(angle), middle + radius * Math.sin(angle)] as const;
  });

/** Two hexagons, one within the other, and the spokes between them. */
function paintArray(pen: Pen): void {
  const radius = ARRAY.SIDE / 2 - 2;
  const outer = corners(radius, 0);
  const inner = corners(0.65 * radius, Math.PI / 6);
  for (const [points, width, alpha] of [
    [outer, 3.2, 0.9],
    [inner, 2.2, 0.75],
  ] as const)
    line(pen, [...points, points[0]!].flat(), width, 0xcc3333, alpha);
  for (const [k, point] of outer.entries()) line(pen, [...point, ...inner[k]!], 1.8, 0x992222, 0.7);
}

/** The ground on which a duellist of an event fights turns slowly below them. */
export class MagicArray {
  private readonly image: Phaser.GameObjects.Image;

  constructor(scene: Phaser.Scene, root: Root, size: number) {
    paintTexture(scene, ARRAY.KEY, ARRAY.SIDE, ARRAY.SIDE, paintArray);
    const side = 2 * (size + ARRAY.AIR);
    this.image = scene.add.image(0, 0, ARRAY.KEY).setDisplaySize(side, side);
    root.addAt(this.image, 1);
  }

  update(ageMs: number): void {
    this.image.setRotation((ageMs / ARRAY.TURN_MS) * 2 * Math.PI);
  }

  destroy(): void {
    this.image.destroy();
  }
}

/** Five flames that a boss of the old kind keeps about itself while it lives. */
export class VioletFlames {
  private readonly flames;

  constructor(
    scene: Phaser.Scene,
    root: Root,
    private readonly size: number,
  ) {
    this.flames = Array.from({ length: 5 }, () => {
      const flame = scene.add.container(0, 0, [
        addFieldShape(scene, "glow", 0, 0, 26, 0x9932cc, 0.8),
        addFieldShape(scene, "disc", 0, 0, 9, 0x6a5acd, 0.9),
        addFieldShape(scene, "disc", 0, 0, 4, 0xffffff, 0.9),
      ]);
      root.add(flame);
      return flame;
    });
  }

  update(ageMs: number): void {
    this.flames.forEach((flame, k) => {
      const angle = 0.002 * ageMs + (k * 2 * Math.PI) / 5;
      const distance = this.size + 10 + 5 * Math.sin(0.005 * ageMs + k);
      flame
        .setPosition(Math.cos(angle) * distance, Math.sin(angle) * distance * 0.6)
        .setScale(1 + 0.4 * Math.sin(0.01 * ageMs + k))
        .setAlpha(0.7 + 0.3 * Math.sin(0.008 * ageMs + k));
    });
  }

  destroy(): void {
    for (const flame of this.flames) flame.destroy();
  }
}
