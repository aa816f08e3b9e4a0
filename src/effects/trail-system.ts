import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { performanceManager } from "../core/performance/performance-manager";
import { ShapeLayer } from "./shape-layer";
import { Trail } from "./trail";
import { TRAIL_PRESETS, type TrailName, type TrailPreset } from "./trail-catalogue";

/** The trails of everything in flight, by the names that their owners give them. */
export class TrailSystem {
  private readonly trails = new Map<string, Trail>();
  private readonly layer: ShapeLayer;
  private cameraX = 0;
  private cameraY = 0;

  constructor(scene: Phaser.Scene) {
    this.layer = new ShapeLayer(scene, LAYER.TRAILS);
  }

  /** Replaces a trail of the same name. Weak devices get shorter ones. */
  createTrail(id: string, preset: TrailName | TrailPreset = "sword"): Trail {
    const config: TrailPreset = typeof preset === "string" ? TRAIL_PRESETS[preset] : preset;
    const { trailMaxPoints } = performanceManager.getQualitySettings();
    const trail = new Trail({ ...config, maxPoints: Math.min(config.maxPoints, trailMaxPoints) });
    this.trails.set(id, trail);
    return trail;
  }

  updateTrail(id: string, x: number, y: number): void {
    this.trails.get(id)?.update(x, y);
  }

  removeTrail(id: string): void {
    this.trails.delete(id);
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  update(elapsedMs = 16, cameraX = this.cameraX, cameraY = this.cameraY): void {
    this.setCameraOffset(cameraX, cameraY);
    this.layer.clear();
    for (const trail of this.trails.values()) {
      trail.updateAge(elapsedMs);
      trail.draw(this.layer, cameraX, cameraY);
    }
  }

  /** Forgets every trail. Whoever still holds one finds it empty. */
  clear(): void {
    for (const trail of this.trails.values()) trail.clear();
    this.trails.clear();
    this.layer.clear();
  }

  destroy(): void {
    this.clear();
    this.layer.destroy();
  }
}
