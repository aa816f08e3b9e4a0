import { anyAngle, around, between } from "./flicker";
import type { ShapeLayer } from "./shape-layer";

const MOST = 8;
/** A bolt takes another way, and a slash grows fainter, as often as this. */
const REDRAW_MS = 16;
const JOINTS = 5;
const JITTER = 7.5;

interface Stroke {
  x: number;
  y: number;
  toX: number;
  toY: number;
  /** Only a bolt strays from the straight line. */
  jitter: number;
  width: number;
  color: number;
  ageMs: number;
  lifeMs: number;
  /** How far each joint strays, drawn anew with each redraw. */
  joints: number[];
}

/** Lightning and blade strokes at the places of hits. */
export class HitStrokes {
  private readonly strokes: Stroke[] = [];

  addBolt(x: number, y: number, toX: number, toY: number, redraws = 8): void {
    this.add({ x, y, toX, toY, jitter: JITTER, width: 2, color: 0xffff00, lifeMs: redraws * REDRAW_MS });
  }

  addSlash(x: number, y: number): void {
    const angle = anyAngle();
    const length = between(20, 40);
    this.add({
      x,
      y,
      toX: x + Math.cos(angle) * length,
      toY: y + Math.sin(angle) * length,
      jitter: 0,
      width: 5,
      color: 0xffffff,
      lifeMs: 10 * REDRAW_MS,
    });
  }

  private add(stroke: Omit<Stroke, "ageMs" | "joints">): void {
    if (this.strokes.length < MOST) this.strokes.push({ ...stroke, ageMs: 0, joints: stray(stroke.jitter) });
  }

  update(elapsedMs: number, layer: ShapeLayer, cameraX: number, cameraY: number): void {
    let kept = 0;
    for (const stroke of this.strokes) {
      const before = stroke.ageMs;
      stroke.ageMs += elapsedMs;
      if (stroke.ageMs >= stroke.lifeMs) continue;
      this.strokes[kept++] = stroke;
      if (Math.floor(before / REDRAW_MS) !== Math.floor(stroke.ageMs / REDRAW_MS))
        stroke.joints = stray(stroke.jitter);
      draw(stroke, layer, cameraX, cameraY);
    }
    this.strokes.length = kept;
  }

  clear(): void {
    this.strokes.length = 0;
  }
}

const stray = (jitter: number): number[] =>
  jitter === 0
    ? []
    : Array.from({ length: 2 * JOINTS }, (_, i) => around(jitter * (1 - Math.ceil((i + 1) / 2) / JOINTS)));

function draw(stroke: Stroke, layer: ShapeLayer, cameraX: number, cameraY: number): void {
  const { toX, toY, width, color, joints } = stroke;
  const alpha = 1 - stroke.ageMs / stroke.lifeMs;
  const x = stroke.x - cameraX;
  const y = stroke.y - cameraY;
  const dx = toX - stroke.x;
  const dy = toY - stroke.y;
  if (joints.length === 0) {
    const length = Math.hypot(dx, dy);
    layer.stamp("stroke", x + dx / 2, y + dy / 2, length, color, alpha, Math.atan2(dy, dx), width);
    return;
  }
  let [fromX, fromY] = [x, y];
  for (let k = 1; k <= JOINTS; k++) {
    const nextX = x + (dx * k) / JOINTS + joints[2 * k - 2]!;
    const nextY = y + (dy * k) / JOINTS + joints[2 * k - 1]!;
    layer.line(fromX, fromY, nextX, nextY, 3 * width, color, alpha * 0.25);
    layer.line(fromX, fromY, nextX, nextY, width, color, alpha);
    [fromX, fromY] = [nextX, nextY];
  }
}
