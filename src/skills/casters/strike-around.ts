import { hitEffectOf, type ImmortalRoutine, shake } from "./immortals/immortal-cast";
import { getParticleConfigFromParticleType } from "./particle-presets";

/** What a skill does that has no way of its own: it strikes whoever is within reach. */
export const strikeAround: ImmortalRoutine = (kit, cast) => {
  const { core, damage: engine } = kit;
  const { skill, enemies, x, y, damage } = cast;
  const { type, range, visualEffect } = skill.config;
  const isUltimate = type === "ultimate";
  const targets = engine.getEnemiesInRange(enemies, x, y, range);
  if (targets.length === 0) return false;
  const effect = hitEffectOf(kit, cast);
  for (const target of targets)
    engine.applyDamageToTarget(target, damage, x, y, isUltimate ? 60 : 35, effect);

  const { color, particleType } = visualEffect;
  const { light } = core.drawings.layers;
  core.drawings.add(x, y, 300, (layer, atX, atY, progress) => {
    light.stamp("glow", atX, atY, 2 * range, color, 0.7 * (1 - progress));
    layer.ring(atX, atY, range * (0.6 + 0.4 * progress), 4, color, 0.9 * (1 - progress));
  });
  const burst = getParticleConfigFromParticleType(particleType, color);
  core.visualEffects?.emitParticles(x - core.cameraX, y - core.cameraY, burst);
  core.visualEffects?.shake(isUltimate ? "HEAVY" : "LIGHT");
  if (isUltimate) void core.visualEffects?.zoom("SKILL_ULTIMATE");
  shake(core, isUltimate ? 400 : 80, isUltimate ? 0.015 : 0.002);
  return true;
};
