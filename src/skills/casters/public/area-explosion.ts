/*
 * Builds the function that sets off an explosion: it strikes whoever is in the circle, then draws
 * the blast and shakes the view. The core is bound first, so the function that comes back needs
 * only place, size, damage and targets. The damage falls at once and doesn't wait for the drawing,
 * which runs on for 340 ms.
 */
import { isNear } from "../../../combat/target";
import { easeOut } from "../../../core/easing";
import { anyAngle, between } from "../../../effects/flicker";
import { strike } from "../../hits/strike";
import type { SkillSystemCore } from "../../skill-system-core";
import type { AoeExplosion } from "../../skill-types";

const KNOCKBACK = 40;
const SPLINTERS = 9;
const LIFE_MS = 340;

/** Everything strictly within the circle takes the damage once, the boss too, who isn't pushed. */
export const explodeFor =
  (core: SkillSystemCore): AoeExplosion =>
  (x, y, radius, damage, color, enemies, effect) => {
    const { boss } = core;
    // The boss comes from the core and not from the list, so it needs a check of its own.
    if (boss?.isAlive && isNear(boss, x, y, radius)) strike(core, boss, damage, x, y, 0, effect);
    for (const enemy of enemies)
      if (enemy.isAlive && isNear(enemy, x, y, radius)) strike(core, enemy, damage, x, y, KNOCKBACK, effect);
    drawExplosion(core, x, y, radius, color);
    core.scene.shakeView(80, 0.003);
  };

/** A white flash, a ring that runs to the edge of the damage, and splinters beyond it. */
function drawExplosion(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  radius: number,
  color: number,
): void {
  // Chosen once, before the first frame, so that each splinter keeps its direction and speed;
  // random values inside the callback would make them jump about.
  const splinters = Array.from({ length: SPLINTERS }, () => [anyAngle(), between(0.7, 1.2)] as const);
  const { light, ground } = drawings.layers;
  drawings.add(x, y, LIFE_MS, (layer, atX, atY, progress) => {
    const eased = easeOut(progress);
    const fade = 1 - progress;
    const reach = radius * eased;
    ground.stamp("glow", atX, atY, 2.4 * radius, color, 0.5 * fade);
    light.stamp("glow", atX, atY, 2 * radius * (0.5 + 0.5 * eased), color, 0.8 * fade);
    light.stamp("disc", atX, atY, 0.8 * radius * (1 - eased), 0xffffff, fade);
    layer.ring(atX, atY, reach, 1 + 6 * fade, color, fade);
    layer.ring(atX, atY, 0.92 * reach, 1 + 2 * fade, 0xfff2b0, fade);
    for (const [angle, speed] of splinters) {
      const [toX, toY] = [Math.cos(angle), Math.sin(angle)];
      const far = reach * speed;
      // The inner end starts at half the outer end's distance and finishes at nine tenths of it,
      // so the line shrinks to a tip as it flies out.
      const near = far * (0.5 + 0.4 * progress);
      layer.line(
        atX + near * toX,
        atY + near * toY,
        atX + far * toX,
        atY + far * toY,
        1,
        0xfff2b0,
        0,
        fade,
        4,
      );
    }
  });
}
