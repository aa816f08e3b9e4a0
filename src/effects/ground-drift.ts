import { GameConfig } from "../core/config";
import { anyAngle, between } from "./flicker";
import type { DriftLayer } from "./ground-catalogue";
import type { ShapeLayer } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

interface Drifter {
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly phase: number;
}

/** Into the field of three screens around the middle one, over which positions repeat. */
const wrap = (value: number, screen: number): number => {
  const field = 3 * screen;
  return ((((value + screen) % field) + field) % field) - screen;
};

/** One of the realm's layers of faint things that pass by more slowly than the ground. */
export class GroundDrift {
  private readonly drifters: readonly Drifter[];

  constructor(private readonly look: DriftLayer) {
    this.drifters = Array.from({ length: look.count }, () => ({
      x: between(-1.5 * WIDTH, 1.5 * WIDTH),
      y: between(-1.5 * HEIGHT, 1.5 * HEIGHT),
      size: between(...look.sizeRange),
      phase: anyAngle(),
    }));
  }

  draw(layer: ShapeLayer, cameraX: number, cameraY: number, clockMs: number): void {
    const { scrollFactor, type, alpha, animSpeed } = this.look;
    const time = (clockMs / 1000) * animSpeed;
    for (const { x, y, size, phase } of this.drifters) {
      const atX = wrap(x - cameraX * scrollFactor + WIDTH / 2, WIDTH);
      const atY = wrap(y - cameraY * scrollFactor + HEIGHT / 2, HEIGHT) + 3 * Math.sin(time + phase);
      const twinkle = type === "stars" ? 0.5 + 0.5 * Math.sin(3 * time + phase) : 1;
      this.drawOne(layer, atX, atY, size, alpha * twinkle);
    }
  }

  private drawOne(layer: ShapeLayer, x: number, y: number, size: number, alpha: number): void {
    const { type, color } = this.look;
    switch (type) {
      case "clouds":
        layer.stamp("glow", x, y, 3 * size, color, alpha, 0, 1.2 * size);
        layer.stamp("glow", x - 0.3 * size, y - 0.2 * size, 2.1 * size, color, 0.7 * alpha, 0, 0.9 * size);
        break;
      case "nebula":
        layer.stamp("glow", x, y, 2.4 * size, color, 1.5 * alpha);
        break;
      case "silhouette":
        layer.stamp("peak", x, y - 0.1 * size, size, color, alpha, 0, 0.8 * size);
        break;
      case "runes":
        layer.stamp("thinRing", x, y, 2 * size, color, alpha);
        layer.line(x - 0.6 * size, y, x + 0.6 * size, y, 1, color, alpha);
        layer.line(x, y - 0.6 * size, x, y + 0.6 * size, 1, color, alpha);
        break;
      default:
        layer.stamp("dot", x, y, 2 * size, color, alpha);
    }
  }
}
