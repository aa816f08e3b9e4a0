import { between, oneOf } from "../../effects/flicker";
import type { BossDeed, BossSheets } from "./boss-field";
import type { SparkOptions } from "./effect-catalogue";

const DOT = 4;
/** Numbers for each spark: x, y, vx, vy, birth. */
const STRIDE = 5;

/** How many more sparks may fly. All of one boss's take from it, and give back when they have gone out. */
export interface SparkSupply {
  left: number;
}

/** A handful of sparks that share a look: thrown at once or one after the other, each shrinks and fades. */
export class Sparks implements BossDeed {
  private readonly sparks: number[] = [];
  private readonly tints: number[] = [];
  /** They go out in the order in which they came: those before this one have. */
  private first = 0;
  private ageMs = 0;
  private isFed: boolean;
  private readonly colors: readonly number[];
  private readonly speedMin: number;
  private readonly speedMax: number;
  private readonly lifespan: number;
  private readonly scaleStart: number;
  private readonly scaleEnd: number;
  private readonly gravityY: number;
  private readonly angleMin: number;
  private readonly angleMax: number;

  /** A fed one stays until `finish`, also while no spark flies. */
  constructor(
    private readonly supply: SparkSupply,
    options: SparkOptions = {},
    isFed = false,
  ) {
    this.isFed = isFed;
    this.colors = options.colors ?? [0xffffff];
    this.speedMin = options.speedMin ?? 80;
    this.speedMax = options.speedMax ?? 280;
    this.lifespan = options.lifespan ?? 800;
    this.scaleStart = options.scaleStart ?? 1.5;
    this.scaleEnd = options.scaleEnd ?? 0;
    this.gravityY = options.gravityY ?? 0;
    this.angleMin = ((options.angleMin ?? 0) * Math.PI) / 180;
    this.angleMax = ((options.angleMax ?? 360) * Math.PI) / 180;
  }

  /** In any direction that they may take. */
  throwFrom(x: number, y: number, count: number): this {
    for (let k = 0; k < count; k++)
      this.put(x, y, between(this.angleMin, this.angleMax), between(this.speedMin, this.speedMax));
    return this;
  }

  put(x: number, y: number, angle: number, speed: number): void {
    if (this.supply.left <= 0) return;
    this.supply.left -= 1;
    this.sparks.push(x, y, Math.cos(angle) * speed, Math.sin(angle) * speed, this.ageMs);
    this.tints.push(oneOf(this.colors));
  }

  /** Evenly on a circle, away from its middle. */
  putRing(x: number, y: number, radius: number, count: number, speedOut: number, phase = 0): void {
    for (let k = 0; k < count; k++) {
      const angle = phase + (k / count) * 2 * Math.PI;
      this.put(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius, angle, speedOut);
    }
  }

  finish(): void {
    this.isFed = false;
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    const { sparks, tints, lifespan } = this;
    while (this.first < tints.length && this.ageMs - sparks[this.first * STRIDE + 4]! >= lifespan) {
      this.first += 1;
      this.supply.left += 1;
    }
    return this.isFed || this.first < tints.length;
  }

  end(): void {
    this.supply.left += this.tints.length - this.first;
    this.first = this.tints.length;
  }

  draw({ light }: BossSheets, x: number, y: number): void {
    const { sparks, tints, lifespan, scaleStart, scaleEnd, gravityY } = this;
    for (let i = this.first; i < tints.length; i++) {
      const at = i * STRIDE;
      const age = this.ageMs - sparks[at + 4]!;
      const share = age / lifespan;
      const seconds = age / 1000;
      const atX = x + sparks[at]! + sparks[at + 2]! * seconds;
      const atY = y + sparks[at + 1]! + sparks[at + 3]! * seconds + 0.5 * gravityY * seconds * seconds;
      const size = DOT * (scaleStart + (scaleEnd - scaleStart) * share);
      light.stamp("dot", atX, atY, size, tints[i]!, 1 - share);
    }
  }
}
