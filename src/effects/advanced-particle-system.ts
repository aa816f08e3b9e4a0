import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { around, between } from "./flicker";
import {
  colorAt,
  DEFAULT_LIFECYCLE,
  fadeAt,
  type MovingParticle,
  moveParticle,
  type ParticleLifecycle,
  sizeAt,
} from "./particle-lifecycle";
import { ShapeLayer } from "./shape-layer";

/** The directions of neighbours differ by this angle, which spreads any number of them evenly. */
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));
const WHITE: readonly number[] = [0xffffff];
/** How fast a ring of particles leaves. */
const RING_SPEED = [2, 5] as const;

export interface PoolParticle extends MovingParticle {
  /** Seconds. */
  maxLife: number;
  /** Radius at its peak. */
  size: number;
  /** Run through over the life. */
  colors: readonly number[];
  /** A shape of its own, in place of a dot. */
  frame: Phaser.Textures.Frame | undefined;
  lifecycle: ParticleLifecycle;
}

export type ParticleOptions = Partial<Omit<PoolParticle, "x" | "y" | "maxLife" | "rotation">>;

const progressOf = ({ life, maxLife }: PoolParticle): number => 1 - life / maxLife;

/**
 * A fixed number of particles on one layer, in places of the world. When all fly, the one nearest its end gives
 * way to the next.
 */
export class AdvancedParticleSystem {
  readonly layer: ShapeLayer;
  private readonly flying: PoolParticle[] = [];
  private readonly idle: PoolParticle[] = [];
  private cameraX = 0;
  private cameraY = 0;

  constructor(
    scene: Phaser.Scene,
    private capacity = 500,
    depth: number = LAYER.PARTICLES,
  ) {
    this.layer = new ShapeLayer(scene, depth);
  }

  /** Particles beyond a smaller number go at once. */
  setCapacity(capacity: number): void {
    this.capacity = capacity;
    while (this.flying.length > capacity) this.idle.push(this.flying.pop()!);
  }

  /** A resting particle at its start: the caller gives it its way. */
  take(x: number, y: number, seconds: number): PoolParticle {
    const particle = (this.flying.length < this.capacity ? this.idle.pop() : this.stealOldest()) ?? blank();
    particle.x = x;
    particle.y = y;
    particle.vx = particle.vy = particle.gravity = particle.rotation = particle.rotationSpeed = 0;
    particle.friction = 1;
    particle.life = particle.maxLife = seconds;
    particle.size = 4;
    particle.colors = WHITE;
    particle.frame = undefined;
    particle.lifecycle = DEFAULT_LIFECYCLE;
    this.flying.push(particle);
    return particle;
  }

  emit(x: number, y: number, options: ParticleOptions = {}): void {
    const particle = this.take(x, y, options.life ?? 1);
    particle.vx = around(2);
    particle.vy = around(2);
    Object.assign(particle, options);
  }

  /** An even ring; a speed among the options is added to its own. */
  burst(x: number, y: number, count: number, { vx = 0, vy = 0, ...options }: ParticleOptions = {}): void {
    for (let k = 0; k < count; k++) {
      const angle = (k / count) * 2 * Math.PI;
      const speed = between(...RING_SPEED);
      this.emit(x, y, { ...options, vx: vx + Math.cos(angle) * speed, vy: vy + Math.sin(angle) * speed });
    }
  }

  /** Within `spread` around the angle, both in radians. */
  coneBurst(
    x: number,
    y: number,
    count: number,
    angle: number,
    spread: number,
    minSpeed: number,
    maxSpeed: number,
    options?: ParticleOptions,
  ): void {
    for (let k = 0; k < count; k++)
      this.throwAt(x, y, angle + around(spread / 2), between(minSpeed, maxSpeed), options);
  }

  /** Evenly to all sides, however many there are. */
  sphereBurst(
    x: number,
    y: number,
    count: number,
    minSpeed: number,
    maxSpeed: number,
    options?: ParticleOptions,
  ): void {
    for (let k = 0; k < count; k++)
      this.throwAt(x, y, k * GOLDEN_ANGLE, between(minSpeed, maxSpeed), options);
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  update(elapsedMs = 16, cameraX = this.cameraX, cameraY = this.cameraY): void {
    this.setCameraOffset(cameraX, cameraY);
    const { flying } = this;
    this.layer.clear();
    let kept = 0;
    for (const particle of flying) {
      if (!moveParticle(particle, elapsedMs)) {
        this.idle.push(particle);
        continue;
      }
      flying[kept++] = particle;
      this.draw(particle);
    }
    flying.length = kept;
  }

  private draw(particle: PoolParticle): void {
    const { size, lifecycle, colors, frame } = particle;
    const progress = progressOf(particle);
    const width = 2 * sizeAt(progress, size, lifecycle);
    const x = particle.x - this.cameraX;
    const y = particle.y - this.cameraY;
    const color = colorAt(colors, progress);
    const alpha = fadeAt(progress, lifecycle);
    if (frame) this.layer.stampFrame(frame, x, y, width, width, color, alpha, particle.rotation);
    else this.layer.stamp("dot", x, y, width, color, alpha);
  }

  /** Ends all that fly. */
  clear(): void {
    this.idle.push(...this.flying.splice(0));
    this.layer.clear();
  }

  destroy(): void {
    this.flying.length = this.idle.length = 0;
    this.layer.destroy();
  }

  private throwAt(x: number, y: number, angle: number, speed: number, options: ParticleOptions = {}): void {
    this.emit(x, y, {
      ...options,
      vx: Math.cos(angle) * speed,
      vy: Math.sin(angle) * speed,
    });
  }

  private stealOldest(): PoolParticle | undefined {
    const { flying } = this;
    let oldest = 0;
    for (let i = 1; i < flying.length; i++)
      if (progressOf(flying[i]!) > progressOf(flying[oldest]!)) oldest = i;
    return flying.splice(oldest, 1)[0];
  }
}

function blank(): PoolParticle {
  return {
    x: 0,
    y: 0,
    vx: 0,
    vy: 0,
    life: 1,
    maxLife: 1,
    size: 4,
    gravity: 0,
    friction: 1,
    rotation: 0,
    rotationSpeed: 0,
    colors: WHITE,
    frame: undefined,
    lifecycle: DEFAULT_LIFECYCLE,
  };
}
