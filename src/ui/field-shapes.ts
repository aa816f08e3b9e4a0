import type Phaser from "phaser";
import { paintOnce } from "../core/screen/painted-texture";

/**
 * The plain white shapes of which glows, bars, orbs and shots on the field are made. They share one texture, so
 * hundreds of them, tinted and sized at will, take a single draw call.
 */
export const SHAPE_SHEET = "field_shapes";
/** Logical side of a shape's frame, and how many texels each logical pixel has: sharp up to this size. */
const SIDE = 64;
const TEXELS = 3;
const GAP = 4;
const COLUMNS = 4;

type Painter = (context: CanvasRenderingContext2D) => void;

/** Each painter has the square from -1 to 1 to fill. */
const SHAPES = {
  // Painted past its frame, so that its edges stay full when it is drawn small.
  pixel: (context) => context.fillRect(-1.02, -1.02, 2.04, 2.04),
  disc: (context) => fillCircle(context, 1),
  /** A disc whose rim is soft: for particles of a few pixels, whose edge would flicker otherwise. */
  dot: (context) => {
    const body = context.createRadialGradient(0, 0, 0, 0, 0, 1);
    body.addColorStop(0.7, "rgba(255,255,255,1)");
    body.addColorStop(1, "rgba(255,255,255,0)");
    context.fillStyle = body;
    context.fillRect(-1, -1, 2, 2);
  },
  /** A stretch of line: even along its length, soft at both sides. */
  line: (context) => {
    const across = context.createLinearGradient(0, -1, 0, 1);
    across.addColorStop(0, "rgba(255,255,255,0)");
    across.addColorStop(0.2, "rgba(255,255,255,1)");
    across.addColorStop(0.8, "rgba(255,255,255,1)");
    across.addColorStop(1, "rgba(255,255,255,0)");
    context.fillStyle = across;
    context.fillRect(-1.02, -1, 2.04, 2);
  },
  /** One stroke of a brush: it swells and tapers out. */
  stroke: (context) => {
    context.beginPath();
    context.moveTo(-1, 0);
    context.bezierCurveTo(-0.4, -1.1, 0.3, -0.9, 1, 0);
    context.bezierCurveTo(0.3, 0.7, -0.4, 0.6, -1, 0);
    context.fill();
  },
  /** A circle's line, a sixteenth of its width thick. */
  ring: (context) => strokeCircle(context, 0.125),
  thinRing: (context) => strokeCircle(context, 0.05),
  glow: (context) => {
    const light = context.createRadialGradient(0, 0, 0, 0, 0, 1);
    light.addColorStop(0, "rgba(255,255,255,1)");
    light.addColorStop(0.35, "rgba(255,255,255,0.55)");
    light.addColorStop(0.7, "rgba(255,255,255,0.14)");
    light.addColorStop(1, "rgba(255,255,255,0)");
    context.fillStyle = light;
    context.fillRect(-1, -1, 2, 2);
  },
  /** A mountain as a wet brush leaves it: steep at the top, lost in mist at its foot. */
  peak: (context) => {
    const rock = context.createLinearGradient(0, -1, 0, 1);
    rock.addColorStop(0, "rgba(255,255,255,1)");
    rock.addColorStop(1, "rgba(255,255,255,0)");
    context.fillStyle = rock;
    context.beginPath();
    context.moveTo(-1, 1);
    context.quadraticCurveTo(-0.35, 0.3, -0.1, -1);
    context.lineTo(0.12, -0.75);
    context.quadraticCurveTo(0.3, 0.1, 1, 1);
    context.fill();
  },
  diamond: (context) => fillPolygon(context, [0, -1, 0.75, 0, 0, 1, -0.75, 0]),
  star: (context) => {
    const points: number[] = [];
    for (let i = 0; i < 10; i++) {
      const angle = (i * Math.PI) / 5 - Math.PI / 2;
      const radius = i % 2 === 0 ? 1 : 0.55;
      points.push(Math.cos(angle) * radius, Math.sin(angle) * radius);
    }
    fillPolygon(context, points);
  },
  /** A blade of light: bowed, pointed at both ends, and soft at its edges. */
  gleam: (context) => {
    const layers = 16;
    for (let layer = 0; layer < layers; layer++) {
      const breadth = 1 - 0.75 * (layer / (layers - 1));
      context.globalAlpha = 0.16;
      context.beginPath();
      context.moveTo(-1, 0);
      context.quadraticCurveTo(0, -2 * breadth, 1, 0);
      context.quadraticCurveTo(0, 2 * breadth, -1, 0);
      context.fill();
    }
  },
  spark: (context) => {
    context.beginPath();
    context.moveTo(0, -1);
    for (const [x, y] of [
      [1, 0],
      [0, 1],
      [-1, 0],
      [0, -1],
    ] as const)
      context.quadraticCurveTo(0, 0, x, y);
    context.fill();
  },
} satisfies Record<string, Painter>;

export type FieldShape = keyof typeof SHAPES;

function fillCircle(context: CanvasRenderingContext2D, radius: number): void {
  context.beginPath();
  context.arc(0, 0, radius, 0, Math.PI * 2);
  context.fill();
}

function strokeCircle(context: CanvasRenderingContext2D, width: number): void {
  context.lineWidth = width;
  context.beginPath();
  context.arc(0, 0, 1 - width / 2, 0, Math.PI * 2);
  context.stroke();
}

function fillPolygon(context: CanvasRenderingContext2D, points: readonly number[]): void {
  context.beginPath();
  for (let i = 0; i < points.length; i += 2) context.lineTo(points[i]!, points[i + 1]!);
  context.fill();
}

/** Paints the sheet once in the game's life. */
export function ensureFieldShapes(scene: Phaser.Scene): void {
  if (scene.textures.exists(SHAPE_SHEET)) return;
  const names = Object.keys(SHAPES) as FieldShape[];
  const side = SIDE * TEXELS;
  const step = side + GAP;
  const height = step * Math.ceil(names.length / COLUMNS);
  paintOnce(scene, SHAPE_SHEET, step * COLUMNS, height, TEXELS, (pen, addFrame) => {
    names.forEach((name, index) => {
      const x = (index % COLUMNS) * step;
      const y = Math.floor(index / COLUMNS) * step;
      pen.save();
      pen.translate(x + side / 2, y + side / 2);
      pen.scale(side / 2, side / 2);
      pen.fillStyle = "#ffffff";
      pen.strokeStyle = "#ffffff";
      SHAPES[name](pen);
      pen.restore();
      addFrame(name, x, y, side, side);
    });
  });
}

/** The part of the sheet that shows a shape, for whoever draws many at once. */
export function fieldShapeFrame(scene: Phaser.Scene, shape: FieldShape): Phaser.Textures.Frame {
  ensureFieldShapes(scene);
  return scene.textures.getFrame(SHAPE_SHEET, shape)!;
}

/** A tinted image of a shape, `size` pixels wide and high unless a height is given. */
export function addFieldShape(
  scene: Phaser.Scene,
  shape: FieldShape,
  x: number,
  y: number,
  size: number,
  color = 0xffffff,
  alpha = 1,
  height = size,
): Phaser.GameObjects.Image {
  ensureFieldShapes(scene);
  return scene.add
    .image(x, y, SHAPE_SHEET, shape)
    .setDisplaySize(size, height)
    .setTint(color)
    .setAlpha(alpha);
}
