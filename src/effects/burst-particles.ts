/*
 * Simulates short-lived particles in world coordinates and draws them onto two shape layers, one
 * of them with additive blending. Specks are born in `burst`, called directly or by the streams
 * that `update` drives; `update` then ages, moves, draws or retires them. Speck objects circulate
 * between `flying` and `idle`, so a retired one is refilled by a later burst instead of a new one
 * being allocated.
 */
import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { between, oneOf } from "./flicker";
import type { ParticleBurstConfig } from "./particle-catalogue";
import { ShapeLayer } from "./shape-layer";

const MOST = 600;
/** The presets' sizes are shares of a disc this wide. */
const DISC = 16;
const DEGREE = Math.PI / 180;

interface Speck {
  x: number;
  y: number;
  vx: number;
  vy: number;
  gravity: number;
  ageMs: number;
  lifeMs: number;
  color: number;
  isBright: boolean;
  size: number;
  endSize: number;
  alpha: number;
  endAlpha: number;
  frame: Phaser.Textures.Frame | undefined;
}

interface Stream {
  readonly x: number;
  readonly y: number;
  readonly config: ParticleBurstConfig;
  dueMs: number;
}

const DEFAULTS = {
  color: 0xffffff,
  scale: { start: 0.5, end: 0 },
  alpha: { start: 1, end: 0 },
  speed: { min: 50, max: 100 },
  lifespan: { min: 200, max: 400 },
  quantity: 10,
  gravityY: 0,
  blendMode: "NORMAL",
  angle: { min: 0, max: 360 },
  frequency: 100,
} as const satisfies Required<Omit<ParticleBurstConfig, "texture">>;

/**
 * The floor of 1 ms lets the loop in `flow` end: with a frequency of 0, `dueMs` would never rise
 * above zero.
 */
const everyMs = ({ frequency = DEFAULTS.frequency }: ParticleBurstConfig): number => Math.max(1, frequency);

/** Bursts and streams. They stay where they happened while the player walks on; the oldest specks give way. */
export class BurstParticles {
  private readonly plain: ShapeLayer;
  /** Light adds up on this one. */
  private readonly bright: ShapeLayer;
  private readonly flying: Speck[] = [];
  private readonly idle: Speck[] = [];
  private readonly streams = new Set<Stream>();

  constructor(private readonly scene: Phaser.Scene) {
    this.plain = new ShapeLayer(scene, LAYER.BURSTS);
    this.bright = new ShapeLayer(scene, LAYER.BURSTS).setBlendMode("ADD");
  }

  burst(x: number, y: number, config: ParticleBurstConfig): void {
    // The merge is shallow: a `scale` or `speed` in the config replaces the default object whole.
    const { color, scale, alpha, speed, lifespan, quantity, gravityY, blendMode, angle } = {
      ...DEFAULTS,
      ...config,
    };
    const frame = config.texture === undefined ? undefined : this.scene.textures.get(config.texture).get();
    for (let i = 0; i < quantity; i++) {
      // Below the limit a retired speck is reused; at the limit the oldest flying one is taken
      // over, so `flying` never exceeds 600. A reused speck still holds its old values, so every
      // field has to be set below.
      const speck = (this.flying.length < MOST ? this.idle.pop() : this.flying.shift()) ?? ({} as Speck);
      const direction = between(angle.min, angle.max) * DEGREE;
      const pace = between(speed.min, speed.max);
      speck.x = x;
      speck.y = y;
      speck.vx = Math.cos(direction) * pace;
      speck.vy = Math.sin(direction) * pace;
      speck.gravity = gravityY;
      speck.ageMs = 0;
      speck.lifeMs = typeof lifespan === "number" ? lifespan : between(lifespan.min, lifespan.max);
      speck.color = typeof color === "number" ? color : color.length > 0 ? oneOf(color) : DEFAULTS.color;
      speck.isBright = blendMode === "ADD";
      speck.size = scale.start * DISC;
      speck.endSize = scale.end * DISC;
      speck.alpha = alpha.start;
      speck.endAlpha = alpha.end;
      speck.frame = frame;
      this.flying.push(speck);
    }
  }

  /** One particle after the other, until the returned function ends it. */
  stream(x: number, y: number, config: ParticleBurstConfig): () => void {
    const stream = { x, y, config: { ...config, quantity: 1 }, dueMs: 0 };
    this.streams.add(stream);
    // Ending a stream only stops new specks; those already flying live out their time.
    return () => void this.streams.delete(stream);
  }

  private flow(elapsedMs: number): void {
    for (const stream of this.streams) {
      const { x, y, config } = stream;
      // Time left over carries into the next frame. With a frequency of 100 and 250 ms elapsed,
      // `dueMs` goes from 0 to -250, three specks are born, and it ends at 50.
      for (stream.dueMs -= elapsedMs; stream.dueMs <= 0; stream.dueMs += everyMs(config))
        this.burst(x, y, config);
    }
  }

  update(elapsedMs: number, cameraX: number, cameraY: number): void {
    const { flying, idle, plain, bright } = this;
    const seconds = elapsedMs / 1000;
    // Runs before the loop below, so new specks are moved and drawn in this same frame.
    this.flow(elapsedMs);
    plain.clear();
    bright.clear();
    let kept = 0;
    for (const speck of flying) {
      speck.ageMs += elapsedMs;
      if (speck.ageMs >= speck.lifeMs) {
        idle.push(speck);
        continue;
      }
      // Compacts the array in place: `kept` never overtakes the reading position, and the order
      // stays oldest first, which `burst` relies on when it shifts.
      flying[kept++] = speck;
      speck.vy += speck.gravity * seconds;
      speck.x += speck.vx * seconds;
      speck.y += speck.vy * seconds;
      // Stays below 1, and a lifetime of 0 can't divide here, because such a speck was retired
      // above.
      const progress = speck.ageMs / speck.lifeMs;
      const size = speck.size + (speck.endSize - speck.size) * progress;
      const alpha = speck.alpha + (speck.endAlpha - speck.alpha) * progress;
      const x = speck.x - cameraX;
      const y = speck.y - cameraY;
      if (speck.frame) {
        const { realWidth, realHeight } = speck.frame;
        // A size of 8 gives 0.5, so the frame is stamped at half its real width and height.
        const share = size / DISC;
        const layer = speck.isBright ? bright : plain;
        layer.stampFrame(speck.frame, x, y, share * realWidth, share * realHeight, speck.color, alpha);
      } else if (speck.isBright) {
        bright.stamp("glow", x, y, 3 * size, speck.color, 0.6 * alpha);
        bright.stamp("dot", x, y, size, speck.color, alpha);
      } else plain.stamp("dot", x, y, size, speck.color, alpha);
    }
    flying.length = kept;
  }

  destroy(): void {
    this.flying.length = this.idle.length = 0;
    this.streams.clear();
    this.plain.destroy();
    this.bright.destroy();
  }
}
