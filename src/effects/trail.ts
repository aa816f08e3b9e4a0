/*
 * Remembers the latest places of a moving thing and draws them as a band, a row of dots or a
 * straight beam. Places are noted in world coordinates and the camera is subtracted only when
 * drawing, so a trail stays where it was left while the view moves. Ageing is a separate call:
 * without it, points go only when newer ones push them out. Progress along the trail is a point's
 * index divided by the number of points, not its age.
 */
import { blendColors } from "../core/screen/blend-colors";
import { smoothstep } from "./particle-lifecycle";
import type { ShapeLayer } from "./shape-layer";
import type { TrailPreset } from "./trail-catalogue";

/** Nearer than this to the last point, a place isn't worth another. */
const MIN_DISTANCE = 3;
const STEP_MS = 16;

interface TrailPoint {
  x: number;
  y: number;
  /** In steps of 16 ms. */
  age: number;
}

/** What something leaves behind in flight: bright and broad behind it, thin and faint where it was long ago. */
export class Trail {
  /** The newest first. */
  private readonly points: TrailPoint[] = [];

  constructor(readonly config: TrailPreset) {}

  get pointCount(): number {
    return this.points.length;
  }

  clear(): void {
    this.points.length = 0;
  }

  /** Notes a place in the world. */
  update(x: number, y: number): void {
    const { points, config } = this;
    const last = points[0];
    // A thing that rests adds no points, so its trail shortens from the far end and at last
    // vanishes.
    if (last && Math.hypot(x - last.x, y - last.y) < MIN_DISTANCE) return;
    // A full trail reuses its oldest point as the newest, hence all three fields are set anew
    // below. This needs a maxPoints of at least 1.
    const point = points.length < config.maxPoints ? { x, y, age: 0 } : points.pop()!;
    point.x = x;
    point.y = y;
    point.age = 0;
    points.unshift(point);
  }

  updateAge(elapsedMs: number): void {
    for (const point of this.points) point.age += elapsedMs / STEP_MS;
    // Points are ordered by age, so checking the last one is enough: once it is young enough, so
    // are those before it.
    while (this.points.length > 0 && this.points.at(-1)!.age >= this.config.pointLifespan) this.points.pop();
  }

  draw(layer: ShapeLayer, cameraX: number, cameraY: number): void {
    const { points, config } = this;
    const enough = config.style === "ribbon" ? 3 : 2;
    if (points.length < enough) return;
    switch (config.style) {
      case "beam":
        this.drawBeam(layer, cameraX, cameraY);
        break;
      case "particles":
        this.drawDots(layer, cameraX, cameraY);
        break;
      default:
        this.drawBand(layer, cameraX, cameraY);
    }
  }

  /** From 1 at its head to 0 at its end, by the trail's own way to fade. */
  getAlpha(progress: number): number {
    const { startAlpha, endAlpha, fadeMode } = this.config;
    const base = startAlpha + (endAlpha - startAlpha) * progress;
    if (fadeMode === "smooth") return base * smoothstep(1 - progress);
    if (fadeMode === "linear") return base;
    // From 1 to 0.5, a progress of 0.6 gives 1. At 0.85 the base is 0.575 and half of the last
    // stretch is over, which leaves about 0.29.
    return progress < 0.7 ? startAlpha : base * (1 - (progress - 0.7) / 0.3);
  }

  private colorAt(progress: number): number {
    return blendColors(this.config.startColor, this.config.endColor, progress);
  }

  /** Pieces that join without gaps, each thinner than the one before: a ribbon tapers to nearly nothing. */
  private drawBand(layer: ShapeLayer, cameraX: number, cameraY: number): void {
    const { points, config } = this;
    const { width, glow } = config;
    const taper = config.style === "ribbon" ? 0.8 : 0.5;
    const breadth = config.style === "ribbon" ? 2 * width : width;
    for (let k = 0; k + 1 < points.length; k++) {
      const [from, to] = [points[k]!, points[k + 1]!];
      const [start, end] = [k / points.length, (k + 1) / points.length];
      const [x1, y1, x2, y2] = [from.x - cameraX, from.y - cameraY, to.x - cameraX, to.y - cameraY];
      const [alpha, endAlpha] = [this.getAlpha(start), this.getAlpha(end)];
      // Drawn before the piece itself, to lie beneath it.
      if (glow) layer.line(x1, y1, x2, y2, glow.size + breadth, glow.color, 0.3 * alpha, 0.3 * endAlpha);
      // The thin end of a piece is the wide end of the next. A ribbon of width 3 starts 6 wide, is
      // 3.6 halfway and nears 1.2.
      const [wide, thin] = [breadth * (1 - taper * start), breadth * (1 - taper * end)];
      layer.line(x1, y1, x2, y2, wide, this.colorAt(start), alpha, endAlpha, thin);
    }
  }

  private drawDots(layer: ShapeLayer, cameraX: number, cameraY: number): void {
    const { points, config } = this;
    points.forEach((point, k) => {
      const progress = k / points.length;
      const [x, y] = [point.x - cameraX, point.y - cameraY];
      // With a width of 5 the dots shrink from 10 at the head to 6.5 halfway, and never below 3.
      const size = 2 * config.width * (1 - 0.7 * progress);
      const alpha = this.getAlpha(progress);
      // Every other dot gets a glow, beginning with the head; being three times as wide, they
      // still overlap when points are close.
      if (config.glow && k % 2 === 0) layer.stamp("glow", x, y, 3 * size, config.glow.color, 0.5 * alpha);
      layer.stamp("dot", x, y, size, this.colorAt(progress), alpha);
    });
  }

  private drawBeam(layer: ShapeLayer, cameraX: number, cameraY: number): void {
    const { width, startColor, startAlpha, glow } = this.config;
    // Only the newest and the oldest point count; bends between them are cut straight.
    const [head, end] = [this.points[0]!, this.points.at(-1)!];
    const [x1, y1, x2, y2] = [head.x - cameraX, head.y - cameraY, end.x - cameraX, end.y - cameraY];
    if (glow) layer.line(x1, y1, x2, y2, glow.size, glow.color, 0.4);
    layer.line(x1, y1, x2, y2, width, startColor, startAlpha);
    layer.stamp("dot", x1, y1, 2 * width, 0xffffff);
  }
}
