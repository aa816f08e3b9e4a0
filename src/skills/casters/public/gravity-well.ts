/*
 * Opens a well at the densest spot among the enemies and keeps it there for its whole life. Every
 * step pulls enemies towards the middle, and on every tenth step the area is also struck and the
 * combo effects are told. The drawing runs beside it on the same age and lifetime. An evolved well
 * ends in an explosion.
 */
import { Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { linger } from "../lingering";
import { explodeFor } from "./area-explosion";
import { areaRadius, effectOf, strikeArea } from "./area-strike";
import { hitOf } from "./public-skill-damage";

const VIOLET = 0x7b68ee;
const STEP_MS = 50;
const TICK_MS = 500;
/** Pixels for each step at the middle; nothing at the edge. */
const PULL = 2.5;

/** A hole in the thick of the enemies that draws them in. The boss stands firm, but is hurt. */
export const castGravityWell: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core, damage: engine } = kit;
  const { config, level, isEvolved } = skill;
  const centre = engine.findDensestPoint(enemies, x, y, config.range);
  // Without a spot in range nothing is cast, and false tells the caller so.
  if (!centre) return false;
  const radius = areaRadius(skill);
  // 3000 ms at level 1, 4000 at level 3.
  const lifeMs = 3000 + 500 * (level - 1);
  const effect = effectOf(kit, skill);
  const witnesses = new Witnesses(enemies);
  const tickDamage = hitOf(damage, config.hitShare);

  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      // The last step neither pulls nor ticks. The evolved blast does twice the damage of the cast
      // over 1.2 times the radius, to those still alive then.
      if (ageMs >= lifeMs) {
        if (isEvolved)
          explodeFor(core)(centre.x, centre.y, 1.2 * radius, 2 * damage, VIOLET, witnesses.alive, effect);
        return false;
      }
      pullIn(witnesses, centre, radius);
      if (ageMs % TICK_MS === 0) {
        const { alive } = witnesses;
        strikeArea(kit, alive, centre.x, centre.y, radius, tickDamage, effect, false);
        core.comboEffects.onGravityWellTick(centre.x, centre.y, alive);
      }
      return true;
    },
    ...drawingOf(kit, centre, isEvolved ? 1.3 * radius : radius, lifeMs, isEvolved),
  });
  core.scene.shakeView(80, 0.002);
  return true;
};

function pullIn(witnesses: Witnesses, { x, y }: { x: number; y: number }, radius: number): void {
  for (const enemy of witnesses.near(x, y, radius)) {
    const [dx, dy] = [x - enemy.worldX, y - enemy.worldY];
    const distance = Math.hypot(dx, dy);
    // Stops short of the middle, which avoids a division by zero; a step is at most 2.5 pixels, so
    // nobody is thrown across to the other side.
    if (distance <= 5) continue;
    // Dividing by the distance makes this a share of the way left. With a radius of 100, an enemy
    // 50 away moves 1.25 pixels in a step; past the radius the sign would flip and push.
    const step = (PULL * (1 - distance / radius)) / distance;
    enemy.setWorldPosition(enemy.worldX + dx * step, enemy.worldY + dy * step);
  }
}

/** Two whirls that turn inwards around a black heart, with rings that fall into it. */
function drawingOf(
  { core }: CasterKit,
  { x, y }: { x: number; y: number },
  reach: number,
  lifeMs: number,
  isEvolved: boolean,
) {
  const { above, light } = core.drawings.layers;
  return {
    on: "ground" as const,
    draw: (ground: typeof above, originX: number, originY: number, ageMs: number) => {
      const [atX, atY] = [x + originX, y + originY];
      // The smallest of the three wins: in over 250 ms, full, and out over the last 250.
      const fade = Math.min(1, ageMs / 250, (lifeMs - ageMs) / 250);
      // A diameter, which opens from 40% to full in 400 ms; the parts below are shares of it.
      const size = 2 * reach * (0.4 + 0.6 * Math.min(1, ageMs / 400));
      ground.stamp("glow", atX, atY, 1.15 * size, 0x2a1670, 0.95 * fade);
      stamp(ground, "swirl", atX, atY, size, VIOLET, 0.85 * fade, 0.004 * ageMs);
      stamp(ground, "swirl", atX, atY, 0.66 * size, 0xc8b8ff, 0.8 * fade, 0.0075 * ageMs);
      const rings = isEvolved ? 3 : 2;
      for (let i = 0; i < rings; i++) {
        // Runs from 0 to 1 each second, shifted so that the rings are evenly spaced. A ring is
        // invisible when it starts again at the rim, which hides the jump.
        const fallen = (ageMs / 1000 + i / rings) % 1;
        ground.ring(atX, atY, 0.5 * size * (1 - fallen), 2.5, 0xb0a0ff, fallen * fade);
      }
      if (isEvolved)
        for (let i = 0; i < 4; i++) {
          // Four arcs, a quarter turn apart and one radian long, which turn against the swirls.
          const from = -0.003 * ageMs + (i * Math.PI) / 2;
          light.ring(atX, atY, 0.46 * size, 5, 0xff7ae8, 0.75 * fade, from, from + 1);
        }
      // Stamped after the glow and the swirls, so that it covers their middle.
      ground.stamp("disc", atX, atY, 0.24 * size, 0x06030f, fade);
      ground.ring(atX, atY, 0.12 * size, 3, 0xe0d6ff, fade);
      // Motes on their way in, over whoever is caught.
      for (let i = 0; i < (isEvolved ? 9 : 6); i++) {
        const fallen = (ageMs / 800 + i * 0.37) % 1;
        // The angle grows as the mote falls, so it comes in on a spiral.
        const angle = 2.4 * i + 5 * fallen;
        const away = 0.5 * size * (1 - fallen);
        light.stamp(
          "spark",
          atX + away * Math.cos(angle),
          atY + away * Math.sin(angle),
          10,
          0xc0b0ff,
          fallen * fade,
        );
      }
    },
  };
}
