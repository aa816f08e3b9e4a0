/*
 * Strikes once around the cast point, then lays a fog there that strikes again at intervals and
 * doesn't follow the player. The fog is one object for linger, made of a step that deals the
 * damage and a drawing from drawingOf. Both read the same plan, which keeps the drawn rim equal to
 * the radius that hurts.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import { anyAngle, between, oneOf } from "../../../effects/flicker";
import { Witnesses } from "../../hits/strike";
import type { CasterKit, CastRoutine } from "../cast";
import { linger } from "../lingering";
import { areaRadius, effectOf, strikeArea } from "./area-strike";

const TICK_MS = 1000;
const COLORS = [0x2c9a34, 0x2c9a34, 0x8fe04a];
const EVOLVED_COLORS = [0x7a35b8, 0x9a4ae0, 0x7fd12e];

/** A bomb at the player's feet. The fog that it leaves goes on hurting. */
export const throwFogBomb: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const radius = areaRadius(skill);
  strikeArea(kit, enemies, x, y, radius, damage, effectOf(kit, skill));
  // These particles are given screen places, hence the camera is taken off; the fog below keeps
  // world places.
  kit.core.visualEffects?.emitParticles(x - kit.core.cameraX, y - kit.core.cameraY, {
    color: [0x32cd32, 0x228b22],
    scale: { start: 0.5, end: 0 },
    speed: { min: 30, max: 80 },
    lifespan: { min: 300, max: 500 },
    quantity: 20,
  });
  // Life is 3000 ms at level 1 and 5000 ms at level 5.
  layFog(kit, {
    x,
    y,
    radius,
    enemies,
    tickDamage: damage / 10,
    isEvolved: skill.isEvolved,
    lifeMs: 1000 * (3 + 0.5 * (skill.level - 1)),
  });
  kit.core.scene.shakeView(100, 0.003);
  return true;
};

interface FogPlan {
  readonly x: number;
  readonly y: number;
  readonly radius: number;
  readonly lifeMs: number;
  /** Each second, doubled when evolved. */
  readonly tickDamage: number;
  readonly enemies: readonly Enemy[];
  readonly isEvolved: boolean;
}

export function layFog(kit: CasterKit, plan: FogPlan): void {
  const { x, y, radius, lifeMs, tickDamage, isEvolved } = plan;
  const witnesses = new Witnesses(plan.enemies);
  // Doubling comes before the lower limit, so a weak bomb still does 1: a tick of 0.4 becomes 0.8
  // when evolved, then 1.
  const damage = Math.max(1, isEvolved ? 2 * tickDamage : tickDamage);
  linger(kit.core, {
    stepMs: 100,
    step: (ageMs) => {
      // Tested before the tick, so a fog of 3000 ms doesn't strike at 3000.
      if (ageMs >= lifeMs) return false;
      if (isEvolved)
        for (let i = 0; i < 4; i++) {
          const [angle, away] = [anyAngle(), 1.4 * radius * Math.sqrt(between(0, 1))];
          const [atX, atY] = [x + away * Math.cos(angle), y + away * Math.sin(angle)];
          kit.core.skillVisuals.emitParticle(atX, atY, oneOf([0xc38bff, 0xb8ff6a]), "poison");
        }
      // Relies on ageMs coming in whole steps: stepMs must divide TICK_MS, or ticks are missed.
      // The living are asked for anew at each tick.
      if (ageMs % TICK_MS === 0) strikeArea(kit, witnesses.alive, x, y, radius, damage, "poison", false);
      return true;
    },
    ...drawingOf(kit, plan),
  });
}

/** Slow billows that turn about each other, on the ground, so that they hide nobody. */
function drawingOf({ core }: CasterKit, { x, y, radius, lifeMs, isEvolved }: FogPlan) {
  const reach = isEvolved ? 1.5 * radius : radius;
  // Rolled once, outside draw, or the puffs would jump about in every frame. Puff 0 sits in the
  // middle and the root of i spaces the others evenly over the area.
  const puffs = Array.from({ length: isEvolved ? 18 : 13 }, (_, i) => ({
    // Evenly around, so that the fog has no holes.
    angle: 2.4 * i + between(0, 0.4),
    away: reach * 0.7 * Math.sqrt(i / (isEvolved ? 18 : 13)),
    size: reach * between(0.75, 1.05),
    pace: between(0.0002, 0.0006) * (i % 2 === 0 ? 1 : -1),
    color: oneOf(isEvolved ? EVOLVED_COLORS : COLORS),
  }));
  return {
    on: "ground" as const,
    draw: (layer: typeof core.drawings.layers.ground, originX: number, originY: number, ageMs: number) => {
      const grown = Math.min(1, ageMs / 350);
      // Three factors: growing in over 350 ms, going out over the last 500, and a slow thinning to
      // 60% on the way. Halfway through 3000 ms only the thinning counts, which gives 0.8.
      const fade = grown * Math.min(1, (lifeMs - ageMs) / 500) * (1 - (0.4 * ageMs) / lifeMs);
      const [atX, atY] = [x + originX, y + originY];
      for (const { angle, away, size, pace, color } of puffs) {
        const turned = angle + pace * ageMs;
        const [offX, offY] = [away * grown * Math.cos(turned), away * grown * Math.sin(turned)];
        const breath = 1 + 0.08 * Math.sin(0.003 * ageMs + 3 * angle);
        layer.stamp("glow", atX + offX, atY + offY, size * breath, color, 0.42 * fade);
      }
      // Its rim says where it hurts, which is less than where it is seen once it has evolved.
      layer.ring(atX, atY, radius * grown, 2, isEvolved ? 0xc38bff : 0xa8f06a, 0.55 * fade);
    },
  };
}
