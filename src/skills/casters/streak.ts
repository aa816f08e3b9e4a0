import type { ShapeLayer } from "../../effects/shape-layer";

/** The trace behind something fast: it ends at (x, y) and thins out backwards against `angle`. */
export function streak(
  layer: ShapeLayer,
  x: number,
  y: number,
  angle: number,
  length: number,
  width: number,
  color: number,
  alpha: number,
): void {
  const [tailX, tailY] = [x - length * Math.cos(angle), y - length * Math.sin(angle)];
  layer.line(tailX, tailY, x, y, 0.1 * width, color, 0, alpha, width);
}
