import { blendColors } from "../core/screen/blend-colors";
import type { AdvancedParticleSystem, PoolParticle } from "./advanced-particle-system";
import { anyAngle, around, between } from "./flicker";
import { HIT_EFFECT_CONFIGS, type HitEffectType, WUXING_COLORS } from "./hit-effect-catalogue";

const ROUND = 2 * Math.PI;
const WEIGHT = 0.1;
const WHITE: readonly number[] = [0xffffff];

/** A colour list for each colour, made once: sparks share them. */
const lists = new Map<number, readonly number[]>();
function only(color: number): readonly number[] {
  let list = lists.get(color);
  if (!list) {
    list = [color];
    lists.set(color, list);
  }
  return list;
}

type Sparks = AdvancedParticleSystem;

function spark(
  sparks: Sparks,
  x: number,
  y: number,
  frames: number,
  size: number,
  colors: readonly number[],
): PoolParticle {
  const particle = sparks.take(x, y, frames / 60);
  particle.gravity = WEIGHT;
  particle.size = size;
  particle.colors = colors;
  return particle;
}

function fling(particle: PoolParticle, angle: number, speed: number): void {
  particle.vx = Math.cos(angle) * speed;
  particle.vy = Math.sin(angle) * speed;
}

/** A white core, the element's colour around it, and dark debris. `most` is what the device may be asked for. */
export function throwSparks(sparks: Sparks, x: number, y: number, type: HitEffectType, most: number): void {
  const { color, particles } = HIT_EFFECT_CONFIGS[type];
  const count = Math.min(particles, most);
  const core = Math.floor(0.4 * count);
  for (let k = 0; k < core; k++)
    fling(
      spark(sparks, x, y, between(10, 18), between(2, 3), WHITE),
      (k / (0.4 * count)) * ROUND + between(0, 0.3),
      between(1, 3),
    );
  for (let k = 0; k < count; k++) {
    const colors = only(type === "wuxing" ? WUXING_COLORS[k % 5]! : color);
    fling(spark(sparks, x, y, between(20, 35), between(3, 6), colors), (k / count) * ROUND, between(2, 6));
  }
  const dark = only(blendColors(0, color, 0.5));
  for (let k = 0; k < Math.floor(0.3 * count); k++)
    fling(spark(sparks, x, y, between(25, 45), between(4, 6), dark), anyAngle(), between(0.5, 2));
  EXTRAS[type]?.(sparks, x, y);
}

/** How an element behaves beyond its colour: flames rise, frost drips, lightning shoots out. */
const EXTRAS: Partial<Record<HitEffectType, (sparks: Sparks, x: number, y: number) => void>> = {
  fire(sparks, x, y) {
    for (let k = 0; k < 5; k++) {
      const flame = spark(sparks, x + around(10), y, 30, 3, only(0xff6600));
      flame.vx = around(0.5);
      flame.vy = -between(3, 5);
    }
  },
  ice(sparks, x, y) {
    for (let k = 0; k < 4; k++) {
      const drop = spark(sparks, x + around(15), y - 10, 35, 2, only(0xadffff));
      drop.vx = around(0.25);
      drop.vy = between(1, 2);
    }
    for (let k = 0; k < 6; k++)
      fling(spark(sparks, x, y, 25, between(2, 4), only(0xccffff)), anyAngle(), between(4, 8));
  },
  lightning(sparks, x, y) {
    for (let k = 0; k < 6; k++) fling(spark(sparks, x, y, 10, 2, only(0xffff88)), anyAngle(), between(4, 8));
  },
  poison(sparks, x, y) {
    for (let k = 0; k < 3; k++) {
      const bubble = spark(sparks, x, y, 40, 5, only(0x88ff88));
      bubble.vx = 0.3 * Math.cos(anyAngle());
      bubble.vy = -0.5;
    }
  },
  holy(sparks, x, y) {
    for (let k = 0; k < 4; k++) fling(spark(sparks, x, y, 25, 2, only(0xffffaa)), (k * Math.PI) / 2, 2);
  },
};

/** Three sparks in one of the five elements' colours. */
export function throwWuxingSparks(sparks: Sparks, x: number, y: number, color: number): void {
  for (let k = 0; k < 3; k++) fling(spark(sparks, x, y, 15, 3, only(color)), anyAngle(), between(2, 4));
}
