import type Phaser from "phaser";
import { paintOnce } from "../core/screen/painted-texture";
import type { ShapeLayer } from "./shape-layer";

/** One filled outline. `turns` repeats it around the middle. */
interface Part {
  readonly fill: string;
  readonly path: string;
  readonly turns?: number;
}

/** Something painted in a box from -50 to 50. Grey ones take the colour that they are drawn with. */
export interface Silhouette {
  /** Logical pixels at which it is sharp on every screen. */
  readonly side: number;
  /** How thick the ink around its outline is. What lies on the ground has none. */
  readonly ink: number;
  /** The first part is the whole outline. */
  readonly parts: readonly Part[];
}

const INK = "#08060f";
const TEXELS = 3;
const WIDTH = 1024;
const GAP = 2;

export const disc = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

export const solid = (
  side: number,
  ...parts: readonly (readonly [fill: string, path: string])[]
): Silhouette => ({
  side,
  ink: 7,
  parts: parts.map(([fill, path]) => ({ fill, path })),
});

export const flat = (side: number, ...parts: readonly Part[]): Silhouette => ({ side, ink: 0, parts });

/** Silhouettes that are painted on one texture, in rows, once in the game's life. */
export function silhouetteSheet<Name extends string>(
  sheet: string,
  silhouettes: Readonly<Record<Name, Silhouette>>,
) {
  return {
    paint(scene: Phaser.Scene): void {
      if (!scene.textures.exists(sheet)) paintSheet(scene, sheet, silhouettes);
    },

    /** Puts one on a layer with its middle at (x, y), `size` wide. A negative height turns it over. */
    stamp(
      layer: ShapeLayer,
      name: Name,
      x: number,
      y: number,
      size: number,
      color = 0xffffff,
      alpha = 1,
      rotation = 0,
      height = size,
    ): void {
      const frame = layer.scene.textures.getFrame(sheet, name);
      if (frame) layer.stampFrame(frame, x, y, size, height, color, alpha, rotation);
    },
  };
}

function paintSheet(
  scene: Phaser.Scene,
  sheet: string,
  silhouettes: Readonly<Record<string, Silhouette>>,
): void {
  let [x, y, row] = [0, 0, 0];
  const cells = Object.entries(silhouettes)
    .map(([name, silhouette]) => ({ name, silhouette, side: silhouette.side * TEXELS }))
    .sort((a, b) => b.side - a.side)
    .map((next) => {
      if (x + next.side > WIDTH) [x, y, row] = [0, y + row + GAP, 0];
      const cell = { ...next, x, y };
      x += next.side + GAP;
      row = Math.max(row, next.side);
      return cell;
    });
  paintOnce(scene, sheet, WIDTH, y + row, 1, (pen, addFrame) => {
    for (const cell of cells) {
      paint(pen, cell.silhouette, cell.x, cell.y, cell.side);
      addFrame(cell.name, cell.x, cell.y, cell.side, cell.side);
    }
  });
}

function paint(
  context: CanvasRenderingContext2D,
  { ink, parts }: Silhouette,
  x: number,
  y: number,
  side: number,
): void {
  context.save();
  context.translate(x + side / 2, y + side / 2);
  // A little air, so that the ink isn't cut off.
  context.scale(side / 108, side / 108);
  context.lineJoin = "round";
  parts.forEach(({ fill, path, turns = 1 }: Part, index) => {
    const outline = new Path2D(path);
    for (let turn = 0; turn < turns; turn++) {
      if (index === 0 && ink > 0) {
        context.strokeStyle = INK;
        context.lineWidth = ink;
        context.stroke(outline);
      }
      context.fillStyle = fill;
      context.fill(outline);
      context.rotate((2 * Math.PI) / turns);
    }
  });
  context.restore();
}
