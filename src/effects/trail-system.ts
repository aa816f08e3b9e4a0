import type Phaser from "phaser";
import { performanceManager } from "../core/performance/performance-manager";
import { ShapeLayer } from "./shape-layer";
import { Trail } from "./trail";
import { TRAIL_PRESETS, type TrailName } from "./trail-catalogue";

/** Under whoever runs or fights there. */
const DEPTH = 49;

/** The trails of everything in flight, by the names that their owners give them. */
export class TrailSystem {
  private readonly trails = new Map<string, Trail>();
  private readonly layer: ShapeLayer;

  constructor(scene: Phaser.Scene) {
    this.layer = new ShapeLayer(scene, DEPTH);
  }

  /** Replaces a trail of the same name. Weak devices get shorter ones. */
  createTrail(id: string, preset: TrailName): void {
    const config = TRAIL_PRESETS[preset];
    const { trailMaxPoints } = performanceManager.getQualitySettings();
    const maxPoints = Math.min(config.maxPoints, trailMaxPoints);
    this.trails.set(id, new Trail({ ...config, maxPoints }));
  }

  updateTrail(id: string, x: number, y: number): void {
    this.trails.get(id)?.update(x, y);
  }

  removeTrail(id: string): void {
    this.trails.delete(id);
  }

  update(elapsedMs: number, cameraX: number, cameraY: number): void {
    this.layer.clear();
    for (const trail of this.trails.values()) {
      trail.updateAge(elapsedMs);
      trail.draw(this.layer, cameraX, cameraY);
    }
  }

  destroy(): void {
    this.trails.clear();
    this.layer.destroy();
  }
}
