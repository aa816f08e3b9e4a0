import type { ShapeLayer } from "./shape-layer";

const MOST = 5;
const START_RADIUS = 10;
/** For each 1/60 s. */
const GROWTH = 4;
const FADING = 0.03;
/** One stroke of a brush: thick where it is set down, thin where it lifts, a little before it closes. */
const STROKE = { PARTS: 5, WIDEST: 5.5, THINNEST: 1, LENGTH: 5.7 };

interface ImpactWave {
  x: number;
  y: number;
  radius: number;
  maxRadius: number;
  color: number;
  alpha: number;
}

/** Rings that run outwards from hits. While five run, further ones are left out. */
export class ImpactWaves {
  private readonly waves: ImpactWave[] = [];

  add(x: number, y: number, color: number, maxRadius: number): void {
    if (this.waves.length < MOST) this.waves.push({ x, y, radius: START_RADIUS, maxRadius, color, alpha: 1 });
  }

  update(elapsedMs: number, layer: ShapeLayer, cameraX: number, cameraY: number): void {
    const steps = (elapsedMs * 60) / 1000;
    let kept = 0;
    for (const wave of this.waves) {
      wave.radius += GROWTH * steps;
      wave.alpha -= FADING * steps;
      if (wave.alpha <= 0 || wave.radius >= wave.maxRadius) continue;
      this.waves[kept++] = wave;
      paintStroke(layer, wave, wave.x - cameraX, wave.y - cameraY);
    }
    this.waves.length = kept;
  }

  clear(): void {
    this.waves.length = 0;
  }
}

function paintStroke(layer: ShapeLayer, wave: ImpactWave, x: number, y: number): void {
  const { radius, color, alpha } = wave;
  const part = STROKE.LENGTH / STROKE.PARTS;
  // Each hit starts its stroke elsewhere.
  const start = 7 * wave.x + wave.y;
  for (let k = 0; k < STROKE.PARTS; k++) {
    const width = STROKE.WIDEST + (k / (STROKE.PARTS - 1)) * (STROKE.THINNEST - STROKE.WIDEST);
    layer.ring(x, y, radius, width, color, alpha, start + k * part, start + (k + 1) * part);
  }
}
