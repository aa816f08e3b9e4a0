/*
 * Simulates and paints short-lived specks whose motion depends on their type's row in `NATURES`.
 * `emit` starts one, `step` ages and moves them all, and `draw` shifts them by the given origin
 * onto the layers without changing them. Records travel between `flying` and `idle` instead of
 * being made anew, so the two lists together never hold more than `MOST`.
 */
import { around, between } from "../../effects/flicker";
import type { SkillDrawings } from "./skill-drawings";

export type SkillParticleType =
  "fire" | "ice" | "poison" | "lightning" | "holy" | "wind" | "earth" | "default";

/** Speeds are pixels for each 1/60 s, lives count the same steps. Up is negative. */
interface Nature {
  readonly sideways: number;
  readonly up: readonly [min: number, max: number];
  readonly life: number;
  readonly size: readonly [min: number, max: number];
  /**
   * Added to the vertical speed in each step: positive pulls down, negative lifts, as with fire.
   */
  readonly weight: number;
  /**
   * Factor on the sideways speed alone in each step; 1 keeps it.
   */
  readonly drag: number;
}

const NATURES: Readonly<Record<SkillParticleType, Nature>> = {
  default: { sideways: 2, up: [-4, 0], life: 30, size: [3, 3], weight: 0.1, drag: 0.98 },
  fire: { sideways: 2, up: [-5, -3], life: 40, size: [4, 4], weight: -0.1, drag: 0.95 },
  ice: { sideways: 2, up: [1, 2], life: 50, size: [3, 3], weight: 0.03, drag: 0.95 },
  poison: { sideways: 2, up: [-2, -1], life: 45, size: [3, 3], weight: -0.05, drag: 1 },
  lightning: { sideways: 5, up: [-5, 5], life: 15, size: [2, 2], weight: 0, drag: 1 },
  holy: { sideways: 2, up: [-3, -2], life: 50, size: [3, 3], weight: -0.08, drag: 1 },
  wind: { sideways: 3, up: [-2, -2], life: 35, size: [3, 3], weight: -0.05, drag: 0.98 },
  earth: { sideways: 1.5, up: [-4, -2], life: 25, size: [2, 4], weight: 0.1, drag: 0.98 },
};

/** More than the eye can tell apart; the oldest give way. */
const MOST = 240;

interface SkillParticle {
  type: SkillParticleType;
  x: number;
  y: number;
  vx: number;
  vy: number;
  life: number;
  size: number;
  color: number;
}

/** The small stuff that skills spray: embers, frost, bubbles, splinters. Places are the world's. */
export class SkillParticles {
  private readonly flying: SkillParticle[] = [];
  private readonly idle: SkillParticle[] = [];

  emit(x: number, y: number, color: number, type: SkillParticleType): void {
    const { sideways, up, life, size } = NATURES[type];
    const particle =
      (this.flying.length < MOST ? this.idle.pop() : this.flying.shift()) ?? ({} as SkillParticle);
    // The record may be a used one or an empty object, so every field has to be set here.
    particle.type = type;
    particle.x = x;
    particle.y = y;
    particle.vx = around(sideways);
    particle.vy = between(up[0], up[1]);
    particle.life = life;
    particle.size = between(size[0], size[1]);
    particle.color = color;
    // New ones join at the end, which keeps the oldest first for `shift` when the list is full.
    this.flying.push(particle);
  }

  /** One sixtieth of a second. */
  step(): void {
    const { flying, idle } = this;
    let kept = 0;
    for (const particle of flying) {
      particle.life -= 1;
      if (particle.life <= 0) {
        idle.push(particle);
        continue;
      }
      // Survivors close up in place and in order; `kept` never runs ahead of the reading position,
      // so nothing unread is overwritten.
      flying[kept++] = particle;
      const { weight, drag } = NATURES[particle.type];
      particle.vy += weight;
      particle.vx *= drag;
      if (particle.type === "lightning") {
        particle.vx += around(1);
        particle.vy += around(1);
      } else if (particle.type === "poison") particle.x += 0.3 * Math.sin(0.2 * particle.life);
      particle.x += particle.vx;
      particle.y += particle.vy;
    }
    flying.length = kept;
  }

  draw({ above, light }: SkillDrawings["layers"], originX: number, originY: number): void {
    for (const particle of this.flying) {
      const { type, life, size, color } = particle;
      // Runs down towards 0 with the life left: a fire speck with 10 of its 40 steps has 0.25, so
      // its glow measures 5 instead of 20.
      const fade = life / NATURES[type].life;
      const x = particle.x + originX;
      const y = particle.y + originY;
      switch (type) {
        case "fire":
          light.stamp("glow", x, y, 5 * size * fade, color, 0.8 * fade);
          light.stamp("dot", x, y, 1.4 * size * fade, 0xffe08a, fade);
          break;
        case "ice":
          above.stamp("diamond", x, y, 1.6 * size, color, fade, 0, 2.4 * size);
          break;
        case "poison":
          above.stamp("ring", x, y, 2.6 * size, color, fade);
          break;
        case "lightning":
        case "holy":
          light.stamp("spark", x, y, 4 * size, color, fade, 0.2 * life);
          break;
        case "wind":
          // Turned along its present course, so the stroke tilts as the speeds change.
          above.stamp("stroke", x, y, 4 * size, color, fade, Math.atan2(particle.vy, particle.vx), size);
          break;
        case "earth":
          above.stamp("pixel", x, y, 1.6 * size, color, fade, 0.2 * life);
          break;
        default:
          above.stamp("dot", x, y, 2 * size, color, fade);
      }
    }
  }

  clear(): void {
    // Empties the spare records too, so the next `emit` starts with a fresh object.
    this.flying.length = this.idle.length = 0;
  }
}
