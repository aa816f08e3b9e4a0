import { cooldownSeconds } from "../casters/cooldown";
import type { CooldownEntry } from "../skill-types";

/** What is left of a skill's cooldown: its share of the whole in hundredths, and the seconds, begun ones included. */
export function cooldownOf(skill: CooldownEntry): {
  share: number;
  seconds: number;
} {
  const { config, currentCooldown } = skill;
  if (config.type === "passive" || currentCooldown <= 0) return { share: 0, seconds: 0 };
  const whole = cooldownSeconds(skill);
  const share = whole > 0 ? Math.min(1, Math.round(currentCooldown / whole / 10) / 100) : 0;
  return { share, seconds: Math.ceil(currentCooldown / 1000) };
}
