/** What circles around an enemy that isn't like the others. */
import type { ShapeLayer } from "../../effects/shape-layer";
import { paintTexture } from "../../ui/paint-texture";
import { line, type Pen } from "../../ui/shapes";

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
export function drawMagicArray(layer: ShapeLayer, size: number, ageMs: number): void {
  const { scene } = layer;
  paintTexture(scene, ARRAY.KEY, ARRAY.SIDE, ARRAY.SIDE, paintArray);
  const side = 2 * (size + ARRAY.AIR);
  const turn = (ageMs / ARRAY.TURN_MS) * 2 * Math.PI;
  layer.stampFrame(scene.textures.getFrame(ARRAY.KEY)!, 0, 0, side, side, 0xffffff, 1, turn);
}

/** Five flames that a boss of the old kind keeps about itself while it lives. */
export function drawVioletFlames(layer: ShapeLayer, size: number, ageMs: number): void {
  for (let k = 0; k < 5; k++) {
    const angle = 0.002 * ageMs + (k * 2 * Math.PI) / 5;
    const distance = size + 10 + 5 * Math.sin(0.005 * ageMs + k);
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.6];
    const scale = 1 + 0.4 * Math.sin(0.01 * ageMs + k);
    const alpha = 0.7 + 0.3 * Math.sin(0.008 * ageMs + k);
    layer.stamp("glow", x, y, 26 * scale, 0x9932cc, 0.8 * alpha);
    layer.stamp("disc", x, y, 9 * scale, 0x6a5acd, 0.9 * alpha);
    layer.stamp("disc", x, y, 4 * scale, 0xffffff, 0.9 * alpha);
  }
}
