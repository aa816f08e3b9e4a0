/*
 * Draws turning rays and flying specks around a fixed point, on one layer below and one above the
 * given depth. It runs by itself from the scene's update event: each frame both layers are cleared
 * and drawn anew, the rays from `strength`, which the owner sets, and the specks from the list
 * that `scatter` fills. The owner must call `destroy` to end it.
 */
import Phaser from "phaser";
import { blendColors } from "../../core/screen/blend-colors";
import { around, between, oneOf } from "../../effects/flicker";
import { ShapeLayer } from "../../effects/shape-layer";
import type { FieldShape } from "../../ui/field-shapes";

const { UPDATE } = Phaser.Scenes.Events;
const RAYS = 12;
const PALE = 0xfff8d4;
/** After a hitch the light goes on from where it was. */
const LONGEST_FRAME_MS = 100;

/**
 * The readonly fields are set at birth, the others move on each frame. Speeds are per second;
 * `weight` is added to `vy` each second, so above 0 it pulls down and below 0 it lifts.
 */
interface Speck {
  readonly shape: FieldShape;
  readonly color: number;
  readonly size: number;
  readonly weight: number;
  readonly lifeMs: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  ageMs: number;
}

/** Rays that turn behind something, and what flies off it. */
export class BurstLight {
  /** From 0 to 1. */
  strength = 0;
  private angle = 0;
  private specks: Speck[] = [];
  private readonly behind: ShapeLayer;
  private readonly before: ShapeLayer;

  /** Its rays lie just below `depth`, and the specks just above. */
  constructor(
    private readonly scene: Phaser.Scene,
    depth: number,
    private readonly x: number,
    private readonly y: number,
    private readonly color: number,
  ) {
    this.behind = new ShapeLayer(scene, depth - 1).setBlendMode("ADD");
    this.before = new ShapeLayer(scene, depth + 1);
    scene.events.on(UPDATE, this.update, this);
  }

  /** Sparks that burst out. */
  scatter(
    count: number,
    pace: number,
    shapes: readonly FieldShape[],
    colors: readonly number[],
    weight: number,
  ) {
    for (let i = 0; i < count; i++) {
      // The angle gives both the start, on an oval of 40 by 50 around the centre, and the
      // direction, so specks fly outwards. `vy` also gets a push against the weight: at a pace of
      // 200, heavy ones start 60 faster upwards and then fall in an arc.
      const angle = between(0, Math.PI * 2);
      const speed = between(0.35, 1) * pace;
      this.specks.push({
        shape: oneOf(shapes),
        color: oneOf(colors),
        size: between(4, 11),
        weight,
        lifeMs: between(500, 1100),
        x: this.x + Math.cos(angle) * 40,
        y: this.y + Math.sin(angle) * 50,
        vx: Math.cos(angle) * speed,
        vy: Math.sin(angle) * speed - 0.3 * pace * Math.sign(weight),
        ageMs: 0,
      });
    }
  }

  private update(_time: number, frameMs: number): void {
    const ms = Math.min(frameMs, LONGEST_FRAME_MS);
    // About 0.22 radians a second, a full turn in some 29 seconds.
    this.angle += ms * 0.00022;
    this.drawRays();
    // The limit grows with the length of the frame, so that the number of sparks depends little on
    // the frame rate.
    if (this.strength > 0.1 && Math.abs(around(1)) < ms / 220) this.scatter(1, 22, ["dot"], [0xffe9a8], -60);
    const seconds = ms / 1000;
    this.before.clear();
    // Moves, draws and sorts out the specks in one pass, so the layer must be cleared before it.
    this.specks = this.specks.filter((speck) => {
      speck.ageMs += ms;
      speck.vy += speck.weight * seconds;
      speck.x += speck.vx * seconds;
      speck.y += speck.vy * seconds;
      // Goes from 1 to 0 over the speck's life. Opacity is twice that, capped at 1: full for the
      // first half, and 0.5 when a quarter is left.
      const left = 1 - speck.ageMs / speck.lifeMs;
      const turn = speck.ageMs * 0.006;
      this.before.stamp(speck.shape, speck.x, speck.y, speck.size, speck.color, Math.min(1, 2 * left), turn);
      return left > 0;
    });
  }

  private drawRays(): void {
    const { behind, x, y, color, strength } = this;
    const pale = blendColors(color, PALE, 0.7);
    behind.clear();
    // Only after the clearing, or the last rays would stay on screen once `strength` drops to 0.
    if (strength <= 0) return;
    behind.stamp("glow", x, y, 300 + 260 * strength, color, 0.35 + 0.4 * strength);
    for (let i = 0; i < RAYS; i++) {
      const angle = this.angle + (i / RAYS) * Math.PI * 2;
      // Long and short rays take turns, 30 degrees apart. At a strength of 0.5 they measure 304
      // and 232, at full strength 380 and 290.
      const length = (i % 2 === 0 ? 380 : 290) * (0.6 + 0.4 * strength);
      const endX = x + Math.cos(angle) * length;
      const endY = y + Math.sin(angle) * length;
      behind.line(x, y, endX, endY, 6, color, 0.4 * strength, 0, 70);
      // Nearest to its source light has no colour yet.
      behind.line(x, y, (x + endX) / 2, (y + endY) / 2, 6, pale, 0.4 * strength, 0, 38);
    }
  }

  destroy(): void {
    // Needs the same function and context as `on`. Left in place, the listener would go on drawing
    // to destroyed layers.
    this.scene.events.off(UPDATE, this.update, this);
    this.behind.destroy();
    this.before.destroy();
  }
}
