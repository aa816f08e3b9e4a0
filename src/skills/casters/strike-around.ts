/*
 * Strikes everybody within reach at once and shows one picture for the whole cast. The routine
 * gathers the targets, gives up if there are none, and only then deals damage, draws and shakes.
 * The picture is a Look chosen by the skill's `particleType`; it gets a new Shape each time it is
 * drawn, worked out from the progress. Looks keep no state and read only the parts of the Shape
 * that they need.
 */
import type { SkillDrawings } from "../looks/skill-drawings";
import { stamp } from "../looks/skill-stamps";
import type { SkillSystemCore } from "../skill-system-core";
import type { ImmortalSkillConfig } from "../skill-types";
import { hitEffectOf, type ImmortalRoutine, shake } from "./immortals/immortal-cast";
import { getImmortalBurst } from "./particle-presets";

/** Reaches everybody, wherever they stand, but no boss. */
const WHOLE_FIELD = 9999;
/** No picture is larger than this. */
const WIDEST = 200;

/** What an immortal's skill does that has no way of its own: it strikes whoever is within reach. */
export const strikeAround: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { type, range } = skill.config;
  const isUltimate = type === "ultimate";
  // Both conditions must hold: a skill that is no ultimate goes through the range search even with
  // a range of 9999.
  const targets =
    isUltimate && range >= WHOLE_FIELD
      ? enemies.filter((enemy) => enemy.isAlive)
      : engine.getEnemiesInRange(enemies, x, y, range);
  // Leaves before anything is drawn or shaken, so a cast that finds nobody shows nothing.
  if (targets.length === 0) return false;
  const effect = hitEffectOf(kit, cast);
  for (const target of targets)
    engine.applyDamageToTarget(target, damage, x, y, isUltimate ? 60 : 35, effect);
  showSkillVisual(core, skill.config, x, y, isUltimate);
  shake(core, isUltimate ? 400 : 80, isUltimate ? 0.015 : 0.002);
  return true;
};

interface Shape {
  readonly x: number;
  readonly y: number;
  readonly radius: number;
  readonly size: number;
  readonly color: number;
  readonly fade: number;
}

type Look = (layers: SkillDrawings["layers"], shape: Shape) => void;

/**
 * Stamps are measured across, rings from the middle: a radius of 100 gives a disc of 200 and a
 * glow of 220.
 */
const disc =
  (alpha: number, rim?: { color: number; width: number }): Look =>
  ({ ground, light }, { x, y, radius, color, fade }) => {
    ground.stamp("disc", x, y, 2 * radius, color, alpha * fade);
    light.stamp("glow", x, y, 2.2 * radius, color, alpha * fade);
    if (rim) light.ring(x, y, radius, rim.width, rim.color, 0.9 * fade);
  };

/** By the particles that the catalogue names. */
const LOOKS: Readonly<Record<string, Look>> = {
  sword: ({ light }, { x, y, radius, color, fade }) => {
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4;
      const [toX, toY] = [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
      light.line(x, y, toX, toY, 8, color, 0.3 * fade, 0.9 * fade, 2);
    }
  },
  fire: disc(0.5, { color: 0xffd23a, width: 4 }),
  // Here `size` is the width of the rings' lines, not of the picture.
  earth: ({ ground, above }, { x, y, radius, size, color, fade }) => {
    stamp(ground, "fissures", x, y, 2 * radius, color, 0.7 * fade);
    for (const share of [0.5, 1]) above.ring(x, y, share * radius, size, color, 0.7 * fade);
  },
  // Goes by `size` alone, so the skill's range doesn't change it: a size of 4 gives a glow of 40.
  trail: ({ light }, { x, y, size, color, fade }) => light.stamp("glow", x, y, 10 * size, color, 0.6 * fade),
  holy: disc(0.3, { color: 0xffffff, width: 2 }),
};

/** How a skill looks that has no picture of its own. */
function showSkillVisual(
  { drawings, visualEffects, cameraX, cameraY }: SkillSystemCore,
  { range, visualEffect }: ImmortalSkillConfig,
  x: number,
  y: number,
  isUltimate: boolean,
): void {
  const { color, particleType } = visualEffect;
  // An ultimate with a range of 9999 is drawn with a radius of 200; other skills are drawn at
  // their full range.
  const radius = isUltimate ? Math.min(range, WIDEST) : range;
  const size = isUltimate ? 3 * visualEffect.size : visualEffect.size;
  const look = LOOKS[particleType] ?? disc(0.5);
  // Grows from 70 to 100 percent of the radius while it fades: 200 begins at 140.
  drawings.add(x, y, 300, (_, atX, atY, progress) =>
    look(drawings.layers, {
      x: atX,
      y: atY,
      radius: radius * (0.7 + 0.3 * progress),
      size,
      color,
      fade: 1 - progress,
    }),
  );
  // The particles are placed relative to the camera, while `drawings.add` above takes the place in
  // the world.
  visualEffects?.emitParticles(x - cameraX, y - cameraY, getImmortalBurst(particleType, color));
  visualEffects?.shake(isUltimate ? "HEAVY" : "LIGHT");
  if (isUltimate) void visualEffects?.zoom("SKILL_ULTIMATE");
}
