import type { ShapeLayer } from "./shape-layer";

const MOST = 5;
const START_RADIUS = 10;
/** For each 1/60 s. */
const GROWTH = 4;
const FADING = 0.03;
const LINE_WIDTH = 3;

interface Wave {
  x: number;
  y: number;
  radius: number;
  maxRadius: number;
  color: number;
  alpha: number;
}

/** Rings that run outwards from hits. While five run, further ones are left out. */
export class ImpactWaves {
  private readonly waves: Wave[] = [];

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
      layer.ring(wave.x - cameraX, wave.y - cameraY, wave.radius, LINE_WIDTH, wave.color, wave.alpha);
    }
    this.waves.length = kept;
  }

  clear(): void {
    this.waves.length = 0;
  }
}
