/*
 * Draws an enemy without a picture as a small stack of coloured shapes stamped on a layer.
 * `drawBody` asks `piecesOf` for the stack that fits the look and stamps it in order, outline or
 * shadow first and details last. One piece, the hide of a demon beast, is no field shape but a
 * texture that `paintHide` paints and `hideFrame` fetches.
 */
import type Phaser from "phaser";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { FieldShape } from "../../ui/field-shapes";
import { paintTexture } from "../../ui/paint-texture";
import { line, type Pen, polygon } from "../../ui/shapes";
import type { EnemyLook } from "./enemy-view";

/**
 * The key is both the name of the texture and the mark by which `drawBody` tells the hide from a
 * field shape.
 */
const HIDE = { KEY: "demonHide", SIDE: 64 };

type Piece = readonly [
  shape: FieldShape | typeof HIDE.KEY,
  x: number,
  y: number,
  size: number,
  color: number,
  alpha: number,
];

/**
 * The first match wins. `s` is a radius and a piece's size a full width: a boss of 40 gets a disc
 * of 80 within rings of 90 and 100.
 */
function piecesOf({ type, size: s, color, isGoldenBeast, beastVisual }: EnemyLook): readonly Piece[] {
  if (type === "boss")
    return [
      ["disc", 3, 3, 2 * s, 0x440000, 0.5],
      ["disc", 0, 0, 2 * s, color, 1],
      ["disc", -0.2 * s, -0.2 * s, 0.8 * s, 0xff6666, 0.3],
      ["thinRing", 0, 0, 2 * s + 10, 0xff0000, 0.8],
      ["thinRing", 0, 0, 2 * s + 20, 0xff6600, 0.5],
    ];
  if (type === "elite")
    return [
      ["pixel", 0, 0, 2 * s + 6, 0x9932cc, 0.9],
      ["pixel", 0, 0, 2 * s, color, 1],
      ["diamond", 0, 0, 1.2 * s, 0xdda0dd, 0.6],
    ];
  if (beastVisual === "duel_npc")
    return [
      ["ring", 0, 0, 2 * s + 5, 0x882222, 0.8],
      ["disc", 0, 0, 2 * s, color, 1],
      ["disc", -0.25 * s, -0.25 * s, 0.7 * s, 0xffffff, 0.3],
    ];
  if (beastVisual === "demon_beast")
    return [
      ["diamond", 0, 0, 2.2 * s + 4, 0xff6600, 0.7],
      ["diamond", 0, 0, 2.2 * s, color, 1],
      [HIDE.KEY, 0, 0, 2.2 * s, 0xffffff, 1],
      ["disc", -0.25 * s, -0.15 * s, 5, 0xffcc00, 0.9],
      ["disc", 0.25 * s, -0.15 * s, 5, 0xffcc00, 0.9],
    ];
  // Must stay below the `beastVisual` cases: the spawner flags its demon beasts as golden too, and
  // they would turn gold here.
  if (isGoldenBeast)
    return [
      ["ring", 0, 0, 2 * s + 6, 0xffaa00, 0.9],
      ["disc", 0, 0, 2 * s, 0xffd700, 1],
    ];
  return [["disc", 0, 0, 2 * s, color, 1]];
}

/** A demon beast's lower right side lies in the dark, and two bows of fire mark its flanks. */
function paintHide(pen: Pen): void {
  const half = HIDE.SIDE / 2;
  // As broad as the field's diamond is for its height.
  polygon(pen, [half, half, half + 0.75 * half, half, half, HIDE.SIDE], 0x000000, 0.35);
  for (const side of [-1, 1]) {
    // Nine points from -0.4π to 0.4π. On the right side, with `half` at 32, the bow starts near
    // (43.9, 19.2) and passes (34.6, 32) halfway, so it bulges towards the middle.
    const bow = Array.from({ length: 9 }, (_, k) => {
      const angle = ((0.8 * k) / 8 - 0.4) * Math.PI;
      return [half + side * half * (0.5 - 0.42 * Math.cos(angle)), half + 0.42 * half * Math.sin(angle)];
    });
    line(pen, bow.flat(), 3, 0xff5a20, 0.9);
  }
}

function hideFrame(scene: Phaser.Scene): Phaser.Textures.Frame {
  paintTexture(scene, HIDE.KEY, HIDE.SIDE, HIDE.SIDE, paintHide);
  return scene.textures.getFrame(HIDE.KEY)!;
}

/** The body of an enemy that has no picture, with its middle at (x, y). */
export function drawBody(
  layer: ShapeLayer,
  look: EnemyLook,
  x: number,
  y: number,
  wide: number,
  high: number,
  isWhite: boolean,
): void {
  for (const [shape, dx, dy, size, own, alpha] of piecesOf(look)) {
    // Only the colour gives way to white; each piece keeps its own alpha.
    const color = isWhite ? 0xffffff : own;
    const [atX, atY] = [x + dx * wide, y + dy * high];
    if (shape === HIDE.KEY) {
      const frame = hideFrame(layer.scene);
      layer.stampFrame(frame, atX, atY, size * wide, size * high, color, alpha);
    } else layer.stamp(shape as FieldShape, atX, atY, size * wide, color, alpha, 0, size * high);
  }
}
