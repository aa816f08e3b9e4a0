import type { CooldownEntry } from "../skill-types";

/** What is left of a skill's cooldown: its share of the whole in hundredths, and the seconds, begun ones included. */
export function cooldownOf({ config, level, currentCooldown }: CooldownEntry): {
  share: number;
  seconds: number;
} {
  if (config.type === "passive" || currentCooldown <= 0) return { share: 0, seconds: 0 };
  const whole =
    "cooldown" in config
      ? config.cooldown
      : config.baseCooldown + (config.stackEffect.cooldownPerLevel ?? 0) * (level - 1);
  const share = whole > 0 ? Math.min(1, Math.round(currentCooldown / whole / 10) / 100) : 0;
  return { share, seconds: Math.ceil(currentCooldown / 1000) };
}
